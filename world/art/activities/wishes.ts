/**
 * Small pictures beside the rewards of activities. Each shows what the player must do: heaps of ingots for recharges,
 * the moon for days, wares and grain for spending. The picture grows with the amount.
 */
import type { Pen } from '../canvas';
import { drawEmblem, type Emblem, emblem } from '../emblems/emblem';
import { lantern, lots, wine } from '../icons/forms';
import { disc, paint, path, rect } from '../interface/shapes';
import { at } from '../people/portraits/marks';
import { chanceAt } from '../places/paint/chance';
import {
  azure,
  gold,
  goldLight,
  ink,
  jade,
  lacquer,
  mist,
  mix,
  night,
  orange,
  paper,
  seal,
  violet,
} from '../places/paint/colors';
import { fill, oval, placed, within } from '../places/paint/paths';
import { mountains, pagoda } from '../places/things/landmarks';
import { heaps } from '../treasury/ingots';
import { paintMarks, rays } from '../treasury/paint';

export const WISH = { width: 322, height: 178 };
export const STEPS = 6;
const [WIDTH, HEIGHT] = [WISH.width, WISH.height];
const OUTLINE = `M2,2H297L${WIDTH - 2},${HEIGHT / 2}L297,${HEIGHT - 2}H2Z`;
const EDGE = `M6,6H295L${WIDTH - 8},${HEIGHT / 2}L295,${HEIGHT - 6}H6Z`;
const TITLE = 46;
const FLOOR = 142;
const FOOT = { x: 228, y: 154 };

interface Kind {
  colors: readonly [dark: string, light: string];
  draw(pen: Pen, step: number): void;
}

const SIZES = [0.6, 0.6, 0.52, 0.46, 0.44, 0.37];

/** A picture of something that stands on a floor, with rays behind it. */
const standing = (draw: (pen: Pen, step: number) => void, dark: string, light: string): Kind => ({
  colors: [dark, light],
  draw(pen, step) {
    paint(pen, [
      path(rays(FOOT.x, 98, 300, 16), { fill: light, alpha: 0.3 }),
      disc(FOOT.x, 98, 64, { fill: light, alpha: 0.6 }),
      rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, 0, { fill: mix(dark, ink, 0.3) }),
      rect(0, FLOOR, WIDTH, 2, 0, { fill: gold }),
    ]);
    fill(pen, oval(FOOT.x, FOOT.y + 1, 52, 6), mix(dark, ink, 0.6));
    draw(pen, step);
  },
});

const heap = (pen: Pen, step: number) => paintMarks(pen, at([FOOT.x, FOOT.y, SIZES[step]!], ...heaps[step]!));

/** Draws another thing at each step. */
const goods =
  (...things: readonly Emblem[]) =>
  (pen: Pen, step: number) => {
    const size = 84 + step * 3;
    drawEmblem(pen, things[step]!, FOOT.x - size / 2, FOOT.y + 4 - size, size);
  };

/** The moon over a pagoda. It grows with each step until it is full. */
const nights: Kind = {
  colors: [mix(night, ink, 0.3), mix(night, azure, 0.4)],
  draw(pen, step) {
    const [x, y, radius] = [160, 102, 44];
    const share = 0.2 + (0.8 * step) / (STEPS - 1);
    const inner = (1 - 2 * share) * radius;
    const edge = `A${Math.max(0.1, Math.abs(inner))},${radius} 0 0 ${inner > 0 ? 0 : 1}`;
    for (let star = 0; star < 16; star++) {
      const [left, top] = [chanceAt(star, 1) * WIDTH, 54 + chanceAt(star, 2) * 70];
      fill(pen, oval(left, top, 1.4 + chanceAt(star, 3)), mix(paper, night, 0.2));
    }
    fill(pen, oval(x, y, radius + 12), mix(night, goldLight, 0.16));
    fill(pen, oval(x, y, radius), mix(night, mist, 0.2));
    fill(pen, `M${x},${y - radius}A${radius},${radius} 0 0 1 ${x},${y + radius}${edge} ${x},${y - radius}Z`, goldLight);
    mountains(pen, { x: 140, y: 186, width: 420, height: 40, seed: 4, isDeep: true, color: mix(night, mist, 0.12) });
    placed(pen, 256, 174, 0.4, () => pagoda(pen, 0, 0));
  },
};

