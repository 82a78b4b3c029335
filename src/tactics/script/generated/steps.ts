/** Small commands between the actions of a list: a sound and a walk. */
import { services } from '../../../services';
import { Const } from '../../Const';
import type { HistoryActor } from '../../unit/HistoryActor';
import { codes } from '../codes';
import { Script } from '../Script';

export class Sound extends Script {
  constructor(private readonly id: number) {
    super(codes.CMD_SOUND_SET);
  }
  override HandleScript(): number {
    services.Chess.getInstance().playSound(this.id);
    return 0;
  }
}

/** Makes a unit walk along its current path. */
export class Walk extends Script {
  constructor(private readonly unit: HistoryActor) {
    super(codes.CMD_ACTOR_MOVE);
  }
  override HandleScript(): number {
    this.need_frame = 1;
    if (this.frame === 0 && this.unit.setState(Const.ACTOR_STATE_MOVE)) Script.setWaitMode('route');
    return this.wait();
  }
}
