/**
 * Makes a unit walk to a tile. A battle waits for its arrival; in a story several figures can walk at the same time.
 */
import { codes } from '../../codes';
import { Script } from '../../Script';
import { namedOnStage, namedUnit } from '../who';
import { type Stage, walkOnField, walkOnStage } from './walks';

export class Script50_32_ActorMove extends Script {
  which_index = 0;
  actor_id = 0;
  out_index = 0;
  x = 0;
  y = 0;
  /** Direction after the walk. If it is negative, the unit keeps the direction of the walk. */
  direction = -1;

  constructor() {
    super(codes.CMD_ACTOR_MOVE);
  }

  override HandleScript(): number {
    this.need_frame = 1;
    const unit = this.frame === 0 ? namedUnit(this) : undefined;
    if (unit && walkOnField(unit, this, this.direction)) Script.setWaitMode('route');
    return this.wait();
  }
  override HandleRScript(stage: Stage): number {
    this.need_frame = 1;
    const unit = this.frame === 0 ? namedOnStage(this) : undefined;
    if (unit) walkOnStage(stage, unit, this, this.direction);
    return this.wait();
  }
}
