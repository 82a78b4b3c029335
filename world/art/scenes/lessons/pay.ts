/** Before an inn, a messenger opens the chest with the player's reward. */
import { LESSON } from '../../../../src/plans/scenes';
import type { Pen } from '../../canvas';
import { goldLight, ink, road, veil } from '../../places/paint/colors';
import { fill, line, oval, placed } from '../../places/paint/paths';
import { drawHouse } from '../../places/things/house';
import { willow } from '../../places/things/trees';
import { chest } from '../../places/things/yard';
import { country } from '../country';
import { person } from '../people';

export function drawPay(pen: Pen): void {
  country(pen, LESSON, 150);
  fill(pen, 'M0,250C200,240 580,242 784,250V410H0Z', road);
  line(pen, '0,250 200,243 580,244 784,250', veil(ink, 0.35), 2);
  willow(pen, 66, 246, 1, 4);
  placed(pen, 336, 242, 0.98, () =>
    drawHouse(pen, 0, 0, 360, { bays: 'wdw', seed: 3, lit: true, sign: '客栈', lanterns: true }),
  );
  fill(pen, oval(420, 330, 120, 60), veil(goldLight, 0.5));
  person(pen, '明月', 250, 366, 1.36, 'side', 1);
  placed(pen, 416, 368, 1.7, () => chest(pen, 0, 0, true));
  person(pen, 'courier', 560, 362, 1.36);
}
