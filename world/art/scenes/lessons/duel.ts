/** The winner of the arena stands on the highest step, and a chest with his reward beside it. */
import { type Pen, write } from '../../canvas';
import { plain } from '../../drill/plain';
import { goldLight, inkSoft, mist, mix, seal } from '../../places/paint/colors';
import { placed } from '../../places/paint/paths';
import { boxed } from '../../places/paint/things';
import { palisade, standard, warDrum } from '../../places/things/camp';
import { chest } from '../../places/things/yard';
import { fighter } from '../people';

const STEPS = [
  ['一', 392, 250, '明月', 'cheer'],
  ['二', 232, 292, '马超', 'stand'],
  ['三', 552, 322, '典韦', 'stand'],
] as const;

export function drawDuel(pen: Pen): void {
  plain(pen, -300, 150, 0.86);
  palisade(pen, -10, 206, 810, 4);
  standard(pen, 78, 262, '群', 1.2, 1, '演', seal);
  standard(pen, 706, 262, '群', 1.2, -1, '武', seal);
  for (const [rank, x, top] of STEPS.toReversed()) {
    boxed(pen, x - 80, top, 160, 372 - top, mix(mist, inkSoft, 0.2), 3, 4);
    write(pen, rank, x, (top + 372) / 2, 54, goldLight, { edges: [[inkSoft, 6]] });
  }
  for (const [, x, top, name, moment] of STEPS) fighter(pen, name, moment, x, top + 2, x > 500 ? -0.9 : 0.9);
  placed(pen, 708, 372, 1.4, () => chest(pen, 0, 0, true));
  placed(pen, 76, 372, 1, () => warDrum(pen, 0, 0));
}
