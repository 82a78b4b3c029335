/** More pages of the activity window: the hall of merit with its rankings, the parcel room, and medals for tasks. */
import type { Pen } from '../canvas';
import { type Picture, type Pictures, painted } from '../painted';
import type { Recipe } from '../Recipe';
import { MEDAL, medal, medalNames } from './medals';
import { HALL, hall, PAINTING, painting, paintings } from './merit';
import { counter, GIRL, girl, ROOM, room, SLIP, slip } from './parcels';

const series = (
  folder: string,
  names: readonly string[],
  size: Picture['size'],
  draw: (pen: Pen, name: string) => void,
) =>
  Object.fromEntries(
    names.map((name): [string, Picture] => [`${folder}/${name}.png`, { size, draw: (pen) => draw(pen, name) }]),
  );

const pictures: Pictures = {
  'rankings/hall.jpg': { size: HALL, draw: hall },
  ...series('rankings', Object.keys(paintings), PAINTING, painting),
  'parcels/room.jpg': { size: ROOM, draw: room },
  'parcels/counter.png': { size: ROOM, draw: counter },
  'parcels/girl.png': { size: GIRL, draw: girl },
  'parcels/slip.png': { size: SLIP, draw: slip },
  ...series('medals', medalNames, MEDAL, medal),
};

/** Pixels drawn for each pixel shown. */
const SCALE = 1.5;

export const recipes: Recipe[] = [
  painted('rankings, parcels and medals of the activity window', 'image/activities/*', pictures, SCALE),
];
