/** Starts the block that runs if the test before it has failed. */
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
