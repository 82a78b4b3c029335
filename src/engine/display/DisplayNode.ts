/**
 * The one display node: a place in the tree, a size, a look, distances to the parent's edges, and the hooks that run
 * when it comes and goes. Every widget, sprite and screen is one.
 */

import { EventDispatcher, type Handler } from '../base/EventDispatcher';
import type { ComponentScript } from '../component/ComponentScript';
import { guarded } from '../host/report';
import { NotDrawn } from '../render/NullRenderer';
import { type BlendMode, type Drawn, type Place, renderer } from '../render/Renderer';
import { eachFrame, timer } from '../time/frames';
import { stopTweens } from '../time/tween';
import { DrawList } from './DrawList';
import { stageSize } from './stageSize';

export interface Point {
  x: number;
  y: number;
}

export interface Rect extends Point {
  width: number;
  height: number;
}

/** Where a node can be hit; a press in a hole reaches what lies beneath. */
export interface HitArea {
  rect: Rect;
  holes?: readonly Rect[];
}

/** What `at` sets in one go. */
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

type Edge = 'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY';

interface ClickAction {
  owner: unknown;
  handler: Handler;
  args: unknown[];
}

const POINTER_EVENTS = ['mousedown', 'mousemove', 'mouseup', 'click'];

/** Nodes on the stage that want a call in every frame. */
const updating = new Set<DisplayNode>();
/** Nodes that wait for their first frame, and scripts that were added to one which has had it. */
const starting = new Set<DisplayNode | ComponentScript>();

/** Most nodes have neither children nor scripts: all those share one empty list. */
const NO_NODES: DisplayNode[] = [];
const NO_SCRIPTS: ComponentScript[] = [];

export class DisplayNode extends EventDispatcher {
  /** The place in the parent, as the renderer keeps it. */
  position!: Place;
  /** The renderer's counterpart of this node. */
  drawn: Drawn = renderer.create(this);

  name = '';
  /** Free for whoever uses the node. */
  data: unknown = null;
  parent: DisplayNode | null = null;
  destroyed = false;
  /** True while the node hangs on the stage. */
  staged = false;

  /** False: neither the node nor anything in it takes a press. */
  mouseEnabled = true;
  /** True: the node's own area lets presses through, its children still take theirs. */
  mouseThrough = false;
  /** True: the node takes presses on its area also without a handler of its own. */
  solid = false;
  hitArea: HitArea | null = null;
  /** True: the mouse shows a hand over the node. */
  handCursor = false;
  /** Set by a list on its rows: runs after the row's own click handlers. */
  rowClick: (() => void) | null = null;
  /** Replaces the order by `zOrder` where a screen sorts its children by something else. */
  childCompare: ((a: DisplayNode, b: DisplayNode) => number) | null = null;

  private nodes: DisplayNode[] = NO_NODES;
  private scripts: ComponentScript[] = NO_SCRIPTS;
  private awake = false;
  private clickAction: ClickAction | null = null;
  private settling = false;
  private edges: Partial<Record<Edge, number>> | null = null;
  private drawList: DrawList | null = null;

  private _scaleX = 1;
  private _scaleY = 1;
  private _rotation = 0;
  private _pivotX = 0;
  private _pivotY = 0;
  private _anchorX: number | null = null;
  private _anchorY: number | null = null;
  private _alpha = 1;
  private _visible = true;
  private _zOrder = 0;
  private _gray = false;
  private _disabled = false;
  private _blendMode: BlendMode = 'normal';
  private _colorMatrix: readonly number[] | null = null;
  private _clip = false;
  private _cache = false;
  private _mask: DisplayNode | null = null;
  private fixedWidth: number | null = null;
  private fixedHeight: number | null = null;

  // ---------------------------------------------------------------- tree

  get numChildren(): number {
    return this.nodes.length;
  }

  /** The children, back to front. Not to be changed by hand. */
  get children(): readonly DisplayNode[] {
    return this.nodes;
  }

  /** Adds a child in front of its siblings; one that is here already moves there. */
  addChild<T extends DisplayNode>(child: T): T {
    return this.addChildAt(child, this.nodes.length);
  }

  addChildren(...children: readonly DisplayNode[]): this {
    for (const child of children) this.addChild(child);
    return this;
  }

