/**
 * The ranks of the ladder's season. Computer players hold the first ranks. A player who signs up gets the last one, and
 * takes the rank of each opponent whom he beats. Each rank is paid at midnight, and once more at the end of the season.
 */
import { DAY } from '../../../../src/engine/time/units';
import { isSeasonOpen, seasonAt } from '../../../../src/state/drill/season';
import * as drill from '../../../../world/tables/features/drill/index';
import { dayAfter, midnight, switchToPeriod, timeNow } from '../../../clock';
import { type Player, perPlayer, perRealm, type Realm } from '../../../Realm';
import { army } from '../soldiers/army';

/** A player's number, or minus the first rank of a computer player. */
type Holder = number;

const newSeason = (start = 0) => ({
  /** Beginning of the season, in milliseconds. */
  start,
  /** Ranks have been paid up to this moment. */
  paid: timeNow(),
  /** True once the end of the season has been paid. Its moment isn't enough: it is another one in each time zone. */
  isEndPaid: false as boolean | undefined,
  /** Between these two moments nothing has to be paid and no season begins. */
  turned: 0,
  next: 0,
  /** Holders of the ranks that players have had. All other ranks still belong to their computer players. */
  held: {} as Record<number, Holder>,
  rankOf: {} as Record<Holder, number>,
  last: drill.LADDER_RIVALS,
});
const seasons = perRealm('ladder', () => newSeason());

type Season = ReturnType<typeof newSeason>;

/** Earlier seasons. They are kept apart, since each look at a rank goes through the whole record of the present one. */
const earlier = perRealm('earlierLadders', () => ({}) as { others?: Season[] | undefined });

/** Values of `gifttype` in `$matchgift`. */
const GIFT = { SEASON: 1, DAY: 2 } as const;
type Gift = (typeof GIFT)[keyof typeof GIFT];

/**
 * The ranks of the last paydays, without those of players who have fetched their rewards. Writing to thousands of
 * players at midnight would take too long.
 */
const unpaid = perRealm('ladderPay', () => ({ days: [] as { gifttype: Gift; ranks: Record<number, number> }[] }));

/** Ranks of older paydays, for players who have not been back since. */
const owed = perPlayer('ladderRewards', () => ({ due: [] as { gifttype: Gift; rank: number }[] }));

const DAYS = 6;
const WEEK = 7;

interface Payday {
  at: number;
  gifttype: Gift;
}

/** The moments at which ranks are paid: each midnight of a season, and its end. */
function paydays(start: number): Payday[] {
  return [
    ...Array.from({ length: DAYS }, (_, day) => ({ at: dayAfter(midnight(start), day + 1), gifttype: GIFT.DAY })),
    { at: seasonAt(start).end.getTime(), gifttype: GIFT.SEASON },
  ];
}

/** The ranks of the players, without those of computer players. */
const ranksIn = ({ rankOf: ranks }: Season): Record<number, number> =>
  Object.fromEntries(Object.entries(ranks).filter(([holder]) => Number(holder) > 0));

/** Owes the players what their present ranks bring, and tells them. */
function owe(realm: Realm, running: Season, gifttype: Gift): void {
  const ranks = ranksIn(running);
  for (const uid of Object.keys(ranks)) realm.push('pvpRankRewards', {}, Number(uid));
  const { days } = unpaid(realm);
  days.push({ gifttype, ranks });
  for (const old of days.splice(0, days.length - WEEK))
    for (const [uid, rank] of Object.entries(old.ranks))
      owed({ uid: Number(uid), realm }).due.push({ gifttype: old.gifttype, rank });
}

/** Pays the ranks for each payday that has come since the last time. */
function payRanks(realm: Realm, running: Season, now: number): void {
  const days = running.start ? paydays(running.start) : [];
  const isPast = ({ at }: Payday) => at <= running.paid;
  // Older records lack this mark: for them, the moment has to do.
  running.isEndPaid ??= days.some((day) => day.gifttype === GIFT.SEASON && isPast(day));
  for (const day of days) {
    const isEnd = day.gifttype === GIFT.SEASON;
    if (day.at > now || (isEnd ? running.isEndPaid : isPast(day))) continue;
    if (isEnd) running.isEndPaid = true;
    owe(realm, running, day.gifttype);
  }
  running.paid = Math.max(running.paid, now);
}

/** Makes `running` the record of the present season. During the break, the ranks of the last one stay visible. */
function switchSeason(realm: Realm, running: Season, now: number): void {
  const next = seasonAt(now).start.getTime();
  const isBreak = next > now;
  const start = midnight(isBreak ? dayAfter(next, -WEEK) : next);
  // In another time zone the same season has begun at another moment, up to a day earlier or later.
  if (Math.abs(running.start - start) < 2 * DAY) running.start = start;
  // `switchToPeriod` looks for earlier seasons in the record itself.
  const apart = earlier(realm);
  const whole = Object.assign(running, apart);
  switchToPeriod(whole, 'start', start, () => newSeason(start));
  apart.others = whole.others;
  delete whole.others;
  running.turned = now;
  running.next = isBreak ? next : paydays(start).find(({ at }) => at > now)!.at;
}

function season(realm: Realm): Season {
  const running = seasons(realm);
  const now = timeNow();
  if (running.turned <= now && now < running.next) return running;
  // Ranks are paid before any of them changes. So everybody gets what the rank brings that he held at each midnight,
  // even when nobody was online.
  payRanks(realm, running, now);
  switchSeason(realm, running, now);
  return running;
}

/** The player's rank; 0 when he has not signed up for this season. */
export const ladderRank = ({ realm, uid }: Player): number => season(realm).rankOf[uid] ?? 0;

/** Legions defend only during a season. Call this before reading whether they do. */
export function freeLegions(player: Player): void {
  if (ladderRank(player) && isSeasonOpen(timeNow())) return;
  for (const legion of army(player).legions) legion.defends = false;
}

export const holderOf = (realm: Realm, rank: number): Holder => season(realm).held[rank] ?? -rank;

export function signUp({ realm, uid }: Player): void {
  const running = season(realm);
  running.last += 1;
  running.held[running.last] = uid;
  running.rankOf[uid] = running.last;
}

/** The winner gets the better of the two ranks, and the loser the other one. */
export function takeRank(player: Player, rank: number): void {
  const { held, rankOf: ranks } = season(player.realm);
  const before = ladderRank(player);
  if (rank >= before) return;
  const loser = holderOf(player.realm, rank);
  Object.assign(held, { [rank]: player.uid, [before]: loser });
  Object.assign(ranks, { [player.uid]: rank, [loser]: before });
}

/** The rewards that have come due since the player was last paid. */
export function takeRewards(player: Player) {
  season(player.realm);
  const due = owed(player).due.splice(0);
  for (const { gifttype, ranks } of unpaid(player.realm).days) {
    const rank = ranks[player.uid];
    if (rank) due.push({ gifttype, rank });
    delete ranks[player.uid];
  }
  if (due.length) freeLegions(player);
  return due.flatMap(({ gifttype, rank }) => {
    const fits = drill.matchGifts.find(
      (row) => row?.gifttype === gifttype && row.range[0] <= rank && rank <= row.range[1],
    );
    return fits ?? [];
  });
}
