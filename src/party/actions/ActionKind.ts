/** Properties of an action: its targets, its effect, its repetitions and its speed. */
import { randomBelow } from '../../engine/base/random';
import { DamageType, HitKind } from '../../state/effectCodes';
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

const { HEALTH, MANA, HEALS, RESTORES_MANA, DRAINS_HEALTH, DRAINS_MANA } = DamageType;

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
    return this.checkDamageType([HEALTH, HEALS, DRAINS_HEALTH]);
  },
  isMpEffect(): boolean {
    return this.checkDamageType([MANA, RESTORES_MANA, DRAINS_MANA]);
  },
  isDamage(): boolean {
    return this.checkDamageType([HEALTH, MANA]);
  },
  isRecover(): boolean {
    return this.checkDamageType([HEALS, RESTORES_MANA]);
  },
  isDrain(): boolean {
    return this.checkDamageType([DRAINS_HEALTH, DRAINS_MANA]);
  },
  isHpRecover(): boolean {
    return this.checkDamageType([HEALS]);
  },
  isMpRecover(): boolean {
    return this.checkDamageType([RESTORES_MANA]);
  },
  isCertainHit(): boolean {
    return this.item().hitType === HitKind.CERTAIN;
  },
  isPhysical(): boolean {
    return this.item().hitType === HitKind.PHYSICAL;
  },
  isMagical(): boolean {
    return this.item().hitType === HitKind.MAGICAL;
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
