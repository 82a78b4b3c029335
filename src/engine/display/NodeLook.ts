/**
 * Look of a node: shown or hidden, before or behind its siblings, its colours, what cuts it, and what is drawn on it.
 */
import { EventDispatcher } from '../base/EventDispatcher';
import type { BlendMode, Drawn } from '../render/Renderer';
import type { DisplayNode } from './DisplayNode';
import { DrawList } from './DrawList';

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
    if (list === this.drawList) return;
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
}
