/** Limits of a balanced month, and messages for those that were broken. */
import { MOST_IN_A_DAY } from '../../world/offers/stories/openings';
import type { Played, State } from './playMonth';
import type { Gain } from './Visitor';

/**
 * Largest average amounts at the end of the month. More would have no use. A single player may have more, from a prize
 * or because he saves for something.
 */
const MOST: Partial<State> = {
  food: 150_000,
  yuanbao: 1000,
  strengthenStone: 900,
  bronzeOrder: 120,
  silverOrder: 130,
  meritScroll: 300,
  gradeScroll: 35,
  sweepOrder: 20,
  fertiliser: 60,
  wood: 1500,
  stone: 1000,
  militaryOrder: 1300,
  manpower: 1200,
  brokenFlag: 500,
};
/** Days over which the amounts are averaged: a player saves for many days, and spends all of it on one. */
const AT_THE_END = 7;
/** Least amounts from the second week on. */
const LEAST: Partial<State> = { food: 200 };

/** Largest factors by which a month card, or four times as many minutes, may make a player stronger. */
const STRONGER = { card: 1.25, time: 2 };
/** Largest share that one part of the day may have in all gains. */
const SHARE = { worth: 0.5, experience: 0.6 };
/**
 * Limits for the gains of a minute, compared with the part in the middle. They are wide, because single
 * fights depend on luck.
 */
const MINUTE = { least: 0.25, most: 4 };
/** Parts with fewer minutes than this in total are not judged. */
const TIMED = 60;
/** Parts that happen once or take hardly any time, so that their minutes can't be compared. */
const ONCE = ['story', 'tower', 'signing in', 'card'];

const COINS_FOR_A_YUANBAO = 100;
/** Worth of a gain in coins. */
export const worthOf = ({ coins, food, yuanbao, goods }: Gain) => coins + food + yuanbao * COINS_FOR_A_YUANBAO + goods;

const sum = (values: readonly number[]) => values.reduce((total, value) => total + Math.max(0, value), 0);

const partsOf = ({ earned }: Played) =>
  Object.entries(earned).filter(([part]) => part !== 'spending' && !ONCE.includes(part));

function* brokenBy(played: Played): Generator<string> {
  const { days, faults } = played;
  yield* faults;
  const crowded = days.findIndex((state) => state['new features'] > MOST_IN_A_DAY);
  if (crowded >= 0) yield `more than ${MOST_IN_A_DAY} new features on day ${crowded + 1}`;
  for (const [name, least] of Object.entries(LEAST) as [keyof State, number][]) {
    const day = days.findIndex((state, index) => index >= 7 && state[name] < least);
    if (day > 0) yield `${name} run dry on day ${day + 1}: ${days[day]![name]}`;
  }
  const parts = partsOf(played);
  const [worth, experience] = [
    sum(parts.map(([, gain]) => worthOf(gain))),
    sum(parts.map(([, gain]) => gain.experience)),
  ];
  for (const [part, gain] of parts) {
    const [share, lesson] = [worthOf(gain) / worth, gain.experience / experience];
    if (share > SHARE.worth) yield `${part} bring ${Math.round(share * 100)} % of everything`;
    if (lesson > SHARE.experience) yield `${part} bring ${Math.round(lesson * 100)} % of all experience`;
  }
}

/** Worth of a minute for each part of the day, in rising order. */
function ratesAmong(players: readonly Played[]): [part: string, rate: number][] {
  const totals = new Map<string, { worth: number; minutes: number }>();
  for (const [part, gain] of players.flatMap(partsOf)) {
    const { worth, minutes } = totals.get(part) ?? { worth: 0, minutes: 0 };
    totals.set(part, { worth: worth + worthOf(gain), minutes: minutes + gain.minutes });
  }
  return [...totals]
    .filter(([, { minutes }]) => minutes > TIMED)
    .map(([part, { worth, minutes }]): [string, number] => [part, worth / minutes])
    .sort(([, one], [, other]) => one - other);
}

function* brokenAmong(players: readonly Played[]): Generator<string> {
  for (const [name, most] of Object.entries(MOST) as [keyof State, number][]) {
    const amounts = players.flatMap(({ days }) => days.slice(-AT_THE_END).map((state) => state[name]));
    const average = Math.round(sum(amounts) / amounts.length);
    if (average > most) yield `${average} ${name} lie there, more than ${most}`;
  }
  const rates = ratesAmong(players);
  const [, middle] = rates[Math.floor(rates.length / 2)]!;
  for (const [part, rate] of rates)
    if (rate < middle * MINUTE.least || rate > middle * MINUTE.most)
      yield `a minute of ${part} brings ${(rate / middle).toFixed(1)} times as much as elsewhere`;
  const free = players.filter(({ habits }) => !habits.cards.length && !habits.every);
  const powerOf = ({ days }: Played) => days.at(-1)!.power;
  for (const paying of players.filter(({ habits }) => habits.cards.length)) {
    const same = free.find(({ habits }) => habits.minutes === paying.habits.minutes);
    const ahead = same ? powerOf(paying) / powerOf(same) : 1;
    if (ahead > STRONGER.card) yield `a card makes ${ahead.toFixed(2)} times as strong`;
  }
  const powers = free.map(powerOf);
  const ahead = Math.max(...powers) / Math.min(...powers);
  if (ahead > STRONGER.time) yield `more time makes ${ahead.toFixed(2)} times as strong`;
}

export const broken = (players: readonly Played[]): string[] => [
  ...players.flatMap((played) => [...brokenBy(played)].map((fault) => `${played.habits.name}: ${fault}`)),
  ...brokenAmong(players),
];
