import { expect, it } from 'vitest';
import { stage } from '../../engine/display/stage';
import { advance, useTestClock } from '../../engine/testing';
import { NoticationController } from './NoticationController';
import { NotificationLayer } from './NotificationLayer';
import type { ShowMessageUI } from './ShowMessageUI';

const shown = () => {
  const layer = stage.children.find((child) => child instanceof NotificationLayer);
  const layout = layer?.getChildAt(0) as ShowMessageUI | undefined;
  return layout && (layout.Image_1.visible ? layout.Text_1.text : '');
};

it('shows messages one after another, the most important first, equal ones in the order of arrival', () => {
  const restore = useTestClock();
  const controller = NoticationController.getInstance();
  const tell = (content: string, level: number) => {
    controller.enqueue({ type: 1, level, content }, level);
    if (!controller.isShowing()) controller.showNotication();
  };
  controller.enqueue({ type: 2, level: 0, content: null }, 0);
  controller.showNotication();
  advance(10_000, 10);
  tell('running', 9);
  for (const [content, level] of [
    ['c', 3],
    ['a', 1],
    ['d', 3],
    ['b', 1],
  ] as const)
    tell(content, level);
  const seen: unknown[] = [];
  for (let slot = 0; slot < 6; slot++) {
    seen.push(shown());
    advance(9000, 10);
    expect(shown() || '').toBe('');
    advance(1000, 10);
  }
  expect(seen).toEqual(['running', 'a', 'b', 'c', 'd', undefined]);
  restore();
});
