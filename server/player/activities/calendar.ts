/** Tells which activities run for a player today, and from when to when. */
import type { ActivityType } from '../../../src/net/routes/activities';
import { offers } from '../../../world/index';
import type { Festival } from '../../../world/offers/festivals/calendar';
import { dayAfter, daysBetween, midnight, presentRound, timeNow } from '../../clock';
import { type Player, perRealm } from '../../Realm';
import { refuse } from '../../refuse';
import { dayOfLife } from '../profile';

/** One run of an activity. Each run has its own counts and claims. */
export interface Run {
  id: number;
  type: ActivityType;
  name: string;
  /** In milliseconds. An activity that always runs has 0 and infinity. */
  begin: number;
  end: number;
  /** End of the time in which rewards can be claimed. */
  close: number;
}

const FORTNIGHT = 14;
/** The ids of a round's runs begin at the round's number times this. */
const ROUND = 100;

/** Activities that run every day in this realm. Without any, only the calendar decides. */
export const feast = perRealm('feast', () => ({ types: [] as ActivityType[] }));

function runOf({ type, name, from, days, claimDays = 0 }: Festival, index: number, isFeast: boolean): Run {
  if (from === undefined || days === undefined)
    return { id: index + 1, type, name, begin: 0, end: Number.POSITIVE_INFINITY, close: Number.POSITIVE_INFINITY };
  const round = presentRound(FORTNIGHT);
  const begin = dayAfter(round.begin, isFeast ? 0 : from);
  const end = dayAfter(begin, isFeast ? FORTNIGHT : days);
  return { id: round.number * ROUND + index + 1, type, name, begin, end, close: dayAfter(end, claimDays) };
}

/**
 * The runs that the player sees now, in the order of the menu. Most activities are hidden on a newcomer's first days. A
 * run that has begun meanwhile starts for him after these days, and one that has ended stays hidden.
 */
export function runsFor(player: Player): Run[] {
  const now = timeNow();
  const day = dayOfLife(player);
  const settled = dayAfter(midnight(), offers.quietDays + 1 - day);
  const { types } = feast(player.realm);
  return offers.festivals.flatMap((festival, index) => {
    const run = runOf(festival, index, types.includes(festival.type));
    if (run.begin > now || now >= run.close) return [];
    if (run.begin === 0 || festival.early || types.includes(run.type)) return run;
    return day > offers.quietDays && settled < run.end ? { ...run, begin: Math.max(run.begin, settled) } : [];
  });
}

export const isRunning = ({ end }: Run) => timeNow() < end;

/** Rewards for a number of days, without those for which a newcomer has joined too late. */
export const inReach = <Row extends { number: number }>({ begin, end }: Run, rows: readonly Row[]): Row[] =>
  rows.filter(({ number }) => number <= daysBetween(begin, end));

/** Rounds whose counts are kept. A player finds them again after the clock was wrong. */
const REMEMBERED = 4;

/** The runs whose counts can be deleted: those of old rounds. Activities that always run belong to no round. */
export function runsLongOver(ids: readonly number[], present: number): number[] {
  const roundIn = (id: number) => Math.floor(id / ROUND);
  const others = ids.filter((id) => roundIn(id) && roundIn(id) !== roundIn(present));
  const rounds = [...new Set(others.map(roundIn))].sort((one, other) => other - one);
  return others.filter((id) => !rounds.slice(0, REMEMBERED).includes(roundIn(id)));
}

/** Finds the run that a request names, and refuses when it is over or has another type. */
export function runById(player: Player, id: number, ...types: readonly ActivityType[]): Run {
  const run = runsFor(player).find((run) => run.id === id);
  return run && types.includes(run.type) ? run : refuse('活动已结束');
}

const date = (time: number) => {
  const day = new Date(time);
  return `${day.getMonth() + 1}月${day.getDate()}日`;
};
/** A run closes at midnight, so its last day is the one before. */
const lastDay = (time: number) => date(time - 1);

/** Dates for the banners of the activity window. */
export const timesOf = ({ begin, end, close }: Run) => ({
  timeString: begin ? `活动时间：${date(begin)}—${lastDay(end)}` : '活动时间：长期开放',
  receiveTimeString: begin ? `领取截止：${lastDay(close)}` : '',
});

/** The same dates in one line, for banners that show no other. */
export function timeLineOf(run: Run): { timeString: string } {
  const { timeString, receiveTimeString } = timesOf(run);
  return { timeString: `${timeString}　${receiveTimeString}` };
}
