/** Journeys through the built page in a real browser, several files at the same time. */
import { availableParallelism } from 'node:os';
import { defineConfig } from 'vitest/config';

/** Each has a server and a browser of its own, and the unit tests run beside them. */
const FILES_PER_CORE = 0.75;

export default defineConfig({
  test: {
    include: ['tests/**/*.journey.ts'],
    globalSetup: 'tests/player/sharedFolder.ts',
    // Each process reads the game's own code once.
    isolate: false,
    maxWorkers: Math.ceil(availableParallelism() * FILES_PER_CORE),
    // Players give up by themselves when nothing comes; this ends only what would go on for ever.
    testTimeout: 600_000,
    hookTimeout: 300_000,
  },
});
