/** Paints a battle ground: sky in flat bands, misty ridges, and a plain that spreads towards the viewer. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { chanceAt, chances, clouded, hills } from '../paint/chance';
import * as color from '../paint/colors';
import { ember, mix, veil } from '../paint/colors';
import { block, curve, fill, line, oval, type Pen, type Point, placed, polygon, stroke, within } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, glint, shade } from '../paint/things';
import { contour, type Field } from '../terrain/contour';
import { tuft } from '../terrain/grounds';
import { blaze } from '../things/blaze';
import { cloud } from '../things/sky';
import { bareTree, fir } from '../things/trees';
import type { Backdrop, Scatter } from './scenes';
import { drawSight } from './sights';

const { ink, paper, paperLine, mist: pale, night, inkSoft, lacquer, gold, goldLight, seal, wood } = color;

const WIDTH = 1920;
/** Height of the picture. It is higher than a wide window, since windows of other shapes show more sky. */
const HEIGHT = 1440;
const HORIZON = HEIGHT - 762;
const DEPTH = HEIGHT - HORIZON;

interface View {
  pen: Pen;
  scene: Backdrop;
  next: () => number;
}

/** Fills the part between `top` and `bottom` where `field` is above 0. */
function wash({ pen }: View, field: Field, top: number, bottom: number, look: string): void {
  fill(pen, contour(field, { left: -24, top: top - 24, right: WIDTH + 24, bottom: bottom + 24 }, 12).path, look);
}

export function drawBackdrop(scene: Backdrop, seed = 5): Canvas {
  const canvas = createCanvas(WIDTH, HEIGHT);
  const view = { pen: canvas.getContext('2d'), scene, next: chances(seed) };
  sky(view);
  if (scene.relief) for (const layer of RIDGES) ridge(view, layer);
  if (scene.floor === 'deck') {
    sea(view);
    deck(view);
  } else {
    within(view.pen, block(0, HORIZON - 2, WIDTH, DEPTH + 2), () => ground(view));
    mist(view);
    horizon(view);
    if (scene.sight) drawSight(view.pen, scene.sight, HORIZON, scene.haze, scene.dim);
    burn(view);
  }
  return canvas;
}

/* ---- sky ---- */

const BANDS = 9;

function sky(view: View): void {
  const { pen, scene } = view;
  const [high, low] = scene.sky;
  pen.fillStyle = high;
  pen.fillRect(0, 0, WIDTH, HORIZON + 20);
  for (let band = 1; band <= BANDS; band++) {
    const from = (HORIZON * (band - 0.5)) / BANDS;
    wash(
      view,
      (x, y) => y - from + (clouded(x / 520, y / 90, 3) - 0.5) * 200,
      0,
      HORIZON,
      mix(high, low, band / BANDS),
    );
  }
  if (scene.sun) {
    fill(pen, oval(482, HORIZON - 180, 58), veil(paper, 0.5));
    fill(pen, oval(482, HORIZON - 180, 44), scene.sun);
  }
  // Where fires burn, the clouds are smoke, and dark.
  const clouds = scene.fires ? mix(high, low, 0.2) : mix(low, paper, 0.5);
  wash(view, (x, y) => clouded(x / 330 + y / 200, y / 26, 91) - 0.6, 0, HORIZON - 40, veil(clouds, 0.55));
}

/* ---- ridges ---- */

interface Ridge {
  foot: number;
  height: number;
  /** Width of one hill. */
  length: number;
  seed: number;
  dark: number;
}

const RIDGES: readonly Ridge[] = [
  { foot: -50, height: 150, length: 340, seed: 12, dark: 0.13 },
  { foot: -22, height: 165, length: 270, seed: 23, dark: 0.25 },
  { foot: 4, height: 118, length: 200, seed: 37, dark: 0.38 },
  { foot: 16, height: 52, length: 130, seed: 51, dark: 0.46 },
];

