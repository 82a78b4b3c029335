/** Curved roofs of tiles or straw: a sheet between a bent eave and a straight ridge, both ends of which are lifted. */
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, curve, fill, oval, type Pen, type Point, polygon, stroke, within } from '../paint/paths';
import { Sketch } from '../paint/Sketch';

export interface Roof {
  /** Left end and length of the wall below it. */
  x: number;
  width: number;
  /** Height of the eave in the picture and, below it, of the ridge above the eave. */
  eave: number;
  rise: number;
  overhang?: number;
  /** Distance from an end of the wall to the end of the ridge above it. */
  inset?: number;
  /** Height to which the corners bend up. */
  lift?: number;
  color?: string;
  straw?: boolean;
  /** True for a flat roof of clay, as in dry countries, where people sleep on it. */
  clay?: boolean;
  ball?: boolean;
  seed?: number;
}

type Sheet = Required<Omit<Roof, 'clay'>> & {
  /** Returns a point of the roof by its share of the width and of the way up to the ridge. */
  at(across: number, up: number): [number, number];
  left: number;
  right: number;
  ridgeLeft: number;
  ridgeRight: number;
  ridge: number;
};

const { ink, paper, mist, jade, paperDeep, lacquerLight, gold, outline } = color;
const steps = (count: number) => Array.from({ length: count + 1 }, (_, index) => index / count);

function sheetOf(roof: Roof): Sheet {
  const { overhang = 28, inset = 30, lift = 13, straw = false, seed = 1, ball = false } = roof;
  const { x, width, eave, rise, color: tiles = straw ? color.straw : color.slate } = roof;
  const [left, right, ridgeLeft, ridgeRight] = [x - overhang, x + width + overhang, x + inset, x + width - inset];
  const ridge = eave - rise;
  const at = (across: number, up: number): [number, number] => {
    const foot = [left + (right - left) * across, eave - lift * Math.abs(2 * across - 1) ** 3] as const;
    const top = [ridgeLeft + (ridgeRight - ridgeLeft) * across, ridge] as const;
    const bend = [foot[0] + (top[0] - foot[0]) * 0.8, foot[1] + (top[1] - foot[1]) * 0.42] as const;
    const down = 1 - up;
    const on = (axis: 0 | 1) => down * down * foot[axis] + 2 * down * up * bend[axis] + up * up * top[axis];
    return [on(0), on(1)];
  };
  return {
    ...roof,
    overhang,
    inset,
    lift,
    straw,
    seed,
    ball,
    color: tiles,
    left,
    right,
    ridgeLeft,
    ridgeRight,
    ridge,
    at,
  };
}

const RUGS = [color.seal, color.night, jade, color.cinnabar];

function clayRoof(pen: Pen, { x, width, eave, color: clay = color.straw, seed = 1 }: Roof): void {
  const [left, right] = [x - 12, x + width + 12];
  const rug = x + width * (0.2 + 0.4 * chanceAt(seed, 1));
  new Sketch()
    .part(
      `${left},${eave}* ${left + 10},${eave - 58}* ${right - 10},${eave - 58}* ${right},${eave}*`,
      mix(clay, paper, 0.34),
    )
    .part(block(rug, eave - 48, 58, 34, 1), mix(RUGS[seed % RUGS.length]!, paper, 0.12))
    .crease(`${rug + 8},${eave - 42}* ${rug + 50},${eave - 42}*`, gold, 3)
    .crease(`${rug + 8},${eave - 20}* ${rug + 50},${eave - 20}*`, gold, 3)
    .part(block(left - 4, eave - 12, right - left + 8, 26, 3), clay)
    .tone(block(left - 4, eave + 4, right - left + 8, 12), mix(clay, ink, 0.16))
    .draw(pen, { outer: 2 });
  for (let beam = left + 22; beam < right - 10; beam += 34) {
    fill(pen, oval(beam, eave + 20, 6, 6), ink);
    fill(pen, oval(beam, eave + 20, 4.2, 4.2), mix(color.wood, paper, 0.2));
  }
}

export function drawRoof(pen: Pen, roof: Roof): void {
  if (roof.clay) return clayRoof(pen, roof);
  const sheet = sheetOf(roof);
  const { at, straw, color: tiles } = sheet;
  const shape = polygon([
    ...steps(24).map((across) => at(across, 0)),
    ...steps(10).map((up) => at(1, up)),
    ...steps(4).map((back) => at(1 - back, 1)),
    ...steps(10).map((down) => at(0, 1 - down)),
  ]);
  pen.lineJoin = 'round';
  pen.save();
  pen.translate(0, 6);
  fill(pen, shape, mix(straw ? color.straw : color.wood, ink, 0.45));
  stroke(pen, shape, outline, 3);
  pen.restore();
  fill(pen, shape, tiles);
  within(pen, shape, () => {
    if (straw) strands(pen, sheet);
    else tileRows(pen, sheet);
    fill(
      pen,
      polygon([
        ...steps(8).map((up) => at(0.76 + 0.1 * up, up)),
        [sheet.right + 40, sheet.ridge],
        [sheet.right + 40, sheet.eave + 20],
      ]),
      veil(ink, 0.17),
    );
    fill(
      pen,
      polygon([
        ...steps(10).map((across) => at(across, 0.66)),
        [sheet.right, sheet.ridge - 9],
        [sheet.left, sheet.ridge - 9],
      ]),
      veil(paper, 0.1),
    );
  });
  stroke(pen, shape, outline, 2.8);
  if (!straw) {
    eaveEnds(pen, sheet);
    hip(pen, sheet, 0);
    hip(pen, sheet, 1);
  }
  ridgeBeam(pen, sheet);
}

