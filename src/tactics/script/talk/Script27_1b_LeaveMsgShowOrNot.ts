/** Names a unit that would leave without words; all units leave with theirs. */
import { Script } from '../Script';

export class Script27_1b_LeaveMsgShowOrNot extends Script {
  actor_id = 0;
  show = 0;

  constructor() {
    super(0x1b);
  }
  override HandleScript(): number {
    return 0;
  }
}
