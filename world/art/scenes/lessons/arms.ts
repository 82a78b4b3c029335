/** The camp's smith gives a hero a better spear. */
import type { Pen } from '../../canvas';
import { plain } from '../../drill/plain';
import { paint, path } from '../../interface/shapes';
import { gold, goldLight, grass, ink, jade, mix, paper, road, veil } from '../../places/paint/colors';
import { fill, oval, placed, stroke } from '../../places/paint/paths';
import { palisade, tent, weaponRack } from '../../places/things/camp';
import { fighter, person } from '../people';

const HERO = { x: 566, y: 366 };

export function drawArms(pen: Pen): void {
  const { x, y } = HERO;
  plain(pen, -300, 150, 0.86);
  palisade(pen, -10, 196, 810, 4);
  tent(pen, 96, 236, '蜀', 1.7);
  tent(pen, 690, 232, '蜀', 1.6);
  fill(pen, 'M0,262C200,244 580,246 784,262V400H0Z', mix(road, grass, 0.3));
  placed(pen, 250, 300, 1.75, () => weaponRack(pen, 0, 0));
  fill(pen, oval(x, y, 86, 22), veil(goldLight, 0.6));
  stroke(pen, oval(x, y, 86, 22), gold, 3.4);
  person(pen, 'smith', 392, 366, 1.42, 'side');
  fighter(pen, '赵云', 'cheer', x, y, 1.12);
  const glint = 'M0,-1Q0,0 1,0Q0,0 0,1Q0,0 -1,0Q0,0 0,-1Z';
  const rise = 'M0,0L30,34H13V78H-13V34H-30Z';
  paint(pen, [
    ...[[640, 130, 20] as const, [500, 174, 13] as const, [664, 206, 12] as const].map((at) =>
      path(glint, { fill: mix(goldLight, paper, 0.8) }, at),
    ),
    ...[[690, 200, 1] as const, [478, 250, 0.74] as const].map((at) =>
      path(rise, { fill: mix(jade, goldLight, 0.2), line: ink, width: 3.2 }, at),
    ),
  ]);
}
