/** Commands in script files that do nothing: labels of blocks, ends of sections, and settings for other editions. */
import { codes } from '../codes';
import { Script } from '../Script';

class Quiet extends Script {
  override HandleScript(): number {
    return 0;
  }
}

export class Script02_02_ChildInfo extends Quiet {
  constructor() {
    super(codes.CMD_CHILD_INFO_ACTION);
  }
}
/** Tests nothing, so its block always runs. */
export class Script04_04_TestAsk extends Quiet {
  constructor() {
    super(codes.CMD_REQUEST_TEST);
  }
}
export class Script12_0c_SectionEnd extends Quiet {
  constructor() {
    super(codes.CMD_c);
  }
}
export class Script116_74_SwitchSavefile extends Quiet {
  constructor() {
    super(codes.CMD_SWITCH_SAVEFILE);
  }
}
/** Does nothing in stories. Battles have no such command. */
export class Script08_08_MenuVisible extends Script {
  constructor() {
    super(codes.CMD_MENU_VISIBLE);
  }
  override HandleRScript(): number {
    return 0;
  }
}
