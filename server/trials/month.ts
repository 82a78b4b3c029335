/**
 * `npm run month`: several people play on one realm for thirty days, and meet where players do. Tells what they have then,
 * and what each part of their days has brought.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setRandom } from '../../src/engine/base/random';
import { realms } from '../../world/offers/realms';
import { itemIds } from '../../world/tables/items/ids';
import { loadAnswers } from '../main';
import { items, purse } from '../player/goods/goods';
import { heroes, leaderLevel } from '../player/heroes/heroes';
import { newRole } from '../player/roles';
import { progress } from '../player/tasks';
import { Realm } from '../Realm';
import { manor } from '../routes/lands/manor';
import { Store } from '../Store';
import { startClock, together, waitUntil } from './clock';
import { unsound } from './sound';
import { type Habits, Visitor } from './Visitor';
import { visit } from './visit';
import { powerOf } from './worth';

const CARD = ['yueka1'];
const visitors: readonly Habits[] = [
  { name: 'half an hour', hour: 19, minutes: 30, cards: [] },
  { name: 'half an hour, month card', hour: 20, minutes: 30, cards: CARD },
  { name: 'two hours', hour: 19, minutes: 120, cards: [] },
  { name: 'two hours, month card', hour: 19, minutes: 120, cards: CARD },
  { name: 'an hour every fourth day', hour: 12, minutes: 60, every: 4, cards: [] },
];
const SHOWN_AFTER = [1, 3, 7, 14, 30];
const FIRST_DAY = new Date(2026, 9, 5);

const GOODS = [
  'strengthenStone',
  'bronzeOrder',
  'silverOrder',
  'goldOrder',
  'meritScroll',
  'gradeScroll',
  'sweepOrder',
  'fertiliser',
  'wood',
  'stone',
  'iron',
  'dragonCoin',
  'recastToken',
  'wheelTicket',
  'challenge',
  'militaryOrder',
  'manpower',
  'brokenFlag',
] as const;

startClock(FIRST_DAY);
setRandom(1);
const answers = (await loadAnswers()).answers;
const folder = mkdtempSync(join(tmpdir(), 'month-'));
const store = new Store(folder);
const realm = new Realm(realms[0]!, store, () => {});

const people = visitors.map(
  (habits) =>
    new Visitor(
      store.attempt(() => newRole(realm, '')),
      habits,
      answers,
    ),
);

const stateOf = (one: Visitor) =>
  one.look((player) => {
    const held = items(player);
    const own = Object.values(heroes(player));
    return {
      level: leaderLevel(player),
      power: powerOf(player),
      steps: progress(player),
      heroes: own.length,
      stars: own.reduce((sum, { classID }) => sum + realm.tables.$dataClasses[classID].classlevel - 1, 0),
      manor: manor(player).level,
      coins: purse(player).gold,
      food: purse(player).food,
      yuanbao: purse(player).yuanbao,
      ...Object.fromEntries(GOODS.map((name) => [name, held[itemIds[name]] ?? 0])),
    };
  });

const states = new Map(people.map((person) => [person, {} as Record<string, ReturnType<typeof stateOf>>]));
const faults = new Set<string>();

const dayAfter = (days: number, hour: number) =>
  new Date(FIRST_DAY.getFullYear(), FIRST_DAY.getMonth(), FIRST_DAY.getDate() + days, hour).getTime();

async function live(one: Visitor): Promise<void> {
  const { hour, every = 1, name } = one.habits;
  for (let day = 1; day <= SHOWN_AFTER.at(-1)!; day++) {
    await waitUntil(dayAfter(day - 1, hour));
    if ((day - 1) % every === 0) await visit(one);
    if (SHOWN_AFTER.includes(day)) states.get(one)![`day ${day}`] = stateOf(one);
    for (const fault of one.look(unsound)) faults.add(`${name}, day ${day}: ${fault}`);
  }
}

await together(people.map((one) => () => live(one)));

/** Days side by side, one line for each thing. */
const turned = (rows: Record<string, Record<string, number>>) =>
  Object.fromEntries(
    Object.keys(Object.values(rows)[0]!).map((name) => [
      name,
      Object.fromEntries(Object.entries(rows).map(([day, row]) => [day, row[name]])),
    ]),
  );

for (const [person, rows] of states) {
  console.log(`\n${person.habits.name}`);
  console.table(turned(rows));
  const parts = Object.entries(person.earned).map(([part, gain]) => [
    part,
    Object.fromEntries(Object.entries(gain).map(([name, sum]) => [name, Math.round(sum)])),
  ]);
  console.table(Object.fromEntries(parts));
}
for (const fault of faults) console.log(fault);
store.close();
rmSync(folder, { recursive: true });
process.exit(0);
