/** An atlas: many small pictures packed into one large one, with their positions. */
import { Texture } from '../display/Texture';

/** Position and size in the packed picture, then offset and size in the original, whose empty border was cut off. */
type FrameEntry = readonly [
  x: number,
  y: number,
  width: number,
  height: number,
  offsetX?: number,
  offsetY?: number,
  sourceWidth?: number,
  sourceHeight?: number,
];

/** Content of an ".atlas" file. Animations play the frames in this order. */
export interface AtlasFile {
  /** File name of the packed picture, which lies beside this file; by default that of the atlas. */
  image?: string;
  /** Pixels of the packed picture per stage pixel; 1 by default. */
  scale?: number;
  frames: Readonly<Record<string, FrameEntry>>;
}

/** For each atlas the names of its pictures. */
export type AtlasInfo = Readonly<Record<string, { prefix?: string; frames: readonly string[] }>>;

export class Atlas {
  /** The pictures by their short names, in the order of the file. */
  readonly pictures: ReadonlyMap<string, Texture>;

  constructor(
    { frames, scale }: AtlasFile,
    readonly sheet: Texture,
  ) {
    this.pictures = new Map(Object.entries(frames).map(([name, entry]) => [name, cutFrame(sheet, entry, scale)]));
  }

  get frames(): Texture[] {
    return [...this.pictures.values()];
  }
}

function cutFrame(sheet: Texture, entry: FrameEntry, scale?: number): Texture {
  const [x, y, width, height, offsetX = 0, offsetY = 0, sourceWidth = width, sourceHeight = height] = entry;
  const trimmed = offsetX || offsetY || sourceWidth !== width || sourceHeight !== height;
  const trim = trimmed ? { offsetX, offsetY, sourceWidth, sourceHeight } : null;
  return new Texture(sheet.source, sheet.x + x, sheet.y + y, width, height, trim, scale);
}

/** Address under which the packed picture is cached. */
export const sheetAddress = (atlas: string) => atlas.replace('.atlas', '.png');

/** Address from which the packed picture is loaded. */
export function sheetFile(atlas: string, { image }: AtlasFile): string {
  return image ? atlas.slice(0, atlas.lastIndexOf('/') + 1) + image : sheetAddress(atlas);
}

/** Path that is put before a picture's short name: "image/UI.Dir/" for "res/atlas/image/UI.Dir.atlas". */
export function pathPrefix(atlas: string, info: AtlasInfo): string {
  return info[atlas]?.prefix ?? `${atlas.replace(/^res\/atlas\//, '').replace(/\.atlas$/, '')}/`;
}
