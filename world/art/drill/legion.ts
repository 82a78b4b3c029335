/** Large pictures of a legion: its generals, and its flag in the wind. */
import { CAMP, CLOTH, clothAddress, GENERAL, generalAddress, NOBODY, POLE } from '../../../src/plans/drill/legion';
import { drawing, type Pen, write } from '../canvas';
import { paints } from '../emblems/paints';
import { toPng } from '../encode';
import { flagCloths } from '../icons/flagCloths';
import type { Pictures } from '../painted';
import { heroNumbers, looksOfSheet, skinNumbers } from '../people/battlers/cast';
import { paintFigure } from '../people/battlers/drawing';
import { sideHorse } from '../people/battlers/horse';
import { poseOf } from '../people/battlers/poses';
import { sideFigure } from '../people/battlers/side';
import { wearOf } from '../people/battlers/wearOf';
import { gold, goldLight, ink, inkSoft, lacquerLight, mix, paper, paperLine, veil } from '../places/paint/colors';
import { block, curve, fill, line, oval, placed, polygon, stroke } from '../places/paint/paths';
import { campGate, palisade, tent, watchTower } from '../places/things/camp';
import type { Recipe } from '../Recipe';
import { plain } from './plain';
import { paintHelper } from './troops';

// ---------------------------------------------------------------- grounds

export function paintCamp(pen: Pen): void {
  const horizon = 330;
  plain(pen, -180, horizon, 1.1);
  palisade(pen, -10, horizon + 30, 640, 5);
  palisade(pen, 1060, horizon + 30, 640, 9);
  for (const x of [420, 1264]) placed(pen, x, horizon + 46, 0.86, () => watchTower(pen, 0, 0));
  placed(pen, CAMP.width / 2, horizon + 50, 0.96, () => campGate(pen, 0, 0));
  for (const [x, y, size] of [
    [150, 410, 1.1],
    [320, 470, 1.3],
    [1370, 470, 1.3],
    [1540, 410, 1.1],
    [110, 640, 1.8],
    [1580, 640, 1.8],
  ] as const)
    tent(pen, x, y, '蜀', size);
}

export function paintGround(pen: Pen): void {
  plain(pen, -500, 104, 0.62);
  tent(pen, 262, 130, '蜀', 0.62);
  tent(pen, 208, 122, '蜀', 0.5);
}

// ---------------------------------------------------------------- generals

const SIZE = 1.95;
const LINE = 1.6;

function paintGeneral(pen: Pen, sheet: string): void {
  if (sheet === NOBODY) return paintWaitingHorse(pen);
  const wear = wearOf(looksOfSheet(sheet));
  placed(pen, GENERAL.width / 2, GENERAL.height - GENERAL.ground, SIZE, () => {
    fill(pen, oval(2, 1, wear.horse ? 84 : 50, 13), veil(ink, 0.32));
    paintFigure(pen, sideFigure(wear, poseOf(wear, 'stand')), LINE);
  });
}

/** The groom at `x` holds the rein in his hand; its other end is the horse's bit. Counted from the horse's feet. */
const GROOM = { x: 126, hand: [100, -87], bit: [80, -117] } as const;

function paintWaitingHorse(pen: Pen): void {
  const { colors } = wearOf(looksOfSheet('$1001_1'));
  placed(pen, GENERAL.width / 2 - 60, GENERAL.height - GENERAL.ground, SIZE, () => {
    const { x, hand, bit } = GROOM;
    fill(pen, oval(2, 1, 84, 13), veil(ink, 0.32));
    fill(pen, oval(x, 2, 36, 9), veil(ink, 0.32));
    paintFigure(pen, sideHorse('bay', colors, 'stand'), LINE);
    line(pen, `M${bit}Q${bit[0] + 2},${hand[1] + 14} ${hand}`, lacquerLight, 2.4);
    pen.translate(x, 0);
    pen.scale(-1, 1);
    paintHelper(pen, 1, 'shu', 'stand');
  });
}

const sheets = [...heroNumbers, ...skinNumbers].map((number) => `$${number}_1`);

