import { expect, it } from 'vitest';
import { type Bar, linkBars, NODE, THICK } from './linkBars';

const reaches = ({ x, y, width, height }: Bar, at: readonly [number, number]) =>
  at[0] >= x && at[0] <= x + width && at[1] >= y && at[1] <= y + height;
const touch = (a: Bar, b: Bar) =>
  a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height;

/**
 * All directions from one node to another. The bars begin in the middle of the first node and end in
 * that of the second.
 */
it.each([
  [300, 0],
  [300, 200],
  [300, -200],
  [-300, 0],
  [-300, 200],
  [-300, -200],
  [0, 200],
  [0, -200],
])('joins a node with one that lies %i to the right and %i below', (dx, dy) => {
  const needed = { x: 1000, y: 1000 };
  const node = { x: 1000 + dx, y: 1000 + dy };
  const bars = Object.values(linkBars(needed, node)) as Bar[];
  expect(bars.length).toBe(dx && dy ? 2 : 1);
  for (const { x, y } of [needed, node]) {
    // A bar that goes up begins with the thickness of the other one.
    const middle = [x + NODE.width / 2, y + NODE.height / 2 + THICK] as const;
    expect(bars.some((bar) => reaches(bar, middle) || reaches(bar, [middle[0], middle[1] - THICK]))).toBe(true);
  }
  if (bars.length > 1) expect(touch(bars[0]!, bars[1]!)).toBe(true);
});
