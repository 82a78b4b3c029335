/** Who may and who must go along, for the tools of the script's writers: the choice before a battle has its own table. */
import { Script } from '../Script';

export class Script06_06_ForceLimit extends Script {
  constructor() {
    super(0x06);
  }

  override HandleScript(): number {
    return 0;
  }
}