const rowsOf = ({ left, right, straw }: Sheet) => Math.round((right - left) / (straw ? 9 : 14));

function strands(pen: Pen, sheet: Sheet): void {
  const { at, seed, color: tone } = sheet;
  const rows = rowsOf(sheet);
  pen.lineWidth = 2;
  for (let row = 0; row <= rows; row++)
    for (let piece = 0; piece < 5; piece++) {
      const across = (row + chanceAt(row, piece, seed) - 0.5) / rows;
      const up = piece / 5 + 0.1 * chanceAt(row, piece, seed + 1);
      const bright = chanceAt(row, piece, seed + 2) >= 0.5;
      stroke(
        pen,
        polygon([at(across, up), at(across, up + 0.2)], true),
        bright ? mix(tone, paper, 0.35) : mix(tone, lacquerLight, 0.32),
        2,
      );
    }
  for (const up of [0.25, 0.5, 0.75])
    stroke(
      pen,
      polygon(
        steps(20).map((across) => at(across, up)),
        true,
      ),
      veil(lacquerLight, 0.5),
      3,
    );
}

function tileRows(pen: Pen, sheet: Sheet): void {
  const { at, seed, color: tone } = sheet;
  const rows = rowsOf(sheet);
  const rib = (row: number) => steps(8).map((up) => at(row / rows, up));
  for (let row = 0; row < rows; row++) {
    const look = chanceAt(row, seed, 91);
    if (look < 0.32) {
      const strip = polygon([...rib(row), ...rib(row + 1).reverse()]);
      fill(pen, strip, veil(look < 0.16 ? paper : ink, 0.09));
    }
    for (let tile = 0; tile < 7; tile++) {
      if (chanceAt(row, tile, seed + 5) > 0.07) continue;
      const corner = (right: number, up: number) => at((row + right) / rows, (tile + up) / 7);
      const mossy = chanceAt(row, tile, seed + 6) < 0.5;
      fill(
        pen,
        polygon([corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 1)]),
        veil(mossy ? jade : paperDeep, 0.35),
      );
    }
  }
  for (const up of [0.14, 0.29, 0.45, 0.62, 0.8])
    stroke(
      pen,
      polygon(
        steps(30).map((across) => at(across, up)),
        true,
      ),
      veil(ink, 0.2),
      1.3,
    );
  for (let row = 0; row <= rows; row++) {
    stroke(pen, polygon(rib(row), true), mix(tone, ink, 0.5), 5.4);
    stroke(
      pen,
      polygon(
        rib(row).map(([x, y]) => [x - 0.6, y] as const),
        true,
      ),
      mix(tone, paper, 0.2),
      2.6,
    );
  }
}

/** The round ends of the tile rows. */
function eaveEnds(pen: Pen, sheet: Sheet): void {
  const rows = rowsOf(sheet);
  for (let row = 0; row <= rows; row++) {
    const [x, y] = sheet.at(row / rows, 0);
    const end = oval(x, y + 1, 4.6, 4.8);
    fill(pen, end, mix(sheet.color, paperDeep, 0.38));
    stroke(pen, end, outline, 1.5);
    fill(pen, oval(x, y + 1, 1.5), veil(ink, 0.4));
  }
}

const ridgeColor = ({ straw, color: tone }: Sheet) =>
  straw ? mix(color.straw, lacquerLight, 0.3) : mix(tone, mist, 0.26);

function hip(pen: Pen, sheet: Sheet, side: 0 | 1): void {
  const line = steps(9).map((up) => sheet.at(side, up));
  const [x, y] = line[0]!;
  const path = curve([[x + (side ? 9 : -9), y - 7], ...line], true);
  pen.lineCap = 'round';
  stroke(pen, path, outline, 11);
  stroke(pen, path, ridgeColor(sheet), 6.6);
}

/** The lifted end of a ridge, for the right side. */
const FINIAL: readonly Point[] = [
  [-10, 5, 1],
  [4, 6],
  [15, -4],
  [17, -19, 1],
  [8, -12],
  [-2, -9],
  [-10, -7, 1],
];

function ridgeBeam(pen: Pen, sheet: Sheet): void {
  const { straw, ball, ridge, ridgeLeft, ridgeRight } = sheet;
  const tone = ridgeColor(sheet);
  const height = straw ? 9 : 11;
  const length = ridgeRight - ridgeLeft + 8;
  const sketch = new Sketch();
  if (!straw) {
    sketch.part(
      FINIAL.map(([x, y, corner]) => [ridgeLeft - x, ridge + y, corner]),
      tone,
    );
    sketch.part(
      FINIAL.map(([x, y, corner]) => [ridgeRight + x, ridge + y, corner]),
      tone,
    );
  }
  sketch
    .part(block(ridgeLeft - 4, ridge - height / 2 - 1, length, height, 3), tone)
    .tone(block(ridgeLeft - 4, ridge + 1, length, 9), mix(tone, ink, 0.28));
  if (ball) {
    const middle = (ridgeLeft + ridgeRight) / 2;
    sketch.part(oval(middle, ridge - 9, 6, 7), gold).tone(oval(middle + 4, ridge - 6, 4, 7), mix(gold, ink, 0.3));
  }
  sketch.draw(pen, { outer: 1.6 });
}
