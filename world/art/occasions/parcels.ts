/** The parcel room: shelves, a counter, and the girl who hands out a parcel for its code. */
import { ropes } from '../activities/scene';
import type { Pen } from '../canvas';
import { drawEmblem, type Emblem, emblem } from '../emblems/emblem';
import { frame } from '../interface/frames';
import { disc, paint, path, rect } from '../interface/shapes';
import { completeLooks } from '../people/looks/complete';
import { paintPerson } from '../people/portraits/pictures';
import { chanceAt } from '../places/paint/chance';
import {
  gold,
  goldLight,
  ink,
  lacquer,
  lacquerLight,
  mix,
  orange,
  paper,
  paperLine,
  seal,
  veil,
} from '../places/paint/colors';

export const ROOM = [1244, 683] as const;
const [WIDTH, HEIGHT] = ROOM;
const COUNTER = 548;
const CELL = { width: 124, height: 118, top: 56 };

const parcels: readonly Emblem[] = [
  emblem(['present', 'red']),
  emblem(['tied-scroll', 'paper']),
  emblem(['covered-jar', 'clay']),
  emblem(['swap-bag', 'purple']),
  emblem(['book-pile', 'bone']),
  emblem(['wooden-crate', 'wood']),
  emblem(['present', 'jade']),
  emblem(['letter', 'paper'], ['letterStrip', 'red']),
  emblem(['locked-chest', 'wood']),
  emblem(['porcelain-vase', 'ice']),
];

export function room(pen: Pen): void {
  const back = mix(lacquer, ink, 0.3);
  const board = mix(lacquerLight, gold, 0.16);
  paint(pen, [rect(0, 0, WIDTH, HEIGHT, 0, { fill: back })]);
  for (let row = 0; row < 4; row++) {
    for (let place = 0; place < 10; place++) {
      const [x, y] = [place * CELL.width + 6, CELL.top + row * CELL.height];
      const choice = Math.floor(chanceAt(place, row, 5) * parcels.length);
      if (chanceAt(place, row, 9) > 0.16) drawEmblem(pen, parcels[choice]!, x + 24, y + 30, 78);
    }
  }
  // The parcels lie in the shade.
  pen.fillStyle = veil(back, 0.34);
  pen.fillRect(0, 0, WIDTH, HEIGHT);
  for (const x of [400, 980]) {
    const light = pen.createRadialGradient(x, 200, 0, x, 200, 420);
    light.addColorStop(0, veil(goldLight, 0.34));
    light.addColorStop(1, veil(orange, 0));
    pen.fillStyle = light;
    pen.fillRect(0, 0, WIDTH, HEIGHT);
  }
  paint(pen, [
    ...Array.from({ length: 5 }, (_, row) =>
      rect(-6, CELL.top - 8 + row * CELL.height, WIDTH + 12, 12, 0, { fill: board, line: ink, width: 3 }),
    ),
    ...Array.from({ length: 11 }, (_, index) =>
      rect(index * CELL.width - 2, CELL.top - 8, 10, COUNTER, 0, { fill: board, line: ink, width: 3 }),
    ),
  ]);
  ropes(pen, { width: WIDTH });
}

/** Draws the counter, which stands in front of the girl. */
export function counter(pen: Pen): void {
  const front = mix(lacquerLight, ink, 0.12);
  paint(pen, [
    rect(-6, COUNTER + 14, WIDTH + 12, HEIGHT, 0, { fill: front, line: ink, width: 4 }),
    ...Array.from({ length: 6 }, (_, index) =>
      rect(index * 202 + 22, COUNTER + 40, 186, 82, 4, { line: gold, width: 2, alpha: 0.7 }),
    ),
    rect(-6, COUNTER, WIDTH + 12, 24, 4, { fill: mix(front, gold, 0.3), line: ink, width: 4 }),
  ]);
  drawEmblem(pen, emblem(['present', 'red']), 1094, COUNTER - 108, 124);
  drawEmblem(pen, emblem(['abacus', 'wood']), 760, COUNTER - 58, 76);
  paint(pen, frame(ROOM, lacquer, 1));
}

const ZOOM = 1.4;
export const GIRL = [Math.round(300 * ZOOM), 490] as const;

export function girl(pen: Pen): void {
  const looks = completeLooks('丫丫', {
    woman: true,
    camp: '群',
    age: 'young',
    face: 'round',
    skin: 'fair',
    eyes: 'soft',
    brows: 'willow',
    mouth: 'smile',
    hair: 'black',
    headgear: 'twinBuns',
    clothes: 'gown',
    main: 'pink',
    trim: 'white',
    over: 'none',
    cape: 'none',
    weapon: 'none',
  });
  pen.scale(ZOOM, ZOOM);
  paintPerson(pen, looks, 2 * ZOOM);
}

export const SLIP = [660, 400] as const;

/** Draws the sheet of paper on which the player writes the code. */
export function slip(pen: Pen): void {
  const [width, height] = SLIP;
  paint(pen, [
    rect(14, 18, width - 22, height - 22, 6, { fill: ink, alpha: 0.45 }),
    rect(6, 8, width - 22, height - 22, 6, { fill: paper, line: ink, width: 4 }),
    rect(26, 28, width - 62, height - 62, 2, { line: seal, width: 3 }),
    rect(33, 35, width - 76, height - 76, 2, { line: seal, width: 1.4 }),
    path(`M52,148H${width - 62}`, { line: paperLine, width: 2, alpha: 0.6 }),
    ...[34, width - 44].map((x) => disc(x, 20, 9, { fill: seal, line: ink, width: 3 })),
  ]);
}
