/** The years between the death of 张角 and the days in 新野: three pictures on a scroll, one after the other. */
import { Path2D } from '@napi-rs/canvas';
import { drawing, type Pen, write } from '../../canvas';
import { looksOfHero } from '../../people/officers';
import { bustPicture } from '../../people/portraits/pictures';
import { chances } from '../../places/paint/chance';
import * as C from '../../places/paint/colors';
import { mix, veil } from '../../places/paint/colors';
import { block, brush, fill, line, oval, placed, points, stroke, within } from '../../places/paint/paths';
import { Sketch } from '../../places/paint/Sketch';
import { boxed } from '../../places/paint/things';
import { standard, tent } from '../../places/things/camp';
import { haystack } from '../../places/things/farm';
import { mountains } from '../../places/things/landmarks';
import { cityGate, townWall } from '../../places/things/walls';

import { arch, burns, glow, H, hedge, hero, type Layer, onFoot, rows, smoke, W } from './brushes';

const {
  paper,
  paperDeep,
  paperLine,
  ink,
  inkSoft,
  gold,
  goldLight,
  night,
  mist,
  jade,
  seal,
  lacquer,
  lacquerLight,
  orange,
  ember,
  cinnabar,
} = C;

const SHEET = { x: 150, y: 62, width: 1560, height: 690 };
const PANEL = { width: 478, height: 440 };

/** Draws a small picture, a little pale, in a frame with hollow corners. */
function framed(pen: Pen, x: number, y: number, draw: (pen: Pen) => void): void {
  const { width, height } = PANEL;
  const frame = (inset: number, hollow: number) => {
    const [a, b, c, d] = [inset, inset + hollow, width - inset - hollow, width - inset];
    const [e, f] = [height - inset - hollow, height - inset];
    return new Path2D(
      `M${b},${a}H${c}A${hollow},${hollow} 0 0 0 ${d},${b}V${e}A${hollow},${hollow} 0 0 0 ${c},${f}H${b}A${hollow},${hollow} 0 0 0 ${a},${e}V${b}A${hollow},${hollow} 0 0 0 ${b},${a}Z`,
    );
  };
  const picture = drawing(width, height, draw);
  placed(pen, x, y, 1, () => {
    within(pen, frame(0, 30), () => {
      pen.drawImage(picture, 0, 0);
      fill(pen, block(0, 0, width, height), veil(mix(paper, paperDeep, 0.5), 0.12));
    });
    stroke(pen, frame(0, 30), ink, 5);
    stroke(pen, frame(8, 30), mix(gold, goldLight, 0.4), 2.4);
  });
}
const air = (pen: Pen, ...colors: string[]) => {
  const light = pen.createLinearGradient(0, 0, 0, PANEL.height * 0.7);
  colors.forEach((color, index) => light.addColorStop(index / (colors.length - 1), color));
  pen.fillStyle = light;
  pen.fillRect(0, 0, PANEL.width, PANEL.height);
};

