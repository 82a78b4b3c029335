/**
 * `npm run month`: several people play on one realm for thirty days, and meet as players do. Prints what they have in
 * the end, the gains of each part of their days, and whether all of this is balanced. A number changes the random
 * numbers: `npm run month 2`.
 */
import { broken, worthOf } from './limits';
import { playMonth } from './playMonth';
import { visitors } from './visitors';

const SHOWN_AFTER = [1, 3, 7, 14, 30];

const players = await playMonth(visitors, SHOWN_AFTER.at(-1)!, Number(process.argv[2] ?? 1));
for (const { habits, days, earned } of players) {
  console.log(`\n${habits.name}`);
  // One line for each value, and one column for each day.
  const names = Object.keys(days[0]!) as (keyof (typeof days)[number])[];
  const shown = (name: (typeof names)[number]) => SHOWN_AFTER.map((day) => [`day ${day}`, days[day - 1]![name]]);
  console.table(Object.fromEntries(names.map((name) => [name, Object.fromEntries(shown(name))])));
  console.log('New features by day:', ...days.map((state) => state['new features']));
  const parts = Object.entries(earned).map(([part, gain]) => {
    const figures = Object.entries({ ...gain, 'a minute': gain.minutes >= 1 ? worthOf(gain) / gain.minutes : 0 });
    return [part, Object.fromEntries(figures.map(([name, value]) => [name, Math.round(value)]))];
  });
  console.table(Object.fromEntries(parts));
}
console.log('\nWhat they had to do with each other');
console.table(Object.fromEntries(players.map(({ habits, heard }) => [habits.name, heard])));
const faults = broken(players);
console.log(faults.length ? `\nOut of balance:\n${faults.join('\n')}` : '\nWell balanced: nothing beyond its limits.');
process.exit(0);
