/** Rates actions for the automatic choice, and finds the best target of each. */
import { random } from '../../engine/base/random';
import type { Game_Battler } from '../battlers/Game_Battler';
import type { Game_Action } from './Game_Action';

export const ActionRating = {
  /** Selects a target for a forced action without one. If there is none, the action is cleared. */
  decideRandomTarget(): void {
    const target = this.isForDeadFriend()
      ? this.friendsUnit().randomDeadTarget()
      : (this.isForFriend() ? this.friendsUnit() : this.opponentsUnit()).randomTarget();
    if (target) this._targetIndex = target.index();
    else this.clear();
  },

  itemTargetCandidates(): Game_Battler[] {
    if (!this.isValid()) return [];
    if (this.isForOpponent()) return this.opponentsUnit().aliveMembers();
    if (this.isForUser()) return [this.subject()!];
    return this.isForDeadFriend() ? this.friendsUnit().deadMembers() : this.friendsUnit().aliveMembers();
  },

  /** Rates the action for the current situation, and selects its best target. */
  evaluate(): number {
    const ratings = this.itemTargetCandidates().map((target) => ({ target, value: this.evaluateWithTarget(target) }));
    let value = 0;
    for (const rating of ratings) {
      if (this.isForAll()) value += rating.value;
      else if (rating.value > value) {
        value = rating.value;
        this._targetIndex = rating.target.index();
      }
    }
    return value > 0 ? value + random() : value;
  },

  /** Share of the target's health that the action would take or restore. */
  evaluateWithTarget(target: Game_Battler): number {
    if (!this.isHpEffect()) return 0;
    this._isEvaluate = true;
    const value = this.makeDamageValue(target, false);
    this._isEvaluate = false;
    if (this.isForOpponent()) return value / Math.max(target.hp, 1);
    const { mhp } = target;
    return Math.min(-value, mhp - target.hp) / mhp;
  },
} satisfies ThisType<Game_Action>;
