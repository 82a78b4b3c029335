/** Contains the rewards of a battle. It has no effect, because the server decides about rewards. */
import { codes } from '../codes';
import { Script } from '../Script';

export class Script89_59_SetBattleBonus extends Script {
  constructor() {
    super(codes.CMD_SET_BATTLE_BONUS);
  }

  override HandleScript(): number {
    return 0;
  }
}
