/**
 * 中平元年: rebels with yellow scarves come over every hill of a burnt land. 明月 walks towards them, a sword on his back.
 */
import { commonFigures } from '../../../tables/battle/commonEnemies';
import { looksOf } from '../../people/battlers/cast';
import { chances } from '../../places/paint/chance';
import * as C from '../../places/paint/colors';
import { mix, veil } from '../../places/paint/colors';
import { fill, line, oval, type Point, points } from '../../places/paint/paths';
import { standard } from '../../places/things/camp';
import { mountains } from '../../places/things/landmarks';

import { arch, bands, below, EMBERS, flies, glow, hero, type Layer, onFoot, smoke, stands, W } from './brushes';

const { paper, ink, gold, goldLight, lacquer, lacquerLight, orange, ember } = C;

const HORIZON = 520;
const DRY = mix(C.straw, lacquerLight, 0.3);
const host = commonFigures.filter(({ name }) => name.startsWith('黄巾')).map(({ number }) => looksOf(number));

/** Hills with the men who come over them. Men on farther hills are smaller, paler and closer together. */
const hills = [
  { crest: 540, tall: 0.5, apart: 34, haze: 0.5 },
  { crest: 610, tall: 0.8, apart: 62, haze: 0.26 },
  { crest: 720, tall: 1.24, apart: 118, haze: 0 },
];

export const scarves: readonly Layer[] = [
  {
    name: 'land',
    draw: (pen) => {
      bands(pen, 0, HORIZON + 40, [mix(orange, paper, 0.3), mix(goldLight, paper, 0.3), mix(paper, goldLight, 0.2)], {
        count: 11,
        seed: 5,
      });
      glow(pen, 1240, 270, 620, mix(goldLight, paper, 0.5), 0.8);
      fill(pen, oval(1240, 270, 132), mix(ember, orange, 0.5));
      for (const [x, seed] of [
        [180, 4],
        [760, 7],
        [1720, 9],
      ] as const)
        mountains(pen, { x, y: HORIZON + 30, width: 760, height: 250, seed, color: mix(DRY, paper, 0.3) });
      smoke(pen, 470, HORIZON, 46, 380, 150, mix(ink, lacquer, 0.4), 0.4, 6);
      smoke(pen, 1690, HORIZON, 56, 430, 120, mix(ink, lacquer, 0.4), 0.4, 8);
      const next = chances(184);
      for (const [row, { crest, tall, apart, haze }] of hills.entries()) {
        const height = (x: number) => crest - 34 * arch(((x / W) * 1.6 + row * 0.37) % 1);
        const edge: Point[] = Array.from({ length: 18 }, (_, step) => [step * 120 - 60, height(step * 120 - 60)]);
        for (let x = 20 + row * 30; x < W; x += apart * (3.4 + next()))
          standard(pen, x, height(x) + 6, '群', tall * 1.2, 1, '黄', mix(gold, paper, haze));
        fill(pen, below(edge.map(([x, y]): Point => [x, y + 4, 1])), mix(mix(DRY, paper, haze), ink, 0.06 * row));
        for (let x = 10; x < W; x += apart * (0.8 + next() * 0.5))
          stands(pen, host[Math.floor(next() * host.length)]!, x, height(x) + 14 * tall + next() * 18 * tall, -tall, {
            moment: next() < 0.5 ? 'walk' : 'ready',
          });
        glow(pen, W / 2, crest + 40, 1100, mix(paper, goldLight, 0.4), haze, 0.16);
      }
      // Dry fields with cracks.
      fill(pen, below(points('-40,800 500,786 1100,806 1960,790')), mix(DRY, lacquer, 0.16));
      for (let crack = 0; crack < 26; crack++) {
        const [x, y, reach] = [next() * W, 820 + next() * 250, 40 + next() * 70];
        line(
          pen,
          `M${x},${y}l${reach},${(next() - 0.5) * 24}l${reach * 0.5},${next() * 26}M${x + reach},${y}l${reach * 0.3},${-10 - next() * 14}`,
          veil(lacquer, 0.4),
          3.4,
        );
      }
    },
  },
  { name: 'sparks', draw: (pen) => flies(pen, 110, 17, EMBERS, 4.5) },
  {
    name: 'wanderer',
    draw: (pen) => {
      fill(pen, below(points('-40,770* 220,752 460,790 640,880 780,1120*')), mix(mix(DRY, lacquer, 0.55), ink, 0.25));
      hero(pen, '明月', 300, 792, 2.5, { back: true, moment: 'stand', wear: onFoot });
    },
  },
];
