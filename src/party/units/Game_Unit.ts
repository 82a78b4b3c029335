/** One side of a battle, or the heroes who walk together on a map. */
import { withParts } from '../../engine/base/withParts';
import type { Game_Battler } from '../battlers/Game_Battler';
import { UnitMembers } from './UnitMembers';
import { UnitSteps } from './UnitSteps';
import { UnitTargets } from './UnitTargets';

export abstract class Game_Unit extends withParts(Object, UnitMembers, UnitTargets, UnitSteps) {
  _inBattle = false;

  /** `members` are those who take part now, `allMembers` all who belong to the side. */
  abstract members(): Game_Battler[];
  abstract allMembers(): Game_Battler[];
  /** Members on the battlefield, including fallen ones. */
  abstract fighters(): Game_Battler[];
  /** Bonus for all members from the traits of single ones. */
  abstract getAllMembersAddition(paramId: number): number;

  inBattle(): boolean {
    return this._inBattle;
  }
}
