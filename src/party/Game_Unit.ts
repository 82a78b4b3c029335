/** One side of a battle: who of it lives and can move, whom a blow finds, and the steps that all of it takes together. */
import { random, randomBelow } from '../engine/random';
import { getItem } from '../engine/storage';
import { service } from '../services';
import { ObjectManager } from '../state/ObjectManager';
import { battle, WORLD_BOSS } from './battle';
import type { Game_Battler } from './battlers/Game_Battler';

/** The player's speed of battles; any other text sets none. */
const SPEEDS: Readonly<Record<string, number>> = { '': 1, 1: 1, 2: 2, 3: 3 };

/** Brings a fallen member back, and shows what it has gained. */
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

export abstract class Game_Unit {
  _inBattle = false;

  /** Those who take part now, and all who belong to the side. */
  abstract members(): Game_Battler[];
  abstract allMembers(): Game_Battler[];
  /** Those who stand on the field, fallen or not. */
  abstract fighters(): Game_Battler[];
  /** What traits of single members give to all of them. */
  abstract getAllMembersAddition(paramId: number): number;

  inBattle(): boolean {
    return this._inBattle;
  }

  /** Whoever can rise again does so when the living are asked for. */
  aliveMembers(): Game_Battler[] {
    return this.members().filter((member) => {
      const share = member.isDead() ? revivalOf(member) : 0;
      if (share) raise(member, share);
      return member.isAlive();
    });
  }
  deadMembers(): Game_Battler[] {
    return this.members().filter((member) => member.isDead());
  }
  /** -1 for somebody of the other side. */
  placeOf(member: Game_Battler): number {
    return this.members().indexOf(member);
  }
  movableMembers(): Game_Battler[] {
    return this.members().filter((member) => member.canMove());
  }
  isAllDead(): boolean {
    return this.aliveMembers().length === 0;
  }
  substituteBattler(): Game_Battler | undefined {
    return this.members().find((member) => member.isSubstitute());
  }
  /** Those at one depth, and those in one row from front to back. */
  horizontalMembers(index: number): Game_Battler[] {
    return this.members().filter((member) => member._matrixX === index);
  }
  verticalMembers(index: number): Game_Battler[] {
    return this.members().filter((member) => member._matrixY === index);
  }

  /** Mean speed; of the party's fighters when asked, whatever side this is. */
  agility(partyInBattle = false): number {
    const members: Game_Battler[] = partyInBattle ? ObjectManager.$gameParty.battleMembers() : this.members();
    return members.length ? members.reduce((sum, { burst }) => sum + burst, 0) / members.length : 1;
  }

  // ---------------------------------------------------------------- targets

  tgrSum(): number {
    return this.aliveMembers().reduce((sum, { tgr }) => sum + tgr, 0);
  }
  randomTarget(): Game_Battler | undefined {
    let chance = random() * this.tgrSum();
    return this.aliveMembers().find(({ tgr }) => {
      chance -= tgr;
      return chance <= 0;
    });
  }
  randomDeadTarget(): Game_Battler | undefined {
    const fallen = this.deadMembers();
    return fallen[randomBelow(fallen.length)];
  }
  smoothTargetWithDead(index: number): Game_Battler | undefined {
    const members = this.members();
    return members[Math.max(index, 0)] ?? members[0];
  }
  smoothTarget(index: number): Game_Battler | undefined {
    const member = this.members()[Math.max(index, 0)];
    return member?.isAlive() ? member : this.aliveMembers()[0];
  }
  smoothDeadTarget(index: number): Game_Battler | undefined {
    const member = this.members()[Math.max(index, 0)];
    return member?.isDead() ? member : this.deadMembers()[0];
  }

  // ---------------------------------------------------------------- steps of all members

  onBattleStart(): void {
    const members = this.members();
    const isBoss = battle().getBattleType() === WORLD_BOSS;
    this._inBattle = true;
    battle().setManzuAttr(true);
    for (const member of members) {
      member.onBattleStart();
      member.resetHp();
      member.resetMp();
      if (isBoss && member.isEnemy()) {
        member.setHp(Math.ceil(service('PveController').getInstance().getBossRealTimeHP() / members.length));
      }
    }
    if (members.length) battle().setSpeedType(SPEEDS[getItem('speedType') ?? '']);
    this.setBattleMembers();
  }
  setBattleMembers(): void {}
  onBattleEnd(partyInBattle = false): void {
    this._inBattle = false;
    const members: Game_Battler[] = partyInBattle ? ObjectManager.$gameParty.battleMembers() : this.members();
    for (const member of members) member.onBattleEnd();
  }
  onTurnStart(): void {
    for (const member of this.members()) {
      member.onTurnStart();
      member.refresh();
    }
  }
  makeActions(): void {
    for (const member of this.members()) member.makeActions();
  }
  clearActions(): void {
    for (const member of this.members()) member.clearActions();
  }
  clearResults(): void {
    for (const member of this.members()) member.clearResult();
  }
  requestMotionRefresh(): void {
    for (const member of this.members()) member.requestMotionRefresh();
  }
  updateTick(): void {
    for (const member of this.members()) member.updateTick();
  }
  refreshMembers(): void {
    for (const member of this.allMembers()) member?.refresh();
  }
  select(activeMember: Game_Battler | null): void {
    for (const member of this.members()) {
      if (member === activeMember) member.select();
      else member.deselect();
    }
  }
}
