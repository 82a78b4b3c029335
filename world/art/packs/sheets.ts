/** Grounds for texts on the pages that sell: a scroll of any length, and a plate for a name. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import type { Pen } from '../canvas';
import { paint, path, rect } from '../interface/shapes';

const { paper, paperDeep, paperLine, ink, lacquer, lacquerLight, gold } = theme.color;

/** Size of the scroll. The page makes it longer, but doesn't stretch its rods. */
export const SCROLL = [500, 160] as const;
const ROD = 36;

export function scroll(pen: Pen): void {
  const [width, height] = SCROLL;
  const sheet = (distance: number) => [22 + distance, ROD / 2, width - 44 - distance * 2, height - ROD, 0] as const;
  const rod = (top: number) => [
    rect(2, top + 5, width - 4, 26, 8, { fill: gold, line: ink, width: 4 }),
    rect(26, top + 2, width - 52, 32, 6, { fill: lacquerLight, line: ink, width: 4 }),
    path(`M34,${top + 11}H${width - 34}`, { line: mix(lacquerLight, paper, 0.3), width: 3 }),
  ];
  paint(pen, [
    rect(...sheet(0), { fill: ink }),
    rect(...sheet(3), { fill: mix(paper, paperDeep, 0.7) }),
    rect(...sheet(12), { fill: paper, line: paperLine, width: 2 }),
    ...rod(0),
    ...rod(height - ROD),
  ]);
}

export const PLATE = [380, 84] as const;
export const plate = (pen: Pen): void =>
  paint(pen, [
    path('M40,3H340L376,42L340,81H40L4,42Z', { fill: lacquer, line: ink, width: 4 }),
    path('M48,12H332L360,42L332,72H48L20,42Z', { line: gold, width: 2.5 }),
  ]);
