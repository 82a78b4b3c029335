/** Stages for a thing or a hero: light and hills in the colour of the quality, and a cushion for goods. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { drawing, type Pen, write } from '../canvas';
import { chance } from '../chance';
import { toJpeg } from '../encode';
import { awning } from '../festivals/shops';
import { CLOUD_SCROLL, frame } from '../interface/frames';
import { disc, group, inside, paint, path, rect, type Shape } from '../interface/shapes';
import { painted } from '../painted';
import type { Recipe } from '../Recipe';
import { bareBook, book, wideBook } from './book';

const { gold, goldLight, ink, lacquer, lacquerLight, seal } = theme.color;

const WIDTH = 800;
/** Height of each stage, and its sun. Stages of equipment and heroes are lower, because more text stands below them. */
const stages = {
  piece: { height: 430, sun: [312, 196, 190] },
  hero: { height: 446, sun: [282, 210, 196] },
  goods: { height: 616, sun: [312, 280, 190] },
} as const;
type Stage = keyof typeof stages;

function rays(x: number, y: number, reach: number, count: number): string {
  const end = (turn: number) => {
    const angle = (turn / count) * Math.PI * 2;
    return `L${x + reach * Math.cos(angle)},${y + reach * Math.sin(angle)}`;
  };
  return Array.from({ length: count }, (_, ray) => `M${x},${y}${end(ray)}${end(ray + 0.5)}Z`).join('');
}

function hills(height: number, top: number, rise: number, seed: string): string {
  let ridge = `M0,${height}V${top}`;
  for (let x = 0; x <= WIDTH; x += 100)
    ridge += `S${x + 50},${top - rise * chance(seed, `${x}`)} ${x + 100},${top - rise * 0.4 * chance(seed, `${x}+`)}`;
  return `${ridge}V${height}Z`;
}

/** A lacquer stand with a red cushion. */
const CUSHION = 'M-170,-2C-196,-48 -170,-74 -136,-66H136C170,-74 196,-48 170,-2Z';
const cushion = (x: number, y: number): Shape =>
  group(
    [x, y],
    path('M-156,34H-104L-118,110H-142ZM156,34H104L118,110H142Z', { fill: lacquer, line: ink, width: 4 }),
    path('M-196,0H196L180,34H-180Z', { fill: lacquer, line: ink, width: 4 }),
    path('M-190,6H190', { line: gold, width: 4 }),
    path(CUSHION, { fill: mix(seal, ink, 0.3) }),
    inside(CUSHION, path(CUSHION, { fill: seal }, [-6, -8])),
    path(CUSHION, { line: ink, width: 5 }),
    path('M-158,-16C-80,-6 80,-6 158,-16', { line: gold, width: 5 }),
  );

function drawStage(pen: Pen, kind: Stage, quality: number): void {
  const { height, sun } = stages[kind];
  const [x, y, radius] = sun;
  const color = theme.quality[quality]!;
  const dark = (share: number) => mix(color, lacquer, share);
  paint(pen, [
    rect(0, 0, WIDTH, height, 0, { fill: dark(0.5) }),
    path(rays(x, y, 900, 16), { fill: kind === 'goods' ? dark(0.26) : mix(color, gold, 0.22) }),
    disc(x, y, radius, { fill: goldLight }),
    disc(x, y, radius - 14, { line: gold, width: 3 }),
    path(hills(height, height - 130, 70, 'far'), { fill: dark(0.66) }),
    path(hills(height, height - 46, 60, 'near'), { fill: dark(0.85) }),
    ...(kind === 'goods' ? [cushion(x, 510)] : []),
    rect(1, 1, WIDTH - 2, height - 2, 11, { line: goldLight, width: 6 }),
    ...frame([WIDTH, height], color, 2, 1.1),
  ]);
}

// ---------------------------------------------------------------- the bag

const BAG = 588;
/** Heights of the bag's stages, and the moon behind the thing: its middle and radius. */
const tables = { shown: [330, 392, 142], goodsShown: [490, 294, 190] } as const;
type Table = keyof typeof tables;

/** Draws a table of lacquer before the moon. The page puts the thing on it. */
function drawTable(pen: Pen, kind: Table, quality: number): void {
  const [height, x, radius] = tables[kind];
  const color = theme.quality[quality]!;
  const dark = (share: number) => mix(color, ink, share);
  const y = height - 58 - radius * 0.86;
  const low = height - 330;
  paint(pen, [
    rect(0, 0, BAG, height, 0, { fill: dark(0.66) }),
    path(rays(x, y, 620, 18), { fill: dark(0.54) }),
    disc(x, y, radius, { fill: mix(dark(0.3), goldLight, 0.12) }),
    disc(x, y, radius - 16, { fill: mix(dark(0.1), goldLight, 0.34) }),
    path(
      'M0,250C60,236 90,190 134,196S200,238 250,226S330,176 380,204S470,244 510,214S560,190 600,200V430H0Z',
      { fill: dark(0.72), alpha: 0.9 },
      [0, low],
    ),
    path('M0,276C80,262 110,238 160,250S260,268 320,254S430,262 600,240V430H0Z', { fill: dark(0.8) }, [0, low]),
    rect(0, height - 58, BAG, 58, 0, { fill: ink }),
    rect(0, height - 55, BAG, 55, 0, { fill: lacquerLight }),
    rect(0, height - 36, BAG, 36, 0, { fill: lacquer }),
    path(`M0,${height - 53.5}H${BAG}M0,${height - 35}H${BAG}`, { line: gold, width: 2 }),
    ...[94, 174, 254, 334, 414, 494].map((at) =>
      path(CLOUD_SCROLL, { line: gold, width: 1.3 }, [at, height - 19, 1.5]),
    ),
    ...frame([BAG, height], color, 2, 0.9),
  ]);
}

