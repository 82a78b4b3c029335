/** Many small pictures packed into one large one, and the list of what is packed where. */
import { Texture } from '../display/Texture';

/** Place in the packed picture, then place and size in the original whose empty border was cut away. */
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

/** The content of an ".atlas" file. Animations play the frames in the order of the file. */
export interface AtlasFile {
  /** Name of the packed picture beside this file; without one it is named like the atlas. */
  image?: string;
  /** Pixels of the packed picture for one that is shown; 1 where it is not given. */
  scale?: number;
  frames: Readonly<Record<string, FrameEntry>>;
}

/** The packing information: for each atlas, the pictures that lie in it. */
export type AtlasInfo = Readonly<Record<string, { prefix?: string; frames: readonly string[] }>>;

export class Atlas {
  /** The pictures by their short names, in the order of the file. */
  readonly pictures: ReadonlyMap<string, Texture>;

  constructor(
    { frames, scale }: AtlasFile,
    readonly sheet: Texture,
  ) {
    this.pictures = new Map(Object.entries(frames).map(([name, entry]) => [name, cut(sheet, entry, scale)]));
  }

  get frames(): Texture[] {
    return [...this.pictures.values()];
  }
}

function cut(sheet: Texture, entry: FrameEntry, scale?: number): Texture {
  const [x, y, width, height, offsetX = 0, offsetY = 0, sourceWidth = width, sourceHeight = height] = entry;
  const trimmed = offsetX || offsetY || sourceWidth !== width || sourceHeight !== height;
  const trim = trimmed ? { offsetX, offsetY, sourceWidth, sourceHeight } : null;
  return new Texture(sheet.source, sheet.x + x, sheet.y + y, width, height, trim, scale);
}

/** Address under which the packed picture is cached: the atlas's own with the other ending. */
export const sheetAddress = (atlas: string) => atlas.replace('.atlas', '.png');

/** The file of the packed picture. */
export function sheetFile(atlas: string, { image }: AtlasFile): string {
  return image ? atlas.slice(0, atlas.lastIndexOf('/') + 1) + image : sheetAddress(atlas);
}

/** The part of the path before the short names: "res/atlas/image/UI.Dir.atlas" holds "image/UI.Dir/V3.png". */
export function pathPrefix(atlas: string, info: AtlasInfo): string {
  return info[atlas]?.prefix ?? `${atlas.replace(/^res\/atlas\//, '').replace(/\.atlas$/, '')}/`;
}
