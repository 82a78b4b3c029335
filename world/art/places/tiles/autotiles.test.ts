import { expect, test } from 'vitest';
import { autotile, quartersOf, shapeOf } from './autotiles';

/** The eight tiles around one. Each has a bit, in this order. */
const around = [
  [-1, -1],
  [0, -1],
  [1, -1],
  [-1, 0],
  [1, 0],
  [-1, 1],
  [0, 1],
  [1, 1],
] as const;

test('each corner of a floor tile shows exactly what lies beside it', () => {
  for (let bits = 0; bits < 256; bits++) {
    const same = (column: number, row: number) =>
      Boolean((bits >> around.findIndex(([x, y]) => x === column && y === row)) & 1);
    const quarters = quartersOf('floor', shapeOf('floor', same));
    for (const [index, [column, row]] of quarters.entries()) {
      const [right, down] = [index & 1 ? 1 : -1, index > 1 ? 1 : -1];
      const [side, level, corner] = [same(right, 0), same(0, down), same(right, down)];
      // The place of a quarter picture says what is open: the two upper rows show open corners; below them, the outer
      // columns show open sides, and the outer rows an open top or bottom.
      const open = {
        side: row > 1 && column === (index & 1 ? 3 : 0),
        level: row === (index > 1 ? 5 : 2),
        corner: row < 2,
      };
      expect(open, `${bits} ${index}`).toEqual({ side: !side, level: !level, corner: side && level && !corner });
    }
  }
});

test('the picture of a tile without neighbours is its own', () => {
  expect(quartersOf('floor', 47)).toEqual([
    [0, 0],
    [1, 0],
    [0, 1],
    [1, 1],
  ]);
  expect(autotile(16, 3)).toBe(2819);
});

test('walls and waterfalls are open at the sides that end', () => {
  const ends = (column: number, row: number) => column === 1 || row === 1;
  expect(quartersOf('wall', shapeOf('wall', ends))).toEqual([
    [0, 0],
    [1, 0],
    [0, 1],
    [1, 1],
  ]);
  expect(quartersOf('waterfall', shapeOf('waterfall', ends))).toEqual([
    [0, 0],
    [1, 0],
    [0, 1],
    [1, 1],
  ]);
});
