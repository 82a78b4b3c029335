/** People in stories: strips of poses, one below the other, seen from the front or from behind. */
import { ANYBODY, figure, figureOfFolk, figureOfHero } from '../../tables/tactics/figures';
import { drawing, type Pen } from '../canvas';
import { toPng } from '../encode';
import { heroNumbers, looksOf } from '../people/battlers/cast';
import type { Looks } from '../people/looks/Looks';
import { folkNames, looksOfFolk } from '../people/townsfolk';
import { drawWalker } from '../people/walkers/figure';
import { inCell } from '../people/walkers/sheet';
import { type Walker, type WalkStep, walkerOf } from '../people/walkers/Walker';
import { folder } from '../places/folder';
import type { Recipe } from '../Recipe';

/** Pixels drawn for each pixel of the stage. The stage is only 400 pixels high, the screen more than 1000. */
const SCALE = 3;
const CELL = { width: 48, height: 64 };
const GROUND = 4;
const FRAMES = 20;
const SIZE = 0.42;

type View = 'front' | 'back';
type Pose = (pen: Pen, walker: Walker, view: View) => void;

const shadow = (pen: Pen, width = 28) => {
  pen.fillStyle = 'rgba(32, 24, 20, 0.26)';
  pen.beginPath();
  pen.ellipse(4, 0, width, 8.5, 0, 0, Math.PI * 2);
  pen.fill();
};
const stands =
  (step: WalkStep): Pose =>
  (pen, walker, view) =>
    drawWalker(pen, walker, view, step);

const KNEES = 21;
const ABOVE_GROUND = { left: -80, top: -200, width: 160, height: 201 };

const poses: readonly Pose[] = [
  stands(0),
  stands(1),
  stands(-1),
  // Bowing.
  (pen, walker, view) => {
    shadow(pen);
    pen.transform(1, 0, view === 'front' ? -0.1 : 0.1, 0.9, 0, 0);
    drawWalker(pen, walker, view, 0, false);
  },
  // Kneeling.
  (pen, walker, view) => {
    shadow(pen, 33);
    const { left, top, width, height } = ABOVE_GROUND;
    pen.beginPath();
    pen.rect(left, top, width, height);
    pen.clip();
    pen.translate(0, KNEES);
    drawWalker(pen, walker, view, 0, false);
  },
  // Lying on the ground.
  (pen, walker, view) => {
    shadow(pen, 46);
    pen.translate(50, -18);
    pen.rotate(-Math.PI / 2);
    pen.scale(0.68, 0.68);
    drawWalker(pen, walker, view, 0, false);
  },
  // Jumping up in surprise.
  (pen, walker, view) => {
    shadow(pen, 22);
    pen.translate(0, -9);
    drawWalker(pen, walker, view, 1, false);
  },
];

function looks(number: number): Looks {
  const who = figure(number);
  if ('folk' in who) return looksOfFolk(who.folk)!;
  return looksOf('hero' in who ? (heroNumbers[who.hero - 1] ?? who.hero) : who.soldier);
}

/** Draws the strip of a number. Odd numbers show the figure from the front, even ones from behind. */
function strip(number: number): Uint8Array {
  const walker = walkerOf(looks(Math.floor((number - 1) / 2)));
  const view = number % 2 ? 'front' : 'back';
  const { width, height } = CELL;
  const canvas = drawing(
    width,
    height * FRAMES,
    (pen) => {
      for (let frame = 0; frame < FRAMES; frame++)
        inCell(pen, 0, frame * height, CELL, GROUND, () => {
          pen.scale(SIZE, SIZE);
          (poses[frame] ?? poses[0]!)(pen, walker, view);
        });
    },
    SCALE,
  );
  return toPng(canvas, SCALE);
}

const strips = folder('img/Pmapobj', 'png');
const both = (number: number) => [2 * number + 1, 2 * number + 2];

export const figureRecipe: Recipe = {
  kind: 'people in stories',
  matches: strips.matches,
  addresses: () =>
    [ANYBODY, ...heroNumbers.map((_, index) => figureOfHero(index + 1)), ...folkNames.map(figureOfFolk)]
      .flatMap(both)
      .map(strips.address),
  make: (address) => strip(Number(strips.name(address)) || both(ANYBODY)[0]!),
  source: import.meta.url,
};
