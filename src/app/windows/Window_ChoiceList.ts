/** The choices under or over a message. */
import { loader } from '../../engine/loader/loader';
import type { Texture } from '../../engine/Texture';
import { GameDataManager } from '../../state/GameDataManager';
import { Input } from '../input/Input';
import { loadSystem } from '../resources/addresses';
import { GameSprite } from '../scene/GameSprite';
import type { MessageOwner } from './MessageOwner';
import { Window_Command } from './Window_Command';

/** Size of the picture behind the choices. */
const BACK = { width: 323, height: 298 };
const NARROWEST = 96;
const FONT_SIZE = 45;

const message = () => GameDataManager.getGameMessage();

export class Window_ChoiceList extends Window_Command {
  private _messageWindow!: MessageOwner;
  private _backSprite!: GameSprite;
  private _background = 0;

  initMessageWindow(messageWindow: MessageOwner): this {
    this._messageWindow = messageWindow;
    return this;
  }

  override init(): this {
    super.init();
    this.openness = 0;
    this.deactivate();
    this.createBackSprite();
    return this;
  }

  createBackSprite(): void {
    this._backSprite = new GameSprite();
    const sprite = this._backSprite;
    loader.withImage(loadSystem('messageSelected'), (picture: Texture | null) => {
      if (!sprite.destroyed) sprite.graphics.drawImage(picture, 0, 0, BACK.width, BACK.height);
    });
    this.resetBGSize();
  }

  resetBGSize(): void {
    this._backSprite.scale(this.windowWidth() / BACK.width, this.windowHeight() / BACK.height);
  }

  override standardFontSize(): number {
    return FONT_SIZE;
  }

  start(): void {
    this.updatePlacement();
    this.updateBackground();
    this.resetBGSize();
    this.addChildToBack(this._backSprite);
    this.refresh();
    this.selectDefault();
    this.open();
    this.activate();
  }

  selectDefault(): void {
    // The markers come first, so that the selection places them.
    this.CreateNoSelectState();
    this.select(message().choiceDefaultType());
  }

  updatePlacement(): void {
    const width = this.windowWidth();
    const height = this.windowHeight();
    const across = [0, (this.stageWidth - width) / 2, this.stageWidth - width - 20];
    const owner = this._messageWindow;
    const below = owner.y >= this.stageHeight / 2;
    const y = below ? owner.y - height + 90 : owner.y + owner.height + 20;
    this.move(across[message().choicePositionType()] ?? this.x, y, width, height);
  }

  updateBackground(): void {
    this._background = message().choiceBackground();
    this.setBackgroundType(this._background);
  }

  override windowWidth(): number {
    return Math.min(this.maxChoiceWidth() + this.padding * 2, this.stageWidth);
  }

  override numVisibleRows(): number {
    const owner = this._messageWindow;
    const middle = this.stageHeight / 2;
    const straddles = owner.y < middle && owner.y + owner.height > middle;
    return Math.min(message().choices().length, straddles ? 4 : 8);
  }

  maxChoiceWidth(): number {
    const widths = message()
      .choices()
      .map((text, index) => this.textWidthEx(text, index) + this.textPadding() * 2);
    return Math.max(NARROWEST, ...widths);
  }

  /** Measured by drawing; the refresh that follows wipes it. */
  textWidthEx(text: string, index: number): number {
    return this.drawTextEx(text, 0, (this.height / Math.max(this.numVisibleRows(), 1)) * index, 'KaiTi', FONT_SIZE);
  }

  override contentsHeight(): number {
    return this.maxItems() * this.itemHeight();
  }

  override makeCommandList(): void {
    for (const text of message().choices()) this.addCommand(text, 'choice');
  }

  override drawItem(index: number): void {
    const { x, y } = this.itemRectForText(index);
    this.drawTextEx(this.commandName(index), x, y, 'cukai', FONT_SIZE);
  }

  override isCancelEnabled(): boolean {
    return message().choiceCancelType() !== -1;
  }

  override isOkTriggered(): boolean {
    return Input.isTriggered('ok');
  }

  override callOkHandler(): void {
    this.finish(this.index());
  }

  override callCancelHandler(): void {
    this.finish(message().choiceCancelType());
  }

  private finish(choice: number): void {
    message().onChoice(choice);
    this._messageWindow.terminateMessage();
    this.close();
  }
}
