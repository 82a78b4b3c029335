/** Wide pictures of the holdings for their screens. All show the same country with another holding in front. */
import type { Canvas } from '@napi-rs/canvas';
import { drawing, type Pen } from '../canvas';
import { type FolkName, looksOfFolk } from '../people/townsfolk';
import { personDraw } from '../people/walkers/sheet';
import { chanceAt, clouded } from '../places/paint/chance';
import * as color from '../places/paint/colors';
import { mix, veil } from '../places/paint/colors';
import { type Pen as Brush, block, fill, line, oval, placed, polygon, stroke, within } from '../places/paint/paths';
import { Sketch } from '../places/paint/Sketch';
import { scarecrow } from '../places/things/farm';
import { drawHouse } from '../places/things/house';
import { caveMouth, mountains } from '../places/things/landmarks';
import { rock } from '../places/things/plants';
import { cloud } from '../places/things/sky';
import { blossomTree } from '../places/things/trees';
import { basket } from '../places/things/yard';
import { soil } from './beds';
import { estate } from './estate';
import { IRON, mineCart, ORES, oreRock, rails } from './mines';
import { clam, FRUITS, fruitTree, grain, wildGrass } from './plants';
import { wildTree } from './wildTrees';

const { ink, paper, mist, seal, gold, goldLight, jade, road, grass, grassDark, water, waterLight } = color;

const [WIDTH, HEIGHT] = [1020, 320];

function person(pen: Pen, who: FolkName, x: number, y: number, size = 1, faces = 1): void {
  pen.save();
  pen.translate(x, y);
  pen.scale(size * faces, size);
  personDraw(looksOfFolk(who)!)(pen, faces > 0 ? 'front' : 'side', 0);
  pen.restore();
}

/** Sky, hills and far fields; the near ground begins at the height of 180. */
function country(pen: Brush): void {
  fill(pen, block(0, 0, WIDTH, HEIGHT), mix(paper, mist, 0.42));
  fill(pen, block(0, 66, WIDTH, 90), mix(paper, goldLight, 0.5));
  fill(pen, oval(772, 62, 66), veil(goldLight, 0.5));
  fill(pen, oval(772, 62, 42), mix(seal, paper, 0.34));
  pen.globalAlpha = 0.55;
  mountains(pen, { x: 250, y: 152, width: 620, height: 100, seed: 5, isDeep: true });
  mountains(pen, { x: 880, y: 156, width: 420, height: 88, seed: 9 });
  pen.globalAlpha = 1;
  cloud(pen, 478, 64, 0.82);
  cloud(pen, 930, 58, 0.6, -1);
  const hill = '-20,138* 180,127 420,137 700,128 1040,139* 1040,340* -20,340*';
  fill(pen, hill, grass);
  line(pen, '-20,138 180,127 420,137 700,128 1040,139', veil(ink, 0.6), 2);
  for (const [x, y, width, tone] of [
    [30, 143, 150, waterLight],
    [190, 140, 170, mix(goldLight, gold, 0.3)],
    [372, 144, 150, mix(jade, goldLight, 0.4)],
    [690, 141, 180, waterLight],
    [880, 145, 150, mix(goldLight, gold, 0.3)],
  ] as const) {
    const strip = polygon([
      [x + 12, y],
      [x + width, y],
      [x + width + 8, y + 15],
      [x, y + 15],
    ]);
    fill(pen, strip, tone);
    stroke(pen, strip, veil(ink, 0.5), 1.6);
  }
  placed(pen, 560, 146, 0.42, () => {
    drawHouse(pen, -70, 0, 150, { bays: 'wdw', seed: 3, lit: true });
    blossomTree(pen, 150, 6, 1.1, 2);
  });
}

const field = polygon([
  [60, 182],
  [960, 182],
  [1080, 360],
  [-60, 360],
]);

function turned(pen: Brush): void {
  fill(
    pen,
    polygon([
      [50, 176],
      [970, 176],
      [1100, 366],
      [-80, 366],
    ]),
    mix(road, soil, 0.3),
  );
  fill(pen, field, soil);
  stroke(pen, field, veil(ink, 0.5), 2);
  within(pen, field, () => {
    for (let row = 0; row < 6; row++)
      fill(pen, block(-80, 190 + row * row * 3.2 + row * 12, 1200, 5 + row * 1.6, 4), mix(soil, road, 0.34));
  });
}

function ripeField(pen: Brush): void {
  turned(pen);
  for (let row = 0; row < 6; row++) {
    if (row === 2) {
      placed(pen, 236, 258, 1.02, () => scarecrow(pen, 0, 0));
      person(pen, 'farmer', 724, 258);
      person(pen, 'farmhand', 850, 266, 1.04);
    }
    const [foot, size] = [202 + row * 22 + row * row * 2.2, 0.72 + row * 0.16];
    const [wide, ears] = [13 * size, new Sketch()];
    for (let place = 0; place < 1160 / wide; place++) {
      const x = -60 + place * wide + (chanceAt(place, row, 1) - 0.5) * 5;
      const edge = 60 - (foot - 182) * 0.7;
      if (x < edge || x > WIDTH - edge) continue;
      const bow = 4 + 26 * (clouded(x / 90, foot / 50, 5) - 0.3);
      const y = foot + (chanceAt(place, row, 2) - 0.5) * 5;
      ears.at(x, y, 0, () => grain[3]!.plant(ears, place + row, bow), size * (0.92 + 0.2 * chanceAt(place, row, 3)));
    }
    ears.draw(pen, { outer: 1.6, inner: 0.5 });
  }
}

