import { afterEach, expect, it, vi } from 'vitest';
import type { DisplayNode } from '../display/DisplayNode';
import { root } from '../display/stage';
import { pointer } from '../input/pointer';
import { closeButton, frame, label, list, tabs, title } from './index';

afterEach(() => {
  pointer.reset();
  root.destroyChildren();
});

const press = (node: DisplayNode) => {
  const { x, y } = node.localToStage(node.width / 2, node.height / 2);
  pointer.tap(x, y);
};

it('tabs report a selection by the player, but not by code', () => {
  const tabRow = root.addChild(tabs('全部', '前军', '中军'));
  const selectHandler = vi.fn();
  tabRow.selectHandler = selectHandler;
  tabRow.selectedIndex = 2;
  press(tabRow.buttons[2]!);
  press(tabRow.buttons[1]!);
  expect(selectHandler.mock.calls).toEqual([[1]]);
  expect(tabRow.buttons.map(({ selected }) => selected)).toEqual([false, true, false]);
});

it('a frame grows with its content, and blocks presses on what lies beneath', () => {
  const words = label('诸葛亮');
  const name = title('武将');
  const panel = root.addChild(frame(name, words, closeButton()));
  const before = panel.width;
  words.text = '诸葛亮，字孔明';
  expect(panel.width - before).toBe(120);
  expect(panel.contains(name)).toBe(true);
  expect(panel.takesPresses).toBe(true);
});

it('a list shows its note only while it is empty', () => {
  const emptyList = root.addChild(list(() => label('刘备'), { empty: '暂无任务' }));
  const says = [[], [1], []].map((data) => {
    emptyList.array = data;
    return emptyList.placeholder?.visible;
  });
  expect(says).toEqual([true, false, true]);
});
