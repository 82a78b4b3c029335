/** Base of progress bars and sliders: a value between `min` and `max`. */
import { clamp } from '../base/num';
import { DisplayNode } from '../display/DisplayNode';

export abstract class Ranged extends DisplayNode {
  private _value = 0;
  private _min = 0;
  private _max = 1;

  /** The value as it was set. Only its display is limited to `min` and `max`. */
  get value(): number {
    return this._value;
  }
  set value(value: number) {
    this._value = value;
    this.measure();
  }

  get min(): number {
    return this._min;
  }
  set min(min: number) {
    this._min = min;
    this.measure();
  }

  get max(): number {
    return this._max;
  }
  set max(max: number) {
    this._max = max;
    this.measure();
  }

  /** Position of the value between `min` and `max`, from 0 to 1. */
  protected get share(): number {
    return clamp((this._value - this._min) / (this._max - this._min) || 0, 0, 1);
  }

  /** Positions the parts according to `share`. */
  protected abstract measure(): void;

  protected override sizeChanged(): void {
    this.measure();
  }
}
