/**
 * File format of a layered 2D figure or effect: pictures cut from one image, parts attached to one another, and
 * animations that move them. The image has the same name with the ending ".png". Lengths are in pixels, angles in
 * degrees clockwise, times in milliseconds. A repeating animation ends as it begins.
 */
import type { NumberKey } from '../time/keyframes';

export type { KeyEase, NumberKey } from '../time/keyframes';

export interface SkeletonFile {
  /** Image pixels per stage pixel: 2 for figures that stay sharp on high-resolution screens. 1 by default. */
  scale?: number;
  /** Pieces of the image by name. */
  pictures: Readonly<Record<string, PictureEntry>>;
  /**
   * In drawing order, back to front, independent of who is attached to whom: a sword can lie behind the body though the
   * hand holds it.
   */
  parts: readonly PartEntry[];
  /** In the order of their numbers. In a layout, the first one plays by itself. */
  animations: Readonly<Record<string, AnimationEntry>>;
  /** Area that the figure covers around its origin. By default it is measured without any animation. */
  bounds?: readonly [x: number, y: number, width: number, height: number];
}

/** Position and size in the image, then the joint: the point in this piece that lies on the origin of its part. */
export type PictureEntry = readonly [
  x: number,
  y: number,
  width: number,
  height: number,
  jointX: number,
  jointY: number,
];

/**
 * A part as it is without any animation. Its origin is the joint with its parent, and the centre of its rotation and
 * scaling.
 */
export interface PartEntry {
  name: string;
  /**
   * The part that this one is attached to, and whose movement, rotation, scale and opacity it follows. A part without a
   * parent uses the figure's coordinates, whose origin is between the feet of a figure or in the middle of an effect.
   */
  parent?: string;
  /** Name in `pictures`. A part without a picture only carries other parts. */
  picture?: string;
  /** Position of the origin in the parent's coordinates. */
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
  /** By name of the part. A part without a track does not move. */
  tracks: Readonly<Record<string, PartTracks>>;
  /** Named moments that the player reports, such as the hit of a blow or the step of a foot. */
  labels?: Readonly<Record<string, number>>;
}

/**
 * Movement of one part relative to its resting state, so that figures of different proportions can share an animation:
 * `x`, `y` and `rotation` are added, `scaleX`, `scaleY` and `alpha` multiplied.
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

/** Shows another picture from this moment on; "" shows none. */
export type PictureKey = readonly [ms: number, picture: string];
