/** Names a unit that should leave without last words. It has no effect: all units say their last words. */
import { codes } from '../codes';
import { Script } from '../Script';

export class Script27_1b_LeaveMsgShowOrNot extends Script {
  actor_id = 0;
  show = 0;

  constructor() {
    super(codes.CMD_LEAVE_MSG_SHOW_OR_NOT);
  }
  override HandleScript(): number {
    return 0;
  }
}
