/**
 * Makes all pictures, fonts and sounds that are missing or out of date, on all cores. With a word of `CHOICES` behind
 * the command, it makes only these; other files are made when somebody asks for them.
 */
import { existsSync, statSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { loadedAtStart } from './atStart';
import { showProgress } from './meanwhile';
import { Painter } from './Painter';
import { GENERATED } from './record';

const isSound = (address: string) => /\.(m4a|mp3|wav)$/.test(address);
const CHOICES: Readonly<Record<string, (address: string) => boolean>> = {
  start: loadedAtStart,
  sounds: isSound,
  pictures: (address) => !isSound(address),
};

/** Megabytes that a player may have to load before the start screen. */
const LARGEST_START = 8;

function megabytes(addresses: readonly string[]): number {
  const files = addresses.map((address) => join(GENERATED, address)).filter(existsSync);
  return Number((files.reduce((sum, file) => sum + statSync(file).size, 0) / 2 ** 20).toFixed(1));
}

const start = performance.now();
let made = 0;
const painter = new Painter();
const plan = await painter.paintAll({
  helpers: availableParallelism(),
  isUrgent: true,
  isWanted: CHOICES[process.argv[2] ?? ''],
  tell(done, all) {
    showProgress(done, all);
    if (!done && !process.stdout.isTTY) console.log(`Pictures and sounds: ${all} to make`);
    made = done;
  },
});
painter.close();
if (plan && made) {
  console.log(`Pictures and sounds: ${made} made in ${((performance.now() - start) / 1000).toFixed(1)} s`);
  const all = plan.states.map(([address]) => address);
  const atStart = megabytes(all.filter(loadedAtStart));
  console.log(`${megabytes(all)} MB in all, ${atStart} MB before the start screen`);
  if (atStart > LARGEST_START) console.warn(`More than ${LARGEST_START} MB keep the player waiting at the start`);
  if (plan.withoutRecipe.length) console.warn(`Without a recipe of their own: ${plan.withoutRecipe.join(', ')}`);
}
for (const [address, error] of painter.failures) console.error(`${address}: ${error}`);
if (!plan || painter.failures.size) process.exitCode = 1;
