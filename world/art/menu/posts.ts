/** Parts of the posts' page: the sheets of the present and the next post, and the button for the list of all posts. */
import type { Pen } from '../canvas';
import { frame } from '../interface/frames';
import { disc, group, inside, paint, path, rect, type Shape } from '../interface/shapes';
import { gold, goldLight, ink, lacquer, lacquerLight, mix, paper, paperDeep, paperLine } from '../places/paint/colors';

type Size = readonly [width: number, height: number];

const hills = ([width, height]: Size): Shape[] =>
  [
    { top: height - 92, rise: 70, alpha: 0.24 },
    { top: height - 54, rise: 46, alpha: 0.36 },
  ].map(({ top, rise, alpha }, far) =>
    path(
      `M0,${height}V${top}C${width * 0.08},${top} ${width * 0.12},${top - rise} ${width * 0.2},${top - rise}S${width * 0.36},${top + 10} ${width * (0.46 - far * 0.06)},${top}S${width * 0.62},${top - rise * 0.7} ${width * 0.72},${top - rise * 0.7}S${width * 0.9},${top} ${width},${top - 12}V${height}Z`,
      { fill: paperLine, alpha },
    ),
  );

const sheet = (size: Size, ground: string, edge: Shape[]) => ({
  width: size[0],
  height: size[1] + 10,
  draw: (pen: Pen) =>
    paint(pen, [
      rect(0, 8, size[0], size[1] + 2, 12, { fill: ink, alpha: 0.4 }),
      rect(2, 2, size[0] - 4, size[1] - 4, 10, { fill: ground }),
      inside(`M8,8H${size[0] - 8}V${size[1] - 8}H8Z`, ...hills(size)),
      ...edge,
    ]),
});

const NOW: Size = [396, 536];
const NEXT: Size = [460, 536];

const LIST = 84;
/** A round button with a list on it. */
const plate = (ground: string): Shape =>
  group(
    [0, 0, LIST / 72],
    disc(36, 36, 34, { fill: ink }),
    disc(36, 36, 32, { fill: gold }),
    disc(36, 36, 28, { fill: ground }),
    path('M29,24H52M29,36H52M29,48H52', { line: goldLight, width: 5 }),
    ...[24, 36, 48].map((y) => disc(20, y, 3.5, { fill: goldLight })),
  );

/** Parts by the name of their picture. */
export const postParts = {
  postNow: sheet(NOW, mix(paperDeep, paper, 0.1), frame(NOW, lacquer, 1)),
  postNext: sheet(NEXT, paper, frame(NEXT, gold, 2)),
  postList: {
    width: LIST,
    height: 2 * LIST,
    draw: (pen: Pen) => paint(pen, [plate(lacquerLight), group([0, LIST], plate(mix(lacquerLight, gold, 0.4)))]),
  },
};