const ORCHARD = [
  [150, 228, 1.25],
  [390, 220, 1.2],
  [640, 224, 1.22],
  [880, 230, 1.26],
  [30, 326, 1.7],
  [520, 318, 1.62],
  [1000, 328, 1.7],
] as const;

function orchard(pen: Brush, kind: number): void {
  turned(pen);
  const tree = (place: number) => {
    const [x, y, size] = ORCHARD[place]!;
    fruitTree(pen, x, y, kind, 3, { size, seed: place + 2 });
  };
  for (const place of [0, 1, 2, 3]) tree(place);
  person(pen, 'farmer', 270, 272, 1.05);
  person(pen, 'maiden', 766, 276, 1.08);
  for (const [x, y] of [
    [336, 306],
    [694, 314],
  ] as const)
    placed(pen, x, y, 1.3, () => basket(pen, 0, 0, FRUITS[kind]!));
  for (const place of [4, 5, 6]) tree(place);
}

function wilderness(pen: Brush): void {
  fill(pen, '60,186 500,176 960,186 1060,286 1040,386 -20,386 -40,286', mix(grassDark, gold, 0.18));
  for (let place = 0; place < 76; place++) {
    const y = 192 + 2 * place;
    wildGrass(pen, ((place * 0.618) % 1) * WIDTH, y, place, 0.8 + (y - 186) / 110);
    if (place % 11 === 5) rock(pen, ((place * 0.37) % 1) * WIDTH, y + 6, 0.8 + (y - 186) / 130, place);
  }
}

/** An old tree in the wild with people around it. */
function loneTree(pen: Brush, kind: number): void {
  wilderness(pen);
  person(pen, 'farmhand', 250, 262, 1.04);
  person(pen, 'maiden', 336, 276, 1.08);
  wildTree(pen, 520, 304, kind, 2.36);
  person(pen, 'farmer', 726, 268, 1.05, -1);
}

function pond(pen: Brush): void {
  fill(pen, field, mix(road, soil, 0.3));
  const shore = polygon([
    [90, 190],
    [930, 190],
    [1050, 360],
    [-30, 360],
  ]);
  fill(pen, shore, water);
  stroke(pen, shore, veil(ink, 0.5), 2.4);
  within(pen, shore, () => {
    for (let wave = 0; wave < 70; wave++) {
      const [x, y] = [WIDTH * chanceAt(wave, 1, 5), 198 + 122 * chanceAt(wave, 2, 5)];
      const length = 14 + (y - 190) * 0.2;
      line(pen, `${x},${y} ${x + length / 2},${y - 3} ${x + length},${y}`, veil(paper, 0.5), 2);
    }
  });
  for (let place = 0; place < 17; place++) {
    const y = 212 + place * 6;
    clam(pen, 110 + ((place * 0.618) % 1) * 800, y, 0.8 + (y - 200) / 110, place % 3 !== 1);
  }
  person(pen, 'farmhand', 250, 250);
}

/** A cliff with two mines, and carts full of ore in front of it. */
function quarry(pen: Brush, ore: string): void {
  fill(pen, '-20,190* 300,180 700,184 1040,178* 1040,340* -20,340*', mix(road, mist, 0.2));
  for (const [x, y, size, rich] of [
    [70, 214, 1.2, 2],
    [955, 216, 1.25, 2],
    [510, 206, 1, 3],
  ] as const)
    oreRock(pen, x, y, ore, rich, rich + Math.round(x), size);
  for (const x of [270, 750]) placed(pen, x, 216, 1.05, () => caveMouth(pen, 0, 0));
  rails(pen, -20, 290, 1060);
  person(pen, 'smith', 470, 262, 1.04);
  person(pen, 'farmhand', 600, 266, 1.04);
  for (const [x, load] of [
    [190, 5],
    [420, 4],
    [690, 5],
    [880, 5],
  ] as const)
    mineCart(pen, x, 292, ore, load, { size: 1.25 });
}

function atHome(pen: Brush): void {
  estate(pen);
  person(pen, 'elder', 462, 268, 0.74);
  person(pen, 'girl', 548, 276, 0.78, -1);
}

type Land = (pen: Brush) => void;

/** Pictures by the kind of holding. The manor's tables name their icons after them: "land_1". */
export const lands: Readonly<Record<string, Land>> = {
  wild: wilderness,
  open: turned,
  manor: atHome,
  1: ripeField,
  15: pond,
  120: (pen) => quarry(pen, IRON),
  ...Object.fromEntries(Object.keys(FRUITS).map((kind): [string, Land] => [kind, (pen) => orchard(pen, Number(kind))])),
  ...Object.fromEntries(
    Object.keys(FRUITS).map((kind): [string, Land] => [`wild${kind}`, (pen) => loneTree(pen, Number(kind))]),
  ),
  // Public mines dig for the same five elements as small ones.
  ...Object.fromEntries(ORES.map((ore, element): [string, Land] => [String(10 + element), (pen) => quarry(pen, ore)])),
};

export const drawLand = (name: string): Canvas =>
  drawing(WIDTH, HEIGHT, (pen) => {
    country(pen);
    lands[name]!(pen);
  });
