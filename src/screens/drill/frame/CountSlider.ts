/**
 * Chooses a number of soldiers, from none to all that there are. The player drags the slider or writes the number.
 *
 *     readonly soldiers = new CountSlider();
 *     this.soldiers.most = 25;                            // begins with all of them
 *     this.soldiers.changeHandler = (count) => ...
 */
import { StringUtil } from '../../../app/util/StringUtil';
import { clamp } from '../../../engine/base/num';
import { input, slider } from '../../../engine/index';
import { Flow } from '../../../engine/layout/flow';

export class CountSlider extends Flow {
  /** Runs after every change by the player. */
  changeHandler: ((count: number) => void) | null = null;
  private readonly slider = slider(420).at({ name: 'soldierSlider' });
  private readonly field = input('', { width: 150, type: 'number' }).at({ name: 'input' });
  private _most = 0;
  private _value = 0;

  constructor() {
    super('row', { gap: 24 }, []);
    this.field.textNode.set({ align: 'center' });
    this.slider.changeHandler = (value) => this.change(Math.round(value));
    this.field.inputHandler = (text) => this.change(Number(StringUtil.stringForamtByNumber(text)));
    this.addChildren(this.slider, this.field);
  }

  get value(): number {
    return this._value;
  }
  get most(): number {
    return this._most;
  }
  /** The largest number. Setting it chooses all of them. */
  set most(most: number) {
    this._most = Math.max(0, most);
    this.slider.max = this._most;
    this.write(this._most);
  }

  private change(count: number): void {
    this.write(count);
    this.changeHandler?.(this._value);
  }
  private write(count: number): void {
    this._value = clamp(count, 0, this._most);
    this.slider.value = this._value;
    this.field.text = String(this._value);
  }
}
