/** Ends the battle. It is lost if an earlier command has said so, otherwise won. */
import { endBattle } from '../../control/endBattle';
import { Script } from '../Script';

export class Script13_0d_BattleEnd extends Script {
  constructor() {
    super(0x0d);
  }

  override HandleScript(): number {
    endBattle();
    return 0;
  }
}
