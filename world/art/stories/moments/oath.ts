/** 桃园结义: four people kneel before the altar, and the sun rises behind it. */
import { type Pen, write } from '../../canvas';
import { paintFigure } from '../../people/battlers/drawing';
import { armParts } from '../../people/battlers/weapons';
import { wearOf } from '../../people/battlers/wearOf';
import { looksOfHero } from '../../people/officers';
import { blackOx, whiteHorse } from '../../people/walkers/offerings';
import { chances } from '../../places/paint/chance';
import * as C from '../../places/paint/colors';
import { mix, veil } from '../../places/paint/colors';
import { block, fill, line, oval, placed, points, stroke } from '../../places/paint/paths';
import { Sketch } from '../../places/paint/Sketch';
import { boxed } from '../../places/paint/things';
import { mountains } from '../../places/things/landmarks';
import { cloud } from '../../places/things/sky';
import { blossomTree } from '../../places/things/trees';
import { jar } from '../../places/things/yard';

import { bands, below, blossoms, bough, flies, glow, hero, type Layer, prays, rows, slip, thread, W } from './brushes';

const { paper, ink, inkSoft, gold, goldLight, mist, jade, seal, lacquerLight, orange, cinnabar } = C;

const MORNING = [
  mix(paper, goldLight, 0.35),
  mix(goldLight, paper, 0.5),
  mix(mix(orange, paper, 0.66), goldLight, 0.3),
];

/** Paints the altar: a stone table with cloth, censer, fruit, and a cup for each of the four. */
function altar(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x, y + 2, 250, 22), veil(ink, 0.3));
  boxed(pen, x - 176, y - 128, 352, 128, mix(C.stone, ink, 0.08), 3.4, 4);
  fill(pen, block(x - 174, y - 40, 348, 38), veil(ink, 0.18));
  boxed(pen, x - 204, y - 158, 408, 34, mix(C.stone, paper, 0.25), 3.4, 5);
  // The cloth over the middle of the table.
  new Sketch(x, y)
    .part('-92,-158* 92,-158* 92,-56* 46,-48 0,-58 -46,-48 -92,-56*', seal)
    .crease('-80,-66 -40,-60 0,-70 40,-60 80,-66', goldLight, 4)
    .crease('-80,-152* 80,-152*', gold, 3)
    .draw(pen, { outer: 2.6 });
  write(pen, '义', x, y - 108, 66, goldLight);
  const bronze = mix(gold, inkSoft, 0.4);
  placed(pen, x, y - 158, 1.7, () => {
    new Sketch()
      .part('-24,2* -20,-18* -12,-18* -14,2*', bronze)
      .part('24,2* 20,-18* 12,-18* 14,2*', mix(bronze, ink, 0.2))
      .part('-32,-46* -30,-24 -16,-14 16,-14 30,-24 32,-46*', bronze)
      .tone(block(8, -50, 30, 40), mix(bronze, ink, 0.26))
      .part(block(-35, -50, 70, 8, 3), mix(bronze, gold, 0.4))
      .part('-30,-50 -34,-66 -24,-64 -22,-50', bronze)
      .part('30,-50 34,-66 24,-64 22,-50', bronze)
      .rod('-9,-50 -10,-92', cinnabar, 2.4)
      .rod('0,-50 0,-100', cinnabar, 2.4)
      .rod('9,-50 10,-92', cinnabar, 2.4)
      .draw(pen, { outer: 1.6 });
    for (const [dx, dy] of rows('-10,-92 0,-100 10,-92')) fill(pen, oval(dx, dy, 2.6), goldLight);
  });
  for (const side of [-1, 1]) {
    for (const [dx, dy] of rows('98,12 122,12 110,30')) {
      const [px, py] = [x + side * dx, y - 156 - dy];
      fill(pen, oval(px, py, 15, 14), ink);
      fill(pen, oval(px, py, 12.6, 11.6), mix(cinnabar, paper, 0.45));
      fill(pen, oval(px - 3, py - 4, 5, 4), mix(cinnabar, paper, 0.75));
    }
    for (const dx of [156, 184])
      new Sketch(x + side * dx, y - 158)
        .part('-12,-20* 12,-20* 8,-2 0,0 -8,-2', mix(paper, mist, 0.4))
        .part(oval(0, -20, 12, 4), mix(seal, ink, 0.2))
        .draw(pen, { outer: 2 });
  }
}

const LIFT = 62;
const lifted = (draw: (pen: Pen) => void) => (pen: Pen) => placed(pen, 0, -LIFT, 1, () => draw(pen));

