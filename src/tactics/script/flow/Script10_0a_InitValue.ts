/** Turns off the flags that belong to one battle. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';

const OF_A_BATTLE = 256;

export class Script10_0a_InitValue extends Script {
  constructor() {
    super(codes.CMD_INIT_VALUE);
  }

  override HandleScript(): number {
    SRPGApp.history.var1.fill(0, 0, OF_A_BATTLE);
    return 0;
  }
}
