/**
 * The file of a layered 2D figure or effect: pictures cut from one image, parts that hang on one another, and
 * animations that move them. The image lies beside the file, under its name with ".png" in place of ".json" or ".sk".
 * Lengths are pixels, angles degrees clockwise, times milliseconds. An animation that repeats ends as it begins.
 */
import type { NumberKey } from '../time/keyframes';

export type { KeyEase, NumberKey } from '../time/keyframes';

export interface SkeletonFile {
  /** Pixels of the image for one that is shown: 2 for figures that stay sharp on fine screens. 1 without it. */
  scale?: number;
  /** Pieces of the image by name. */
  pictures: Readonly<Record<string, PictureEntry>>;
  /** Back to front, whatever hangs on what: a sword can lie behind the body though the hand holds it. */
  parts: readonly PartEntry[];
  /** In the order in which they are numbered. The first one is what an effect in a layout plays by itself. */
  animations: Readonly<Record<string, AnimationEntry>>;
  /** Room that the figure takes around its origin; measured from the resting parts when it is not given. */
  bounds?: readonly [x: number, y: number, width: number, height: number];
}

/** Place and size in the image, then the joint: the point of this piece that lies on its part's origin. */
export type PictureEntry = readonly [
  x: number,
  y: number,
  width: number,
  height: number,
  jointX: number,
  jointY: number,
];

/** One part at rest. Its origin is where it joins its parent, and the point about which it turns and grows. */
export interface PartEntry {
  name: string;
  /**
   * The part that this one moves, turns, grows and fades with. A part without a parent stands in the figure's own space,
   * whose 0, 0 is the feet of a figure and the middle of an effect.
   */
  parent?: string;
  /** Name in `pictures`; a part without one shows nothing and only carries others. */
  picture?: string;
  /** The origin in the parent's space. */
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
  alpha?: number;
  /** "add" for glows and sparks. */
  blend?: 'normal' | 'add' | 'multiply' | 'screen';
}

export interface AnimationEntry {
  ms: number;
  /** By name of the part. A part without a track stays as it rests. */
  tracks: Readonly<Record<string, PartTracks>>;
  /** Moments that the player reports by name: the hit of a blow, the step of a foot. */
  labels?: Readonly<Record<string, number>>;
}

/**
 * Movement of one part against its rest, so that figures of different build can share an animation: `x`, `y` and
 * `rotation` are added to the part's own, `scaleX`, `scaleY` and `alpha` multiplied with it.
 */
export interface PartTracks {
  x?: readonly NumberKey[];
  y?: readonly NumberKey[];
  rotation?: readonly NumberKey[];
  scaleX?: readonly NumberKey[];
  scaleY?: readonly NumberKey[];
  alpha?: readonly NumberKey[];
  picture?: readonly PictureKey[];
}

/** Shows another picture from that moment on; "" shows none. */
export type PictureKey = readonly [ms: number, picture: string];
