/** One side of a battle, or the heroes who walk together on the map. */
import { withParts } from '../engine/base/withParts';
import type { Game_Battler } from './battlers/Game_Battler';
import { UnitMembers } from './UnitMembers';
import { UnitSteps } from './UnitSteps';
import { UnitTargets } from './UnitTargets';

export abstract class Game_Unit extends withParts(Object, UnitMembers, UnitTargets, UnitSteps) {
  _inBattle = false;

  /** Members who take part now. `allMembers` has all who belong to the side. */
  abstract members(): Game_Battler[];
  abstract allMembers(): Game_Battler[];
  /** Members who stand on the field, fallen or not. */
  abstract fighters(): Game_Battler[];
  /** Bonus that the traits of single members give to all of them. */
  abstract getAllMembersAddition(paramId: number): number;

  inBattle(): boolean {
    return this._inBattle;
  }
}
