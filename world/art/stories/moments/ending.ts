/** 第一卷·终: the way home in the moonlight. */
import { drawing, write } from '../../canvas';
import { wearOf } from '../../people/battlers/wearOf';
import { looksOfHero } from '../../people/officers';
import { chances } from '../../places/paint/chance';
import * as C from '../../places/paint/colors';
import { mix, veil } from '../../places/paint/colors';
import { block, fill, line, oval, type Point, points, stroke, within } from '../../places/paint/paths';
import { Sketch } from '../../places/paint/Sketch';
import { mountains } from '../../places/things/landmarks';
import { blossomTree } from '../../places/things/trees';

import { bands, bough, flies, glow, H, hero, type Layer, NONE, onFoot, rows, W } from './brushes';

const { paper, paperLine, ink, gold, goldLight, night, mist, orange, cinnabar, azure, wood } = C;

const MOON = { x: 1350, y: 262, radius: 142 };
const FAR_BANK = 520;

export const ending: readonly Layer[] = [
  {
    name: 'night',
    draw: (pen) => {
      bands(
        pen,
        0,
        FAR_BANK,
        [mix(night, ink, 0.5), mix(night, ink, 0.1), mix(night, azure, 0.3), mix(azure, mix(mist, orange, 0.3), 0.45)],
        { count: 13, wave: 46, seed: 12 },
      );
      const next = chances(6);
      for (let star = 0; star < 70; star++)
        fill(pen, oval(next() * W, next() ** 1.3 * 360, 1.2 + next() * 1.8), veil(paper, 0.3 + 0.5 * next()));
      const { x, y, radius } = MOON;
      glow(pen, x, y, 560, mix(goldLight, paper, 0.4), 0.5);
      fill(pen, oval(x, y, radius), mix(paper, goldLight, 0.28));
      for (const [dx, dy, r] of rows('42,-34,22 -36,30,32 22,58,14 -52,-40,12'))
        fill(pen, oval(x + dx, y + dy, r, r * 0.8), veil(paperLine, 0.42));
      const range = drawing(W, H, (own) => {
        mountains(own, {
          x: 1560,
          y: FAR_BANK + 8,
          width: 900,
          height: 150,
          seed: 5,
          isDeep: true,
          color: mix(night, mist, 0.35),
        });
        mountains(own, {
          x: 420,
          y: FAR_BANK + 8,
          width: 1100,
          height: 120,
          seed: 8,
          isDeep: true,
          color: mix(night, mist, 0.35),
        });
        own.globalCompositeOperation = 'source-atop';
        own.fillStyle = veil(mix(night, azure, 0.4), 0.55);
        own.fillRect(0, 0, W, H);
      });
      pen.drawImage(range, 0, 0);
      glow(pen, 960, FAR_BANK, 1300, mix(mist, azure, 0.3), 0.6, 0.07);
    },
  },
  {
    name: 'river',
    draw: (pen) => {
      bands(pen, FAR_BANK, H, [mix(azure, mix(mist, night, 0.5), 0.5), mix(night, azure, 0.3), mix(night, ink, 0.35)], {
        count: 12,
        wave: 24,
        seed: 15,
      });
      const next = chances(31);
      for (let wave = 0; wave < 170; wave++) {
        const down = next() ** 1.3;
        const [x, y, wide] = [next() * W, FAR_BANK + 14 + down * 520, 24 + 80 * down];
        line(
          pen,
          `M${x},${y}q${wide / 4},-5 ${wide / 2},0t${wide / 2},0`,
          veil(mist, 0.1 + 0.25 * next()),
          1.8 + 2 * down,
        );
      }
      // The moon's reflection on the water: narrow at the far bank, wide in front.
      for (let step = 0; step < 84; step++) {
        const down = step / 84;
        const y = FAR_BANK + 6 + down * 430;
        for (let part = 0; part < 3; part++) {
          const half = 26 + 190 * down;
          const wide = (20 + 100 * down) * (0.5 + next());
          line(
            pen,
            `M${MOON.x - 330 * down ** 1.5 + (next() - 0.5) * 2 * half - wide / 2},${y}h${wide}`,
            veil(mix(goldLight, paper, 0.35), 0.78 - 0.4 * down),
            2.4 + 2.6 * down,
          );
        }
      }
    },
  },
  {
    name: 'boat',
    draw: (pen) => {
      const [x, y, size] = [1210, 640, 2.5];
      fill(pen, oval(x, y + 24, 260, 20), veil(ink, 0.42));
      const timber = mix(wood, ink, 0.2);
      // Four people in the boat.
      for (const [name, dx, stance] of [
        ['关羽', -122, {}],
        ['刘备', -56, {}],
        ['张飞', 14, {}],
        ['明月', 96, {}],
      ] as const)
        hero(pen, name, x + dx, y - 10, 0.78, {
          ...stance,
          wear: { ...onFoot, arm: name === '关羽' || name === '张飞' ? wearOf(looksOfHero(name)).arm : 'none' },
          shadow: NONE,
        });
      new Sketch(x, y, size)
        .part('-96,-22* -70,-8 -20,-3 40,-3 76,-9 104,-26* 84,6 50,13 -40,13 -78,6', timber)
        .tone('-110,2 0,6 110,0 110,24* -110,24*', mix(timber, ink, 0.4))
        .crease('-88,-14 -40,0 40,1 94,-17', mix(timber, gold, 0.5), 1.8)
        .draw(pen, { outer: 1.5 });
      line(pen, `M${x + 214},${y - 30}V${y - 150}`, ink, 8);
      line(pen, `M${x + 214},${y - 30}V${y - 150}`, timber, 4);
      glow(pen, x + 214, y - 130, 130, orange, 0.7);
      new Sketch(x + 214, y - 152, 1)
        .part('-15,8* 15,8* 18,22 15,38* -15,38* -18,22', cinnabar)
        .part(block(-11, 2, 22, 7, 2), gold)
        .part(block(-11, 38, 22, 6, 2), gold)
        .tone(oval(0, 22, 7, 10), goldLight)
        .draw(pen, { outer: 2 });
      for (const turn of [0, 1, 2])
        line(
          pen,
          `M${x - 250 - turn * 36},${y + 30 + turn * 8}q60,${10 + turn * 3} 150,8`,
          veil(paper, 0.5 - turn * 0.12),
          3,
        );
    },
  },
  {
    name: 'way back',
    draw: (pen) => {
      // The bank behind them, with the orchard and one light.
      const bank: Point[] = points('-40,600* 140,590 300,606 410,640 480,686 420,730 280,800 -40,850*');
      fill(pen, bank, mix(C.grassDark, night, 0.62));
      within(pen, bank, () =>
        fill(pen, points('-40,760* 160,748 330,720 500,690* 500,900* -40,900*'), mix(C.grassDark, night, 0.8)),
      );
      stroke(pen, bank, ink, 5);
      for (const [x, y, size, seed] of rows('70,616,1.7,3 240,622,1.5,5 360,650,1.6,8 120,716,2.3,2 300,724,1.9,6'))
        blossomTree(pen, x, y, size, seed, mix(cinnabar, night, 0.32));
      glow(pen, 250, 664, 210, orange, 0.4, 0.7);
      bough(
        pen,
        points('-60,20 80,70 260,74 420,50'),
        34,
        rows('20,16,96 140,40,82 250,60,64 344,56,50 420,44,34'),
        6,
        0.22,
      );
    },
  },
  {
    name: 'title',
    draw: (pen) => {
      const tone = mix(goldLight, paper, 0.45);
      for (const [word, x] of [
        ['第一卷', 640],
        ['终', 1040],
      ] as const)
        write(pen, word, x, 214, 164, tone, { edges: [[veil(ink, 0.5), 12]] });
      fill(pen, oval(930, 214, 15), tone);
      write(pen, '江上明月，照见来时路。', 760, 346, 52, paper, { face: 'hand', edges: [[veil(ink, 0.55), 9]] });
    },
  },
  {
    name: 'petals',
    draw: (pen) =>
      flies(pen, 46, 25, [mix(cinnabar, paper, 0.5), mix(cinnabar, paper, 0.3)], 8, (x, y) => y > 380 || x < 420),
  },
];
