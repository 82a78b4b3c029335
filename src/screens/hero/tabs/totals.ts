/** What the tabs of a hero share after an answer of the server: new totals, and the same share of life as before. */
import { number } from '../../../engine/expr';
import type { TypedCount } from '../../../net/routes/records';
import { Functions } from '../../../state/Functions';
import { ObjectManager } from '../../../state/ObjectManager';

export const takeTotals = (totals?: readonly TypedCount[]): void => ObjectManager.getGame_Party().takeTotals(totals);

/**
 * Life and mana grow and shrink with their maxima, also those of the others, whom a hero may strengthen. The change itself
 * may already cut them down to these.
 */
export function keepShares(change: () => void): void {
  const heroes = ObjectManager.getGame_Party().allMembers();
  const before = heroes.map(({ hp, mp, mhp, mmp }) => ({ hp, mp, mhp, mmp }));
  change();
  heroes.forEach((hero, place) => {
    const { hp, mp, mhp, mmp } = before[place]!;
    if (hero.mhp !== mhp) hero.setHp((hp * hero.mhp) / mhp);
    if (hero.mmp !== mmp) hero.setMp((mp * hero.mmp) / mmp);
  });
}

/** Whether the player has something that pays for a new beginning; a formula tells which item that is. */
export const ownsToken = (formula: number): boolean =>
  ObjectManager.getGame_Party().GetItemNumberById(number(Functions.getFormula(formula, '328'))) > 0;
