/** What lies behind shopkeepers: a wall with the shop's goods. The lower middle is left to the keeper. */
import { shops } from '../../tables/features/shops';
import { drawing, type Pen } from '../canvas';
import { toPng } from '../encode';
import { frame } from '../interface/frames';
import { paint } from '../interface/shapes';
import { block, placed, within } from '../places/paint/paths';
import { shade } from '../places/paint/things';
import { TILE } from '../places/terrain/grain';
import { thingArt } from '../places/tiles/thingArt';
import type { ThingName } from '../places/tiles/things';
import { things } from '../places/tiles/tileCatalogue';
import { faceArt } from '../places/tiles/wallArt';
import type { Recipe } from '../Recipe';
import type * as d from './draw';
import { lacquer } from './draw';

const SIZE: d.Size = [576, 864];
const [WIDTH, HEIGHT] = SIZE;
const WALL_SCALE = HEIGHT / (2 * TILE);

interface Room {
  wall: 'roomWall' | 'timberWall' | 'hallWall';
  /** Each by the middle of its foot, from far to near. */
  things: readonly (readonly [name: ThingName, x: number, y: number, size: number])[];
}

const general: Room = {
  wall: 'timberWall',
  things: [
    ['bookshelf', 288, 560, 2.9],
    ['crates', 70, 800, 2.2],
    ['sacks', 510, 800, 2.2],
  ],
};

/** By the number of the shop. */
const rooms: Readonly<Record<number, Room>> = {
  1: {
    wall: 'timberWall',
    things: [
      ['weaponRack', 190, 400, 1.9],
      ['armourStand', 480, 800, 3.3],
      ['barrel', 70, 800, 2.2],
    ],
  },
  2: {
    wall: 'roomWall',
    things: [
      ['medicineShelf', 288, 770, 2.9],
      ['jars', 70, 820, 2],
      ['pottedPine', 510, 820, 2],
    ],
  },
  3: {
    wall: 'roomWall',
    things: [
      ['wineShelf', 288, 700, 2.9],
      ['jars', 70, 820, 2.2],
      ['jar', 510, 820, 2.2],
    ],
  },
  4: {
    wall: 'hallWall',
    things: [
      ['screen', 288, 640, 2.9],
      ['vase', 70, 800, 2.4],
      ['treasureChest', 500, 820, 2],
    ],
  },
  5: general,
  6: {
    wall: 'hallWall',
    things: [
      ['hangingScroll', 140, 360, 2.4],
      ['hangingScroll', 436, 360, 2.4],
      ['armourStand', 80, 800, 2.6],
      ['armourStand', 500, 800, 2.6],
    ],
  },
  7: {
    wall: 'timberWall',
    things: [
      ['warDrum', 100, 800, 3.4],
      ['flagQun', 480, 800, 3.6],
    ],
  },
  8: {
    wall: 'timberWall',
    things: [
      ['scarecrow', 100, 800, 3.3],
      ['haystack', 470, 800, 3.4],
      ['baskets', 70, 830, 2],
      ['sacks', 510, 820, 2.2],
    ],
  },
  9: {
    wall: 'hallWall',
    things: [
      ['altar', 288, 520, 2.4],
      ['standingLamp', 80, 800, 3],
      ['standingLamp', 496, 800, 3],
    ],
  },
};

function drawRoom(pen: Pen, { wall, things: goods }: Room): void {
  pen.beginPath();
  pen.roundRect(1, 1, WIDTH - 2, HEIGHT - 2, 10);
  pen.clip();
  // A panel stands in the middle. Posts are whole only in the middle of two tiles, so each half shows its own.
  for (const [left, tiles] of [
    [0, -1.5],
    [WIDTH / 2, -0.5],
  ] as const)
    within(pen, block(left, 0, WIDTH / 2, HEIGHT), () =>
      placed(pen, WIDTH / 2 + tiles * TILE * WALL_SCALE, 0, WALL_SCALE, () => faceArt[wall](pen, 0)),
    );
  shade(pen, 0, 0, WIDTH, 40, 0.2);
  for (const [name, x, y, size] of goods) {
    const { columns, rows } = things[name];
    placed(pen, x - (columns * TILE * size) / 2, y - rows * TILE * size, size, () => thingArt[name](pen));
  }
  paint(pen, frame(SIZE, lacquer, 1));
}

const matches = /^image\/UI_Shop_PList\.Dir\/room_(\d+)\.png$/;

export const shopRecipe: Recipe = {
  kind: 'rooms of the shops',
  source: import.meta.url,
  matches,
  addresses: () => shops.flatMap((shop) => shop?.shopBG ?? []),
  make(address) {
    const room = rooms[Number(matches.exec(address)![1])] ?? general;
    return toPng(drawing(WIDTH, HEIGHT, (pen) => drawRoom(pen, room)));
  },
};
