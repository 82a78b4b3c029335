/** Finds the node that takes a press, and sends pointer events from it through its parents up to the stage. */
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
  /** The object that has claimed the press by `grab`, if any. Releasing such a press is no click. */
  dragger: unknown;
}

const presses = new Map<number, Press>();
const anyClick = new EventDispatcher();
const lastClick = { x: Number.NaN, y: Number.NaN };
let hovered: DisplayNode | null = null;

export const pointer = {
  x: 0,
  y: 0,
  /** False: only the first finger counts. */
  multiTouch: true,
  /** Width of a thumb in pixels of the stage. Buttons smaller than that also take presses right beside them. */
  thumb: 0,
  /** Nodes that have not been drawn yet. They ignore taps: the player can't have meant them. */
  unseen: new Set<DisplayNode>() as ReadonlySet<DisplayNode>,
  /**
   * Nodes that have only just appeared. They ignore a tap at the place of the last one: it is the second half of a
   * double tap on something else, and must not buy anything.
   */
  fresh: new Set<DisplayNode>() as Pick<ReadonlySet<DisplayNode>, 'has'>,

  down(x: number, y: number, id = 0): void {
    if (!pointer.multiTouch && presses.size > 0 && !presses.has(id)) return;
    moveTo(x, y);
    const taker = takerAt(x, y);
    presses.set(id, { taker, startX: x, startY: y, dragger: null });
    hover(taker, true);
    // A press outside the focused input ends typing first, so that handlers of the press read the final text.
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

  /** Ends a press that the host has taken over, without a click. */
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

  /** The pointer has left the page, or the finger was lifted. */
  leave(): void {
    hover(null, false);
  },

  /** True when the mouse pointer should be a hand. */
  get overControl(): boolean {
    for (let node = hovered; node; node = node.parent) if (node.handCursor) return !node.disabled;
    return false;
  },

  /** Distance from the start of a press; null while it is short enough for a click. */
  dragOf(event: PressEvent): Point | null {
    const press = presses.get(event.pointer);
    if (!press) return null;
    const drag = { x: event.stageX - press.startX, y: event.stageY - press.startY };
    return Math.hypot(drag.x, drag.y) > DRAG_THRESHOLD ? drag : null;
  },

  /** Claims a press for dragging: its release is no click. Returns false when another object has claimed it. */
  grab(event: PressEvent, dragger: unknown): boolean {
    const press = presses.get(event.pointer);
    if (!press || (press.dragger && press.dragger !== dragger)) return false;
    press.dragger = dragger;
    hover(null, false);
    return true;
  },

  /** The handler runs after every click, even if its event was stopped, its node was destroyed or no node was hit. */
  onAnyClick(owner: unknown, handler: Handler): void {
    anyClick.on('click', owner, handler);
  },

  offAnyClick(owner: unknown, handler: Handler): void {
    anyClick.off('click', owner, handler);
  },

  /** Forgets all presses. */
  reset(): void {
    presses.clear();
    hover(null, false);
  },
};

function moveTo(x: number, y: number): void {
  pointer.x = x;
  pointer.y = y;
}

/** Updates the look of the nodes that the pointer has left, and of those that it is over now. */
function hover(taker: DisplayNode | null, down: boolean): void {
  for (let node = hovered; node; node = node.parent) if (!node.contains(taker)) node.pointerLook(false, false);
  hovered = taker;
  for (let node = taker; node; node = node.parent) node.pointerLook(!node.disabled, down && !node.disabled);
}

function isTooEarly(path: readonly DisplayNode[], x: number, y: number): boolean {
  const isRepeated = Math.hypot(x - lastClick.x, y - lastClick.y) < pointer.thumb;
  return path.some((node) => pointer.unseen.has(node) || (isRepeated && pointer.fresh.has(node)));
}

function send(type: PressType, taker: DisplayNode, x: number, y: number, id: number, wheel = 0): void {
  const event = new PressEvent(type, taker, x, y, id, wheel);
  // The path is fixed at the start: a handler may remove its node from the stage.
  const path: DisplayNode[] = [];
  for (let node: DisplayNode | null = taker; node; node = node.parent) path.push(node);
  if ((type === 'mousedown' || type === 'click') && isTooEarly(path, x, y)) return;
  for (const node of path) {
    if (node.destroyed || node.disabled) continue;
    event.currentTarget = node;
    if (type === 'click') guarded(() => node.clicked(event));
    else node.event(type, event);
    if (event.stopped) break;
    if (type === 'click' && node.rowClick && !node.destroyed) guarded(node.rowClick);
  }
  // Whoever drags listens on the stage, which therefore gets these events even when they were stopped.
  if (event.stopped && event.currentTarget !== stage && (type === 'mousemove' || type === 'mouseup')) {
    event.currentTarget = stage;
    stage.event(type, event);
  }
}

/** The nearest small button beside a press. */
interface Beside {
  node: DisplayNode | null;
  distance: number;
}

/**
 * A node more than this many thumbs wide and high counts as background: a small button close to the press is preferred
 * to it.
 */
const GROUND = 4;

/** The topmost node at this point of the stage that takes presses. */
export function takerAt(x: number, y: number, accepts = (node: DisplayNode) => node.takesPresses): DisplayNode | null {
  const beside: Beside = { node: null, distance: Number.POSITIVE_INFINITY };
  const taker = search(stage, x, y, accepts, pointer.thumb, beside);
  if (!beside.node || (taker?.takesTaps && !isLargeArea(taker) && !taker.contains(beside.node))) return taker;
  return beside.node;
}

const isLargeArea = ({ pressWidth, pressHeight }: DisplayNode) =>
  Math.min(pressWidth, pressHeight) > GROUND * pointer.thumb;

/** `thumb` is the width of a thumb in the node's own coordinates. */
function search(
  node: DisplayNode,
  x: number,
  y: number,
  accepts: (node: DisplayNode) => boolean,
  thumb: number,
  beside: Beside,
): DisplayNode | null {
  if (!node.visible || !node.mouseEnabled) return null;
  const inside = isInside(node, x, y);
  if (node.clip && !inside) return null;
  for (let index = node.children.length - 1; index >= 0; index--) {
    const child = node.children[index]!;
    const point = child.fromParent(x, y);
    const taker = search(child, point.x, point.y, accepts, thumb / (Math.abs(child.scaleX) || 1), beside);
    if (taker) return taker;
  }
  if (inside) return !node.mouseThrough && accepts(node) ? node : null;
  if (thumb && node.takesTaps && !node.hitArea) considerNearby(node, x, y, thumb, beside);
  return null;
}

function considerNearby(node: DisplayNode, x: number, y: number, thumb: number, beside: Beside): void {
  const { pressWidth: width, pressHeight: height } = node;
  const [distanceX, distanceY] = [Math.max(-x, x - width, 0), Math.max(-y, y - height, 0)];
  const isNear = distanceX <= Math.max(thumb - width, 0) / 2 && distanceY <= Math.max(thumb - height, 0) / 2;
  const distance = (Math.hypot(distanceX, distanceY) * pointer.thumb) / thumb;
  // Nodes without a size only take presses on their children.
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
