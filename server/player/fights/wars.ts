/** Wars of the tactics mode: how many a day allows, the one that the player is in, and what it brings. */
import type { HeroResult, LastWar, Settlement } from '../../../src/net/routes/records';
import { itemIds } from '../../../src/state/ids';
import { owned, type Player } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { countToday, today } from '../days';
import { did } from '../deeds';
import { purse } from '../goods/goods';
import { Ledger } from '../goods/Ledger';
import { heroes, leaderFirst } from '../heroes/heroes';
import { isFree, teamOf } from '../heroes/lineup';
import { vipEffect } from '../vip';
import { enemiesOf, foodCost, loot, settle } from './spoils';

/** Who went, and what the client needs to find its way back. */
interface Begun extends LastWar {
  heroes: readonly number[];
}

/**
 * The war that the player is in, and those that have been won. One from a kept campaign is counted when it is won. The last
 * one is remembered until a save tells that the story has gone on from there.
 */
export const wars = owned('wars', () => ({
  now: 0,
  isResumed: false,
  won: [] as number[],
  last: undefined as Begun | undefined,
}));

const MOST_OF_A_DAY = 50;
const MOST_OF_A_WAR = 10;
/** Experience that a hero can bring home from a war, for each level of its enemies. */
const MOST_LEARNED = 200;

export const warCounts = (player: Player, gkId: number) => ({
  totalCntMax: MOST_OF_A_DAY,
  totalCnt: today(player)['wars'] ?? 0,
  gkCntMax: MOST_OF_A_WAR,
  gkCnt: today(player)[`war ${gkId}`] ?? 0,
});

const hasWarsLeft = (player: Player, gkId: number, times = 1): boolean => {
  const { totalCnt, gkCnt } = warCounts(player, gkId);
  return totalCnt + times <= MOST_OF_A_DAY && gkCnt + times <= MOST_OF_A_WAR;
};

export function countWar(player: Player, gkId: number, times = 1): void {
  demand(hasWarsLeft(player, gkId, times), '今日次数已用完');
  countToday(player, 'wars', times);
  countToday(player, `war ${gkId}`, times);
}

const stageOf = ({ realm }: Player, gkId: number) => realm.tables.$dic_gk[gkId] ?? refuse('没有这场战役');

export function beginWar(player: Player, gkId: number, heroes: readonly number[] = [], from = ''): void {
  stageOf(player, gkId);
  countWar(player, gkId);
  Object.assign(wars(player), { now: gkId, isResumed: false, last: { gkId, from, heroes } });
}

/**
 * A campaign that was kept before a war can be opened at any time, also where its war is no longer known. Whoever opens it
 * in the middle of another war gives that one up.
 */
export function resumeWar(player: Player, gkId: number, slot: number): void {
  const stage = player.realm.tables.$dic_gk[gkId];
  if (!stage) return;
  breakOff(player);
  const heroes = teamOf(player).slice(0, stage.number_limit);
  Object.assign(wars(player), { now: gkId, isResumed: true, last: { gkId, slot, heroes } });
}

/** Who fights there, and how strong they are at the least. A war of old stories has no troop of the maps. */
export function enemiesIn(player: Player, gkId: number) {
  const troop = player.realm.tables.$dataTroops.find((row) => row?.warid === gkId);
  const [level = 1] = stageOf(player, gkId).enemy_lv.split('&').map(Number);
  return { enemies: troop ? enemiesOf(player, troop.id) : [], level };
}

/** What the stage gives for the first victory, as "5&2|97&3000": items with their numbers, and coins among them. */
const rewardOf = (player: Player, gkId: number) =>
  stageOf(player, gkId)
    .reward.split('|')
    .filter(Boolean)
    .map((thing) => thing.split('&').map(Number) as [id: number, count: number]);

/** When the wars of the day are used up, the story goes on and only a first victory pays. */
function won(player: Player, gkId: number, learned: ReadonlyMap<number, number>, isPaid: boolean): Settlement {
  const { enemies, level } = enemiesIn(player, gkId);
  const ledger = new Ledger(player);
  const team = [...learned.keys()].sort(leaderFirst);
  const cost = foodCost(team.length, level);
  // Everybody learns from the victory as from any fight on the maps, and besides from his own strikes.
  const haul = isPaid ? loot(ledger, enemies, level, team, { cost }) : { gold: 0, food: 0 };
  const { addExpRate } = vipEffect(player);
  if (isPaid)
    for (const id of team) ledger.learn(id, Math.min(learned.get(id)!, MOST_LEARNED * level) * (1 + addExpRate));
  const known = wars(player).won;
  if (!known.includes(gkId)) {
    known.push(gkId);
    for (const [id, count] of rewardOf(player, gkId)) {
      if (id === itemIds.coins) haul.gold += count;
      else ledger.item(id, count);
    }
  }
  return settle(ledger, haul, cost, team);
}

type Fought = Pick<HeroResult, 'actorID' | 'addExp'>;

/** The client alone fights it. Each war is booked once. */
export function endWar(player: Player, gkId: number, isVictory: boolean, fought: readonly Fought[]): Settlement {
  const own = wars(player);
  demand(own.now === gkId, '战斗已经结算');
  own.now = 0;
  if (own.last) own.last.end = isVictory ? 'won' : 'lost';
  did(player, 'boss');
  if (isVictory) did(player, 'battle');
  const present = heroes(player);
  const known = fought.filter(({ actorID }) => present[actorID] && isFree(player, actorID));
  const learned = new Map(known.map(({ actorID, addExp = 0 }) => [actorID, addExp]));
  if (isVictory) {
    const isPaid = !own.isResumed || hasWarsLeft(player, gkId);
    if (own.isResumed && isPaid) countWar(player, gkId);
    return won(player, gkId, learned, isPaid);
  }
  const { level } = enemiesIn(player, gkId);
  return settle(new Ledger(player), { gold: 0, food: 0 }, foodCost(learned.size, level), [...learned.keys()]);
}

/** A war that nobody fights any more costs what a retreat from it does. */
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

/** For a client that has just come in: the war that its last page has lost, or whose end the story doesn't know yet. */
export function lastWar(player: Player): LastWar | null {
  breakOff(player);
  const { last } = wars(player);
  if (!last) return null;
  const { heroes, ...told } = last;
  return told;
}

/** The client saves between stories only: what a war has led to is told. */
export function forgetWar(player: Player): void {
  const own = wars(player);
  if (!own.now) own.last = undefined;
}
