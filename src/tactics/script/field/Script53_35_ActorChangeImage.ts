/** Changes the figure that represents a unit in stories. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';

export class Script53_35_ActorChangeImage extends Script {
  actor_id = 0;
  img_id = 0;

  constructor() {
    super(codes.CMD_ACTOR_CHANGE_IMAGE);
  }

  override HandleScript(): number {
    const unit = SRPGApp.history.actors[this.actor_id];
    if (unit) unit.image_id = this.img_id;
    SRPGApp.history.LoadBattleActorImage(this.actor_id);
    return 0;
  }
}
