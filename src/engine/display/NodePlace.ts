/** Position and size of a node, set directly or by distances to the parent's edges. */

import type { DisplayNode, Placing } from './DisplayNode';
import { NodeLook } from './NodeLook';
import type { Position } from './Renderer';
import { stageSize } from './stageSize';

export interface Point {
  x: number;
  y: number;
}

export interface Rect extends Point {
  width: number;
  height: number;
}

type Edge = 'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY';

export abstract class NodePlace extends NodeLook {
  /** Position in the parent. The renderer provides the object and draws by it. */
  position!: Position;
  abstract get children(): readonly DisplayNode[];

  private settling = false;
  private edges: Partial<Record<Edge, number>> | null = null;
  private _scaleX = 1;
  private _scaleY = 1;
  private _rotation = 0;
  private _pivotX = 0;
  private _pivotY = 0;
  private _anchorX: number | null = null;
  private _anchorY: number | null = null;
  private fixedWidth: number | null = null;
  private fixedHeight: number | null = null;

  /** Runs when the node's own size has changed. */
  protected sizeChanged(): void {}

  /** Sets many properties at once: `label('...').at({ right: 24, top: 12 })`. */
  at(placing: Placing): this {
    // `placeByEdges` waits until all properties are set.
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

  /** Size for layout and presses: the one that was set, else that of the content. */
  get layoutWidth(): number {
    return this.fixedWidth ?? this.contentWidth;
  }
  get layoutHeight(): number {
    return this.fixedHeight ?? this.contentHeight;
  }

  /** Size of the content, which counts while no size is set. */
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

  /** Sets the size; null lets the content decide again. */
  setSize(width: number | null, height: number | null): this {
    if (width === this.fixedWidth && height === this.fixedHeight) return this;
    this.fixedWidth = width;
    this.fixedHeight = height;
    this.resized();
    return this;
  }

  /** Subclasses call this when their content has changed its size. */
  protected resized(): void {
    this.sizeChanged();
    if (this._anchorX !== null || this._anchorY !== null) this.reshape();
    if (this.clip) this.drawn.clip(this.layoutWidth, this.layoutHeight);
    this.placeByEdges();
    for (const child of this.children) child.placeByEdges();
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

  /** True when the node is positioned by distances to its parent's edges. */
  get hasEdges(): boolean {
    return this.edges !== null;
  }

  /** Positions the node by its edge distances. A parent without a size counts as large as the stage. */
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
      // `resized` calls this function again, with the new size.
      this.resized();
      return;
    }
    const x = alongAxis(across, this.layoutWidth, this._scaleX, this.pivotX, left, right, centerX);
    const y = alongAxis(down, this.layoutHeight, this._scaleY, this.pivotY, top, bottom, centerY);
    this.place(x ?? this.x, y ?? this.y);
  }

  localToStage(x = 0, y = 0): Point {
    let point = this.toParent(x, y);
    for (let node = this.parent; node; node = node.parent) point = node.toParent(point.x, point.y);
    return point;
  }

  stageToLocal(x: number, y: number): Point {
    const inParent = this.parent ? this.parent.stageToLocal(x, y) : { x, y };
    return this.fromParent(inParent.x, inParent.y);
  }

  /** Converts a point from the parent's coordinates to this node's. */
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
}

/** Length of a node that is stretched between two edges, or null. */
function between(
  parentLength: number,
  near: number | undefined,
  far: number | undefined,
  scale: number,
): number | null {
  return near === undefined || far === undefined ? null : (parentLength - near - far) / Math.abs(scale || 1);
}

/** Position on one axis, or null when no edge distance is set there. */
function alongAxis(
  parentLength: number,
  length: number,
  scale: number,
  pivot: number,
  near: number | undefined,
  far: number | undefined,
  center: number | undefined,
): number | null {
  const scaledLength = length * Math.abs(scale);
  // A negative scale mirrors about the pivot, which moves the shown edge.
  const edge = Math.min(-pivot * scale, (length - pivot) * scale);
  if (near !== undefined) return near - edge;
  if (far !== undefined) return parentLength - far - scaledLength - edge;
  if (center !== undefined) return (parentLength - scaledLength) / 2 + center - edge;
  return null;
}
