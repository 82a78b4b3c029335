/**
 * Ships of war for the maps, put together from parts: bow, any number of middles, stern; mast, tower and chains.
 */
import { Path2D } from '@napi-rs/canvas';
import { write } from '../../canvas';
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, fill, oval, type Pen, placed, stroke, within } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, glint, shade } from '../paint/things';
import { drawHouse, lantern } from './house';

const { ink, gold, goldLight, lacquer, lacquerLight, paper, paperDeep, seal, night, wood, outline, mist, straw } =
  color;
const hull = mix(wood, ink, 0.2);
const deck = mix(wood, paperDeep, 0.42);

/** Heights that all parts share: the hull's far edge, both sides of the deck, the hull's near edge, the waterline. */
const [FAR, DECK_FAR, DECK_NEAR, WALE, WATER] = [40, 54, 282, 296, 358];

interface Shell {
  hull: string;
  deck: string;
  /** Outlines to draw. There is none where two parts meet. */
  edges: readonly string[];
  rails: readonly string[];
  width: number;
}

const middle: Shell = {
  width: 96,
  hull: `M0 ${FAR}H96V${WATER}H0Z`,
  deck: `M0 ${DECK_FAR}H96V${DECK_NEAR}H0Z`,
  edges: [`M0 ${FAR}H96`, `M0 ${WATER}H96`],
  rails: [`M0 ${DECK_FAR - 6}H96`, `M0 ${DECK_NEAR + 6}H96`],
};

/** The bow, which rises out of the water. Mirrored, it is the stern. */
const end: Shell = {
  width: 288,
  hull: `M288 ${FAR}C190 ${FAR} 100 30 34 4Q10 110 30 246Q60 330 150 352Q210 ${WATER} 288 ${WATER}Z`,
  deck: `M288 ${DECK_FAR}C200 ${DECK_FAR} 120 46 56 26Q40 120 52 232C110 272 200 ${DECK_NEAR} 288 ${DECK_NEAR}Z`,
  edges: [`M288 ${FAR}C190 ${FAR} 100 30 34 4Q10 110 30 246Q60 330 150 352Q210 ${WATER} 288 ${WATER}`],
  rails: [
    `M288 ${DECK_FAR - 6}C200 ${DECK_FAR - 6} 118 40 46 16`,
    `M288 ${DECK_NEAR + 6}C200 ${DECK_NEAR + 6} 106 278 42 238`,
    'M46 16Q28 120 42 238',
  ],
};

function shell(pen: Pen, { width, hull: side, deck: floor, edges, rails }: Shell, seed: number): void {
  const [sidePath, floorPath] = [new Path2D(side), new Path2D(floor)];
  placed(pen, 8, 14, 1, () => fill(pen, sidePath, veil(night, 0.4)));
  fill(pen, sidePath, hull);
  within(pen, sidePath, () => {
    shade(pen, 0, WALE + 30, width, 80, 0.3);
    for (const strake of [318, 338]) shade(pen, 0, strake, width, 2, 0.4);
  });
  fill(pen, floorPath, deck);
  within(pen, floorPath, () => {
    for (let plank = 0; plank < 14; plank++) {
      const top = 24 + plank * 20;
      if (chanceAt(plank, seed, 3) < 0.36) shade(pen, 0, top, width, 20, 0.07);
      shade(pen, 0, top, width, 1.8, 0.42);
      const joint = Math.floor(chanceAt(plank, seed, 4) * width);
      shade(pen, joint, top, 1.8, 20, 0.4);
    }
    shade(pen, 0, 0, width, DECK_FAR + 14, 0.12);
  });
  pen.lineCap = 'butt';
  for (const rail of rails) {
    stroke(pen, new Path2D(rail), outline, 14);
    stroke(pen, new Path2D(rail), seal, 9);
    placed(pen, 0, -2, 1, () => stroke(pen, new Path2D(rail), veil(goldLight, 0.35), 2));
  }
  for (const edge of edges) stroke(pen, new Path2D(edge), outline, 4);
}

/** Round shields along the side, and foam on the water below them. */
function shields(pen: Pen, from: number, to: number): void {
  for (let x = from; x < to; x += 48) {
    fill(pen, oval(x, 316, 18, 17), ink);
    fill(pen, oval(x, 316, 15.5, 14.5), color.camps.魏);
    fill(pen, oval(x, 316, 6, 5.6), gold);
    glint(pen, x - 20, WATER + 6, 30, 2, 0.4);
  }
}

