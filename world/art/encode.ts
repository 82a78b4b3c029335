/** Writes pictures as small files: PNG with a palette, or JPEG for large pictures without transparent places. */
import { crc32, deflateSync } from 'node:zlib';
import type { Canvas } from '@napi-rs/canvas';
import { LARGEST_PICTURE } from '../../src/engine/render/webgl';

/** Mark in a file that tells the loader the picture's scale: pixels drawn for each pixel shown. */
const scaleMark = (scale: number) => Buffer.from(`Scale\0${scale};`, 'latin1');

const SIGNATURE = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);

function chunk(name: string, data: Uint8Array): Buffer {
  const body = Buffer.concat([Buffer.from(name, 'latin1'), data]);
  const frame = Buffer.alloc(8);
  frame.writeUInt32BE(data.length, 0);
  frame.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([frame.subarray(0, 4), body, frame.subarray(4)]);
}

function checkSize({ width, height }: Canvas): void {
  if (Math.max(width, height) <= LARGEST_PICTURE) return;
  throw new Error(`${width} x ${height} pixels are too many for the graphics cards of many phones`);
}

export function toPng(canvas: Canvas, scale = 1): Uint8Array {
  checkSize(canvas);
  const { width, height } = canvas;
  const pixels = new Int32Array(canvas.getContext('2d').getImageData(0, 0, width, height).data.buffer);
  const colors = countColors(pixels);
  const { boxes, boxOfColor } = sortColors(colors);
  const rows = Buffer.alloc((width + 1) * height);
  for (let y = 0, from = 0, at = 0; y < height; y++) {
    // Each row begins with the number of its filter. No filter (0) is best for palettes.
    rows[at++] = 0;
    for (const end = from + width; from < end; from++) rows[at++] = boxOfColor[colors.numbers[from]!]!;
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 3], 8);
  const middles = boxes.map(({ middle }) => middle.map(Math.round));
  return Buffer.concat([
    SIGNATURE,
    chunk('IHDR', header),
    ...(scale === 1 ? [] : [chunk('tEXt', scaleMark(scale))]),
    chunk('PLTE', Buffer.from(middles.flatMap((color) => color.slice(0, 3)))),
    chunk('tRNS', Buffer.from(middles.map((color) => color[3]!))),
    chunk('IDAT', deflateSync(rows, { level: 7, memLevel: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

export function toJpeg(canvas: Canvas, scale = 1, quality = 84): Uint8Array {
  checkSize(canvas);
  const file = canvas.toBuffer('image/jpeg', quality);
  if (scale === 1) return file;
  const mark = scaleMark(scale);
  // A JPEG file begins with two bytes. A comment may stand right behind them.
  const head = Buffer.from([0xff, 0xfe, 0, mark.length + 2]);
  return Buffer.concat([file.subarray(0, 2), head, mark, file.subarray(2)]);
}

/* ---- the palette: boxes of similar colours, split where they differ most ---- */

const PALETTE = 256;
const CHANNELS = [0, 1, 2, 3] as const;

/** Treats very similar colours as one, and all transparent pixels as the same. */
const grouped = (pixel: number) => (pixel >>> 24 < 4 ? 0 : pixel & 0xfcfcfcfc);

/** All colours of a picture. There may be a hundred thousand, so they are kept in plain lists and not as objects. */
interface Colors {
  /** Colours by number, in the order in which they first occur. */
  keys: Int32Array;
  counts: Uint32Array;
  /** Number of the colour of each pixel. */
  numbers: Uint32Array;
}

/** Finds the index of a colour in `places`, which holds its number plus one. A 0 there means that the colour is new. */
function placeOf(key: number, keys: Int32Array, places: Uint32Array): number {
  const last = places.length - 1;
  let place = (Math.imul(key, 0x9e3779b1) >>> 8) & last;
  while (places[place] && keys[places[place]! - 1] !== key) place = (place + 1) & last;
  return place;
}

function countColors(pixels: Int32Array): Colors {
  const numbers = new Uint32Array(pixels.length);
  let keys = new Int32Array(2048);
  let counts = new Uint32Array(2048);
  let places = new Uint32Array(4 * keys.length);
  let size = 0;
  let last = 0;
  let number = -1;
  for (let at = 0; at < pixels.length; at++) {
    const key = grouped(pixels[at]!);
    // Neighbouring pixels mostly have the same colour.
    if (key !== last || number < 0) {
      const place = placeOf(key, keys, places);
      if (!places[place]) {
        keys[size] = key;
        places[place] = ++size;
      }
      last = key;
      number = places[place]! - 1;
      if (size === keys.length) {
        const [fewerKeys, fewerCounts] = [keys, counts];
        keys = new Int32Array(2 * size);
        counts = new Uint32Array(2 * size);
        places = new Uint32Array(4 * keys.length);
        keys.set(fewerKeys);
        counts.set(fewerCounts);
        for (let one = 0; one < size; one++) places[placeOf(keys[one]!, keys, places)] = one + 1;
      }
    }
    counts[number]! += 1;
    numbers[at] = number;
  }
  return { keys: keys.subarray(0, size), counts, numbers };
}

interface Box {
  /** Numbers of the colours in the box. */
  colors: Uint32Array;
  middle: readonly number[];
  /** Difference of the colours in the channel where they differ most. Frequent colours count more. */
  spread: number;
  channel: number;
}

function sortColors({ keys, counts }: Colors): { boxes: readonly Box[]; boxOfColor: Uint8Array } {
  const channels = CHANNELS.map((channel) =>
    Uint8Array.from(keys, (key) => {
      const value = (key >>> (8 * channel)) & 0xfc;
      return value | (value >> 6);
    }),
  );

  const boxOf = (colors: Uint32Array): Box => {
    let total = 0;
    for (const color of colors) total += counts[color]!;
    const middle: number[] = [];
    const spreads = channels.map((values) => {
      let [sum, squares] = [0, 0];
      for (let at = 0; at < colors.length; at++) {
        const color = colors[at]!;
        const weighed = values[color]! * counts[color]!;
        sum += weighed;
        squares += weighed * values[color]!;
      }
      middle.push(sum / total);
      return Math.max(0, squares - (sum / total) ** 2 * total);
    });
    const spread = Math.max(...spreads);
    return { colors, middle, spread: colors.length > 1 ? spread : 0, channel: spreads.indexOf(spread) };
  };

  const split = ({ colors, channel, middle }: Box): Uint32Array[] => {
    const values = channels[channel]!;
    const upper = colors.filter((color) => values[color]! > middle[channel]!);
    return upper.length && upper.length < colors.length
      ? [colors.filter((color) => values[color]! <= middle[channel]!), upper]
      : [colors.subarray(0, 1), colors.subarray(1)];
  };

  const boxes = [boxOf(Uint32Array.from({ length: keys.length }, (_, color) => color))];
  while (boxes.length < PALETTE) {
    const worst = boxes.reduce((one, other) => (other.spread > one.spread ? other : one));
    if (!worst.spread) break;
    boxes.splice(boxes.indexOf(worst), 1, ...split(worst).map(boxOf));
  }
  const boxOfColor = new Uint8Array(keys.length);
  for (const [index, { colors }] of boxes.entries()) for (const color of colors) boxOfColor[color] = index;
  return { boxes, boxOfColor };
}
