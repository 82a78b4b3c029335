/** Makes a figure take a pose. In one edition it only pauses. */
import { SRPGApp } from '../../../SRPGApp';
import { codes } from '../../codes';
import { Script } from '../../Script';
import { poseFrame } from './stage';

const REST = 22;
const RESTS = -1;

export class Script52_34_ActorAction extends Script {
  actor_id = 0;
  style = 0;

  constructor() {
    super(codes.CMD_ACTOR_ACTION);
  }
  override HandleScript(): number {
    return SRPGApp.modConst.IS_TELMARIS && this.style === RESTS ? this.rest() : 0;
  }
  override HandleRScript(): number {
    if (SRPGApp.modConst.IS_TELMARIS) return this.HandleScript();
    const unit = SRPGApp.history.actors[this.actor_id];
    if (unit) unit.style = poseFrame(this.style);
    return 0;
  }
  /** Waits some steps. In a battle `need_frame` isn't reset, so only the first call waits. */
  private rest(): number {
    if (this.need_frame >= REST) return 0;
    this.need_frame += 1;
    return 1;
  }
}
