/**
 * Calculates with variables and with point values, which are numbers that exist until the next script is read. Two
 * variables also do something when they are set to 1: one clears the variables, the other dismisses the army.
 */
import { ruleVariables } from '../../data/ruleVariables';
import { codes } from '../codes';
import { Script } from '../Script';
import { setVariable, variable } from '../variables';
import { clearVariables, dismissArmy } from './restarts';

const OPERATIONS: readonly ((value: number, other: number) => number)[] = [
  (value, other) => value + other,
  (value, other) => value - other,
  (_, other) => other,
  (value, other) => value * other,
  (value, other) => value / other,
  (value, other) => value % other,
];
const ASSIGN = 2;

/** Targets of a command other than a point value: a point value that is set from another one, or a variable. */
const [POINT_FROM, VARIABLE] = [1, 2];

const unchanged = (number: number) => number;
/** Sources of the second number: the number itself, a point value, or a variable. */
const SOURCES: readonly ((number: number) => number | undefined)[] = [unchanged, point, unchanged, unchanged, variable];
const [CONSTANT, OTHER_POINT] = [0, 1];
/** Possible sources for each target. */
const FITTING: readonly (readonly number[])[] = [
  [0, 1, 3, 4],
  [0, 1, 2, 4],
  [0, 1, 4],
];

const SWITCHES: Readonly<Record<number, () => void>> = {
  [ruleVariables.clearsVariables]: clearVariables,
  [ruleVariables.dismissesArmy]: dismissArmy,
};

/** Returns a point value. 0 is treated as missing. */
function point(key: number): number | undefined {
  return Script119_77_ValueOperation.pointValues.get(key) || undefined;
}

export class Script119_77_ValueOperation extends Script {
  static pointValues = new Map<number, number>();

  value_type1 = 0;
  num1 = 0;
  operation_type = 0;
  value_type2 = 0;
  num2 = 0;

  constructor() {
    super(codes.CMD_VALUE_OPERATION);
    Script119_77_ValueOperation.pointValues = new Map();
  }

  override HandleScript(): number {
    this.calculate();
    const isSwitch = this.value_type1 === VARIABLE && this.operation_type === ASSIGN;
    if (isSwitch && this.value_type2 === CONSTANT && this.num2 === 1) SWITCHES[this.num1]?.();
    return 0;
  }

  private calculate(): void {
    const operate = OPERATIONS[this.operation_type];
    const source = FITTING[this.value_type1]?.includes(this.value_type2)
      ? SOURCES[this.value_type2]!(this.num2)
      : undefined;
    if (!operate || source === undefined) return;
    if (this.value_type1 === VARIABLE) return setVariable(this.num1, operate(variable(this.num1), source));
    const changed = this.value_type1 === POINT_FROM ? point(operate(this.num1, source)) : this.changePoint(source);
    if (changed !== undefined) Script119_77_ValueOperation.pointValues.set(this.num1, changed);
  }
  /** Changes a point value. If it is missing, it can be set only from a number or a variable. */
  private changePoint(source: number): number | undefined {
    const value = point(this.num1);
    if (this.operation_type === ASSIGN && this.value_type2 !== OTHER_POINT) return source;
    return value === undefined ? undefined : OPERATIONS[this.operation_type]!(value, source);
  }
}
