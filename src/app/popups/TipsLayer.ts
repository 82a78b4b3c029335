/** The layer for short messages and questions, in front of everything else. Map events wait while it is busy. */
import { returnToPool, takeFromPool } from '../../engine/base/pool';
import { stage } from '../../engine/display/stage';
import { host } from '../../engine/host/host';
import type { PressEvent } from '../../engine/input/PressEvent';
import { sound } from '../../engine/sound';
import { requestFrame } from '../../engine/time/frames';
import type { Button } from '../../engine/widgets/Button';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { lasting, onLoginEnd } from '../../state/login';
import { TouchInput } from '../input/TouchInput';
import { BaseLayer } from '../screens/BaseLayer';
import { guardFromDoubleTap } from '../screens/whenPainted';
import { playChoice } from '../sound/playChoice';
import { UtilsFunction } from '../util/UtilsFunction';
import { UI_TipsUI } from './layouts/UI_TipsUI';

type Callback = (() => void) | null | undefined;
type DisplayCall = [content: string, color: string, callback: Callback, showTime: number];

const POOL_SIGN = 'TipsLayer';
const USUAL_TIME = 1000;
const WHITE = '#ffffff';
/** Colour of losses in lists of changes. */
export const LOSS = '#e6e6fa';
const TOAST = 0;
const DIALOG = 1;
const BUTTON_TEXTS = 103;

export class TipsLayer extends BaseLayer {
  static readonly getInstance = lasting(() => stage.addChild(new TipsLayer().at({ visible: false, zOrder: 1000 })));

  static {
    onLoginEnd(() => TipsLayer.getInstance.now()?.forget());
  }

  private _textContent: { content: string; color: string }[] = [];
  private _isBusy = false;
  private _interval = USUAL_TIME;
  private _callback: Callback = null;
  private _node: UI_TipsUI | null = null;
  private panel = -1;
  /** Number of the current message. Timers and buttons of an earlier one compare it and do nothing. */
  private showing = 0;
  /** Running timers of toasts, including toasts that have already closed. */
  private timers = 0;
  /** Calls that wait until the current dialog has closed. */
  private readonly postponed: DisplayCall[] = [];

  constructor() {
    super();
    // A tap on a message is meant for it alone. On the stage it would also end the lesson that points beneath it.
    this.on('click', this, (event: PressEvent) => event.stopPropagation());
  }

  isBusy(): boolean {
    return this._isBusy;
  }

  /** True when nothing is shown and nothing is waiting. */
  isIdle(): boolean {
    return !this._isBusy && !this._textContent.length && !this.postponed.length;
  }

  /** Shows one panel of the layout. */
  showTips(index: number): void {
    this.putNodeAway();
    const node = takeFromPool(POOL_SIGN, UI_TipsUI);
    if (index === DIALOG) node.Panel_1.onClick(null);
    else node.Panel_1.onClick(this, this.hideTips);
    node.showPanel(index);
    this._node = this.addChild(node);
    this.panel = index;
    this.showing += 1;
    // Moves the layer in front of everything that was added to the stage since it last showed something.
    stage.addChild(this);
    this.visible = true;
    this._isBusy = true;
    TouchInput.clear();
  }

  hideTips(): void {
    this.visible = false;
    this._isBusy = false;
    this.panel = -1;
    this.putNodeAway();
    if (this._callback) {
      this.runCallback();
      TouchInput.clear();
    }
    this.showNext();
  }

  /** Adds a text to the queue; `displayTips` shows it. */
  pushContent(content: string, color = WHITE): void {
    this._textContent.push({ content, color });
  }

  /**
   * Adds a text to the queue and shows the next one. The layer has only one display time and one callback: a new call
   * closes the current toast, and the replaced callback runs at once. While a dialog is open, the whole call waits.
   */
  displayTips(content = '', color = WHITE, callback: Callback = null, showTime = USUAL_TIME): void {
    if (this.panel === DIALOG) {
      this.postponed.push([content, color, callback, showTime]);
      return;
    }
    if (content !== '') this.pushContent(content, color);
    this.runCallback();
    this._interval = showTime;
    this._callback = callback;
    const next = this._isBusy ? undefined : this._textContent.shift();
    if (next) this.updateTips(next.content, next.color);
    else this.hideTips();
  }

