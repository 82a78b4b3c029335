/** Marks the battle as lost. A later command in the same list ends it. */
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';

export class Script14_0e_BattleFail extends Script {
  constructor() {
    super(codes.CMD_BATTLE_FAIL);
  }

  override HandleScript(): number {
    const { history } = SRPGApp;
    if (!history.game_isFinish) history.game_isFail = true;
    return 0;
  }
}
