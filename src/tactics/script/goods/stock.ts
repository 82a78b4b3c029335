/** Which goods a command means, and how many of them. */
import type { GoodAttr } from '../../data/GoodAttr';
import { SRPGApp } from '../../SRPGApp';
import { variable } from '../values/variables';

/** Variables: how many pieces, and the block of the table in which their numbers count. */
const [PIECES, BLOCK] = [5000, 4080];
const MOST_PIECES = 9999;
const MOST_BLOCKS = 10;

const within = (value: number, most: number) => value >= 1 && value <= most;

/** Only a script that has set it speaks of more than one piece. */
export const namesPieces = (): boolean => within(variable(PIECES), MOST_PIECES);
export const piecesMeant = (): number => (namesPieces() ? variable(PIECES) : 1);

/** Scripts name goods by their place in the table, owned pieces by the goods' id. */
export function placeOf(number: number): number {
  const block = variable(BLOCK);
  return number >= 0 && within(block, MOST_BLOCKS) ? number + block * SRPGApp.modConst.OLD_GOOD_NUM : number;
}
export const goodAt = (place: number): GoodAttr | undefined => SRPGApp.trData.goods[place];

/** Adds to what is in store of goods that are used up; never below none. */
export function changeStock(place: number, by: number): void {
  const { consume_goods } = SRPGApp.history;
  const shelf = place - SRPGApp.modConst.NEW_NONE_CONSUME_GOODS_NUM;
  if (shelf in consume_goods) consume_goods[shelf] = Math.max(0, consume_goods[shelf]! + by);
}
