/** Waits for a number of steps. */
import { codes } from '../codes';
import { Script } from '../Script';

export class Script09_09_DelaySet extends Script {
  constructor(public delay = 0) {
    super(codes.CMD_DELAY_SET);
  }

  override HandleScript(): number {
    this.need_frame = Math.max(this.delay, 0);
    return this.wait();
  }
}
