/** Settings of `npm run taps`, which taps through the pages of the game while the network is bad. */
import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['trials/taps/*.trial.ts'],
    testTimeout: 300_000,
    environment: 'node',
    reporters: ['verbose'],
    bail: 1,
  },
});
