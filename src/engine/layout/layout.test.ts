import { describe, expect, it } from 'vitest';
import { DisplayNode } from '../display/DisplayNode';
import { Text } from '../text/Text';
import { area, column, grid, grow, row, space, stretch } from './flow';
import { Layout } from './Layout';

const box = (width: number, height = 10) => new DisplayNode().setSize(width, height);
const places = (parent: DisplayNode) => parent.children.map(({ x, y }) => [x, y]);

describe('rows and columns', () => {
  it('have the size that their children need, and update all their parents', () => {
    const name = new Text({ text: '关羽', fontSize: 30 });
    const inner = row({ gap: 10, padding: [5, 20] }, name, box(40, 50));
    const outer = column({ gap: 0 }, inner, box(10, 10));
    expect(inner.width).toBe(150);
    expect(inner.height).toBe(60);
    expect(outer.width).toBe(150);
    expect(outer.height).toBe(70);
    name.text = '诸葛亮';
    expect([inner.width, outer.width]).toEqual([180, 180]);
    expect(places(inner)).toEqual([
      [20, 12],
      [120, 5],
    ]);
    name.visible = false;
    expect(inner.width).toBe(80);
  });

  it.each([
    ['start', [0, 30]],
    ['center', [30, 60]],
    ['end', [60, 90]],
    ['between', [0, 90]],
  ] as const)('place what is left over: %s', (justify, expected) => {
    const container = row({ width: 100, gap: 20, justify }, box(10), box(10));
    expect(places(container).map(([x]) => x)).toEqual(expected);
  });

  it('divide the remaining space among growing children only', () => {
    const [node, two] = [grow(box(0)), grow(box(0), 3)];
    const container = row({ width: 200, gap: 10 }, node, box(40), space(10), two);
    expect(node.width).toBe(30);
    expect(two.width).toBe(90);
    expect(places(container)[3]![0]).toBe(110);
    container.width = 240;
    expect(node.width).toBe(40);
  });

  it('set the width of a text before they use its height', () => {
    const text = new Text({ text: '一二三四五六', fontSize: 10, wordWrap: true });
    const container = column({ width: 30, gap: 0 }, stretch(text), box(5));
    expect([text.height, container.height]).toEqual([24, 34]);
  });

  it('do not move children with edge distances', () => {
    const mark = box(20).at({ right: -5, top: 0 });
    const container = row({ gap: 0 }, box(100), mark);
    expect([container.width, mark.x]).toEqual([100, 85]);
  });
});

it('a grid gives all children cells of the same size', () => {
  const container = grid({ columns: 2, gap: 10, rowGap: 4 }, box(20, 10), box(40, 30), box(40, 10).scale(0.5));
  expect([container.width, container.height]).toEqual([90, 64]);
  expect(places(container)).toEqual([
    [10, 10],
    [50, 0],
    [10, 47],
  ]);
});

it('a layout names its fields, and centres rows and columns without a position', () => {
  class NoticeUI extends Layout {
    readonly Text_title = new Text({ text: '公告' });
    readonly Box_named = area({ width: 10, height: 10 }).at({ name: 'other' });

    constructor() {
      super();
      this.compose(row({ gap: 0 }, this.Text_title, box(60)), this.Box_named.at({ x: 5 }));
    }
  }
  const notice = new NoticeUI();
  expect(notice.getChildByName('Text_title')).toBe(notice.Text_title);
  expect(notice.getChildByName('other')).toBe(notice.Box_named);
  expect([notice.width, places(notice)]).toEqual([
    1920,
    [
      [910, 528],
      [5, 0],
    ],
  ]);
});
