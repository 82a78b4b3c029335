/** Picks members of a side: the living, those who can move, those in a line. The fallen may rise again here. */
import { ObjectManager } from '../state/ObjectManager';
import type { Game_Battler } from './battlers/Game_Battler';
import type { Game_Unit } from './Game_Unit';

/** Brings a fallen member back, and shows the health that it has gained. */
function raise(member: Game_Battler, share: number): void {
  const { mhp, mmp } = member;
  Object.assign(member._result, { hpDamage: -mhp * share, hpAffected: true, mpDamage: member._mp - mmp });
  member._hp = mhp * share;
  member.startDamagePopup();
  member.performResultEffects();
  member._mp = mmp;
  member._revivedTimes += 1;
  member.clearStates();
  ObjectManager.$gameParty.makeActions();
  ObjectManager.$gameTroop.makeActions();
}

/** The part of its health with which a fallen member may still rise; 0 for none. */
function revivalOf(member: Game_Battler): number {
  const once = member._revivedTimes === 0 ? member.reviveValue() : 0;
  return once || Number(member.reviveValueNew() > member._revivedTimes);
}

export const UnitMembers = {
  /** The living members. A fallen one that can rise again does so here. */
  aliveMembers(): Game_Battler[] {
    return this.members().filter((member) => {
      const share = member.isDead() ? revivalOf(member) : 0;
      if (share) raise(member, share);
      return member.isAlive();
    });
  },
  deadMembers(): Game_Battler[] {
    return this.members().filter((member) => member.isDead());
  },
  /** Place of a member among the side's; -1 for a battler of the other side. */
  placeOf(member: Game_Battler): number {
    return this.members().indexOf(member);
  },
  movableMembers(): Game_Battler[] {
    return this.members().filter((member) => member.canMove());
  },
  isAllDead(): boolean {
    return this.aliveMembers().length === 0;
  },
  substituteBattler(): Game_Battler | undefined {
    return this.members().find((member) => member.isSubstitute());
  },
  /** Members at one depth; below it, members in one row from front to back. */
  horizontalMembers(index: number): Game_Battler[] {
    return this.members().filter((member) => member._matrixX === index);
  },
  verticalMembers(index: number): Game_Battler[] {
    return this.members().filter((member) => member._matrixY === index);
  },

  /**
   * Mean speed of the side. When asked for the party in battle, that of the party's fighters, whichever side this is.
   */
  agility(partyInBattle = false): number {
    const members: Game_Battler[] = partyInBattle ? ObjectManager.$gameParty.battleMembers() : this.members();
    return members.length ? members.reduce((sum, { burst }) => sum + burst, 0) / members.length : 1;
  },
} satisfies ThisType<Game_Unit>;
