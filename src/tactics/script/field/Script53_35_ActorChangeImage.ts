/** Changes a unit's figure in stories. */
import { SRPGApp } from '../../SRPGApp';
import { Script } from '../Script';

export class Script53_35_ActorChangeImage extends Script {
  actor_id = 0;
  img_id = 0;

  constructor() {
    super(0x35);
  }

  override HandleScript(): number {
    const unit = SRPGApp.history.actors[this.actor_id];
    if (unit) unit.image_id = this.img_id;
    SRPGApp.history.LoadBattleActorImage(this.actor_id);
    return 0;
  }
}
