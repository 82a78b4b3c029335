/** Tests the campaign's money, stage or extent. */
import { codes } from '../codes';
import { BattleTest } from '../conditions/BattleTest';
import { fundOf } from './funds';
import { holds } from './holds';

export class Script55_37_MoneyTest extends BattleTest {
  field = 0;
  num = 0;
  set_type = 0;

  constructor() {
    super(codes.CMD_MONEY_SCENE_ROUTE_TEST);
  }

  protected isTrue(): boolean {
    const value = fundOf(this.field);
    return value !== undefined && holds(value, this.set_type, this.num);
  }
}
