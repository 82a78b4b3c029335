/** Lets a unit walk somewhere. A battle waits until it is there; on a stage several start at once. */
import { Script } from '../../Script';
import { namedOnStage, namedUnit } from '../who';
import { type Stage, walkOnField, walkOnStage } from './walks';

export class Script50_32_ActorMove extends Script {
  which_index = 0;
  actor_id = 0;
  out_index = 0;
  x = 0;
  y = 0;
  /** Where it looks afterwards; below 0 the way it came. */
  direction = -1;

  constructor() {
    super(0x32);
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
