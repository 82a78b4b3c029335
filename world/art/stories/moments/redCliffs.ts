/** 火烧赤壁: the chained fleet burns. The picture shows it from the shore. */
import { drawing, type Pen, write } from '../../canvas';
import { chain, hull, sail } from '../../places/battlefields/ships';
import { chances } from '../../places/paint/chance';
import * as C from '../../places/paint/colors';
import { mix, veil } from '../../places/paint/colors';
import { brush, fill, line, oval, type Point, placed, points, within } from '../../places/paint/paths';
import { boat } from '../../places/things/crossings';
import { reeds } from '../../places/things/plants';
import { pine } from '../../places/things/trees';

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
  onFoot,
  rows,
  smoke,
  W,
} from './brushes';

const { paper, paperLine, ink, gold, goldLight, night, mist, jade, seal, lacquer, orange, ember, cinnabar } = C;

const WATER = 560;
const NIGHT = [mix(night, ink, 0.55), mix(night, ink, 0.2), mix(night, seal, 0.4), mix(seal, ember, 0.45)];

/** Draws a row of chained ships, with fire on their decks and behind their sails. */
function fleet(pen: Pen, x: number, y: number, count: number, size: number, seed: number): void {
  const wide = 300;
  const far = x + count * (wide + 12) * size;
  burns(pen, hedge(x + 10, y - 40 * size, far, y - 40 * size, 150 * size, seed, 0.8));
  placed(pen, x, y - 90 * size, size, () => {
    for (let ship = 0; ship < count; ship++)
      placed(pen, ship * (wide + 12), 0, 1, () => {
        sail(pen, wide / 2 - 64, '魏');
        sail(pen, wide / 2 + 66, '魏');
      });
    for (let ship = 0; ship < count; ship++)
      placed(pen, ship * (wide + 12), 0, 1, () => {
        hull(pen, wide, '魏');
        if (ship) chain(pen, -6);
      });
  });
  burns(pen, hedge(x + 40, y - 26 * size, far - 20, y - 26 * size, 62 * size, seed + 2, 0.8));
}

const onRiver = (pen: Pen) => {
  fleet(pen, 980, WATER - 104, 5, 0.6, 3);
  fleet(pen, 760, WATER - 52, 4, 0.94, 6);
  fleet(pen, 560, WATER + 24, 4, 1.34, 9);
};

