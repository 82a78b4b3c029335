/** The popup of rewards: an edict on yellow silk, with a plate of good wishes above it. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { Pen } from '../canvas';
import { cel } from '../interface/cel';
import { CLOUD_SCROLL } from '../interface/frames';
import { group, paint, path, rect, type Shape } from '../interface/shapes';
import { type Pictures, painted } from '../painted';
import type { Recipe } from '../Recipe';
import { drawPlate, PLATE } from './plate';

const { gold, goldLight, ink, lacquerLight, paper, paperLine, seal } = theme.color;
const silk = mix(goldLight, paper, 0.5);
const wood = mix(lacquerLight, gold, 0.16);

const WIDTH = 1344;
/** Free room around the silk, for the ends of its rollers. */
const EDGE = { x: 36, y: 58 };
/** Greatest height of the silk. Lower popups leave out a part of its middle. */
const HEIGHT = 868;

function roller(x: number, height: number): Shape[] {
  const caps = (
    [
      [-16, -1],
      [height + 16, 1],
    ] as const
  ).flatMap(([y, down]) => [
    cel(gold, `M${x - 29},${y}H${x + 29}V${y - down * 26}H${x - 29}Z`, [-8, -3], 3.4),
    cel(
      gold,
      `M${x - 15},${y}H${x + 15}L${x + 19},${y + down * 22}Q${x},${y + down * 36} ${x - 19},${y + down * 22}Z`,
      [-5, -3],
      3.4,
    ),
  ]);
  return [cel(wood, `M${x - 23},-16H${x + 23}V${height + 16}H${x - 23}Z`, [-9, 0]), ...caps];
}

const border = (y: number): Shape =>
  group(
    [0, y],
    rect(0, 0, WIDTH, 28, 0, { fill: seal }),
    path(`M0,4H${WIDTH}M0,24H${WIDTH}`, { line: goldLight, width: 2 }),
    ...Array.from({ length: 31 }, (_, index) =>
      path('M-12,0L0,-6L12,0L0,6Z', { fill: index % 2 ? gold : goldLight }, [60 + index * 41, 14.5]),
    ),
  );

const hills = (height: number, top: number, rise: number, alpha: number): Shape =>
  path(
    `M0,${height - 28}V${top}C130,${top - 10} 190,${top - rise} 270,${top - rise * 0.9}S420,${top + 6} 520,${top - rise * 0.2}S690,${top - rise * 0.8} 780,${top - rise * 0.5}S960,${top + 8} 1060,${top - rise * 0.5}S1220,${top - rise * 1.2} ${WIDTH},${top - rise * 0.6}V${height - 28}Z`,
    { fill: mix(gold, paperLine, 0.5), alpha },
  );

function drawEdict(pen: Pen, height: number): void {
  pen.translate(EDGE.x, EDGE.y);
  const clouds: Shape[] = [];
  for (let y = 54, row = 0; y < height - 20; y += 92, row++)
    for (let x = row % 2 ? 186 : 54; x < WIDTH; x += 276)
      clouds.push(path(CLOUD_SCROLL, { line: mix(silk, gold, 0.34), width: 1.3 }, [x, y, 2.6]));
  paint(pen, [
    rect(-4, -4, WIDTH + 8, height + 8, 0, { fill: ink }),
    rect(0, 0, WIDTH, height, 0, { fill: silk }),
    ...clouds,
    hills(height, height - 90, 110, 0.2),
    hills(height, height - 50, 70, 0.28),
    border(0),
    border(height - 28),
    ...[0, WIDTH].flatMap((x) => {
      const inward = x ? -1 : 1;
      return [56, 38].map((reach, index) =>
        path(`M${x},0H${x + inward * reach}V${height}H${x}Z`, { fill: ink, alpha: index ? 0.2 : 0.16 }),
      );
    }),
    ...roller(0, height),
    ...roller(WIDTH, height),
  ]);
}

const pictures: Pictures = {
  silk: { size: [WIDTH + 2 * EDGE.x, HEIGHT + 2 * EDGE.y], draw: (pen) => drawEdict(pen, HEIGHT) },
  plate: { size: [PLATE.width, PLATE.height], draw: (pen) => drawPlate(pen, '恭喜获得') },
};

export const recipes: Recipe[] = [painted('edict of rewards', 'image/rewards/*.png', pictures, 1)];
