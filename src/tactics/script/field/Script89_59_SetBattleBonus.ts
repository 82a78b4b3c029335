/** What a battle was meant to bring: the server decides on rewards, so this is only read. */
import { Script } from '../Script';

export class Script89_59_SetBattleBonus extends Script {
  constructor() {
    super(0x59);
  }

  override HandleScript(): number {
    return 0;
  }
}
