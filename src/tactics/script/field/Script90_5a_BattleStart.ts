/** Waits one step. */
import { codes } from '../codes';
import { Script } from '../Script';

export class Script90_5a_BattleStart extends Script {
  constructor() {
    super(codes.CMD_BATTLE_START);
  }

  override HandleScript(): number {
    this.need_frame = 1;
    return this.wait();
  }
}
