/** Names a unit that should leave without last words. It does nothing: all units leave with theirs. */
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
