/**
 * Base class of everything on the stage. Here are the tree, the hooks that run when a node is added, updated or
 * removed, and the handling of presses. Appearance and geometry are in `NodeLook` and `NodePlace`.
 */
import type { Handler } from '../base/EventDispatcher';
import { guarded } from '../host/report';
import { timer } from '../time/frames';
import { stopTweens } from '../time/tween';
import type { ComponentScript } from './ComponentScript';
import { NodePlace, type Rect } from './NodePlace';
import { NotDrawn } from './NullRenderer';
import { type Drawn, renderer } from './Renderer';
import { enter, leaveStage, startScript } from './staging';

/** Area in which a node can be hit. A press in a hole reaches what lies beneath. */
export interface HitArea {
  rect: Rect;
  holes?: readonly Rect[];
}

/** The properties that `at` sets in one go. */
export type Placing = Partial<
  Pick<
    DisplayNode,
    | 'name'
    | 'x'
    | 'y'
    | 'width'
    | 'height'
    | 'left'
    | 'right'
    | 'top'
    | 'bottom'
    | 'centerX'
    | 'centerY'
    | 'scaleX'
    | 'scaleY'
    | 'rotation'
    | 'pivotX'
    | 'pivotY'
    | 'anchorX'
    | 'anchorY'
    | 'alpha'
    | 'visible'
    | 'zOrder'
    | 'mouseEnabled'
    | 'mouseThrough'
    | 'solid'
    | 'handCursor'
    | 'gray'
    | 'clip'
    | 'blendMode'
    | 'data'
  >
>;

interface ClickAction {
  owner: unknown;
  handler: Handler;
  args: unknown[];
}

const POINTER_EVENTS = ['mousedown', 'mousemove', 'mouseup', 'click'];

/** Shared by all nodes without children or scripts, which most nodes are. */
const NO_NODES: DisplayNode[] = [];
const NO_SCRIPTS: ComponentScript[] = [];

export class DisplayNode extends NodePlace {
  /** The renderer's counterpart of this node. */
  drawn: Drawn = renderer.create(this);

  name = '';
  /** Any value that the code using the node wants to keep with it. */
  data: unknown = null;
  parent: DisplayNode | null = null;
  destroyed = false;
  /** True while the node is part of the stage's tree. */
  staged = false;

  /** False: neither the node nor its children take presses. */
  mouseEnabled = true;
  /** True: presses go through the node itself, but its children still take theirs. */
  mouseThrough = false;
  /** True: the node takes presses on its area even without a handler. */
  solid = false;
  hitArea: HitArea | null = null;
  /** True: the mouse pointer becomes a hand over the node. */
  handCursor = false;
  /** Set by a list on its rows: runs after the row's own click handlers. */
  rowClick: (() => void) | null = null;
  /** Order of the children, in place of their `zOrder`. */
  childCompare: ((a: DisplayNode, b: DisplayNode) => number) | null = null;

  private nodes: DisplayNode[] = NO_NODES;
  private scripts: ComponentScript[] = NO_SCRIPTS;
  private awake = false;
  private clickAction: ClickAction | null = null;
  private _disabled = false;

  // ---------------------------------------------------------------- tree

  get numChildren(): number {
    return this.nodes.length;
  }

  /** The children, back to front. Change them only through the methods below. */
  get children(): readonly DisplayNode[] {
    return this.nodes;
  }

  /** Adds a child in front of its siblings, or moves it there. */
  addChild<T extends DisplayNode>(child: T): T {
    return this.addChildAt(child, this.nodes.length);
  }

  addChildren(...children: readonly DisplayNode[]): this {
    for (const child of children) this.addChild(child);
    return this;
  }

