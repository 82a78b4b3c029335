/** Tests whose turn it is. */
import { SRPGApp } from '../../SRPGApp';
import { BattleTest } from './BattleTest';

export class Script64_40_TestActionSide extends BattleTest {
  actionside = 0;

  constructor() {
    super(0x40);
  }

  protected isTrue(): boolean {
    return SRPGApp.history.curActionSide === this.actionside;
  }
}
