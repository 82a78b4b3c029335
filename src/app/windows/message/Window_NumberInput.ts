/** Lets the player set a number digit by digit and stores it in a game variable. */
import { darkPanel } from '../../../engine/controls/sheets';
import { DataController } from '../../../state/DataController';
import { GameDataManager } from '../../../state/GameDataManager';
import { Input } from '../../input/Input';
import { TouchInput } from '../../input/TouchInput';
import { loadSystem } from '../../resources/addresses';
import { SoundManager } from '../../sound/SoundManager';
import { Window_Selectable } from '../list/Window_Selectable';
import { Sprite_Button } from '../Sprite_Button';
import type { MessageOwner } from './MessageOwner';

/** Positions of the buttons in their sheet: digit down, digit up, confirm. */
const BUTTONS = [
  { x: 48, width: 48, click: 'onButtonDown' },
  { x: 96, width: 48, click: 'onButtonUp' },
  { x: 192, width: 96, click: 'onButtonOk' },
] as const;
const BUTTON_HEIGHT = 48;
const BUTTON_GAP = 16;
const EDGE_GAP = 8;

export class Window_NumberInput extends Window_Selectable {
  private _messageWindow!: MessageOwner;
  private _number = 0;
  private _maxDigits = 1;
  private _buttons: Sprite_Button[] = [];

  initMessageWindow(messageWindow: MessageOwner): this {
    this._messageWindow = messageWindow;
    return this;
  }

  override init(): this {
    super.init();
    this._number = 0;
    this._maxDigits = 1;
    this.openness = 0;
    this.layPanel(darkPanel().at({ left: 0, right: 0, top: 0, bottom: 0 }));
    this.createButtons();
    this.deactivate();
    return this;
  }

  start(): void {
    const request = GameDataManager.gameMessage;
    this._maxDigits = request.numInputMaxDigits();
    const value = Number(GameDataManager.gameVariables.value(request.numInputVariableId())) || 0;
    this._number = Math.floor(value).clamp(0, 10 ** this._maxDigits - 1);
    this.updatePlacement();
    this.placeButtons();
    this.updateButtonsVisiblity();
    this.createContents();
    this.refresh();
    this.open();
    this.activate();
    this.select(0);
  }

  private get isBelowMessage(): boolean {
    return this._messageWindow.y < this.stageHeight / 2;
  }

  updatePlacement(): void {
    const width = this.windowWidth();
    const height = this.windowHeight();
    const owner = this._messageWindow;
    const y = this.isBelowMessage ? owner.y + owner.height + EDGE_GAP : owner.y - height - EDGE_GAP;
    this.move((this.stageWidth - width) / 2, y, width, height);
  }

  windowWidth(): number {
    return this.maxCols() * this.itemWidth() + this.padding * 2;
  }
  windowHeight(): number {
    return this.fittingHeight(1);
  }
  override maxCols(): number {
    return this._maxDigits;
  }
  override maxItems(): number {
    return this._maxDigits;
  }
  override spacing(): number {
    return 0;
  }
  override standardFontSize(): number {
    return 40;
  }
  override itemWidth(): number {
    return 32;
  }

  createButtons(): void {
    this._buttons = BUTTONS.map(({ x, width, click }) => {
      const button = this.addChild(new Sprite_Button());
      button.showSheet(loadSystem('ButtonSet'));
      button.setColdFrame(x, 0, width, BUTTON_HEIGHT);
      button.setHotFrame(x, BUTTON_HEIGHT, width, BUTTON_HEIGHT);
      button.updateFrame();
      // After confirming, the window is still visible for a moment. A second tap must not end the next message.
      button.setClickHandler(() => {
        if (this.active) this[click]();
      });
      button.visible = false;
      return button;
    });
  }

  placeButtons(): void {
    const total = this._buttons.reduce((sum, { width }) => sum + width + BUTTON_GAP, -BUTTON_GAP);
    let x = (this.width - total) / 2;
    for (const button of this._buttons) {
      button.place(x, this.buttonY());
      x += button.width + BUTTON_GAP;
    }
  }

  buttonY(): number {
    return this.isBelowMessage ? this.height + EDGE_GAP : -BUTTON_HEIGHT - EDGE_GAP;
  }

  /** Shows the buttons if the player uses a pointer. With a gamepad they are not needed. */
  updateButtonsVisiblity(): void {
    if (Input.date > TouchInput.date) this.hideButtons();
    else this.showButtons();
  }
  showButtons(): void {
    for (const button of this._buttons) button.visible = true;
  }
  hideButtons(): void {
    for (const button of this._buttons) button.visible = false;
  }

  override update(): void {
    super.update();
    this.processDigitChange();
  }

  processDigitChange(): void {
    if (!this.isOpenAndActive()) return;
    if (Input.isRepeated('up')) this.changeDigit(true);
    else if (Input.isRepeated('down')) this.changeDigit(false);
  }

  /** Changes the current digit without affecting the others. */
  changeDigit(up: boolean): void {
    const placeValue = 10 ** (this._maxDigits - 1 - this.index());
    const digit = Math.floor(this._number / placeValue) % 10;
    this._number += (((digit + (up ? 1 : 9)) % 10) - digit) * placeValue;
    this.refresh();
    SoundManager.playCursor();
  }

  override isTouchOkEnabled(): boolean {
    return false;
  }
  override isOkEnabled(): boolean {
    return true;
  }
  override isCancelEnabled(): boolean {
    return false;
  }
  override isOkTriggered(): boolean {
    return Input.isTriggered('ok');
  }

  override processOk(): void {
    SoundManager.playOk();
    DataController.setVariablesValue(GameDataManager.gameMessage.numInputVariableId(), this._number);
    this._messageWindow.terminateMessage();
    this.updateInputData();
    this.deactivate();
    this.close();
  }

  override drawItem(index: number): void {
    const { x, y, width } = this.itemRect(index);
    this.resetTextColor();
    this.drawText(this._number.padZero(this._maxDigits).charAt(index), x, y, width, 'center');
  }

  onButtonUp(): void {
    this.changeDigit(true);
  }
  onButtonDown(): void {
    this.changeDigit(false);
  }
  onButtonOk(): void {
    this.processOk();
    this.hideButtons();
  }
}
