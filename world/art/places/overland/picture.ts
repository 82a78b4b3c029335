/** Draws the overland map without its cities, which stand on it as characters. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { write } from '../../canvas';
import { chanceAt, clouded, hills } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { band, block, curve, fill, oval, type Pen, type Point, polygon, stroke, within } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { contour } from '../terrain/contour';
import { TILE } from '../terrain/grain';
import { boat } from '../things/crossings';
import { mountains } from '../things/landmarks';
import { cloud } from '../things/sky';
import { COLUMNS, coast, fields, lakes, type River, ROWS, ranges, rivers, ways, woods } from './plan';

const { ink, paper, paperDeep, night, jade, gold, goldLight, inkSoft, lacquer, lacquerLight, land, grass, grassDark } =
  color;
const { water, waterLight, bank, outline, wood } = color;

const AREA = { left: -40, top: -40, right: COLUMNS * TILE + 40, bottom: ROWS * TILE + 40 };

const provinces: readonly (readonly [name: string, x: number, y: number])[] = [
  ['凉州', 5.6, 6.4],
  ['雍州', 15.6, 7],
  ['幽州', 49, 1.3],
  ['冀州', 27, 4.4],
  ['兖州', 37.4, 9.4],
  ['豫州', 39.2, 16.6],
  ['徐州', 48.6, 13.6],
  ['益州', 8.6, 26.4],
  ['荆州', 25.4, 27],
  ['扬州', 44.4, 24.4],
];

const inTiles = (spots: readonly (readonly [number, number])[]): Point[] => spots.map(([x, y]) => [x * TILE, y * TILE]);

export function drawOverland(): Canvas {
  const canvas = createCanvas(COLUMNS * TILE, ROWS * TILE);
  const pen = canvas.getContext('2d');
  pen.fillStyle = land;
  pen.fillRect(0, 0, canvas.width, canvas.height);
  const patches = (width: number, height: number, seed: number, above: number) =>
    contour((x, y) => clouded(x / width, y / height, seed) - above, AREA, 12).path;
  fill(pen, patches(440, 300, 5, 0.5), veil(grass, 0.42));
  fill(pen, patches(390, 240, 12, 0.58), veil(mix(land, goldLight, 0.5), 0.42));
  fibres(pen);
  for (const [name, x, y] of provinces) write(pen, name, x * TILE * 0.72, y * TILE * 0.72, 110, veil(lacquer, 0.26));
  waters(pen);
  for (const way of ways) roadLine(pen, inTiles(way));
  for (const way of ways) bridgesOn(pen, way);

  const standing: { y: number; draw(): void }[] = [
    ...fields.map((field, index) => ({ y: 0, draw: () => paddies(pen, ...field, index) })),
    ...ranges.map(([x, y, width, height], index) => ({
      y,
      draw: () =>
        mountains(pen, {
          x: x * TILE,
          y: y * TILE,
          width: width * TILE,
          height: height * TILE,
          seed: index + 3,
          isDeep: index % 3 === 1,
        }),
    })),
    ...woods.map((one, index) => ({ y: one[1] + one[3] / 2, draw: () => forest(pen, ...one, index + 7) })),
  ];
  for (const { draw } of standing.sort((a, b) => a.y - b.y)) draw();
  for (const [x, y, size] of [
    [56, 16, 1.1],
    [55.6, 8, 0.9],
    [13.2, 30.5, 0.7],
    [36.4, 22.8, 0.7],
    [57.4, 26, 1],
  ] as const)
    boat(pen, x * TILE * 0.72, y * TILE * 0.72, size);
  for (const [x, y, size] of [
    [57, 12, 1.5],
    [57.6, 20.4, 1.2],
    [1.4, 1.6, 1.4],
    [56.6, 4, 1.2],
    [57, 31, 1.4],
  ] as const)
    cloud(pen, x * TILE * 0.72, y * TILE * 0.72, size);
  return canvas;
}

/** Fibres of the paper on which the map is drawn. */
function fibres(pen: Pen): void {
  for (let fibre = 0; fibre < (COLUMNS * ROWS * TILE * TILE) / 2400; fibre++) {
    const ask = (question: number) => chanceAt(fibre, question, 61);
    const [x, y, length] = [ask(1) * AREA.right, ask(2) * AREA.bottom, 8 + 20 * ask(3)];
    pen.beginPath();
    pen.moveTo(x, y);
    pen.quadraticCurveTo(x + length / 2, y + 8 * ask(4) - 4, x + length, y + 6 * ask(5) - 3);
    Object.assign(pen, {
      strokeStyle: ask(6) < 0.6 ? veil(color.paperLine, 0.3) : veil(color.white, 0.26),
      lineWidth: 1 + ask(7),
    });
    pen.stroke();
  }
}