  updateTips(content: string, color: string): void {
    console.log(content);
    this.showTips(TOAST);
    const text = this._node!.Text_tips;
    text.offAll();
    text.on('mousedown', UtilsFunction, UtilsFunction.startScrollText, text);
    this._node!.writeToast(content, color);
    if (this._interval) this.startTimer(this._interval);
  }

  showConfirmDialog(
    content: string,
    callbackYes: Callback = null,
    callbackNo: Callback = null,
    yesText = Functions.getMultilingualString(BUTTON_TEXTS, 1, '确定'),
    noText = Functions.getMultilingualString(BUTTON_TEXTS, 2, '取消'),
  ): void {
    playChoice();
    const node = this.showDialog(content, false);
    node.Button_321.label = yesText;
    node.Button_123.label = noText;
    onPress(node.Button_321, () => this.confirmDialogClickYes(callbackYes));
    onPress(node.Button_123, () => this.confirmDialogClickNo(callbackNo));
  }

  confirmDialogClickYes(callback?: Callback): void {
    this.answer(GameDataManager.$SND_FILE_CHOICE, callback);
  }

  confirmDialogClickNo(callback?: Callback): void {
    this.answer(GameDataManager.$SND_FILE_CANCEL, callback);
  }

  showDetermineDialog(content: string, callbackDet: Callback = null): void {
    const node = this.showDialog(content, true);
    onPress(node.Button_Determine, () => this.determineDialogClick(callbackDet));
  }

  determineDialogClick(callback?: Callback): void {
    this.answer(GameDataManager.$SND_FILE_CANCEL, callback);
  }

  /** Lets the player close the current panel only by its buttons, not by tapping beside it. */
  removePanelClick(): void {
    this._node?.Panel_1.onClick(null);
  }

  /** Drops all messages when a player logs out. */
  private forget(): void {
    this._textContent = [];
    this.postponed.length = 0;
    this._callback = null;
    if (this._isBusy) this.hideTips();
  }

  private showDialog(content: string, hasOneButton: boolean): UI_TipsUI {
    this.showTips(DIALOG);
    const node = this._node!;
    guardFromDoubleTap(node);
    node.Text_tipsWithConfirm.text = content;
    node.Button_Determine.visible = hasOneButton;
    node.Button_321.visible = !hasOneButton;
    node.Button_123.visible = !hasOneButton;
    return node;
  }

  /** Runs the callback while the dialog is still open. If the callback opens another dialog, that one stays. */
  private answer(soundFile: string, callback: Callback): void {
    sound.playSound(soundFile);
    const dialog = this.showing;
    callback?.();
    if (this.showing === dialog && this._isBusy) this.hideTips();
  }

  private runCallback(): void {
    const callback = this._callback;
    this._callback = null;
    callback?.();
  }

  /**
   * Closes a toast after `ms`. If no frame has been drawn by then, as on a slow machine or a hidden page, the time
   * starts again.
   */
  private startTimer(ms: number): void {
    const toast = this.showing;
    let wasDrawn = false;
    requestFrame(() => {
      wasDrawn = true;
    });
    this.timers += 1;
    host.after(ms, () => {
      this.timers -= 1;
      if (!this._isBusy || this.showing !== toast) this.showNext();
      else if (wasDrawn) this.hideTips();
      else this.startTimer(ms);
    });
  }

  /**
   * Continues with the next waiting text when all toast timers have ended, or with the next waiting call when its
   * dialog has closed.
   */
  private showNext(): void {
    if (this._isBusy) return;
    if (!this._textContent.length) {
      const call = this.postponed.shift();
      if (call) this.displayTips(...call);
    } else if (this.timers === 0) this.displayTips();
  }

  private putNodeAway(): void {
    if (!this._node) return;
    this._node.removeSelf();
    const { Button_321, Button_123, Button_Determine } = this._node;
    for (const button of [Button_321, Button_123, Button_Determine]) button.onClick(null);
    returnToPool(POOL_SIGN, this._node);
    this._node = null;
  }
}

/**
 * Handles a press and stops it there. Otherwise it would reach the layout, which may show the next toast by then, and
 * close that.
 */
function onPress(button: Button, action: () => void): void {
  button.onClick(button, (event: PressEvent) => {
    event.stopPropagation();
    action();
  });
}

declare module '../../services' {
  interface Services {
    TipsLayer: typeof TipsLayer;
  }
}
services.TipsLayer = TipsLayer;
