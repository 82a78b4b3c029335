/** One action of one battler: who acts, with which skill or item, and what kind of thing that is. */
import { randomBelow } from '../../engine/random';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { SkillRow, Usable } from '../../state/rows';
import type { Game_Battler } from '../battlers/Game_Battler';
import type { Game_Unit } from '../Game_Unit';
import { Game_Item } from './Game_Item';

const RANDOM_SCOPES = [3, 4, 5, 6];

export abstract class ActionKind {
  static readonly EFFECT_SPECIAL = 41;
  static readonly HITTYPE_CERTAIN = 0;
  static readonly HITTYPE_PHYSICAL = 1;
  static readonly HITTYPE_MAGICAL = 2;

  /** The subject by its number, never itself: enemies come and go. */
  _subjectActorId = 0;
  _subjectEnemyIndex = -1;
  /** It skips confusion and the question whether it can be done. */
  _forcing: boolean;
  _item = new Game_Item();
  /** Place of the target among the members of its side; -1 while none is chosen. */
  _targetIndex = -1;
  /** It runs once for all its targets. */
  _isWhole = true;
  /** A restraint has changed the target's defence. */
  _hasRestain = false;
  /** It is only being rated. */
  _isEvaluate = false;
  /** The one who gains what a reflected action drains. */
  _reflectionTarget: Game_Battler | null = null;

  constructor(subject: Game_Battler, forcing = false) {
    this._forcing = forcing;
    this.setSubject(subject);
  }

  setSubject(subject: Game_Battler): void {
    this._subjectActorId = subject.isActor() ? subject.actorId() : 0;
    this._subjectEnemyIndex = subject.isActor() ? -1 : ObjectManager.$gameTroop.placeOf(subject);
  }
  /** Nobody when an enemy has left the troop. */
  subject(): Game_Battler | null {
    if (this._subjectActorId > 0) return services.DataController.getActor(this._subjectActorId);
    return ObjectManager.$gameTroop.members()[this._subjectEnemyIndex] ?? null;
  }
  friendsUnit(): Game_Unit {
    return this.subject()!.friendsUnit();
  }
  opponentsUnit(): Game_Unit {
    return this.subject()!.opponentsUnit();
  }

  clear(): void {
    this._item = new Game_Item();
    this._targetIndex = -1;
  }
  setSkill(skillId: number): void {
    this._item.setObject(GameDataManager.$dataSkills[skillId]);
    this.refreshAction();
  }
  refreshAction(): void {
    this._isWhole = true;
  }
  setItem(itemId: number): void {
    this._item.setObject(GameDataManager.$dataItems[itemId]);
  }
  setAttack(): void {
    this.setSkill(this.subject()!.attackSkillId());
  }
  setGuard(): void {
    this.setSkill(this.subject()!.guardSkillId());
  }
  /** -1 for an enemy that has found nothing to do. */
  setEnemyAction(skillID: number): void {
    if (skillID === -1) this.clear();
    else this.setSkill(skillID);
  }
  setConfusion(): void {
    this.setAttack();
  }
  setTarget(targetIndex: number): void {
    this._targetIndex = targetIndex;
  }

  /** The questions below need one. */
  item(): Usable {
    return this._item.object() as Usable;
  }
  isSkill(): boolean {
    return this._item.isSkill();
  }
  isItem(): boolean {
    return this._item.isItem();
  }
  isWhole(): boolean {
    return this._isWhole;
  }

  // ---------------------------------------------------------------- whom it reaches

  checkItemScope(list: readonly number[]): boolean {
    return list.includes(this.item().scope);
  }
  isForOpponent(): boolean {
    return this.checkItemScope([1, 2, 3, 4, 5, 6, 12, 13, 14, 15]);
  }
  isForFriend(): boolean {
    return this.checkItemScope([7, 8, 9, 10, 11]);
  }
  isForDeadFriend(): boolean {
    return this.checkItemScope([9, 10]);
  }
  isForUser(): boolean {
    return this.checkItemScope([11]);
  }
  isForOne(): boolean {
    return this.checkItemScope([1, 3, 7, 9, 11]);
  }
  isForRandom(): boolean {
    return this.checkItemScope(RANDOM_SCOPES);
  }
  isForAll(): boolean {
    return this.checkItemScope([2, 8, 10]);
  }
  isVertical(): boolean {
    return this.checkItemScope([12, 13]);
  }
  isVerticalRandom(): boolean {
    return this.checkItemScope([13]);
  }
  isHorizontal(): boolean {
    return this.checkItemScope([14, 15]);
  }
  isHorizontalRandom(): boolean {
    return this.checkItemScope([15]);
  }
  numTargets(): number {
    return this.isForRandom() ? this.item().scope - 2 : 0;
  }

  // ---------------------------------------------------------------- what it does

  checkDamageType(list: readonly number[]): boolean {
    return list.includes(this.item().damage.type);
  }
  isHpEffect(): boolean {
    return this.checkDamageType([1, 3, 5]);
  }
  isMpEffect(): boolean {
    return this.checkDamageType([2, 4, 6]);
  }
  isDamage(): boolean {
    return this.checkDamageType([1, 2]);
  }
  isRecover(): boolean {
    return this.checkDamageType([3, 4]);
  }
  isDrain(): boolean {
    return this.checkDamageType([5, 6]);
  }
  isHpRecover(): boolean {
    return this.checkDamageType([3]);
  }
  isMpRecover(): boolean {
    return this.checkDamageType([4]);
  }
  isCertainHit(): boolean {
    return this.item().hitType === ActionKind.HITTYPE_CERTAIN;
  }
  isPhysical(): boolean {
    return this.item().hitType === ActionKind.HITTYPE_PHYSICAL;
  }
  isMagical(): boolean {
    return this.item().hitType === ActionKind.HITTYPE_MAGICAL;
  }
  isAttack(): boolean {
    return this.item() === GameDataManager.$dataSkills[this.subject()!.attackSkillId()];
  }
  isGuard(): boolean {
    return this.item() === GameDataManager.$dataSkills[this.subject()!.guardSkillId()];
  }
  isMagicSkill(): boolean {
    return this.isSkill() && GameDataManager.$dataSystem.magicSkills.includes((this.item() as SkillRow).stypeId);
  }

  numRepeats(): number {
    const subject = this.subject()!;
    const more = this.isAttack() ? subject.attackTimesAdd() : this.isSkill() ? subject.skillTimesAdd() : 0;
    return Math.floor(this.item().repeats + more);
  }
  speed(): number {
    const subject = this.subject()!;
    const { burst } = subject;
    const drawn = burst + randomBelow(Math.floor(5 + burst / 4)) + this.item().speed;
    return this.isAttack() ? drawn + subject.attackSpeed() : drawn;
  }

  isValid(): boolean {
    return (this._forcing && !!this.item()) || !!this.subject()?.canUse(this.item());
  }
  /** A confused battler strikes at whoever it sees. */
  prepare(): void {
    if (!this._forcing && this.subject()?.isConfused()) this.setConfusion();
  }
}
