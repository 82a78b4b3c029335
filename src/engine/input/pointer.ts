/** Finds the node that takes a press and carries each pointer event from it up to the stage. */
import type { Handler } from '../base/EventDispatcher';
import { EventDispatcher } from '../base/EventDispatcher';
import type { DisplayNode } from '../display/DisplayNode';
import type { Point, Rect } from '../display/NodePlace';
import { stage } from '../display/stage';
import { guarded } from '../host/report';
import { PressEvent, type PressType } from './PressEvent';
import { typing } from './typing';

/** A press that moves further than this scrolls instead of clicking. */
const DRAG_THRESHOLD = 10;

interface Press {
  taker: DisplayNode | null;
  startX: number;
  startY: number;
  /** The object that drags with this press, if any: the release is then no click. */
  dragger: unknown;
}

const presses = new Map<number, Press>();
const anyClick = new EventDispatcher();
const lastClick = { x: Number.NaN, y: Number.NaN };
let hovered: DisplayNode | null = null;

export const pointer = {
  x: 0,
  y: 0,
  /** False: only the first finger makes events. */
  multiTouch: true,
  /** Width of a thumb, in pixels of the stage: a smaller button can also be pressed right beside it. */
  thumb: 0,
  /** Nodes that have not been drawn yet. A hasty second tap on one is lost and presses nothing. */
  unseen: new Set<DisplayNode>() as ReadonlySet<DisplayNode>,
  /**
   * Nodes that have only just appeared. A tap on one at the place of the last tap is the second half of a double tap, which
   * was meant for the node before: a double tap on a price must not buy.
   */
  fresh: new Set<DisplayNode>() as Pick<ReadonlySet<DisplayNode>, 'has'>,

  down(x: number, y: number, id = 0): void {
    if (!pointer.multiTouch && presses.size > 0 && !presses.has(id)) return;
    moveTo(x, y);
    const taker = takerAt(x, y);
    presses.set(id, { taker, startX: x, startY: y, dragger: null });
    hover(taker, true);
    // A press anywhere else ends the writing, before anybody reads what was written.
    if (typing.focused && !typing.focused.contains(taker)) typing.end();
    if (taker) send('mousedown', taker, x, y, id);
  },

  move(x: number, y: number, id = 0): void {
    if (!pointer.multiTouch && presses.size > 0 && !presses.has(id)) return;
    moveTo(x, y);
    const taker = takerAt(x, y);
    const press = presses.get(id);
    if (taker !== hovered && !press?.dragger) hover(taker, press?.taker === taker);
    send('mousemove', taker ?? stage, x, y, id);
  },

  up(x: number, y: number, id = 0): void {
    const press = presses.get(id);
    if (!press && !pointer.multiTouch && presses.size > 0) return;
    moveTo(x, y);
    presses.delete(id);
    const taker = takerAt(x, y);
    hover(taker, false);
    send('mouseup', taker ?? stage, x, y, id);
    if (!press || press.dragger || press.taker !== taker) return;
    if (taker && !taker.destroyed) send('click', taker, x, y, id);
    Object.assign(lastClick, { x, y });
    anyClick.event('click', x, y);
  },

  /** The host has taken a press away: it ends here, and is no click. */
  cancel(id = 0): void {
    const press = presses.get(id);
    if (!press) return;
    presses.delete(id);
    hover(null, false);
    const { taker } = press;
    send('mouseup', taker && !taker.destroyed ? taker : stage, pointer.x, pointer.y, id);
  },

  tap(x: number, y: number, id = 0): void {
    pointer.down(x, y, id);
    pointer.up(x, y, id);
  },

  wheel(x: number, y: number, amount: number): void {
    const taker = takerAt(x, y, (node) => node.takesPresses || node.has('wheel'));
    if (taker) send('wheel', taker, x, y, 0, amount);
  },

  /** The pointer is over nothing any more: a mouse that left the page, a finger that was lifted. */
  leave(): void {
    hover(null, false);
  },

  /** True when the mouse should show a hand. */
  get overControl(): boolean {
    for (let node = hovered; node; node = node.parent) if (node.handCursor) return !node.disabled;
    return false;
  },

  /** Distance that a press has moved since its start; null while it may still become a click. */
  dragOf(event: PressEvent): Point | null {
    const press = presses.get(event.pointer);
    if (!press) return null;
    const drag = { x: event.stageX - press.startX, y: event.stageY - press.startY };
    return Math.hypot(drag.x, drag.y) > DRAG_THRESHOLD ? drag : null;
  },

  /** Gives a press to the one who drags with it; false when somebody else does already. Its release is no click. */
  grab(event: PressEvent, dragger: unknown): boolean {
    const press = presses.get(event.pointer);
    if (!press || (press.dragger && press.dragger !== dragger)) return false;
    press.dragger = dragger;
    hover(null, false);
    return true;
  },

  /** Runs after the normal way of every click, whatever was stopped, destroyed or hit on it. */
  onAnyClick(owner: unknown, handler: Handler): void {
    anyClick.on('click', owner, handler);
  },

  offAnyClick(owner: unknown, handler: Handler): void {
    anyClick.off('click', owner, handler);
  },

  /** Forgets every press that is going on. */
  reset(): void {
    presses.clear();
    hover(null, false);
  },
};

