/** Tests the campaign's money, stage or extent. */

import { BattleTest } from '../BattleTest';
import { codes } from '../codes';
import { holds } from '../holds';
import { fundOf } from './funds';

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
