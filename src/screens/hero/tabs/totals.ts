/** Operations that several tabs of a hero need after a reply: they take new totals, and keep his share of life. */
import { number } from '../../../engine/expr';
import type { TypedCount } from '../../../net/routes/records';
import { Functions } from '../../../state/Functions';
import { ObjectManager } from '../../../state/ObjectManager';

export const takeTotals = (totals?: readonly TypedCount[]): void => ObjectManager.$gameParty.takeTotals(totals);

export { keepShares } from '../../../party/player/keepShares';

/** Tells whether the player has the item that pays for a reset. A formula holds its id. */
export const ownsToken = (formula: number): boolean =>
  ObjectManager.$gameParty.GetItemNumberById(number(Functions.getFormula(formula, '328'))) > 0;
