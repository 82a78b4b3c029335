/** Houses of posts and bays under a curved roof, and the small things that hang on them. */
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { signboard } from '../paint/letters';
import { block, fill, oval, type Pen, polygon, stroke } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, castShadow, glint, shade } from '../paint/things';
import { drawRoof, type Roof } from './roof';

/** Fillings of a bay: d door, w lattice window, p plaster, o open shop front, a arch into the dark, n bare wall. */
export type Bay = 'd' | 'w' | 'p' | 'o' | 'a' | 'n';

export interface House {
  /** One letter for each bay from the left. */
  bays: string;
  sign?: string;
  lanterns?: boolean;
  seed?: number;
  /** Height of the wall. */
  height?: number;
  wall?: string;
  post?: string;
  door?: string;
  /** True when light shows behind the windows. */
  lit?: boolean;
  roof?: Partial<Roof>;
}

/** Colours that make a town known from afar: its tiled roofs, its plaster, and its posts. */
export interface TownLook {
  roof: string;
  wall?: string;
  post?: string;
  /** Colour of flat clay roofs, for towns that have them in place of thatch. */
  clay?: string;
}

/** Share of its own colours that a house keeps in a town. */
const OWN = 0.2;

export function inTown(house: House, { roof, wall, post, clay }: TownLook): House {
  if (house.roof?.straw) return clay ? { ...house, wall: clay, roof: { clay: true, color: clay } } : house;
  return {
    ...house,
    wall: wall ? mix(wall, house.wall ?? color.plaster, OWN) : house.wall,
    post: post ?? house.post,
    roof: { ...house.roof, color: mix(roof, house.roof?.color ?? color.slate, OWN) },
  };
}

const { ink, mist, gold, goldLight, paper, paperDeep, seal, jade, night, inkSoft, lacquer, outline, wood, brick } =
  color;
const PLINTH = 12;

export function lattice(pen: Pen, x: number, y: number, width: number, height: number, lit = false): void {
  boxed(pen, x, y, width, height, lit ? mix(goldLight, paper, 0.35) : mix(paperDeep, inkSoft, 0.28), 0);
  const [columns, rows] = [Math.max(2, Math.round(width / 9)), Math.max(2, Math.round(height / 10))];
  pen.beginPath();
  for (let column = 1; column < columns; column++) {
    pen.moveTo(x + (width * column) / columns, y);
    pen.lineTo(x + (width * column) / columns, y + height);
  }
  for (let row = 1; row < rows; row++) {
    pen.moveTo(x, y + (height * row) / rows);
    pen.lineTo(x + width, y + (height * row) / rows);
  }
  Object.assign(pen, { strokeStyle: veil(lacquer, 0.85), lineWidth: 1.8 });
  pen.stroke();
  stroke(pen, block(x, y, width, height), outline, 2.6);
  stroke(pen, block(x, y, width, height), mix(wood, gold, 0.25), 1.2);
}

export function lantern(pen: Pen, x: number, y: number, size = 1): void {
  const glow = veil(goldLight, 0.6);
  new Sketch(x, y, size)
    .part(block(-1, -8, 2, 9), wood)
    .part('-8,2 -10,10 -7,19 0,21 7,19 10,10 8,2 0,0', color.cinnabar)
    .tone('2,-2* 14,0* 14,24* 3,24', seal)
    .crease('-3.5,0 -5,10 -3,21', glow)
    .crease('3.5,0 5,10 3,21', glow)
    .part(block(-5, -1, 10, 3.4, 1), gold)
    .part(block(-5, 18.5, 10, 3.4, 1), gold)
    .part('-2.4,22* 2.4,22* 1.6,33* -1.6,33*', gold, { edge: 0.7 })
    .draw(pen, { outer: 1.3 });
}

/** Place of a bay: its inner left side, its width, the top of the wall and the top of the plinth. */
interface Place {
  x: number;
  width: number;
  top: number;
  floor: number;
  index: number;
}

type BayArt = (pen: Pen, place: Place, house: House) => void;

const window: BayArt = (pen, { x, width, top, floor }, { lit }) => {
  boxed(pen, x - 2, floor - 32, width + 4, 31, mix(wood, paperDeep, 0.25));
  for (let plank = 1; plank < 4; plank++) shade(pen, x + (width * plank) / 4, floor - 31, 1.2, 30, 0.35);
  lattice(pen, x + 1, top + 26, width - 2, floor - top - 62, lit);
};

