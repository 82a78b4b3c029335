/** Appearance of a node: visibility, order among its siblings, colours, clipping, mask and drawings. */
import { EventDispatcher } from '../base/EventDispatcher';
import type { DisplayNode } from './DisplayNode';
import { DrawList } from './DrawList';
import type { BlendMode, Drawn } from './Renderer';

export abstract class NodeLook extends EventDispatcher {
  /** The renderer's counterpart of this node. */
  abstract drawn: Drawn;
  abstract parent: DisplayNode | null;
  abstract get layoutWidth(): number;
  abstract get layoutHeight(): number;

  private _alpha = 1;
  private _visible = true;
  private _zOrder = 0;
  private _gray = false;
  private _blendMode: BlendMode = 'normal';
  private _colorMatrix: readonly number[] | null = null;
  private _clip = false;
  private _cache = false;
  private _mask: DisplayNode | null = null;
  private drawList: DrawList | null = null;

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

  /** Makes the node grey without disabling it; see `disabled`. */
  get gray(): boolean {
    return this._gray;
  }
  set gray(value: boolean) {
    value = !!value;
    if (value === this._gray) return;
    this._gray = value;
    this.recolor();
  }

  get blendMode(): BlendMode {
    return this._blendMode;
  }
  set blendMode(value: BlendMode) {
    if (value === this._blendMode) return;
    this._blendMode = value;
    this.recolor();
  }

  /** Four rows (red, green, blue, alpha) of five factors, the last one a constant. Null for unchanged colours. */
  get colorMatrix(): readonly number[] | null {
    return this._colorMatrix;
  }
  set colorMatrix(value: readonly number[] | null) {
    this._colorMatrix = value;
    this.recolor();
  }

  /** Clips the children to the node's rectangle. */
  get clip(): boolean {
    return this._clip;
  }
  set clip(value: boolean) {
    if (value === this._clip) return;
    this._clip = value;
    this.drawn.clip(value ? this.layoutWidth : null, this.layoutHeight);
  }

  /** Shows the node only where the mask is opaque. The mask is positioned in this node's coordinates. */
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

  /** Shapes and pictures beneath the children. Several nodes can share one list. */
  get graphics(): DrawList {
    if (!this.drawList) this.graphics = new DrawList();
    return this.drawList!;
  }
  set graphics(list: DrawList) {
    if (list === this.drawList) return;
    this.drawList = list;
    this.drawn.vector(list);
  }

  /** True when a colour filter makes the node grey. Nodes with a grey picture of their own override this. */
  protected get filtersGray(): boolean {
    return this._gray;
  }

  protected recolor(): void {
    this.drawn.look({ gray: this.filtersGray, matrix: this._colorMatrix, blend: this._blendMode });
  }
}
