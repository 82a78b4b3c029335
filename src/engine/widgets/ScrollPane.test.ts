import { afterEach, expect, it } from 'vitest';
import { DisplayNode } from '../display/DisplayNode';
import { root } from '../display/stage';
import { pointer } from '../input/pointer';
import { advance } from '../testing';
import { Text } from '../text/Text';
import { ScrollPane } from './ScrollPane';

afterEach(() => root.destroyChildren());

const node = (x: number, y: number) => new DisplayNode().at({ x, y, width: 100, height: 50 });

it('scrolls to its nodes, and determines at any scale which of them are visible', () => {
  const pane = root.addChild(new ScrollPane()).at({ width: 1320, height: 680 });
  pane.hScroll = 'hidden';
  const [near, far] = [node(20, 30), node(1500, 2000)];
  pane.content.addChildren(near, far);
  expect([pane.contentWidth, pane.contentHeight]).toEqual([1600, 2050]);
  let scrolls = 0;
  pane.on('scroll', null, () => scrolls++);
  pane.scrollTo(far);
  expect(pane.scrollX).toBe(280);
  expect(pane.scrollY).toBe(1370);
  expect(scrolls).toBeGreaterThan(0);
  expect([near, far].map((child) => pane.isChildInView(child))).toEqual([false, true]);
  Object.assign(pane.scale(0.5), { viewWidth: 1320 / 0.5, viewHeight: 680 / 0.5 });
  expect(pane.scrollX).toBe(0);
  expect(pane.scrollY).toBe(690);
  expect(pane.isChildInView(far)).toBe(true);
  // Hidden nodes still count for the size of the content.
  far.visible = false;
  pane.scrollTo(near);
  pane.scrollBottom();
  expect(pane.scrollY).toBe(690);
});

it('wraps a long text at its width, and scrolls with the wheel', () => {
  const text = new Text({ text: '字'.repeat(100), fontSize: 20, wordWrap: true });
  const pane = root.addChild(new ScrollPane(text)).at({ width: 200, height: 100 });
  expect(pane.contentHeight).toBe(240);
  pointer.wheel(50, 50, 1000);
  advance(1000);
  expect(pane.scrollY).toBe(140);
  text.text = '字';
  expect(pane.scrollY).toBe(0);
});
