/** `npm run fights` tells how the fights of the story and those with the bosses end. */
import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: { include: ['trials/fights/*.trial.ts'], testTimeout: 1_800_000, environment: 'node' },
});
