/** Pictures as small files: PNG with a palette of their own, or JPEG for large ones without holes. */
import { crc32, deflateSync } from 'node:zlib';
import type { Canvas } from '@napi-rs/canvas';

/** Tells the loader how many pixels a picture has for one that is shown. */
const scaleMark = (scale: number) => Buffer.from(`Scale\0${scale};`, 'latin1');

const SIGNATURE = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);

function chunk(name: string, data: Uint8Array): Buffer {
  const body = Buffer.concat([Buffer.from(name, 'latin1'), data]);
  const frame = Buffer.alloc(8);
  frame.writeUInt32BE(data.length, 0);
  frame.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([frame.subarray(0, 4), body, frame.subarray(4)]);
}

export function toPng(canvas: Canvas, scale = 1): Uint8Array {
  const { width, height } = canvas;
  const pixels = new Uint32Array(canvas.getContext('2d').getImageData(0, 0, width, height).data.buffer);
  const { colors, indexOf } = palette(pixels);
  const rows = Buffer.alloc((width + 1) * height);
  let [last, index] = [0, indexOf.get(0) ?? 0];
  for (let y = 0, at = 0; y < height; y++) {
    // Each row begins with the number of its filter: none, the best one for palettes.
    rows[at++] = 0;
    for (let x = 0; x < width; x++) {
      const key = grouped(pixels[y * width + x]!);
      if (key !== last) [last, index] = [key, indexOf.get(key)!];
      rows[at++] = index;
    }
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 3], 8);
  return Buffer.concat([
    SIGNATURE,
    chunk('IHDR', header),
    ...(scale === 1 ? [] : [chunk('tEXt', scaleMark(scale))]),
    chunk('PLTE', Buffer.from(colors.flatMap((color) => color.slice(0, 3)))),
    chunk('tRNS', Buffer.from(colors.map(([, , , alpha]) => alpha))),
    chunk('IDAT', deflateSync(rows, { level: 7, memLevel: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

export function toJpeg(canvas: Canvas, scale = 1, quality = 84): Uint8Array {
  const file = canvas.toBuffer('image/jpeg', quality);
  if (scale === 1) return file;
  const mark = scaleMark(scale);
  // A comment may stand right behind the two bytes with which every such file begins.
  const head = Buffer.from([0xff, 0xfe, 0, mark.length + 2]);
  return Buffer.concat([file.subarray(0, 2), head, mark, file.subarray(2)]);
}

/* ---- the palette: boxes of similar colours, split where they differ most ---- */

type Color = readonly [red: number, green: number, blue: number, alpha: number];
interface Entry {
  key: number;
  color: Color;
  count: number;
}

const PALETTE = 256;

/** Very similar colours count as one; all that is clear is the same. */
const grouped = (pixel: number) => (pixel >>> 24 < 4 ? 0 : (pixel & 0xfcfcfcfc) >>> 0);

function palette(pixels: Uint32Array) {
  const entries = [...countColors(pixels)].map(([key, count]): Entry => {
    const channel = (shift: number) => {
      const value = (key >>> shift) & 0xfc;
      return value | (value >> 6);
    };
    return { key, count, color: [channel(0), channel(8), channel(16), channel(24)] };
  });
  const boxes = [boxOf(entries)];
  while (boxes.length < PALETTE) {
    const worst = boxes.reduce((one, other) => (other.spread > one.spread ? other : one));
    if (!worst.spread) break;
    boxes.splice(boxes.indexOf(worst), 1, ...split(worst).map(boxOf));
  }
  const indexOf = new Map<number, number>();
  for (const [index, { entries }] of boxes.entries()) for (const { key } of entries) indexOf.set(key, index);
  return { colors: boxes.map(({ middle }) => middle.map(Math.round) as unknown as Color), indexOf };
}

function countColors(pixels: Uint32Array): Map<number, number> {
  const counts = new Map<number, number>();
  // Neighbours are mostly alike: only where the colour changes is the last run written down.
  let [last, run] = [grouped(pixels[0] ?? 0), 0];
  const store = () => counts.set(last, (counts.get(last) ?? 0) + run);
  for (const pixel of pixels) {
    const key = grouped(pixel);
    if (key !== last) {
      store();
      [last, run] = [key, 0];
    }
    run += 1;
  }
  store();
  return counts;
}

interface Box {
  entries: readonly Entry[];
  middle: Color;
  /** How much its colours differ in the worst channel, weighed by how often they occur. */
  spread: number;
  channel: number;
}

function boxOf(entries: readonly Entry[]): Box {
  let total = 0;
  const [sums, squares] = [
    [0, 0, 0, 0],
    [0, 0, 0, 0],
  ];
  for (const { color, count } of entries) {
    total += count;
    for (let channel = 0; channel < 4; channel++) {
      sums[channel]! += color[channel]! * count;
      squares[channel]! += color[channel]! ** 2 * count;
    }
  }
  const middle = sums.map((sum) => sum / total) as unknown as Color;
  const spreads = squares.map((square, channel) => Math.max(0, square - middle[channel]! ** 2 * total));
  const spread = Math.max(...spreads);
  return { entries, middle, spread: entries.length > 1 ? spread : 0, channel: spreads.indexOf(spread) };
}

function split({ entries, channel, middle }: Box): [readonly Entry[], readonly Entry[]] {
  const upper = entries.filter(({ color }) => color[channel]! > middle[channel]!);
  return upper.length && upper.length < entries.length
    ? [entries.filter(({ color }) => color[channel]! <= middle[channel]!), upper]
    : [entries.slice(0, 1), entries.slice(1)];
}
