import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { DisplayNode } from '../display/DisplayNode';
import { root } from '../display/stage';
import { pointer } from '../input/pointer';
import { advance } from '../testing';
import { Button } from './Button';
import { List } from './List';

/** A cell of 100 x 40 that stores the data it shows, with a button on the left. */
class Cell extends DisplayNode {
  shows = -1;
  selected = false;
  readonly button = new Button().at({ width: 30, height: 40 });

  constructor() {
    super();
    this.setSize(100, 40);
    this.addChild(this.button);
  }
}

const upTo = (count: number) => Array.from({ length: count }, (_, index) => index);
const show = (cell: Cell, index: number) => {
  cell.shows = index;
};

/** A list with one column and no gaps. Five rows are visible. */
function column(entries = 0, parent: DisplayNode = root): List<Cell> {
  const list = new List<Cell>(Cell).at({ width: 100, height: 200 });
  list.vScroll = 'hidden';
  list.renderHandler = show;
  list.array = upTo(entries);
  return parent.addChild(list);
}

const shown = (list: List<Cell>) => list.cells.map((cell) => cell.shows);

/** Drags with one step per frame. The pointer rests before the release, so that the list doesn't continue to scroll. */
function drag(fromX: number, fromY: number, toX: number, toY: number, release = true): void {
  pointer.down(fromX, fromY);
  for (let step = 1; step <= 10; step++) {
    pointer.move(fromX + ((toX - fromX) * step) / 10, fromY + ((toY - fromY) * step) / 10);
    advance(16, 1);
  }
  advance(300);
  if (release) pointer.up(toX, toY);
}

beforeEach(() => pointer.reset());
afterEach(() => root.destroyChildren());

describe('the cells of a list', () => {
  it('exist as soon as data and renderer are set, in either order', () => {
    const list = new List<Cell>(Cell);
    list.repeatY = 3;
    list.array = upTo(3);
    expect(shown(list)).toEqual([-1, -1, -1]);
    list.renderHandler = show;
    expect(shown(list)).toEqual([0, 1, 2]);
    expect(list.cells.map(({ y }) => y)).toEqual([0, 40, 80]);
  });

  it('exist for the view and one more row, and are reused in the order of the data', () => {
    const list = column(100);
    const built = new Set(list.cells);
    expect(shown(list)).toEqual([0, 1, 2, 3, 4, 5]);
    list.scrollTo(90);
    expect(shown(list)).toEqual([2, 3, 4, 5, 6, 7]);
    list.scrollTo(45);
    expect(shown(list)).toEqual([1, 2, 3, 4, 5, 6]);
    list.scrollTo(9999);
    expect(shown(list)).toEqual([94, 95, 96, 97, 98, 99]);
    expect(new Set(list.cells)).toEqual(built);
    expect(list.content.children.filter(({ visible }) => visible)).toEqual(list.cells);
    expect([list.getCell(96)?.y, list.getCell(3)]).toEqual([96 * 40, null]);
  });

  it('begin below content that scrolls with them', () => {
    const list = column(100);
    list.lead = 130;
    expect([list.getCell(0)?.y, list.cellsInView.map(({ shows }) => shows)]).toEqual([130, [0, 1]]);
    list.scrollToView(2);
    expect(list.scrollValue).toBe(130 + 3 * 40 - 200);
    list.scrollTo(9999);
    expect([list.scrollValue, shown(list).at(-1)]).toEqual([130 + 100 * 40 - 200, 99]);
  });

  it('follow the number of columns and rows, which never enlarges a list with a size', () => {
    const list = column(9);
    list.repeatY = 9;
    expect(list.cells).toHaveLength(9);
    expect(list.height).toBe(200);
    expect(list.maxScroll).toBe(160);
    list.repeatX = 3;
    expect(list.getCell(4)).toMatchObject({ x: 100, y: 40 });
  });

  it('are never drawn for removed data: the list scrolls back and hides the rest', () => {
    const list = column().at({ width: 540, height: 190 });
    Object.assign(list, { repeatX: 5, spaceX: 10, spaceY: 10 });
    list.array = upTo(50);
    list.scrollTo(list.maxScroll);
    list.renderHandler = (_cell, index) => expect(index).toBeLessThan(list.array.length);
    list.array = upTo(3);
    expect([list.scrollValue, list.cells.length]).toEqual([0, 3]);
    expect(list.content.children.filter(({ visible }) => visible)).toHaveLength(3);
  });

  it('keep the scroll position when the same data are set again', () => {
    const list = column(50);
    list.scrollTo(333);
    const oldPosition = list.scrollBar;
    list.array = upTo(50);
    expect(list.scrollValue).toBe(333);
    list.scrollTo(0);
    list.scrollBar = oldPosition;
    expect(list.scrollValue).toBe(333);
  });

  it('form one row in a list that scrolls sideways, whatever number of rows is set', () => {
    const list = new List<Cell>(Cell).at({ width: 250, height: 40 });
    Object.assign(list, { spaceX: 10, repeatX: 2, repeatY: 2, hScroll: 'hidden' });
    list.array = upTo(5);
    expect(list.cells.map(({ x, y }) => [x, y])).toEqual([0, 110, 220, 330].map((x) => [x, 0]));
    expect(list.maxScroll).toBe(290);
  });

  it('are all created again when their class changes', () => {
    const list = column(3);
    const [first] = list.cells;
    list.itemRender = () => new Cell().at({ height: 60 });
    expect([first!.destroyed, list.getCell(1)!.y]).toEqual([true, 60]);
  });
});

