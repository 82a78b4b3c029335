/** Turns a figure and makes it take a pose. */
import { SRPGApp } from '../../../SRPGApp';
import { codes } from '../../codes';
import { StoryScript } from '../StoryScript';
import { poseFrame } from './stage';

export class Script51_33_ActorTurn extends StoryScript {
  actor_id = 0;
  style = 0;
  direction = 0;

  constructor() {
    super(codes.CMD_ACTOR_TURN);
  }
  override HandleRScript(): number {
    const unit = SRPGApp.history.actors[this.actor_id];
    if (unit) Object.assign(unit, { direction: this.direction, style: poseFrame(this.style) });
    return 0;
  }
}
