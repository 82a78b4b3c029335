/** 火烧博望: reeds burn on both sides of the road. The picture shows it from a ledge above. */
import { drawing, write } from '../../canvas';
import { chances } from '../../places/paint/chance';
import * as C from '../../places/paint/colors';
import { mix, veil } from '../../places/paint/colors';
import { brush, fill, line, oval, type Point, placed, points } from '../../places/paint/paths';
import { Sketch } from '../../places/paint/Sketch';
import { standard } from '../../places/things/camp';
import { mountains } from '../../places/things/landmarks';
import { fir } from '../../places/things/trees';

import {
  backlit,
  bands,
  below,
  burns,
  EMBERS,
  flies,
  glow,
  H,
  hedge,
  hero,
  type Layer,
  NONE,
  rows,
  smoke,
  soldier,
  stalks,
  type Tongue,
  W,
} from './brushes';

const { paper, ink, gold, goldLight, night, mist, seal, lacquer, orange, ember } = C;

/** Place of the road between mountain and wood. `far` is 0 at the foot of the picture and 1 at the road's end. */
const road = (far: number): [x: number, y: number, half: number] => [
  1130 + 170 * Math.sin(far * 3.4 + 0.3) * (1 - far * 0.5) - far * 60,
  820 - 400 * far ** 0.62,
  250 * (1 - far) ** 1.5 + 14,
];
const roadside = (side: -1 | 1): Point[] =>
  Array.from({ length: 12 }, (_, step) => {
    const [x, y, half] = road(step / 11);
    return [x + side * half, y];
  });

