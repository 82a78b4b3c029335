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
  it('shows queued texts one after the other, each for a second and in its colour', () => {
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

  it('is cut short by another call, whose text follows when the first one’s time is over', () => {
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

  it('never loses the callback that another call replaces', () => {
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

  it('stays without a show time until it is tapped, and then shows what has waited', () => {
    layer.displayTips('矿场失守', '#ffffff', null, 0);
    advance(60_000, 10);
    layer.pushContent('后面的话');
    pointer.tap(10, 10);
    expect(shown()).toBe('后面的话');
  });

  it('goes with a tap, which reaches nothing beneath it', () => {
    const press = vi.fn();
    const button = root.addChild(new DisplayNode().at({ width: 1920, height: 1080 }).onClick(null, press));
    layer.displayTips('甲');
    pointer.tap(960, 10);
    button.destroy();
    expect([press.mock.calls.length, layer.isBusy()]).toEqual([0, false]);
  });

  it('says nothing where the server gave no reason', () => {
    toast(undefined);
    expect(layer.isBusy()).toBe(false);
  });

  it('can be read by dragging when it is long, and the next one begins at its top', () => {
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
  it('stands over a running toast and leaves only through its buttons', () => {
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

  it('makes way at once for what its answer says', () => {
    layer.displayTips('甲');
    layer.showConfirmDialog('出征吗？', () => layer.displayTips('乙'));
    press('Button_321');
    expect(shown()).toBe('乙');
  });

  it('goes with its log-in, and takes along all that waits behind it', () => {
    const answered = vi.fn();
    layer.displayTips('甲', '#ffffff', null);
    layer.pushContent('乙');
    layer.showConfirmDialog('出征吗？', answered, answered);
    layer.displayTips('丙', '#ffffff', answered);
    endLogin();
    advance(5000);
    expect([layer.isIdle(), answered.mock.calls.length]).toEqual([true, 0]);
  });

  it('keeps a question that the answer to another one asks', () => {
    layer.showConfirmDialog('一', () => layer.showDetermineDialog('二'));
    press('Button_321');
    expect(question()).toBe('二');
    press('Button_Determine');
    expect(layer.isBusy()).toBe(false);
  });
});
