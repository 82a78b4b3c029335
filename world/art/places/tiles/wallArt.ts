/**
 * Faces of walls, and roofs, that go on for any number of tiles: two by two tiles with edges all round, whose middle
 * repeats. Everything that crosses a border between tiles is the same in every variant.
 */
import { createCanvas } from '@napi-rs/canvas';
import { chanceAt, wrapped } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, fill, line, oval, type Pen, type Point, polygon, stroke, within } from '../paint/paths';
import { boxed, glint, shade } from '../paint/things';
import { inner, TILE } from '../terrain/grain';
import { lattice } from '../things/house';
import { cliffFace } from './rocks';

const { ink, night, paper, paperDeep, mist, jade, gold, seal, lacquer, lacquerLight, inkSoft, outline } = color;
const { brick, wood, slate, straw, plaster, stone } = color;

const SIZE = 2 * TILE;

export type FaceArt = (pen: Pen, variant: number) => void;

export function drawFaceBlock(draw: FaceArt, variant: number, scale: number, height = SIZE) {
  const canvas = createCanvas(SIZE * scale, height * scale);
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  draw(pen, variant);
  return canvas;
}

/** Calls `draw` every `step` pixels across both tiles, with the place and its number within its tile. */
function along(step: number, draw: (at: number, index: number) => void): void {
  const count = Math.round(TILE / step);
  for (let index = 0; index <= count * 2; index++) draw((index * TILE) / count, wrapped(index, count));
}

/* ---- masonry ---- */

interface Masonry {
  face: string;
  /** Height of a course and length of a brick; both fit a tile. */
  course: number;
  length: number;
  foot: number;
  moss: boolean;
}

const masonry =
  ({ face, course, length, foot, moss }: Masonry): FaceArt =>
  (pen, variant) => {
    pen.fillStyle = face;
    pen.fillRect(0, 0, SIZE, SIZE);
    along(course, (y, row) =>
      along(length, (x, index) => {
        const left = x - (row & 1 ? length / 2 : 0);
        const crossing = row & 1 ? index === 0 : false;
        const look = crossing ? 0.3 + 0.5 * chanceAt(row, 0, 4) : chanceAt(index, row, variant);
        if (look < 0.2) {
          pen.fillStyle = look < 0.1 ? veil(paper, 0.24) : veil(ink, 0.1);
          pen.fillRect(left, y, length, course);
        }
        if (look < 0.6) shade(pen, left + 2, y + course - 1, length - 4, 1.4, 0.3);
        if (look < 0.42) shade(pen, left, y + 2, 1.4, course - 4, 0.3);
      }),
    );
    shade(pen, 0, SIZE - foot, SIZE, foot, 0.14);
    if (moss)
      along(24, (x, index) => {
        if (index && chanceAt(index, variant, 8) < 0.6)
          fill(pen, oval(x, SIZE, 9 + 5 * chanceAt(index, variant, 9), 8), veil(jade, 0.45));
      });
    glint(pen, 0, 2, SIZE, 3, 0.28);
    edges(pen);
  };

/** Draws a line around the whole face. */
function edges(pen: Pen, width = 2.6): void {
  pen.lineJoin = 'miter';
  stroke(pen, block(width / 2, width / 2, SIZE - width, SIZE - width), outline, width);
}

/* ---- houses and halls ---- */

interface Panels {
  wall: string;
  post: string;
  /** Fills the room between two posts. The filling may differ from tile to tile. */
  panel?(pen: Pen, x: number, y: number, variant: number): void;
}

const panelled =
  ({ wall, post, panel }: Panels): FaceArt =>
  (pen, variant) => {
    pen.fillStyle = wall;
    pen.fillRect(0, 0, SIZE, SIZE);
    if (panel) for (const y of [0, TILE]) for (const x of [0, TILE]) panel(pen, x, y, variant);
    for (const x of [0, TILE, SIZE]) {
      boxed(pen, x - 5, -4, 10, SIZE + 8, post, 1.8);
      glint(pen, x - 3, 0, 2, SIZE, 0.2);
    }
    boxed(pen, -4, 2, SIZE + 8, 10, mix(wood, ink, 0.15), 1.8);
    shade(pen, 0, 12, SIZE, 9, 0.26);
    boxed(pen, -4, SIZE - 14, SIZE + 8, 12, mix(brick, mist, 0.3), 2);
    edges(pen, 2.2);
  };

