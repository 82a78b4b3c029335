/** Tests the number of the round. */
import { SRPGApp } from '../../SRPGApp';
import { BattleTest } from '../BattleTest';
import { codes } from '../codes';
import { holds } from '../holds';

export class Script63_3f_TestRound extends BattleTest {
  round_num = 0;
  relation = 0;

  constructor() {
    super(codes.CMD_TEST_ROUND);
  }

  protected isTrue(): boolean {
    return holds(SRPGApp.history.GetCurRound(), this.relation, this.round_num);
  }
}
