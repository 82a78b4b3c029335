/** The choices under or over a message. */
import { RichText } from '../../../engine/text/RichText';
import { slip } from '../../../engine/theme/sheets';
import { theme } from '../../../engine/theme/theme';
import { GameDataManager } from '../../../state/GameDataManager';
import { Input } from '../../input/Input';
import { Window_Command } from '../list/Window_Command';
import type { MessageOwner } from './MessageOwner';

const NARROWEST = 96;
const FONT_SIZE = 45;

const message = () => GameDataManager.getGameMessage();

export class Window_ChoiceList extends Window_Command {
  private _messageWindow!: MessageOwner;
  private _background = 0;
  private readonly ruler = this.line('');

  initMessageWindow(messageWindow: MessageOwner): this {
    this._messageWindow = messageWindow;
    return this;
  }

  override init(): this {
    super.init();
    this.openness = 0;
    this.deactivate();
    this.layPaper(slip().at({ left: 0, right: 0, top: 0, bottom: 0 }));
    return this;
  }

  override standardFontSize(): number {
    return FONT_SIZE;
  }

  start(): void {
    this.updatePlacement();
    this.updateBackground();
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
    const owner = this._messageWindow;
    const across = [owner.panelLeft, (this.stageWidth - width) / 2, this.stageWidth - owner.panelLeft - width];
    const above = owner.y >= this.stageHeight / 2;
    const y = above ? owner.y - height : owner.y + owner.height;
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
      .map((text) => this.textWidthEx(text) + this.textPadding() * 2);
    return Math.max(NARROWEST, ...widths);
  }

  textWidthEx(text: string): number {
    this.ruler.text = this.markupOf(text);
    return Math.ceil(this.ruler.textWidth);
  }

  override contentsHeight(): number {
    return this.maxItems() * this.itemHeight();
  }

  override makeCommandList(): void {
    for (const text of message().choices()) this.addCommand(text, 'choice');
  }

  override drawItem(index: number): void {
    const { x, y } = this.itemRectForText(index);
    const line = this.line(this.markupOf(this.commandName(index)));
    this.rows.addChild(line.place(x, y + (this.itemHeight() - line.textHeight) / 2));
  }

  /** The markers tell which one is chosen. */
  override _refreshCursor(): void {}

  private markupOf(text: string): string {
    return this.getRichText(this.convertEscapeCharacters(text), FONT_SIZE, this.onPaper);
  }

  private line(text: string): RichText {
    return new RichText({ text, font: theme.font.strong, fontSize: FONT_SIZE });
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
