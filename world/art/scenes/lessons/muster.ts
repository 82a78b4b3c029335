/** A general has lined up his legion: shields, archers and riders. */
import type { Pen } from '../../canvas';
import { plain } from '../../drill/plain';
import { paintTrooper } from '../../drill/troops';
import { placed } from '../../places/paint/paths';
import { standard, warDrum } from '../../places/things/camp';
import { fighter } from '../people';

/** The rows from the back: arm, left end, distance between soldiers, ground and size. */
const ROWS = [
  ['CAV', 420, 150, 216, 0.62],
  ['ARC', 362, 116, 288, 0.72],
  ['INF', 404, 128, 368, 0.84],
] as const;

export function drawMuster(pen: Pen): void {
  plain(pen, -560, 132, 0.86);
  standard(pen, 304, 228, '蜀', 1);
  for (const [arm, left, apart, y, size] of ROWS)
    for (let file = 0; file < 3; file++)
      placed(pen, left + file * apart, y, -size, () => paintTrooper(pen, arm, 2, 'shu', 'stand'), size);
  placed(pen, 84, 366, 1.4, () => warDrum(pen, 0, 0));
  fighter(pen, '赵云', 'cheer', 226, 366, 1.14);
}
