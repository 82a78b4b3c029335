/** Saved teams with their pennants, the next team that can be unlocked, and the bonds of heroes on a red cord. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { drawing, type Pen } from '../canvas';
import { disc, group, inside, paint, path, rect, type Shape } from '../interface/shapes';
import { fighter } from '../scenes/people';
import { drawPlain } from './field';

const { gold, goldLight, ink, inkSoft, lacquer, lacquerLight, mist, paper, paperDeep, paperLine, seal } = theme.color;
const { 魏, 蜀, 吴, 群 } = theme.camp;

const WIDE = 1384;
export const TEAM = { width: WIDE, height: 180 };

/** Horizon of a team's picture: the heroes stand on the grass before the hills. */
const HORIZON = 108;

/** Draws the battle ground as the background of a team. */
function hills(pen: Pen, { width, height }: { width: number; height: number }): void {
  const size = height / TEAM.height;
  pen.save();
  pen.beginPath();
  pen.roundRect(1, 1, width - 2, height - 2, 10);
  pen.clip();
  pen.fillStyle = mist;
  pen.fillRect(0, 0, width, height);
  pen.scale(size, size);
  drawPlain(pen, 10, HORIZON);
  pen.restore();
}

const border = ({ width, height }: { width: number; height: number }) =>
  rect(1.5, 1.5, width - 3, height - 3, 9, { line: ink, width: 3 });

export function drawTeam(pen: Pen): void {
  hills(pen, TEAM);
  // Grounds of the five portraits. They show where a team has no hero.
  const slots = Array.from({ length: 5 }, (_, index) =>
    rect(422 + index * 130, 31, 112, 112, 6, { fill: mix(paperDeep, inkSoft, 0.18) }),
  );
  paint(pen, [border(TEAM), ...slots]);
}

/** A pennant with a notch at its end. */
const pennant = (cloth: string, width: number, height: number): Shape[] => {
  const notch = width - 40;
  const outline = (reach: number, edge: number) =>
    `M-4,${edge}H${width - reach}L${notch - reach},${height / 2}L${width - reach},${height - edge}H-4`;
  return [
    path(`${outline(10, 0)}Z`, { fill: ink, alpha: 0.3 }, [6, 0]),
    path(`${outline(16, -4)}Z`, { fill: cloth, line: ink, width: 3 }),
    path(outline(32, 10), { line: goldLight, width: 2.5 }),
  ];
};

const PENNANT = { width: 400, height: TEAM.height - 6 };
const cloths = [mix(seal, ink, 0.1), 蜀, 魏, 群, mix(吴, gold, 0.3)];
export const PENNANTS = { width: PENNANT.width, height: PENNANT.height * cloths.length };

export function drawPennants(pen: Pen): void {
  const { width, height } = PENNANT;
  for (const [place, cloth] of cloths.entries())
    paint(pen, [group([0, place * height], inside(`M0,0H${width}V${height}H0Z`, ...pennant(cloth, width, height)))]);
}

const LARGE = 296;
/** Heroes whose shadows stand in the picture of the next team, and the place of their feet. */
const WAITING = [
  ['张飞', 636, 206],
  ['黄月英', 868, 206],
  ['刘备', 520, 256],
  ['廖化', 752, 256],
  ['法正', 984, 256],
] as const;

type Shadow = readonly [name: string, x: number, y: number, size: number];

/** Draws the shadows of heroes; of those with a negative size mirrored. */
const shadowsOf = ({ width, height }: { width: number; height: number }, heroes: readonly Shadow[]) =>
  drawing(width, height, (pen) => {
    for (const [name, x, y, size] of heroes) fighter(pen, name, 'stand', x, y, size);
    pen.globalCompositeOperation = 'source-atop';
    pen.fillStyle = ink;
    pen.fillRect(0, 0, width, height);
  });

