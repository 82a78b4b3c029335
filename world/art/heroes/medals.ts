/**
 * Medals for the grades of heroes, the seal on an active bond, and the light behind a hero who rises to a new grade.
 */
import { Path2D } from '@napi-rs/canvas';
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { type Pen, write } from '../canvas';
import { CLOUD_SCROLL } from '../interface/frames';
import { disc, paint, path, rect, type Shape } from '../interface/shapes';
import type { Pictures } from '../painted';
import { drawPlate, PLATE } from '../rewards/plate';
import { rays } from '../treasury/paint';

const { gold, goldLight, ink, lacquer, paper, seal } = theme.color;

const SIZE = [240, 176] as const;
const [X, Y] = [120, 88];

/** One half of the cloth bow behind a medal. */
const ribbon = (side: number, fill: string): Shape =>
  path('M40,-16C70,-36 100,-30 112,-18L98,2L112,24C96,36 66,34 40,18Z', { fill, line: ink, width: 3.4 }, [
    X,
    Y,
    side,
    1,
  ]);

function drawMedal(pen: Pen, metal: string, cloth: string, shines: boolean): void {
  const petals = Array.from({ length: 12 }, (_, petal) =>
    path('M-19,-66Q0,-100 19,-66Z', { fill: metal, line: ink, width: 3 }, [X, Y, 0.95, 0.95, petal * 30]),
  );
  paint(pen, [
    ribbon(-1, cloth),
    ribbon(1, cloth),
    ...petals,
    disc(X, Y, 70, { fill: ink }),
    disc(X, Y, 67, { fill: metal }),
    disc(X, Y, 58, { fill: lacquer }),
    disc(X, Y, 55, { fill: paper }),
    ...(shines ? [path(rays(X, Y, 54, 12), { fill: goldLight, alpha: 0.55 })] : []),
    disc(X, Y, 51, { line: gold, width: 1.6 }),
    path(CLOUD_SCROLL, { line: gold, width: 1.4 }, [X, Y + 40, 1]),
    path(CLOUD_SCROLL, { line: gold, width: 1.4 }, [X, Y - 40, -1, -1]),
  ]);
}

function drawBondSeal(pen: Pen): void {
  pen.translate(88, 52);
  pen.rotate(-0.1);
  paint(pen, [
    rect(-78, -36, 156, 72, 8, { line: seal, width: 5 }),
    rect(-70, -28, 140, 56, 4, { line: seal, width: 2 }),
  ]);
  write(pen, '已激活', 0, 1, 46, seal);
}

/** Draws the shade at the foot of a large card, under the hero's name. */
function drawBoard(pen: Pen): void {
  const shade = pen.createLinearGradient(0, 0, 0, 150);
  for (const [place, alpha] of ['00', 'b0', 'e8', 'ff'].entries()) shade.addColorStop(place / 3, `${lacquer}${alpha}`);
  pen.fillStyle = shade;
  pen.fillRect(0, 0, 32, 150);
}

/** Size of the rays behind a hero who rises to the next grade. */
const BURST = 620;
function drawBurst(pen: Pen): void {
  const middle = BURST / 2;
  const light = pen.createRadialGradient(middle, middle, 0, middle, middle, middle);
  for (const [place, tint] of BURST_LIGHT) light.addColorStop(place, tint);
  pen.fillStyle = light;
  pen.fill(new Path2D(rays(middle, middle, middle, 26)));
  pen.globalAlpha = 0.55;
  pen.fillRect(0, 0, BURST, BURST);
}
const BURST_LIGHT = [
  [0, paper],
  [0.46, goldLight],
  [0.72, `${goldLight}a0`],
  [1, `${gold}00`],
] as const;

export const medals: Pictures = {
  burst: { size: [BURST, BURST], draw: drawBurst },
  ribbon: { size: [PLATE.width, PLATE.height], draw: (pen) => drawPlate(pen, '') },
  medal: { size: SIZE, draw: (pen) => drawMedal(pen, mix(gold, lacquer, 0.36), mix(seal, ink, 0.35), false) },
  medalNext: { size: SIZE, draw: (pen) => drawMedal(pen, gold, seal, true) },
  board: { size: [32, 150], draw: drawBoard },
  sworn: { size: [176, 104], draw: drawBondSeal },
};
