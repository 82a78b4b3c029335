/** A picture given by its address. With a `sizeGrid`, its borders keep their size when it is stretched. */
import { DisplayNode } from '../display/DisplayNode';
import type { SizeGrid } from '../display/Renderer';
import type { Texture } from '../display/Texture';
import { loader } from '../loader/loader';

/** Pictures divided into their states, shared by all nodes that show them. */
const cutTextures = new WeakMap<Texture, Texture[]>();

function cutStates(texture: Texture, states: number, gap: number): Texture[] {
  const cached = cutTextures.get(texture);
  if (cached?.length === states) return cached;
  const step = (texture.height + gap) / states;
  const cut = (_: unknown, state: number) => texture.part(0, step * state, texture.width, step - gap);
  const parts = Array.from({ length: states }, cut);
  cutTextures.set(texture, parts);
  return parts;
}

export class Image extends DisplayNode {
  private _skin = '';
  private _texture: Texture | null = null;
  private loadingAddress = '';
  private _sizeGrid: SizeGrid | null = null;
  private _states = 1;
  private _stateGap = 0;
  private _state = 0;

  constructor(skin = '') {
    super();
    this.skin = skin;
  }

  /**
   * Address of the picture; "" for none. A cached picture is shown at once. Any other one is loaded, and the old
   * picture stays until then.
   */
  get skin(): string {
    return this._skin;
  }
  set skin(address: string) {
    address ||= '';
    if (address === this._skin) return;
    this._skin = address;
    this.loadingAddress = address;
    loader.withImage(address, (texture) => {
      if (this.destroyed || address !== this._skin) return;
      this.loadingAddress = '';
      this.setTexture(texture);
    });
    if (!this._texture && loader.sizeOf(address)) this.resized();
  }

  /** Shows the picture of something else. The old one doesn't stay while it is loading. */
  showOther(address: string): void {
    if (address !== this._skin) this.skin = '';
    this.skin = address;
  }

  /** True while the picture is loading. */
  get isComing(): boolean {
    return this.loadingAddress !== '' && this.loadingAddress === this._skin;
  }

  /** Other name of `skin`. */
  get url(): string {
    return this.skin;
  }
  set url(address: string) {
    this.skin = address;
  }

  /** The picture itself, for parts of pictures, which have no address. */
  get texture(): Texture | null {
    return this._texture;
  }
  set texture(texture: Texture | null) {
    this._skin = '';
    this.setTexture(texture);
  }

  /** Borders that keep their size when the picture is stretched: top, right, bottom, left. */
  get sizeGrid(): SizeGrid | null {
    return this._sizeGrid;
  }
  set sizeGrid(grid: SizeGrid | null) {
    this._sizeGrid = grid;
    this.redraw();
  }

  /** Number of states in the picture, one below the other. */
  get states(): number {
    return this._states;
  }
  set states(states: number) {
    if (states === this._states) return;
    this._states = states;
    this.resized();
  }

  /** Empty pixels between the states, so that no state shows at the edge of another. */
  get stateGap(): number {
    return this._stateGap;
  }
  set stateGap(gap: number) {
    if (gap === this._stateGap) return;
    this._stateGap = gap;
    this.resized();
  }

  /** Number of the visible state, from 0. */
  get state(): number {
    return this._state;
  }
  set state(state: number) {
    if (state === this._state) return;
    this._state = state;
    this.redraw();
  }

  /** Closed pages stay in memory with all their parts, but without the pictures. */
  override destroy(withChildren = true): void {
    super.destroy(withChildren);
    this._texture = null;
  }

  protected override get contentWidth(): number {
    return this._texture?.width ?? loader.sizeOf(this._skin)?.[0] ?? 0;
  }
  protected override get contentHeight(): number {
    const height = this._texture?.height ?? loader.sizeOf(this._skin)?.[1];
    return height ? (height + this._stateGap) / this._states - this._stateGap : 0;
  }

  /** Size at which the picture is drawn. */
  protected get pictureSize(): readonly [width: number, height: number] {
    return [this.layoutWidth, this.layoutHeight];
  }

  protected override sizeChanged(): void {
    this.redraw();
  }

  protected redraw(): void {
    const texture = this._texture;
    const visibleState =
      texture && this._states > 1 ? cutStates(texture, this._states, this._stateGap)[this._state] : texture;
    this.drawn.picture(visibleState ?? null, ...this.pictureSize, this._sizeGrid);
  }

  private setTexture(texture: Texture | null): void {
    if (texture === this._texture) return;
    const oldSize = [this.layoutWidth, this.layoutHeight];
    this._texture = texture;
    if (oldSize[0] === this.layoutWidth && oldSize[1] === this.layoutHeight) this.redraw();
    else this.resized();
  }
}