export function shipMiddle(pen: Pen, lit: boolean): void {
  shell(pen, middle, lit ? 2 : 5);
  shields(pen, 24, 96);
  if (lit) {
    boxed(pen, 45, 236, 6, 52, lacquerLight, 1.8, 2);
    boxed(pen, 45, 236, 30, 5, lacquerLight, 1.6, 2);
    lantern(pen, 70, 250, 1.35);
  }
}

export function shipEnd(pen: Pen, bow: boolean): void {
  const draw = () => {
    shell(pen, end, bow ? 8 : 11);
    shields(pen, 168, 288);
    if (!bow) return;
    // Every bow has the painted eyes of a beast.
    for (const [x, y, size] of [
      [70, 270, 1],
      [112, 300, 0.9],
    ] as const) {
      fill(pen, oval(x, y, 17 * size, 14 * size, 0.6), ink);
      fill(pen, oval(x, y, 14 * size, 11 * size, 0.6), paper);
      fill(pen, oval(x - 4, y + 1, 6 * size), ink);
    }
    for (const [x, y] of [
      [34, 4],
      [30, 246],
    ] as const) {
      fill(pen, oval(x + 2, y + 2, 13), ink);
      fill(pen, oval(x + 2, y + 2, 10.5), gold);
      fill(pen, oval(x, y, 4), goldLight);
    }
  };
  if (bow) draw();
  else placed(pen, 288, 0, -1, draw, 1);
}

/** Looks of the sails. They show from afar whose ship it is. */
const SAILS = {
  魏: { name: '曹', letters: mix(color.camps.魏, ink, 0.15), canvas: mix(paper, straw, 0.34), flag: color.camps.魏 },
  吴: { name: '孙', letters: paper, canvas: mix(seal, color.camps.吴, 0.45), flag: gold },
} as const;

/** Mast and sail with the name of the house, four tiles high. */
export function shipMast(pen: Pen, x: number, y: number, camp: keyof typeof SAILS = '魏'): void {
  const { name, letters, canvas, flag } = SAILS[camp];
  fill(pen, oval(x + 12, y - 2, 42, 10), veil(ink, 0.3));
  const mast = new Sketch(x, y)
    .rod('0,0* 0,-362*', wood, 11)
    .part('-104,-330* 100,-340* 95,-230 106,-112* 0,-104 -104,-96* -96,-220', canvas)
    .tone('46,-350* 120,-350* 120,-90* 60,-90* 40,-220', mix(canvas, lacquerLight, 0.18));
  for (const batten of [-290, -244, -198, -152])
    mast.crease(`-120,${batten}* 120,${batten - 6}*`, veil(lacquer, 0.55), 4);
  mast
    .part('2,-362* 40,-374 62,-358* 36,-346 2,-344*', flag)
    .part(block(-14, -14, 28, 16, 4), mix(wood, gold, 0.25))
    .draw(pen, { outer: 2.3 });
  write(pen, name, x - 2, y - 222, 118, letters);
}

/** The captain's house on the stern. */
export function shipTower(pen: Pen, x: number, y: number): void {
  const roof = { overhang: 26, lift: 14, color: mix(color.slate, color.camps.魏, 0.3) };
  drawHouse(pen, x - 92, y - 96, 184, {
    bays: 'www',
    height: 66,
    seed: 5,
    lit: true,
    roof: { ...roof, rise: 52, ball: true },
  });
  drawHouse(pen, x - 122, y, 244, {
    bays: 'wdw',
    height: 88,
    seed: 7,
    lit: true,
    lanterns: true,
    roof: { ...roof, rise: 26, inset: 20 },
  });
}

const chain = (pen: Pen, x: number) => {
  for (let link = 0; link < 11; link++) {
    const wide = link & 1;
    fill(pen, oval(x, link * 13 + 12, wide ? 8 : 4.6, 9), ink);
    fill(pen, oval(x, link * 13 + 12, wide ? 5.4 : 2.6, 6.4), mix(mist, ink, 0.2));
    if (wide) fill(pen, oval(x, link * 13 + 12, 2.2, 3.4), ink);
  }
};

/** Iron chains from the side of one ship to the next. */
export function chains(pen: Pen): void {
  for (const x of [24, 72]) chain(pen, x);
}

/** Boards between two chains, which lead from ship to ship. */
export function gangway(pen: Pen): void {
  shade(pen, 28, 16, 52, 140, 0.3);
  boxed(pen, 22, 4, 52, 144, mix(wood, gold, 0.3), 2.6, 2);
  for (let rung = 1; rung < 9; rung++) shade(pen, 23, 4 + rung * 16, 50, 2, 0.5);
  for (const x of [9, 87]) chain(pen, x);
}
