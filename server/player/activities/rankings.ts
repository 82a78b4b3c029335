/**
 * Who has spent or recharged most while a ranking runs. Computer players fill it up: their sums grow with the days, and
 * other ones lead each time. When the run is over, everybody is paid once for the rank that he held at its end.
 */
import type { RewardObject } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import type { Ranking, RankingName } from '../../../world/offers/festivals/rankings';
import { timeNow } from '../../clock';
import { owned, type Player, type Realm, shared } from '../../Realm';
import { type Deed, onDeed } from '../deeds';
import type { Ledger } from '../goods/Ledger';
import { profile } from '../profile';
import { isRunning, longOver, type Run, runsFor } from './calendar';
import { tellDots } from './dots';
import { progressIn } from './rewards';
import { rewardsWaiting } from './waiting';

const deeds: Record<RankingName, Deed> = {
  consumeFoodRank: 'spendFood',
  xiaoHaoRanking: 'spend',
  payRMBRank: 'recharge',
};
const names = Object.keys(deeds) as RankingName[];
const { LONGEST_RANKING: LONGEST } = offers;

/** The best players of a run, by their number. */
interface Board extends Pick<Run, 'id' | 'begin' | 'end'> {
  type: RankingName;
  totals: Record<number, number>;
  paid: number[];
}

/** By the id of the run. */
const boards = shared('rankings', () => ({}) as Record<number, Board>);

/** What runs of long ago have earned a player who hasn't been back since. */
const owed = owned('rankingRewards', () => ({ due: [] as RewardObject[] }));

const boardOf = (realm: Realm, { id, type, begin, end }: Run): Board =>
  boards(realm)[id] ?? { id, type: type as RankingName, begin, end, totals: {}, paid: [] };

onDeed((player, deed, times) => {
  const type = names.find((name) => deeds[name] === deed);
  const run = type && runsFor(player).find((one) => one.type === type && isRunning(one));
  if (!run) return;
  const own = progressIn(player, run);
  own.count += times;
  enter(player, run, own.count);
});

function enter({ realm, uid }: Player, run: Run, total: number): void {
  const kept = boards(realm);
  for (const id of longOver(Object.keys(kept).map(Number), run.id)) settle(realm, kept[id]!);
  kept[run.id] = boardOf(realm, run);
  const { totals } = kept[run.id]!;
  totals[uid] = total;
  const ranked = Object.keys(totals).map(Number);
  if (ranked.length > LONGEST) delete totals[ranked.reduce((last, one) => (totals[one]! < totals[last]! ? one : last))];
}

/** Old boards go; what was won on them waits with the winners. */
function settle(realm: Realm, board: Board): void {
  for (const uid of Object.keys(board.totals).map(Number))
    owed({ uid, realm }).due.push(...dueIn({ uid, realm }, board));
  delete boards(realm)[board.id];
}

// ---------------------------------------------------------------- the order

/** Each computer player gets so far behind the one before him. */
const BEHIND = 0.86;
const RIVALS = 20;
/** How far the names move on from run to run. */
const TURN = 7;

interface Standing {
  nickname: string;
  total: number;
  /** Missing for computer players. */
  uid?: number;
}

function rivals({ id, type, begin, end }: Board): Standing[] {
  const { best, step }: Ranking = offers.rankings[type];
  const passed = Math.min(1, (timeNow() - begin) / (end - begin));
  return Array.from({ length: RIVALS }, (_, place) => ({
    nickname: offers.rivals.at((id * TURN + place) % offers.rivals.length)!.name,
    total: Math.floor((best * BEHIND ** place * passed) / step) * step,
  }));
}

function order(realm: Realm, board: Board): Standing[] {
  const players = Object.entries(board.totals).map(([key, total]) => {
    const uid = Number(key);
    return { uid, total, nickname: profile({ uid, realm }).nickname };
  });
  return [...players, ...rivals(board)]
    .filter(({ total }) => total > 0)
    .sort((a, b) => b.total - a.total)
    .slice(0, LONGEST);
}

const placeIn = (standings: readonly Standing[], { uid }: Player) => standings.findIndex((one) => one.uid === uid) + 1;

/** The player's own rank is 0 while he has none. */
export function standingsIn(player: Player, run: Run): { standings: Standing[]; rank: number } {
  const standings = order(player.realm, boardOf(player.realm, run));
  return { standings, rank: placeIn(standings, player) };
}

// ---------------------------------------------------------------- rewards

/** What the player's rank has earned him in a run that is over, until he is paid. */
function dueIn(player: Player, board: Board): RewardObject[] {
  const { type, end, totals, paid } = board;
  if (timeNow() < end || !(player.uid in totals) || paid.includes(player.uid)) return [];
  const rank = placeIn(order(player.realm, board), player);
  const { rewards, extras }: Ranking = offers.rankings[type];
  const earned = rewards.filter(({ scope: [from, to] }) => from <= rank && rank <= to);
  return [...earned, ...extras.filter(({ id }) => earned.some((reward) => reward.id === id))];
}

export const isRewardDue = (player: Player, run: Run): boolean => dueIn(player, boardOf(player.realm, run)).length > 0;

/** Gives a player what his ranks have brought him; false when nothing was due. */
export function payRankings(ledger: Ledger): boolean {
  const { player } = ledger;
  const due = Object.values(boards(player.realm)).map((board) => ({ board, rewards: dueIn(player, board) }));
  const paying = due.filter(({ rewards }) => rewards.length);
  const old = owed(player).due.splice(0);
  for (const reward of old) ledger.give(reward);
  for (const { board, rewards } of paying) {
    for (const reward of rewards) ledger.give(reward);
    board.paid.push(player.uid);
    tellDots(player, board.type);
  }
  return paying.length + old.length > 0;
}

for (const name of names) rewardsWaiting(name, (player, run) => Number(isRewardDue(player, run)));