const NICHE = { width: 158 };
const SHELVES = { columns: 6 };

/** Measures of a shelf place with a name on its board, and of one without. */
const HIGH = { height: 186, board: 151 };
const LOW = { height: 150, board: 139 };

/** One place on the shelves, with its part of the board. A high board without a name has an ornament in its place. */
const niche = (x: number, y: number, { height, board } = HIGH, isNamed = false): Shape =>
  group(
    [x, y],
    rect(0, 0, NICHE.width, height, 0, { fill: lacquer }),
    rect(5, 3, 148, board - 1, 8, { fill: mix(lacquer, ink, 0.55) }),
    path(`M8,${board - 2}V11q0,-6 6,-6H146`, { line: ink, width: 4 }),
    path(CLOUD_SCROLL, { line: mix(lacquer, gold, 0.12), width: 1.2 }, [79, board / 2 + 4, 3]),
    rect(0, board, NICHE.width, height - board, 0, { fill: ink }),
    rect(0, board + 1, NICHE.width, height - board - 4, 0, { fill: lacquerLight }),
    path(`M0,${board + 2.5}H${NICHE.width}`, { line: mix(lacquerLight, gold, 0.5), width: 2 }),
    ...(isNamed || height < HIGH.height
      ? []
      : [path(CLOUD_SCROLL, { line: mix(lacquerLight, gold, 0.6), width: 1.3 }, [79, board + 18, 1.3])]),
  );

const shelves = (form: typeof HIGH, rows: number) => ({
  size: [NICHE.width * SHELVES.columns, form.height * rows] as const,
  draw: (pen: Pen) =>
    paint(
      pen,
      Array.from({ length: SHELVES.columns * rows }, (_, index) =>
        niche((index % SHELVES.columns) * NICHE.width, Math.floor(index / SHELVES.columns) * form.height, form),
      ),
    ),
});

const parts: Readonly<Record<string, { size: readonly [number, number]; draw(pen: Pen): void }>> = {
  /** Two states: without a name, and with one. */
  niche: {
    size: [NICHE.width, 2 * HIGH.height],
    draw: (pen) => paint(pen, [niche(0, 0), niche(0, HIGH.height, HIGH, true)]),
  },
  lowNiche: { size: [NICHE.width, LOW.height], draw: (pen) => paint(pen, [niche(0, 0, LOW)]) },
  shelves: shelves(HIGH, 5),
  lowShelves: shelves(LOW, 5),
  chosen: {
    size: [NICHE.width, HIGH.height + 8],
    draw: (pen) =>
      paint(pen, [rect(1.5, 1.5, NICHE.width - 3, HIGH.height + 5, 14, { fill: goldLight, line: ink, width: 3 })]),
  },
  /** Awning over a piece that is for sale. */
  awning: { size: [600, 70], draw: (pen) => awning(pen, seal, 600, 12) },
  cabinet: {
    size: [60, 60],
    draw: (pen) =>
      paint(pen, [
        rect(0, 0, 60, 60, 14, { fill: ink }),
        rect(3.5, 3.5, 53, 53, 12, { fill: lacquer, line: lacquerLight, width: 3 }),
        rect(6, 6, 48, 48, 10, { line: ink, width: 2 }),
      ]),
  },
  /** Button for details, at rest and pressed. */
  detail: {
    size: [72, 144],
    draw(pen) {
      for (const state of [0, 1]) {
        const y = 36 + 72 * state;
        paint(pen, [
          disc(36, y, 34, { fill: ink }),
          disc(36, y, 32, { fill: gold }),
          disc(36, y, 28.6, { fill: lacquer }),
          disc(36, y - (state ? 0 : 1), 27, { fill: state ? lacquer : lacquerLight }),
        ]);
        write(pen, '详', 36, y, 38, goldLight);
      }
    },
  },
};

const tableAddress = /^image\/things\/(shown|goodsShown)(\d)\.jpg$/;

const matches = /^image\/things\/(piece|hero|goods)(\d)\.jpg$/;

export const recipes: Recipe[] = [
  {
    kind: 'stages of things',
    matches,
    addresses: () =>
      Object.keys(stages).flatMap((kind) => theme.quality.map((_, quality) => `image/things/${kind}${quality}.jpg`)),
    make(address) {
      const [, kind, quality] = matches.exec(address)!;
      const { height } = stages[kind as Stage];
      return toJpeg(drawing(WIDTH, height, (pen) => drawStage(pen, kind as Stage, Number(quality))));
    },
  },
  {
    kind: 'tables of the bag',
    matches: tableAddress,
    addresses: () =>
      Object.keys(tables).flatMap((kind) => theme.quality.map((_, quality) => `image/things/${kind}${quality}.jpg`)),
    make(address) {
      const [, kind, quality] = tableAddress.exec(address)!;
      const draw = (pen: Pen) => drawTable(pen, kind as Table, Number(quality));
      return toJpeg(drawing(BAG, tables[kind as Table][0], draw));
    },
  },
  painted('shelves of the bag', 'image/things/*.png', parts),
  painted('books of strategies', 'image/things/*.jpg', { book, wideBook, bareBook }),
];
