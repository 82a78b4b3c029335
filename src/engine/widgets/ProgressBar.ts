/** A bar that is filled from the left up to its value, with an optional text. */
import { Text } from '../text/Text';
import { ease, stopTween, type Tween, tween } from '../time/tween';
import { Image } from './Image';
import { Ranged } from './Ranged';

export class ProgressBar extends Ranged {
  readonly background = new Image();
  readonly fill = new Image();
  /** A line at the end of the fill. It is hidden when the bar is empty or full. */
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

  /** Address of the background picture. */
  get skin(): string {
    return this.background.skin;
  }
  set skin(address: string) {
    this.background.skin = address;
  }

  /** Changes the value smoothly. Setting `value` meanwhile ends that. */
  animateTo(value: number, ms: number): void {
    const progress = { way: this.value };
    stopTween(this.run);
    this.run = tween(progress, { way: value }, ms, ease.linear, {
      onUpdate: () => {
        super.value = progress.way;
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
