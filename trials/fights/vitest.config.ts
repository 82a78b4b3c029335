/** Settings of `npm run fights`, which prints the results of the story's fights and of those with bosses. */
import { defineConfig } from 'vitest/config';
import type { Reporter } from 'vitest/node';

/** Fails when no fight has the name that `ONLY` asks for: all tests are skipped then. */
const findsNone: Reporter = {
  onTestRunEnd(files) {
    const only = process.env['ONLY'];
    if (!only || files.some((file) => file.state() !== 'skipped')) return;
    console.error(`No fight is named ${only}. A new one needs a row in warStory.ts or mapStory.ts, beside this file.`);
    process.exitCode = 1;
  },
};

export default defineConfig({
  test: {
    include: ['trials/fights/*.trial.ts'],
    testTimeout: 1_800_000,
    environment: 'node',
    reporters: ['default', findsNone],
  },
});
