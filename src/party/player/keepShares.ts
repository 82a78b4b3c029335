/**
 * Life and mana grow and shrink with their maxima, also those of the others, whom a hero of the team may strengthen. The
 * change itself may already cut them down to these.
 */
import { ObjectManager } from '../../state/ObjectManager';

export function keepShares(change: () => void): void {
  // The log-in may still be making the party.
  const heroes = ObjectManager.$gameParty?.allMembers() ?? [];
  const before = heroes.map(({ hp, mp, mhp, mmp }) => ({ hp, mp, mhp, mmp }));
  change();
  heroes.forEach((hero, place) => {
    const { hp, mp, mhp, mmp } = before[place]!;
    if (hero.mhp !== mhp) hero.setHp((hp * hero.mhp) / mhp);
    if (hero.mmp !== mmp) hero.setMp((mp * hero.mmp) / mmp);
  });
}
