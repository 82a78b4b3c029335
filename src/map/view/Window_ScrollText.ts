/** A text that scrolls up over the whole screen, for prologues and endings. */
import { Input } from '../../app/input/Input';
import { TouchInput } from '../../app/input/TouchInput';
import { Window_Base } from '../../app/windows/base/Window_Base';
import { rich } from '../../engine/controls/texts';
import { stageSize } from '../../engine/display/stageSize';
import { GameDataManager } from '../../state/GameDataManager';

const WIDTH = 1200;
const LETTER_SIZE = 40;
const FAST = 3;

export class Window_ScrollText extends Window_Base {
  private _text: string | null = null;
  private _allTextHeight = 0;
  private offset = 0;
  private readonly lines = this.addChild(
    rich('', { size: LETTER_SIZE, outline: 3, align: 'center', width: WIDTH, leading: 18 }),
  );

  constructor() {
    super();
    this.move(0, 0, stageSize.width, stageSize.height);
    this.opacity = 0;
    this.hide();
  }

  override update(): void {
    super.update();
    if (!GameDataManager.gameMessage.scrollMode()) return;
    if (this._text !== null) this.updateMessage();
    if (this._text === null && GameDataManager.gameMessage.hasText()) this.startMessage();
  }

  startMessage(): void {
    this._text = GameDataManager.gameMessage.allText();
    this.offset = 0;
    this.refresh();
    this.showBackgroundDimmer();
    this.show();
  }

  refresh(): void {
    this.lines.text = this.getRichText(this.convertEscapeCharacters(this._text ?? ''), LETTER_SIZE);
    this._allTextHeight = this.lines.textHeight;
    this.lines.place((stageSize.width - WIDTH) / 2, stageSize.height - this.offset);
  }

  /** Distance that the text scrolls until its last line has left the screen at the top. */
  textRoom(): number {
    return Math.max(this._allTextHeight, 1) + stageSize.height;
  }

  updateMessage(): void {
    this.offset += this.scrollSpeed();
    this.lines.y = stageSize.height - this.offset;
    if (this.offset >= this.textRoom()) this.terminateMessage();
  }

  scrollSpeed(): number {
    return (GameDataManager.gameMessage.scrollSpeed() / 2) * (this.isFastForward() ? FAST : 1);
  }

  isFastForward(): boolean {
    const isHeld = Input.isPressed('ok') || Input.isPressed('shift') || TouchInput.isPressed();
    return isHeld && !GameDataManager.gameMessage.scrollNoFast();
  }

  terminateMessage(): void {
    this._text = null;
    GameDataManager.gameMessage.clear();
    this.hide();
  }
}
