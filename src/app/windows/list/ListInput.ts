/** Controls a list by gamepad, wheel and touch, and runs the handler of the chosen item. */
import { Input } from '../../input/Input';
import { TouchInput } from '../../input/TouchInput';
import { SoundManager } from '../../sound/SoundManager';
import type { Window_Selectable } from './Window_Selectable';

const WHEEL_THRESHOLD = 20;
/** Steps after which a pointer that is held above or below the list moves the selection. */
const DRAG_STEPS = 10;

export const ListInput = {
  processCursorMove(): void {
    if (!this.isCursorMovable()) return;
    const oldIndex = this._index;
    if (Input.isRepeated('down')) this.cursorDown(Input.isTriggered('down'));
    if (Input.isRepeated('up')) this.cursorUp(Input.isTriggered('up'));
    if (Input.isRepeated('right')) this.cursorRight(Input.isTriggered('right'));
    if (Input.isRepeated('left')) this.cursorLeft(Input.isTriggered('left'));
    if (!this.isHandled('pagedown') && Input.isTriggered('pagedown')) this.cursorPagedown();
    if (!this.isHandled('pageup') && Input.isTriggered('pageup')) this.cursorPageup();
    if (this._index !== oldIndex) SoundManager.playCursor();
  },

  processHandling(): void {
    if (!this.isOpenAndActive()) return;
    if (this.isOkEnabled() && this.isOkTriggered()) this.processOk();
    else if (this.isCancelEnabled() && this.isCancelTriggered()) this.processCancel();
    else if (this.isHandled('pagedown') && Input.isTriggered('pagedown')) this.processPagedown();
    else if (this.isHandled('pageup') && Input.isTriggered('pageup')) this.processPageup();
  },

  processWheel(): void {
    if (!this.isOpenAndActive()) return;
    if (TouchInput.wheelY >= WHEEL_THRESHOLD) this.scrollDown();
    if (TouchInput.wheelY <= -WHEEL_THRESHOLD) this.scrollUp();
  },

  processTouch(): void {
    if (!this.isOpenAndActive()) {
      this._touching = false;
      return;
    }
    if (TouchInput.isTriggered() && this.isTouchedInsideFrame()) {
      this._touching = true;
      this.onTouch(true);
    } else if (TouchInput.isCancelled() && this.isCancelEnabled()) this.processCancel();
    if (!this._touching) return;
    if (TouchInput.isPressed()) this.onTouch(false);
    else this._touching = false;
  },

  isTouchedInsideFrame(): boolean {
    const x = this.canvasToLocalX(TouchInput.x);
    const y = this.canvasToLocalY(TouchInput.y);
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  },

  /** A tap on an item selects it; a tap on the selected item confirms it. */
  onTouch(triggered: boolean): void {
    const oldIndex = this._index;
    const x = this.canvasToLocalX(TouchInput.x);
    const y = this.canvasToLocalY(TouchInput.y);
    const hit = this.hitTest(x, y);
    if (hit >= 0) {
      if (hit !== this._index) {
        if (this.isCursorMovable()) this.select(hit);
      } else if (triggered && this.isTouchOkEnabled()) this.processOk();
    } else if (this._stayCount >= DRAG_STEPS) {
      if (y < this.padding) this.cursorUp();
      else if (y >= this.height - this.padding) this.cursorDown();
    }
    if (this._index !== oldIndex) SoundManager.playCursor();
  },

  /** Index of the visible item at a point of the window, or -1. */
  hitTest(x: number, y: number): number {
    if (!this.isContentsArea(x, y)) return -1;
    const left = x - this.padding;
    const top = y - this.padding;
    for (let index = this.topIndex(); index < this.topIndex() + this.maxPageItems(); index++) {
      if (index >= this.maxItems()) break;
      const rect = this.itemRect(index);
      if (left >= rect.x && top >= rect.y && left < rect.x + rect.width && top < rect.y + rect.height) return index;
    }
    return -1;
  },

  isContentsArea(x: number, y: number): boolean {
    const { padding } = this;
    return x >= padding && y >= padding && x < this.width - padding && y < this.height - padding;
  },

  setHandler(symbol: string, method: () => void): void {
    this._handlers[symbol] = method;
  },

  isHandled(symbol: string): boolean {
    return !!this._handlers[symbol];
  },

  callHandler(symbol: string): void {
    this._handlers[symbol]?.();
  },

  isOpenAndActive(): boolean {
    return this.isOpen() && this.active;
  },

  isCursorMovable(): boolean {
    return this.isOpenAndActive() && !this._cursorFixed && !this._cursorAll && this.maxItems() > 0;
  },

  isTouchOkEnabled(): boolean {
    return this.isOkEnabled();
  },

  isOkEnabled(): boolean {
    return this.isHandled('ok');
  },

  isCancelEnabled(): boolean {
    return this.isHandled('cancel');
  },

  isOkTriggered(): boolean {
    return Input.isRepeated('ok');
  },

  isCancelTriggered(): boolean {
    return Input.isRepeated('cancel');
  },

  isCurrentItemEnabled(): boolean {
    return true;
  },

  /** Deactivates the window before its handler runs. A handler that expects more input activates it again. */
  processOk(): void {
    if (!this.isCurrentItemEnabled()) {
      this.playBuzzerSound();
      return;
    }
    this.playOkSound();
    this.updateInputData();
    this.deactivate();
    this.callOkHandler();
  },

  processCancel(): void {
    SoundManager.playCancel();
    this.updateInputData();
    this.deactivate();
    this.callCancelHandler();
  },

  processPageup(): void {
    turnPage(this, 'pageup');
  },

  processPagedown(): void {
    turnPage(this, 'pagedown');
  },

  callOkHandler(): void {
    this.callHandler('ok');
  },

  callCancelHandler(): void {
    this.callHandler('cancel');
  },

  playOkSound(): void {
    SoundManager.playOk();
  },

  playBuzzerSound(): void {
    SoundManager.playBuzzer();
  },

  /** Uses up the presses of this step, so that no other window reacts to them. */
  updateInputData(): void {
    Input.update();
    TouchInput.update();
  },
} satisfies ThisType<Window_Selectable>;

function turnPage(window: Window_Selectable, symbol: string): void {
  SoundManager.playCursor();
  window.updateInputData();
  window.deactivate();
  window.callHandler(symbol);
}