describe('a selection', () => {
  const selectable = (entries = 5) => {
    const list = column(entries);
    const selectedIndexes: number[] = [];
    list.selectEnable = true;
    list.selectHandler = (index) => selectedIndexes.push(index);
    return { list, chosen: selectedIndexes };
  };

  it('is reported whenever it changes, except when it is cleared', () => {
    const { list, chosen } = selectable();
    for (const index of [2, 2, -1, 2]) list.selectedIndex = index;
    expect(chosen).toEqual([2, 2]);
    list.selectSilently(3);
    pointer.tap(50, 130);
    expect(chosen).toEqual([2, 2]);
    pointer.tap(50, 10);
    expect(chosen).toEqual([2, 2, 0]);
  });

  it('draws the cells after the handler, which may clear it, replace the data or destroy the list', () => {
    const { list } = selectable();
    const drawn: number[] = [];
    list.renderHandler = () => drawn.push(list.selectedIndex);
    drawn.length = 0;
    list.selectHandler = () => {
      expect(drawn).toEqual([]);
    };
    list.selectedIndex = 1;
    expect(drawn).toEqual([1, 1, 1, 1, 1]);
    list.selectHandler = () => {
      list.selectedIndex = -1;
      list.array = upTo(2);
    };
    list.selectedIndex = 4;
    expect([list.selectedIndex, list.cells.length]).toEqual([-1, 2]);
    const clicks: number[] = [];
    list.clickHandler = (index) => clicks.push(index);
    list.selectHandler = () => list.destroy();
    pointer.tap(50, 50);
    expect([list.destroyed, clicks]).toEqual([true, []]);
  });

  it('survives new data if its cell still exists', () => {
    const { list, chosen } = selectable();
    list.selectedIndex = 3;
    list.array = upTo(4);
    expect(list.selectedIndex).toBe(3);
    list.array = upTo(3);
    expect([list.selectedIndex, chosen]).toEqual([-1, [3]]);
  });

  it('can start from a button in a cell, unless the button stops its click', () => {
    const { list, chosen } = selectable();
    const order: string[] = [];
    list.selectHandler = (index) => order.push(`row ${index}`);
    list.getCell(1)!.button.onClick(null, () => order.push('button'));
    pointer.tap(10, 60);
    expect(order).toEqual(['button', 'row 1']);
    list.getCell(2)!.button.onClick(null, (event) => event.stopPropagation());
    pointer.tap(10, 100);
    expect([list.selectedIndex, chosen]).toEqual([1, []]);
  });

  it('changes only in the inner one of two nested lists', () => {
    const { list: outer, chosen } = selectable(1);
    const inner = column(2, outer.getCell(0)!);
    pointer.tap(50, 10);
    expect(chosen).toEqual([0]);
    outer.selectedIndex = -1;
    inner.selectEnable = true;
    pointer.tap(50, 10);
    expect([inner.selectedIndex, outer.selectedIndex]).toEqual([0, -1]);
  });
});

