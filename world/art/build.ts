/** Makes every picture, font and sound that is missing or out of date into `generated/`, on all cores. */
import { type ChildProcess, fork } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chance } from './chance';
import { LAST_RESORT, loadFamilies, matchFor } from './recipes';
import { sourceHash } from './sources';
import { loadedAtStart, writeStartFiles } from './startFiles';
import type { Job, Made } from './worker';

const GENERATED = fileURLToPath(new URL('../../generated/', import.meta.url));
/** Which state of the sources each file was made from. */
const RECORD = join(GENERATED, '.made.json');
/** What the player waits for before the start screen, in megabytes. */
const LARGEST_START = 8;

const families = await loadFamilies();
const before: Record<string, string> = existsSync(RECORD) ? JSON.parse(readFileSync(RECORD, 'utf8')) : {};
const wanted = new Map<string, string>();
const withoutRecipe: string[] = [];
for (const address of new Set(families.flatMap(({ recipes }) => recipes.flatMap((recipe) => recipe.addresses())))) {
  const match = matchFor(families, address);
  if (!match) throw new Error(`${address} is listed, but no recipe matches it`);
  const { source, state } = match.recipe;
  wanted.set(address, sourceHash(source ? fileURLToPath(source) : match.family.module) + (state?.() ?? ''));
  if (match.family.name === LAST_RESORT) withoutRecipe.push(address);
}

const record: Record<string, string> = {};
const jobs: Job[] = [];
for (const [address, hash] of wanted) {
  const file = join(GENERATED, address);
  if (before[address] === hash && existsSync(file)) record[address] = hash;
  else jobs.push({ address, file });
}
for (const address of Object.keys(before)) if (!wanted.has(address)) rmSync(join(GENERATED, address), { force: true });

const failures: Made[] = [];
const outdated = jobs.length;
if (outdated) await makeAll();
mkdirSync(GENERATED, { recursive: true });
writeFileSync(RECORD, JSON.stringify(record));
const startFiles = writeStartFiles(GENERATED, [...wanted.keys()]);
if (outdated) report();
for (const { address, error } of failures) console.error(`${address}: ${error}`);
if (failures.length) process.exitCode = 1;

async function makeAll(): Promise<void> {
  const start = performance.now();
  let done = 0;
  const isWatched = process.stdout.isTTY;
  if (!isWatched) console.log(`Pictures and sounds: ${outdated} to make`);
  // Files of one kind take alike long: mixed, no core is left with the long ones at the end.
  jobs.sort((a, b) => chance(a.address, 'turn') - chance(b.address, 'turn'));
  const work = (worker: ChildProcess) =>
    new Promise<void>((finished, failed) => {
      const next = () => {
        const job = jobs.pop();
        if (job) worker.send(job);
        else {
          worker.kill();
          finished();
        }
      };
      worker.on('error', failed);
      worker.on('exit', (code) => (code ? failed(new Error(`a worker ended with ${code}`)) : finished()));
      worker.on('message', (made: Made) => {
        if (made.error) failures.push(made);
        else record[made.address] = wanted.get(made.address)!;
        done += 1;
        if (isWatched) process.stdout.write(`\rPictures and sounds: ${done} of ${outdated}`);
        next();
      });
      next();
    });
  const cores = Math.min(availableParallelism(), outdated);
  const script = fileURLToPath(new URL('./worker.ts', import.meta.url));
  await Promise.all(Array.from({ length: cores }, () => work(fork(script, { execArgv: ['--import', 'tsx'] }))));
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  console.log(`\rPictures and sounds: ${outdated} made in ${seconds} s`);
}

function report(): void {
  const atStart = [...startFiles, ...[...wanted.keys()].filter(loadedAtStart)];
  const start = megabytes(atStart);
  console.log(`${megabytes([...wanted.keys()])} MB in all, ${start} MB before the start screen`);
  if (start > LARGEST_START) console.warn(`More than ${LARGEST_START} MB keep the player waiting at the start`);
  if (withoutRecipe.length) console.warn(`Without a recipe of their own: ${withoutRecipe.join(', ')}`);
}

function megabytes(addresses: readonly string[]): number {
  const files = addresses.map((address) => join(GENERATED, address)).filter(existsSync);
  return Number((files.reduce((sum, file) => sum + statSync(file).size, 0) / 2 ** 20).toFixed(1));
}