/** Pictures by the type of the activity. */
export const wishes: Readonly<Record<string, Kind>> = {
  payRMB: standing(heap, mix(seal, lacquer, 0.5), mix(seal, gold, 0.42)),
  danchong: standing(heap, mix(jade, ink, 0.62), mix(jade, gold, 0.2)),
  everyDayRMBRewards: nights,
  favorRMB: standing(
    goods(
      emblem(['swap-bag', 'green']),
      emblem(['swap-bag', 'blue']),
      emblem(['present', 'jade']),
      emblem(['present', 'purple']),
      emblem(['locked-chest', 'wood']),
      emblem(['open-treasure-chest', 'gold']),
    ),
    mix(azure, ink, 0.6),
    mix(azure, mist, 0.2),
  ),
  consumeYuanbaoActivity: standing(
    goods(
      emblem(['rolled-cloth', 'red']),
      emblem(['firework-rocket', 'flame']),
      emblem(['porcelain-vase', 'ice']),
      emblem(['kimono', 'rose']),
      emblem(['emerald-necklace', 'jade']),
      emblem(['open-treasure-chest', 'gold']),
    ),
    mix(violet, ink, 0.62),
    mix(violet, seal, 0.32),
  ),
  consumeFoodActivity: standing(
    goods(
      emblem(['dumpling-bao', 'paper']),
      emblem(...wine('酒')),
      emblem(['basket', 'hemp']),
      emblem(['round-straw-bale', 'goldLight']),
      emblem(['wheelbarrow', 'wood']),
      emblem(['granary', 'clay']),
    ),
    mix(gold, ink, 0.68),
    mix(gold, orange, 0.32),
  ),
  growGift: standing(
    goods(
      emblem(['leather-vest', 'wood']),
      emblem(['armor-vest', 'copper']),
      emblem(['scale-mail', 'steel']),
      emblem(['lamellar', 'blue']),
      emblem(['breastplate', 'purple']),
      emblem(['chest-armor', 'gold']),
    ),
    mix(night, ink, 0.2),
    mix(jade, mist, 0.2),
  ),
  referral: standing(
    goods(
      emblem(['knapsack', 'hemp']),
      emblem(['letter', 'paper'], ['letterStrip', 'red']),
      emblem(['present', 'jade']),
      emblem(['present', 'purple']),
      emblem(['present', 'red']),
      emblem(['three-friends', 'gold']),
    ),
    mix(seal, ink, 0.5),
    mix(seal, orange, 0.3),
  ),
  holidayExchange: standing(
    goods(
      emblem(['firework-rocket', 'flame']),
      emblem(...lantern('red')),
      emblem(['dumpling-bao', 'paper']),
      emblem(['handheld-fan', 'rose']),
      emblem(['asian-lantern', 'red']),
      emblem(['present', 'gold']),
    ),
    mix(night, ink, 0.2),
    mix(violet, seal, 0.3),
  ),
  giftCount: standing(
    goods(...(['green', 'blue', 'purple', 'orange', 'gold', 'red'] as const).map((cup) => emblem(...lots(cup, '签')))),
    mix(seal, ink, 0.5),
    mix(seal, orange, 0.3),
  ),
};

export function drawWish(pen: Pen, name: string, step: number): void {
  const { colors, draw } = wishes[name]!;
  within(pen, OUTLINE, () => {
    fill(pen, OUTLINE, colors[0]);
    draw(pen, step);
    paint(pen, [
      rect(0, 0, WIDTH, TITLE, 0, { fill: mix(colors[0], ink, 0.5) }),
      rect(0, TITLE, WIDTH, 2, 0, { fill: gold }),
    ]);
  });
  paint(pen, [path(OUTLINE, { line: ink, width: 3 }), path(EDGE, { line: gold, width: 2 })]);
}