  addChildAt<T extends DisplayNode>(child: T, index: number): T {
    if ((child as DisplayNode) === this || child.destroyed) return child;
    const isMove = child.parent === this;
    if (isMove) this.nodes.splice(this.nodes.indexOf(child), 1);
    else child.removeSelf();
    child.parent = this;
    if (this.nodes === NO_NODES) this.nodes = [];
    const insertAt = Math.min(Math.max(index, 0), this.nodes.length);
    this.nodes.splice(insertAt, 0, child);
    this.drawn.insert(child.drawn, insertAt);
    if (!this.fitsAt(insertAt)) this.sortChildren();
    if (!isMove) {
      child.placeByEdges();
      if (this.staged) enter(child);
    }
    this.childChanged();
    return child;
  }

  /** Returns false when the node is not a child of this one. */
  removeChild(child: DisplayNode | null | undefined): boolean {
    if (!child || child.parent !== this) return false;
    this.nodes.splice(this.nodes.indexOf(child), 1);
    child.parent = null;
    this.drawn.remove(child.drawn);
    if (child.staged) leaveStage(child);
    this.childChanged();
    return true;
  }

  /** Removes the node from its parent. Its handlers, timers and tweens stay active. */
  removeSelf(): this {
    this.parent?.removeChild(this);
    return this;
  }

  removeChildren(): void {
    for (const child of [...this.nodes]) this.removeChild(child);
  }

  destroyChildren(): void {
    for (const child of [...this.nodes]) child.destroy();
  }

  getChildAt(index: number): DisplayNode | undefined {
    return this.nodes[index];
  }

  getChildIndex(child: DisplayNode): number {
    return this.nodes.indexOf(child);
  }

  setChildIndex(child: DisplayNode, index: number): void {
    if (child.parent === this) this.addChildAt(child, index);
  }

  /** Finds a node by name: first among the children, then in each child's subtree. */
  getChildByName<T extends DisplayNode = DisplayNode>(name: string): T | null {
    const direct = this.nodes.find((child) => child.name === name);
    if (direct) return direct as T;
    for (const child of this.nodes) {
      const descendant = child.getChildByName<T>(name);
      if (descendant) return descendant;
    }
    return null;
  }

  contains(node: DisplayNode | null): boolean {
    for (let ancestor = node; ancestor; ancestor = ancestor.parent) if (ancestor === this) return true;
    return false;
  }

  /** Puts the children in the order of `childCompare` or of their `zOrder`; ties keep their order. */
  sortChildren(): void {
    const compare = this.childCompare ?? byZOrder;
    for (let i = 1; i < this.nodes.length; i++) {
      if (compare(this.nodes[i - 1]!, this.nodes[i]!) <= 0) continue;
      const previous = [...this.nodes];
      this.nodes.sort(compare);
      this.nodes.forEach((child, index) => {
        if (previous[index] !== child) this.drawn.insert(child.drawn, index);
      });
      return;
    }
  }

  /** True when the child at `index` is in order with its neighbours. */
  private fitsAt(index: number): boolean {
    const compare = this.childCompare ?? byZOrder;
    const [before, child, after] = [this.nodes[index - 1], this.nodes[index]!, this.nodes[index + 1]];
    return (!before || compare(before, child) <= 0) && (!after || compare(child, after) <= 0);
  }

  /**
   * Destroys the node and ends its timers, tweens (without their `onDone`), listeners and scripts. Reading or writing a
   * destroyed node is harmless.
   */
  destroy(withChildren = true): void {
    if (this.destroyed) return;
    this.removeSelf();
    this.destroyed = true;
    if (withChildren) this.destroyChildren();
    else this.removeChildren();
    for (const script of this.scripts) guarded(() => script.onDestroy());
    guarded(() => this.onDestroy());
    this.scripts = NO_SCRIPTS;
    timer.clearAll(this);
    stopTweens(this);
    this.offAll();
    this.clickAction = null;
    this.rowClick = null;
    this.drawn.destroy();
    this.drawn = new NotDrawn(this, this.x, this.y);
  }

  // ---------------------------------------------------------------- hooks

  /** Runs the first time the node is added to the stage. */
  onAwake(): void {}
  /** Runs every time the node is added to the stage, after the hooks of its children. */
  onEnable(): void {}
  /** Runs before the first frame after `onEnable`. */
  onStart(): void {}
  /** Runs in every frame while the node is on the stage. */
  onUpdate(): void {}
  onDisable(): void {}
  onDestroy(): void {}
  /** Runs when a child was added, removed, shown, hidden or resized. Rows and columns arrange themselves again. */
  childChanged(): void {}

