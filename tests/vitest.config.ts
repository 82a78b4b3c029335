/** Runs the journeys through the built page in a real browser, several files at the same time. */
import { availableParallelism } from 'node:os';
import { defineConfig } from 'vitest/config';

/**
 * Number of journey files that run for each core. Each has its own server and browser, and unit tests run beside them.
 */
const FILES_PER_CORE = 0.75;

export default defineConfig({
  test: {
    include: ['tests/**/*.journey.ts'],
    globalSetup: 'tests/player/sharedFolder.ts',
    // Files in one process share the game's code, so that it is read once.
    isolate: false,
    maxWorkers: Math.ceil(availableParallelism() * FILES_PER_CORE),
    // A player gives up by himself when nothing comes. This limit only ends what would go on for ever.
    testTimeout: 600_000,
    hookTimeout: 300_000,
  },
});
