/** The one layer for short notices and for questions, above everything else. Map events wait while it is busy. */
import { recover, take } from '../../engine/base/pool';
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
  /** Number of the notice that shows, so that a timer or a button ends only its own. */
  private showing = 0;
  /** Toast timers that have not run out, also of toasts that are gone. */
  private timers = 0;
  /** Calls that came while a dialog was up. */
  private readonly postponed: DisplayCall[] = [];

  isBusy(): boolean {
    return this._isBusy;
  }

  /** True when nothing shows and nothing waits. */
  isIdle(): boolean {
    return !this._isBusy && !this._textContent.length && !this.postponed.length;
  }

  /** Shows one of the layout's panels alone. */
  showTips(index: number): void {
    this.putNodeAway();
    const node = take(POOL_SIGN, UI_TipsUI);
    if (index === DIALOG) node.Panel_1.onClick(null);
    else node.Panel_1.onClick(this, this.hideTips);
    node.showPanel(index);
    this._node = this.addChild(node);
    this.panel = index;
    this.showing += 1;
    // The layer moves above everything that has come onto the stage since, and the waiting layer above it.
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
    this.goOn();
  }

  /** Queues a line; `displayTips` starts the queue. */
  pushContent(content: string, color = WHITE): void {
    this._textContent.push({ content, color });
  }

  /**
   * Queues a text and shows the queue. There is one show time and one callback for the whole layer: a call cuts a showing
   * toast short, and the callback it replaces runs at once. While a dialog shows, the whole call waits for its end.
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

  /** Keeps this panel open: a tap beside it no longer closes it, until the next panel shows. */
  removePanelClick(): void {
    this._node?.Panel_1.onClick(null);
  }

  /** Drops the question and everything that waits behind it: they were meant for the last player alone. */
  private forget(): void {
    this._textContent = [];
    this.postponed.length = 0;
    this._callback = null;
    if (this._isBusy) this.hideTips();
  }

  private showDialog(content: string, single: boolean): UI_TipsUI {
    this.showTips(DIALOG);
    const node = this._node!;
    guardFromDoubleTap(node);
    node.Text_tipsWithConfirm.text = content;
    node.Button_Determine.visible = single;
    node.Button_321.visible = !single;
    node.Button_123.visible = !single;
    return node;
  }

  /** Runs the callback while the dialog is still up. If the callback opens another dialog, that one stays. */
  private answer(clip: string, callback: Callback): void {
    sound.playSound(clip);
    const answered = this.showing;
    callback?.();
    if (this.showing === answered && this._isBusy) this.hideTips();
  }

  private runCallback(): void {
    const callback = this._callback;
    this._callback = null;
    callback?.();
  }

  /**
   * Starts a toast's time. It starts anew if no frame has drawn the toast by then, on a slow machine or in a hidden
   * page.
   */
  private startTimer(ms: number): void {
    const toast = this.showing;
    let drawn = false;
    requestFrame(() => {
      drawn = true;
    });
    this.timers += 1;
    host.after(ms, () => {
      this.timers -= 1;
      if (!this._isBusy || this.showing !== toast) this.goOn();
      else if (drawn) this.hideTips();
      else this.startTimer(ms);
    });
  }

  /** Shows waiting texts when no earlier toast's time is left, and waiting calls as soon as their dialog has closed. */
  private goOn(): void {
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
    recover(POOL_SIGN, this._node);
    this._node = null;
  }
}

/** Acts on a press and ends it there: the same layout may show the next toast by then, which the tap would close. */
function onPress(button: Button, act: () => void): void {
  button.onClick(button, (event: PressEvent) => {
    event.stopPropagation();
    act();
  });
}

declare module '../../services' {
  interface Services {
    TipsLayer: typeof TipsLayer;
  }
}
services.TipsLayer = TipsLayer;
