/** Saved teams under their pennants, and the bonds of heroes on a red cord. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { Pen } from '../canvas';
import { disc, group, inside, paint, path, rect, type Shape } from '../interface/shapes';
import { drawPlain } from './field';

const { gold, goldLight, ink, inkSoft, lacquer, mist, paper, paperDeep, paperLine, seal } = theme.color;
const { 魏, 蜀, 吴, 群 } = theme.camp;

const TEAM = [1384, 180] as const;
/** Height of what a row holds inside its border. */
const INNER = 174;
export const TEAMS = { width: TEAM[0], height: TEAM[1] * 2 };
const border = (y: number) => rect(1.5, y + 1.5, TEAM[0] - 3, TEAM[1] - 3, 9, { line: ink, width: 3 });

/** What shows through the frames where nobody stands. */
const slots = (y: number) =>
  Array.from({ length: 5 }, (_, place) =>
    rect(422 + place * 130, y + 31, 112, 112, 6, { fill: mix(paperDeep, inkSoft, 0.18) }),
  );

/** Before the hills where the battles are, or locked. */
export function drawTeams(pen: Pen): void {
  pen.save();
  pen.beginPath();
  pen.roundRect(1, 1, TEAM[0] - 2, TEAM[1] - 2, 10);
  pen.clip();
  pen.fillStyle = mist;
  pen.fillRect(0, 0, ...TEAM);
  drawPlain(pen, 10, TEAM[1] - 6);
  pen.restore();
  paint(pen, [
    border(0),
    ...slots(0),
    rect(1, TEAM[1] + 1, TEAM[0] - 2, TEAM[1] - 2, 10, { fill: mix(paperDeep, paperLine, 0.8) }),
    border(TEAM[1]),
    ...slots(TEAM[1]),
  ]);
}

const PENNANT = { width: 400, height: INNER };
/** The last one hangs before what is still locked. */
const cloths = [mix(seal, ink, 0.1), 蜀, 魏, 群, mix(吴, gold, 0.3), mix(inkSoft, paperLine, 0.25)];
export const PENNANTS = { width: PENNANT.width, height: PENNANT.height * cloths.length };

export function drawPennants(pen: Pen): void {
  for (const [place, cloth] of cloths.entries()) {
    const at = [0, place * INNER] as const;
    const room = `M0,0H${PENNANT.width}V${INNER}H0Z`;
    const shapes: Shape[] = [
      path('M0,0H390L350,87L390,174H0Z', { fill: ink, alpha: 0.3 }, [6, 0]),
      path('M-4,-4H384L344,87L384,178H-4Z', { fill: cloth, line: ink, width: 3 }),
      path('M-4,10H368L332,87L368,164H-4', { line: goldLight, width: 2.5 }),
    ];
    paint(pen, [group(at, inside(room, ...shapes))]);
  }
}

const knot = (x: number, y: number, size = 1): Shape =>
  group(
    [x, y, size],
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

export const KNOT = { width: 160, height: 290 };
/** Hangs where no bond holds. */
export const drawKnot = (pen: Pen) =>
  paint(pen, [
    path('M80,2V30', { line: ink, width: 11 }),
    path('M80,2V30', { line: seal, width: 6 }),
    knot(80, 92, 2.6),
  ]);
