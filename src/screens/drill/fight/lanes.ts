/** Shares the drill field among the lanes in use: one legion a side fills it, five have a strip each. */

/**
 * Upper edge of the first lane, by the number of lanes. Many lanes reach up into the camps, which then stand higher.
 */
const FIRST = [430, 408, 400, 344, 284];
const GAPS = [0, 26, 20, 16, 12];
const BOTTOM = 1062;
const CAMPS = 400;
/** Height of a lane on which two ranks stand at their full size. */
const FULL = 314;

export interface Lane {
  height: number;
  /** Ranks of soldiers. Three take the whole field, with their general behind them. */
  ranks: 1 | 2 | 3;
  /** Scale of the figures on it. */
  size: number;
}

export function shareField(count: number) {
  const [first, gap] = [FIRST[count - 1]!, GAPS[count - 1]!];
  const height = (BOTTOM - first + gap) / count - gap;
  const lane: Lane = count === 1 ? { height, ranks: 3, size: 1.3 } : { height, ranks: 2, size: height / FULL };
  return { lane, topOf: (index: number) => first + index * (height + gap), campsAt: Math.min(0, first - CAMPS) };
}
