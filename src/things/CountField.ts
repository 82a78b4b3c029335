/**
 * A field for a number between 1 and as many as there are. The player writes it, or changes it with buttons in steps of 1,
 * 10 and all.
 *
 *     readonly count = new CountField();                     // `new CountField('input', 0)` begins at 0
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
    const buttons = STEPS.map(([called, text, step]) =>
      smallButton(text, { width: 92 }).at({ name: called }).onClick(this, this.choose, step),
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
  /** Sets the upper limit. The number goes back to its least. */
  set most(most: number) {
    this._most = most;
    this.write(this.least);
  }

  /** Takes what the player writes. When he erases the number to write another one, the field stays empty meanwhile. */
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
