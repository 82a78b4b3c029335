import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { DisplayNode } from '../display/DisplayNode';
import { root } from '../display/stage';
import { pointer } from '../input/pointer';
import { loader } from '../loader/loader';
import { advance, finishLoading, serveFiles } from '../testing';
import { Text } from '../text/Text';
import { Button } from '../widgets/Button';
import { Image } from '../widgets/Image';
import { List } from '../widgets/List';
import { Component, ComponentButton, componentSettings } from './Component';
import { setOn, shownOn } from './Controller';
import { ItemPool } from './ItemPool';
import { createObject, createObjectFromUrl, definePackage, loadPackage, setExtension } from './packages';

const order: string[] = [];
const button = (x: number) => new Button().at({ x, width: 50, height: 50 });

class Panel extends Component {
  readonly first = button(0);
  readonly second = button(50);
  readonly words = new Text({ text: 'own', color: '#111111' }).at({ name: 'name', y: 60 });
  readonly tabs = this.controller(
    'mask',
    3,
    shownOn([0, 2], this.words),
    setOn(1, this.second, { x: 70, gray: true }),
    setOn(2, this.second, { x: 90 }),
  ).switchedBy(this.first, this.second);

  constructor() {
    super({ width: 200, height: 100 });
    this.compose(this.first, this.second, this.words);
  }
}

class Item extends ComponentButton {
  readonly title_words = new Text().at({ name: 'title' });
  constructed = 0;

  constructor() {
    super({ width: 100, height: 50 });
    this.compose(this.title_words);
  }

  override onConstruct(): void {
    this.constructed += 1;
  }
}

class Extended extends Item {
  /** The child that existed when `onConstruct` ran. */
  found: DisplayNode | null = null;

  override onConstruct(): void {
    super.onConstruct();
    this.found = this.getChild('title');
  }
}

definePackage('DrillView', { panel: Panel, item: Item, 'arrow.png': 'ui/arrow.png' }, ['ui/drill.json']);

beforeEach(() => {
  order.length = 0;
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  componentSettings.buttonSound = () => order.push('sound');
});

afterEach(() => {
  vi.restoreAllMocks();
  componentSettings.buttonSound = null;
  root.destroyChildren();
});

describe('a controller', () => {
  it('switches the page before the handlers of the button run', () => {
    const panel = root.addChild(new Panel());
    const note = (name: string) => () => order.push(`${name} ${panel.tabs.selectedIndex} ${panel.second.selected}`);
    panel.tabs.on('change', null, note('change'));
    panel.second.onClick(null, note('click'));
    pointer.tap(60, 10);
    pointer.tap(80, 10);
    expect(order).toEqual(['change 1 true', 'sound', 'click 1 true', 'sound', 'click 1 true']);
  });

  it.each([
    [2, 2],
    [9, 2],
    [-1, 0],
    [undefined, 0],
    ['1', 1],
  ])('set to %s by code shows page %i without an event', (page, expectedPage) => {
    const { tabs } = new Panel();
    tabs.on('change', null, () => order.push('change'));
    tabs.selectedIndex = page as number;
    expect([tabs.selectedIndex, order]).toEqual([expectedPage, []]);
  });

  it('restores the original values of its nodes', () => {
    const { tabs, words, second } = new Panel();
    const looks = [1, 2, 1, 0].map((page) => {
      tabs.selectedIndex = page;
      return [words.visible, second.x, second.gray];
    });
    expect(looks).toEqual([
      [false, 70, true],
      [true, 90, false],
      [false, 70, true],
      [true, 50, false],
    ]);
  });
});

describe('a component', () => {
  it('finds its parts by name, first among its own fields', () => {
    const panel = new Panel();
    expect([panel.getChild('name'), panel.getChild('first')]).toEqual([panel.words, panel.first]);
    expect([panel.getController('mask'), panel.getChild('none'), panel.getTransition('none')]).toEqual([
      panel.tabs,
      null,
      null,
    ]);
  });

  it('plays one sound for each press on a button in it, and none for other buttons', () => {
    const item = root.addChild(new Item());
    item.addChild(button(0));
    root.addChild(button(100));
    pointer.tap(10, 10);
    pointer.tap(80, 10);
    pointer.tap(110, 10);
    expect(order).toEqual(['sound', 'sound']);
  });
});

describe('a package', () => {
  it('is loaded by its name or a path, and calls back on a later frame', async () => {
    const read = serveFiles({ 'ui/drill.json': {} });
    const answers: boolean[] = [];
    loadPackage(['view/drillview/drillview', 'DrillView'], (ok) => answers.push(ok));
    loadPackage('nothing', (ok) => answers.push(ok));
    expect(answers).toEqual([]);
    await finishLoading();
    advance(16);
    expect(answers.sort()).toEqual([false, true]);
    expect(read).toEqual(['ui/drill.json', 'ui/arrow.png']);
  });

  it('creates its items, and logs missing ones', async () => {
    serveFiles({ 'ui/arrow.png': { width: 12, height: 8 } });
    expect(createObject('drillview', 'panel')).toBeInstanceOf(Panel);
    const arrow = createObjectFromUrl<Image>('ui://DrillView/arrow.png')!;
    const named = new Image('ui://DrillView/arrow.png');
    await finishLoading();
    expect([arrow.width, named.width]).toEqual([12, 12]);
    expect(createObject('DrillView', 'none')).toBeNull();
    expect(createObjectFromUrl('DrillView')).toBeNull();
    expect(console.warn).toHaveBeenCalledTimes(2);
    for (const address of loader.addresses()) loader.clearRes(address);
  });

  it('creates items by a replaced class, also in lists, and calls onConstruct once after the children exist', () => {
    setExtension('ui://DrillView/item', Extended);
    const list = new List<Extended>('ui://drillview/item');
    list.repeatY = 2;
    list.numItems = 2;
    expect(list.cells.map((cell) => [cell.constructed, cell.found === cell.title_words])).toEqual([
      [1, true],
      [1, true],
    ]);
  });
});

describe('the pool of items', () => {
  it('returns pooled objects without their handlers and data', () => {
    const pool = new ItemPool();
    const first = root.addChild(pool.getObject('ui://DrillView/item')!);
    first.data = 7;
    first.onClick(null, () => order.push('click')).on('mousedown', null, () => order.push('down'));
    pool.returnObject(first);
    pool.returnObject(first);
    expect(pool.count).toBe(1);
    expect(first.parent).toBeNull();
    expect(first.data).toBeNull();
    expect(pool.getObject('ui://drillview/item')).toBe(first);
    expect(pool.getObject('ui://DrillView/item')).not.toBe(first);
    root.addChild(first);
    pointer.tap(10, 10);
    expect(order).toEqual(['sound']);
    pool.returnObject(first);
    first.destroy();
    expect(pool.getObject('ui://DrillView/item')!.destroyed).toBe(false);
  });
});