/* ---- water ---- */

/** Paints rivers, lakes and sea: all rims first, then all faces, so that they run into one another. */
function waters(pen: Pen): void {
  const sea = contour(
    (x, y) => (x / TILE - coast(y / TILE)) * 96 + (clouded(x / 90, y / 90, 21) - 0.5) * 130,
    AREA,
  ).path;
  const courses = Object.values<River>(rivers).map((river, index) => (wider: number) => {
    const width = river.width * TILE;
    const start = (share: number) =>
      river.source ? Math.min(1, 0.12 + share * 2.4) : 0.5 + 0.5 * Math.min(1, share * 1.25);
    const course = inTiles(river.course);
    return band(
      course,
      width,
      (share) => start(share) * (1 + 0.26 * (hills(share * 21, index, 7) - 0.5)) + wider / width,
    );
  });
  const ponds = lakes.map(
    ([x, y, width, height], index) =>
      (size: number) =>
        curve(
          Array.from({ length: 11 }, (_, step): Point => {
            const angle = (step / 11) * Math.PI * 2;
            const reach = (0.86 + 0.28 * chanceAt(step, index, 1)) * size * TILE;
            return [x * TILE + Math.cos(angle) * width * reach, y * TILE + Math.sin(angle) * height * reach];
          }),
        ),
  );
  pen.lineJoin = 'round';
  for (const [tone, wider] of [
    [veil(grassDark, 0.45), 20],
    [mix(outline, inkSoft, 0.35), 6],
  ] as const) {
    stroke(pen, sea, tone, wider);
    for (const course of courses) fill(pen, course(wider), tone);
    for (const pond of ponds) stroke(pen, pond(1), tone, wider);
  }
  fill(pen, sea, waterLight);
  for (const course of courses) fill(pen, course(0), waterLight);
  for (const course of courses) fill(pen, course(-12), water);
  for (const pond of ponds) {
    fill(pen, pond(1), waterLight);
    fill(pen, pond(0.82), water);
  }
  within(pen, sea, () => {
    fill(pen, sea, water);
    stroke(pen, sea, waterLight, 90);
    stroke(pen, sea, mix(waterLight, paper, 0.4), 16);
    waves(pen);
  });
}

function waves(pen: Pen): void {
  Object.assign(pen, { strokeStyle: veil(paper, 0.36), lineWidth: 2.2 });
  for (let row = 0; row < 96; row++)
    for (let column = 0; column < 17; column++) {
      const [x, y] = [49.6 * TILE + column * 62 + (row & 1) * 31, row * 35 + 14];
      if (x / TILE < coast(y / TILE) + 1.1 || hills(column / 2.4, row / 3.2, 31) < 0.5) continue;
      for (const radius of [23, 15, 7.5]) {
        pen.beginPath();
        pen.arc(x, y, radius, Math.PI * 1.08, Math.PI * 1.92);
        pen.stroke();
      }
    }
}

/* ---- roads ---- */

function roadLine(pen: Pen, spots: readonly Point[]): void {
  const path = curve(spots, true);
  Object.assign(pen, { lineCap: 'round', lineJoin: 'round' });
  stroke(pen, path, veil(inkSoft, 0.62), 21);
  stroke(pen, path, color.roadLight, 16);
  pen.setLineDash([14, 20]);
  stroke(pen, path, veil(bank, 0.45), 2.4);
  pen.setLineDash([]);
}

/** Draws a plank bridge wherever a road meets a river. */
function bridgesOn(pen: Pen, way: readonly (readonly [number, number])[]): void {
  for (const { course, width } of Object.values<River>(rivers))
    for (let from = 1; from < way.length; from++)
      for (let at = 1; at < course.length; at++) {
        const spot = meeting(way[from - 1]!, way[from]!, course[at - 1]!, course[at]!);
        if (!spot) continue;
        const turn = Math.atan2(way[from]![1] - way[from - 1]![1], way[from]![0] - way[from - 1]![0]);
        plankBridge(pen, spot[0] * TILE, spot[1] * TILE, (turn * 180) / Math.PI, width * TILE + 34);
      }
}

type Spot = readonly [number, number];

/** Point where two straight lines cross; null if they don't. */
function meeting(a: Spot, b: Spot, c: Spot, d: Spot): Spot | null {
  const [x1, y1, x2, y2] = [b[0] - a[0], b[1] - a[1], d[0] - c[0], d[1] - c[1]];
  const across = x1 * y2 - y1 * x2;
  const share = ((c[0] - a[0]) * y2 - (c[1] - a[1]) * x2) / across;
  const other = ((c[0] - a[0]) * y1 - (c[1] - a[1]) * x1) / across;
  return share >= 0 && share <= 1 && other >= 0 && other <= 1 ? [a[0] + x1 * share, a[1] + y1 * share] : null;
}