/** Height of a ridge's crest: sharp large hills with soft small ones on them, higher towards the sides. */
function crestOf({ foot, height, length, seed }: Ridge, relief: number): (x: number) => number {
  return (x) => {
    let [sum, total, share, waves] = [0, 0, 1, 1 / length];
    for (let octave = 0; octave < 5; octave++) {
      const value = hills(x * waves, octave * 7.3 + 0.5, seed + octave);
      sum += share * (octave < 2 ? 1 - Math.abs(value * 2 - 1) : value);
      total += share;
      share *= 0.45;
      waves *= 2.15;
    }
    const side = Math.min(1, Math.abs(x - WIDTH / 2) / (WIDTH / 2));
    return HORIZON + foot - height * relief * 1.25 * (sum / total) ** 1.35 * (0.62 + 0.62 * side ** 1.2);
  };
}

const FADES = 7;

function ridge(view: View, layer: Ridge): void {
  const { pen, scene, next } = view;
  const crest = crestOf(layer, scene.relief);
  const top = HORIZON + layer.foot - layer.height * scene.relief * 1.6;
  const tone = mix(mix(pale, scene.ridge, layer.dark), scene.haze, 0.08);
  const edge: Point[] = [];
  for (let x = -8; x <= WIDTH + 8; x += 4) edge.push([x, crest(x)]);
  fill(pen, polygon([...edge, [WIDTH + 8, HORIZON + 20], [-8, HORIZON + 20]]), tone);
  // Mist rises from the foot of each ridge.
  for (let fade = 1; fade <= FADES; fade++) {
    const share = fade / FADES;
    const depth: Field = (x, y) => {
      const height = Math.max(60, HORIZON + layer.foot - crest(x));
      return (y - crest(x) + (clouded(x / 170, y / 50, layer.seed + 70) - 0.5) * 34) / height - share;
    };
    wash(view, depth, top, HORIZON + 20, mix(tone, scene.haze, share * 0.96));
  }
  stroke(pen, polygon(edge, true), mix(pale, scene.ridge, Math.min(1, layer.dark * 1.7 + 0.08)), 1.7);
  pen.lineCap = 'round';
  for (let x = 6; x < WIDTH; x += 5 + next() * 9) {
    const y = crest(x);
    const height = HORIZON + layer.foot - y;
    const slope = crest(x + 8) > crest(x - 8) ? 1 : -1;
    if (height < 22 || next() < (slope < 0 ? 0.6 : 0.12)) continue;
    const length = (0.12 + next() * 0.34) * height;
    const start = y + 2 + next() * height * 0.16;
    const fold: Point[] = [
      [x, start],
      [x + slope * length * 0.1, start + length * 0.5],
      [x + slope * length * (0.3 + next() * 0.5), y + length],
    ];
    line(
      pen,
      fold,
      veil(mix(pale, scene.ridge, Math.min(1, layer.dark * 1.45 + 0.06)), 0.16 + next() * 0.22),
      1.4 + next() * 3.6 * (height / 130),
    );
  }
}

/* ---- the ground ---- */

/** Nearness of a height in the picture: 0 at the horizon, 1 at the lower edge. */
const nearness = (y: number) => (y - HORIZON) / DEPTH;

function ground(view: View): void {
  const { pen, scene, next } = view;
  pen.fillStyle = scene.ground;
  pen.fillRect(0, HORIZON - 2, WIDTH, DEPTH + 2);
  if (scene.floor === 'court') slabs(view);
  else soil(view);
  for (const [thing, count] of scene.things)
    for (let index = 0; index < count; index++) {
      const near = next() ** 0.8;
      scatter[thing](view, next() * WIDTH, HORIZON + 40 + near * (DEPTH - 44), 0.3 + near * 0.9);
    }
}

