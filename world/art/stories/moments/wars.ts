/**
 * The beginning on the realm of wars: five men carry firewood into a sleeping camp; then a morning sixteen years
 * earlier.
 */
import { drawing, type Pen, write } from '../../canvas';
import { wildGrass } from '../../holdings/plants';
import { chanceAt, chances } from '../../places/paint/chance';
import * as C from '../../places/paint/colors';
import { mix, veil } from '../../places/paint/colors';
import { brush, fill, line, oval, type Point, placed, points, within } from '../../places/paint/paths';
import { palisade, standard, tent, watchTower } from '../../places/things/camp';
import { haystack } from '../../places/things/farm';
import { mountains } from '../../places/things/landmarks';
import { blossomTree, fir, leafTree } from '../../places/things/trees';
import { cityGate, townWall } from '../../places/things/walls';
import { noticeBoard } from '../../places/things/yard';
import {
  backlit,
  bands,
  below,
  bough,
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
  soldier,
  W,
} from './brushes';

const { paper, paperLine, ink, gold, goldLight, night, mist, jade, seal, lacquer, orange, ember, cinnabar } = C;

/** Draws a bundle of firewood to carry on the back: crooked branches, tied with one rope. */
function bundle(pen: Pen, x: number, y: number, size: number, seed: number): void {
  const next = chances(seed * 17 + 5);
  placed(pen, x, y, size, () => {
    pen.rotate((next() - 0.5) * 0.2);
    const branches = Array.from({ length: 12 }, (_, one) => {
      const share = one / 5.5 - 1;
      const lean = (next() - 0.5) * 16;
      return {
        top: [share * 58 + lean, -104 + Math.abs(share) * 26 - next() * 44],
        waist: share * 17,
        foot: [share * 50 - lean, 22 - Math.abs(share) * 14 + next() * 18],
        thick: 8 + next() * 5,
        tone: next(),
        twig: next() - 0.5,
      } as const;
    }).sort((one, other) => one.tone - other.tone);
    for (const { top, waist, foot, thick, tone, twig } of branches) {
      const [x1, y1] = top;
      const bark = mix(mix(C.wood, C.straw, 0.1 + tone * 0.5), ink, 0.14);
      const paths = [
        [`M${x1},${y1}Q${waist},-42 ${foot[0]},${foot[1]}`, thick],
        [`M${x1 * 0.8 + waist * 0.2},${y1 + 22}l${twig * 50},-24`, 4.4],
      ] as const;
      for (const [path, width] of paths) line(pen, path, ink, width + 4.4);
      for (const [path, width] of paths) line(pen, path, bark, width);
      fill(pen, oval(x1, y1, thick * 0.5, thick * 0.36), mix(C.straw, paper, 0.5));
    }
    for (const height of [-47, -39]) {
      line(pen, `M-34,${height}Q0,${height + 11} 34,${height - 2}`, ink, 10);
      line(pen, `M-34,${height}Q0,${height + 11} 34,${height - 2}`, mix(C.straw, goldLight, 0.3), 5.4);
    }
  });
}

const RIDERS = [
  ['廖化', 250, 800, 2.02],
  ['周仓', 560, 814, 2.16],
  ['明月', 930, 826, 2.3],
  ['韩当', 1300, 814, 2.1],
  ['蒋琬', 1640, 800, 2.0],
] as const;
const NIGHT = [mix(night, ink, 0.62), mix(night, ink, 0.34), mix(night, C.azure, 0.12), mix(night, orange, 0.34)];

