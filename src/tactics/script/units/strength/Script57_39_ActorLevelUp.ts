/** Raises a unit by some levels, regardless of its experience. */
import { SRPGApp } from '../../../SRPGApp';
import { codes } from '../../codes';
import { Script } from '../../Script';

export class Script57_39_ActorLevelUp extends Script {
  actor_id = 0;
  level_num = 0;

  constructor() {
    super(codes.CMD_ACTOR_LEVEL_UP);
  }

  override HandleScript(): number {
    const unit = SRPGApp.history.actors[this.actor_id];
    for (let level = 0; level < this.level_num; level++) unit?.levelUp();
    unit?.UpdateSkills();
    return 0;
  }
}
