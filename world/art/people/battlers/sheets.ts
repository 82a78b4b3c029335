/** Sheets that battles play: a fighter's moments side by side, or the small units of the tactics battles. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { Pen } from '../../places/paint/paths';
import type { View } from '../walkers/Walker';
import { type FigurePart, paintFigure } from './drawing';
import { type Moment, poseOf } from './poses';
import { sideFigure } from './side';
import { uprightFigure } from './upright';
import type { Build, Hat, Wear } from './Wear';

/* ---- fighters in formation: twelve frames in a row, facing left ---- */

const FRAME = { width: 288, height: 264 };
const GROUND = 18;

/** Moment that each frame shows. */
const frames: readonly (Moment | 'fallen')[] = [
  'stand',
  'walk',
  'ready',
  'attack',
  'after',
  'ready',
  'fallen',
  'kneel',
  'guard',
  'kneel',
  'hurt',
  'cheer',
];

const LINE = 1.7;
/** Scale of riders, so that horse, rider and lance fit into the frame of a man on foot. */
const RIDER_SIZE = 0.9;

function cell(pen: Pen, x: number, y: number, width: number, height: number, draw: () => void): void {
  pen.save();
  pen.beginPath();
  pen.rect(x, y, width, height);
  pen.clip();
  pen.translate(x, y);
  draw();
  pen.restore();
}

/** The gear of a rider who has lost his horse: riders kneel and fall without it. */
const onFoot = (wear: Wear): Wear => ({ ...wear, horse: undefined, cape: wear.cape && 'long' });

function paintFrame(pen: Pen, wear: Wear, moment: (typeof frames)[number]): void {
  if (moment === 'fallen') {
    pen.translate(100, -38);
    pen.rotate(-Math.PI / 2);
    const lying: Wear = { ...onFoot(wear), arm: 'none', shield: false, cape: undefined };
    paintFigure(pen, sideFigure(lying, { ...poseOf(lying, 'stand'), mood: 'asleep' }), LINE);
    return;
  }
  const seen = moment === 'kneel' ? onFoot(wear) : wear;
  if (seen.horse) pen.scale(RIDER_SIZE, RIDER_SIZE);
  paintFigure(pen, sideFigure(seen, poseOf(seen, moment)), LINE);
}

/** Paints all frames of a fighter. `paint` draws one moment, facing right with the feet at 0, 0. */
export function battleSheet(paint: (pen: Pen, moment: (typeof frames)[number]) => void): Canvas {
  const { width, height } = FRAME;
  const canvas = createCanvas(width * frames.length, height);
  const pen = canvas.getContext('2d');
  for (const [index, moment] of frames.entries())
    cell(pen, index * width, 0, width, height, () => {
      pen.translate(width / 2, height - GROUND);
      pen.scale(-1, 1);
      paint(pen, moment);
    });
  return canvas;
}

export const fighterSheet = (wear: Wear) => battleSheet((pen, moment) => paintFrame(pen, wear, moment));

/* ---- units on tiles: frames in a column; those from the side face left ---- */

type Frame = readonly [moment: Moment, view: View];

const views: readonly View[] = ['front', 'back', 'side'];
/** Moments of a strike on a tile, one for each frame. */
const strikes: readonly Moment[] = ['ready', 'after', 'attack', 'after'];

const strips = {
  mov: [
    ...views.flatMap((view): Frame[] => [
      ['stand', view],
      ['walk', view],
    ]),
    ...views.map((view): Frame => ['stand', view]),
    ['kneel', 'front'],
    ['hurt', 'front'],
  ],
  atk: views.flatMap((view) => strikes.map((moment): Frame => [moment, view])),
  spc: [
    ...views.map((view): Frame => ['guard', view]),
    ['hurt', 'front'],
    ['cheer', 'front'],
    ['kneel', 'front'],
    ['cheer', 'back'],
    ['stand', 'front'],
    ['walk', 'front'],
    ['cheer', 'side'],
    ['kneel', 'side'],
    ['hurt', 'side'],
  ],
} satisfies Record<string, readonly Frame[]>;

export type Strip = keyof typeof strips;

/** Edge of a frame, and the height of the feet above its lower edge. */
const cells: Readonly<Record<Strip, readonly [edge: number, ground: number]>> = {
  mov: [160, 16],
  atk: [224, 48],
  spc: [160, 16],
};

const UNIT_SCALE = 0.6;
/** Scales under high hats, which would be cut off at the frame's edge in the usual one. */
const scalesByHat: Partial<Record<Hat, number>> = {
  official: 0.58,
  beads: 0.58,
  wing: 0.58,
  loops: 0.58,
  feathers: 0.54,
};
const RIDER_SCALE = 0.52;
const UNIT_LINE = 2.4;
const RIDER: Build = { head: 1.36, squat: 0 };
const SOLDIER: Build = { head: 1.46, squat: 14 };

/** One column of frames, each drawn at the unit's feet. */
export function stripOf(strip: Strip, scale: number, draw: (moment: Moment, view: View) => FigurePart): Canvas {
  const [edge, ground] = cells[strip];
  const canvas = createCanvas(edge, edge * strips[strip].length);
  const pen = canvas.getContext('2d');
  for (const [index, [moment, view]] of strips[strip].entries())
    cell(pen, 0, index * edge, edge, edge, () => {
      pen.translate(edge / 2, edge - ground);
      pen.scale(view === 'side' ? -scale : scale, scale);
      paintFigure(pen, draw(moment, view), UNIT_LINE);
    });
  return canvas;
}

export function unitStrip(wear: Wear, strip: Strip): Canvas {
  const build = wear.horse ? RIDER : SOLDIER;
  const scale = wear.horse ? RIDER_SCALE : (scalesByHat[wear.hat] ?? UNIT_SCALE);
  return stripOf(strip, scale, (moment, view) =>
    view === 'side'
      ? sideFigure(wear, poseOf(wear, moment), build)
      : uprightFigure(wear, moment, view === 'back', build),
  );
}
