/** Packs many small pictures into one, and writes the list with the place of each. */
import { createCanvas } from '@napi-rs/canvas';
import type { AtlasFile } from '../../src/engine/loader/atlas';
import type { Pen } from './canvas';
import { toPng } from './encode';

export interface AtlasPicture {
  /** Name within the atlas, with the ending of the file. */
  name: string;
  /** Size as it is shown. */
  width: number;
  height: number;
  /** Draws the picture with its corner at 0, 0, in the size given above. */
  draw(pen: Pen): void;
}

interface Options {
  /** Pixels drawn for each pixel shown. */
  scale?: number;
  /** Width of the packed picture, as shown. */
  width?: number;
  /** Name of the packed picture, if it is not the atlas's own name. */
  image?: string;
}

/** Free pixels between neighbours, so that none shows at the edge of another. */
const GAP = 2;

/** Finds a place for each piece: the highest pieces first, each where it ends highest up. */
function pack(pieces: readonly AtlasPicture[], width: number) {
  const places = new Map<AtlasPicture, { x: number; y: number }>();
  /** Height to which each column of pixels is filled. */
  const filled = new Uint32Array(width);
  for (const piece of [...pieces].sort((a, b) => b.height - a.height)) {
    const reach = piece.width + GAP;
    if (reach > width) throw new Error(`${piece.name} is wider than its atlas`);
    let best = { x: 0, y: Number.POSITIVE_INFINITY };
    for (let x = 0; x + reach <= width; x++) {
      const y = Math.max(...filled.subarray(x, x + reach));
      if (y < best.y) best = { x, y };
    }
    places.set(piece, best);
    filled.fill(best.y + piece.height + GAP, best.x, best.x + reach);
  }
  return { places, height: Math.max(...filled) };
}

/** Makes the file that the address asks for: the list of the atlas or its picture. */
export function makeAtlas(address: string, pieces: readonly AtlasPicture[], options: Options = {}): Uint8Array {
  const { scale = 1, width = 1024, image } = options;
  const { places, height } = pack(pieces, width);
  if (address.endsWith('.atlas')) {
    const frames = pieces.map((piece) => {
      const { x, y } = places.get(piece)!;
      return [piece.name, [x, y, piece.width, piece.height].map((value) => value * scale)];
    });
    const file: AtlasFile = { image, scale: scale === 1 ? undefined : scale, frames: Object.fromEntries(frames) };
    return new TextEncoder().encode(JSON.stringify(file));
  }
  const canvas = createCanvas(width * scale, height * scale);
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  for (const [piece, { x, y }] of places) {
    pen.save();
    pen.translate(x, y);
    pen.beginPath();
    pen.rect(0, 0, piece.width, piece.height);
    pen.clip();
    piece.draw(pen);
    pen.restore();
  }
  return toPng(canvas);
}
