/** Finds the goods that a command refers to, and their number. */

import type { GoodAttr } from '../../data/GoodAttr';
import { ruleVariables } from '../../data/ruleVariables';
import { SRPGApp } from '../../SRPGApp';
import { variable } from '../variables';

const MOST_PIECES = 9999;
const MOST_BLOCKS = 10;

const within = (value: number, maximum: number) => value >= 1 && value <= maximum;

/** True if the script has set a number of pieces. Otherwise commands refer to one piece. */
export const namesPieces = (): boolean => within(variable(ruleVariables.pieces), MOST_PIECES);
export const piecesMeant = (): number => (namesPieces() ? variable(ruleVariables.pieces) : 1);

/** Index in the table of goods for a number in a script. */
export function indexOfGood(number: number): number {
  const block = variable(ruleVariables.goodsBlock);
  return number >= 0 && within(block, MOST_BLOCKS) ? number + block * SRPGApp.modConst.OLD_GOOD_NUM : number;
}
export const goodAt = (index: number): GoodAttr | undefined => SRPGApp.trData.goods[index];

/** Changes the number of a consumable in the store. It never gets negative. */
export function changeStock(goodIndex: number, change: number): void {
  const { consume_goods } = SRPGApp.history;
  const consumableIndex = goodIndex - SRPGApp.modConst.NEW_NONE_CONSUME_GOODS_NUM;
  if (consumableIndex in consume_goods)
    consume_goods[consumableIndex] = Math.max(0, consume_goods[consumableIndex]! + change);
}
