/** Shows the name of a map for a moment when the player has arrived. */
import { Text } from '../../engine/text/Text';
import { theme } from '../../engine/theme/theme';
import { part } from '../../engine/widgets/pictures';
import { ObjectManager } from '../../state/ObjectManager';
import { Window_Base } from './base/Window_Base';

const SHOWN_STEPS = 150;
const FADE_STEP = 16;
/** Scale of the banner's picture, which is drawn for short messages. */
const ENLARGED = 100 / 72;
const NAME = {
  font: theme.font.title,
  fontSize: 50 / ENLARGED,
  color: '#ffffff',
  stroke: 3 / ENLARGED,
  strokeColor: '#333333',
};

export class Window_MapName extends Window_Base {
  static readonly BG_WIDTH = 500;
  static readonly BG_HEIGHT = 100;

  private readonly _text = new Text(NAME).at({ centerX: 0, centerY: -1 });
  private _showCount = 0;

  override init(): this {
    const plate = part('toast').setSize(Window_MapName.BG_WIDTH / ENLARGED, Window_MapName.BG_HEIGHT / ENLARGED);
    plate.addChild(this._text);
    this.addChild(plate.place(10, 10).scale(ENLARGED));
    this.move(0, 0, this.windowWidth(), this.windowHeight());
    this.opacity = 0;
    super.init();
    this.applyOpacity();
    return this;
  }

  windowWidth(): number {
    return 360;
  }
  windowHeight(): number {
    return this.fittingHeight(1);
  }

  override update(): void {
    super.update();
    const showing = this._showCount > 0 && this._text.text && ObjectManager.$gameMap?.isNameDisplayEnabled();
    if (showing) this._showCount -= 1;
    this.opacity += showing ? FADE_STEP : -FADE_STEP;
    this.applyOpacity();
  }

  override open(): void {
    this._text.text = ObjectManager.$gameMap?.displayName() ?? '';
    this._showCount = SHOWN_STEPS;
  }
  override close(): void {
    this._showCount = 0;
  }

  private applyOpacity(): void {
    this.alpha = this.opacity / 255;
  }
}
