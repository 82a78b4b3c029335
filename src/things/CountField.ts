/**
 * A field for a number from 1 to a maximum. The player enters it, or changes it with buttons by 1, by 10, or to either
 * limit.
 *
 *     readonly count = new CountField();                     // `new CountField('input', 0)` starts at 0
 *     this.count.most = 25;                                  // with 0 it stays at 0
 *     this.count.changeHandler = (count) => ...
 */
import { playChoice } from '../app/sound/playChoice';
import { StringUtil } from '../app/util/StringUtil';
import { clamp } from '../engine/base/num';
import { input, smallButton } from '../engine/index';
import { Flow } from '../engine/layout/flow';

const STEPS = [
  ['minBtn', '最小', Number.NEGATIVE_INFINITY],
  ['reduce10Btn', '-10', -10],
  ['reduceBtn', '-1', -1],
  ['addBtn', '+1', 1],
  ['add10Btn', '+10', 10],
  ['maxBtn', '最大', Number.POSITIVE_INFINITY],
] as const;

export class CountField extends Flow {
  /** Called after every change by the player. */
  changeHandler: ((count: number) => void) | null = null;
  private readonly field = input('', { width: 150, type: 'number' });
  private _most = 0;
  private _value = 0;

  constructor(
    name = 'input',
    private readonly least = 1,
  ) {
    super('row', { gap: 10 }, []);
    const buttons = STEPS.map(([buttonName, text, step]) =>
      smallButton(text, { width: 92 }).at({ name: buttonName }).onClick(this, this.choose, step),
    );
    this.field.at({ name }).textNode.set({ align: 'center' });
    this.field.choosesAll = true;
    this.field.inputHandler = (text) => this.typed(StringUtil.stringForamtByNumber(text));
    this.field.on('blur', this, () => this.write(this._value));
    this.addChildren(...buttons.slice(0, 3), this.field, ...buttons.slice(3));
  }

  get value(): number {
    return this._value;
  }
  /** Sets the number, within its limits. */
  set value(value: number) {
    this.write(value);
  }
  get most(): number {
    return this._most;
  }
  /** Sets the maximum, and resets the number to the minimum. */
  set most(most: number) {
    this._most = most;
    this.write(this.least);
  }

  /** Handles the player's input. The field may be empty while he replaces the number. */
  private typed(digits: string): void {
    this.change(Number(digits));
    if (!digits) this.field.text = '';
  }
  private choose(step: number): void {
    playChoice();
    this.change(this._value + step);
  }
  private change(count: number): void {
    this.write(count);
    this.changeHandler?.(this._value);
  }
  private write(count: number): void {
    this._value = clamp(count, Math.min(this.least, this._most), this._most);
    this.field.text = String(this._value);
  }
}
