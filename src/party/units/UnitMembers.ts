/**
 * Selects members of a side: the living, those who can move, those in a line. Members who can revive do so when the
 * living ones are selected.
 */
import { ObjectManager } from '../../state/ObjectManager';
import type { Game_Battler } from '../battlers/Game_Battler';
import type { Game_Unit } from './Game_Unit';

/** Revives a fallen member with `share` of its maximum health, and shows the gain. */
function revive(member: Game_Battler, share: number): void {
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

/** Share of its health with which a fallen member can revive; 0 if it can't. */
function revivalOf(member: Game_Battler): number {
  const once = member._revivedTimes === 0 ? member.reviveValue() : 0;
  return once || Number(member.reviveValueNew() > member._revivedTimes);
}

export const UnitMembers = {
  /** The living members. A fallen one that can revive does so in this call. */
  aliveMembers(): Game_Battler[] {
    return this.members().filter((member) => {
      const share = member.isDead() ? revivalOf(member) : 0;
      if (share) revive(member, share);
      return member.isAlive();
    });
  },
  deadMembers(): Game_Battler[] {
    return this.members().filter((member) => member.isDead());
  },
  /** Index of a member on this side; -1 for a battler of the other side. */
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
  /** Members in one column. The next function returns those in one row, from front to back. */
  horizontalMembers(index: number): Game_Battler[] {
    return this.members().filter((member) => member._matrixX === index);
  },
  verticalMembers(index: number): Game_Battler[] {
    return this.members().filter((member) => member._matrixY === index);
  },

  /** Average speed of the side. With `partyInBattle`, that of the party's fighters, whichever side this is. */
  agility(partyInBattle = false): number {
    const members: Game_Battler[] = partyInBattle ? ObjectManager.$gameParty.battleMembers() : this.members();
    return members.length ? members.reduce((sum, { burst }) => sum + burst, 0) / members.length : 1;
  },
} satisfies ThisType<Game_Unit>;
