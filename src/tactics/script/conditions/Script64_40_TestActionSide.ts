/** Tests whose turn it is. */
import { SRPGApp } from '../../SRPGApp';
import { BattleTest } from '../BattleTest';
import { codes } from '../codes';

export class Script64_40_TestActionSide extends BattleTest {
  actionside = 0;

  constructor() {
    super(codes.CMD_TEST_ACTION_SIDE);
  }

  protected isTrue(): boolean {
    return SRPGApp.history.curActionSide === this.actionside;
  }
}
