/** Tests whether all flags in one list are on and all flags in another list are off. */
import { SRPGApp } from '../../SRPGApp';
import { BattleTest } from '../BattleTest';
import { codes } from '../codes';

const isOn = (flag: number): boolean => !!SRPGApp.history.var1[flag];

export class Script05_05_TestValue extends BattleTest {
  true_value_array: readonly number[] = [];
  false_value_array: readonly number[] = [];

  constructor() {
    super(codes.CMD_TEST_VALUE);
  }

  protected isTrue(): boolean {
    return this.true_value_array.every(isOn) && !this.false_value_array.some(isOn);
  }
}
