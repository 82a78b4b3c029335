/**
 * Rankings by what players have spent or recharged while an activity runs. Computer players fill the list; their sums
 * grow day by day, and the names change places from run to run. After the end everybody is paid once for his rank.
 */
import type { RewardObject } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import type { Ranking, RankingName } from '../../../world/offers/festivals/rankings';
import { timeNow } from '../../clock';
import { type Player, perPlayer, perRealm, type Realm } from '../../Realm';
import { type Deed, onDeed } from '../deeds';
import type { Ledger } from '../goods/Ledger';
import { profile } from '../profile';
import { isRunning, type Run, runsFor, runsLongOver } from './calendar';
import { tellDots } from './dots';
import { progressIn } from './rewards';
import { addRewardCount } from './waiting';

const deeds: Record<RankingName, Deed> = {
  consumeFoodRank: 'spendFood',
  xiaoHaoRanking: 'spend',
  payRMBRank: 'recharge',
};
const names = Object.keys(deeds) as RankingName[];
const { LONGEST_RANKING: LONGEST } = offers;

/** The sums of the best players in a run, by player. */
interface Board extends Pick<Run, 'id' | 'begin' | 'end'> {
  type: RankingName;
  totals: Record<number, number>;
  paid: number[];
}

/** The ranking of each run, by the run's id. */
const boards = perRealm('rankings', () => ({}) as Record<number, Board>);

/** Rewards from old runs, for players who have not been back since. */
const owed = perPlayer('rankingRewards', () => ({ due: [] as RewardObject[] }));

const boardOf = (realm: Realm, { id, type, begin, end }: Run): Board =>
  boards(realm)[id] ?? { id, type: type as RankingName, begin, end, totals: {}, paid: [] };

onDeed((player, deed, times) => {
  const type = names.find((name) => deeds[name] === deed);
  const run = type && runsFor(player).find((run) => run.type === type && isRunning(run));
  if (!run) return;
  const ownProgress = progressIn(player, run);
  ownProgress.count += times;
  enter(player, run, ownProgress.count);
});

function enter({ realm, uid }: Player, run: Run, total: number): void {
  const boardById = boards(realm);
  for (const id of runsLongOver(Object.keys(boardById).map(Number), run.id)) settle(realm, boardById[id]!);
  boardById[run.id] = boardOf(realm, run);
  const { totals } = boardById[run.id]!;
  totals[uid] = total;
  const ranked = Object.keys(totals).map(Number);
  if (ranked.length > LONGEST)
    delete totals[ranked.reduce((lowest, uid) => (totals[uid]! < totals[lowest]! ? uid : lowest))];
}

/** Deletes an old board, and keeps its rewards for the winners. */
function settle(realm: Realm, board: Board): void {
  for (const uid of Object.keys(board.totals).map(Number))
    owed({ uid, realm }).due.push(...dueIn({ uid, realm }, board));
  delete boards(realm)[board.id];
}

// ---------------------------------------------------------------- standings

/** Sum of each computer player, as a part of the sum of the one before him. */
const BEHIND = 0.86;
const RIVALS = 20;
/** Places by which the list of computer players moves on with each run, so that other names lead. */
const TURN = 7;

interface Standing {
  nickname: string;
  total: number;
  /** The player's number; missing for a computer player. */
  uid?: number;
}

function rivals({ id, type, begin, end }: Board): Standing[] {
  const { best, step }: Ranking = offers.rankings[type];
  const passed = Math.min(1, (timeNow() - begin) / (end - begin));
  return Array.from({ length: RIVALS }, (_, index) => ({
    nickname: offers.rivals.at((id * TURN + index) % offers.rivals.length)!.name,
    total: Math.floor((best * BEHIND ** index * passed) / step) * step,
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

const placeIn = (standings: readonly Standing[], { uid }: Player) =>
  standings.findIndex((standing) => standing.uid === uid) + 1;

/** The list, and the player's own rank: 0 when he is not on it. */
export function standingsIn(player: Player, run: Run): { standings: Standing[]; rank: number } {
  const standings = order(player.realm, boardOf(player.realm, run));
  return { standings, rank: placeIn(standings, player) };
}

// ---------------------------------------------------------------- rewards

/** Rewards for the player's rank in a run that is over and has not been paid. */
function dueIn(player: Player, board: Board): RewardObject[] {
  const { type, end, totals, paid } = board;
  if (timeNow() < end || !(player.uid in totals) || paid.includes(player.uid)) return [];
  const rank = placeIn(order(player.realm, board), player);
  const { rewards, extras }: Ranking = offers.rankings[type];
  const earned = rewards.filter(({ scope: [from, to] }) => from <= rank && rank <= to);
  return [...earned, ...extras.filter(({ id }) => earned.some((reward) => reward.id === id))];
}

export const isRewardDue = (player: Player, run: Run): boolean => dueIn(player, boardOf(player.realm, run)).length > 0;

/** Pays all rewards that are due; false when there were none. */
export function payRankings(ledger: Ledger): boolean {
  const { player } = ledger;
  const due = Object.values(boards(player.realm)).map((board) => ({ board, rewards: dueIn(player, board) }));
  const paying = due.filter(({ rewards }) => rewards.length);
  const owedRewards = owed(player).due.splice(0);
  for (const reward of owedRewards) ledger.give(reward);
  for (const { board, rewards } of paying) {
    for (const reward of rewards) ledger.give(reward);
    board.paid.push(player.uid);
    tellDots(player, board.type);
  }
  return paying.length + owedRewards.length > 0;
}

for (const name of names) addRewardCount(name, (player, run) => Number(isRewardDue(player, run)));
