/**
 * For changes that raise or lower a hero's largest life and mana: everybody keeps the same share of them. It concerns
 * all heroes, since one can strengthen the others.
 */
import { ObjectManager } from '../../state/ObjectManager';

export function keepShares(change: () => void): void {
  // The log-in may still be making the party.
  const heroes = ObjectManager.$gameParty?.allMembers() ?? [];
  // The change may cut values down to a smaller maximum, so they are read first.
  const before = heroes.map(({ hp, mp, mhp, mmp }) => ({ hp, mp, mhp, mmp }));
  change();
  heroes.forEach((hero, place) => {
    const { hp, mp, mhp, mmp } = before[place]!;
    if (hero.mhp !== mhp) hero.setHp((hp * hero.mhp) / mhp);
    if (hero.mmp !== mmp) hero.setMp((mp * hero.mmp) / mmp);
  });
}
