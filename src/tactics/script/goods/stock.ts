/** The goods that a command means, and their number. */

import type { GoodAttr } from '../../data/GoodAttr';
import { ruleVariables } from '../../data/ruleVariables';
import { SRPGApp } from '../../SRPGApp';
import { variable } from '../values/variables';

const MOST_PIECES = 9999;
const MOST_BLOCKS = 10;

const within = (value: number, most: number) => value >= 1 && value <= most;

/** True if the script has set a number of pieces. Otherwise it means one. */
export const namesPieces = (): boolean => within(variable(ruleVariables.pieces), MOST_PIECES);
export const piecesMeant = (): number => (namesPieces() ? variable(ruleVariables.pieces) : 1);

/** Index in the table of goods for a script's number. */
export function placeOf(number: number): number {
  const block = variable(ruleVariables.goodsBlock);
  return number >= 0 && within(block, MOST_BLOCKS) ? number + block * SRPGApp.modConst.OLD_GOOD_NUM : number;
}
export const goodAt = (index: number): GoodAttr | undefined => SRPGApp.trData.goods[index];

/** Changes the number of consumable goods in the store, which never falls below 0. */
export function changeStock(place: number, by: number): void {
  const { consume_goods } = SRPGApp.history;
  const shelf = place - SRPGApp.modConst.NEW_NONE_CONSUME_GOODS_NUM;
  if (shelf in consume_goods) consume_goods[shelf] = Math.max(0, consume_goods[shelf]! + by);
}