function soil(view: View): void {
  const { pen, scene, next } = view;
  const far = mix(mix(scene.ground, pale, 0.5), scene.haze, 0.3);
  /** Field of patches that lie flat on the ground: they widen towards the viewer. */
  const flat =
    (seed: number): Field =>
    (x, y) => {
      const distance = 1 / (Math.max(0, nearness(y)) + 0.2);
      const [across, away] = [((x - WIDTH / 2) * distance) / 230, distance * 5.2];
      return clouded(across * 0.4 + away * 0.6 + 9, away * 0.8 - across * 0.3, seed);
    };
  const [rich, light, deep] = scene.patches;
  for (const [field, look] of [
    [(x, y) => 0.42 - flat(61)(x, y), light],
    [(x, y) => flat(61)(x, y) - 0.56, rich],
    [(x, y) => flat(61)(x, y) - 0.68, deep],
  ] satisfies [Field, string][])
    wash(view, field, HORIZON, HEIGHT, look);
  for (let band = 0; band < 7; band++) {
    const limit = 0.24 - (band * 0.24) / 7;
    wash(
      view,
      (x, y) => limit - nearness(y) + (clouded(x / 200, y / 30, 8) - 0.5) * 0.04,
      HORIZON,
      HORIZON + DEPTH * 0.3,
      veil(far, 0.22),
    );
  }
  for (let mark = 0; mark < 520; mark++) {
    const near = next() ** 0.75;
    const [x, y, length] = [next() * WIDTH, HORIZON + 16 + near * (DEPTH - 20), (14 + next() * 60) * (0.3 + near)];
    const look = veil(next() < 0.5 ? deep : mix(scene.ground, paper, 0.34), 0.45);
    line(
      pen,
      [
        [x, y],
        [x + length / 2, y - 3 * near],
        [x + length, y + next() * 2],
      ],
      look,
      0.8 + near * 2.6,
    );
  }
}

/** Slabs of paved ground. They look smaller the farther they are: distance 1 is the picture's lower edge. */
const SLAB = { width: 170, depth: 0.1, farthest: 9 };

function slabs({ pen, scene }: View): void {
  const [rich, light, deep] = scene.patches;
  const at = (column: number, distance: number): Point => [
    WIDTH / 2 + (column * SLAB.width) / distance,
    HORIZON + DEPTH / distance,
  ];
  for (let row = 0, near = 1; near < SLAB.farthest; row++) {
    const far = near + SLAB.depth * near ** 0.7;
    const columns = Math.ceil((WIDTH / 2 / SLAB.width) * far) + 1;
    for (let column = -columns; column < columns; column++) {
      const left = column + (row & 1 ? 0.5 : 0) + (chanceAt(column, row, 5) - 0.5) * 0.24;
      const right = column + 1 + (row & 1 ? 0.5 : 0) + (chanceAt(column + 1, row, 5) - 0.5) * 0.24;
      const slab = polygon([at(left, near), at(right, near), at(right, far), at(left, far)]);
      const look = chanceAt(column, row, 9);
      if (look < 0.5) fill(pen, slab, veil(look < 0.16 ? deep : look < 0.34 ? light : rich, 0.5));
      stroke(pen, slab, veil(ink, 0.3), 0.6 + 2 / near);
    }
    near = far;
  }
}

/** Paints fires with their light on the ground. They are drawn after the distance, so the haze doesn't dim them. */
function burn({ pen, scene }: View): void {
  for (const [index, [x, above, width, height]] of (scene.fires ?? []).entries()) {
    const foot = HORIZON - above;
    const light = pen.createRadialGradient(x, foot - height * 0.3, 0, x, foot - height * 0.3, width * 2);
    light.addColorStop(0, veil(ember, 0.26));
    light.addColorStop(1, veil(ember, 0));
    pen.fillStyle = light;
    pen.fillRect(x - width * 2, foot - width * 2, width * 4, width * 4);
    blaze(pen, x, foot, width, height, index + 3, 14);
  }
}

/** Paints a pale strip where the plain meets the hills. */
function mist({ pen, scene }: View): void {
  for (const height of [34, 22, 12, 5]) {
    pen.fillStyle = veil(scene.haze, 0.2);
    pen.fillRect(0, HORIZON - height / 2, WIDTH, height);
  }
}

