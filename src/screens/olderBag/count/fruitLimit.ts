/** Works out how much fruit a hero can take, and what the player reads when that is none. */
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { Functions } from '../../../state/Functions';
import { itemIds, LEADER } from '../../../state/ids';

/** Value that each fruit raises, as its index among the values that a hero has gained by fruit. */
const RAISES: Readonly<Record<number, number>> = { 114: 2, 115: 4, 116: 3, 118: 6, 119: 7 };

export interface Limit {
  most: number;
  refusal: string;
}

const text = (index: number, usual: string) => Functions.getMultilingualString(64, index, usual);
export const isFull = () => text(4, '已到达最大吃果子数量');

export function fruitLimit(hero: Game_Actor, itemID: number): Limit {
  if (itemID === itemIds.expFruit) {
    if (hero.level >= hero.maxLevel()) return { most: 0, refusal: '武将已满级' };
    return { most: untilLeader(hero), refusal: text(3, '请先升级明月等级') };
  }
  const perLevel = Number(Functions.getAtrributeLevelLimit());
  const byLevel = perLevel ? perLevel * hero._level - hero.getAttributeFruitNumber() : Number.POSITIVE_INFINITY;
  const index = Functions.isRPG() ? undefined : RAISES[itemID];
  const byKind =
    index === undefined
      ? Number.POSITIVE_INFINITY
      : Number(Functions.getHeroCanEatEveryFruitNum()) - hero.plusAttribute[index]!;
  return { most: Math.max(0, Math.min(byLevel, byKind)), refusal: isFull() };
}

/** Number of fruits that bring a hero to the leader's level, which he can't pass unless the world allows it. */
function untilLeader(hero: Game_Actor): number {
  if (hero._actorId === LEADER || Functions.getHeroCanBeyondLeader()) return Number.POSITIVE_INFINITY;
  return Functions.getHeroCanEatExpNum(hero._actorId);
}
