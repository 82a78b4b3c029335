/** A picture by its address, whole or stretched between borders that keep their size. */
import { DisplayNode } from '../display/DisplayNode';
import type { Texture } from '../display/Texture';
import { loader } from '../loader/loader';
import type { SizeGrid } from '../render/Renderer';

/** Pictures that hold several states one below the other, cut once for all who show them. */
const cuts = new WeakMap<Texture, Texture[]>();

function cutStates(texture: Texture, states: number, gap: number): Texture[] {
  const known = cuts.get(texture);
  if (known?.length === states) return known;
  const step = (texture.height + gap) / states;
  const cut = (_: unknown, state: number) => texture.part(0, step * state, texture.width, step - gap);
  const made = Array.from({ length: states }, cut);
  cuts.set(texture, made);
  return made;
}

export class Image extends DisplayNode {
  private _skin = '';
  private _texture: Texture | null = null;
  private awaited = '';
  private _sizeGrid: SizeGrid | null = null;
  private _states = 1;
  private _stateGap = 0;
  private _state = 0;

  constructor(skin = '') {
    super();
    this.skin = skin;
  }

  /**
   * Address of the picture; "" for none. A cached one shows at once. Another one loads by itself, and until it has come
   * the old one stays.
   */
  get skin(): string {
    return this._skin;
  }
  set skin(address: string) {
    address ||= '';
    if (address === this._skin) return;
    this._skin = address;
    this.awaited = address;
    loader.withImage(address, (texture) => {
      if (this.destroyed || address !== this._skin) return;
      this.awaited = '';
      this.setTexture(texture);
    });
  }

  /** True while its picture is on the way. */
  get isComing(): boolean {
    return this.awaited !== '' && this.awaited === this._skin;
  }

  /** Another name of `skin`. */
  get url(): string {
    return this.skin;
  }
  set url(address: string) {
    this.skin = address;
  }

  /** The picture itself; written for parts of pictures, which have no address. */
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

  /** Number of states that lie one below the other in the picture. */
  get states(): number {
    return this._states;
  }
  set states(states: number) {
    if (states === this._states) return;
    this._states = states;
    this.resized();
  }

  /** Empty pixels between the states, which keep one from showing at the edge of another. */
  get stateGap(): number {
    return this._stateGap;
  }
  set stateGap(gap: number) {
    if (gap === this._stateGap) return;
    this._stateGap = gap;
    this.resized();
  }

  /** The state that shows, from 0. */
  get state(): number {
    return this._state;
  }
  set state(state: number) {
    if (state === this._state) return;
    this._state = state;
    this.redraw();
  }

  protected override get contentWidth(): number {
    return this._texture?.width ?? 0;
  }
  protected override get contentHeight(): number {
    if (!this._texture) return 0;
    return (this._texture.height + this._stateGap) / this._states - this._stateGap;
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
    const shown = texture && this._states > 1 ? cutStates(texture, this._states, this._stateGap)[this._state] : texture;
    this.drawn.picture(shown ?? null, ...this.pictureSize, this._sizeGrid);
  }

  private setTexture(texture: Texture | null): void {
    if (texture === this._texture) return;
    const before = [this.layoutWidth, this.layoutHeight];
    this._texture = texture;
    if (before[0] === this.layoutWidth && before[1] === this.layoutHeight) this.redraw();
    else this.resized();
  }
}
