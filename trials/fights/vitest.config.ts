/** Settings of `npm run fights`, which prints the results of the story's fights and of those with bosses. */
import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: { include: ['trials/fights/*.trial.ts'], testTimeout: 1_800_000, environment: 'node' },
});
