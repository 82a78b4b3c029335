/** Small commands between the actions of a list: a sound, a walk. */
import { services } from '../../../services';
import { Const } from '../../Const';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Script } from '../Script';

export class Sound extends Script {
  constructor(private readonly id: number) {
    super(0x23);
  }
  override HandleScript(): number {
    services.Chess.getInstance().playSound(this.id);
    return 0;
  }
}

/** Lets a unit walk along the path that is set for it. */
export class Walk extends Script {
  constructor(private readonly unit: HistoryActor) {
    super(0x32);
  }
  override HandleScript(): number {
    this.need_frame = 1;
    if (this.frame === 0 && this.unit.setState(Const.ACTOR_STATE_MOVE)) Script.setWaitMode('route');
    return this.wait();
  }
}
