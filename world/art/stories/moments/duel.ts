/** 虎牢关前: 刘备, 关羽, 张飞 and 明月 fight against 吕布, whom nobody has beaten yet. */
import { write } from '../../canvas';
import * as C from '../../places/paint/colors';
import { mix, veil } from '../../places/paint/colors';
import { fill, oval, placed, points } from '../../places/paint/paths';
import { standard } from '../../places/things/camp';
import { tallGrass } from '../../places/things/farm';
import { mountains } from '../../places/things/landmarks';
import { cityGate, townWall } from '../../places/things/walls';

import { bands, below, glow, hero, type Layer, onFoot, rows, soldier } from './brushes';

const { paper, ink, goldLight, mist, jade, lacquer, lacquerLight, orange } = C;

const WALL = 560;

export const duel: readonly Layer[] = [
  {
    name: 'sky',
    draw: (pen) => {
      bands(pen, 0, WALL, [mix(mist, jade, 0.25), mix(mist, paper, 0.5), mix(goldLight, paper, 0.45)], {
        count: 10,
        seed: 14,
      });
      mountains(pen, { x: 260, y: WALL, width: 900, height: 420, seed: 4, isDeep: true, color: mix(jade, mist, 0.35) });
      mountains(pen, {
        x: 1700,
        y: WALL,
        width: 900,
        height: 440,
        seed: 7,
        isDeep: true,
        color: mix(jade, mist, 0.35),
      });
      placed(pen, 960, WALL + 40, 1.9, () => {
        townWall(pen, -520, 520, 0, 110, 3);
        cityGate(pen, 0, 0, '虎牢关');
      });
      for (const x of [250, 540, 1420]) standard(pen, x, WALL - 150, '群', 1.1, 1, '董');
      // The lords watch from the foot of the wall, each with his own flag.
      fill(pen, below(points('-40,600 500,590 1000,600 1960,592')), mix(C.road, paper, 0.14));
      fill(pen, below(points('-40,800 480,770 1100,800 1960,772')), mix(C.road, lacquerLight, 0.16));
      for (const [x, y, size] of rows('60,650,0.9 150,662,0.9 1790,650,-0.9 1880,664,-0.9'))
        soldier(pen, 'captain', x, y, size, { moment: 'stand' });
      glow(pen, 960, 720, 900, mix(paper, goldLight, 0.4), 0.5, 0.3);
    },
  },
  {
    name: 'riders',
    draw: (pen) => {
      for (const [x, y, wide] of rows('1220,762,130 1330,776,170 1470,780,120'))
        fill(pen, oval(x, y, wide, 26), veil(mix(C.road, paper, 0.5), 0.7));
      hero(pen, '吕布', 1270, 756, -2.5, { moment: 'attack', wear: { horse: 'red' } });
    },
  },
  {
    name: 'brothers',
    draw: (pen) => {
      hero(pen, '刘备', 300, 640, 1.65, { moment: 'ready', wear: onFoot });
      hero(pen, '明月', 520, 654, 1.75, { moment: 'attack', wear: onFoot });
      hero(pen, '关羽', 300, 770, 2.1, { moment: 'attack', wear: onFoot });
      hero(pen, '张飞', 640, 782, 2.1, { moment: 'attack', wear: onFoot });
    },
  },
  {
    name: 'weeds',
    draw: (pen) => {
      fill(pen, below(points('-40,1000 400,1020 960,1046 1500,1020 1960,996')), mix(C.grassDark, ink, 0.3));
      for (const [x, seed] of rows('-20,3 260,5 1480,7 1740,9')) tallGrass(pen, x, 1040, 240, 70, seed);
      for (const [index, sign] of [...'虎牢'].entries())
        write(pen, sign, 1780, 200 + index * 160, 150, mix(lacquer, orange, 0.12), {
          edges: [[mix(paper, goldLight, 0.3), 14]],
        });
    },
  },
];
