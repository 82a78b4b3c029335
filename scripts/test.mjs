/** `npm test`: every check of the project, from the wording of the code to journeys through the real page. */
import { findChromium } from './chromium.mjs';
import { installPackages, runTool } from './setup.mjs';

installPackages();
const chromium = findChromium();

const steps = [
  ['Format, lint and import cycles', () => runTool('biome', ['ci', '--error-on-warnings', '.'])],
  ['Types', () => runTool('tsc', ['-p', '.'])],
  ['Unit tests', () => runTool('vitest', ['run'])],
  ['Sample world', () => runTool('tsx', ['world/check.ts'])],
  ['Pictures and sounds', () => runTool('tsx', ['world/art/build.ts'])],
  ['Production build', () => runTool('vite', ['build', '--logLevel', 'warn'])],
  [
    'Journeys through the page',
    () =>
      runTool('vitest', ['run', '--config', 'tests/vitest.config.ts'], { env: { ...process.env, CHROMIUM: chromium } }),
  ],
];

let failed = 0;
for (const [title, check] of steps) {
  const start = performance.now();
  console.log(`\n== ${title}`);
  const passed = check();
  if (!passed) failed += 1;
  console.log(`== ${title}: ${passed ? 'passed' : 'FAILED'} in ${((performance.now() - start) / 1000).toFixed(1)} s`);
}
console.log(`\n${steps.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
