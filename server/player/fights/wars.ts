/** The wars of the tactics mode: how many a player may fight in a day, the one in which he is, and its rewards. */
import type { HeroResult, LastWar, Settlement } from '../../../src/net/routes/records';
import { itemIds } from '../../../src/state/ids';
import { enemyLevelFor } from '../../../src/state/sharedRules';
import { type Player, perPlayer } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { addToday, today } from '../days';
import { reportDeed } from '../deeds';
import { purse } from '../goods/goods';
import { Ledger } from '../goods/Ledger';
import { heroes, leaderFirst } from '../heroes/heroes';
import { isFree, teamOf } from '../heroes/lineup';
import { vipEffect } from '../vip';
import type { warInSave } from './saves';
import { enemiesOf, foodCost, loot, settle } from './spoils';

/** The heroes in the war, and notes with which the client finds its way back to the story. */
interface Begun extends LastWar {
  heroes: readonly number[];
}

/**
 * The present war, and all that the player has won. A war from a save is counted when it is won, all others when they
 * begin. `last` is kept until the client saves again: then the story has gone on.
 */
export const wars = perPlayer('wars', () => ({
  now: 0,
  isResumed: false,
  won: [] as number[],
  /** The heroes who came along in the last war. */
  team: undefined as readonly number[] | undefined,
  last: undefined as Begun | undefined,
}));

const MOST_OF_A_DAY = 50;
const MOST_OF_A_WAR = 10;
/** The most experience that a hero can report from a war, for each level that its enemies can have. */
const MOST_LEARNED = 200;

export const warCounts = (player: Player, gkId: number) => ({
  totalCntMax: MOST_OF_A_DAY,
  totalCnt: today(player)['wars'] ?? 0,
  gkCntMax: MOST_OF_A_WAR,
  gkCnt: today(player)[`war ${gkId}`] ?? 0,
});

/**
 * Number of wars that the daily limits still allow. They don't apply to a war that the player has never won, so that the
 * story can always go on.
 */
const warsLeft = (player: Player, gkId: number): number => {
  const { totalCnt, gkCnt } = warCounts(player, gkId);
  if (!wars(player).won.includes(gkId)) return Number.POSITIVE_INFINITY;
  return Math.min(MOST_OF_A_DAY - totalCnt, MOST_OF_A_WAR - gkCnt);
};

export function countWar(player: Player, gkId: number, times = 1): void {
  const left = warsLeft(player, gkId);
  demand(left > 0, '今日次数已用完');
  demand(times <= left, `今日只剩${left}场`);
  addToday(player, 'wars', times);
  addToday(player, `war ${gkId}`, times);
}

const stageOf = ({ realm }: Player, gkId: number) => realm.tables.$dic_gk[gkId] ?? refuse('没有这场战役');

export function beginWar(player: Player, gkId: number, heroes: readonly number[] = [], from = ''): void {
  stageOf(player, gkId);
  countWar(player, gkId);
  Object.assign(wars(player), { now: gkId, isResumed: false, last: { gkId, from, heroes } });
}

/**
 * Goes on from a save that leads to a war; an old save may name one that no longer exists. A player who does so in the
 * middle of another war gives that one up. Nobody tells the server when the talk before a war is over, so a page that
 * was closed after such a save costs nothing.
 */
export function resumeWar(player: Player, { gkId, isTalkFirst }: ReturnType<typeof warInSave>, slot: number): void {
  const stage = player.realm.tables.$dic_gk[gkId];
  if (!stage) return;
  const { now, last } = wars(player);
  // When the running war itself is read again, the place in the story still waits for it.
  const place = now === gkId && last?.from ? { from: last.from } : { slot };
  breakOff(player);
  const heroes = isTalkFirst ? [] : teamOf(player).slice(0, stage.number_limit);
  Object.assign(wars(player), { now: gkId, isResumed: true, last: { gkId, ...place, heroes } });
}

/** The enemies with their lowest and highest level. A few wars have no troop in the tables, and no enemies here. */
export function enemiesIn(player: Player, gkId: number) {
  const troop = player.realm.tables.$dataTroops.find((row) => row?.warid === gkId);
  const [level = 1, highest = level] = stageOf(player, gkId).enemy_lv.split('&').map(Number);
  return { enemies: troop ? enemiesOf(player, troop.id) : [], level, highest };
}

