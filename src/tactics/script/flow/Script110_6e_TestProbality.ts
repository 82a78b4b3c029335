/** Succeeds with a certain chance in percent. */
import { Const } from '../../Const';
import { codes } from '../codes';
import { BattleTest } from '../conditions/BattleTest';

export class Script110_6e_TestProbality extends BattleTest {
  probality = 0;

  constructor() {
    super(codes.CMD_TEST_PROBALITY);
  }

  protected isTrue(): boolean {
    return Const.rand() % 100 < this.probality;
  }
}
