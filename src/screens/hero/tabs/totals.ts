/** What the tabs of a hero share after an answer of the server: new totals, and the same share of life as before. */
import type { TypedCount } from '../../../net/routes/records';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Hero } from '../roster/HeroMainData';

/** Totals of shards and items; others are not for the bag. */
export function takeTotals(totals: readonly TypedCount[] = []): void {
  const party = ObjectManager.getGame_Party();
  for (const { type, itemID, count } of totals) {
    if (type === 'soul') party.resetSoul({ actorid: itemID, count });
    if (type === 'item') party.resetOneItem(itemID, count);
  }
}

/** Life and mana grow and shrink with their maxima. The change itself may already cut them down to these. */
export function keepShare(hero: Hero, change: () => void): void {
  const { hp, mp, mhp, mmp } = hero;
  change();
  if (hero.mhp !== mhp) hero.setHp((hp * hero.mhp) / mhp);
  if (hero.mmp !== mmp) hero.setMp((mp * hero.mmp) / mmp);
}

export const ownsItem = (id: number): boolean => ObjectManager.getGame_Party().GetItemNumberById(id) > 0;
