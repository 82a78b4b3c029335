/** Starts the battle's opening with the sound of horns, and shows the units. The script waits until it is over. */
import { services } from '../../../services';
import { WarState } from '../../control/states';
import { codes } from '../codes';
import { Script } from '../Script';

const OPENING_STEPS = 201;

export class Script28_1c_Draw extends Script {
  constructor() {
    super(codes.CMD_DRAW);
  }

  override HandleScript(): number {
    if (this.frame === 0) {
      this.need_frame = 1;
      Object.assign(services.BattleControler.sBattleCtrl!, {
        battle_state: WarState.SHOW_BATTLE_START,
        autorun_wait_frame: OPENING_STEPS,
      });
    }
    return this.wait();
  }
  override HandleRScript(_scene: unknown): number {
    return 0;
  }
}
