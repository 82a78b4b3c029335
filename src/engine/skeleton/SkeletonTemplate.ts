/** Data of a loaded figure, which any number of players can share. */
import type { Rect } from '../display/NodePlace';
import { Texture } from '../display/Texture';
import { reportError } from '../host/report';
import { loader } from '../loader/loader';
import { type NumberKey, valueAt } from '../time/keyframes';
import type { PartEntry, PictureKey, SkeletonFile } from './format';

/** A piece of the image, and the point in it that lies on the origin of its part. */
interface Picture {
  texture: Texture;
  jointX: number;
  jointY: number;
}

/** State of a part at one moment, in the figure's coordinates. */
export interface PartPose {
  x: number;
  y: number;
  /** The part's transformed axes: a, b is the one that points right, c, d the one that points down. */
  a: number;
  b: number;
  c: number;
  d: number;
  alpha: number;
  picture: Picture | null;
}

type Moved = 'x' | 'y' | 'rotation' | 'scaleX' | 'scaleY' | 'alpha';

interface Track {
  moves: readonly (readonly [Moved, readonly NumberKey[]])[];
  pictures: readonly PictureKey[] | null;
}

export interface Animation {
  name: string;
  ms: number;
  /** Movement of each part, by the part's index. */
  tracks: readonly (Track | undefined)[];
  labels: readonly (readonly [ms: number, name: string])[];
}

/** Position, scale, angle and opacity of a part relative to its parent. */
type Stand = Record<Moved, number>;

/** An animation without movement. */
export const AT_REST: Animation = { name: '', ms: 0, tracks: [], labels: [] };

export class SkeletonTemplate {
  readonly animations: readonly Animation[];
  readonly bounds: Rect;
  readonly parts: readonly PartEntry[];
  private readonly pictures: ReadonlyMap<string, Picture>;
  private readonly rest: readonly Stand[];
  private readonly parents: readonly number[];
  /** Indexes of the parts, parents before their children. */
  private readonly order: readonly number[];

  constructor(file: SkeletonFile, image: Texture | null) {
    this.parts = file.parts;
    this.pictures = image ? cutPictures(file, image) : new Map();
    const indexes = new Map(file.parts.map(({ name }, index) => [name, index]));
    this.parents = file.parts.map(({ parent }) => (parent === undefined ? -1 : (indexes.get(parent) ?? -1)));
    this.order = parentsFirst(this.parents);
    this.rest = file.parts.map((part) => ({
      x: part.x ?? 0,
      y: part.y ?? 0,
      rotation: part.rotation ?? 0,
      scaleX: part.scaleX ?? 1,
      scaleY: part.scaleY ?? 1,
      alpha: part.alpha ?? 1,
    }));
    this.animations = Object.entries(file.animations).map(([name, { ms, tracks, labels = {} }]) => ({
      name,
      ms,
      tracks: file.parts.map((part) => {
        if (!tracks[part.name]) return undefined;
        const { picture = null, ...moves } = tracks[part.name]!;
        return { moves: Object.entries(moves) as [Moved, readonly NumberKey[]][], pictures: picture };
      }),
      labels: Object.entries(labels)
        .map(([label, ms]) => [ms, label] as const)
        .sort((a, b) => a[0] - b[0]),
    }));
    this.bounds = file.bounds ? rectOf(...file.bounds) : this.measure();
  }

  /** Finds an animation by name or number; a number past the end gives the first one. */
  find(nameOrIndex: string | number): Animation | undefined {
    if (typeof nameOrIndex === 'string') return this.animations.find(({ name }) => name === nameOrIndex);
    return this.animations[nameOrIndex] ?? this.animations[0];
  }

  /** Computes the state of every part at a moment and writes it into `poses`. */
  pose({ tracks }: Animation, ms: number, poses: readonly PartPose[]): void {
    for (const index of this.order) {
      const track = tracks[index];
      const pose = poses[index]!;
      setPose(pose, track ? moved(this.rest[index]!, track, ms) : this.rest[index]!, poses[this.parents[index]!]);
      pose.picture = this.pictures.get(pictureAt(track, ms) ?? this.parts[index]!.picture ?? '') ?? null;
    }
  }

  newPoses(): PartPose[] {
    return this.parts.map(() => ({ x: 0, y: 0, a: 1, b: 0, c: 0, d: 1, alpha: 1, picture: null }));
  }

