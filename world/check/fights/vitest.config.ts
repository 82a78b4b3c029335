/** `npx vitest run --config world/check/fights/vitest.config.ts` tells how often each fight of the story is won. */
import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: { include: ['world/check/fights/*.trial.ts'], testTimeout: 600_000, environment: 'node' },
});
