/** A bar that fills from the left as its value grows, with an optional text on it. */

import { clamp } from '../base/num';
import { DisplayNode } from '../display/DisplayNode';
import { Text } from '../text/Text';
import { ease, stopTween, type Tween, tween } from '../time/tween';
import { Image } from './Image';

export class ProgressBar extends DisplayNode {
  readonly background = new Image();
  readonly fill = new Image();
  /** A line at the end of the fill while the bar is neither empty nor full. */
  readonly mark = new Image();
  readonly title = new Text();

  private _value = 0;
  private _min = 0;
  private _max = 1;
  private _border = 0;
  private run: Tween | null = null;

  constructor() {
    super();
    this.background.at({ name: 'background', left: 0, right: 0, top: 0, bottom: 0 });
    this.fill.at({ name: 'fill', left: 0, top: 0, bottom: 0, width: 0 });
    this.mark.at({ name: 'mark', right: 0, top: 0, bottom: 0, visible: false });
    this.fill.addChild(this.mark);
    this.title.at({ name: 'title', centerX: 0, centerY: 0 });
    this.addChildren(this.background, this.fill, this.title);
  }

  /** Kept as it is set; the bar shows it within `min` and `max`. */
  get value(): number {
    return this._value;
  }
  set value(value: number) {
    stopTween(this.run);
    this.show(value);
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

  /** Pixels between the bar's edge and its fill. */
  get border(): number {
    return this._border;
  }
  set border(border: number) {
    this._border = border;
    this.fill.at({ left: border, top: border, bottom: border });
    this.measure();
  }

  /** Picture of the whole bar; the fill has its own. */
  get skin(): string {
    return this.background.skin;
  }
  set skin(address: string) {
    this.background.skin = address;
  }

  /** Lets the bar run to a value, unless another one is set on the way. */
  animateTo(value: number, ms: number): void {
    const on = { way: this._value };
    stopTween(this.run);
    this.run = tween(on, { way: value }, ms, ease.linear, { onUpdate: () => this.show(on.way) });
  }

  protected override get contentWidth(): number {
    return this.background.texture?.width ?? 0;
  }
  protected override get contentHeight(): number {
    return this.background.texture?.height ?? 0;
  }

  protected override sizeChanged(): void {
    this.measure();
  }

  private show(value: number): void {
    this._value = value;
    this.measure();
  }

  private measure(): void {
    const share = clamp((this._value - this._min) / (this._max - this._min) || 0, 0, 1);
    this.fill.width = Math.max(0, this.layoutWidth - this._border * 2) * share;
    this.mark.visible = share > 0 && share < 1;
  }
}
