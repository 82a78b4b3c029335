/** Pictures on the tiles of the tactics grid: tiles in reach, the chosen tile, fires, flags, smoke, and barriers. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { flame, puff } from '../effects/marks';
import * as color from '../paint/colors';
import { ember, mix, veil } from '../paint/colors';
import { block, fill, line, oval, type Pen, placed, stroke } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { TILE } from '../terrain/grain';
import { thingArt } from '../tiles/thingArt';
import type { ThingName } from '../tiles/things';
import { thingTiles } from '../tiles/tileCatalogue';

const { ink, paper, goldLight, gold, seal, jade, cinnabar, mist, inkSoft } = color;

const GRID_TILE = 144;

function picture(width: number, height: number, scale: number, draw: (pen: Pen) => void): Canvas {
  const canvas = createCanvas(width * scale, height * scale);
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  draw(pen);
  return canvas;
}

/* ---- tiles in reach ---- */

const reaches: Readonly<Record<string, string>> = {
  honggezi: cinnabar,
  // A pure blue: over yellow grass, a softer one turns grey.
  langezi: '#0f7dff',
  lvgezi: mix(jade, goldLight, 0.2),
};

/** Tiles where a unit can go. They form one surface, while tiles that it can strike stand apart. */
const SHEETS = ['langezi', 'lvgezi'];

export const reachTile = (name: string): Canvas =>
  picture(GRID_TILE, GRID_TILE, 1, (pen) => {
    const tone = reaches[name] ?? reaches.langezi!;
    if (SHEETS.includes(name)) {
      fill(pen, block(0, 0, GRID_TILE, GRID_TILE, 0), veil(tone, 0.34));
      stroke(pen, block(3, 3, 138, 138, 4), veil(mix(tone, paper, 0.6), 0.4), 2);
      return;
    }
    fill(pen, block(5, 5, 134, 134, 10), veil(tone, 0.46));
    stroke(pen, block(6.5, 6.5, 131, 131, 9), veil(mix(tone, paper, 0.55), 0.85), 3);
  });

/* ---- marks by number ---- */

function chosen(pen: Pen): void {
  fill(pen, block(5, 5, 134, 134, 10), veil(goldLight, 0.3));
  for (const [width, look] of [
    [9, ink],
    [5, goldLight],
  ] as const)
    for (const [x, y, right, down] of [
      [7, 7, 1, 1],
      [137, 7, -1, 1],
      [7, 137, 1, -1],
      [137, 137, -1, -1],
    ] as const)
      line(
        pen,
        [
          [x, y + down * 27],
          [x, y + down * 9],
          [x + right * 9, y, 0],
          [x + right * 27, y],
        ],
        look,
        width,
      );
}

/** Edge of a tile in these pictures: a third of its size on the grid. */
const THIRD = 48;
const onTile = (draw: (pen: Pen) => void) => picture(THIRD, THIRD, 3, (pen) => placed(pen, 0, 0, 0.5, () => draw(pen)));

/** Tongues of a fire, from back to front. A tongue that reached the edge of its tile would be cut off there. */
const tongues = [
  [34, 62, 44],
  [62, 58, 46],
  [27, 84, 40],
  [70, 84, 42],
  [48, 88, 62],
] as const;
const burning = (step: number) =>
  onTile((pen) => {
    const glow = pen.createRadialGradient(48, 56, 8, 48, 56, 48);
    glow.addColorStop(0, veil(ember, 0.5));
    glow.addColorStop(1, veil(ember, 0));
    pen.fillStyle = glow;
    pen.fillRect(0, 0, 96, 96);
    for (const [tongue, [x, y, height]] of tongues.entries())
      flame(pen, x, y, height * (1 + 0.14 * Math.sin(step * 1.57 + tongue * 2)), 0.5 * Math.sin(step * 1.57 + tongue), [
        seal,
        ember,
        gold,
        goldLight,
      ]);
  });

const waving = (step: number) =>
  onTile((pen) => {
    const sway = step ? 4 : -4;
    new Sketch(30, 90)
      .rod('0,0* 0,-80*', color.wood, 5)
      .part(`2,-78* 24,${-82 + sway} 50,${-76 - sway}* 44,-56 50,${-36 - sway}* 24,${-40 + sway} 2,-38*`, seal)
      .part(oval(0, -82, 4), gold)
      .draw(pen, { outer: 2 });
  });

/** Puffs of smoke, the higher the wider. */
const clouds = [
  [46, 84, 15],
  [56, 68, 20],
  [42, 50, 25],
  [54, 30, 28],
] as const;
const smoking = (step: number) =>
  onTile((pen) => {
    for (const [cloud, [x, y, size]] of clouds.entries())
      puff(pen, x + (step ? 3 : -3) * (cloud & 1 ? 1 : -1), y, size, mix(mist, inkSoft, 0.5 - cloud * 0.1));
  });

const marks: Readonly<Record<number, () => Canvas>> = {
  14: () => picture(GRID_TILE, GRID_TILE, 1, chosen),
  23: () => burning(0),
  24: () => burning(1),
  25: () => burning(2),
  26: () => burning(3),
  27: () => waving(0),
  28: () => waving(1),
  66: () => smoking(0),
  67: () => smoking(1),
};
export const markNumbers = Object.keys(marks).map(Number);
export const markPicture = (number: number): Canvas => (marks[number] ?? marks[27]!)();

/* ---- barriers ---- */

/** Things that serve as barriers, by kind from 4 on. Fire, flags and smoke have the kinds before. */
const barriers: readonly ThingName[] = [
  'campGate',
  'palisade',
  'stakes',
  'boulder',
  'log',
  'crates',
  'catapult',
  'tentQun',
  'chest',
  'firGrove',
  'fence',
  'rock',
  'cart',
  'watchTower',
  'barrel',
  'campfire',
  'stele',
  'well',
  'hut',
  'plankBridge',
  'plankBridgeDown',
  'warDrum',
  'flagQun',
];
const SPECIAL: Readonly<Record<number, ThingName>> = { 49: 'raft', 67: 'boat' };

/** Numbers of the barriers' pictures. Each kind has two numbers, and only the first is shown. */
export const barrierNumbers = [...barriers.map((_, index) => index * 2 + 1), 49, 67].filter(
  (number, index, all) => all.indexOf(number) === index,
);

/** A barrier on the middle one of three by three tiles. */
export function barrierPicture(number: number): Canvas {
  const name = SPECIAL[number] ?? barriers[Math.floor((number - 1) / 2) % barriers.length]!;
  const { columns, rows } = thingTiles[name];
  const size = Math.min(1, 1.5 / columns, 2 / rows);
  return picture(THIRD * 3, THIRD * 3, 3, (pen) =>
    placed(pen, THIRD * 1.5, THIRD * 2 - 1, size / 2, () => {
      pen.translate((-columns * TILE) / 2, -rows * TILE);
      thingArt[name](pen);
    }),
  );
}
