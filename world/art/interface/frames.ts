/** Frames around panels, cards, heads and items: a band in one colour with a gold line. The corners show the rank. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { group, inset, path, type Shape } from './shapes';

const { ink, paper, gold, goldLight, lacquer } = theme.color;

/** Form of a frame's corners: 0 is plain, 1 has angles, 2 has cloud scrolls, 3 has angles with a stud. */
export type CornerLevel = 0 | 1 | 2 | 3;

/** A small cloud scroll around 0, 0, the ornament of buttons, toasts and lacquer grounds. */
export const CLOUD_SCROLL = 'M-12,5H6C13,5 13,-5 6,-5C1,-5 1,1 5,1M1,-4C0,-11 -10,-10 -9,-3C-8,1 -3,0 -4,-4';

const ANGLES = {
  plate: 'M2,34V11Q2,2 11,2H34L26,14H14V26Z',
  edge: 1.6,
  scroll: 'M7,24V12Q7,7 12,7H24',
  line: 2,
};
const CORNERS = {
  1: ANGLES,
  2: {
    plate: 'M2,54V11Q2,2 11,2H54C54,12 46,16 40,13C41,22 33,28 25,25C28,33 22,41 13,40C16,46 12,54 2,54Z',
    edge: 1.8,
    scroll:
      'M7,46C11,44 11,39 8,37M46,7C44,11 39,11 37,8M8,30V12Q8,8 12,8H30M18,26C11,26 11,17 18,17C23,17 23,23 19,23M17,17C17,11 26,11 26,18',
    line: 2.2,
  },
  3: ANGLES,
};
const STUD = 'M15,7L23,15L15,23L7,15Z';

/** Blue and purple look the same to many people, so purple has studs. */
export const qualityCorner = (quality: number): CornerLevel => (quality < 2 ? 0 : quality < 3 ? 1 : 3);

export function frame(size: readonly [number, number], color: string, level: CornerLevel, cornerScale = 1): Shape[] {
  const dark = mix(color, ink, 0.55);
  const glint = mix(color, paper, color === lacquer ? 0.18 : 0.4);
  const [width, height] = size;
  const corners = [
    [0, 0, 1, 1],
    [width, 0, -1, 1],
    [0, height, 1, -1],
    [width, height, -1, -1],
  ] as const;
  return [
    inset(size, 5, 8, { line: color, width: 8 }),
    inset(size, 1, 10, { line: dark, width: 2 }),
    inset(size, 3, 8.4, { line: glint, width: 1.4 }),
    inset(size, 9, 5, { line: gold, width: 2 }),
    inset(size, 10.6, 4, { line: ink, width: 1.2 }),
    ...(level
      ? corners.map(([x, y, right, down]) =>
          group([x, y, right * cornerScale, down * cornerScale], ...corner(color, dark, level)),
        )
      : []),
  ];
}

function corner(color: string, dark: string, level: 1 | 2 | 3): Shape[] {
  const { plate, edge, scroll, line } = CORNERS[level];
  return [
    path(plate, { fill: color, line: dark, width: edge }),
    path(scroll, { line: goldLight, width: line }),
    ...(level === 3 ? [path(STUD, { fill: goldLight, line: dark, width: 3 })] : []),
  ];
}