const windowed: Panels['panel'] = (pen, x, y, variant) => {
  if (variant & 1) return lattice(pen, x + 20, y + 28, 56, 40);
  for (const [dx, dy] of [
    [26, 34],
    [58, 56],
    [40, 74],
  ] as const)
    line(
      pen,
      [
        [x + dx, y + dy],
        [x + dx + 9, y + dy + 2],
      ],
      veil(inkSoft, 0.35),
      1.4,
    );
};

const planks: Panels['panel'] = (pen, x, y, variant) => {
  for (let plank = 1; plank < 6; plank++) shade(pen, x + plank * 16, y, 1.6, TILE, 0.36);
  for (let knot = 0; knot < 2; knot++)
    fill(pen, oval(x + 24 + 32 * knot, y + 26 + 44 * chanceAt(knot, variant, 3), 2.6, 4), veil(ink, 0.3));
};

const lacquered: Panels['panel'] = (pen, x, y) => {
  boxed(pen, x + 14, y + 24, 68, 52, mix(seal, lacquer, 0.5), 1.6, 2);
  stroke(pen, block(x + 20, y + 30, 56, 40, 2), gold, 1.6);
  fill(pen, oval(x + 48, y + 50, 9), gold);
  fill(pen, oval(x + 48, y + 50, 5), mix(seal, lacquer, 0.5));
};

/* ---- roofs ---- */

const tiled =
  (tone: string): FaceArt =>
  (pen, variant) => {
    pen.fillStyle = tone;
    pen.fillRect(0, 0, SIZE, SIZE);
    along(16, (x, index) => {
      const look = index ? chanceAt(index, variant, 2) : 0.9;
      if (look < 0.32) {
        pen.fillStyle = veil(look < 0.16 ? paper : ink, 0.09);
        pen.fillRect(x, 0, 16, SIZE);
      }
    });
    along(24, (y) => shade(pen, 0, y + 11, SIZE, 1.4, 0.2));
    along(16, (x) => {
      pen.fillStyle = mix(tone, ink, 0.5);
      pen.fillRect(x - 2.7, 0, 5.4, SIZE);
      pen.fillStyle = mix(tone, paper, 0.2);
      pen.fillRect(x - 2, 0, 2.6, SIZE);
    });
    shade(pen, TILE * 1.5, 0, TILE, SIZE, 0.1);
    roofEdges(pen, mix(tone, mist, 0.26));
    along(16, (x) => {
      fill(pen, oval(x, SIZE - 11, 5, 5), mix(tone, paperDeep, 0.38));
      stroke(pen, oval(x, SIZE - 11, 5, 5), outline, 1.5);
    });
  };

const thatched: FaceArt = (pen, variant) => {
  pen.fillStyle = straw;
  pen.fillRect(0, 0, SIZE, SIZE);
  along(8, (x, index) =>
    along(24, (y, row) => {
      const bright = chanceAt(index, row, index ? variant : 1) < 0.5;
      line(
        pen,
        [
          [x, y + 2],
          [x + 1, y + 22],
        ],
        bright ? mix(straw, paper, 0.35) : mix(straw, lacquerLight, 0.32),
        2,
      );
    }),
  );
  along(48, (y) => shade(pen, 0, y + 22, SIZE, 3, 0.24));
  roofEdges(pen, mix(straw, lacquerLight, 0.3));
};

/** Ridge, hips and the board below the eave. */
function roofEdges(pen: Pen, ridge: string): void {
  boxed(pen, -4, SIZE - 8, SIZE + 8, 9, mix(wood, ink, 0.45), 2.4);
  for (const x of [0, SIZE - 11]) boxed(pen, x, 0, 11, SIZE - 4, ridge, 2.2, 4);
  boxed(pen, -6, 1, SIZE + 12, 13, ridge, 2.4, 3);
  shade(pen, 0, 8, SIZE, 5, 0.22);
}

/** Distance between the banks of water and the borders of their tiles. */
export const BANK = 20;
const ledge = mix(brick, color.road, 0.4);

