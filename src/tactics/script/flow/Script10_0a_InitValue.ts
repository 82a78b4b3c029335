/** Turns off the flags that belong to one battle. */
import { codes } from '../codes';
import { Script } from '../Script';
import { clearFlagsOfBattle } from '../variables';

export class Script10_0a_InitValue extends Script {
  constructor() {
    super(codes.CMD_INIT_VALUE);
  }

  override HandleScript(): number {
    clearFlagsOfBattle();
    return 0;
  }
}
