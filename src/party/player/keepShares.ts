/**
 * Runs a change that raises or lowers the largest life and mana of heroes, and lets everybody keep the same share of them.
 * All heroes are treated, since one can strengthen the others.
 */
import { ObjectManager } from '../../state/ObjectManager';

export function keepShares(change: () => void): void {
  // There may be no party yet, while the log-in makes it.
  const heroes = ObjectManager.$gameParty?.allMembers() ?? [];
  // The change may cut values down to a smaller maximum, so they are read first.
  const before = heroes.map(({ hp, mp, mhp, mmp }) => ({ hp, mp, mhp, mmp }));
  change();
  heroes.forEach((hero, index) => {
    const { hp, mp, mhp, mmp } = before[index]!;
    if (hero.mhp !== mhp) hero.setHp((hp * hero.mhp) / mhp);
    if (hero.mmp !== mmp) hero.setMp((mp * hero.mmp) / mmp);
  });
}
