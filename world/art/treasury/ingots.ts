/** Ingots, alone and in heaps, on trays and in chests. The origin of a heap is the middle of its foot. */
import { at, band, disc, flat, line, type Mark, shaded, wisp } from '../people/portraits/marks';

const shapeOfIngot: readonly Mark[] = [
  shaded('gold-', 'M-54,-44C-30,-36 30,-36 54,-44C44,-22 -44,-22 -54,-44Z', [0, -3], 2.4),
  shaded('goldLight', 'M-27,-32C-28,-62 28,-62 27,-32C14,-24 -14,-24 -27,-32Z', [-5, -3], 2.4),
  wisp('paper', 2.4, -16, -44, -10, -52, 2, -52),
  shaded(
    'gold',
    'M-54,-44C-40,-29 -20,-25 0,-25C20,-25 40,-29 54,-44C54,-16 34,0 0,0C-34,0 -54,-16 -54,-44Z',
    [-3, -7],
    2.8,
  ),
  line('goldLight', 2.6, 'M-44,-32C-30,-22 -14,-20 0,-20C12,-20 24,-22 34,-26'),
  wisp('goldLight', 2.6, -41, -22, -36, -10, -20, -6),
];

/** An ingot, 108 pixels wide at size 1. */
export const ingot = (x: number, y: number, size = 1): Mark => at([x, y, size], ...shapeOfIngot);

/** Rows of ingots on top of each other. `rows` has the number in each row, the lowest first. */
export const pile = (rows: readonly number[], size = 1, step = 30): Mark[] =>
  rows.flatMap((count, row) =>
    Array.from({ length: count }, (_, index) => ingot((index - (count - 1) / 2) * 76 * size, -row * step * size, size)),
  );

const tray: readonly Mark[] = [
  shaded('wood', 'M-112,6H112L100,24H-100Z', [0, -5]),
  shaded('red', 'M-126,-10H126L118,8H-118Z', [0, -6]),
  line('goldLight', 2, 'M-116,-3H116'),
  shaded('gold', 'M-92,24H-70L-76,34H-86ZM70,24H92L86,34H76Z', [0, -3]),
];

/** An open chest in two parts: the lid behind its contents, and the front before them. */
const chest = (w: number, h: number): { lid: Mark[]; front: Mark[] } => ({
  lid: [
    shaded(
      'red--',
      `M${-w},${-h}L${10 - w},${-h - 62}C${20 - w},${-h - 84} ${w - 20},${-h - 84} ${w - 10},${-h - 62}L${w},${-h}Z`,
      [-4, 6],
      3,
    ),
    line('gold', 7, `M${12 - w},${-h - 56}C${26 - w},${-h - 74} ${w - 26},${-h - 74} ${w - 12},${-h - 56}`),
    flat(
      'ink',
      `M${12 - w},${-h}L${20 - w},${-h - 50}C${30 - w},${-h - 62} ${w - 30},${-h - 62} ${w - 20},${-h - 50}L${w - 12},${-h}Z`,
      0.55,
    ),
  ],
  front: [
    shaded('red', `M${-w - 6},${-h}H${w + 6}L${w - 2},0H${2 - w}Z`, [-5, -5], 3),
    band('gold', 9, `M${-w - 4},${6 - h}H${w + 4}`),
    band('gold', 8, `M${26 - w},${8 - h}L${28 - w},-2M${w - 26},${8 - h}L${w - 28},-2`),
    disc('gold', 0, 20 - h, 13, 2.6),
    line('ink', 4, `M0,${17 - h}V${25 - h}`),
  ],
});

const gem = (tint: 'jade+' | 'red' | 'night+', x: number, y: number, radius: number): Mark[] => [
  disc(tint, x, y, radius, 2.2, -3, -3),
  wisp(
    'paper',
    1.6,
    x - radius * 0.5,
    y - radius * 0.1,
    x - radius * 0.4,
    y - radius * 0.6,
    x + radius * 0.1,
    y - radius * 0.6,
  ),
];

const small = chest(92, 54);
const large = chest(118, 62);

/** Pictures of the six packs, from one ingot on a cushion to a full chest. */
export const heaps: readonly (readonly Mark[])[] = [
  [
    shaded(
      'red',
      'M-96,-6C-110,-26 -90,-34 -70,-30H70C90,-34 110,-26 96,-6C108,4 92,12 76,8H-76C-92,12 -108,4 -96,-6Z',
      [-4, -6],
    ),
    wisp('goldLight', 2, -66, -22, 0, -16, 60, -22, 0.7),
    disc('gold', -98, -10, 6, 2),
    disc('gold', 98, -10, 6, 2),
    ingot(0, -20, 1.34),
  ],
  [ingot(-58, -10), ingot(58, -10), ingot(0, -34), ingot(0, 0, 1.12)],
  [at([0, -28], ...tray, at([0, -8], ...pile([3, 2])))],
  [at([0, -28], at([0, 0, 1.22], ...tray), at([0, -10], ...pile([4, 3], 1, 36)))],
  [...small.lid, at([0, -40], ...pile([2, 2, 1], 0.92, 26)), ...small.front, ingot(-126, 0, 0.8)],
  [
    ...large.lid,
    at([8, -46], ...pile([3, 3, 2, 1], 0.9, 27)),
    ...gem('jade+', -82, -66, 13),
    ...gem('red', 88, -66, 12),
    ingot(-150, -26, 0.9),
    ingot(150, -26, 0.9),
    ...large.front,
    ingot(-178, 0, 0.9),
    ingot(178, 0, 0.9),
    ingot(-112, 4, 0.9),
    ingot(112, 4, 0.9),
    ...gem('jade+', -56, -8, 11),
    ...gem('night+', 58, -8, 11),
  ],
];
