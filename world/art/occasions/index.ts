/** More pages of the activity window: the hall of merit with its rankings, the parcel room, and medals for rows of tasks. */
import { drawing, type Pen } from '../canvas';
import { toJpeg, toPng } from '../encode';
import type { Recipe } from '../Recipe';
import { MEDAL, medal, medalNames } from './medals';
import { HALL, hall, PAINTING, painting, paintings } from './merit';
import { counter, GIRL, girl, ROOM, room, SLIP, slip } from './parcels';

interface Picture {
  size: readonly [width: number, height: number];
  draw: (pen: Pen) => void;
}

const series = (
  folder: string,
  names: readonly string[],
  size: Picture['size'],
  draw: (pen: Pen, name: string) => void,
) =>
  Object.fromEntries(
    names.map((name): [string, Picture] => [`${folder}/${name}.png`, { size, draw: (pen) => draw(pen, name) }]),
  );

const pictures: Readonly<Record<string, Picture>> = {
  'rankings/hall.jpg': { size: HALL, draw: hall },
  ...series('rankings', Object.keys(paintings), PAINTING, painting),
  'parcels/room.jpg': { size: ROOM, draw: room },
  'parcels/counter.png': { size: ROOM, draw: counter },
  'parcels/girl.png': { size: GIRL, draw: girl },
  'parcels/slip.png': { size: SLIP, draw: slip },
  ...series('medals', medalNames, MEDAL, medal),
};

/** Pixels for one that is shown. */
const SCALE = 1.5;

const matches = new RegExp(`^image/activities/(${Object.keys(pictures).join('|').replaceAll('.', '\\.')})$`);

export const recipes: Recipe[] = [
  {
    kind: 'rankings, parcels and medals of the activity window',
    matches,
    addresses: () => Object.keys(pictures).map((name) => `image/activities/${name}`),
    make(address) {
      const { size, draw } = pictures[matches.exec(address)![1]!]!;
      return (address.endsWith('.jpg') ? toJpeg : toPng)(drawing(...size, draw, SCALE), SCALE);
    },
  },
];
