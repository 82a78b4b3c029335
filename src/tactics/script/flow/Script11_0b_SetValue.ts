/** Switches a flag on or off. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';

/** After this flag is switched on, the script waits one step, so that other scripts can react. */
const SEEN = 2000;

export class Script11_0b_SetValue extends Script {
  id = 0;
  value = 0;

  constructor() {
    super(codes.CMD_SET_VALUE);
  }

  override HandleScript(): number {
    const { var1 } = SRPGApp.history;
    if (this.id in var1) var1[this.id] = this.value ? 1 : 0;
    this.need_frame = this.id === SEEN && this.value === 1 ? 1 : 0;
    return this.wait();
  }
}
