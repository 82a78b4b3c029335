/**
 * The renderer as the node tree knows it. Nodes write every change straight through to their drawn counterpart.
 */
import type { DrawList } from '../display/DrawList';
import type { Texture } from '../display/Texture';
import { NullRenderer } from './NullRenderer';

export type BlendMode = 'normal' | 'add' | 'multiply' | 'screen' | 'destination-out';

/** Borders of a nine-slice picture that keep their size: top, right, bottom, left. */
export type SizeGrid = readonly [number, number, number, number];

export interface Font {
  face: string;
  size: number;
  bold: boolean;
}

/** A piece of text in one look, placed by its left end and its baseline. */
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

/** Colours of a node's subtree: greyed, or changed by a matrix of four rows of five numbers. */
export interface Look {
  gray: boolean;
  matrix: readonly number[] | null;
  blend: BlendMode;
}

export interface Place {
  x: number;
  y: number;
  set(x: number, y: number): void;
}

/**
 * The owner of a drawn node. The renderer gives it a place to write to and draws by that same object, since places change
 * in every frame.
 */
export interface Placed {
  position: Place;
}

export interface Drawn {
  shape(scaleX: number, scaleY: number, rotation: number, pivotX: number, pivotY: number): void;
  fade(alpha: number): void;
  show(visible: boolean): void;
  /** Puts a child at its place among the children, also one that is there already. */
  insert(child: Drawn, index: number): void;
  remove(child: Drawn): void;
  picture(texture: Texture | null, width: number, height: number, grid: SizeGrid | null): void;
  vector(list: DrawList | null): void;
  text(block: TextBlock | null): void;
  /** Cuts everything to a rectangle from 0, 0; null ends it. */
  clip(width: number | null, height: number): void;
  /** Shows only what lies under the alpha of `mask`, which is drawn in this node's space. */
  mask(mask: Drawn | null): void;
  look(look: Look): void;
  cache(on: boolean): void;
  destroy(): void;
}

export interface Renderer {
  /** The counterpart of `owner`, which stands at 0, 0 from then on. */
  create(owner: Placed): Drawn;
  /** A texture over a decoded picture. */
  texture(image: { width: number; height: number }): Texture;
  /** Number of pixels of the stage at the top of a picture that show nothing. */
  emptyTop(texture: Texture): number;
  /** Width of one character in pixels. */
  charWidth(char: string, font: Font): number;
  /** Forgets measured characters, after a font has arrived. */
  fontsChanged(): void;
}

export let renderer: Renderer = new NullRenderer();

/** To be called before the first node is made. */
export function setRenderer(next: Renderer): void {
  renderer = next;
}