export const bowang: readonly Layer[] = [
  {
    name: 'land',
    draw: (pen) => {
      bands(
        pen,
        0,
        470,
        [mix(night, ink, 0.5), mix(lacquer, seal, 0.35), mix(seal, ember, 0.5), mix(ember, gold, 0.5)],
        { count: 12, wave: 70, seed: 5 },
      );
      const land = drawing(W, H, (own) => {
        mountains(own, { x: 230, y: 500, width: 1000, height: 330, seed: 5, isDeep: true, color: C.grassDark });
        mountains(own, { x: 1700, y: 470, width: 700, height: 190, seed: 8, isDeep: true, color: C.grassDark });
        fill(own, below(points('-40,470 500,452 1000,426 1500,448 1960,470')), mix(C.grassDark, C.straw, 0.4));
        for (const [x, y, size] of rows(
          '1330,476,0.9 1420,486,1.1 1530,500,1.3 1640,516,1.5 1740,540,1.8 1850,570,2.2 1590,560,1.6 1700,610,2 1820,660,2.5 1920,740,3',
        ))
          fir(own, x, y, size, Math.round(x));
        const [left, right] = [roadside(-1), roadside(1)];
        fill(
          own,
          [
            ...left.map(([x, y]): Point => [x, y, 1]),
            ...right.reverse().map(([x, y]): Point => [x, y, 1]),
            [1900, 1120, 1],
            [500, 1120, 1],
          ],
          C.road,
        );
        own.globalCompositeOperation = 'source-atop';
        own.fillStyle = veil(mix(lacquer, seal, 0.25), 0.62);
        own.fillRect(0, 0, W, H);
      });
      pen.drawImage(land, 0, 0);
      for (const [x, y, reach, share] of rows('1130,560,760,0.62 1000,440,620,0.7 1300,760,620,0.5'))
        glow(pen, x, y, reach, ember, share, 0.5);
    },
  },
  {
    name: 'smoke',
    draw: (pen) => {
      for (const [x, y, size, seed] of rows('700,400,90,1 1000,380,110,2 1330,400,90,3 1700,460,100,4'))
        smoke(pen, x, y, size, 420, 300, mix(ink, lacquer, 0.5), 0.55, seed);
    },
  },
  {
    name: 'fire',
    draw: (pen) => {
      const hedges: { tongues: Tongue[]; y: number }[] = [];
      for (let step = 10; step >= 0; step--)
        for (const side of [-1, 1] as const) {
          const [x, y, half] = road(step / 11);
          const size = 46 + 190 * (1 - step / 11) ** 1.5;
          const from = x + side * (half + size * 0.35);
          hedges.push({
            y,
            tongues: hedge(from, y + 6, from + side * (120 + size * 1.7), y - 10, size, step * 2 + side + 3, 0.7),
          });
        }
      // Riders between the flames, the far ones first.
      const troop: [y: number, draw: () => void][] = [
        [506, () => soldier(pen, 'guardWei', 1112, 506, 0.44, { moment: 'hurt', wear: { horse: 'bay' } })],
        [540, () => soldier(pen, 'guardWei', 1190, 540, -0.56, { moment: 'walk' })],
        [560, () => standard(pen, 988, 560, '魏', 1.3, -1, '曹')],
        [566, () => soldier(pen, 'guardWei', 1062, 566, 0.66, { moment: 'hurt', wear: { horse: 'sand' } })],
        [610, () => soldier(pen, 'guardWei', 1270, 610, -0.8, { moment: 'walk' })],
        [664, () => soldier(pen, 'guardWei', 1010, 664, -0.92, { moment: 'hurt' })],
        [768, () => hero(pen, '夏侯惇', 1200, 768, -1.36, { moment: 'hurt', wear: { horse: 'black' } })],
      ];
      const appears = (until: number) => {
        while (troop[0] && troop[0][0] < until) troop.shift()![1]();
      };
      for (const { y, tongues } of hedges) {
        appears(y);
        burns(pen, tongues);
        stalks(pen, tongues);
      }
      appears(H);
    },
  },
  {
    name: 'light',
    blend: 'screen',
    draw: (pen) => {
      glow(pen, 1120, 560, 900, ember, 0.42, 0.7);
      glow(pen, 960, 430, 700, orange, 0.3, 0.5);
    },
  },
  {
    name: 'reeds',
    draw: (pen) => {
      const bank: Point[] = points('300,1110* 700,1020 1060,966 1380,908 1640,864 1970,846*');
      const next = chances(8);
      for (let reed = 0; reed < 36; reed++) {
        const x = 1400 + reed * 15 + next() * 12;
        const [foot, height, lean] = [940, 170 + next() * 130, 24 + next() * 36];
        line(pen, `M${x},${foot}Q${x},${foot - height * 0.6} ${x + lean},${foot - height}`, ink, 5);
        fill(pen, oval(x + lean - 1, foot - height, 6.5, 20, 0.34), ink);
      }
      fill(pen, below(bank), mix(ink, lacquer, 0.35));
      brush(pen, bank, 8, mix(ember, gold, 0.25), (share) => 0.3 + 0.5 * share);
    },
  },
  {
    name: 'ledge',
    draw: (pen) => {
      const stoneTone = mix(mix(ink, lacquer, 0.5), night, 0.25);
      const edge: Point[] = points('-40,700* 90,690 240,706 420,700 560,726 640,790 700,880 820,980 1000,1100*');
      fill(pen, below(edge), ink);
      fill(pen, below(edge.map(([x, y, c]): Point => [x - 5, y + 7, c])), stoneTone);
      brush(pen, edge.slice(1, -1), 11, mix(ember, gold, 0.3), (share) => 0.25 + 0.75 * share);
      for (const way of [
        points('120,730 160,800 140,900'),
        points('360,740 400,830 380,940 430,1040'),
        points('560,770 590,850 660,930'),
      ])
        brush(pen, way, 7, veil(ink, 0.6));
      placed(pen, 130, 712, 1, () => {
        new Sketch(0, 0, 1.5)
          .part('-58,4* -54,-14* 54,-14* 58,4*', mix(stoneTone, mist, 0.2))
          .part('-38,-12* -40,-160 -26,-182 0,-190 26,-182 40,-160 38,-12*', mix(stoneTone, mist, 0.32))
          .tone('33,-200* 60,-200* 60,0* 31,0*', mix(ember, gold, 0.3))
          .draw(pen, { outer: 2.2 });
        [...'博望坡'].forEach((sign, index) => write(pen, sign, -6, -222 + index * 70, 62, mix(goldLight, paper, 0.4)));
      });
      backlit(pen, 430, (own) => hero(own, '明月', 430, 726, 2, { back: true, shadow: NONE }));
    },
  },
  { name: 'sparks', blend: 'lighter', draw: (pen) => flies(pen, 170, 9, EMBERS, 6) },
];