const scatter: Readonly<Record<Scatter, (view: View, x: number, y: number, size: number) => void>> = {
  tufts({ pen, scene, next }, x, y, size) {
    tuft(pen, x, y, size * (1.1 + next() * 0.4), mix(mix(scene.patches[2], color.jade, 0.5), ink, 0.08), 5);
  },
  petals({ pen, next }, x, y, size) {
    fill(pen, oval(x, y, 8 * size, 4 * size, next() * 3), mix(color.cinnabar, paper, 0.3 + next() * 0.45));
  },
  stones({ pen, scene }, x, y, size) {
    placed(pen, x, y, size * 1.2, () => {
      fill(pen, '-8,0* -7,-7 -1,-8 6,-7 8,0*', mix(scene.ground, inkSoft, 0.45));
      fill(pen, '-4,-7 1,-8.4 6,-3 1,-5', mix(scene.ground, paper, 0.5));
    });
  },
  pools({ pen, scene, next }, x, y, size) {
    const width = (50 + next() * 70) * size;
    fill(pen, oval(x, y + 3, width + 5, width * 0.2 + 4), veil(ink, 0.3));
    fill(pen, oval(x, y, width, width * 0.2), mix(scene.patches[2], color.camps.群, 0.4));
    fill(pen, oval(x - width * 0.2, y - width * 0.04, width * 0.5, width * 0.06), veil(pale, 0.4));
  },
  cracks({ pen, next }, x, y, size) {
    const reach = (20 + next() * 34) * size;
    stroke(
      pen,
      curve(
        [
          [x, y],
          [x + reach * 0.5, y + 4 * size, 1],
          [x + reach, y - 3 * size],
          [x + reach * 1.5, y + 5 * size],
        ],
        true,
      ),
      veil(ink, 0.34),
      2 * size,
    );
  },
  bones({ pen }, x, y, size) {
    new Sketch(x, y, size * 1.3)
      .part('-16,0 -14,-14 0,-20 12,-14 13,-4 6,0 4,6 -6,6 -8,1', mix(paper, pale, 0.3))
      .tone(oval(-5, -7, 4), ink)
      .tone(oval(6, -7, 3.6), ink)
      .draw(pen, { outer: 1.4 });
  },
  furrows({ pen, next }, x, y, size) {
    const length = (60 + next() * 120) * size;
    line(
      pen,
      [
        [x, y],
        [x + length / 2, y - 3 * size],
        [x + length, y],
      ],
      veil(lacquer, 0.3),
      5 * size,
    );
    line(
      pen,
      [
        [x, y + 4 * size],
        [x + length / 2, y + size],
        [x + length, y + 4 * size],
      ],
      veil(paperLine, 0.4),
      2.4 * size,
    );
  },
  drifts({ pen, scene, next }, x, y, size) {
    const length = (70 + next() * 150) * size;
    line(
      pen,
      [
        [x, y],
        [x + length * 0.4, y - 8 * size],
        [x + length, y + 2 * size],
      ],
      veil(scene.patches[2], 0.8),
      3 * size,
    );
    line(
      pen,
      [
        [x + 6, y + 4 * size],
        [x + length * 0.4, y - 3 * size],
        [x + length * 0.8, y + 2 * size],
      ],
      veil(scene.patches[1], 0.9),
      3 * size,
    );
  },
  clouds({ pen, next }, x, y, size) {
    pen.globalAlpha = 0.5;
    cloud(pen, x, y, size, next() < 0.5 ? 1 : -1);
    pen.globalAlpha = 1;
  },
  sparks({ pen, next }, x, y, size) {
    fill(pen, oval(x, y, 2.4 * size + next() * 2), veil(next() < 0.5 ? ember : goldLight, 0.8));
  },
  embers({ pen, next }, x, y, size) {
    const reach = (26 + next() * 60) * size;
    const crack: Point[] = [
      [x, y],
      [x + reach * 0.4, y + 5 * size, 1],
      [x + reach * 0.7, y - 2 * size],
      [x + reach, y + 4 * size],
    ];
    pen.lineCap = 'round';
    for (const [look, width] of [
      [veil(ember, 0.3), 14],
      [ember, 6],
      [goldLight, 2.2],
    ] as const)
      stroke(pen, curve(crack, true), look, width * size);
  },
};

