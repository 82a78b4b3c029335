/**
 * `npm test`: runs all checks, from the format of the code to journeys through the real page. They run at the same
 * time, and are printed one after the other. `npm test NAME` runs one check and those that it needs. Further words
 * choose some of its tests: `npm test unit src/battle`.
 */
import { spawn } from 'node:child_process';
import { constants, setPriority } from 'node:os';
import { findChromium } from './chromium.mjs';
import { installPackages, projectRoot, toolPath } from './setup.mjs';

const isWatched = process.stdout.isTTY;
const biome = ['biome', 'ci', '--error-on-warnings', `--colors=${isWatched ? 'force' : 'off'}`, '.'];
const pictures = { name: 'pictures', title: 'Pictures', command: ['tsx', 'world/art/build.ts', 'pictures'] };
const page = { name: 'build', title: 'Production build', command: ['vite', 'build', '--logLevel', 'warn'] };
const steps = [
  { name: 'format', title: 'Format, lint and import cycles', command: biome },
  { name: 'types', title: 'Types', command: ['tsc', '-p', '.'] },
  { name: 'world', title: 'Sample world', command: ['tsx', 'world/check.ts'] },
  pictures,
  page,
  // Journeys take longest, and don't always use all cores. Unit tests and sounds run beside them with lower priority.
  {
    name: 'sounds',
    title: 'Sounds',
    command: ['tsx', 'world/art/build.ts', 'sounds'],
    after: [pictures],
    givesWay: true,
  },
  { name: 'unit', title: 'Unit tests', command: ['vitest', 'run'], after: [pictures], givesWay: true },
  {
    name: 'journeys',
    title: 'Journeys through the page',
    command: ['vitest', 'run', '--config', 'tests/vitest.config.ts'],
    after: [pictures, page],
    needsThem: true,
  },
];

const [wanted, ...words] = process.argv.slice(2);
const chosen = steps.find(({ name }) => name === wanted);
if (wanted && !chosen) {
  console.error(`There is no step "${wanted}". There are: ${steps.map(({ name }) => name).join(', ')}`);
  process.exit(1);
}
chosen?.command.push(...words);
// A single check needs only the pictures of the start screen. Others are painted when the page asks for them.
if (chosen?.needsThem) pictures.command.splice(-1, 1, 'start');
const needed = chosen?.needsThem ? chosen.after : [];
const running = chosen ? steps.filter((step) => step === chosen || needed.includes(step)) : steps;

await installPackages();
const env = { ...process.env, ...(isWatched ? { FORCE_COLOR: '1' } : { NO_COLOR: '1' }) };
if (running.some(({ name }) => name === 'journeys')) env.CHROMIUM = findChromium();

/** Settles with true when the check has passed. Its output is kept until all checks before it are printed. */
async function run(step) {
  const before = await Promise.all(
    (step.after ?? []).filter((one) => running.includes(one)).map(({ passed }) => passed),
  );
  if (step.needsThem && before.includes(false)) {
    step.print('Not run: it needs a step that failed.\n');
    return false;
  }
  const start = performance.now();
  const [tool, ...args] = step.command;
  const words = [toolPath(tool), ...args];
  const child = spawn(process.execPath, words, { cwd: projectRoot, env, stdio: ['ignore', 'pipe', 'pipe'] });
  if (step.givesWay && child.pid) setPriority(child.pid, constants.priority.PRIORITY_BELOW_NORMAL);
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (chunk) => step.print(chunk));
  const passed = await new Promise((ended) => {
    child.on('error', (error) => {
      step.print(`${tool}: ${error.message}\n`);
      ended(false);
    });
    child.on('close', (status) => ended(status === 0));
  });
  step.seconds = (performance.now() - start) / 1000;
  return passed;
}

for (const step of running) {
  const output = [];
  Object.assign(step, { output, seconds: 0, print: (chunk) => output.push(chunk) });
}
for (const step of running) step.passed = run(step);

let failed = 0;
for (const step of running) {
  console.log(`\n== ${step.title}`);
  for (const chunk of step.output) process.stdout.write(chunk);
  step.print = (chunk) => process.stdout.write(chunk);
  const passed = await step.passed;
  if (!passed) failed += 1;
  console.log(`== ${step.title}: ${passed ? 'passed' : 'FAILED'} in ${step.seconds.toFixed(1)} s`);
}
console.log(`\n${running.length - failed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
