/** Kind of an action: the targets of its skill or item, its effect, its repeats and its speed. */
import { randomBelow } from '../../engine/base/random';
import { GameDataManager } from '../../state/GameDataManager';
import type { SkillRow } from '../../state/rows';
import type { Game_Action } from './Game_Action';

const RANDOM_SCOPES = [3, 4, 5, 6];
const [HITTYPE_CERTAIN, HITTYPE_PHYSICAL, HITTYPE_MAGICAL] = [0, 1, 2];

export const ActionKind = {
  // ---------------------------------------------------------------- its targets

  checkItemScope(list: readonly number[]): boolean {
    return list.includes(this.item().scope);
  },
  isForOpponent(): boolean {
    return this.checkItemScope([1, 2, 3, 4, 5, 6, 12, 13, 14, 15]);
  },
  isForFriend(): boolean {
    return this.checkItemScope([7, 8, 9, 10, 11]);
  },
  isForDeadFriend(): boolean {
    return this.checkItemScope([9, 10]);
  },
  isForUser(): boolean {
    return this.checkItemScope([11]);
  },
  isForOne(): boolean {
    return this.checkItemScope([1, 3, 7, 9, 11]);
  },
  isForRandom(): boolean {
    return this.checkItemScope(RANDOM_SCOPES);
  },
  isForAll(): boolean {
    return this.checkItemScope([2, 8, 10]);
  },
  isVertical(): boolean {
    return this.checkItemScope([12, 13]);
  },
  isVerticalRandom(): boolean {
    return this.checkItemScope([13]);
  },
  isHorizontal(): boolean {
    return this.checkItemScope([14, 15]);
  },
  isHorizontalRandom(): boolean {
    return this.checkItemScope([15]);
  },
  numTargets(): number {
    return this.isForRandom() ? this.item().scope - 2 : 0;
  },

  // ---------------------------------------------------------------- its effect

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
    const more = this.isAttack() ? subject.attackTimesAdd() : this.isSkill() ? subject.skillTimesAdd() : 0;
    return Math.floor(this.item().repeats + more);
  },
  speed(): number {
    const subject = this.subject()!;
    const { burst } = subject;
    const drawn = burst + randomBelow(Math.floor(5 + burst / 4)) + this.item().speed;
    return this.isAttack() ? drawn + subject.attackSpeed() : drawn;
  },

  isValid(): boolean {
    return (this._forcing && !!this.item()) || !!this.subject()?.canUse(this.item());
  },
  /** Prepares the action. A confused battler attacks anybody. */
  prepare(): void {
    if (!this._forcing && this.subject()?.isConfused()) this.setConfusion();
  },
} satisfies ThisType<Game_Action>;
