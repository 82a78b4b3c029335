/** Harvests of the manor arrive in the camp on carts, and the soldiers are glad. */
import { LESSON } from '../../../../src/plans/scenes';
import type { Pen } from '../../canvas';
import { paintTrooper } from '../../drill/troops';
import { ink, road, veil } from '../../places/paint/colors';
import { fill, line, placed } from '../../places/paint/paths';
import { palisade, tent } from '../../places/things/camp';
import { cart } from '../../places/things/yard';
import { country } from '../country';
import { person } from '../people';
import { orchard } from './orchard';

const SOLDIERS = [
  ['INF', 610, 320, 0.72],
  ['ARC', 720, 318, 0.72],
  ['SOL', 664, 374, 0.86],
] as const;

export function drawSupplies(pen: Pen): void {
  country(pen, LESSON, 138);
  orchard(pen);
  fill(pen, 'M336,322C460,300 620,304 800,318V396C620,404 470,404 344,392Z', road);
  line(pen, '336,322 460,304 620,306 800,318', veil(ink, 0.35), 2);
  palisade(pen, 560, 206, 240, 5);
  tent(pen, 610, 252, '蜀', 1.5);
  tent(pen, 728, 262, '蜀', 1.7);
  placed(pen, 388, 364, 1.5, () => cart(pen, 0, 0));
  person(pen, 'farmhand', 480, 370, 1.24, 'side', 1);
  for (const [arm, x, y, size] of SOLDIERS)
    placed(pen, x, y, -size, () => paintTrooper(pen, arm, 2, 'shu', 'cheer'), size);
}
