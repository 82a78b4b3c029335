/** What the tabs of a hero share after an answer of the server: new totals, and the same share of life as before. */
import { number } from '../../../engine/expr';
import type { TypedCount } from '../../../net/routes/records';
import { Functions } from '../../../state/Functions';
import { ObjectManager } from '../../../state/ObjectManager';

export const takeTotals = (totals?: readonly TypedCount[]): void => ObjectManager.getGame_Party().takeTotals(totals);

export { keepShares } from '../../../party/player/keepShares';

/** Whether the player has something that pays for a new beginning; a formula tells which item that is. */
export const ownsToken = (formula: number): boolean =>
  ObjectManager.getGame_Party().GetItemNumberById(number(Functions.getFormula(formula, '328'))) > 0;