  addComponent<T extends ComponentScript>(Script: new () => T): T {
    const script = new Script();
    script.owner = this;
    if (this.scripts === NO_SCRIPTS) this.scripts = [];
    this.scripts.push(script);
    if (this.awake) script.onAwake();
    if (this.staged) startScript(script);
    return script;
  }

  getComponent<T extends ComponentScript>(Script: new () => T): T | null {
    return (this.scripts.find((script) => script instanceof Script) as T | undefined) ?? null;
  }

  /** Runs one of the hooks on the node's scripts and then on itself. */
  runHook(hook: 'onEnable' | 'onStart' | 'onUpdate' | 'onDisable'): void {
    if (hook === 'onEnable' && !this.awake) {
      this.awake = true;
      for (const script of [...this.scripts]) script.onAwake();
      this.onAwake();
    }
    for (const script of [...this.scripts]) script[hook]();
    this[hook]();
  }

  get wantsUpdates(): boolean {
    return this.onUpdate !== DisplayNode.prototype.onUpdate || this.scripts.length > 0;
  }

  // ---------------------------------------------------------------- presses

  /** Sets the node's only click action; null removes it. */
  onClick(owner: null): this;
  onClick(owner: unknown, handler: Handler, ...args: unknown[]): this;
  onClick(owner: unknown, handler?: Handler, ...args: unknown[]): this {
    this.clickAction = handler ? { owner, handler, args } : null;
    return this;
  }

  /** True when a press on the node's own area does not reach what lies beneath. Disabled nodes count, too. */
  get takesPresses(): boolean {
    return this.solid || this.clickAction !== null || POINTER_EVENTS.some((name) => this.has(name));
  }

  /** True when a tap on the node does something. */
  get takesTaps(): boolean {
    return this.clickAction !== null || this.rowClick !== null || this.has('click');
  }

  /** Runs the node's own click action. A control changes its state before it calls this. */
  clicked(event: unknown): void {
    const action = this.clickAction;
    if (action) guarded(() => action.handler.call(action.owner, ...action.args, event));
    if (!this.destroyed) this.event('click', event);
  }

  /** A disabled control ignores presses and turns grey. Setting `gray` afterwards overrides that colour. */
  get disabled(): boolean {
    return this._disabled;
  }
  set disabled(value: boolean) {
    this._disabled = !!value;
    if (this._disabled) this.pointerLook(false, false);
    this.gray = this._disabled;
  }

  /** These are other names of `disabled`, `gray` and `mouseEnabled`, which the newer screens use. */
  get enabled(): boolean {
    return !this._disabled;
  }
  set enabled(value: boolean) {
    this.disabled = !value;
  }
  get grayed(): boolean {
    return this.gray;
  }
  set grayed(value: boolean) {
    this.gray = value;
  }
  get touchable(): boolean {
    return this.mouseEnabled;
  }
  set touchable(value: boolean) {
    this.mouseEnabled = value;
  }

  /** Called when the pointer enters, presses or leaves the node. Controls change their look here. */
  pointerLook(_over: boolean, _down: boolean): void {}

  /** The area that presses are tested against. */
  get pressWidth(): number {
    return this.layoutWidth;
  }
  get pressHeight(): number {
    return this.layoutHeight;
  }
}

function byZOrder(a: DisplayNode, b: DisplayNode): number {
  return a.zOrder - b.zOrder;
}

/** Depth-first search by name in drawing order. `start` itself is not compared. */
export function findDeep(start: DisplayNode, name: string): DisplayNode | null {
  for (const child of start.children) {
    if (child.name === name) return child;
    const descendant = findDeep(child, name);
    if (descendant) return descendant;
  }
  return null;
}

/** Root of the display tree. */
export class StageNode extends DisplayNode {
  constructor() {
    super();
    this.staged = true;
  }
}
