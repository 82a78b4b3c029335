/**
 * `npm run month`: four people play for thirty days, two of them half an hour a day and two of them two hours, each kind
 * once with a month card. Tells what they have then, and what each part of their days has brought.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setRandom } from '../../src/engine/base/random';
import { openings } from '../../world/offers/openings';
import { realms } from '../../world/offers/realms';
import { mainSteps } from '../../world/offers/tasks';
import { itemIds } from '../../world/tables/items/ids';
import { loadAnswers } from '../main';
import { gear } from '../player/goods/gear';
import { items, purse } from '../player/goods/goods';
import { heroes, leaderLevel } from '../player/heroes/heroes';
import { newRole } from '../player/roles';
import { season } from '../player/season';
import { progress } from '../player/tasks';
import { Realm } from '../Realm';
import { manor } from '../routes/lands/manor';
import { Store } from '../Store';
import { setClock, startClock } from './clock';
import { type Habits, Visitor } from './Visitor';

const CARD = ['yueka1'];
const visitors: readonly Habits[] = [
  { name: 'half an hour', minutes: 30, cards: [] },
  { name: 'half an hour, month card', minutes: 30, cards: CARD },
  { name: 'two hours', minutes: 120, cards: [] },
  { name: 'two hours, month card', minutes: 120, cards: CARD },
];
const SHOWN_AFTER = [1, 3, 7, 14, 30];
const FIRST_DAY = new Date(2026, 9, 5, 19);

const GOODS = [
  'strengthenStone',
  'expFruit',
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

const newsAt = (step: string) => openings[step.replace('main', '')]?.filter(({ isTool }) => !isTool).length ?? 0;

const stateOf = ({ player }: Visitor) =>
  store.attempt(() => {
    const held = items(player);
    const own = Object.values(heroes(player));
    return {
      level: leaderLevel(player),
      steps: progress(player),
      features: mainSteps.slice(0, progress(player)).reduce((sum, step) => sum + newsAt(step), 0),
      heroes: own.length,
      fruits: own.reduce((sum, { plusAttribute }) => sum + plusAttribute.reduce((all, one) => all + one, 0), 0),
      stars: own.reduce((sum, { classID }) => sum + realm.tables.$dataClasses[classID].classlevel - 1, 0),
      manor: manor(player).level,
      coins: purse(player).gold,
      food: purse(player).food,
      yuanbao: purse(player).yuanbao,
      pass: season(player).level,
      pieces: Object.keys(gear(player).bag).length,
      ...Object.fromEntries(GOODS.map((name) => [name, held[itemIds[name]] ?? 0])),
    };
  });

const states = new Map(people.map((person) => [person, {} as Record<string, ReturnType<typeof stateOf>>]));
for (let day = 1; day <= SHOWN_AFTER.at(-1)!; day++) {
  for (const person of people) {
    setClock(new Date(2026, 9, 4 + day, 19).getTime());
    person.visit();
    if (SHOWN_AFTER.includes(day)) states.get(person)![`day ${day}`] = stateOf(person);
  }
}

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
store.close();
rmSync(folder, { recursive: true });
process.exit(0);
