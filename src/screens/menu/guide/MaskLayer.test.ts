import { expect, it, vi } from 'vitest';
import { TipsLayer } from '../../../app/popups/TipsLayer';
import { stage } from '../../../engine/display/stage';
import { Button } from '../../../engine/index';
import { pointer } from '../../../engine/input/pointer';
import { advance, useTestClock } from '../../../engine/testing';
import { openMap } from '../../../map/testing';
import { WaittingLayer } from '../../../net/transport/WaittingLayer';
import '../hud/MainMenuController';
import { MaskLayer } from './MaskLayer';

it.each([
  ['a toast', () => TipsLayer.getInstance().displayTips('获得粮草'), () => {}],
  [
    'the sign for waiting',
    () => WaittingLayer.getInstance().ShowWaitting(),
    () => WaittingLayer.getInstance().HideWaitting(),
  ],
])('a tap that %s takes doesn’t end the lesson: its control has not been pressed', (_, cover, uncover) => {
  const endClock = useTestClock();
  openMap(['..']);
  const pressed = vi.fn();
  const control = new Button('').at({ name: 'goal' }).onClick(null, pressed);
  control.setSize(100, 100);
  stage.addChild(control.place(300, 300));
  const lesson = MaskLayer.getInstance();
  const tap = () => {
    pointer.tap(350, 350);
    return [pressed.mock.calls.length, lesson.isPointing()];
  };
  lesson.showMaskLayer('', 'goal');
  advance(500);
  cover();
  const covered = tap();
  uncover();
  expect([covered, tap()]).toEqual([
    [0, true],
    [1, false],
  ]);
  control.destroy();
  endClock();
});
