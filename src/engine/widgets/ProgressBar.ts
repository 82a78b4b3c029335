/** A bar that fills from the left as its value grows, with an optional text on it. */
import { Text } from '../text/Text';
import { ease, stopTween, type Tween, tween } from '../time/tween';
import { Image } from './Image';
import { Ranged } from './Ranged';

export class ProgressBar extends Ranged {
  readonly background = new Image();
  readonly fill = new Image();
  /** A line at the end of the fill while the bar is neither empty nor full. */
  readonly mark = new Image();
  readonly title = new Text();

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

  override get value(): number {
    return super.value;
  }
  override set value(value: number) {
    stopTween(this.run);
    super.value = value;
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
    const on = { way: this.value };
    stopTween(this.run);
    this.run = tween(on, { way: value }, ms, ease.linear, {
      onUpdate: () => {
        super.value = on.way;
      },
    });
  }

  protected override get contentWidth(): number {
    return this.background.texture?.width ?? 0;
  }
  protected override get contentHeight(): number {
    return this.background.texture?.height ?? 0;
  }

  protected override measure(): void {
    const { share } = this;
    this.fill.width = Math.max(0, this.layoutWidth - this._border * 2) * share;
    this.mark.visible = share > 0 && share < 1;
  }
}