describe('scrolling by dragging', () => {
  it('can start on a button without clicking it', () => {
    const list = column(50);
    let clicks = 0;
    for (const cell of list.cells) cell.button.onClick(null, () => clicks++);
    drag(10, 150, 10, 50);
    // The first pixels only distinguish a drag from a click. They don't scroll.
    expect([list.scrollValue, clicks]).toEqual([80, 0]);
    pointer.tap(10, 150);
    expect(clicks).toBe(1);
  });

  it('continues ever slower after a throw, until a press stops it without selecting anything', () => {
    const list = column(1000);
    let ends = 0;
    list.selectEnable = true;
    list.on('scrollEnd', null, () => ends++);
    const throwIt = () => {
      pointer.down(50, 180);
      for (let y = 160; y >= 20; y -= 20) {
        pointer.move(50, y);
        advance(16, 1);
      }
      pointer.up(50, 20);
    };
    const speeds = () =>
      upTo(5).map(() => {
        const from = list.scrollValue;
        advance(100);
        return list.scrollValue - from;
      });
    throwIt();
    const ways = speeds();
    expect(ways[0]).toBeGreaterThan(60);
    for (const [index, way] of ways.slice(1).entries()) expect(way).toBeLessThan(ways[index]!);
    advance(3000);
    expect(ends).toBe(1);
    throwIt();
    advance(50);
    pointer.tap(50, 100);
    const { scrollValue } = list;
    advance(500);
    expect([list.scrollValue, list.selectedIndex]).toEqual([scrollValue, -1]);
  });

  it('leaves drags in the other direction to the outer list', () => {
    const outer = column(20).at({ width: 100 });
    const strip = new List<Cell>(Cell).at({ width: 100, height: 40 });
    strip.hScroll = 'hidden';
    strip.array = upTo(9);
    outer.getCell(1)!.addChild(strip);
    drag(80, 60, 20, 55);
    expect([strip.scrollValue, outer.scrollValue]).toEqual([48, 0]);
    drag(80, 60, 75, 0);
    expect([strip.scrollValue, outer.scrollValue]).toEqual([48, 48]);
    pointer.wheel(50, 50, 10);
    advance(1000);
    expect([strip.scrollValue, outer.scrollValue]).toEqual([48, 62]);
    // The cell is reused for other data, which have not been scrolled yet.
    outer.scrollTo(outer.maxScroll);
    expect(strip.scrollValue).toBe(0);
  });

  it('can go beyond the end of an elastic list, which then returns', () => {
    const list = column(20);
    list.elastic = true;
    drag(50, 50, 50, 150, false);
    expect(list.scrollValue).toBeLessThan(-20);
    pointer.up(50, 150);
    advance(1000);
    expect(list.scrollValue).toBe(0);
  });

  it('has no effect where it is turned off', () => {
    const list = column(20);
    Object.assign(list, { dragEnabled: false, wheelEnabled: false });
    drag(50, 150, 50, 50);
    pointer.wheel(50, 50, 100);
    advance(1000);
    expect(list.scrollValue).toBe(0);
  });
});

describe('a list of the newer screens', () => {
  const virtual = (count: number) => {
    const list = column();
    const drawn: number[] = [];
    list.renderHandler = null;
    list.setVirtual().itemRenderer = (index, cell) => {
      drawn.push(index);
      cell.shows = index;
    };
    list.numItems = count;
    return { list, drawn };
  };

  it('draws again even for the same number, and counts only the cells in view', () => {
    const { list, drawn } = virtual(20);
    drawn.length = 0;
    list.numItems = 20;
    expect(drawn).toEqual([0, 1, 2, 3, 4, 5]);
    expect(list.numChildren).toBe(5);
    list.scrollTo(60);
    expect(list.numChildren).toBe(6);
    expect(list.getChildAt(5)?.shows).toBe(6);
    expect(list.getFirstInView()).toBe(1);
  });

  it('selects before it reports a click, and marks the cell without drawing it', () => {
    const { list, drawn } = virtual(20);
    const clicked: number[] = [];
    list.itemClick = (cell) => clicked.push(list.selectedIndex, cell.shows);
    drawn.length = 0;
    list.selectedIndex = 2;
    expect(clicked).toEqual([]);
    pointer.tap(50, 50);
    pointer.tap(50, 50);
    expect(clicked).toEqual([1, 1, 1, 1]);
    expect(list.cells.filter(({ selected }) => selected)).toEqual([list.getCell(1)]);
    expect(drawn).toEqual([]);
  });

  it('draws a cell that is selected outside the view', () => {
    const { list, drawn } = virtual(20);
    drawn.length = 0;
    list.addSelection(12, true);
    expect(drawn.includes(12)).toBe(true);
    expect(list.selectedIndex).toBe(12);
    expect(list.scrollValue).toBe(320);
    list.clearSelection();
    expect(list.selectedIndex).toBe(-1);
  });

  it('starts again after its last cell if it is endless', () => {
    const { list } = virtual(3);
    list.height = 40;
    list.loop = true;
    const ends: number[] = [];
    list.on('scrollEnd', null, () => ends.push(list.getFirstInView()));
    for (const step of [1, 1, 1, -1, -1]) {
      list.scrollBy(step);
      advance(1000);
    }
    expect(ends).toEqual([1, 2, 0, 2, 1]);
  });
});
