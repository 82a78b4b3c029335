/** Compares two numbers. Each is given directly, as a variable, or as a point value. */
import { ruleVariables } from '../../data/ruleVariables';
import { SRPGApp } from '../../SRPGApp';
import { BattleTest } from '../BattleTest';
import { codes } from '../codes';
import { variable, variable3 } from '../variables';
import { Script119_77_ValueOperation } from './Script119_77_ValueOperation';

/** Comparisons: equal, at least, at most. */
const COMPARISONS: readonly ((one: number, other: number) => boolean)[] = [
  (one, other) => one === other,
  (one, other) => one >= other,
  (one, other) => one <= other,
];

/** Types of numbers. All other types are plain numbers. */
const POINT = 1;
const LISTED = 2;
const VARIABLE = 4;
/** Types that are only partly supported. The console warns the author of the script. */
const UNFINISHED: readonly number[] = [POINT, 3, 5];

const variableOrHour = (index: number) => (index === ruleVariables.hour ? SRPGApp.history.cur_time : variable(index));

/**
 * The second number. Only this one can come from the third list of variables, or from a point value whose key is in
 * that list.
 */
function secondNumber(kind: number, number: number): number {
  if (kind === POINT) return Script119_77_ValueOperation.pointValues.get(variable3(number)) ?? Number.NaN;
  if (kind === LISTED) return variable3(number);
  return kind === VARIABLE ? variableOrHour(number) : number;
}

export class Script121_79_TestValuePlus extends BattleTest {
  value_type1 = 0;
  num1 = 0;
  operation_type = 0;
  value_type2 = 0;
  num2 = 0;

  constructor() {
    super(codes.CMD_TEST_VALUEPLUS);
  }

  protected isTrue(): boolean {
    if (UNFINISHED.includes(this.value_type2)) console.log('0x79指令未完整实现');
    const first = this.value_type1 === VARIABLE ? variableOrHour(this.num1) : this.num1;
    const second = secondNumber(this.value_type2, this.num2);
    return COMPARISONS[this.operation_type]?.(first, second) ?? false;
  }
}