export const oath: readonly Layer[] = [
  {
    name: 'far',
    draw: (pen) => {
      bands(pen, 0, 640, MORNING, { seed: 3 });
      for (const [radius, share] of rows('344,0.28 276,0.5'))
        fill(pen, oval(960, 340, radius), veil(mix(goldLight, paper, 0.5), share));
      fill(pen, oval(960, 340, 214), mix(cinnabar, mix(orange, paper, 0.4), 0.5));
      fill(pen, oval(960, 340, 200), mix(cinnabar, mix(orange, paper, 0.4), 0.64));
      pen.save();
      pen.globalAlpha = 0.62;
      mountains(pen, { x: 300, y: 590, width: 900, height: 230, seed: 6, isDeep: true, color: mix(jade, mist, 0.45) });
      mountains(pen, { x: 1640, y: 590, width: 900, height: 250, seed: 9, isDeep: true, color: mix(jade, mist, 0.45) });
      pen.restore();
      glow(pen, 960, 590, 1300, mix(paper, goldLight, 0.4), 1, 0.17);
      cloud(pen, 1500, 250, 1.3, -1);
    },
  },
  {
    name: 'orchard',
    draw: lifted((pen) => {
      fill(pen, below(points('-40,612 400,592 960,606 1500,590 1960,610')), mix(C.grassLight, goldLight, 0.24));
      for (const [x, y, size, seed] of rows(
        '90,640,1.5,1 300,628,1.25,2 470,622,1.1,3 640,616,0.95,5 1290,616,0.95,6 1450,622,1.1,7 1630,628,1.25,8 1840,640,1.5,9',
      ))
        blossomTree(pen, x, y, size, seed, seed % 4 === 3 ? mix(paper, cinnabar, 0.25) : cinnabar);
      glow(pen, 960, 610, 1100, mix(paper, goldLight, 0.5), 0.75, 0.14);
      fill(pen, below(points('-40,690 500,660 960,652 1420,660 1960,690')), C.grass);
      fill(pen, below(points('-40,800 500,770 960,752 1420,770 1960,800')), mix(C.grass, C.grassDark, 0.6));
      fill(pen, oval(960, 776, 820, 76), mix(C.grass, C.roadLight, 0.5));
      const next = chances(11);
      for (let tuft = 0; tuft < 130; tuft++) {
        const [x, y] = [next() * W, 670 + next() * 240];
        line(
          pen,
          `M${x - 7},${y - 11}L${x - 2},${y}M${x},${y - 15}V${y}M${x + 7},${y - 11}L${x + 2},${y}`,
          veil(mix(jade, ink, 0.2), 0.5),
          2.4,
        );
      }
      for (let fallen = 0; fallen < 260; fallen++)
        fill(pen, oval(next() * W, 660 + next() * 280, 5.4, 3, next() * 3), mix(cinnabar, paper, 0.5 + 0.3 * next()));
    }),
  },
  {
    name: 'brothers',
    draw: lifted((pen) => {
      whiteHorse(pen, 186, 716, 1.4);
      blackOx(pen, 1752, 716, -1.25);
      altar(pen, 960, 742);
      // The long weapons, which lean behind the four.
      for (const [arm, x, lean, name] of [
        ['glaive', 386, -3, '关羽'],
        ['snake', 1534, 3, '张飞'],
      ] as const)
        placed(pen, x, 600, 2, () => {
          pen.rotate((lean * Math.PI) / 180);
          paintFigure(
            pen,
            armParts(arm, { colors: wearOf(looksOfHero(name)).colors, both: false, string: null } as never),
            1.8,
          );
        });
      const mats = rows('500,812 716,800 1204,800 1420,812');
      for (const [x, y] of mats) {
        fill(pen, oval(x, y + 6, 118, 22), ink);
        fill(pen, oval(x, y + 3, 115, 20), mix(C.straw, paper, 0.2));
        stroke(pen, oval(x, y + 3, 92, 14), mix(C.straw, lacquerLight, 0.4), 2.4);
      }
      hero(pen, '关羽', 500, 804, 1.9, { ...prays, wear: { ...prays.wear, armour: 'vest' } });
      hero(pen, '刘备', 716, 792, 1.9, { ...prays, wear: { ...prays.wear, armour: 'vest' } });
      hero(pen, '明月', 1204, 792, -1.9, prays);
      hero(pen, '张飞', 1420, 804, -1.9, prays);
    }),
  },
  {
    name: 'incense',
    draw: lifted((pen) => {
      for (const [x, height, turn, side] of rows('943,176,0.4,-1 960,236,1.2,1 977,130,0,1'))
        thread(pen, x, 424, height, turn, side, mix(paper, '#ffffff', 0.4), 11);
    }),
  },
  {
    name: 'wine',
    draw: (pen) => {
      fill(pen, below(points('-40,940 260,962 700,1030 1240,1034 1660,966 1960,936')), mix(C.grassDark, ink, 0.22));
      for (const [x, y, size] of rows('196,986,3 96,1024,3.8')) jar(pen, x, y, size);
      blossoms(pen, rows('1900,1060,120 1770,1084,92 1664,1104,64'), 15, mix(paper, cinnabar, 0.3));
    },
  },
  {
    name: 'boughs',
    draw: (pen) => {
      bough(
        pen,
        points('-60,330 90,210 260,120 470,84 640,110'),
        44,
        rows(
          '20,60,110 150,30,120 300,20,110 430,46,88 60,190,90 190,140,84 545,92,62 640,112,40 -10,310,74 360,110,54',
        ),
        4,
      );
      bough(
        pen,
        points('1980,330 1830,210 1660,120 1450,84 1280,110'),
        44,
        rows(
          '1900,60,110 1770,30,120 1620,20,110 1490,46,88 1860,190,90 1730,140,84 1375,92,62 1280,112,40 1930,310,74 1560,110,54',
        ),
        8,
      );
      slip(pen, 640, 152, '桃园结义', 40);
    },
  },
  {
    name: 'petals',
    draw: (pen) =>
      flies(
        pen,
        120,
        5,
        [mix(cinnabar, paper, 0.5), mix(cinnabar, paper, 0.72), mix(cinnabar, paper, 0.34)],
        9,
        (x, y) => [530, 745, 960, 1175, 1390].every((head) => Math.hypot(x - head, (y - 560) * 0.6) > 104),
      ),
  },
  { name: 'light', blend: 'screen', draw: (pen) => glow(pen, 960, 330, 900, goldLight, 0.26) },
];