/** Draws the shadows of heroes who may come, each on a ring that is still free. */
function drawAwaited(pen: Pen, size: { width: number; height: number }, heroes: readonly Shadow[]): void {
  const ring = { fill: `${lacquerLight}2e`, line: lacquerLight, width: 3 };
  pen.setLineDash([9, 7]);
  paint(
    pen,
    heroes.map(([, x, y, zoom]) => path('M-80,0a80,18 0 1 0 160,0a80,18 0 1 0 -160,0Z', ring, [x, y, Math.abs(zoom)])),
  );
  pen.setLineDash([]);
  pen.globalAlpha = 0.6;
  pen.drawImage(shadowsOf(size, heroes), 0, 0);
  pen.globalAlpha = 1;
}

/** The same shadows, small and side by side, for the row of a later team. */
export const LATER = { width: 424, height: 68 };
export function drawLater(pen: Pen): void {
  pen.globalAlpha = 0.3;
  pen.drawImage(
    shadowsOf(
      LATER,
      WAITING.map(([name, x]) => [name, x * 0.68 - 298, 62, 0.28]),
    ),
    0,
    0,
  );
  pen.globalAlpha = 1;
}

/** Two friends at the table in the orchard, for the page of bonds while none is in force. */
export const FRIENDS = { width: 560, height: 250 };
export const drawFriends = (pen: Pen) =>
  drawAwaited(pen, FRIENDS, [
    ['刘备', 90, 226, 1],
    ['张飞', 470, 226, -1],
  ]);

const nextTeam = (height: number) => ({
  width: WIDE,
  height,
  draw(pen: Pen): void {
    const size = { width: WIDE, height };
    const zoom = height / LARGE;
    hills(pen, size);
    drawAwaited(
      pen,
      size,
      WAITING.map(([name, x, y]) => [name, x, y * zoom, 0.94 * zoom]),
    );
    const cloth = pennant(mix(seal, ink, 0.04), 438, height - 6);
    paint(pen, [inside(`M3,3H460V${height - 3}H3Z`, group([3, 3], ...cloth)), border(size)]);
  },
});

/** The next team that can be unlocked: a large picture for the first one, a lower one in a list of teams. */
export const waiting = { firstTeam: nextTeam(LARGE), nextTeam: nextTeam(TEAM.height) };

export const PADLOCK = { width: 40, height: 48 };
export const drawPadlock = (pen: Pen) =>
  paint(pen, [
    path('M10,22V14a10,10 0 0 1 20,0V22', { line: inkSoft, width: 5 }),
    rect(4, 21, 32, 25, 5, { fill: mix(paperLine, inkSoft, 0.35), line: inkSoft, width: 3 }),
    disc(20, 32, 4, { fill: inkSoft }),
    path('M20,33V40', { line: inkSoft, width: 3 }),
  ]);

const knot = (x: number, y: number): Shape =>
  group(
    [x, y],
    path('M-9,24L-13,72H13L9,24Z', { fill: seal, line: ink, width: 2.5 }),
    path('M-5,34L-7,70M0,34V70M5,34L7,70', { line: ink, width: 1.6 }),
    path('M-11,20H11V32H-11Z', { fill: gold, line: ink, width: 2.5 }),
    ...[
      [-19, 0],
      [19, 0],
      [0, -19],
      [0, 19],
    ].map(([dx, dy]) => disc(dx!, dy!, 7.5, { fill: seal, line: ink, width: 2.5 })),
    path('M0,-23L23,0L0,23L-23,0Z', { fill: seal, line: ink, width: 2.5 }),
    path('M-11,-11L11,11M-3,-19L19,3M-19,-3L3,19M11,-11L-11,11M3,-19L-19,3M19,-3L-3,19', {
      line: mix(seal, goldLight, 0.4),
      width: 2,
    }),
  );

const CORD = 'M120,76C300,92 420,62 560,78S820,66 946,76';
export const BOND = { width: 1004, height: 158 };
export const drawBond = (pen: Pen) =>
  paint(pen, [
    rect(1.5, 1.5, 1001, 155, 9, { fill: mix(paper, paperDeep, 0.4), line: ink, width: 3 }),
    path(CORD, { line: ink, width: 11 }),
    path(CORD, { line: seal, width: 6 }),
    rect(161, 49, 178, 54, 8, { fill: lacquer, line: gold, width: 2 }),
    knot(956, 66),
  ]);