/** Draws 董卓 before the burning capital. */
function tyrant(pen: Pen): void {
  air(pen, mix(seal, lacquer, 0.4), mix(ember, seal, 0.4), mix(gold, paper, 0.5));
  smoke(pen, 330, 190, 46, 190, 60, mix(ink, lacquer, 0.4), 0.5, 5);
  placed(pen, 352, 330, 0.94, () => cityGate(pen, 0, 0, '洛阳'));
  townWall(pen, -20, 190, 330, 90, 2);
  burns(pen, hedge(200, 222, 470, 214, 92, 4, 0.5));
  burns(pen, hedge(-10, 262, 180, 262, 70, 6, 0.5));
  fill(pen, block(0, 326, 480, 120), mix(C.road, ink, 0.25));
  const bust = bustPicture(looksOfHero('董卓'));
  pen.drawImage(bust, -34, 62, 408, 381);
  burns(pen, hedge(330, 446, 500, 440, 104, 12, 0.5));
  burns(pen, hedge(-20, 452, 90, 452, 70, 14, 0.5));
}
/** Draws the three brothers and 明月 against 吕布. */
function gateOfTigers(pen: Pen): void {
  air(pen, mix(mist, paper, 0.3), mix(paper, goldLight, 0.3), paper);
  mountains(pen, { x: 60, y: 262, width: 260, height: 200, seed: 4, color: mix(jade, mist, 0.3) });
  mountains(pen, { x: 430, y: 262, width: 260, height: 210, seed: 7, color: mix(jade, mist, 0.3) });
  placed(pen, 240, 292, 0.9, () => {
    townWall(pen, -330, 330, 0, 100, 3);
    cityGate(pen, 0, 0, '虎牢关');
  });
  fill(pen, block(0, 290, 480, 160), mix(C.road, paper, 0.2));
  fill(pen, '0,296* 480,292* 480,318 240,312 0,322', veil(lacquerLight, 0.2));
  hero(pen, '吕布', 352, 398, -0.94, { moment: 'attack', wear: { horse: 'red' } });
  hero(pen, '刘备', 62, 356, 0.66, { moment: 'ready', wear: onFoot });
  hero(pen, '明月', 134, 362, 0.66, { moment: 'attack', wear: onFoot });
  hero(pen, '关羽', 70, 418, 0.78, { moment: 'attack', wear: onFoot });
  hero(pen, '张飞', 172, 426, 0.78, { moment: 'attack', wear: onFoot });
}
/** Draws 曹操, who rides away from the burning grain of 袁绍. */
function granary(pen: Pen): void {
  air(pen, mix(night, ink, 0.3), mix(night, seal, 0.4), mix(ember, gold, 0.4));
  smoke(pen, 330, 200, 50, 200, -70, mix(ink, night, 0.3), 0.5, 8);
  fill(pen, points('-20,268* 120,250 300,262 500,246* 500,460* -20,460*'), mix(C.wood, C.straw, 0.3));
  for (const [x, size] of rows('250,0.86 420,0.9')) tent(pen, x, 296, '群', size);
  burns(pen, hedge(180, 290, 490, 290, 104, 5, 0.6));
  for (const [x, y, size] of rows('306,316,1.05 398,326,1.2')) placed(pen, x, y, size, () => haystack(pen, 0, 0));
  burns(pen, hedge(290, 324, 470, 330, 40, 9, 0.6));
  standard(pen, 36, 330, '魏', 1.04, 1, '曹');
  hero(pen, '曹操', 172, 416, 0.98, { moment: 'ready', wear: { horse: 'black', cape: 'short' } });
}

const PICTURES = [
  ['董卓乱京', '中平六年', tyrant],
  ['虎牢关前', '初平元年', gateOfTigers],
  ['官渡烽烟', '建安五年', granary],
] as const;

function rod(pen: Pen, x: number, thick: number): void {
  const { y, height } = SHEET;
  pen.save();
  Object.assign(pen, { shadowColor: veil(ink, 0.6), shadowBlur: 30, shadowOffsetX: 8, shadowOffsetY: 12 });
  fill(pen, block(x - thick / 2, y - 14, thick, height + 28, 10), ink);
  pen.restore();
  const round = pen.createLinearGradient(x - thick / 2, 0, x + thick / 2, 0);
  for (const [at, tone] of [
    [0, mix(paperDeep, ink, 0.35)],
    [0.3, paper],
    [0.55, paperDeep],
    [1, mix(paperDeep, ink, 0.5)],
  ] as const)
    round.addColorStop(at, tone);
  pen.fillStyle = round;
  pen.fillRect(x - thick / 2 + 3, y - 10, thick - 6, height + 20);
  for (const top of [y - 52, y + height + 6]) {
    boxed(pen, x - 17, top, 34, 46, lacquer, 3, 7);
    boxed(pen, x - 21, top + (top < y ? 0 : 32), 42, 14, gold, 2.6, 5);
  }
}

