/** At a fork, red steps show the player the way to somebody who waits for him. */
import { LESSON } from '../../../../src/plans/scenes';
import type { Pen } from '../../canvas';
import { ink, road, veil } from '../../places/paint/colors';
import { fill, placed, stroke } from '../../places/paint/paths';
import { wayGate } from '../../places/things/fieldThings';
import { pine } from '../../places/things/trees';
import { signpost } from '../../places/things/yard';
import { country } from '../country';
import { person } from '../people';
import { call, trail } from './marks';

const ROADS = [
  'M150,410C250,330 262,250 190,196C150,168 96,160 60,150H84C150,156 226,172 262,204C330,262 330,330 330,410Z',
  'M-20,410C120,312 330,296 470,262C520,250 540,240 548,226H640C640,262 600,292 540,316C440,352 360,372 330,410Z',
];

export function drawWay(pen: Pen): void {
  country(pen, LESSON, 150);
  for (const way of ROADS) stroke(pen, way, veil(ink, 0.5), 4);
  for (const way of ROADS) fill(pen, way, road);
  pine(pen, 330, 190, 0.8, 3);
  placed(pen, 594, 222, 0.74, () => wayGate(pen, 0, 0, '涿县'));
  placed(pen, 372, 292, 1.3, () => signpost(pen, 0, 0));
  trail(pen, 250, 350, 9, 9);
  person(pen, '刘备', 612, 268, 0.96);
  call(pen, 684, 182);
  person(pen, '明月', 168, 366, 1.36, 'side', 1);
}
