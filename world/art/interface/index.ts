/** The interface's own pictures: one atlas of parts, and the grounds that repeat or fill the stage. */
import { createCanvas } from '@napi-rs/canvas';
import type { AtlasFile } from '../../../src/engine/loader/atlas';
import type { Recipe } from '../Recipe';
import { grounds } from './grounds';
import { pack } from './pack';
import { drawnParts } from './parts';
import { SAMPLE_SIZE, sample, sampleNames } from './samples';
import { group, paint, type Shape } from './shapes';

/** Parts are drawn twice as large as they are shown, so that they stay sharp on fine screens. */
const SCALE = 2;
const ATLAS_WIDTH = 1000;

function picture(width: number, height: number, scale: number, shapes: readonly Shape[]): Uint8Array {
  const canvas = createCanvas(width * scale, height * scale);
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  paint(pen, shapes);
  return canvas.toBuffer('image/png');
}

const layout = () => pack(drawnParts(), ATLAS_WIDTH);

function atlasFile(): Uint8Array {
  const frames = [...layout().places].map(([{ name, width, height }, { x, y }]) => [
    `${name}.png`,
    [x * SCALE, y * SCALE, width * SCALE, height * SCALE],
  ]);
  const file: AtlasFile = { image: 'parts.png', scale: SCALE, frames: Object.fromEntries(frames) };
  return new TextEncoder().encode(JSON.stringify(file));
}

function atlasPicture(): Uint8Array {
  const { places, width, height } = layout();
  const shapes = [...places].map(([part, { x, y }]) => group([x, y], ...part.shapes));
  return picture(width, height, SCALE, shapes);
}

/** The name in an address like "theme/paper.png". */
const nameIn = (address: string) => /(\w+)\.png$/.exec(address)![1]!;

export const recipes: Recipe[] = [
  {
    kind: 'interface parts',
    matches: /^theme\/parts\.(atlas|png)$/,
    addresses: () => ['theme/parts.atlas', 'theme/parts.png'],
    make: (address) => (address.endsWith('.atlas') ? atlasFile() : atlasPicture()),
  },
  {
    kind: 'interface grounds',
    matches: new RegExp(`^theme/(${Object.keys(grounds).join('|')})\\.png$`),
    addresses: () => Object.keys(grounds).map((name) => `theme/${name}.png`),
    make(address) {
      const { width, height, shapes } = grounds[nameIn(address)]!();
      return picture(width, height, 1, shapes);
    },
  },
  {
    kind: 'samples for the kit page',
    matches: new RegExp(`^kit/(${sampleNames.join('|')})\\.png$`),
    addresses: () => sampleNames.map((name) => `kit/${name}.png`),
    make: (address) => picture(SAMPLE_SIZE, SAMPLE_SIZE, 1, sample(nameIn(address))),
  },
];
