/** Waits one step. */
import { Script } from '../Script';

export class Script90_5a_BattleStart extends Script {
  constructor() {
    super(0x5a);
  }

  override HandleScript(): number {
    this.need_frame = 1;
    return this.wait();
  }
}
