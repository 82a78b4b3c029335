/** Ends the battle. It is lost if an earlier command has marked it as lost, otherwise won. */
import { endBattle } from '../../control/endBattle';
import { codes } from '../codes';
import { Script } from '../Script';

export class Script13_0d_BattleEnd extends Script {
  constructor() {
    super(codes.CMD_BATTLE_END);
  }

  override HandleScript(): number {
    endBattle();
    return 0;
  }
}
