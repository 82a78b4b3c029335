import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { root } from '../../engine/display/stage';
import { pointer } from '../../engine/input/pointer';
import { advance, useTestClock } from '../../engine/testing';
import { endLogin } from '../../state/login';
import type { UI_TipsUI } from './layouts/UI_TipsUI';
import { TipsLayer } from './TipsLayer';
import { toast } from './toast';

const layer = TipsLayer.getInstance();
const layout = () => layer.getChildAt(0) as UI_TipsUI | undefined;
const shown = () => (layer.isBusy() && layout()?.image_bg.visible ? layout()!.Text_tips.text : '');
const question = () =>
  layer.isBusy() && layout()?.image_TipsWithConfirm.visible ? layout()!.Text_tipsWithConfirm.text : '';
const press = (button: 'Button_321' | 'Button_123' | 'Button_Determine') => {
  const { x, y } = layout()![button].localToStage(20, 20);
  pointer.tap(x, y);
};

let endClock: () => void;
beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  endClock = useTestClock();
});
afterEach(() => {
  for (let tries = 0; layer.isBusy() && tries < 5; tries++) layer.hideTips();
  advance(5000);
  endClock();
});

describe('toasts', () => {
  it('shows queued texts one after another, each for a second and in its colour', () => {
    layer.pushContent('甲', '#e6e6fa');
    layer.pushContent('乙');
    layer.displayTips();
    expect([shown(), layout()!.Text_tips.color]).toEqual(['甲', '#e6e6fa']);
    advance(990);
    expect(shown()).toBe('甲');
    advance(20);
    expect([shown(), layout()!.Text_tips.color]).toEqual(['乙', '#ffffff']);
    advance(1000);
    expect(layer.isBusy()).toBe(false);
  });

  it('ends at another call, whose text appears when the time of the first one is over', () => {
    const callback = vi.fn();
    layer.displayTips('甲');
    advance(400);
    layer.displayTips('乙', '#ffffff', callback);
    expect([shown(), callback.mock.calls.length]).toEqual(['', 1]);
    advance(620);
    expect(shown()).toBe('乙');
    advance(1000);
    expect([shown(), callback.mock.calls.length]).toEqual(['', 1]);
  });

  it('runs a callback that another call replaces', () => {
    const order: string[] = [];
    layer.displayTips('结算中...', '#ffffff', () => order.push('settled'), 1500);
    layer.removePanelClick();
    pointer.tap(10, 10);
    expect(order).toEqual([]);
    layer.displayTips('别的', '#ffffff', () => order.push('other'));
    expect(order).toEqual(['settled', 'other']);
    advance(5000);
    expect(order).toEqual(['settled', 'other']);
  });

  it('without a display time stays until it is tapped, then the waiting ones follow', () => {
    layer.displayTips('矿场失守', '#ffffff', null, 0);
    advance(60_000, 10);
    layer.pushContent('后面的话');
    pointer.tap(10, 10);
    expect(shown()).toBe('后面的话');
  });

  it('closes at a tap, which has no other effect', () => {
    const press = vi.fn();
    const button = root.addChild(new DisplayNode().at({ width: 1920, height: 1080 }).onClick(null, press));
    layer.displayTips('甲');
    pointer.tap(960, 10);
    button.destroy();
    expect([press.mock.calls.length, layer.isBusy()]).toEqual([0, false]);
  });

  it('is not shown if the server gave no reason', () => {
    toast(undefined);
    expect(layer.isBusy()).toBe(false);
  });

  it('can be scrolled if it is long, and the next one starts at its top', () => {
    const long = '矿场失守\n'.repeat(12);
    layer.displayTips(long, '#ffffff', null, 0);
    const text = layout()!.Text_tips;
    const { x, y } = text.localToStage(50, 90);
    pointer.down(x, y);
    pointer.move(x, y - 60);
    pointer.up(x, y - 60);
    expect([shown(), text.scrollY]).toEqual([long, 60]);
    pointer.tap(x, y);
    layer.displayTips(long);
    expect([shown(), layout()!.Text_tips.scrollY]).toEqual([long, 0]);
  });
});

describe('dialogs', () => {
  it('is in front of a running toast, and closes only by its buttons', () => {
    const yes = vi.fn();
    layer.displayTips('甲');
    layer.showConfirmDialog('出征吗？', yes);
    layer.displayTips('乙', '#ffffff', null, 500);
    advance(5000);
    pointer.tap(10, 10);
    expect(question()).toBe('出征吗？');
    press('Button_321');
    expect([yes.mock.calls.length, shown()]).toEqual([1, '乙']);
    advance(510);
    expect(layer.isBusy()).toBe(false);
  });

  it('closes before a text that its callback shows', () => {
    layer.displayTips('甲');
    layer.showConfirmDialog('出征吗？', () => layer.displayTips('乙'));
    press('Button_321');
    expect(shown()).toBe('乙');
  });

  it('is dropped at the end of the log-in, with everything that waits for it', () => {
    const answered = vi.fn();
    layer.displayTips('甲', '#ffffff', null);
    layer.pushContent('乙');
    layer.showConfirmDialog('出征吗？', answered, answered);
    layer.displayTips('丙', '#ffffff', answered);
    endLogin();
    advance(5000);
    expect([layer.isIdle(), answered.mock.calls.length]).toEqual([true, 0]);
  });

  it('stays open if it was opened by the answer to another one', () => {
    layer.showConfirmDialog('一', () => layer.showDetermineDialog('二'));
    press('Button_321');
    expect(question()).toBe('二');
    press('Button_Determine');
    expect(layer.isBusy()).toBe(false);
  });
});
