/** The player hands a hero fruit from the bag, and he grows stronger at once. */
import type { Pen } from '../../canvas';
import { plain } from '../../drill/plain';
import { drawEmblem } from '../../emblems/emblem';
import { fruit } from '../../icons/forms';
import { placed } from '../../places/paint/paths';
import { blossomTree } from '../../places/things/trees';
import { sack } from '../../places/things/yard';
import { fighter, person } from '../people';
import { rise, shine } from './marks';

const HERO = { x: 580, y: 364 };
const FRUITS = [
  [66, 224, 46],
  [40, 246, 50],
  [92, 246, 50],
  [272, 214, 60],
  [342, 156, 68],
  [428, 138, 76],
] as const;

export function drawFruit(pen: Pen): void {
  const { x, y } = HERO;
  plain(pen, -300, 150, 0.86);
  blossomTree(pen, 96, 236, 1.2, 2);
  blossomTree(pen, 716, 226, 1, 4);
  const parts = fruit('rose', '经');
  for (const [left, top, size] of FRUITS) drawEmblem(pen, { parts }, left, top, size);
  placed(pen, 92, 366, 2.6, () => sack(pen, 0, 0));
  person(pen, '明月', 214, 364, 1.36, 'side');
  shine(pen, x, y);
  fighter(pen, '周仓', 'cheer', x, y, -1.16);
  rise(pen, [700, 216, 1]);
  rise(pen, [466, 262, 0.74]);
}
