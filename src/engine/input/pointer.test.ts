import { afterEach, describe, expect, it, vi } from 'vitest';
import { DisplayNode, type Placing } from '../display/DisplayNode';
import { root, stage } from '../display/stage';
import type { PressEvent } from './PressEvent';
import { pointer, takerAt } from './pointer';

afterEach(() => {
  pointer.reset();
  for (const child of stage.children.slice(1)) child.destroy();
  root.destroyChildren();
});

const node = (placing: Placing = {}, ...children: DisplayNode[]) =>
  new DisplayNode().at({ width: 100, height: 100, ...placing }).addChildren(...children);
const solid = (placing: Placing = {}, ...children: DisplayNode[]) => node({ solid: true, ...placing }, ...children);

describe('the node that takes a press', () => {
  // In each case, a solid node "under" is beneath the tested node. The press is at 50, 50.
  it.each<[string, () => DisplayNode, string]>([
    ['is a solid node, even if it is transparent', () => solid({ name: 'over', alpha: 0 }), 'over'],
    ['is no ordinary node', () => node({ name: 'over' }), 'under'],
    ['is a node with a handler', () => node({ name: 'over' }).on('mousedown', null, () => {}), 'over'],
    ['is a node with a click action', () => node({ name: 'over' }).onClick(null, () => {}), 'over'],
    [
      'is a disabled node, so that nothing beneath reacts',
      () => {
        const over = solid({ name: 'over' });
        over.disabled = true;
        return over;
      },
      'over',
    ],
    ['is no hidden node', () => solid({ visible: false }), 'under'],
    ['is no child of a node with mouseEnabled false', () => node({ mouseEnabled: false }, solid()), 'under'],
    ['is a child of a node with mouseThrough', () => solid({ mouseThrough: true }, solid({ name: 'child' })), 'child'],
    ['is not the node with mouseThrough itself', () => solid({ mouseThrough: true }, solid({ x: 200 })), 'under'],
    ['is a child that is larger than its parent', () => node({ width: 10 }, solid({ name: 'child' })), 'child'],
    ['is no part that a panel clips', () => node({ width: 10, clip: true }, solid()), 'under'],
    ['is the child in front', () => node({}, solid({ name: 'back' }), solid({ name: 'front' })), 'front'],
    [
      'is no node with a hole there, including the edge of the hole',
      () => {
        const over = solid();
        over.hitArea = {
          rect: { x: 0, y: 0, width: 100, height: 100 },
          holes: [{ x: 50, y: 50, width: 9, height: 9 }],
        };
        return over;
      },
      'under',
    ],
  ])('%s', (_, make, name) => {
    root.addChildren(solid({ name: 'under' }), make());
    expect(takerAt(50, 50)?.name).toBe(name);
  });

  it('is in the scene beside a HUD, but never behind a popup', () => {
    const [scene, button] = [vi.fn(), vi.fn()];
    root.on('click', scene, scene);
    const hud = stage.addChild(node({ width: 1920, height: 1080 }, node({ x: 500 }).onClick(null, button)));
    pointer.tap(50, 50);
    pointer.tap(550, 50);
    expect([scene.mock.calls.length, button.mock.calls.length]).toEqual([1, 1]);
    hud.solid = true;
    pointer.tap(50, 50);
    expect(scene).toHaveBeenCalledTimes(1);
    root.offAll(scene);
  });

  it('is a small button close to the press, if no other control was hit', () => {
    pointer.thumb = 40;
    const small = (name: string, x: number, scale = 1) =>
      node({ name, x, y: 100, width: 20, height: 20, scaleX: scale, scaleY: scale }).onClick(null, () => {});
    const page = solid({ name: 'page', width: 900, height: 900 }, small('one', 100), small('other', 124));
    // The page is scaled by one half, so a thumb covers more of it.
    page.addChildren(
      small('half', 300, 0.5),
      solid({ name: 'row', y: 200 }, small('inRow', 10)).onClick(null, () => {}),
    );
    root.addChild(page);
    const taken = (x: number, y: number) => takerAt(x, y)?.name;
    expect(taken(91, 92)).toBe('one');
    expect(taken(119, 110)).toBe('one');
    expect(taken(125, 110)).toBe('other');
    expect(taken(121, 95)).toBe('one');
    expect(taken(89, 110)).toBe('page');
    expect([taken(286, 105), taken(40, 305), taken(40, 260)]).toEqual(['half', 'inRow', 'row']);
    root.addChild(solid({ name: 'popup', width: 900, height: 900 }));
    expect(taken(91, 92)).toBe('popup');
    pointer.thumb = 0;
  });
});

