/** The manor's fruit trees, at the left of a picture. */
import type { Pen } from '../../canvas';
import { soil } from '../../holdings/beds';
import { fruitTree } from '../../holdings/plants';
import { ink, veil } from '../../places/paint/colors';
import { fill, stroke } from '../../places/paint/paths';

const TREES = [
  [54, 236, 1.1, 4],
  [186, 232, 1.1, 5],
  [110, 352, 1.5, 4],
  [244, 350, 1.3, 5],
] as const;

export function orchard(pen: Pen): void {
  const field = 'M-20,186H300L336,410H-40Z';
  fill(pen, field, soil);
  stroke(pen, field, veil(ink, 0.5), 3);
  for (const [x, y, size, kind] of TREES) fruitTree(pen, x, y, kind, 3, { size, seed: x });
}
