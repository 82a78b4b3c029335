/** Says that the battle is lost; its end comes later in the same list. */
import { SRPGApp } from '../../SRPGApp';
import { Script } from '../Script';

export class Script14_0e_BattleFail extends Script {
  constructor() {
    super(0x0e);
  }

  override HandleScript(): number {
    const { history } = SRPGApp;
    if (!history.game_isFinish) history.game_isFail = true;
    return 0;
  }
}
