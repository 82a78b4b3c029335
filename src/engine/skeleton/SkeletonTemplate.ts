/** A loaded figure, from which any number of players are made. */
import type { Rect } from '../display/NodePlace';
import { Texture } from '../display/Texture';
import { reportError } from '../host/report';
import { loader } from '../loader/loader';
import { type NumberKey, valueAt } from '../time/keyframes';
import type { PartEntry, PictureKey, SkeletonFile } from './format';

/** A piece of the image and the point of it that lies on its part's origin. */
export interface Picture {
  texture: Texture;
  jointX: number;
  jointY: number;
}

/** Place of a part, its angle, and how much of it shows. */
export interface Pose {
  x: number;
  y: number;
  /** Direction and length of the part's own axes: a, b the one that points right, c, d the one that points down. */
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
  /** The movement of each part, by the part's index. */
  tracks: readonly (Track | undefined)[];
  labels: readonly (readonly [ms: number, name: string])[];
}

/** Place, size and angle of a part against its parent, before and after a track has moved it. */
type Stand = Record<Moved, number>;

/** An animation that moves nothing. */
export const AT_REST: Animation = { name: '', ms: 0, tracks: [], labels: [] };

export class SkeletonTemplate {
  readonly animations: readonly Animation[];
  readonly bounds: Rect;
  readonly parts: readonly PartEntry[];
  private readonly pictures: ReadonlyMap<string, Picture>;
  private readonly rest: readonly Stand[];
  private readonly parents: readonly number[];
  /** Indexes of the parts, each after the one that it hangs on. */
  private readonly order: readonly number[];

  constructor(file: SkeletonFile, image: Texture | null) {
    this.parts = file.parts;
    this.pictures = image ? cut(file, image) : new Map();
    const places = new Map(file.parts.map(({ name }, index) => [name, index]));
    this.parents = file.parts.map(({ parent }) => (parent === undefined ? -1 : (places.get(parent) ?? -1)));
    this.order = fromTheRoot(this.parents);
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
        .map(([label, at]) => [at, label] as const)
        .sort((one, other) => one[0] - other[0]),
    }));
    this.bounds = file.bounds ? rectOf(...file.bounds) : this.measure();
  }

  /** The animation of that name or number; a number past the end is the first one. */
  find(nameOrIndex: string | number): Animation | undefined {
    if (typeof nameOrIndex === 'string') return this.animations.find(({ name }) => name === nameOrIndex);
    return this.animations[nameOrIndex] ?? this.animations[0];
  }

  /** Writes into `poses` how every part stands at that moment. */
  pose({ tracks }: Animation, ms: number, poses: readonly Pose[]): void {
    for (const index of this.order) {
      const track = tracks[index];
      const pose = poses[index]!;
      stand(pose, track ? moved(this.rest[index]!, track, ms) : this.rest[index]!, poses[this.parents[index]!]);
      pose.picture = this.pictures.get(pictureAt(track, ms) ?? this.parts[index]!.picture ?? '') ?? null;
    }
  }

  newPoses(): Pose[] {
    return this.parts.map(() => ({ x: 0, y: 0, a: 1, b: 0, c: 0, d: 1, alpha: 1, picture: null }));
  }

  /** The room that the resting parts take. */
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

function cut({ pictures, scale = 1 }: SkeletonFile, image: Texture): Map<string, Picture> {
  return new Map(
    Object.entries(pictures).map(([name, [x, y, width, height, jointX, jointY]]) => {
      const texture = new Texture(image.source, image.x + x, image.y + y, width, height, null, scale);
      return [name, { texture, jointX: jointX / scale, jointY: jointY / scale }];
    }),
  );
}

/** Numbers of the parts, each after its parent. */
function fromTheRoot(parents: readonly number[]): number[] {
  const order = new Set<number>();
  const add = (index: number, waiting: readonly number[]): void => {
    if (waiting.includes(index)) throw new Error('its parts hang on one another in a circle');
    if (index === -1 || order.has(index)) return;
    add(parents[index]!, [...waiting, index]);
    order.add(index);
  };
  for (const index of parents.keys()) add(index, []);
  return [...order];
}

const ADDED: ReadonlySet<Moved> = new Set(['x', 'y', 'rotation']);

function moved(rest: Stand, { moves }: Track, ms: number): Stand {
  const stands = { ...rest };
  for (const [key, keys] of moves) {
    const value = valueAt(keys, ms);
    stands[key] = ADDED.has(key) ? stands[key] + value : stands[key] * value;
  }
  return stands;
}

function stand(pose: Pose, { x, y, rotation, scaleX, scaleY, alpha }: Stand, parent: Pose | undefined): void {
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
  return track?.pictures?.findLast(([at]) => at <= ms)?.[1];
}

/** Figures by the addresses of their files. They stay for the whole run, whatever the loader lets go. */
const templates = new Map<string, SkeletonTemplate>();
/** Addresses of files that hold no figure. Each has been reported once. */
const broken = new Set<string>();

export const getSpineTemplete = (address: string): SkeletonTemplate | null => templates.get(address) ?? null;

export function setSpineTemlete(address: string, template: SkeletonTemplate): void {
  templates.set(address, template);
}

/** Address of a figure's image. */
export const skeletonImage = (address: string): string => address.replace(/\.sk|\.json/, '.png');

/** The figure of a file that is loaded; null when it is not, or when the file is none. */
export function loadedSkeleton(address: string): SkeletonTemplate | null {
  const known = getSpineTemplete(address);
  const file = known || broken.has(address) ? null : loader.getRes<SkeletonFile>(address);
  if (!file) return known;
  try {
    const image = loader.getRes<Texture>(skeletonImage(address));
    const template = new SkeletonTemplate(file, image);
    // Only the image is missing: it may still come.
    if (image) setSpineTemlete(address, template);
    return template;
  } catch (error) {
    broken.add(address);
    reportError(new Error(`${address} holds no figure: ${error instanceof Error ? error.message : error}`));
    return null;
  }
}

/** `done` runs on a later frame, with null when there is no such figure. One without its image plays unseen. */
export function loadSkeleton(address: string, done: (template: SkeletonTemplate | null) => void): void {
  const files = getSpineTemplete(address) ? [] : [address, skeletonImage(address)];
  loader.load(files, () => done(loadedSkeleton(address)));
}
