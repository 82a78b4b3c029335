/** Journeys through the built page in a real browser, several files at the same time. */
import { availableParallelism } from 'node:os';
import { defineConfig } from 'vitest/config';

/** One keeps its server, its browser and the drawing without a graphics card busy on some two of them. */
const CORES_OF_A_FILE = 2;

export default defineConfig({
  test: {
    include: ['tests/**/*.journey.ts'],
    globalSetup: 'tests/sharedFolder.ts',
    maxWorkers: Math.max(1, Math.floor(availableParallelism() / CORES_OF_A_FILE)),
    // Players give up by themselves when nothing comes; this ends only what would go on for ever.
    testTimeout: 600_000,
    hookTimeout: 60_000,
  },
});