export const generalRecipe: Recipe = {
  kind: 'generals of legions',
  matches: /^image\/drill\/generals\/(.+)\.png$/,
  addresses: () => [NOBODY, ...sheets].map(generalAddress),
  make(address) {
    const [, sheet = ''] = generalRecipe.matches.exec(address)!;
    return toPng(drawing(GENERAL.width, GENERAL.height, (pen) => paintGeneral(pen, sheet)));
  },
  source: import.meta.url,
};

// ---------------------------------------------------------------- flags

const FLAT = { width: 214, height: 286 };
const WAVE = 13;
/** Number of waves from one side of the cloth to the other. */
const WAVES = 1.15;

function paintFlat(pen: Pen, cloth: string, sign: string): void {
  const { width, height } = FLAT;
  const cut = (edge: number) =>
    curve([
      [edge, 3 + edge, 1],
      [width - 3 - edge, 3 + edge, 1],
      [width - 12 - edge, height * 0.27],
      [width - 4 - edge, height * 0.52],
      [width - 13 - edge, height * 0.77],
      [width - 3 - edge, height - 3 - edge, 1],
      [edge, height - 3 - edge, 1],
    ]);
  fill(pen, cut(0), cloth);
  fill(pen, block(0, 3, 26, height - 6), mix(cloth, ink, 0.32));
  stroke(pen, cut(13), goldLight, 4);
  write(pen, sign, width * 0.5, height * 0.5, 158, paper);
  stroke(pen, cut(0), ink, 5);
}

/** Makes waves in the flat cloth: its columns move up and down, most at the free end, and slopes get light or shade. */
function paintMoment(pen: Pen, flat: ReturnType<typeof drawing>, moment: number): void {
  for (let x = 0; x < FLAT.width; x++) {
    const share = x / FLAT.width;
    const angle = Math.PI * 2 * (share * WAVES - moment);
    const y = CLOTH.top + WAVE * share ** 0.7 * Math.sin(angle) - share * 6;
    pen.drawImage(flat, x, 0, 1, FLAT.height, CLOTH.left + x, y, 1, FLAT.height);
    const slope = Math.cos(angle) * share ** 0.7;
    pen.globalCompositeOperation = 'source-atop';
    pen.fillStyle = slope > 0 ? veil(ink, slope * 0.26) : veil(paper, -slope * 0.14);
    pen.fillRect(CLOTH.left + x, 0, 1, CLOTH.height);
    pen.globalCompositeOperation = 'source-over';
  }
}

export const clothRecipe: Recipe = {
  kind: 'flags of legions',
  matches: /^image\/drill\/cloths\/(.+)\.png$/,
  addresses: () => [...flagCloths.keys()].map(clothAddress),
  make(address) {
    const { cloth, sign } = flagCloths.get(clothRecipe.matches.exec(address)![1]!)!;
    const flat = drawing(FLAT.width, FLAT.height, (pen) => paintFlat(pen, mix(paints[cloth], ink, 0.1), sign));
    const sheet = drawing(CLOTH.width * CLOTH.frames, CLOTH.height, (pen) => {
      for (let frame = 0; frame < CLOTH.frames; frame++) {
        paintMoment(pen, flat, frame / CLOTH.frames);
        pen.translate(CLOTH.width, 0);
      }
    });
    return toPng(sheet);
  },
  source: import.meta.url,
};

function paintPole(pen: Pen): void {
  const { width, height, ground } = POLE;
  const [x, foot] = [width / 2, height - ground];
  fill(pen, oval(x, foot, 56, 13), veil(ink, 0.32));
  const part = (path: Parameters<typeof fill>[1], color: string) => {
    fill(pen, path, color);
    stroke(pen, path, ink, 4);
  };
  part(oval(x, foot - 4, 26, 9), mix(paperLine, inkSoft, 0.45));
  part(block(x - 6, 44, 12, foot - 48, 4), lacquerLight);
  part(
    polygon([
      [x, 3],
      [x + 13, 30],
      [x, 52],
      [x - 13, 30],
    ]),
    gold,
  );
}

export const legionPictures: Pictures = {
  pole: { size: [POLE.width, POLE.height], draw: paintPole },
};
