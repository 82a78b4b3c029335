/** Which activities run for a player today, and from when to when. */
import type { ActivityType } from '../../../src/net/routes/activities';
import { offers } from '../../../world/index';
import type { Festival } from '../../../world/offers/festivals/calendar';
import { dayAfter, midnight, roundOf, timeNow } from '../../clock';
import { type Player, shared } from '../../Realm';
import { refuse } from '../../refuse';
import { dayOfLife } from '../profile';

/** One run of an activity: what counts and what has been claimed belongs to it alone. */
export interface Run {
  id: number;
  type: ActivityType;
  name: string;
  /** Milliseconds; what always runs has neither beginning nor end. */
  begin: number;
  end: number;
  /** Until then rewards can be claimed, and the menu lists it. */
  close: number;
}

const FORTNIGHT = 14;
/** Ids of a round follow those of the last one. */
const ROUND = 100;

/** Activities that run whatever the day; the calendar alone decides where nobody has named any. */
export const feast = shared('feast', () => ({ types: [] as ActivityType[] }));

function runOf({ type, name, from, days, claimDays = 0 }: Festival, place: number, isFeast: boolean): Run {
  if (from === undefined || days === undefined)
    return { id: place + 1, type, name, begin: 0, end: Number.POSITIVE_INFINITY, close: Number.POSITIVE_INFINITY };
  const round = roundOf(FORTNIGHT);
  const begin = dayAfter(round.begin, isFeast ? 0 : from);
  const end = dayAfter(begin, isFeast ? FORTNIGHT : days);
  return { id: round.number * ROUND + place + 1, type, name, begin, end, close: dayAfter(end, claimDays) };
}

/** In the order of the menu. What a newcomer has missed in his quiet days has not begun for him before they were over. */
export function runsFor(player: Player): Run[] {
  const now = timeNow();
  const day = dayOfLife(player);
  const settled = dayAfter(midnight(), offers.quietDays + 1 - day);
  const { types } = feast(player.realm);
  return offers.festivals.flatMap((festival, place) => {
    const run = runOf(festival, place, types.includes(festival.type));
    if (run.begin > now || now >= run.close) return [];
    if (run.begin === 0 || festival.early || types.includes(run.type)) return run;
    return day > offers.quietDays ? { ...run, begin: Math.max(run.begin, settled) } : [];
  });
}

export const isRunning = ({ end }: Run) => timeNow() < end;

/** Rounds of which players find again what they had, also those who come back from a wrong date. */
const REMEMBERED = 4;

/** Runs of rounds that nobody comes back to, for whoever is in another one. What always runs never is. */
export function longOver(ids: readonly number[], present: number): number[] {
  const roundIn = (id: number) => Math.floor(id / ROUND);
  const others = ids.filter((id) => roundIn(id) && roundIn(id) !== roundIn(present));
  const rounds = [...new Set(others.map(roundIn))].sort((one, other) => other - one);
  return others.filter((id) => !rounds.slice(0, REMEMBERED).includes(roundIn(id)));
}

/** The run that a request names; another type's is none. */
export function runById(player: Player, id: number, ...types: readonly ActivityType[]): Run {
  const run = runsFor(player).find((one) => one.id === id);
  return run && types.includes(run.type) ? run : refuse('活动已结束');
}

const date = (time: number) => {
  const day = new Date(time);
  return `${day.getMonth() + 1}月${day.getDate()}日`;
};
/** The last day on which it is still open is the one before it closes. */
const lastDay = (time: number) => date(time - 1);

/** For the banners. */
export const timesOf = ({ begin, end, close }: Run) => ({
  timeString: begin ? `活动时间：${date(begin)}—${lastDay(end)}` : '活动时间：长期开放',
  receiveTimeString: begin ? `领取截止：${lastDay(close)}` : '',
});
