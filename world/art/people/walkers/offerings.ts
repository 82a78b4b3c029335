/** The black ox and the white horse that are offered to heaven when an oath is sworn. */
import { mix } from '../../../../src/engine/theme/mix';
import type { Pen } from '../../canvas';
import * as C from '../../places/paint/colors';
import { veil } from '../../places/paint/colors';
import { fill, oval, placed, stroke } from '../../places/paint/paths';
import { Sketch } from '../../places/paint/Sketch';
import { paintFigure } from '../battlers/drawing';
import { sideHorse } from '../battlers/horse';
import { wearOf } from '../battlers/wearOf';
import { looksOfHero } from '../officers';
import type { Prop } from './props';
import type { WalkStep } from './Walker';

const { gold, ink, mist, night, paper, paperDeep, seal } = C;

/** The ox. It looks to the right, or to the left when `size` is below 0. `step` moves its tail. */
export function blackOx(pen: Pen, x: number, y: number, size: number, step: WalkStep = 0): void {
  const hide = mix(ink, night, 0.4);
  fill(pen, oval(x, y, 120 * Math.abs(size), 13 * Math.abs(size)), veil(ink, 0.26));
  new Sketch(x, y, size, Math.abs(size))
    .part('-62,-40* -58,-22 -60,0* -44,0* -42,-22 -36,-40*', mix(hide, mist, 0.1))
    .part('24,-40* 28,-22 26,0* 42,0* 44,-22 48,-40*', mix(hide, mist, 0.1))
    .part(
      `-96,-88 ${-106 - step * 5},-60 ${-102 - step * 11},-28 ${-98 - step * 11},-28 ${-98 - step * 4},-58 -90,-78`,
      hide,
    )
    .part('-92,-96 -60,-108 -10,-104 30,-112 62,-104 78,-84 74,-52 44,-36 -20,-30 -72,-36 -94,-58', hide)
    .tone('-100,-52 -30,-40 40,-50 90,-60 90,-20* -100,-20*', mix(hide, ink, 0.45))
    .tone('-60,-104 -10,-100 30,-108 20,-98 -40,-94', mix(hide, mist, 0.22))
    .part('-94,-56* -88,-24 -92,0* -74,0* -72,-24 -58,-44*', hide)
    .tone('-96,-9* -70,-9* -70,4* -96,4*', mix(hide, mist, 0.4))
    .part('50,-50* 57,-24 55,0* 73,0* 74,-24 80,-54*', hide)
    .tone('50,-9* 78,-9* 78,4* 50,4*', mix(hide, mist, 0.4))
    .part('100,-112* 118,-124 122,-146 116,-164* 138,-148 138,-122 116,-106*', mix(paperDeep, gold, 0.2))
    .part('62,-112 84,-120 108,-116 126,-92 134,-72 122,-62 104,-68 84,-78 66,-80', hide)
    .tone('120,-84 140,-84 140,-56 112,-58', mix(hide, mist, 0.3))
    .part('84,-116 70,-122 62,-114 74,-108', hide)
    .part('90,-112* 82,-130 86,-150 96,-164* 100,-146 98,-128 102,-114*', mix(paperDeep, gold, 0.3))
    .draw(pen, { outer: 2.2 });
  for (const [dx, dy, r, tone] of [
    [106, -98, 4, paper],
    [107, -98, 2.2, ink],
    [124, -76, 2, ink],
  ] as const)
    fill(pen, oval(x + dx * size, y + dy * Math.abs(size), r * Math.abs(size)), tone);
  // A red ribbon marks it as an offering.
  placed(pen, x, y, size, () => {
    fill(pen, '58,-112* 74,-118* 78,-66* 60,-62*', seal);
    fill(pen, oval(68, -62, 12), seal);
    stroke(pen, oval(68, -62, 12), ink, 2);
  });
}

export function whiteHorse(pen: Pen, x: number, y: number, size: number): void {
  fill(pen, oval(x, y + 3, 84 * Math.abs(size), 11 * Math.abs(size)), veil(ink, 0.26));
  const { colors } = wearOf(looksOfHero('刘备'));
  placed(pen, x, y, size, () => paintFigure(pen, sideHorse('white', colors, 'stand'), 1.8));
}

export const offerings = {
  $blackOx: {
    cell: { width: 180, height: 124 },
    ground: 12,
    kinds: [(pen, _view, step) => blackOx(pen, 0, 0, 0.6, step)],
  },
  $whiteHorse: {
    cell: { width: 180, height: 150 },
    ground: 12,
    kinds: [(pen, _view, step) => whiteHorse(pen, 0, -Math.abs(step), -0.66)],
  },
} satisfies Record<string, Prop>;
