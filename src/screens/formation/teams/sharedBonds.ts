/** Finds the bonds that heroes on the field share with others, and the one that lacks the fewest heroes. */
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { BondRecord, SpecialEffectRow } from '../../../state/rows';

interface SharedBond {
  bond: SpecialEffectRow;
  /** Ids of the others: "12&15" asks for all of them, "12|15" for one. */
  friend: string | undefined;
  /** True when the player has activated the bond. */
  isAwake: boolean;
}

export function friendSkillEffect(friend: string | undefined, onField: readonly number[]): boolean {
  if (!friend) return false;
  const stands = (id: string) => onField.includes(Number(id));
  return friend.includes('&') ? friend.split('&').every(stands) : friend.split('|').some(stands);
}

export function sharedBonds(heroId: number, active: readonly BondRecord[]): SharedBond[] {
  const hero = ObjectManager.$gameParty.getActorById(heroId);
  const ids = String(GameDataManager.getActorsData(heroId)?.seid ?? '').split('&');
  return ids.flatMap((id) => {
    const bond = GameDataManager.$dataSpecialMap.get(Number(id));
    const last = bond?.traits.at(-1);
    if (!bond || !hero || bond.realize !== 1 || !bond.img || !(last?.friend || last?.enemy)) return [];
    const isActive = active.some(({ seid, actorID }) => Number(seid) === bond.seid && Number(actorID) === heroId);
    // Where one of the others is enough, each member has a trait of its own.
    const own = bond.traits.find(({ user }) => user === heroId) ?? bond.traits[0];
    return [{ bond, friend: own?.friend, isAwake: isActive && hero.isSkillMemberIsSatisfy(bond).unLock }];
  });
}

export interface NearBond {
  name: string;
  isAwake: boolean;
  /** True when all of the others are needed. */
  isAnd: boolean;
  /**
   * Heroes of the bond on the field; below it, those who are missing. Where any of several will do, only one is named.
   */
  there: number[];
  missing: number[];
}

/** The bond that lacks the fewest heroes on the field. Activated bonds come before all others. */
export function nearestBond(onField: readonly number[], active: readonly BondRecord[]): NearBond | undefined {
  const near = onField.flatMap((heroId) =>
    sharedBonds(heroId, active).flatMap(({ bond, friend, isAwake }): NearBond[] => {
      const ids = (friend ?? '').split(/[&|]/).flatMap((id) => Number(id) || []);
      const others = ids.filter((id) => id !== heroId);
      if (!others.length) return [];
      const isAnd = friend!.includes('&') || others.length === 1;
      const there = others.filter((id) => onField.includes(id));
      const absent = others.filter((id) => !onField.includes(id));
      const missing = isAnd ? absent : there.length ? [] : absent.slice(0, 1);
      return [{ name: bond.sename, isAwake, isAnd, there: [heroId, ...there], missing }];
    }),
  );
  const order = ({ isAwake, missing }: NearBond) => missing.length + (isAwake ? 0 : 10);
  return near.sort((one, other) => order(one) - order(other))[0];
}