function horizon({ pen, scene, next }: View): void {
  const row = (count: number, draw: (x: number, size: number, index: number) => void) => {
    for (let index = 0; index < count; index++)
      draw(((index + next() * 0.8) * WIDTH) / count, 0.7 + next() * 0.5, index);
  };
  if (scene.horizon === 'pines')
    row(34, (x, size, index) => {
      if (Math.abs(x - WIDTH / 2) < 380) return;
      pen.globalAlpha = 0.55;
      fir(pen, x, HORIZON + 18 + (index % 3) * 5, size * 0.62, index);
      pen.globalAlpha = 1;
    });
  if (scene.horizon === 'deadTrees')
    row(12, (x, size, index) => {
      if (Math.abs(x - WIDTH / 2) < 330) return;
      pen.globalAlpha = 0.6;
      bareTree(pen, x, HORIZON + 26 + (index % 3) * 8, size * 0.8, index);
      pen.globalAlpha = 1;
    });
  if (scene.horizon === 'fire')
    row(9, (x, size) => {
      const height = 60 * size;
      for (const [share, look] of [
        [1, veil(ember, 0.5)],
        [0.6, veil(goldLight, 0.7)],
      ] as const)
        placed(pen, x, HORIZON + 14, share * size, () => fill(pen, `-16,0* -12,-22 0,${-height}* 10,-26 18,0*`, look));
    });
  if (scene.horizon === 'clouds')
    row(11, (x, size, index) => cloud(pen, x, HORIZON + 24 + (index % 2) * 16, size * 1.5, index % 2 ? 1 : -1));
}

/* ---- on board ---- */

function sea({ pen, scene }: View): void {
  pen.fillStyle = mix(color.water, scene.haze, scene.dim ?? 0.2);
  pen.fillRect(0, HORIZON - 2, WIDTH, 190);
  for (let wave = 0; wave < 150; wave++) {
    const near = chanceAt(wave, 1, 4);
    const [x, y, length] = [chanceAt(wave, 2, 4) * WIDTH, HORIZON + 8 + near * 160, 14 + 46 * near];
    line(
      pen,
      [
        [x, y],
        [x + length * 0.25, y - 3 * near - 1],
        [x + length * 0.5, y],
        [x + length * 0.75, y + 2],
        [x + length, y],
      ],
      wave % 3 ? veil(paper, 0.4) : veil(night, 0.3),
      1 + 2 * near,
    );
  }
}

function deck({ pen, scene }: View): void {
  const top = HORIZON + 150;
  const plank = mix(scene.ground, paperLine, 0.24);
  pen.fillStyle = plank;
  pen.fillRect(0, top, WIDTH, HEIGHT - top);
  const boards = 26;
  for (let board = -8; board < boards + 8; board++) {
    const spread = (index: number, y: number) => WIDTH / 2 + (index - boards / 2) * (62 + (y - top) * 0.09);
    const corners: Point[] = [
      [spread(board, top), top],
      [spread(board + 1, top), top],
      [spread(board + 1, HEIGHT), HEIGHT],
      [spread(board, HEIGHT), HEIGHT],
    ];
    if (chanceAt(board, 1, 6) < 0.5) fill(pen, polygon(corners), veil(board & 1 ? ink : paper, 0.07));
    stroke(pen, polygon([corners[0]!, corners[3]!], true), veil(lacquer, 0.7), 2.4);
    for (let joint = 0; joint < 3; joint++) {
      const y = top + (HEIGHT - top) * chanceAt(board, joint, 7);
      stroke(
        pen,
        polygon(
          [
            [spread(board, y), y],
            [spread(board + 1, y), y],
          ],
          true,
        ),
        veil(lacquer, 0.6),
        2,
      );
      fill(pen, oval(spread(board + 0.3, y), y - 7, 2.4), veil(ink, 0.5));
    }
  }
  shade(pen, 0, top, WIDTH, 26, 0.24);
  boxed(pen, -10, top - 70, WIDTH + 20, 16, mix(wood, gold, 0.16), 2.6, 4);
  glint(pen, 0, top - 67, WIDTH, 4, 0.25);
  for (let post = 0; post <= 16; post++) {
    boxed(pen, post * 120 - 10, top - 78, 20, 90, mix(seal, lacquer, 0.3), 2.4, 3);
    boxed(pen, post * 120 - 13, top - 88, 26, 12, gold, 2, 5);
    if (post < 16) boxed(pen, post * 120 + 26, top - 50, 68, 46, mix(wood, ink, 0.1), 2.2, 3);
  }
  boxed(pen, -10, top - 4, WIDTH + 20, 14, mix(wood, ink, 0.2), 2.6);
  for (const x of [150, WIDTH - 190]) {
    boxed(pen, x, -20, 38, top + 60, mix(wood, gold, 0.12), 3, 4);
    glint(pen, x + 6, 0, 6, top, 0.2);
    for (const y of [260, 470, 690]) boxed(pen, x - 4, y, 46, 12, color.straw, 2, 3);
  }
}