export const redCliffs: readonly Layer[] = [
  {
    name: 'sky',
    draw: (pen) => {
      bands(pen, 0, WATER, NIGHT, { count: 12, wave: 60, seed: 7 });
      const next = chances(4);
      for (let star = 0; star < 34; star++)
        fill(pen, oval(next() * 760, next() * 260, 1.4 + next() * 1.6), veil(paper, 0.7));
      glow(pen, 330, 190, 300, goldLight, 0.5);
      fill(pen, oval(330, 190, 88), mix(paper, goldLight, 0.3));
      fill(pen, oval(356, 172, 15, 12), veil(paperLine, 0.5));
      fill(pen, oval(306, 214, 21, 16), veil(paperLine, 0.45));
      const hillsTone = mix(night, ink, 0.45);
      fill(
        pen,
        [
          [-40, WATER, 1],
          [-40, 470, 1],
          [160, 440],
          [340, 486],
          [560, 452],
          [760, 490],
          [980, 470],
          [1300, 500],
          [1960, 480, 1],
          [1960, WATER, 1],
        ],
        hillsTone,
      );
      glow(pen, 1250, WATER - 60, 1000, ember, 0.8, 0.42);
    },
  },
  {
    name: 'smoke',
    draw: (pen) => {
      for (const [x, size, seed] of rows('900,100,1 1180,130,2 1480,120,3 1760,130,4'))
        smoke(pen, x, 400, size, 420, -360, mix(ink, lacquer, 0.45), 0.6, seed);
    },
  },
  {
    name: 'river',
    draw: (pen) => {
      bands(pen, WATER, H, [mix(night, seal, 0.5), mix(night, ink, 0.25), mix(night, ink, 0.5)], {
        count: 10,
        wave: 30,
        seed: 9,
      });
      // Reflection of the fire in the river, moved a little by the waves.
      const picture = drawing(W, H, onRiver);
      pen.save();
      pen.globalAlpha = 0.5;
      for (let row = 0; row < 260; row += 2) {
        const shift = Math.sin(row * 0.16) * (2 + row * 0.05);
        pen.drawImage(picture, 0, WATER + 20 - row * 1.3, W, 2, shift, WATER + 22 + row, W, 2);
      }
      pen.restore();
      const next = chances(21);
      for (let wave = 0; wave < 240; wave++) {
        const [x, down] = [next() * W, next() ** 1.4];
        const y = WATER + 30 + down * 480;
        const warm = x > 480;
        const wide = 24 + 90 * down * next() + 20;
        line(
          pen,
          `M${x},${y}q${wide / 4},-5 ${wide / 2},0t${wide / 2},0`,
          veil(warm ? (next() < 0.5 ? orange : cinnabar) : mix(mist, night, 0.3), 0.2 + 0.4 * next()),
          2 + 2 * down,
        );
      }
      for (let glint = 0; glint < 34; glint++)
        line(
          pen,
          `M${330 - 70 + next() * 90},${WATER + 12 + glint * 12}h${26 + next() * 60}`,
          veil(goldLight, 0.62 - glint * 0.012),
          3.4,
        );
    },
  },
  { name: 'fleet', draw: onRiver },
  {
    name: 'fireships',
    draw: (pen) => {
      for (const [x, y, size] of rows('520,640,1.1 720,690,1.4 960,740,1.7')) {
        glow(pen, x, y - 30, 170 * size, ember, 0.6, 0.7);
        boat(pen, x, y, size);
        burns(pen, hedge(x - 44 * size, y - 8 * size, x + 44 * size, y - 10 * size, 62 * size, Math.round(x), 0.9));
      }
    },
  },
  {
    name: 'light',
    blend: 'screen',
    draw: (pen) => {
      glow(pen, 1260, 480, 980, ember, 0.46, 0.6);
      glow(pen, 1260, 440, 560, orange, 0.3, 0.6);
    },
  },
  {
    name: 'shore',
    draw: (pen) => {
      const bank = mix(ink, night, 0.35);
      backlit(pen, 1690, (own) => pine(own, 1640, 330, 1.9, 4));
      // The cliff with its name, red in the light of the fire.
      const cliff: Point[] = points(
        '1960,-40* 1700,-40* 1690,90 1640,180 1664,300 1610,400 1636,520 1584,640 1600,760 1520,880 1460,1120* 1960,1120*',
      );
      fill(pen, cliff, ink);
      fill(
        pen,
        cliff.map(([x, y, c]): Point => [x + 8, y, c]),
        mix(seal, lacquer, 0.5),
      );
      within(
        pen,
        cliff.map(([x, y, c]): Point => [x + 8, y, c]),
        () => {
          fill(
            pen,
            points('1980,-60* 1800,-60* 1790,120 1836,300 1780,520 1810,760 1740,1120* 1980,1120*'),
            mix(seal, ink, 0.72),
          );
          for (const way of [
            points('1700,40 1730,130 1700,210'),
            points('1650,330 1690,400 1668,480'),
            points('1620,600 1670,690 1640,790'),
            points('1860,20 1840,130 1880,230'),
          ])
            brush(pen, way, 9, veil(ink, 0.5));
          brush(
            pen,
            cliff.slice(1, -2).map(([x, y]): Point => [x + 14, y]),
            13,
            mix(orange, goldLight, 0.2),
            (share) => 0.35 + 0.65 * Math.abs(Math.sin(share * 9)),
          );
        },
      );
      for (const [index, sign] of [...'赤壁'].entries())
        write(pen, sign, 1782, 260 + index * 176, 172, mix(goldLight, paper, 0.3), {
          edges: [[mix(lacquer, ink, 0.5), 12]],
        });
      const edge: Point[] = points('-40,700* 160,706 360,724 560,752 720,800 900,900 1020,1110*');
      fill(pen, below(edge), ink);
      fill(pen, below(edge.map(([x, y, c]): Point => [x - 4, y + 7, c])), mix(bank, C.grassDark, 0.2));
      brush(pen, edge.slice(1, -1), 9, mix(ember, gold, 0.2), (share) => 0.2 + 0.8 * share);
      for (const [x, y, size, seed] of rows('30,760,2.4,2 86,776,2,4 640,800,1.7,5 700,830,1.9,6'))
        reeds(pen, x, y, size, seed);
      for (const [name, x, y] of [
        ['周瑜', 190, 742],
        ['诸葛亮', 350, 752],
        ['明月', 516, 772],
      ] as const)
        backlit(pen, x, (own) => hero(own, name, x, y, 1.85, { back: true, wear: onFoot, shadow: NONE }));
      const next = chances(17);
      for (let tuft = 0; tuft < 60; tuft++) {
        const [x, y] = [next() * 700, 800 + next() * 260];
        if (x < 560 + (y - 760) * 0.9)
          line(
            pen,
            `M${x - 9},${y - 13}L${x - 2},${y}M${x},${y - 18}V${y}M${x + 9},${y - 13}L${x + 2},${y}`,
            veil(mix(jade, mist, 0.2), 0.34),
            3,
          );
      }
      for (let reed = 0; reed < 22; reed++) {
        const [x, height, lean] = [
          reed * 13 - 20 + next() * 10,
          130 + next() * 170 * (1 - reed / 26),
          -18 - next() * 34,
        ];
        line(pen, `M${x},1090Q${x},${1090 - height * 0.6} ${x + lean},${1090 - height}`, ink, 5.4);
        fill(pen, oval(x + lean, 1090 - height, 7, 21, -0.3), ink);
      }
    },
  },
  {
    name: 'sparks',
    blend: 'lighter',
    draw: (pen) => flies(pen, 150, 13, EMBERS, 5.4, (x, y) => x > 520 || y < 420),
  },
];
