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

it('tabs tell what the player chooses, and nothing that code sets', () => {
  const made = root.addChild(tabs('全部', '前军', '中军'));
  const chosen = vi.fn();
  made.selectHandler = chosen;
  made.selectedIndex = 2;
  press(made.buttons[2]!);
  press(made.buttons[1]!);
  expect(chosen.mock.calls).toEqual([[1]]);
  expect(made.buttons.map(({ selected }) => selected)).toEqual([false, true, false]);
});

it('a frame grows with its content and keeps presses from what lies beneath', () => {
  const words = label('诸葛亮');
  const name = title('武将');
  const made = root.addChild(frame(name, words, closeButton()));
  const before = made.width;
  words.text = '诸葛亮，字孔明';
  expect([made.width - before, made.contains(name), made.takesPresses]).toEqual([120, true, true]);
});

it('a list says that it is empty only while it is', () => {
  const made = root.addChild(list(() => label('刘备'), { empty: '暂无任务' }));
  const says = [[], [1], []].map((data) => {
    made.array = data;
    return made.placeholder?.visible;
  });
  expect(says).toEqual([true, false, true]);
});
