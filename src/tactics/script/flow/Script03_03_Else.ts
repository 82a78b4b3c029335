/** Begins the other way: its block runs when the test of the block before it has failed. */
import { codes } from '../codes';
import { Script } from '../Script';

export class Script03_03_Else extends Script {
  constructor() {
    super(codes.CMD_ELSE);
  }

  override HandleScript(): number {
    if (!Script.test_result) return 0;
    Script.leaveBlock();
    return -1;
  }
}