  addChildAt<T extends DisplayNode>(child: T, index: number): T {
    if ((child as DisplayNode) === this || child.destroyed) return child;
    const moved = child.parent === this;
    if (moved) this.nodes.splice(this.nodes.indexOf(child), 1);
    else child.removeSelf();
    child.parent = this;
    if (this.nodes === NO_NODES) this.nodes = [];
    const at = Math.min(Math.max(index, 0), this.nodes.length);
    this.nodes.splice(at, 0, child);
    this.drawn.insert(child.drawn, at);
    if (!this.fitsAt(at)) this.sortChildren();
    if (!moved) {
      child.placeByEdges();
      if (this.staged) enter(child);
    }
    this.childChanged();
    return child;
  }

  /** Tells whether the child was here. */
  removeChild(child: DisplayNode | null | undefined): boolean {
    if (!child || child.parent !== this) return false;
    this.nodes.splice(this.nodes.indexOf(child), 1);
    child.parent = null;
    this.drawn.remove(child.drawn);
    if (child.staged) leave(child);
    this.childChanged();
    return true;
  }

  /** Takes the node off its parent; its handlers, timers and tweens go on. */
  removeSelf(): this {
    this.parent?.removeChild(this);
    return this;
  }

  removeChildren(from = 0, to = this.nodes.length - 1): void {
    for (const child of this.nodes.slice(from, to + 1)) this.removeChild(child);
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

  /** The nearest node of that name: the children in order, then each child's own subtree. */
  getChildByName<T extends DisplayNode = DisplayNode>(name: string): T | null {
    const near = this.nodes.find((child) => child.name === name);
    if (near) return near as T;
    for (const child of this.nodes) {
      const deep = child.getChildByName<T>(name);
      if (deep) return deep;
    }
    return null;
  }

  contains(node: DisplayNode | null): boolean {
    for (let at = node; at; at = at.parent) if (at === this) return true;
    return false;
  }

  /** Puts the children in the order of `childCompare` or of their `zOrder`; ties keep their order. */
  sortChildren(): void {
    const compare = this.childCompare ?? byZOrder;
    for (let i = 1; i < this.nodes.length; i++) {
      if (compare(this.nodes[i - 1]!, this.nodes[i]!) <= 0) continue;
      const before = [...this.nodes];
      this.nodes.sort(compare);
      this.nodes.forEach((child, index) => {
        if (before[index] !== child) this.drawn.insert(child.drawn, index);
      });
      return;
    }
  }

  /**
   * Ends the node with its timers, tweens (they report nothing), listeners and scripts. Reading or writing it
   * afterwards is harmless.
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

  /** The first time on the stage. */
  onAwake(): void {}
  /** Every time the node comes onto the stage, children first. */
  onEnable(): void {}
  /** Before the first frame after that. */
  onStart(): void {}
  /** In every frame on the stage. */
  onUpdate(): void {}
  onDisable(): void {}
  onDestroy(): void {}
  /** The node's own size has changed. */
  protected sizeChanged(): void {}
  /** A child came, went, or changed its size; rows and columns arrange themselves again. */
  childChanged(): void {}

  addComponent<T extends ComponentScript>(Script: new () => T): T {
    const script = new Script();
    script.owner = this;
    if (this.scripts === NO_SCRIPTS) this.scripts = [];
    this.scripts.push(script);
    if (this.awake) script.onAwake();
    if (this.staged) {
      script.onEnable();
      if (!starting.has(this)) starting.add(script);
      if (wantsUpdates(this, this.scripts)) updating.add(this);
    }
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
    return wantsUpdates(this, this.scripts);
  }

  // ---------------------------------------------------------------- place and size

  /** Sets many properties at once: `label('...').at({ right: 24, top: 12 })`. */
  at(placing: Placing): this {
    // The edges are looked at once, when all of them stand.
    this.settling = true;
    Object.assign(this, placing);
    this.settling = false;
    this.placeByEdges();
    return this;
  }

  get x(): number {
    return this.position.x;
  }
  set x(value: number) {
    this.position.x = value;
  }

  get y(): number {
    return this.position.y;
  }
  set y(value: number) {
    this.position.y = value;
  }

  place(x: number, y: number): this {
    this.position.set(x, y);
    return this;
  }

  get width(): number {
    return this.layoutWidth;
  }
  set width(value: number) {
    this.setSize(value, this.fixedHeight);
  }

  get height(): number {
    return this.layoutHeight;
  }
  set height(value: number) {
    this.setSize(this.fixedWidth, value);
  }

  /** The size that edge distances and presses go by: the one that was set, else that of the content. */
  get layoutWidth(): number {
    return this.fixedWidth ?? this.contentWidth;
  }
  get layoutHeight(): number {
    return this.fixedHeight ?? this.contentHeight;
  }

  /** Size of what the node shows, where nobody set one. */
  protected get contentWidth(): number {
    return 0;
  }
  protected get contentHeight(): number {
    return 0;
  }

  get hasWidth(): boolean {
    return this.fixedWidth !== null;
  }
  get hasHeight(): boolean {
    return this.fixedHeight !== null;
  }

  /** Sets the layout size; null gives an axis back to the content. */
  setSize(width: number | null, height: number | null): this {
    if (width === this.fixedWidth && height === this.fixedHeight) return this;
    this.fixedWidth = width;
    this.fixedHeight = height;
    this.resized();
    return this;
  }

  /** To be called by a node whose content has changed its size. */
  protected resized(): void {
    this.sizeChanged();
    if (this._anchorX !== null || this._anchorY !== null) this.reshape();
    if (this._clip) this.drawn.clip(this.layoutWidth, this.layoutHeight);
    this.placeByEdges();
    for (const child of this.nodes) child.placeByEdges();
    this.parent?.childChanged();
  }

  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(value: number) {
    if (value === this._scaleX) return;
    this._scaleX = value;
    this.reshape();
  }

  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(value: number) {
    if (value === this._scaleY) return;
    this._scaleY = value;
    this.reshape();
  }

  scale(x: number, y = x): this {
    this._scaleX = x;
    this._scaleY = y;
    this.reshape();
    return this;
  }

  get rotation(): number {
    return this._rotation;
  }
  set rotation(degrees: number) {
    if (degrees === this._rotation) return;
    this._rotation = degrees;
    this.reshape();
  }

  get pivotX(): number {
    return this._anchorX === null ? this._pivotX : this._anchorX * this.layoutWidth;
  }
  set pivotX(value: number) {
    this._pivotX = value;
    this.reshape();
  }

  get pivotY(): number {
    return this._anchorY === null ? this._pivotY : this._anchorY * this.layoutHeight;
  }
  set pivotY(value: number) {
    this._pivotY = value;
    this.reshape();
  }

  get anchorX(): number | null {
    return this._anchorX;
  }
  set anchorX(value: number | null) {
    this._anchorX = value;
    this.reshape();
  }

  get anchorY(): number | null {
    return this._anchorY;
  }
  set anchorY(value: number | null) {
    this._anchorY = value;
    this.reshape();
  }

  get left(): number | null {
    return this.edges?.left ?? null;
  }
  set left(value: number | null) {
    this.setEdge('left', value);
  }

  get right(): number | null {
    return this.edges?.right ?? null;
  }
  set right(value: number | null) {
    this.setEdge('right', value);
  }

  get top(): number | null {
    return this.edges?.top ?? null;
  }
  set top(value: number | null) {
    this.setEdge('top', value);
  }

  get bottom(): number | null {
    return this.edges?.bottom ?? null;
  }
  set bottom(value: number | null) {
    this.setEdge('bottom', value);
  }

  get centerX(): number | null {
    return this.edges?.centerX ?? null;
  }
  set centerX(value: number | null) {
    this.setEdge('centerX', value);
  }

  get centerY(): number | null {
    return this.edges?.centerY ?? null;
  }
  set centerY(value: number | null) {
    this.setEdge('centerY', value);
  }

  /** True for a node that stands by the distances to its parent's edges. */
  get hasEdges(): boolean {
    return this.edges !== null;
  }

  /** Places the node by its edge distances; a parent without a size counts as the stage. */
  placeByEdges(): void {
    const { edges, parent } = this;
    if (!edges || !parent || this.settling) return;
    const across = parent.layoutWidth || stageSize.width;
    const down = parent.layoutHeight || stageSize.height;
    const { left, right, top, bottom, centerX, centerY } = edges;
    const width = between(across, left, right, this._scaleX) ?? this.fixedWidth;
    const height = between(down, top, bottom, this._scaleY) ?? this.fixedHeight;
    if (!Object.is(width, this.fixedWidth) || !Object.is(height, this.fixedHeight)) {
      this.fixedWidth = width;
      this.fixedHeight = height;
      // Which comes back here with the new size.
      this.resized();
      return;
    }
    const x = alongAxis(across, this.layoutWidth, this._scaleX, this.pivotX, left, right, centerX);
    const y = alongAxis(down, this.layoutHeight, this._scaleY, this.pivotY, top, bottom, centerY);
    this.place(x ?? this.x, y ?? this.y);
  }

  localToStage(x = 0, y = 0): Point {
    let point = { x, y };
    for (let node: DisplayNode | null = this; node; node = node.parent) point = node.toParent(point.x, point.y);
    return point;
  }

  stageToLocal(x: number, y: number): Point {
    const outer = this.parent ? this.parent.stageToLocal(x, y) : { x, y };
    return this.fromParent(outer.x, outer.y);
  }

  /** A point of the parent's space in this node's own. */
  fromParent(x: number, y: number): Point {
    let dx = x - this.x;
    let dy = y - this.y;
    if (this._rotation) {
      const angle = (-this._rotation * Math.PI) / 180;
      [dx, dy] = [dx * Math.cos(angle) - dy * Math.sin(angle), dx * Math.sin(angle) + dy * Math.cos(angle)];
    }
    return { x: dx / (this._scaleX || 1e-9) + this.pivotX, y: dy / (this._scaleY || 1e-9) + this.pivotY };
  }

  private toParent(x: number, y: number): Point {
    let dx = (x - this.pivotX) * this._scaleX;
    let dy = (y - this.pivotY) * this._scaleY;
    if (this._rotation) {
      const angle = (this._rotation * Math.PI) / 180;
      [dx, dy] = [dx * Math.cos(angle) - dy * Math.sin(angle), dx * Math.sin(angle) + dy * Math.cos(angle)];
    }
    return { x: this.x + dx, y: this.y + dy };
  }

  private setEdge(edge: Edge, value: number | null | undefined): void {
    if ((this.edges?.[edge] ?? null) === (value ?? null)) return;
    const edges = this.edges ?? {};
    if (typeof value === 'number') edges[edge] = value;
    else delete edges[edge];
    this.edges = Object.keys(edges).length ? edges : null;
    this.placeByEdges();
  }

  private reshape(): void {
    this.drawn.shape(this._scaleX, this._scaleY, this._rotation, this.pivotX, this.pivotY);
    if (this.edges) this.placeByEdges();
  }

  // ---------------------------------------------------------------- look

  get alpha(): number {
    return this._alpha;
  }
  set alpha(value: number) {
    if (value === this._alpha) return;
    this._alpha = value;
    this.drawn.fade(value);
  }

  get visible(): boolean {
    return this._visible;
  }
  set visible(value: boolean) {
    value = !!value;
    if (value === this._visible) return;
    this._visible = value;
    this.drawn.show(value);
    this.parent?.childChanged();
  }

  get zOrder(): number {
    return this._zOrder;
  }
  set zOrder(value: number) {
    if (value === this._zOrder) return;
    this._zOrder = value;
    this.parent?.sortChildren();
  }

  /** Only the look; see `disabled` for a control that is also deaf. */
  get gray(): boolean {
    return this._gray;
  }
  set gray(value: boolean) {
    value = !!value;
    if (value === this._gray) return;
    this._gray = value;
    this.recolor();
  }

  /** A disabled control takes no presses and turns grey; a later write to `gray` wins. */
  get disabled(): boolean {
    return this._disabled;
  }
  set disabled(value: boolean) {
    this._disabled = !!value;
    if (this._disabled) this.pointerLook(false, false);
    this.gray = this._disabled;
  }

  /** Other names, which the newer screens use. */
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

  get blendMode(): BlendMode {
    return this._blendMode;
  }
  set blendMode(value: BlendMode) {
    if (value === this._blendMode) return;
    this._blendMode = value;
    this.recolor();
  }

  /** Four rows of five numbers over red, green, blue, alpha and 1; null for the true colours. */
  get colorMatrix(): readonly number[] | null {
    return this._colorMatrix;
  }
  set colorMatrix(value: readonly number[] | null) {
    this._colorMatrix = value;
    this.recolor();
  }

  /** Cuts the children to the node's own rectangle. */
  get clip(): boolean {
    return this._clip;
  }
  set clip(value: boolean) {
    if (value === this._clip) return;
    this._clip = value;
    this.drawn.clip(value ? this.layoutWidth : null, this.layoutHeight);
  }

  /** Only what lies under the mask's alpha shows; the mask stands in this node's space. */
  get mask(): DisplayNode | null {
    return this._mask;
  }
  set mask(value: DisplayNode | null) {
    this._mask = value;
    this.drawn.mask(value?.drawn ?? null);
  }

  /** Keeps the drawn subtree as one picture until something in it changes. */
  get cache(): boolean {
    return this._cache;
  }
  set cache(value: boolean) {
    if (value === this._cache) return;
    this._cache = value;
    this.drawn.cache(value);
  }

  /** Shapes and pictures beneath the children. One list may be given to many nodes. */
  get graphics(): DrawList {
    if (!this.drawList) this.graphics = new DrawList();
    return this.drawList!;
  }
  set graphics(list: DrawList) {
    this.drawList = list;
    this.drawn.vector(list);
  }

  /** True when the grey look is made by taking the colours away; a node with a grey picture of its own needs none. */
  protected get filtersGray(): boolean {
    return this._gray;
  }

  protected recolor(): void {
    this.drawn.look({ gray: this.filtersGray, matrix: this._colorMatrix, blend: this._blendMode });
  }

  /** True when the child at this place stands right between its neighbours. */
  private fitsAt(index: number): boolean {
    const compare = this.childCompare ?? byZOrder;
    const [before, child, after] = [this.nodes[index - 1], this.nodes[index]!, this.nodes[index + 1]];
    return (!before || compare(before, child) <= 0) && (!after || compare(child, after) <= 0);
  }

  // ---------------------------------------------------------------- presses

  /** Sets the one click action; a later call replaces it, null clears it. */
  onClick(owner: null): this;
  onClick(owner: unknown, handler: Handler, ...args: unknown[]): this;
  onClick(owner: unknown, handler?: Handler, ...args: unknown[]): this {
    this.clickAction = handler ? { owner, handler, args } : null;
    return this;
  }

  /** True when a press on the node's own area ends here. A disabled node keeps it from what lies beneath. */
  get takesPresses(): boolean {
    return this.solid || this.clickAction !== null || POINTER_EVENTS.some((name) => this.has(name));
  }

  /** True for what a tap does something to. */
  get takesTaps(): boolean {
    return this.clickAction !== null || this.rowClick !== null || this.has('click');
  }

  /** What a click does on this node, in its order; a control changes its own state before it calls this. */
  clicked(event: unknown): void {
    const action = this.clickAction;
    if (action) guarded(() => action.handler.call(action.owner, ...action.args, event));
    if (!this.destroyed) this.event('click', event);
  }

  /** Told when the pointer comes over the node, presses it or goes; controls change their look. */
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

/** Length of a node that is stretched between two edges, or null. */
function between(room: number, near: number | undefined, far: number | undefined, scale: number): number | null {
  return near === undefined || far === undefined ? null : (room - near - far) / Math.abs(scale || 1);
}

/** Position on one axis, or null when no distance is set there. */
function alongAxis(
  room: number,
  length: number,
  scale: number,
  pivot: number,
  near: number | undefined,
  far: number | undefined,
  center: number | undefined,
): number | null {
  const shown = length * Math.abs(scale);
  // A negative scale mirrors about the pivot, which moves the shown edge.
  const edge = Math.min(-pivot * scale, (length - pivot) * scale);
  if (near !== undefined) return near - edge;
  if (far !== undefined) return room - far - shown - edge;
  if (center !== undefined) return (room - shown) / 2 + center - edge;
  return null;
}

function wantsUpdates(node: DisplayNode, scripts: readonly ComponentScript[]): boolean {
  return node.onUpdate !== DisplayNode.prototype.onUpdate || scripts.length > 0;
}

function enter(node: DisplayNode): void {
  node.staged = true;
  for (const child of [...node.children]) if (!child.staged) enter(child);
  if (!node.staged) return;
  guarded(() => node.runHook('onEnable'));
  // It may have taken itself off again.
  if (!node.staged) return;
  starting.add(node);
  if (node.wantsUpdates) updating.add(node);
}

function leave(node: DisplayNode): void {
  node.staged = false;
  starting.delete(node);
  updating.delete(node);
  for (const child of [...node.children]) if (child.staged) leave(child);
  guarded(() => node.runHook('onDisable'));
}

eachFrame('update', () => {
  for (const one of [...starting]) {
    if (!starting.delete(one)) continue;
    if (one instanceof DisplayNode) guarded(() => one.runHook('onStart'));
    // A script whose node is still to come starts with it.
    else if (one.owner.staged && !starting.has(one.owner)) guarded(() => one.onStart());
  }
  for (const node of [...updating]) if (updating.has(node)) guarded(() => node.runHook('onUpdate'));
});

/** Strict search in drawing order, back to front, a child before its own subtree; `start` itself is not compared. */
export function findDeep(start: DisplayNode, name: string): DisplayNode | null {
  for (const child of start.children) {
    if (child.name === name) return child;
    const deep = findDeep(child, name);
    if (deep) return deep;
  }
  return null;
}

/** The top of the tree. It is always on the stage. */
export class StageNode extends DisplayNode {
  constructor() {
    super();
    this.staged = true;
  }
}
