/** Packs many small pictures into one, and tells the loader what lies where. */
import { createCanvas } from '@napi-rs/canvas';
import type { AtlasFile } from '../../src/engine/loader/atlas';
import type { Pen } from './canvas';
import { toPng } from './encode';

export interface Piece {
  /** Name within the atlas, with its ending. */
  name: string;
  /** Size as it is shown. */
  width: number;
  height: number;
  /** Draws the piece at 0, 0 in the size given above. */
  draw(pen: Pen): void;
}

interface Options {
  /** Pixels drawn for one that is shown. */
  scale?: number;
  /** Width of the packed picture, as shown. */
  width?: number;
  /** Name of the packed picture where it differs from the atlas's own. */
  image?: string;
}

/** Free pixels between neighbours, so that none shows at the edge of another. */
const GAP = 2;

/** Puts each piece, the highest first, where it reaches least far down, and tells its place and the whole's height. */
function pack(pieces: readonly Piece[], width: number) {
  const places = new Map<Piece, { x: number; y: number }>();
  /** How far each column of pixels is filled. */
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

/** The list of an atlas, in the order of the pieces, or its picture: whichever the address asks for. */
export function makeAtlas(address: string, pieces: readonly Piece[], options: Options = {}): Uint8Array {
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
