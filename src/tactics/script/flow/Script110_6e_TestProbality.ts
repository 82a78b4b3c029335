/** Succeeds with a certain chance in percent. */
import { Const } from '../../Const';
import { BattleTest } from '../BattleTest';
import { codes } from '../codes';

export class Script110_6e_TestProbality extends BattleTest {
  probality = 0;

  constructor() {
    super(codes.CMD_TEST_PROBALITY);
  }

  protected isTrue(): boolean {
    return Const.rand() % 100 < this.probality;
  }
}
