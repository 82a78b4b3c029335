/** Small parts of the season pass: rows and pennants of levels, locks, tallies of the paid tiers, the next goal. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { Pen } from '../canvas';
import { drawEmblem, emblem } from '../emblems/emblem';
import { plate } from '../icons/forms';
import { CLOUD_SCROLL, frame } from '../interface/frames';
import { disc, group, inside, paint, path, rect, type Shape } from '../interface/shapes';
import { offerPictures } from './offers';

interface Picture {
  size: readonly [width: number, height: number];
  draw(pen: Pen): void;
}

const { ink, inkSoft, gold, goldLight, jade, lacquer, lacquerLight, paper, paperDeep, paperLine, seal } = theme.color;

const shapes = (size: Picture['size'], ...painted: readonly Shape[]): Picture => ({
  size,
  draw: (pen) => paint(pen, painted),
});

/** A picture that holds several states, one below the other. */
const stack = ([width, height]: Picture['size'], states: readonly (readonly Shape[])[]): Picture =>
  shapes([width, height * states.length], ...states.map((state, index) => group([0, height * index], ...state)));

// ---------------------------------------------------------------- a level

const ROW = [664, 132] as const;
const PAID = 286;
/** Colours of a row for even, odd and claimable levels: its paper, its edge, and the column of the paid tier. */
const rows = [
  [mix(paper, paperDeep, 0.45), paperLine, gold],
  [paperDeep, paperLine, mix(gold, lacquerLight, 0.12)],
  [goldLight, seal, mix(gold, goldLight, 0.45)],
] as const;

const row = ([ground, edge, paid]: (typeof rows)[number]): Shape[] => [
  rect(1, 1, ROW[0] - 2, ROW[1] - 2, 8, { fill: ground }),
  rect(ROW[0] - PAID - 1, 2, PAID, ROW[1] - 4, 6, { fill: paid }),
  path(`M${ROW[0] - PAID - 1},2V${ROW[1] - 2}`, { line: mix(gold, lacquer, 0.4), width: 2 }),
  rect(1, 1, ROW[0] - 2, ROW[1] - 2, 8, { line: edge, width: 2 }),
];

const PENNANT = [168, 128] as const;
/** Cloth and hem of a level's pennant: not reached yet, claimable, done. */
const pennants = [
  [mix(inkSoft, paperLine, 0.25), paperLine],
  [seal, goldLight],
  [lacquerLight, gold],
] as const;
const pennant = ([cloth, hem]: (typeof pennants)[number]): Shape[] => [
  path('M0,14H140L164,64L140,114H0Z', { fill: ink }),
  path('M0,17H138L160,64L138,111H0Z', { fill: cloth }),
  path('M0,24H134L152,64L134,104H0', { line: hem, width: 2 }),
];

const padlock = (x: number, y: number, size: number): Shape =>
  group(
    [x, y, size],
    path('M-9,-2V-9C-9,-21 9,-21 9,-9V-2', { line: gold, width: 5 }),
    rect(-14, -3, 28, 22, 4, { fill: gold }),
    disc(0, 7, 3.6, { fill: lacquer }),
  );

const round = (size: number, inner: string, ...signs: readonly Shape[]): Picture => {
  const middle = size / 2;
  return shapes(
    [size, size],
    disc(middle, middle, middle - 0.5, { fill: ink }),
    disc(middle, middle, middle - 2.5, { fill: gold }),
    disc(middle, middle, middle - 6, { fill: inner }),
    ...signs,
  );
};

// ---------------------------------------------------------------- the paid tier

const rays = (x: number, y: number, length: number, count: number, alpha: number): Shape[] =>
  Array.from({ length: count }, (_, ray) =>
    path(`M0,0L${-length * 0.15},${-length}H${length * 0.15}Z`, { fill: goldLight, alpha }, [
      x,
      y,
      1,
      1,
      (ray * 360) / count,
    ]),
  );

const TIER = [288, 124] as const;

const tier: Picture = {
  size: TIER,
  draw(pen) {
    paint(pen, [
      rect(1, 1, TIER[0] - 2, TIER[1] + 12, 10, { fill: ink }),
      rect(3, 3, TIER[0] - 6, TIER[1] + 12, 9, { fill: seal }),
      rect(8, 8, TIER[0] - 16, TIER[1] + 12, 6, { line: goldLight, width: 2 }),
      ...rays(144, 64, 58, 12, 0.75),
      ...[1, -1].map((side) =>
        path(CLOUD_SCROLL, { line: goldLight, width: 2 }, [144 - side * 92, 66, side * 1.7, 1.7]),
      ),
    ]);
  },
};
/** The tally on the ground of the paid tier. The page shows it in grey until the player buys the tier. */
const mark: Picture = { size: [104, 104], draw: (pen) => drawEmblem(pen, emblem(...plate('gold', '令')), 0, 0, 104) };

// ---------------------------------------------------------------- the next goal

const GOAL = [504, 660] as const;
const goal = shapes(
  GOAL,
  rect(4, 4, GOAL[0] - 8, GOAL[1] - 8, 8, { fill: lacquer }),
  inside(`M6,6H${GOAL[0] - 6}V${GOAL[1] - 6}H6Z`, ...rays(252, 300, 700, 24, 0.12)),
  ...frame(GOAL, lacquer, 1),
  rect(36, 384, 432, 228, 10, { fill: ink }),
  rect(38, 386, 428, 224, 9, { fill: gold }),
  rect(43, 391, 418, 214, 6, { line: mix(gold, lacquer, 0.4), width: 2 }),
);

const notch = (inset: number, fill: string): Shape =>
  path(
    `M${36 + inset * 0.3},${inset}H${540 - inset * 0.3}L${576 - inset * 1.8},40L${540 - inset * 0.3},${80 - inset}H${36 + inset * 0.3}L${inset * 1.8},40Z`,
    { fill },
  );

export const parts: Readonly<Record<string, Picture>> = {
  row: stack(ROW, rows.map(row)),
  pennant: stack(PENNANT, pennants.map(pennant)),
  lock: round(60, lacquer, padlock(30, 31, 0.85)),
  lockSmall: shapes([32, 36], padlock(16, 18, 0.85)),
  taken: round(58, jade, path('M18,29L26,37L41,20', { line: paper, width: 6.5 })),
  level: round(144, seal),
  tier,
  mark,
  ...offerPictures,
  goal,
  toast: shapes(
    [576, 80],
    notch(0, ink),
    notch(2.5, gold),
    notch(5, lacquer),
    path('M52,13H524M52,67H524', { line: gold, width: 2 }),
    ...[1, -1].map((side) => path(CLOUD_SCROLL, { line: gold, width: 2 }, [288 - side * 224, 42, side * 1.3, 1.3])),
  ),
};
