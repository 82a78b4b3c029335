/** Makes units retreat or die. Variables count the enemies that are gone, in total and by class. */
import { Const } from '../../../Const';
import type { HistoryActor } from '../../../unit/HistoryActor';
import { codes } from '../../codes';
import { setVariable, variable } from '../../variables';
import { Departure } from './Departure';

/** Variable that counts all enemies who are gone. */
const ALL = 0;
/** The variables after this one count them by class. */
const CLASSES = 6000;

export class Script83_53_BattleActorLeave extends Departure {
  /** If not 0, the units die, otherwise they retreat. */
  is_leave = 0;

  constructor() {
    super(codes.CMD_BATTLE_ACTOR_LEAVE);
  }

  protected leave(unit: HistoryActor): number {
    if (unit.relation === Const.ACTOR_RELATION_ENEMY) {
      const classId = unit.getOccupationType().occupation_type_id + 1;
      for (const count of [ALL, CLASSES + classId]) setVariable(count, variable(count) + 1);
    }
    return unit.setState(this.is_leave ? Const.ACTOR_STATE_LEAVE_DEAD : Const.ACTOR_STATE_LEAVE_NORMAL);
  }
}