  /** Area that the figure covers while no animation moves it. */
  private measure(): Rect {
    const poses = this.newPoses();
    this.pose(AT_REST, 0, poses);
    const corners = poses.flatMap(({ x, y, a, b, c, d, picture }) => {
      if (!picture) return [];
      const { texture, jointX, jointY } = picture;
      const sides = [-jointX, texture.width - jointX];
      const ends = [-jointY, texture.height - jointY];
      return sides.flatMap((dx) => ends.map((dy) => [x + a * dx + c * dy, y + b * dx + d * dy] as const));
    });
    if (!corners.length) return rectOf(0, 0, 0, 0);
    const [left, top] = [0, 1].map((axis) => Math.min(...corners.map((corner) => corner[axis]!)));
    const [right, bottom] = [0, 1].map((axis) => Math.max(...corners.map((corner) => corner[axis]!)));
    return rectOf(left!, top!, right! - left!, bottom! - top!);
  }
}

const rectOf = (x: number, y: number, width: number, height: number): Rect => ({ x, y, width, height });

function cutPictures({ pictures, scale = 1 }: SkeletonFile, image: Texture): Map<string, Picture> {
  return new Map(
    Object.entries(pictures).map(([name, [x, y, width, height, jointX, jointY]]) => {
      const texture = new Texture(image.source, image.x + x, image.y + y, width, height, null, scale);
      return [name, { texture, jointX: jointX / scale, jointY: jointY / scale }];
    }),
  );
}

/** Indexes of the parts, parents before their children. */
function parentsFirst(parents: readonly number[]): number[] {
  const order = new Set<number>();
  const add = (index: number, descendants: readonly number[]): void => {
    if (descendants.includes(index)) throw new Error('its parts hang on one another in a circle');
    if (index === -1 || order.has(index)) return;
    add(parents[index]!, [...descendants, index]);
    order.add(index);
  };
  for (const index of parents.keys()) add(index, []);
  return [...order];
}

const ADDED: ReadonlySet<Moved> = new Set(['x', 'y', 'rotation']);

function moved(rest: Stand, { moves }: Track, ms: number): Stand {
  const result = { ...rest };
  for (const [key, keys] of moves) {
    const value = valueAt(keys, ms);
    result[key] = ADDED.has(key) ? result[key] + value : result[key] * value;
  }
  return result;
}

function setPose(pose: PartPose, { x, y, rotation, scaleX, scaleY, alpha }: Stand, parent: PartPose | undefined): void {
  const angle = (rotation * Math.PI) / 180;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const { a, b, c, d } = parent ?? { a: 1, b: 0, c: 0, d: 1 };
  pose.x = (parent?.x ?? 0) + a * x + c * y;
  pose.y = (parent?.y ?? 0) + b * x + d * y;
  pose.a = (a * cos + c * sin) * scaleX;
  pose.b = (b * cos + d * sin) * scaleX;
  pose.c = (c * cos - a * sin) * scaleY;
  pose.d = (d * cos - b * sin) * scaleY;
  pose.alpha = (parent?.alpha ?? 1) * alpha;
}

function pictureAt(track: Track | undefined, ms: number): string | undefined {
  return track?.pictures?.findLast(([start]) => start <= ms)?.[1];
}

/** Loaded figures by address. They are kept even when the loader drops their files. */
const templates = new Map<string, SkeletonTemplate>();
/** Addresses of invalid files, each of which has been reported once. */
const invalidFiles = new Set<string>();

export const getSpineTemplete = (address: string): SkeletonTemplate | null => templates.get(address) ?? null;

export function setSpineTemlete(address: string, template: SkeletonTemplate): void {
  templates.set(address, template);
}

/** Address of a figure's image. */
export const skeletonImage = (address: string): string => address.replace(/\.sk|\.json/, '.png');

/** The figure of a loaded file, or null when the file is not loaded or invalid. */
export function loadedSkeleton(address: string): SkeletonTemplate | null {
  const existing = getSpineTemplete(address);
  const file = existing || invalidFiles.has(address) ? null : loader.getRes<SkeletonFile>(address);
  if (!file) return existing;
  try {
    const image = loader.getRes<Texture>(skeletonImage(address));
    const template = new SkeletonTemplate(file, image);
    // Without its image, the figure is not kept: the image may still load.
    if (image) setSpineTemlete(address, template);
    return template;
  } catch (error) {
    invalidFiles.add(address);
    reportError(new Error(`${address} holds no figure: ${error instanceof Error ? error.message : error}`));
    return null;
  }
}

/** `done` runs on a later frame, with null when there is no such figure. A figure without its image plays invisibly. */
export function loadSkeleton(address: string, done: (template: SkeletonTemplate | null) => void): void {
  const files = getSpineTemplete(address) ? [] : [address, skeletonImage(address)];
  loader.load(files, () => done(loadedSkeleton(address)));
}