/** The level at which these heroes have met the enemies. Without heroes of his own the player meets the weakest. */
function levelMet(player: Player, gkId: number, team: readonly number[]): number {
  const { level, highest } = enemiesIn(player, gkId);
  const levels = team.map((id) => heroes(player)[id]!.lv);
  return Math.floor(enemyLevelFor(levels, level, highest));
}

/**
 * The reward for the first victory. It is written as "5&2|97&3000": items with their numbers. Coins are an item, too.
 */
const rewardOf = (player: Player, gkId: number) =>
  stageOf(player, gkId)
    .reward.split('|')
    .filter(Boolean)
    .map((entry) => entry.split('&').map(Number) as [id: number, count: number]);

/** `isPaid` is false when today's wars are used up. Then only a first victory is paid, and the story goes on. */
function settleVictory(
  player: Player,
  gkId: number,
  learned: ReadonlyMap<number, number>,
  isPaid: boolean,
): Settlement {
  const { enemies, level, highest } = enemiesIn(player, gkId);
  const ledger = new Ledger(player);
  const team = [...learned.keys()].sort(leaderFirst);
  const cost = foodCost(team.length, level);
  // Each hero learns from the victory, as on the maps, and in addition from his own blows.
  const haul = isPaid
    ? loot(ledger, enemies, level, team, { cost, coinLevel: levelMet(player, gkId, team) })
    : { gold: 0, food: 0 };
  const { addExpRate } = vipEffect(player);
  if (isPaid)
    for (const id of team) ledger.learn(id, Math.min(learned.get(id)!, MOST_LEARNED * highest) * (1 + addExpRate));
  const victories = wars(player).won;
  if (!victories.includes(gkId)) {
    victories.push(gkId);
    for (const [id, count] of rewardOf(player, gkId)) {
      if (id === itemIds.coins) haul.gold += count;
      else ledger.item(id, count);
    }
  }
  return settle(ledger, haul, cost, team);
}

type Fought = Pick<HeroResult, 'actorID' | 'addExp'>;

/** Books the end of a war, once. The client has fought it alone. */
export function endWar(player: Player, gkId: number, isVictory: boolean, fought: readonly Fought[]): Settlement {
  const ownWars = wars(player);
  demand(ownWars.now === gkId, '战斗已经结算');
  ownWars.now = 0;
  if (ownWars.last) ownWars.last.end = isVictory ? 'won' : 'lost';
  reportDeed(player, 'boss');
  if (isVictory) reportDeed(player, 'battle');
  const present = heroes(player);
  const learners = fought.filter(({ actorID }) => present[actorID] && isFree(player, actorID));
  const learned = new Map(learners.map(({ actorID, addExp = 0 }) => [actorID, addExp]));
  ownWars.team = [...learned.keys()];
  if (isVictory) {
    const isPaid = !ownWars.isResumed || warsLeft(player, gkId) > 0;
    if (ownWars.isResumed && isPaid) countWar(player, gkId);
    return settleVictory(player, gkId, learned, isPaid);
  }
  const { level } = enemiesIn(player, gkId);
  return settle(new Ledger(player), { gold: 0, food: 0 }, foodCost(learned.size, level), [...learned.keys()]);
}

/** Ends a war that the player has left. It costs as much as a retreat. */
function breakOff(player: Player): void {
  const { now, last } = wars(player);
  if (!now || !last) return;
  const { food } = purse(player);
  endWar(
    player,
    now,
    false,
    last.heroes.map((actorID) => ({ actorID })),
  );
  Object.assign(last, { end: 'broken', cost: food - purse(player).food });
}

/**
 * For a client that has just started: the war that was lost with its last page, or whose end its save doesn't know yet.
 */
export function lastWar(player: Player): LastWar | null {
  breakOff(player);
  return wars(player).last ?? null;
}

/** Keeps the place in the story at which a formation battle was won. The client gets it as that of a won war. */
export function keepVictory(player: Player, from: string): void {
  wars(player).last = { gkId: 0, from, heroes: [], end: 'won' };
}

/** Call this when the client saves. It does so only between wars, so the story knows the end of the last one. */
export function forgetWar(player: Player): void {
  const ownWars = wars(player);
  if (!ownWars.now) ownWars.last = undefined;
}
