/** Journeys through the built page in a real browser: slow, and one after another, so that each has the machine. */
import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['tests/**/*.journey.ts'],
    fileParallelism: false,
    // Players give up by themselves when nothing comes; this ends only what would go on for ever.
    testTimeout: 600_000,
    hookTimeout: 60_000,
  },
});
