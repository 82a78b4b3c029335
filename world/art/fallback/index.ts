/** Draws a decent picture for every address without a recipe. Folder and name of the address decide what it shows. */
import type { Canvas } from '@napi-rs/canvas';
import { mix } from '../../../src/engine/theme/mix';
import { type AtlasPicture, makeAtlas } from '../atlas';
import * as d from '../atlases/draw';
import { drawing } from '../canvas';
import { chance } from '../chance';
import { type Emblem, emblem, type OutlineName } from '../emblems/emblem';
import type { PaintName } from '../emblems/paints';
import { toJpeg, toPng } from '../encode';
import { lacquerPlainButton, tab, toast } from '../interface/controls';
import { drawBackdrop } from '../places/backdrops/picture';
import { scenes } from '../places/backdrops/scenes';
import type { Recipe } from '../Recipe';
import { wantedPictures } from './wanted';

const { lacquer, lacquerLight, paper, gold } = d;

/** Pixels drawn for each pixel shown, for small pictures. */
const SCALE = 2;

function pick<T>(name: string, question: string, from: readonly T[]): T {
  return from[Math.floor(chance(name, question) * from.length)]!;
}

const THINGS: readonly OutlineName[] = [
  'tied-scroll',
  'knapsack',
  'round-potion',
  'present',
  'coin',
  'order',
  'letter',
];
const PAINTS: readonly PaintName[] = ['copper', 'jade', 'water', 'purple', 'flame', 'red', 'hemp', 'steel'];
const thingFor = (name: string): Emblem => emblem([pick(name, 'thing', THINGS), pick(name, 'color', PAINTS)]);

/** Drawings for parts of screens, by a word in the part's name. The first word that is found counts. */
const parts: readonly (readonly [word: RegExp, draw: (name: string) => AtlasPicture])[] = [
  [/tab/i, (name) => d.states(name, [132, 60], 2, (size, state) => tab(size, state * 2))],
  [/btn|button/i, (name) => d.states(name, [168, 60], 2, (size, state) => lacquerPlainButton(size, state * 2))],
  [/title|banner/i, (name) => d.shapes(name, [480, 84], ...toast([480, 84]))],
  [/panel|bg|bottom|back|frame/i, (name) => d.panel(name, [200, 200], paper, 2)],
  [/box|border|slot/i, (name) => d.box(name, [120, 120], mix(lacquer, lacquerLight, 0.3), gold)],
  [/line|division/i, (name) => d.box(name, [240, 4], gold, gold)],
];
const partFor = (name: string): AtlasPicture =>
  parts.find(([word]) => word.test(name))?.[1](name) ?? d.icon(name, thingFor(name), 72);

/** Matches folders of large pictures, which fill the stage or lie behind everything. */
const LARGE = /\/(pictures|background|titles\d|parallaxes|battlebacks\d|HM|Mmap|Logo|cover)\//;

/** Pixels drawn for each pixel shown, for large pictures. */
const STAGE_SHARE = 0.5;

function landscape(name: string): Canvas {
  return drawing(960, 540, (pen) => {
    const picture = drawBackdrop(pick(name, 'scene', Object.values(scenes)), 1 + Math.floor(chance(name, 'seed') * 99));
    const scale = Math.max(960 / picture.width, 540 / picture.height);
    pen.imageSmoothingQuality = 'high';
    pen.drawImage(picture, 0, 0, picture.width * scale, picture.height * scale);
  });
}

function make(address: string): Uint8Array {
  const name = address.slice(address.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
  if (address.endsWith('.atlas') || address.startsWith('res/atlas/')) {
    return makeAtlas(address, [partFor(name)], { scale: SCALE, width: 500 });
  }
  if (address.endsWith('.jpg')) return toJpeg(landscape(name), STAGE_SHARE);
  if (LARGE.test(address)) return toPng(landscape(name), STAGE_SHARE);
  const { width, height, draw } = address.startsWith('image/') ? partFor(name) : d.icon(name, thingFor(name), 96);
  return toPng(drawing(width, height, draw, SCALE), SCALE);
}

export const recipes: Recipe[] = [
  {
    kind: 'everything else',
    matches: /^(GameResource|GlobalRes|image|res)\/.+\.(png|jpg|bmp|atlas)$/,
    addresses: wantedPictures,
    make,
  },
];
