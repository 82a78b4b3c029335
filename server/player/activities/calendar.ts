/** Which activities run for a player today, and from when to when. */
import { DAY } from '../../../src/engine/time/units';
import type { ActivityType } from '../../../src/net/routes/activities';
import { offers } from '../../../world/index';
import type { Festival } from '../../../world/offers/festivals/calendar';
import { type Player, shared } from '../../Realm';
import { refuse } from '../../refuse';
import { midnight } from '../days';
import { profile } from '../profile';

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
const FIRST_MONDAY = new Date(2024, 0, 1);
/** Ids of a round follow those of the last one. */
const ROUND = 100;

/** Midnight so many days after a day; the clock may have been put forward or back meanwhile. */
function dayAfter(start: Date, days: number): number {
  const day = new Date(start);
  return day.setDate(day.getDate() + days);
}

/** Activities that run whatever the day; the calendar alone decides where nobody has named any. */
export const feast = shared('feast', () => ({ types: [] as ActivityType[] }));

function runOf({ type, name, from, days, claimDays = 0 }: Festival, place: number, isFeast: boolean): Run {
  if (from === undefined || days === undefined)
    return { id: place + 1, type, name, begin: 0, end: Number.POSITIVE_INFINITY, close: Number.POSITIVE_INFINITY };
  const today = Math.round((midnight() - FIRST_MONDAY.getTime()) / DAY);
  const round = Math.floor(today / FORTNIGHT);
  const first = round * FORTNIGHT + (isFeast ? 0 : from);
  const last = isFeast ? first + FORTNIGHT : first + days;
  const [begin, end, close] = [first, last, last + claimDays].map((day) => dayAfter(FIRST_MONDAY, day)) as [
    number,
    number,
    number,
  ];
  return { id: round * ROUND + place + 1, type, name, begin, end, close };
}

/** In the order of the menu. */
export function runsFor(player: Player): Run[] {
  const now = Date.now();
  const isSettled = now >= midnight(profile(player).created) + offers.quietDays * DAY;
  const { types } = feast(player.realm);
  return offers.festivals
    .map((festival, place) => runOf(festival, place, types.includes(festival.type)))
    .filter(({ type, begin, close }, place) => {
      const isUsual = begin === 0 || isSettled || offers.festivals[place]!.early || types.includes(type);
      return isUsual && begin <= now && now < close;
    });
}

export const isRunning = ({ end }: Run) => Date.now() < end;

/** Whether a run ended rounds before another one. What always runs never does. */
export const isLongOver = (id: number, latest: number) => id > ROUND && id < latest - 2 * ROUND;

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
