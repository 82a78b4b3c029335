/** Five ways to come back stronger, each a sign on a medal. */
import type { Pen } from '../canvas';
import { drawEmblem, type Emblem, emblem } from '../emblems/emblem';
import { disc, paint } from '../interface/shapes';
import { gold, goldLight, ink, jade, mix, night, orange, seal, violet } from '../places/paint/colors';

export const WAY = 116;
const MIDDLE = WAY / 2;
const ICON = 70;

const ways: Readonly<Record<string, readonly [field: string, sign: Emblem]>> = {
  recruit: [seal, emblem(['light-helm', 'steel'])],
  stars: [violet, emblem(['laurels-trophy', 'gold'])],
  skills: [night, emblem(['secret-book', 'ice'])],
  buying: [jade, emblem(['chest-armor', 'bronze'])],
  forging: [orange, emblem(['anvil', 'iron'])],
};

const drawWay = (pen: Pen, [field, sign]: (typeof ways)[string]): void => {
  const ground = mix(field, ink, 0.35);
  paint(pen, [
    disc(MIDDLE, MIDDLE, 57, { fill: ink }),
    disc(MIDDLE, MIDDLE, 54, { fill: gold }),
    disc(MIDDLE - 2, MIDDLE - 2, 51, { fill: goldLight }),
    disc(MIDDLE, MIDDLE, 48, { fill: ink }),
    disc(MIDDLE, MIDDLE, 46, { fill: ground }),
    disc(MIDDLE, MIDDLE, 40, { line: mix(ground, goldLight, 0.35), width: 1.6 }),
  ]);
  drawEmblem(pen, sign, MIDDLE - ICON / 2, MIDDLE - ICON / 2, ICON);
};

export const wayPictures = Object.fromEntries(
  Object.entries(ways).map(([name, way]) => [name, { width: WAY, height: WAY, draw: (pen: Pen) => drawWay(pen, way) }]),
);