export const years: readonly Layer[] = [
  {
    name: 'table',
    draw: (pen) => {
      fill(pen, block(0, 0, W, H), mix(lacquerLight, ink, 0.28));
      for (let plank = 0; plank < 7; plank++) {
        const y = plank * 160 + 40;
        fill(pen, block(0, y, W, 4), veil(ink, 0.4));
        for (let grain = 0; grain < 5; grain++)
          line(
            pen,
            `M0,${y + 24 + grain * 26}C500,${y + 10 + grain * 28} 1200,${y + 44 + grain * 22} 1920,${y + 20 + grain * 27}`,
            veil(ink, 0.14),
            3,
          );
      }
      glow(pen, 960, 420, 1150, orange, 0.36, 0.8);
      const dark = pen.createRadialGradient(960, 420, 500, 960, 420, 1250);
      dark.addColorStop(0, veil(ink, 0));
      dark.addColorStop(1, veil(ink, 0.78));
      pen.fillStyle = dark;
      pen.fillRect(0, 0, W, H);
    },
  },
  {
    name: 'sheet',
    draw: (pen) => {
      const { x, y, width, height } = SHEET;
      pen.save();
      Object.assign(pen, { shadowColor: veil(ink, 0.6), shadowBlur: 40, shadowOffsetY: 16 });
      fill(pen, block(x, y, width, height), paper);
      pen.restore();
      for (const [top, deep] of [
        [y, 32],
        [y + height - 32, 32],
      ] as const) {
        fill(pen, block(x, top, width, deep), mix(jade, night, 0.4));
        fill(pen, block(x, top === y ? top + deep : top - 4, width, 4), gold);
        for (let cloudlet = 0; cloudlet < width / 60; cloudlet++) {
          const cx = x + 30 + cloudlet * 60;
          line(pen, `M${cx - 14},${top + 20}q4,-10 14,-9q10,1 8,9q-3,5 -8,1`, veil(goldLight, 0.5), 2.2);
        }
      }
      const next = chances(3);
      for (let fibre = 0; fibre < 90; fibre++) {
        const [fx, fy] = [x + next() * (width - 60), y + 40 + next() * (height - 84)];
        line(
          pen,
          `M${fx},${fy}q${10 + next() * 20},${(next() - 0.5) * 14} ${24 + next() * 20},${(next() - 0.5) * 12}`,
          veil(paperLine, 0.4),
          1.4,
        );
      }
      const ground = y + 644;
      const way = points(`170,${ground + 6} 500,${ground + 1} 900,${ground + 8} 1300,${ground + 2} 1690,${ground + 6}`);
      brush(pen, way, 7, veil(inkSoft, 0.7), (share) => 0.4 + 0.6 * arch((share * 3) % 1));
    },
  },
  { name: 'left rod', draw: (pen) => rod(pen, SHEET.x, 46) },
  { name: 'right rod', draw: (pen) => rod(pen, SHEET.x + SHEET.width + 20, 96) },
  {
    name: 'desk',
    draw: (pen) => {
      // Ink stone and brush, and an old letter.
      placed(pen, 250, 930, 1, () => {
        fill(pen, oval(0, 58, 150, 20), veil(ink, 0.4));
        new Sketch()
          .part(block(-120, -30, 196, 90, 16), mix(ink, night, 0.35))
          .part(oval(-22, 14, 74, 28), mix(ink, night, 0.1))
          .tone(oval(-34, 6, 40, 10), mix(night, mist, 0.3))
          .draw(pen, { outer: 3 });
        pen.rotate(-0.5);
        new Sketch(60, 30)
          .part(block(-20, -9, 230, 17, 8), mix(C.straw, lacquerLight, 0.2))
          .part('-20,-13* -20,13* -58,8 -92,0* -58,-8', mix(paper, ink, 0.72))
          .part(block(-24, -13, 18, 26, 4), seal)
          .draw(pen, { outer: 2.6 });
      });
      placed(pen, 1650, 920, 1, () => {
        pen.rotate(0.09);
        fill(pen, block(-176, -74, 360, 176, 4), veil(ink, 0.4));
        boxed(pen, -180, -88, 360, 176, mix(paper, paperDeep, 0.4), 3.4, 4);
        fill(pen, block(-44, -86, 88, 172), mix(cinnabar, paper, 0.22));
        stroke(pen, block(-44, -86, 88, 172), mix(seal, ink, 0.3), 2.4);
        pen.rotate(Math.PI / 2);
        write(pen, '四弟亲启', 0, 0, 40, paper);
        pen.rotate(-Math.PI / 2);
        for (const side of [-1, 1])
          line(pen, `M${side * 176},-84L${side * 60},0L${side * 176},84`, veil(lacquerLight, 0.4), 2.4);
      });
    },
  },
  ...PICTURES.map(
    ([name, year, draw], index): Layer => ({
      name: `picture${index + 1}`,
      draw: (pen) => {
        const x = SHEET.x + 42 + index * 500;
        framed(pen, x, SHEET.y + 50, draw);
        write(pen, year, x + 40, SHEET.y + 526, 34, inkSoft, { face: 'hand', align: 'left' });
        write(pen, name, x + PANEL.width - 36, SHEET.y + 526, 58, seal, { align: 'right' });
      },
    }),
  ),
  {
    name: 'brothers',
    draw: (pen) => {
      for (const [place, name] of ['明月', '张飞', '关羽', '刘备'].entries())
        hero(pen, name, 1250 + place * 80, SHEET.y + 646, 0.4, { moment: 'walk', wear: onFoot });
    },
  },
];
