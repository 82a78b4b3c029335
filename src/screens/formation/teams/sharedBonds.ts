/** Finds the bonds that are in force between a hero and others on the field. */
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { BondRecord, SpecialEffectRow } from '../../../state/rows';

/** `friend` holds the ids of the others: "12&15" asks for all of them, "12|15" for one. */
function friendSkillEffect(friend: string | undefined, onField: readonly number[]): boolean {
  if (!friend) return false;
  const stands = (id: string) => onField.includes(Number(id));
  return friend.includes('&') ? friend.split('&').every(stands) : friend.split('|').some(stands);
}

/** Bonds of a hero that the player has activated, and whose other heroes stand on the field. */
export function bondsInForce(
  heroId: number,
  onField: readonly number[],
  active: readonly BondRecord[],
): SpecialEffectRow[] {
  const hero = ObjectManager.$gameParty.getActorById(heroId);
  const ids = String(GameDataManager.getActorsData(heroId)?.seid ?? '').split('&');
  return ids.flatMap((id) => {
    const bond = GameDataManager.$dataSpecialMap.get(Number(id));
    const last = bond?.traits.at(-1);
    if (!bond || !hero || bond.realize !== 1 || !bond.img || !(last?.friend || last?.enemy)) return [];
    const isActive = active.some(({ seid, actorID }) => Number(seid) === bond.seid && Number(actorID) === heroId);
    // Where one of the others is enough, each member has a trait of its own.
    const trait = bond.traits.find(({ user }) => user === heroId) ?? bond.traits[0];
    const isMet = isActive && hero.isSkillMemberIsSatisfy(bond).unLock && friendSkillEffect(trait?.friend, onField);
    return isMet ? [bond] : [];
  });
}
