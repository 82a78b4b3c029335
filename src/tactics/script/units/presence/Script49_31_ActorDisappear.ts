/** Removes units from the field, or figures from the stage of a story. */
import { Const } from '../../../Const';
import { SRPGApp } from '../../../SRPGApp';
import type { HistoryActor } from '../../../unit/HistoryActor';
import { codes } from '../../codes';
import { storyIdOf } from '../who';
import { Departure } from './Departure';

export class Script49_31_ActorDisappear extends Departure {
  constructor() {
    super(codes.CMD_ACTOR_DISAPPEAR);
  }

  /** Removes a figure from the stage. The others keep their positions in the list. */
  override HandleRScript(): number {
    const { RedeActor, RedeActorNum } = SRPGApp.history;
    const id = storyIdOf(this.actor_id);
    const index = RedeActor.slice(0, RedeActorNum).findIndex((unit) => unit?.actor_id === id);
    if (index >= 0) RedeActor[index] = null;
    return 0;
  }

  protected leave(unit: HistoryActor): number {
    return unit.hide === 1 ? 0 : unit.setState(Const.ACTOR_STATE_LEAVE_HIDE);
  }
}
