/** The camp's smith gives a hero a better spear. */
import type { Pen } from '../../canvas';
import { plain } from '../../drill/plain';
import { paint, path } from '../../interface/shapes';
import { goldLight, grass, mix, paper, road } from '../../places/paint/colors';
import { fill, placed } from '../../places/paint/paths';
import { palisade, tent, weaponRack } from '../../places/things/camp';
import { fighter, person } from '../people';
import { rise, shine } from './marks';

const HERO = { x: 566, y: 366 };

export function drawArms(pen: Pen): void {
  const { x, y } = HERO;
  plain(pen, -300, 150, 0.86);
  palisade(pen, -10, 196, 810, 4);
  tent(pen, 96, 236, '蜀', 1.7);
  tent(pen, 690, 232, '蜀', 1.6);
  fill(pen, 'M0,262C200,244 580,246 784,262V400H0Z', mix(road, grass, 0.3));
  placed(pen, 250, 300, 1.75, () => weaponRack(pen, 0, 0));
  shine(pen, x, y);
  person(pen, 'smith', 392, 366, 1.42, 'side');
  fighter(pen, '赵云', 'cheer', x, y, 1.12);
  const glint = 'M0,-1Q0,0 1,0Q0,0 0,1Q0,0 -1,0Q0,0 0,-1Z';
  const glints = [[640, 130, 20] as const, [500, 174, 13] as const, [664, 206, 12] as const];
  paint(
    pen,
    glints.map((at) => path(glint, { fill: mix(goldLight, paper, 0.8) }, at)),
  );
  rise(pen, [690, 200, 1]);
  rise(pen, [478, 250, 0.74]);
}
