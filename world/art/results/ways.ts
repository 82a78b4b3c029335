/** Signs for five ways to become stronger. They look like things on paper and not like buttons. */
import type { Pen } from '../canvas';
import { drawEmblem, type Emblem, emblem } from '../emblems/emblem';
import { ink, veil } from '../places/paint/colors';
import { fill, oval } from '../places/paint/paths';

export const WAY = 104;
const ICON = 88;

const ways: Readonly<Record<string, Emblem>> = {
  recruit: emblem(['light-helm', 'steel']),
  stars: emblem(['laurels-trophy', 'gold']),
  skills: emblem(['secret-book', 'ice']),
  buying: emblem(['chest-armor', 'bronze']),
  forging: emblem(['anvil', 'iron']),
};

function drawWay(pen: Pen, sign: Emblem): void {
  const middle = WAY / 2;
  fill(pen, oval(middle, WAY - 8, 36, 6), veil(ink, 0.22));
  drawEmblem(pen, sign, middle - ICON / 2, WAY - 10 - ICON, ICON);
}

export const wayPictures = Object.fromEntries(
  Object.entries(ways).map(([name, sign]) => [
    name,
    { width: WAY, height: WAY, draw: (pen: Pen) => drawWay(pen, sign) },
  ]),
);
