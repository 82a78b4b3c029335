/** Stands for a film; there is none to be seen. */
import { Script } from '../Script';

export class Script34_22_MovieSet extends Script {
  constructor() {
    super(0x22);
  }
  override HandleScript(): number {
    this.need_frame = 1;
    return this.wait();
  }
}
