/** Puts a figure on the stage. */
import { SRPGApp } from '../../../SRPGApp';
import { codes } from '../../codes';
import { StoryScript } from '../StoryScript';
import { enterStage, poseFrame } from './stage';

export class Script48_30_ActorAppear extends StoryScript {
  actor_id = 0;
  x = 0;
  y = 0;
  direction = 0;
  style = 0;

  constructor() {
    super(codes.CMD_ACTOR_APPEAR);
  }
  override HandleRScript(): number {
    const unit = SRPGApp.history.actors[this.actor_id];
    if (!unit) return 0;
    const { x, y, direction, style } = this;
    Object.assign(unit, { x, y, direction, style: poseFrame(style) });
    enterStage(unit);
    return 0;
  }
}
