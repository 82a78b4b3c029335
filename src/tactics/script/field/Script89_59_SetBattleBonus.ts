/** Holds the rewards of a battle. It does nothing, because the server decides on rewards. */
import { Script } from '../Script';

export class Script89_59_SetBattleBonus extends Script {
  constructor() {
    super(0x59);
  }

  override HandleScript(): number {
    return 0;
  }
}
