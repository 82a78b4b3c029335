/** The gallery of kept campaigns: mounted paintings on a wall of boards, and rolled scrolls on the shelf below. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { GALLERY, PAINTING_RIM, type PAINTINGS, ROLL } from '../../../src/plans/battle';
import type { Pen } from '../canvas';
import { disc, paint, path, rect, type Shape } from '../interface/shapes';

const { gold, ink, jade, lacquer, lacquerLight, mist, paper, paperDeep, seal } = theme.color;
const BOARD = 131;
const EDGE = { line: ink, width: 3 };

function board(width: number, height: number, top: number): Shape[] {
  return [
    rect(0, top, width, height, 0, { fill: lacquerLight, ...EDGE }),
    path(`M0,${top + 3}H${width}`, { line: mix(lacquerLight, gold, 0.5), width: 2 }),
  ];
}

export function drawWall(pen: Pen): void {
  const { width, wall, shelf } = GALLERY;
  const boards = Array.from({ length: Math.floor(width / BOARD) }, (_, index) =>
    rect((index + 1) * BOARD, 0, 3, wall, 0, { fill: ink, alpha: 0.28 }),
  );
  paint(pen, [rect(0, 0, width, wall, 0, { fill: mix(lacquerLight, '#d77f2a', 0.13) }), ...boards]);
  // Light of a lamp over the middle.
  pen.save();
  pen.scale(1, wall / width);
  const light = pen.createRadialGradient(width / 2, width * 0.36, 0, width / 2, width * 0.36, width * 0.62);
  light.addColorStop(0, 'rgba(255,226,174,0.32)');
  light.addColorStop(1, `${ink}4d`);
  pen.fillStyle = light;
  pen.fillRect(0, 0, width, width);
  pen.restore();
  paint(pen, [
    rect(0, 0, width, 14, 0, { fill: lacquer }),
    rect(0, 14, width, 2, 0, { fill: gold }),
    rect(0, wall, width, shelf, 0, { fill: lacquer }),
    ...board(width, 16, wall),
    ...board(width, 20, wall + shelf - 20),
  ]);
}

/** A rod that a scroll hangs on, with caps of bronze at its ends. */
const rod = (width: number, y: number): Shape[] => [
  rect(-4, y - 9, width + 8, 18, 4, { fill: lacquerLight, ...EDGE }),
  path(`M6,${y - 4}H${width}`, { line: mix(lacquerLight, gold, 0.5), width: 2.5 }),
  rect(-20, y - 12, 18, 24, 5, { fill: gold, ...EDGE }),
  rect(width + 2, y - 12, 18, 24, 5, { fill: gold, ...EDGE }),
];

/** The scroll on which a painting is mounted, without the painting. */
export function drawMount(pen: Pen, { width, height, picture }: (typeof PAINTINGS)[keyof typeof PAINTINGS]): void {
  const middle = width / 2;
  const ribbon = `M${middle - 110},0L${middle},-40L${middle + 110},0`;
  const silk = mix(jade, paperDeep, 0.66);
  pen.translate(PAINTING_RIM.side, PAINTING_RIM.top);
  paint(pen, [
    path(ribbon, { line: ink, width: 7 }),
    path(ribbon, { line: seal, width: 4 }),
    disc(middle, -40, 9, { fill: gold, ...EDGE }),
    rect(14, 10, width, height - 6, 0, { fill: ink, alpha: 0.35 }),
    rect(2, 0, width - 4, height, 0, { fill: silk, ...EDGE }),
    path(`M14,0V${height}M${width - 14},0V${height}`, { line: mix(jade, paperDeep, 0.4), width: 3 }),
    rect(26, 26, width - 52, height - 52, 0, { fill: paper, line: ink, width: 2 }),
    rect(31, 31, picture.width + 2, picture.height + 2, 0, { fill: ink }),
    ...rod(width, 0),
    ...rod(width, height),
  ]);
}

/** Rolled scrolls of several colours, one below the other. */
export function drawRolls(pen: Pen): void {
  const papers = [paperDeep, mix(mist, paperDeep, 0.4), mix(jade, paperDeep, 0.6)];
  for (const [place, color] of papers.entries()) {
    pen.save();
    pen.translate(0, place * ROLL.height);
    paint(pen, [
      path('M10,57a58,5 0 1 0 116,0a58,5 0 1 0 -116,0Z', { fill: ink, alpha: 0.5 }),
      rect(2, 22, 14, 18, 4, { fill: gold, ...EDGE }),
      rect(116, 22, 14, 18, 4, { fill: gold, ...EDGE }),
      rect(14, 8, 104, 46, 9, { fill: color, ...EDGE }),
      path('M20,42Q66,50 112,42V48Q66,54 20,48Z', { fill: mix(color, ink, 0.25) }),
      path('M22,17H110', { line: mix(color, paper, 0.4), width: 4 }),
      rect(58, 8, 15, 46, 0, { fill: mix(seal, lacquer, 0.3), line: ink, width: 2.5 }),
    ]);
    pen.restore();
  }
}
