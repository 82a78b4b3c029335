/** Interface between the node tree and the renderer. Nodes pass every change on to their drawn counterpart at once. */
import type { DrawList } from './DrawList';
import { NullRenderer } from './NullRenderer';
import type { Texture } from './Texture';

export type BlendMode = 'normal' | 'add' | 'multiply' | 'screen' | 'destination-out';

/** Borders of a nine-slice picture, which keep their size when it is stretched: top, right, bottom, left. */
export type SizeGrid = readonly [number, number, number, number];

export interface Font {
  face: string;
  size: number;
  bold: boolean;
}

/** A piece of text in one style, positioned by its left end and its baseline. */
export interface TextRun {
  text: string;
  x: number;
  baseline: number;
  font: Font;
  color: string;
  stroke: number;
  strokeColor: string;
}

export interface TextBlock {
  width: number;
  height: number;
  runs: readonly TextRun[];
}

/** Colours of a node and its children: greyed, or changed by a matrix of four rows of five numbers. */
export interface Look {
  gray: boolean;
  matrix: readonly number[] | null;
  blend: BlendMode;
}

export interface Position {
  x: number;
  y: number;
  set(x: number, y: number): void;
}

/**
 * The node that owns a drawn counterpart. The renderer provides its `position` and draws by the same object, since
 * positions change in every frame.
 */
export interface Placed {
  position: Position;
}

export interface Drawn {
  shape(scaleX: number, scaleY: number, rotation: number, pivotX: number, pivotY: number): void;
  fade(alpha: number): void;
  show(visible: boolean): void;
  /** Inserts a child at `index`, or moves it there. */
  insert(child: Drawn, index: number): void;
  remove(child: Drawn): void;
  picture(texture: Texture | null, width: number, height: number, grid: SizeGrid | null): void;
  vector(list: DrawList | null): void;
  text(block: TextBlock | null): void;
  /** Clips everything to a rectangle that begins at 0, 0; null ends clipping. */
  clip(width: number | null, height: number): void;
  /** Shows the node only where `mask` is opaque. The mask is drawn in this node's coordinates. */
  mask(mask: Drawn | null): void;
  look(look: Look): void;
  cache(on: boolean): void;
  destroy(): void;
}

export interface Renderer {
  /** Creates the counterpart of `owner`, whose position is 0, 0 from then on. */
  create(owner: Placed): Drawn;
  /** Creates a texture from a decoded picture. */
  texture(image: { width: number; height: number }): Texture;
  /** Height of the empty area at the top of a picture, in stage pixels. */
  emptyTop(texture: Texture): number;
  /** Width of one character in pixels. */
  charWidth(char: string, font: Font): number;
  /** Drops measured widths after a font has been loaded. */
  fontsChanged(): void;
}

export let renderer: Renderer = new NullRenderer();

/** Must be called before the first node is created. */
export function setRenderer(next: Renderer): void {
  renderer = next;
}
