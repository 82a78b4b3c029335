/** Properties of an action: its targets, its effect, its repetitions and its speed. */
import { randomBelow } from '../../engine/base/random';
import { GameDataManager } from '../../state/GameDataManager';
import type { SkillRow } from '../../state/rows';
import {
  BY_CHANCE,
  COLUMNS,
  FOR_ALL,
  FOR_FALLEN,
  FOR_FRIENDS,
  FOR_ONE,
  FOR_OPPONENTS,
  opponentsReachedBy,
  ROWS,
  Scope,
} from '../../state/scopes';
import type { Game_Action } from './Game_Action';

const [HITTYPE_CERTAIN, HITTYPE_PHYSICAL, HITTYPE_MAGICAL] = [0, 1, 2];

export const ActionKind = {
  // ---------------------------------------------------------------- targets

  checkItemScope(list: readonly number[]): boolean {
    return list.includes(this.item().scope);
  },
  isForOpponent(): boolean {
    return this.checkItemScope(FOR_OPPONENTS);
  },
  isForFriend(): boolean {
    return this.checkItemScope(FOR_FRIENDS);
  },
  isForDeadFriend(): boolean {
    return this.checkItemScope(FOR_FALLEN);
  },
  isForUser(): boolean {
    return this.checkItemScope([Scope.USER]);
  },
  isForOne(): boolean {
    return this.checkItemScope(FOR_ONE);
  },
  isForRandom(): boolean {
    return this.checkItemScope(BY_CHANCE);
  },
  isForAll(): boolean {
    return this.checkItemScope(FOR_ALL);
  },
  isVertical(): boolean {
    return this.checkItemScope(COLUMNS);
  },
  isVerticalRandom(): boolean {
    return this.checkItemScope([Scope.ANY_COLUMN]);
  },
  isHorizontal(): boolean {
    return this.checkItemScope(ROWS);
  },
  isHorizontalRandom(): boolean {
    return this.checkItemScope([Scope.ANY_ROW]);
  },
  numTargets(): number {
    return this.isForRandom() ? opponentsReachedBy(this.item().scope) : 0;
  },

  // ---------------------------------------------------------------- effect

  checkDamageType(list: readonly number[]): boolean {
    return list.includes(this.item().damage.type);
  },
  isHpEffect(): boolean {
    return this.checkDamageType([1, 3, 5]);
  },
  isMpEffect(): boolean {
    return this.checkDamageType([2, 4, 6]);
  },
  isDamage(): boolean {
    return this.checkDamageType([1, 2]);
  },
  isRecover(): boolean {
    return this.checkDamageType([3, 4]);
  },
  isDrain(): boolean {
    return this.checkDamageType([5, 6]);
  },
  isHpRecover(): boolean {
    return this.checkDamageType([3]);
  },
  isMpRecover(): boolean {
    return this.checkDamageType([4]);
  },
  isCertainHit(): boolean {
    return this.item().hitType === HITTYPE_CERTAIN;
  },
  isPhysical(): boolean {
    return this.item().hitType === HITTYPE_PHYSICAL;
  },
  isMagical(): boolean {
    return this.item().hitType === HITTYPE_MAGICAL;
  },
  isAttack(): boolean {
    return this.item() === GameDataManager.$dataSkills[this.subject()!.attackSkillId()];
  },
  isGuard(): boolean {
    return this.item() === GameDataManager.$dataSkills[this.subject()!.guardSkillId()];
  },
  isMagicSkill(): boolean {
    return this.isSkill() && GameDataManager.$dataSystem.magicSkills.includes((this.item() as SkillRow).stypeId);
  },

  numRepeats(): number {
    const subject = this.subject()!;
    const additional = this.isAttack() ? subject.attackTimesAdd() : this.isSkill() ? subject.skillTimesAdd() : 0;
    return Math.floor(this.item().repeats + additional);
  },
  speed(): number {
    const subject = this.subject()!;
    const { burst } = subject;
    const speed = burst + randomBelow(Math.floor(5 + burst / 4)) + this.item().speed;
    return this.isAttack() ? speed + subject.attackSpeed() : speed;
  },

  isValid(): boolean {
    return (this._forcing && !!this.item()) || !!this.subject()?.canUse(this.item());
  },
  /** Prepares the action. A confused battler makes a normal attack. */
  prepare(): void {
    if (!this._forcing && this.subject()?.isConfused()) this.setConfusion();
  },
} satisfies ThisType<Game_Action>;
