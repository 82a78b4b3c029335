/** A hero guards the orchard. His place in the line-up is empty. */
import { LESSON } from '../../../../src/plans/scenes';
import type { Pen } from '../../canvas';
import { seal } from '../../places/paint/colors';
import { placed } from '../../places/paint/paths';
import { country } from '../country';
import { fighter } from '../people';
import { hero, place, trail } from './marks';
import { orchard } from './orchard';

export function drawGuards(pen: Pen): void {
  country(pen, LESSON, 138);
  placed(pen, LESSON.width, 0, -1, () => orchard(pen));
  hero(pen, '诸葛亮', 'stand', [184, 236, 0.8]);
  hero(pen, '黄忠', 'stand', [346, 236, 0.8]);
  hero(pen, '关平', 'stand', [98, 362, 1]);
  place(pen, [282, 362, 1], seal);
  trail(pen, 386, 362, 5);
  fighter(pen, '周仓', 'stand', 600, 362, 1);
}
