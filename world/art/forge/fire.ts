/** Flames and sparks, and the materials that the furnace and the smithy share. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { chance } from '../chance';
import { path, type Shape } from '../interface/shapes';

const { goldLight, ink, lacquerLight, mist, night, paper, paperLine, seal } = theme.color;

export const ORANGE = theme.quality[4]!;
export const IRON = mix(night, mist, 0.26);
export const BRICK = mix(lacquerLight, paperLine, 0.16);
/** Colours of a flame, from its rim to its heart. */
export const HEATS = [seal, ORANGE, goldLight, mix(goldLight, paper, 0.7)] as const;

export const edge = (width = 3.4) => ({ line: ink, width });

/** Outline of a flame of width and height 1: the left foot, then three points for each curve. */
const TONGUE = [
  [-1, 0],
  ...[
    [-1.1, -0.4, -0.5, -0.42, -0.62, -0.78],
    [-0.3, -0.62, -0.24, -0.56, -0.2, -0.5],
    [-0.16, -0.8, 0.02, -0.86, 0.06, -1],
    [0.2, -0.82, 0.3, -0.7, 0.26, -0.52],
    [0.4, -0.58, 0.5, -0.7, 0.66, -0.82],
    [0.56, -0.5, 1.1, -0.4, 1, 0],
  ],
] as const;

/** Outline of a flame in its own size. A scaled one would have a thicker or thinner line. */
function tongue(width: number, height: number): string {
  const [start, ...curves] = TONGUE.map((points) => points.map((at, index) => at * (index % 2 ? height : width)));
  return `M${start}${curves.map((curve) => `C${curve}`).join('')}Z`;
}

/** A flame whose foot is at x, y. A negative width mirrors it. */
export const flame = (x: number, y: number, width: number, height: number): Shape[] =>
  HEATS.map((fill, heat) => {
    const share = 1 - heat * 0.24;
    return path(tongue(width * share, height * share), { fill, ...(heat === 0 && edge(3)) }, [x, y]);
  });

/** Sparks that fly up from x, y. `from` and `to` are their distances from there. */
export function sparks(count: number, x: number, y: number, from: number, to: number): Shape[] {
  const flights = Array.from({ length: count }, (_, spark) => {
    const of = (what: string) => chance('spark', what + spark);
    const turn = 0.01 + 0.28 * of('turn');
    const angle = -Math.PI * (spark % 2 ? turn : 1 - turn);
    const start = from + (to - from) * of('start');
    const at = (reach: number) => `${x + reach * Math.cos(angle)},${y + reach * Math.sin(angle) * 0.8}`;
    return `M${at(start)}L${at(start + 8 + 20 * of('length'))}`;
  }).join('');
  return [path(flights, { line: ink, width: 9, alpha: 0.5 }), path(flights, { line: goldLight, width: 5 })];
}
