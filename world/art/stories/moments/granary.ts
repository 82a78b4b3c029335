/** 乌巢: the grain of a hundred thousand soldiers burns. The men who lit the fire stand on a hill. */
import { write } from '../../canvas';
import * as C from '../../places/paint/colors';
import { mix, veil } from '../../places/paint/colors';
import { brush, fill, oval, type Point, placed, points } from '../../places/paint/paths';
import { standard, tent, watchTower } from '../../places/things/camp';
import { haystack } from '../../places/things/farm';

import {
  backlit,
  bands,
  below,
  burns,
  EMBERS,
  flies,
  glow,
  hedge,
  hero,
  type Layer,
  NONE,
  onFoot,
  rows,
  smoke,
  soldier,
} from './brushes';

const { paper, paperLine, ink, gold, goldLight, night, seal, lacquer, orange, ember } = C;

const NIGHT = [mix(night, ink, 0.55), mix(night, ink, 0.2), mix(night, seal, 0.45), mix(ember, gold, 0.3)];
const GROUND = 560;

export const granary: readonly Layer[] = [
  {
    name: 'sky',
    draw: (pen) => {
      bands(pen, 0, GROUND + 20, NIGHT, { count: 13, wave: 60, seed: 33 });
      glow(pen, 330, 190, 380, mix(goldLight, paper, 0.4), 0.4);
      fill(pen, oval(330, 190, 76), mix(paper, goldLight, 0.3));
      for (const [dx, dy, r] of rows('22,-18,12 -20,16,16'))
        fill(pen, oval(330 + dx, 190 + dy, r), veil(paperLine, 0.4));
      for (const [x, y, size, seed] of rows('900,470,90,2 1200,430,120,4 1560,470,100,6'))
        smoke(pen, x, y, size, 420, -200, mix(ink, night, 0.35), 0.6, seed);
      fill(pen, below(points('-40,580 500,560 1100,572 1960,556')), mix(C.wood, lacquer, 0.4));
      burns(pen, hedge(700, GROUND + 10, 1960, GROUND, 210, 5, -0.6));
      for (const [x, size] of rows('760,1.7 1010,1.8 1620,1.8 1850,1.7')) tent(pen, x, GROUND + 40, '群', size);
      placed(pen, 1360, GROUND + 60, 1.7, () => watchTower(pen, 0, 0));
      burns(pen, hedge(690, GROUND + 70, 1960, GROUND + 70, 120, 8, -0.6));
      for (const [x, y, size] of rows('820,740,3 1130,760,3.4 1480,750,3.2 1800,764,3.4'))
        placed(pen, x, y, size, () => haystack(pen, 0, 0));
      burns(pen, hedge(740, 738, 1940, 752, 150, 11, -0.6));
      standard(pen, 1280, 800, '群', 1.8, -1, '袁');
      soldier(pen, 'guard', 980, 850, -1.2, { moment: 'hurt' });
      soldier(pen, 'guard', 1420, 860, 1.3, { moment: 'walk' });
      soldier(pen, 'guard', 1660, 846, 1.2, { moment: 'hurt' });
    },
  },
  {
    name: 'light',
    blend: 'screen',
    draw: (pen) => {
      glow(pen, 1320, 600, 980, ember, 0.44, 0.6);
      glow(pen, 1320, 560, 560, orange, 0.26, 0.6);
    },
  },
  {
    name: 'hill',
    draw: (pen) => {
      const edge: Point[] = points('-40,690* 160,694 380,706 580,740 720,810 860,900 1060,1110*');
      fill(pen, below(edge), ink);
      fill(pen, below(edge.map(([x, y, c]): Point => [x - 5, y + 8, c])), mix(mix(ink, night, 0.4), C.grassDark, 0.2));
      brush(pen, edge.slice(1, -1), 10, mix(ember, gold, 0.25), (share) => 0.2 + 0.8 * share);
      for (const [name, x, y] of [
        ['许褚', 150, 726],
        ['曹操', 330, 736],
        ['明月', 510, 756],
      ] as const)
        backlit(pen, x, (own) => {
          // 曹操 left home in such a hurry that he wears only one boot.
          const wear = { ...onFoot, ...(name === '曹操' && { lostBoot: true, cape: 'short' as const }) };
          hero(own, name, x, y, 1.85, { back: true, wear, shadow: NONE });
        });
      for (const [index, sign] of [...'乌巢'].entries())
        write(pen, sign, 1800, 190 + index * 170, 160, mix(goldLight, paper, 0.3), {
          edges: [[mix(lacquer, ink, 0.5), 12]],
        });
    },
  },
  { name: 'sparks', draw: (pen) => flies(pen, 150, 19, EMBERS, 5.6, (x, y) => x > 560 || y < 420) },
];
