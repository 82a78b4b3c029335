/** Base of the windows with text: everything that the windows of the map mode share. */
import { withParts } from '../../../engine/base/withParts';
import type { DisplayNode } from '../../../engine/display/DisplayNode';
import { stageSize } from '../../../engine/display/stageSize';
import type { GameSprite } from '../../scene/GameSprite';
import { WindowActors } from './WindowActors';
import { WindowDimmer } from './WindowDimmer';
import { WindowFrame } from './WindowFrame';
import { WindowMeasures } from './WindowMeasures';
import { WindowOpening } from './WindowOpening';
import { WindowTexts } from './WindowTexts';

export class Window_Base extends withParts(
  WindowFrame,
  WindowMeasures,
  WindowOpening,
  WindowDimmer,
  WindowTexts,
  WindowActors,
) {
  _opening = false;
  _closing = false;
  _dimmerSprite: GameSprite | null = null;
  fontSize = 40;
  /** Line width of texts with colours. */
  richTextWidth = 800;

  override init(): this {
    this.updatePadding();
    this.updateBackOpacity();
    this.updateTone();
    this.createContents();
    this._opening = false;
    this._closing = false;
    this._dimmerSprite = null;
    return this;
  }

  createContents(): void {
    this.resetFontSettings();
  }

  override update(): void {
    super.update();
    this.updateTone();
    this.updateOpen();
    this.updateClose();
    this.updateBackgroundDimmer();
  }

  /** Puts a panel behind the contents. It is shown and hidden with the window's frame. */
  protected layPanel(panel: DisplayNode): void {
    this._windowFrameSprite.addChild(panel);
  }

  protected get stageWidth(): number {
    return stageSize.width;
  }
  protected get stageHeight(): number {
    return stageSize.height;
  }
}
