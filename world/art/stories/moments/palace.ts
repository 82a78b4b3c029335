/** 北宫火起: the palace burns, and two boys follow the fireflies into the dark. */
import { drawing, write } from '../../canvas';
import { chances } from '../../places/paint/chance';
import * as C from '../../places/paint/colors';
import { mix, veil } from '../../places/paint/colors';
import { brush, fill, line, oval, type Point, placed, points } from '../../places/paint/paths';
import { cityGate, townWall } from '../../places/things/walls';

import {
  backlit,
  bands,
  below,
  burns,
  flies,
  glow,
  H,
  hedge,
  type Layer,
  NONE,
  rows,
  smoke,
  soldier,
  W,
} from './brushes';

const { paper, ink, gold, goldLight, night, jade, seal, lacquer, orange, ember } = C;

const NIGHT = [mix(night, ink, 0.55), mix(lacquer, night, 0.35), mix(seal, lacquer, 0.3), mix(ember, gold, 0.35)];
const GROUND = 640;

export const palace: readonly Layer[] = [
  {
    name: 'sky',
    draw: (pen) => {
      bands(pen, 0, GROUND, NIGHT, { count: 13, wave: 70, seed: 21 });
      for (const [x, y, size, seed] of rows('860,420,110,3 1260,360,130,5 1680,430,110,8'))
        smoke(pen, x, y, size, 430, 190, mix(ink, lacquer, 0.45), 0.55, seed);
      glow(pen, 1260, 520, 900, ember, 0.6, 0.6);
      burns(pen, hedge(660, GROUND - 70, 1980, GROUND - 70, 230, 4, 0.7));
      const walls = drawing(W, H, (own) => {
        placed(own, 1260, GROUND, 2.1, () => {
          townWall(own, -700, 340, 0, 92, 5);
          cityGate(own, 0, 0, '北宫');
        });
        own.globalCompositeOperation = 'source-atop';
        own.fillStyle = veil(mix(lacquer, seal, 0.25), 0.6);
        own.fillRect(0, 0, W, H);
      });
      pen.drawImage(walls, 0, 0);
      burns(pen, hedge(700, GROUND - 190, 1120, GROUND - 200, 150, 7, 0.7));
      burns(pen, hedge(1420, GROUND - 190, 1960, GROUND - 200, 170, 9, 0.7));
      burns(pen, hedge(1090, GROUND - 330, 1440, GROUND - 330, 120, 12, 0.7));
      fill(pen, below(points('-40,640 600,628 1300,640 1960,632')), mix(C.grassDark, lacquer, 0.55));
      burns(pen, hedge(1500, GROUND + 26, 1760, GROUND + 20, 74, 15, 0.7));
    },
  },
  {
    name: 'light',
    blend: 'screen',
    draw: (pen) => {
      glow(pen, 1260, 520, 1000, ember, 0.36, 0.6);
      glow(pen, 1260, 460, 560, orange, 0.26, 0.6);
    },
  },
  {
    name: 'field',
    draw: (pen) => {
      const edge: Point[] = points('-40,690* 200,700 480,730 780,800 1080,860 1500,900 1960,912*');
      fill(pen, below(edge), ink);
      fill(pen, below(edge.map(([x, y, c]): Point => [x - 4, y + 8, c])), mix(mix(C.grassDark, night, 0.6), ink, 0.3));
      brush(pen, edge.slice(1, -1), 9, mix(ember, gold, 0.25), (share) => 0.2 + 0.7 * share);
      const next = chances(31);
      for (let tuft = 0; tuft < 110; tuft++) {
        const x = next() * 1920;
        const y = 760 + next() * 300 + x * 0.05;
        line(
          pen,
          `M${x - 9},${y - 15}L${x - 2},${y}M${x},${y - 20}V${y}M${x + 9},${y - 15}L${x + 2},${y}`,
          veil(mix(jade, night, 0.35), 0.6),
          3,
        );
      }
      // The elder boy walks in front.
      backlit(pen, 470, (own) => {
        soldier(own, 'boyEmperor', 390, 740, -1.7, { moment: 'walk', shadow: NONE });
        soldier(own, 'prince', 540, 752, -1.3, { moment: 'walk', wear: { hat: 'bun' }, shadow: NONE });
      });
      for (const [index, sign] of [...'洛阳'].entries())
        write(pen, sign, 140, 210 + index * 170, 160, mix(goldLight, paper, 0.3), {
          edges: [[mix(lacquer, ink, 0.5), 12]],
        });
    },
  },
  {
    name: 'fireflies',
    draw: (pen) => {
      const way = points(
        '60,560 180,650 260,600 330,690 300,770 250,860 640,700 700,820 90,800 160,900 420,620 520,640',
      );
      const light = mix(goldLight, jade, 0.25);
      for (const [index, [x, y]] of way.entries()) {
        glow(pen, x, y, 44 + (index % 3) * 14, light, 0.75);
        fill(pen, oval(x, y, 5.5), mix(light, paper, 0.5));
      }
      flies(pen, 90, 27, [light, orange, goldLight], 4, (x, y) => x > 700 || y > H * 0.55);
    },
  },
];
