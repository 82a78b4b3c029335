/** The spoils of a battle, and the books at the end of a battle or a sweep. */
import { isDrawn, randomBelow } from '../../../src/engine/base/random';
import type { Settlement } from '../../../src/net/routes/records';
import type { EnemyRow, RewardObject } from '../../../src/state/rows';
import { modes } from '../../../world/offers/modes';
import { pocketsAt } from '../../../world/offers/pockets';
import { timeNow } from '../../clock';
import type { Player } from '../../Realm';
import { refuse } from '../../refuse';
import { purse } from '../goods/goods';
import type { Ledger } from '../goods/Ledger';
import { heroes, leaderFirst } from '../heroes/heroes';
import { vipEffect } from '../vip';

export function enemiesOf({ realm }: Player, troopID: number): EnemyRow[] {
  const { $dataTroops, $dataEnemies } = realm.tables;
  const troop = $dataTroops[troopID] ?? refuse('没有这支敌军');
  const { enemyId1, enemyId2, enemyId3, enemyId4, enemyId5 } = troop;
  return [enemyId1, enemyId2, enemyId3, enemyId4, enemyId5].flatMap((id) => $dataEnemies[id] ?? []);
}

/** An enemy may leave a piece of the gear that he wears, or more often a fragment of it. */
function dropGear(ledger: Ledger, enemy: EnemyRow, rate: number): void {
  const worn = [
    ['weapon', enemy.weapon],
    ['armor', enemy.armor],
    ['armor', enemy.horse],
    ['armor', enemy.book],
    ['armor', enemy.assistant],
    ['armor', enemy.accessory],
  ] as const;
  const [kind, id] = worn[randomBelow(worn.length)]!;
  if (!id) return;
  if (isDrawn(enemy.goodfullprobability * rate)) ledger.piece(kind, id);
  else if (isDrawn(enemy.goodpieceprobability * rate)) ledger.fragment(kind, id, 1);
}

/** Small things that beaten soldiers of a level had with them. Animals carry no weapon and have nothing. */
export function smallLoot(enemies: readonly EnemyRow[], level: number): RewardObject {
  const { filled, things } = pocketsAt(level);
  return {
    items: enemies
      .filter(({ general, weapon }) => !general && weapon && isDrawn(filled))
      .map(() => ({ id: things[randomBelow(things.length)]!, count: 1 })),
  };
}

/** Coins and food, without the bonuses for VIP players. */
export interface Haul {
  gold: number;
  food: number;
}

/** The value of enemies grows with their level, and above this one only half as fast. */
const FULL = 30;
const worthOf = (level: number) => Math.min(level, FULL) + Math.max(0, level - FULL) / 2;

interface Terms {
  rates?: ReadonlyMap<number, number>;
  gathered?: ReadonlyMap<number, number>;
  cost?: number;
  prize?: RewardObject;
  coinLevel?: number;
}

/**
 * Gives the team experience and goods for beaten enemies, and returns the coins and food. `rates` are factors for the
 * experience, by hero, and `gathered` is what heroes have gathered besides. A player who can't pay `cost` in food gets
 * no goods. `prize` is an additional reward of the place. `coinLevel` is the level by which the coins are counted, if it
 * is another one.
 */
export function loot(
  ledger: Ledger,
  enemies: readonly EnemyRow[],
  level: number,
  team: readonly number[],
  { rates = new Map(), gathered = new Map(), cost = 0, prize = {}, coinLevel = level }: Terms = {},
): Haul {
  const { addExpRate, dropEquipItemRate } = vipEffect(ledger.player);
  const { addGold = 0, ...things } = prize;
  const haul = { gold: addGold, food: 0 };
  const worth = worthOf(level);
  let experience = 0;
  for (const enemy of enemies) {
    experience += enemy.exp * worth;
    haul.gold += Math.floor(enemy.gold * worthOf(coinLevel));
    if (isDrawn(enemy.foodprobability)) haul.food += Math.floor(enemy.food * worth);
  }
  const isFed = purse(ledger.player).food + haul.food >= cost;
  if (isFed) ledger.give(things);
  for (const enemy of isFed ? enemies : []) {
    if (enemy.soul && isDrawn(enemy.soulprobability)) ledger.soul(enemy.soul, 1);
    dropGear(ledger, enemy, dropEquipItemRate);
  }
  for (const id of [...team].sort(leaderFirst)) {
    const own = gathered.get(id) ?? 0;
    ledger.learnOnMaps(id, experience * (1 + addExpRate) * (rates.get(id) ?? 1) + own);
  }
  return haul;
}

const FOOD_FOR_A_HERO = 2;

/** The food that a battle costs. It grows with the number of heroes and the level of the enemies. */
export const foodCost = (heroCount: number, level: number) => heroCount * (FOOD_FOR_A_HERO + Math.floor(level / 10));

/** Books coins, food and costs, and writes the reply. The client computes the same totals, so both must agree. */
export function settle(
  ledger: Ledger,
  haul: Haul,
  reduceFood: number,
  team: readonly number[],
  { sweep = false } = {},
): Settlement {
  const { player } = ledger;
  const vip = vipEffect(player);
  const ownPurse = purse(player);
  const { battlesBringFood } = modes[player.realm.mode];
  // Where battles bring no food, a sweep costs none, and VIP players get no more coins for it than others.
  const isPlainSweep = sweep && !battlesBringFood;
  const addFood = battlesBringFood || sweep ? haul.food : 0;
  const cost = isPlainSweep ? 0 : reduceFood;
  ledger.money('gold', haul.gold + (isPlainSweep ? 0 : Math.floor(haul.gold * vip.addGoldRate)));
  ledger.money('food', addFood);
  if (ownPurse.food >= cost) ledger.money('food', Math.floor(cost * vip.reduceFoodRate) - cost);
  const present = heroes(player);
  return {
    ...ledger.spoils(),
    addGold: haul.gold,
    addFood,
    reduceFood: cost,
    vipEffect: vip,
    milkData: [],
    actors: team.flatMap((id) => present[id] ?? []),
    localDateStamp: timeNow(),
    ...(!battlesBringFood && !sweep && { gold: ownPurse.gold }),
  };
}
