/** Makes every picture, font and sound that is missing or out of date into `generated/`, on all cores. */
import { type ChildProcess, fork } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { loadFamilies } from './recipes';
import { sourceHash } from './sources';
import { writeStartFiles } from './startFiles';
import type { Job, Made } from './worker';

const GENERATED = fileURLToPath(new URL('../../generated/', import.meta.url));
const RECORD = join(GENERATED, '.made.json');

const families = await loadFamilies();
const before: Record<string, string> = existsSync(RECORD) ? JSON.parse(readFileSync(RECORD, 'utf8')) : {};
const wanted = new Map<string, { hash: string; kind: string }>();
for (const { module, recipes } of families) {
  const hash = sourceHash(module);
  for (const { kind, addresses } of recipes) {
    for (const address of addresses()) if (!wanted.has(address)) wanted.set(address, { hash, kind });
  }
}

const record: Record<string, string> = {};
const jobs: Job[] = [];
for (const [address, { hash }] of wanted) {
  const file = join(GENERATED, address);
  if (before[address] === hash && existsSync(file)) record[address] = hash;
  else jobs.push({ address, file });
}
for (const address of Object.keys(before)) if (!wanted.has(address)) rmSync(join(GENERATED, address), { force: true });

const failures: Made[] = [];
if (jobs.length) await makeAll();
mkdirSync(GENERATED, { recursive: true });
writeFileSync(RECORD, JSON.stringify(record));
writeStartFiles(GENERATED, [...wanted.keys()]);
for (const { address, error } of failures) console.error(`${address}: ${error}`);
if (failures.length) process.exitCode = 1;

async function makeAll(): Promise<void> {
  const start = performance.now();
  const total = jobs.length;
  let done = 0;
  // Files of one kind take alike long: mixed, no core is left with the long ones at the end.
  jobs.sort((a, b) => hashOf(a.address) - hashOf(b.address));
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
        else record[made.address] = wanted.get(made.address)!.hash;
        done += 1;
        if (process.stdout.isTTY) process.stdout.write(`\rPictures and sounds: ${done} of ${total}`);
        next();
      });
      next();
    });
  const cores = Math.min(availableParallelism(), total);
  const script = fileURLToPath(new URL('./worker.ts', import.meta.url));
  await Promise.all(Array.from({ length: cores }, () => work(fork(script, { execArgv: ['--import', 'tsx'] }))));
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  const size = [...wanted.keys()]
    .map((address) => join(GENERATED, address))
    .reduce((sum, file) => sum + (existsSync(file) ? statSync(file).size : 0), 0);
  console.log(`\rPictures and sounds: ${total} made in ${seconds} s, ${(size / 2 ** 20).toFixed(1)} MB in all`);
}

function hashOf(text: string): number {
  let hash = 0;
  for (const char of text) hash = (hash * 31 + char.charCodeAt(0)) | 0;
  return hash;
}
