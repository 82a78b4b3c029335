import { expect, it, vi } from 'vitest';
import { DisplayNode } from '../../engine/display/DisplayNode';
import { stage } from '../../engine/display/stage';
import { setErrorHandler } from '../../engine/host/report';
import { pointer } from '../../engine/input/pointer';
import { loader } from '../../engine/loader/loader';
import { advance, useTestClock } from '../../engine/testing';
import { Image } from '../../engine/widgets/Image';
import { services } from '../../services';
import { endLogin } from '../../state/login';
import { closeScreens, showBeneathScreens, showScreen, whenNoScreen } from './openScreens';

it('closes every screen once, the topmost first, and nothing else', () => {
  const closed: string[] = [];
  setErrorHandler(() => {});
  const show = (name: string, close = () => {}) => {
    const screen = new DisplayNode();
    return showScreen(screen, () => {
      closed.push(name);
      close();
      screen.destroy();
    });
  };
  const bar = stage.addChild(new DisplayNode());
  const roster = show('roster');
  show('hero');
  show('broken', () => {
    throw new Error('no player');
  });
  const late = showBeneathScreens(new DisplayNode());
  expect(stage.children.indexOf(late)).toBe(stage.children.indexOf(roster) - 1);
  // Closing the shop also closes the screen beneath it.
  const shop = show('shop');
  show('purchase', () => shop.destroy());
  closeScreens();
  expect([closed, bar.parent, roster.parent]).toEqual([['purchase', 'broken', 'hero', 'roster'], stage, null]);
});

it('delays a late battle until all screens are closed, and drops it after the log-in', () => {
  const stopClock = useTestClock();
  stage.removeChildren();
  const begins = vi.fn();
  const read = () => {
    const page = showScreen(new DisplayNode(), () => {});
    whenNoScreen(begins);
    advance(1000);
    return page;
  };
  const first = read();
  expect(begins).not.toHaveBeenCalled();
  first.destroy();
  advance(1000);
  expect(begins).toHaveBeenCalledOnce();
  const second = read();
  endLogin();
  second.destroy();
  advance(1000);
  expect(begins).toHaveBeenCalledOnce();
  stopClock();
});

it('shows a page when its pictures have loaded or after some time; before, it ignores presses and tells who waits', () => {
  const stopClock = useTestClock();
  const answers: (() => void)[] = [];
  vi.spyOn(loader, 'withImage').mockImplementation((_, done) => void answers.push(() => done(null)));
  const sign = { ShowWaitting: vi.fn(), HideWaitting: vi.fn() };
  Object.assign(services, { WaittingLayer: { getInstance: () => sign } });
  const open = () => showScreen(new DisplayNode().addChildren(new Image(`scene${answers.length}.png`)), () => {});
  const [soon, never] = [open(), open()];
  const seen = () => [soon.alpha, never.alpha];
  const buy = vi.fn();
  never.addChild(new DisplayNode()).setSize(99, 99).onClick(null, buy);
  advance(100);
  pointer.tap(9, 9);
  expect(buy).not.toHaveBeenCalled();
  const first = seen();
  answers[0]!();
  advance(100);
  const second = seen();
  advance(1000);
  expect([sign.ShowWaitting.mock.calls.length, sign.HideWaitting.mock.calls.length]).toEqual([1, 0]);
  advance(2000);
  expect(sign.HideWaitting).toHaveBeenCalledOnce();
  expect([first, second, seen()]).toEqual([
    [0, 0],
    [1, 0],
    [1, 1],
  ]);
  pointer.tap(9, 9);
  expect(buy).toHaveBeenCalledOnce();
  stopClock();
});

it('ignores the second half of a double tap', () => {
  const stopClock = useTestClock();
  const [buy, leave] = [vi.fn(), vi.fn()];
  const question = new DisplayNode();
  question.addChildren(
    new DisplayNode().setSize(99, 99).onClick(null, buy),
    new DisplayNode().at({ x: 200, width: 99, height: 99 }).onClick(null, leave),
  );
  const price = stage.addChild(new DisplayNode()).setSize(99, 99);
  price.onClick(null, () => showScreen(question, () => {}));
  const thumb = vi.spyOn(pointer, 'thumb', 'get').mockReturnValue(40);
  for (const at of [20, 25]) {
    pointer.tap(at, at);
    advance(100);
  }
  pointer.tap(220, 20);
  expect([buy.mock.calls.length, leave.mock.calls.length]).toEqual([0, 1]);
  advance(300);
  pointer.tap(220, 20);
  pointer.tap(25, 25);
  expect([buy.mock.calls.length, leave.mock.calls.length]).toEqual([1, 2]);
  thumb.mockRestore();
  stopClock();
});
