/**
 * The ranks of the running season. Computer players hold the first ones; a player who signs up stands behind them and takes
 * the rank of whomever he beats. Ranks are worth something each midnight, and once more when the season ends.
 */
import { seasonAt } from '../../../../src/state/drill/season';
import * as drill from '../../../../world/tables/features/drill/index';
import { dayAfter, isSame, midnight, timeNow, turnTo } from '../../../clock';
import { owned, type Player, type Realm, shared } from '../../../Realm';
import { army } from '../soldiers/army';

/** Who holds a rank: a player by his number, or the computer player who began at a rank, by that rank below 0. */
type Holder = number;

const newSeason = (start = 0) => ({
  /** Milliseconds at which the season has begun. */
  start,
  /** Until when ranks have been paid. */
  paid: timeNow(),
  /** From when until when nothing happens by itself. */
  turned: 0,
  next: 0,
  /** Ranks that have changed hands since. */
  held: {} as Record<number, Holder>,
  rankOf: {} as Record<Holder, number>,
  last: drill.LADDER_RIVALS,
});
const seasons = shared('ladder', () => newSeason());

type Season = ReturnType<typeof newSeason>;

/** Kinds of `$matchgift`. */
const [SEASON, DAY] = [1, 2] as const;

const own = owned('ladderRewards', () => ({ due: [] as { gifttype: 1 | 2; rank: number }[] }));

const DAYS = 6;
const WEEK = 7;

/** Every midnight of a season, and its end. */
function paydays(start: number): { at: number; gifttype: 1 | 2 }[] {
  return [
    ...Array.from({ length: DAYS }, (_, day) => ({ at: dayAfter(midnight(start), day + 1), gifttype: DAY })),
    { at: seasonAt(start).end.getTime(), gifttype: SEASON },
  ];
}

const playersIn = ({ rankOf: ranks }: Season) =>
  Object.entries(ranks).flatMap(([holder, rank]) => (Number(holder) > 0 ? [{ uid: Number(holder), rank }] : []));

/**
 * Brings a season up to date. Ranks change only by what players ask for, and each time this comes first: so everybody is
 * paid for the rank that he held at that moment, however long nobody has looked.
 */
function turn(realm: Realm, running: Season): void {
  const now = timeNow();
  const players = playersIn(running);
  const days = running.start ? paydays(running.start) : [];
  for (const { at, gifttype } of days) {
    if (at <= running.paid || at > now) continue;
    for (const { uid, rank } of players) {
      own({ uid, realm }).due.push({ gifttype, rank });
      realm.push('pvpRankRewards', {}, uid);
    }
  }
  running.paid = Math.max(running.paid, now);
  const start = seasonAt(now).start.getTime();
  if (isSame(running.start, start)) running.start = start;
  else {
    // The season is over. Nobody is attacked before he signs up again, so all legions may be changed.
    for (const { uid } of players) for (const legion of army({ uid, realm }).legions) legion.defends = false;
    // During the break the last ranks stand.
    const begun = start > now ? dayAfter(start, -WEEK) : start;
    turnTo(running, 'start', begun, () => newSeason(begun));
  }
  running.turned = now;
  running.next = start > now ? start : paydays(start).find(({ at }) => at > now)!.at;
}

function season(realm: Realm): Season {
  const running = seasons(realm);
  const now = timeNow();
  if (!(running.turned <= now && now < running.next)) turn(realm, running);
  return running;
}

/** For whoever reads what a season changes beside the ranks. */
export const keepSeason = (realm: Realm): void => void season(realm);

/** 0 for whoever has not signed up for this season. */
export const rankOf = ({ realm, uid }: Player): number => season(realm).rankOf[uid] ?? 0;

export const holderOf = (realm: Realm, rank: number): Holder => season(realm).held[rank] ?? -rank;

export function signUp({ realm, uid }: Player): void {
  const running = season(realm);
  running.last += 1;
  running.held[running.last] = uid;
  running.rankOf[uid] = running.last;
}

/** The winner takes the better one of the two ranks. */
export function takeRank(player: Player, rank: number): void {
  const { held, rankOf: ranks } = season(player.realm);
  const before = rankOf(player);
  if (rank >= before) return;
  const loser = holderOf(player.realm, rank);
  Object.assign(held, { [rank]: player.uid, [before]: loser });
  Object.assign(ranks, { [player.uid]: rank, [loser]: before });
}

/** What the player's ranks have brought him since he was last paid. */
export function takeRewards(player: Player) {
  season(player.realm);
  const due = own(player).due.splice(0);
  return due.flatMap(({ gifttype, rank }) => {
    const fits = drill.matchGifts.find(
      (row) => row?.gifttype === gifttype && row.range[0] <= rank && rank <= row.range[1],
    );
    return fits ?? [];
  });
}
