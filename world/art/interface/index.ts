/** Pictures of the interface: one atlas of parts, and the grounds that are repeated or fill the stage. */
import { type AtlasPicture, makeAtlas } from '../atlas';
import { drawing } from '../canvas';
import { toPng } from '../encode';
import type { Recipe } from '../Recipe';
import { grounds } from './grounds';
import { drawnParts } from './parts';
import { sample, sampleNames } from './samples';
import { paint } from './shapes';

/** Pixels drawn for each pixel shown. Parts stay sharp on fine screens. */
const SCALE = 2;
const ATLAS_WIDTH = 1000;

const atlasPieces = () =>
  drawnParts().map(
    ({ name, width, height, shapes }): AtlasPicture => ({
      name: `${name}.png`,
      width,
      height,
      draw: (pen) => paint(pen, shapes),
    }),
  );

/** Name of the picture in an address like "theme/paper.png". */
const nameIn = (address: string) => /(\w+)\.png$/.exec(address)![1]!;

export const recipes: Recipe[] = [
  {
    kind: 'interface parts',
    matches: /^theme\/parts\.(atlas|png)$/,
    addresses: () => ['theme/parts.atlas', 'theme/parts.png'],
    make: (address) => makeAtlas(address, atlasPieces(), { scale: SCALE, width: ATLAS_WIDTH, image: 'parts.png' }),
  },
  {
    kind: 'interface grounds',
    matches: new RegExp(`^theme/(${Object.keys(grounds).join('|')})\\.png$`),
    addresses: () => Object.keys(grounds).map((name) => `theme/${name}.png`),
    make(address) {
      const { width, height, shapes } = grounds[nameIn(address)]!();
      return toPng(drawing(width, height, (pen) => paint(pen, shapes)));
    },
  },
  {
    kind: 'samples for the kit page',
    matches: new RegExp(`^kit/(${sampleNames.join('|')})\\.png$`),
    addresses: () => sampleNames.map((name) => `kit/${name}.png`),
    make: (address) => sample(nameIn(address)),
  },
];
