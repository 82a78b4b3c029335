/** A window with texts: what all windows of the map mode share. */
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
  /** Room for a line of a text with colours. */
  richTextWidth = 800;
  private hasPaper = false;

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

  /** Lays a paper panel under the window, which is written on in ink as long as it shows. */
  protected layPaper(paper: DisplayNode): void {
    this._windowFrameSprite.addChild(paper);
    this.hasPaper = true;
  }
  get onPaper(): boolean {
    return this.hasPaper && this.opacity > 0;
  }

  protected get stageWidth(): number {
    return stageSize.width;
  }
  protected get stageHeight(): number {
    return stageSize.height;
  }
}