describe('a click', () => {
  /** A button in a row in a panel. Each of them records the events that it gets. */
  function nested() {
    const events: string[] = [];
    const tell = (name: string) => () => void events.push(name);
    const button = node({ name: 'button' }).onClick(null, tell('action')).on('click', null, tell('listener'));
    const row = node({}, button).on('click', null, tell('row'));
    row.rowClick = tell('selected');
    const panel = root.addChild(node({}, row).onClick(null, tell('panel')));
    return { told: events, button, row, panel };
  }

  it('passes from the control through its row to the panel, and last to the handlers of all clicks', () => {
    const { told, button } = nested();
    const last = () => void told.push('last');
    pointer.onAnyClick(told, last);
    pointer.tap(50, 50);
    expect(told.splice(0)).toEqual(['action', 'listener', 'row', 'selected', 'panel', 'last']);
    button.on('click', null, (event: PressEvent) => event.stopPropagation());
    pointer.tap(50, 50);
    expect(told.splice(0)).toEqual(['action', 'listener', 'last']);
    button.onClick(null, () => button.destroy());
    pointer.tap(50, 50);
    expect(told).toEqual(['row', 'selected', 'panel', 'last']);
    pointer.offAnyClick(told, last);
  });

  it('runs one action, however often it is set', () => {
    const { told, button } = nested();
    for (const name of ['first', 'second']) button.onClick(null, () => told.push(name));
    pointer.tap(50, 50);
    expect(told.slice(0, 2)).toEqual(['second', 'listener']);
    button.onClick(null);
    told.length = 0;
    pointer.tap(50, 50);
    expect(told[0]).toBe('listener');
  });

  it('needs a press and a release on the same node, without scrolling in between', () => {
    const { told, panel } = nested();
    pointer.down(50, 50);
    pointer.up(300, 50);
    expect(told).toEqual([]);
    panel.on('mousemove', null, (event: PressEvent) => pointer.dragOf(event) && pointer.grab(event, panel));
    pointer.down(50, 50);
    pointer.move(50, 62);
    pointer.up(50, 50);
    expect(told).toEqual([]);
    pointer.down(50, 50);
    pointer.move(50, 58);
    pointer.up(50, 50);
    expect(told[0]).toBe('action');
  });
});

it('reports moves and releases to the stage even when they were stopped', () => {
  const events: string[] = [];
  const eager = root.addChild(solid());
  for (const type of ['mousemove', 'mouseup']) {
    eager.on(type, null, (event: PressEvent) => event.stopPropagation());
    stage.on(type, events, (event: PressEvent) => {
      events.push(type);
      event.stopPropagation();
    });
  }
  pointer.down(50, 50);
  pointer.move(60, 60);
  pointer.up(60, 60);
  expect(events.splice(0)).toEqual(['mousemove', 'mouseup']);
  eager.destroy();
  pointer.move(60, 60);
  expect(events).toEqual(['mousemove']);
  stage.offAll(events);
});

it('counts only for the first finger while multi-touch is off', () => {
  const click = vi.fn();
  root.addChild(node().onClick(null, click));
  pointer.multiTouch = false;
  pointer.down(50, 50, 1);
  pointer.tap(50, 50, 2);
  expect(click).not.toHaveBeenCalled();
  pointer.up(50, 50, 1);
  expect(click).toHaveBeenCalledTimes(1);
  pointer.multiTouch = true;
});

it('sends the wheel to the topmost node under the pointer', () => {
  const turned = vi.fn();
  root.addChild(solid({}, solid()).on('wheel', null, turned));
  pointer.wheel(50, 50, 10);
  root.addChild(solid());
  pointer.wheel(50, 50, 10);
  expect(turned).toHaveBeenCalledTimes(1);
});
