/** When a month is well balanced; tells where one was not. */
import { MOST_IN_A_DAY } from '../../world/offers/stories/openings';
import type { Played, State } from './playMonth';
import type { Gain } from './Visitor';

/** After a month nobody holds more than that, whatever his luck: it would lie there without use. */
const MOST: Partial<State> = {
  food: 250_000,
  yuanbao: 3000,
  strengthenStone: 1700,
  bronzeOrder: 150,
  silverOrder: 170,
  meritScroll: 520,
  gradeScroll: 50,
  sweepOrder: 50,
  fertiliser: 100,
  wood: 2000,
  stone: 2000,
  militaryOrder: 2300,
  manpower: 3000,
  brokenFlag: 800,
};
/** From the second week on nobody has less. */
const LEAST: Partial<State> = { food: 200 };

/** How much stronger a card makes, and four times as many minutes. */
const STRONGER = { card: 1.25, time: 2 };
/** Part of all that a day brings. */
const SHARE = { worth: 0.5, experience: 0.6 };
/** What a minute brings, beside one of the part in the middle. */
const MINUTE = { least: 0.25, most: 6 };
/** Parts that happen once, or take no more than a look: they can't be compared with others. */
const ONCE = ['story', 'tower', 'signing in', 'card'];

const COINS_FOR_A_YUANBAO = 100;
/** All that a part of the days has brought, in coins. */
export const worthOf = ({ coins, food, yuanbao, goods }: Gain) => coins + food + yuanbao * COINS_FOR_A_YUANBAO + goods;

const sum = (values: readonly number[]) => values.reduce((total, value) => total + Math.max(0, value), 0);

function* brokenBy({ habits, days, earned, faults }: Played): Generator<string> {
  yield* faults;
  const last = days.at(-1)!;
  for (const [name, most] of Object.entries(MOST) as [keyof State, number][])
    if (last[name] > most) yield `${last[name]} ${name} lie there, more than ${most}`;
  const crowded = days.findIndex((state) => state['new features'] > MOST_IN_A_DAY);
  if (crowded >= 0) yield `more than ${MOST_IN_A_DAY} new features on day ${crowded + 1}`;
  for (const [name, least] of Object.entries(LEAST) as [keyof State, number][]) {
    const day = days.findIndex((state, index) => index >= 7 && state[name] < least);
    if (day > 0) yield `${name} run dry on day ${day + 1}: ${days[day]![name]}`;
  }
  const parts = Object.entries(earned).filter(([part]) => part !== 'spending' && !ONCE.includes(part));
  const [worth, experience] = [
    sum(parts.map(([, gain]) => worthOf(gain))),
    sum(parts.map(([, gain]) => gain.experience)),
  ];
  const timed = parts.filter(([, { minutes }]) => minutes > habits.minutes / 2);
  const rateOf = (gain: Gain) => worthOf(gain) / gain.minutes;
  const middle = timed.map(([, gain]) => rateOf(gain)).sort((a, b) => a - b)[Math.floor(timed.length / 2)]!;
  for (const [part, gain] of parts) {
    const [share, lesson] = [worthOf(gain) / worth, gain.experience / experience];
    if (share > SHARE.worth) yield `${part} bring ${Math.round(share * 100)} % of everything`;
    if (lesson > SHARE.experience) yield `${part} bring ${Math.round(lesson * 100)} % of all experience`;
  }
  for (const [part, gain] of timed) {
    const rate = rateOf(gain) / middle;
    if (rate < MINUTE.least || rate > MINUTE.most)
      yield `a minute of ${part} brings ${rate.toFixed(1)} times as much as elsewhere`;
  }
}

function* brokenAmong(all: readonly Played[]): Generator<string> {
  const free = all.filter(({ habits }) => !habits.cards.length && !habits.every);
  const powerOf = ({ days }: Played) => days.at(-1)!.power;
  for (const paying of all.filter(({ habits }) => habits.cards.length)) {
    const same = free.find(({ habits }) => habits.minutes === paying.habits.minutes);
    const ahead = same ? powerOf(paying) / powerOf(same) : 1;
    if (ahead > STRONGER.card) yield `a card makes ${ahead.toFixed(2)} times as strong`;
  }
  const powers = free.map(powerOf);
  const ahead = Math.max(...powers) / Math.min(...powers);
  if (ahead > STRONGER.time) yield `more time makes ${ahead.toFixed(2)} times as strong`;
}

export const broken = (all: readonly Played[]): string[] => [
  ...all.flatMap((played) => [...brokenBy(played)].map((fault) => `${played.habits.name}: ${fault}`)),
  ...brokenAmong(all),
];