function moveTo(x: number, y: number): void {
  pointer.x = x;
  pointer.y = y;
}

/** Tells the nodes that the pointer has left, and those that it is over now; a disabled one shows neither. */
function hover(taker: DisplayNode | null, down: boolean): void {
  for (let node = hovered; node; node = node.parent) if (!node.contains(taker)) node.pointerLook(false, false);
  hovered = taker;
  for (let node = taker; node; node = node.parent) node.pointerLook(!node.disabled, down && !node.disabled);
}

function isHasty(way: readonly DisplayNode[], x: number, y: number): boolean {
  const isRepeated = Math.hypot(x - lastClick.x, y - lastClick.y) < pointer.thumb;
  return way.some((node) => pointer.unseen.has(node) || (isRepeated && pointer.fresh.has(node)));
}

function send(type: PressType, taker: DisplayNode, x: number, y: number, id: number, wheel = 0): void {
  const event = new PressEvent(type, taker, x, y, id, wheel);
  // The way up is fixed at the start: a handler may take its node off the stage.
  const way: DisplayNode[] = [];
  for (let node: DisplayNode | null = taker; node; node = node.parent) way.push(node);
  if ((type === 'mousedown' || type === 'click') && isHasty(way, x, y)) return;
  for (const node of way) {
    if (node.destroyed || node.disabled) continue;
    event.currentTarget = node;
    if (type === 'click') guarded(() => node.clicked(event));
    else node.event(type, event);
    if (event.stopped) break;
    if (type === 'click' && node.rowClick && !node.destroyed) guarded(node.rowClick);
  }
  // Drags that began on a node end wherever the pointer is released.
  if (event.stopped && event.currentTarget !== stage && (type === 'mousemove' || type === 'mouseup')) {
    event.currentTarget = stage;
    stage.event(type, event);
  }
}

/** The nearest small node beside a press that lies in front of the node under it. */
interface Beside {
  node: DisplayNode | null;
  distance: number;
}

/** A node this many thumbs wide and high is a page or a panel: a press on it goes to a small button close by. */
const GROUND = 4;

/** The topmost node that takes a press at this point of the stage. */
export function takerAt(x: number, y: number, wants = (node: DisplayNode) => node.takesPresses): DisplayNode | null {
  const beside: Beside = { node: null, distance: Number.POSITIVE_INFINITY };
  const taker = search(stage, x, y, wants, pointer.thumb, beside);
  if (!beside.node || (taker?.takesTaps && !isGround(taker) && !taker.contains(beside.node))) return taker;
  return beside.node;
}

const isGround = ({ pressWidth, pressHeight }: DisplayNode) =>
  Math.min(pressWidth, pressHeight) > GROUND * pointer.thumb;

/** `thumb` is the width of a thumb in the node's own pixels. */
function search(
  node: DisplayNode,
  x: number,
  y: number,
  wants: (node: DisplayNode) => boolean,
  thumb: number,
  beside: Beside,
): DisplayNode | null {
  if (!node.visible || !node.mouseEnabled) return null;
  const inside = isInside(node, x, y);
  if (node.clip && !inside) return null;
  for (let index = node.children.length - 1; index >= 0; index--) {
    const child = node.children[index]!;
    const point = child.fromParent(x, y);
    const taker = search(child, point.x, point.y, wants, thumb / (Math.abs(child.scaleX) || 1), beside);
    if (taker) return taker;
  }
  if (inside) return !node.mouseThrough && wants(node) ? node : null;
  if (thumb && node.takesTaps && !node.hitArea) noteBeside(node, x, y, thumb, beside);
  return null;
}

function noteBeside(node: DisplayNode, x: number, y: number, thumb: number, beside: Beside): void {
  const { pressWidth: width, pressHeight: height } = node;
  const [aside, above] = [Math.max(-x, x - width, 0), Math.max(-y, y - height, 0)];
  const isNear = aside <= Math.max(thumb - width, 0) / 2 && above <= Math.max(thumb - height, 0) / 2;
  const distance = (Math.hypot(aside, above) * pointer.thumb) / thumb;
  // A node without a size only hears of its children's presses.
  if (isNear && width && height && distance < beside.distance) Object.assign(beside, { node, distance });
}

function isInside(node: DisplayNode, x: number, y: number): boolean {
  if (!node.hitArea) return contains({ x: 0, y: 0, width: node.pressWidth, height: node.pressHeight }, x, y);
  const { rect, holes = [] } = node.hitArea;
  return contains(rect, x, y) && !holes.some((hole) => contains(hole, x, y));
}

function contains(rect: Rect, x: number, y: number): boolean {
  return x >= rect.x && y >= rect.y && x <= rect.x + rect.width && y <= rect.y + rect.height;
}