function plankBridge(pen: Pen, x: number, y: number, turn: number, length: number): void {
  const bridge = new Sketch();
  const half = length / 2;
  bridge.at(x, y, turn, () => {
    bridge.part(block(-half, -14, length, 28, 3), mix(paperDeep, lacquerLight, 0.3));
    for (let plank = 1; plank < length / 9; plank++)
      bridge.crease(`${-half + plank * 9},-14* ${-half + plank * 9},14*`, veil(ink, 0.5));
    for (const side of [-17, 11]) bridge.part(block(-half - 3, side, length + 6, 6, 2), wood);
  });
  bridge.draw(pen, { outer: 2 });
}

/* ---- woods and fields ---- */

function forest(pen: Pen, x: number, y: number, width: number, height: number, trees: number, seed: number): void {
  fill(pen, oval(x * TILE, y * TILE - 3, width * TILE * 0.62, height * TILE * 0.74), veil(grassDark, 0.55));
  const places = Array.from({ length: trees }, (_, tree) => {
    const angle = chanceAt(0, seed, 1) * 6.3 + tree * 2.4;
    const reach = (Math.sqrt((tree + 0.5) / trees) * TILE) / 2;
    return [x * TILE + Math.cos(angle) * reach * width, y * TILE + Math.sin(angle) * reach * height, tree] as const;
  });
  for (const [left, foot, tree] of places.sort((a, b) => a[1] - b[1]))
    smallTree(pen, left, foot, 1.5 + 0.5 * chanceAt(tree, seed, 2), chanceAt(tree, seed, 3) < 0.62, tree + seed);
}

function smallTree(pen: Pen, x: number, y: number, size: number, fir: boolean, seed: number): void {
  const tree = new Sketch(x, y, size).part(block(-1.8, -9, 3.6, 10, 1), lacquerLight, { edge: 0.7 });
  if (fir) {
    const tone = mix(jade, night, 0.26 + 0.14 * chanceAt(seed, 1, 3));
    for (const [foot, half, lean] of [
      [-8, 10.5, -1.5],
      [-16, 8.6, 2],
      [-23, 6, -0.6],
    ] as const)
      tree
        .part(
          `${lean - half},${foot}* ${lean - half * 0.92},${foot - 5} ${lean},${foot - 9.4} ${lean + half * 0.92},${foot - 5} ${lean + half},${foot}* ${lean},${foot + 2}`,
          tone,
        )
        .tone(oval(lean - 2, foot - 7, half * 0.7, 3.6), mix(tone, goldLight, 0.22));
  } else {
    const tone = mix(mix(jade, paperDeep, 0.22), gold, 0.18 * chanceAt(seed, 2, 3));
    tree.part(oval(0, -17, 10.5, 11), tone).tone(oval(-3, -20, 7), mix(tone, goldLight, 0.25));
  }
  tree.draw(pen, { outer: 1.7, color: mix(outline, jade, 0.2), inner: 0.7 });
}

const crops = [
  mix(grass, goldLight, 0.42),
  mix(water, paper, 0.22),
  mix(jade, paperDeep, 0.45),
  mix(gold, paperDeep, 0.5),
];

/** Slanted fields in four colours. */
function paddies(pen: Pen, x: number, y: number, columns: number, rows: number, seed: number): void {
  const corner = (column: number, row: number): Point => [
    x * TILE + (column - columns / 2) * 46 - (row - rows / 2) * 12 + (chanceAt(column, row, seed) - 0.5) * 12,
    y * TILE + (row - rows / 2) * 26 + (chanceAt(column, row, seed + 1) - 0.5) * 8,
  ];
  for (let row = 0; row < rows; row++)
    for (let column = 0; column < columns; column++) {
      if ((column === 0 || column === columns - 1) && chanceAt(column, row, seed + 2) < 0.3) continue;
      const corners = [
        corner(column, row),
        corner(column + 1, row),
        corner(column + 1, row + 1),
        corner(column, row + 1),
      ];
      const cell = polygon(corners);
      const crop = Math.floor(chanceAt(column, row, seed + 3) * crops.length);
      fill(pen, cell, crops[crop]!);
      within(pen, cell, () => {
        for (let furrow = 1; furrow < 4; furrow++) {
          const line = corners.slice(0, 2).map(([px, py]): Point => [px, py + furrow * 6.4]);
          stroke(pen, polygon(line, true), veil(crop === 1 ? paper : jade, 0.45), 1.5);
        }
      });
      stroke(pen, cell, veil(inkSoft, 0.75), 2.2);
    }
}