export const firewood: readonly Layer[] = [
  {
    name: 'camp',
    draw: (pen) => {
      bands(pen, 0, 470, NIGHT, { count: 12, wave: 50, seed: 12 });
      const next = chances(200);
      for (let star = 0; star < 70; star++)
        fill(pen, oval(next() * W, next() * 250, 1.2 + next() * 2, 1.2 + next() * 2), veil(paper, 0.4 + next() * 0.5));
      glow(pen, 640, 130, 300, mix(goldLight, paper, 0.5), 0.4);
      fill(pen, oval(640, 130, 60), mix(paper, goldLight, 0.3));
      for (const [dx, dy, r] of rows('16,-14,10 -16,14,13'))
        fill(pen, oval(640 + dx, 130 + dy, r), veil(paperLine, 0.4));
      for (const [x, seed] of rows('240,4 900,7 1560,2'))
        mountains(pen, { x, y: 420, width: 860, height: 170, seed, color: mix(night, ink, 0.3) });
      // The camp with the food of a hundred thousand soldiers.
      fill(pen, below(points('-40,410 500,396 1100,404 1960,392')), mix(mix(C.wood, night, 0.5), orange, 0.12));
      glow(pen, 960, 470, 900, orange, 0.5, 0.42);
      for (const [x, y, size] of rows('150,450,2 330,440,1.8 1560,440,1.9 1770,452,2.1')) tent(pen, x, y, '群', size);
      for (const [x, y, size] of rows('560,446,2.5 760,440,2.9 980,436,3.4 1210,440,2.9 1400,448,2.4'))
        placed(pen, x, y, size, () => haystack(pen, 0, 0));
      placed(pen, 1680, 470, 1.5, () => watchTower(pen, 0, 0));
      standard(pen, 420, 520, '群', 1.7, 1, '袁');
      smoke(pen, 1120, 470, 22, 330, 70, mix(mist, night, 0.5), 0.34, 5);
      burns(pen, hedge(1090, 524, 1150, 524, 58, 4, 0.3));
      soldier(pen, 'guard', 1030, 548, 0.86, { moment: 'stand' });
      soldier(pen, 'guard', 1220, 552, -0.86, { moment: 'stand' });
      palisade(pen, -10, 600, 800, 3);
      palisade(pen, 1130, 600, 810, 6);
      glow(pen, 960, 560, 420, goldLight, 0.24, 0.5);
    },
  },
  {
    name: 'dusk',
    blend: 'multiply',
    draw: (pen) => {
      const dark = pen.createRadialGradient(980, 470, 260, 980, 520, 1150);
      dark.addColorStop(0, '#ffffff');
      dark.addColorStop(1, mix(night, mist, 0.34));
      pen.fillStyle = dark;
      pen.fillRect(0, 0, W, H);
    },
  },
  {
    name: 'riders',
    draw: (pen) => {
      const edge: Point[] = points('-40,728 300,756 700,780 960,792 1260,780 1640,756 1960,722');
      fill(pen, below(edge), ink);
      fill(pen, below(edge.map(([x, y, c]): Point => [x, y + 8, c])), mix(mix(ink, night, 0.5), C.grassDark, 0.24));
      brush(pen, edge, 6, mix(ember, gold, 0.3), (share) => 0.2 + Math.sin(Math.PI * share));
      for (const [index, [name, x, y, size]] of RIDERS.entries())
        backlit(pen, x + 30, (own) => {
          hero(own, name, x, y, size, { back: true, wear: { ...onFoot, arm: 'none', cape: undefined }, shadow: NONE });
          bundle(own, x, y - 68 * size, size * 0.66, index + 3);
        });
    },
  },
  {
    name: 'boughs',
    draw: (pen) => {
      const dark = drawing(W, H, (own) => {
        for (const [x, y, size, seed] of rows('34,900,5.2,2 1896,900,5.4,5')) fir(own, x, y, size, seed);
        own.globalCompositeOperation = 'source-atop';
        own.fillStyle = veil(mix(night, ink, 0.6), 0.8);
        own.fillRect(0, 0, W, H);
      });
      pen.drawImage(dark, 0, 0);
    },
  },
  {
    // This sheet appears with the second text.
    name: 'hiccup',
    draw: (pen) => {
      const [x, y] = [706, 376];
      for (const [dx, dy, r] of rows('-58,56,9 -40,34,14')) {
        fill(pen, oval(x + dx, y + dy, r + 3), ink);
        fill(pen, oval(x + dx, y + dy, r), paper);
      }
      fill(pen, oval(x + 14, y - 14, 59, 49), ink);
      fill(pen, oval(x + 14, y - 14, 55, 45), paper);
      write(pen, '嗝', x + 14, y - 12, 62, seal);
    },
  },
];

/** Torn edge between the two years. */
const EDGE = points('860,-40* 800,90 846,210 770,330 816,470 730,600 778,730 690,860 730,980 660,1120*');

