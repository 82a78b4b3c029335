/** The choices above or below a message. */

import { darkPanel } from '../../../engine/controls/sheets';
import { RichText } from '../../../engine/text/RichText';
import { theme } from '../../../engine/theme/theme';
import { showPart } from '../../../engine/widgets/pictures';
import { GameDataManager } from '../../../state/GameDataManager';
import { Input } from '../../input/Input';
import { Window_Command } from '../list/Window_Command';
import { answerMark } from './answerMark';
import type { MessageOwner } from './MessageOwner';

const NARROWEST = 96;
const FONT_SIZE = 45;
/** Height of a row, large enough for a thumb. With many choices, `CLOSE_ROW` is used. */
const ROW = 100;
const CLOSE_ROW = 72;
/** Largest number of choices with high rows, and of visible rows when they are close. */
const FIT = { belowMiddle: { wide: 3, close: 4 }, usually: { wide: 6, close: 8 } };

/** Space around the rows. */
const AROUND = 26;
/** Space on both sides of a text. The seal covers a part of it. */
const BESIDE = 36;
/** Width of the part of the seal that covers the answer. The rest lies on the frame. */
const ON_ANSWER = 16;

export class Window_ChoiceList extends Window_Command {
  private _messageWindow!: MessageOwner;
  private _background = 0;
  private readonly ruler = this.line('');
  private readonly mark = answerMark().at({ visible: false });

  initMessageWindow(messageWindow: MessageOwner): this {
    this._messageWindow = messageWindow;
    return this;
  }

  override init(): this {
    super.init();
    this.openness = 0;
    this.deactivate();
    this.layPanel(darkPanel().at({ left: 0, right: 0, top: 0, bottom: 0 }));
    this.addChild(this.mark);
    return this;
  }

  override standardFontSize(): number {
    return FONT_SIZE;
  }
  override lineHeight(): number {
    return GameDataManager.gameMessage.choices().length > this.fitting().wide ? CLOSE_ROW : ROW;
  }
  override standardPadding(): number {
    return AROUND;
  }
  override textPadding(): number {
    return BESIDE;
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
    // The markers must exist before the selection positions them.
    this.CreateNoSelectState();
    this.select(GameDataManager.gameMessage.choiceDefaultType());
  }

  updatePlacement(): void {
    const width = this.windowWidth();
    const height = this.windowHeight();
    const owner = this._messageWindow;
    const leftEdges = [owner.panelLeft, (this.stageWidth - width) / 2, this.stageWidth - owner.panelLeft - width];
    const isAbove = owner.y >= this.stageHeight / 2;
    const y = isAbove ? owner.y - height : owner.y + owner.height;
    this.move(leftEdges[GameDataManager.gameMessage.choicePositionType()] ?? this.x, y, width, height);
  }

  updateBackground(): void {
    this._background = GameDataManager.gameMessage.choiceBackground();
    this.setBackgroundType(this._background);
  }

  override windowWidth(): number {
    return Math.min(this.maxChoiceWidth() + this.padding * 2, this.stageWidth);
  }

  override numVisibleRows(): number {
    return Math.min(GameDataManager.gameMessage.choices().length, this.fitting().close);
  }

  /** The numbers of rows that fit. A message across the middle of the stage leaves little space below. */
  private fitting() {
    const { y, height } = this._messageWindow;
    const middle = this.stageHeight / 2;
    return y < middle && y + height > middle ? FIT.belowMiddle : FIT.usually;
  }

  maxChoiceWidth(): number {
    const widths = GameDataManager.gameMessage.choices().map((text) => this.textWidthEx(text) + this.textPadding() * 2);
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
    for (const text of GameDataManager.gameMessage.choices()) this.addCommand(text, 'choice');
  }

  override drawItem(index: number): void {
    const { x, y } = this.itemRectForText(index);
    const line = this.line(this.markupOf(this.commandName(index)));
    this.rows.addChild(line.place(x, y + (this.itemHeight() - line.textHeight) / 2));
  }

  /** Does nothing: the markers show the selected answer. */
  override _refreshCursor(): void {}

  /** Colours the selected answer red. The next tap on it gives that answer. */
  override placeMarkers(): void {
    super.placeMarkers();
    if (this._selectState) this._selectState.visible = false;
    this._noSelectStates.forEach((marker, index) => {
      const isChosen = index === this.index();
      showPart(marker, isChosen ? 'primaryPlain' : 'buttonPlain').alpha = 1;
    });
    const selectedMarker = this._noSelectStates[this.index()];
    this.mark.visible = !!selectedMarker?.visible;
    if (selectedMarker)
      this.mark.place(
        this.width - this.padding - ON_ANSWER,
        selectedMarker.y + (selectedMarker.height - this.mark.height) / 2,
      );
  }

  private markupOf(text: string): string {
    return this.getRichText(this.convertEscapeCharacters(text), FONT_SIZE);
  }

  private line(text: string): RichText {
    return new RichText({ text, font: theme.font.strong, fontSize: FONT_SIZE });
  }

  override isCancelEnabled(): boolean {
    return GameDataManager.gameMessage.choiceCancelType() !== -1;
  }

  override isOkTriggered(): boolean {
    return Input.isTriggered('ok');
  }

  override callOkHandler(): void {
    this.finish(this.index());
  }

  override callCancelHandler(): void {
    this.finish(GameDataManager.gameMessage.choiceCancelType());
  }

  private finish(choice: number): void {
    GameDataManager.gameMessage.onChoice(choice);
    this._messageWindow.terminateMessage();
    this.close();
  }
}
