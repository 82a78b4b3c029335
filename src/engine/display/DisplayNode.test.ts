import { afterEach, describe, expect, it, vi } from 'vitest';
import { advance } from '../testing';
import { timer } from '../time/frames';
import { tween } from '../time/tween';
import { ComponentScript } from './ComponentScript';
import { DisplayNode, findDeep, type Placing } from './DisplayNode';
import { root, stage } from './stage';

afterEach(() => root.destroyChildren());

const node = (placing: Placing = {}, ...children: DisplayNode[]) =>
  new DisplayNode().at(placing).addChildren(...children);
const names = (parent: DisplayNode) => parent.children.map((child) => child.name).join('');

describe('edge distances', () => {
  it.each<[string, Placing, Partial<DisplayNode>]>([
    ['a node larger than its parent', { width: 2400, height: 1710, centerX: 0, centerY: 0 }, { x: -240, y: -315 }],
    ['the right edge', { width: 100, right: 192 }, { x: 1628 }],
    ['a scaled node to the right of the centre', { width: 2146, scaleX: 2, centerX: 500 }, { x: -686 }],
    ['a scaled node to the left of the centre', { width: 2146, scaleX: 2, centerX: -500 }, { x: -1686 }],
    [
      'distances to both edges',
      { left: 20, right: 100, top: -10, bottom: 0 },
      { width: 1800, height: 1090, x: 20, y: -10 },
    ],
    ['distances to both edges of a scaled node', { left: 0, right: 0, scaleX: 2 }, { width: 960 }],
    [
      'a node with an anchor',
      { width: 100, height: 50, anchorX: 0.5, anchorY: 1, left: 10, bottom: 0 },
      { x: 60, y: 1080 },
    ],
    ['a mirrored node', { width: 100, scaleX: -1, left: 10 }, { x: 110 }],
  ])('%s', (_, placing, position) => {
    // The parent has no size, so that of the stage is used.
    const child = node(placing);
    node({}, child);
    expect(child).toMatchObject(position);
  });

  it('stay the same when the distance, the size or the parent changes', () => {
    const child = node({ width: 100, right: 10, centerY: 0 });
    const parent = node({ width: 500, height: 200 }, child);
    expect(child.x).toBe(390);
    child.width = 200;
    expect(child.x).toBe(290);
    parent.width = 400;
    expect(child.x).toBe(190);
    root.addChild(parent);
    tween(child, { right: 110 }, 100);
    advance(100);
    expect(child.x).toBe(90);
  });
});

describe('the tree', () => {
  it('draws siblings by zOrder, then in the order of adding, or as the parent compares them', () => {
    const parent = node({}, node({ name: 'a' }), node({ name: 'b', zOrder: 4 }), node({ name: 'c' }));
    parent.addChild(node({ name: 'd', zOrder: 1 }));
    expect(names(parent)).toBe('acdb');
    parent.getChildByName('b')!.zOrder = 0;
    expect(names(parent)).toBe('acbd');
    parent.childCompare = (one, other) => (one.name < other.name ? 1 : -1);
    parent.sortChildren();
    expect(names(parent)).toBe('dcba');
  });

  it('finds the nearer of two nodes with the same name, or the first one in drawing order', () => {
    const near = node({ name: 'x' });
    const deep = node({ name: 'x' });
    const top = node({ name: 'x' }, node({}, deep), near);
    expect(top.getChildByName('x')).toBe(near);
    expect(findDeep(top, 'x')).toBe(deep);
  });

  it('converts points between the stage and its own coordinates', () => {
    const inner = node({ x: 30, y: 10, rotation: 90, scaleX: 2, pivotX: 5 });
    root.addChild(node({ x: 100, y: 100 }, inner));
    const point = inner.localToStage(10, 3);
    expect(point.x).toBeCloseTo(127);
    expect(point.y).toBeCloseTo(120);
    const back = inner.stageToLocal(point.x, point.y);
    expect([back.x, back.y]).toEqual([expect.closeTo(10), expect.closeTo(3)]);
  });
});

describe('hooks', () => {
  it('run when a node is added, updated and removed: children first, scripts before their node', () => {
    const calls: string[] = [];
    class Script extends ComponentScript {
      override onEnable = () => void calls.push('script enable');
    }
    class Told extends DisplayNode {
      override onAwake = () => void calls.push(`${this.name} awake`);
      override onEnable = () => void calls.push(`${this.name} enable`);
      override onStart = () => void calls.push(`${this.name} start`);
      override onUpdate = () => void calls.push(`${this.name} update`);
      override onDisable = () => void calls.push(`${this.name} disable`);
    }
    const [parent, child] = [new Told(), new Told()];
    parent.name = 'parent';
    child.name = 'child';
    parent.addChild(child);
    parent.addComponent(Script);
    expect(calls).toEqual([]);
    root.addChild(parent);
    root.addChild(parent);
    expect(calls.splice(0)).toEqual(['child awake', 'child enable', 'parent awake', 'script enable', 'parent enable']);
    advance(16, 1);
    expect(calls.splice(0)).toEqual(['child start', 'parent start', 'child update', 'parent update']);
    class Late extends ComponentScript {
      override onStart = () => void calls.push('late start');
    }
    parent.addComponent(Late);
    advance(16, 1);
    expect(calls.splice(0)).toEqual(['late start', 'child update', 'parent update']);
    parent.removeSelf();
    advance(16, 1);
    expect(calls.splice(0)).toEqual(['child disable', 'parent disable']);
    root.addChild(parent);
    expect(calls).toEqual(['child enable', 'script enable', 'parent enable']);
  });

  it('removing a node stops nothing; destroying it ends timers, tweens and listeners without callbacks', () => {
    const [tick, done, handler] = [vi.fn(), vi.fn(), vi.fn()];
    const destroyedNode = root.addChild(node());
    timer.loop(10, destroyedNode, tick);
    tween(destroyedNode, { x: 100 }, 100, undefined, { onDone: done });
    destroyedNode.on('news', null, handler);
    destroyedNode.removeSelf();
    advance(50, 5);
    expect(tick).toHaveBeenCalledTimes(5);
    expect(destroyedNode.x).toBe(50);
    destroyedNode.destroy();
    advance(100, 10);
    destroyedNode.event('news');
    destroyedNode.x = 7;
    destroyedNode.addChild(node());
    expect(tick).toHaveBeenCalledTimes(5);
    expect(done).toHaveBeenCalledTimes(0);
    expect(handler).toHaveBeenCalledTimes(0);
    expect(stage.contains(destroyedNode)).toBe(false);
  });
});
