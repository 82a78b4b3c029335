/** Lets a figure take a pose. One edition knows only a moment of rest. */
import { SRPGApp } from '../../../SRPGApp';
import { Script } from '../../Script';
import { poseOf } from './stage';

const REST = 22;
const RESTS = -1;

export class Script52_34_ActorAction extends Script {
  actor_id = 0;
  style = 0;

  constructor() {
    super(0x34);
  }
  override HandleScript(): number {
    return SRPGApp.modConst.IS_TELMARIS && this.style === RESTS ? this.rest() : 0;
  }
  override HandleRScript(): number {
    if (SRPGApp.modConst.IS_TELMARIS) return this.HandleScript();
    const unit = SRPGApp.history.actors[this.actor_id];
    if (unit) unit.style = poseOf(this.style);
    return 0;
  }
  /** A battle does not count again from the start, so it rests only once. */
  private rest(): number {
    if (this.need_frame >= REST) return 0;
    this.need_frame += 1;
    return 1;
  }
}
