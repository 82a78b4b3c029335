/**
 * Runs a change that affects the maximum health and mana of heroes, and keeps their current percentages. This includes
 * all heroes, since they can strengthen each other.
 */
import { ObjectManager } from '../../state/ObjectManager';

export function keepShares(change: () => void): void {
  // During a log-in, the party may not exist yet.
  const heroes = ObjectManager.$gameParty?.allMembers() ?? [];
  // The change may reduce current values to a smaller maximum, so they are read before.
  const oldValues = heroes.map(({ hp, mp, mhp, mmp }) => ({ hp, mp, mhp, mmp }));
  change();
  heroes.forEach((hero, index) => {
    const { hp, mp, mhp, mmp } = oldValues[index]!;
    if (hero.mhp !== mhp) hero.setHp((hp * hero.mhp) / mhp);
    if (hero.mmp !== mmp) hero.setMp((mp * hero.mmp) / mmp);
  });
}