export const sixteen: readonly Layer[] = [
  {
    name: 'night',
    draw: (pen) => {
      bands(pen, 0, 640, [mix(night, ink, 0.5), mix(night, seal, 0.4), mix(ember, gold, 0.3)], { count: 12, seed: 33 });
      smoke(pen, 250, 560, 90, 520, 160, mix(ink, night, 0.35), 0.6, 4);
      fill(pen, below(points('-40,620 500,610 1100,620 1960,610')), mix(C.wood, lacquer, 0.4));
      for (const [x, y, size] of rows('80,650,3 300,640,3.4 560,652,3'))
        placed(pen, x, y, size, () => haystack(pen, 0, 0));
      burns(pen, hedge(-20, 660, 760, 660, 190, 11, 0.7));
      glow(pen, 280, 600, 620, orange, 0.4, 0.7);
      fill(pen, below(points('-40,742 300,752 600,782 900,832')), ink);
      fill(pen, below(points('-40,750 300,760 600,790 900,840')), mix(mix(ink, night, 0.4), C.grassDark, 0.2));
      const man = drawing(W, H, (own) => {
        hero(own, '明月', 400, 806, 2.3, { moment: 'stand', wear: onFoot, shadow: NONE });
        own.globalCompositeOperation = 'source-atop';
        own.fillStyle = veil(mix(lacquer, ember, 0.3), 0.34);
        own.fillRect(0, 0, W, H);
      });
      pen.drawImage(man, 0, 0);
    },
  },
  {
    name: 'morning',
    draw: (pen) => {
      const morning = drawing(W, H, (own) => {
        bands(own, 0, 560, [mix(C.azure, paper, 0.66), mix(paper, goldLight, 0.3), mix(paper, cinnabar, 0.14)], {
          count: 10,
          seed: 5,
        });
        glow(own, 1420, 210, 420, mix(goldLight, paper, 0.5), 0.8);
        fill(own, oval(1420, 210, 70), mix(paper, goldLight, 0.5));
        for (const [x, seed] of rows('1000,5 1660,8'))
          mountains(own, { x, y: 560, width: 860, height: 300, seed, color: mix(jade, mist, 0.42) });
        fill(own, below(points('500,540 1000,552 1500,548 1980,540')), mix(C.grass, paper, 0.12));
        placed(own, 1560, 640, 1.5, () => {
          townWall(own, -760, 740, 0, 100, 3);
          townWall(own, 20, 400, 0, 100, 5);
          cityGate(own, 0, 0, '涿县');
        });
        for (const [x, y, size, seed] of rows('900,690,3,4 1786,700,2.6,7')) leafTree(own, x, y, size, seed);
        blossomTree(own, 1190, 694, 1.5, 3);
        for (let place = 0; place < 64; place++) {
          const [tx, ty] = [680 + chanceAt(place, 1) * 1240, 720 + chanceAt(place, 2) * 350];
          wildGrass(own, tx, ty, place, 0.8 + (ty - 700) / 330);
        }
        // The road down from the mountain.
        fill(
          own,
          'M640,1120C800,930 960,850 1200,800C1390,760 1470,720 1520,646L1606,646C1600,740 1540,810 1400,870C1240,936 1080,1000 1000,1120Z',
          C.road,
        );
        line(own, 'M640,1120C800,930 960,850 1200,800C1390,760 1470,720 1520,646', veil(ink, 0.4), 3);
        line(own, 'M1606,646C1600,740 1540,810 1400,870C1240,936 1080,1000 1000,1120', veil(ink, 0.4), 3);
        // Four men stand at the notice: the same who carry firewood sixteen years later.
        placed(own, 1672, 706, 1.3, () => noticeBoard(own, 0, 0));
        for (const [name, x, y] of [
          ['周仓', 1650, 752],
          ['廖化', 1704, 744],
          ['韩当', 1758, 752],
          ['蒋琬', 1812, 746],
        ] as const)
          hero(own, name, x, y, 0.62, { back: name !== '周仓', wear: { ...onFoot, arm: 'none' } });
        soldier(own, 'farmhand', 1470, 738, 0.62, { moment: 'stand' });
        hero(own, '明月', 1140, 822, 1.4, {
          moment: 'walk',
          wear: { ...onFoot, armour: 'robe', hat: 'ponytail', cape: undefined, officer: false },
        });
        bough(
          own,
          points('1960,10* 1800,40 1680,30 1560,70*'),
          26,
          rows('1890,50,80 1760,66,64 1650,40,52').map(([x, y, r]) => [x, y, r] as const),
          4,
        );
      });
      within(pen, [...EDGE, [W + 80, H + 80, 1], [W + 80, -80, 1]], () => pen.drawImage(morning, 0, 0));
      brush(pen, EDGE, 22, paper, (share) => 0.5 + 0.5 * Math.abs(Math.sin(share * 9)));
    },
  },
  {
    name: 'words',
    draw: (pen) => {
      // Phones cut off the top of the picture, so the text begins lower.
      for (const [index, sign] of [...'十六年前'].entries())
        write(pen, sign, 980, 212 + index * 132, 128, seal, { edges: [[paper, 14]] });
    },
  },
  { name: 'sparks', draw: (pen) => flies(pen, 120, 19, EMBERS, 5.4, (x) => x < 800) },
  {
    name: 'petals',
    draw: (pen) =>
      flies(pen, 130, 23, [mix(cinnabar, paper, 0.4), mix(cinnabar, paper, 0.66), paper], 8, (x) => x > 740),
  },
];