const door: BayArt = (pen, { x, width: room, top, floor }, { door: leaf = seal }) => {
  const width = Math.min(60, room);
  const left = x + (room - width) / 2;
  const height = floor - top;
  boxed(pen, left - 4, top + 20, width + 8, height - 20, mix(wood, ink, 0.25), 2);
  for (const side of [0, 1]) {
    boxed(pen, left + (side * width) / 2, top + 24, width / 2, height - 25, leaf, 1.4);
    lattice(pen, left + (side * width) / 2 + 5, top + 38, width / 2 - 10, 24, true);
    fill(pen, oval(left + width / 2 + (side ? 4 : -4), floor - 22, 2.6), gold);
  }
  boxed(pen, left - 10, floor + 9, width + 20, 7, mix(brick, mist, 0.45), 2, 2);
  boxed(pen, left - 16, floor + 15, width + 32, 7, mix(brick, mist, 0.35), 2, 2);
};

const jars = [seal, color.straw, jade, mix(night, mist, 0.3)];

const shopFront: BayArt = (pen, { x, width, top, floor }, { seed = 1 }) => {
  boxed(pen, x - 3, top + 22, width + 6, floor - top - 22, mix(lacquer, ink, 0.35), 2);
  pen.fillStyle = veil(gold, 0.25);
  pen.fillRect(x, top + 52, width, 4);
  for (let jar = 0; jar < 4; jar++)
    boxed(pen, x + (jar * (width - 12)) / 3, top + 38, 12, 14, jars[(jar + seed) % jars.length]!, 1.3, 4);
  boxed(pen, x - 6, floor - 34, width + 12, 34, mix(wood, gold, 0.2), 2, 2);
  glint(pen, x - 4, floor - 32, width + 8, 4, 0.22);
};

const plasterBay: BayArt = (pen, { x, width, top, floor, index }, { seed = 1 }) => {
  for (let scratch = 0; scratch < 3; scratch++) {
    const left = x + width * 0.8 * chanceAt(index, scratch, seed + 3);
    const down = top + 30 + (floor - top - 50) * chanceAt(index, scratch, seed + 4);
    stroke(
      pen,
      polygon(
        [
          [left, down],
          [left + 9, down + 2],
        ],
        true,
      ),
      veil(inkSoft, 0.35),
      1.4,
    );
  }
};

const archway: BayArt = (pen, { x, width, top, floor }) => {
  boxed(pen, x - 2, top + 22, width + 4, floor - top - 22, mix(lacquer, ink, 0.45), 2, 0);
  shade(pen, x, floor - 14, width, 14, 0.35);
};

const bayArt: Readonly<Record<Bay, BayArt>> = {
  w: window,
  d: door,
  o: shopFront,
  p: plasterBay,
  a: archway,
  n: () => {},
};

/** Draws a house whose front stands on `ground` from `x` on, `width` pixels wide. */
export function drawHouse(pen: Pen, x: number, ground: number, width: number, house: House): void {
  const { bays, seed = 1, height = 104, wall = color.plaster, post = mix(seal, lacquer, 0.35), sign } = house;
  const floor = ground - PLINTH;
  const top = floor - height;
  const step = width / bays.length;
  castShadow(pen, x, ground, `8,-6* ${width + 8},-30* ${width + 44},-16* ${width + 40},10* 34,16*`);
  boxed(pen, x - 9, floor, width + 18, PLINTH + 2, mix(brick, mist, 0.25), 2.4, 2);
  for (let stone = 0; stone < width / 30; stone++)
    shade(pen, x - 9 + stone * 30 + 12 * chanceAt(stone, seed, 7), floor + 1, 1.3, PLINTH, 0.35);
  boxed(pen, x, top, width, height, wall, 2.4);
  shade(pen, x + width * 0.8, top, width * 0.2, height, 0.1);

  for (const [index, bay] of [...bays].entries())
    bayArt[bay as Bay](pen, { x: x + index * step + 7, width: step - 14, top, floor, index }, house);
  for (let index = 0; index <= bays.length; index++) {
    const middle = x + index * step;
    boxed(pen, middle - 4.5, top, 9, height, post, 1.8);
    glint(pen, middle - 3, top + 2, 2, height - 4, 0.2);
    boxed(pen, middle - 6, floor - 6, 12, 7, mix(brick, mist, 0.4), 1.5, 1);
  }
  boxed(pen, x - 6, top + 4, width + 12, 9, mix(wood, ink, 0.15), 1.8);
  shade(pen, x - 4, top + 13, width + 8, 9, 0.3);
  drawRoof(pen, { x, width, eave: top + 9, rise: 88, seed, ...house.roof });

  const entrance = Math.max(0, bays.search(/[da]/));
  if (sign) signboard(pen, sign, x + (entrance + 0.5) * step, top + 15);
  if (house.lanterns) for (const side of [0, 1]) lantern(pen, x + (entrance + side) * step, top + 26, 1.05);
}