/** Falling water: three pictures one below the other. In each, the water has moved on by a third of a tile. */
export const waterfall: FaceArt = (pen) => {
  const { waterLight, water: flow, waterDark } = color;
  for (let picture = 0; picture < 3; picture++) {
    const top = picture * TILE;
    const left: Point[] = [];
    for (let y = -8; y <= TILE + 8; y += 8) left.push([BANK + 5 * inner(y) * Math.sin(y / 9), top + y]);
    const right = left.map(([x, y]): Point => [SIZE - x, y]);
    const shape = polygon([...left, ...right.toReversed()]);
    const rim = [left, right].map((side, index) => side.map(([x, y]): Point => [x + (index ? 17 : -17), y]));
    within(pen, block(0, top, SIZE, TILE), () => {
      for (const [index, side] of [left, right].entries()) {
        fill(pen, polygon([...side, ...rim[index]!.toReversed()]), ledge);
        for (const [at, [x, y]] of side.entries())
          if (at % 3 === 0)
            line(pen, `${x},${y}* ${rim[index]![at]![0]},${y + (at % 2 ? 5 : -4)}*`, veil(ink, 0.4), 1.8);
        line(pen, rim[index]!, outline, 2.2);
      }
      fill(pen, shape, mix(flow, waterLight, 0.45));
      within(pen, shape, () => {
        along(12, (x, index) => {
          const [start, length] = [TILE * chanceAt(index, 1, 3), 34 + 40 * chanceAt(index, 2, 3)];
          const tone = [waterLight, veil(paper, 0.7), mix(flow, waterDark, 0.5), veil(paper, 0.4)][index % 4]!;
          for (const turn of [-2, -1, 0, 1]) {
            const y = top + start + turn * TILE + top / 3;
            line(pen, `${x + 6},${y} ${x + 4},${y + length / 2} ${x + 6},${y + length}`, tone, index % 2 ? 3 : 6);
          }
        });
        for (const side of [left, right]) line(pen, side, veil(paper, 0.8), 12);
      });
      for (const side of [left, right]) line(pen, side, mix(ink, inkSoft, 0.3), 2.6);
    });
  }
};

/**
 * Shadow that falls from a wall to the right, over half a tile. It fades away from the wall, and at a slant where it
 * begins and ends.
 */
const shadow: FaceArt = (pen) => {
  const fade = (from: Point, to: Point, ...shares: number[]) => {
    const tones = pen.createLinearGradient(from[0], from[1], to[0], to[1]);
    for (const [index, share] of shares.entries()) tones.addColorStop(index / (shares.length - 1), veil(ink, share));
    pen.fillStyle = tones;
    pen.fillRect(0, 0, TILE / 2, SIZE);
  };
  fade([0, 0], [TILE / 2, 0], 0.4, 0.17, 0);
  pen.globalCompositeOperation = 'destination-out';
  fade([0, 0], [-7, 11], 1, 0);
  fade([0, SIZE], [-4, SIZE - 12], 1, 0);
};

const cliffs = {
  stone: mix(brick, color.road, 0.4),
  turf: { lip: color.grassLight, grass: mix(color.grassDark, jade, 0.3) },
};

export const faceArt = {
  slateRoof: tiled(slate),
  thatchRoof: thatched,
  jadeRoof: tiled(mix(slate, jade, 0.4)),
  plasterWall: panelled({ wall: plaster, post: mix(seal, lacquer, 0.35), panel: windowed }),
  timberWall: panelled({ wall: mix(wood, paperDeep, 0.25), post: wood, panel: planks }),
  palaceWall: panelled({ wall: mix(seal, lacquer, 0.3), post: mix(gold, lacquerLight, 0.4), panel: lacquered }),
  townWall: masonry({ face: brick, course: 16, length: 32, foot: 20, moss: true }),
  cliff: cliffFace(cliffs),
  roomWall: panelled({ wall: mix(plaster, paperDeep, 0.3), post: wood }),
  hallWall: panelled({ wall: mix(seal, lacquer, 0.3), post: gold, panel: lacquered }),
  caveWall: cliffFace({ stone: mix(inkSoft, stone, 0.3), behind: mix(ink, night, 0.3) }),
  shadow,
  waterShadow: shadow,
} satisfies Record<string, FaceArt>;
