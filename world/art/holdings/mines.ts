/** Mines: ore that stands out of the ground, and carts, which fill up while the work goes on. */
import { chanceAt } from '../places/paint/chance';
import * as color from '../places/paint/colors';
import { mix, veil } from '../places/paint/colors';
import { block, fill, oval, type Pen, type Point, polygon, stroke } from '../places/paint/paths';
import { Sketch } from '../places/paint/Sketch';
import { footShadow } from '../places/paint/things';
import type { GrowthStage } from './plants';

const {
  ink,
  paper,
  gold,
  goldLight,
  jade,
  azure,
  ember,
  cinnabar,
  lacquerLight,
  paperDeep,
  mist,
  night,
  inkSoft,
  white,
} = color;

/** Colours of the ores of the five elements: gold, wood, water, fire, earth. */
export const ORES: readonly string[] = [
  mix(gold, goldLight, 0.45),
  mix(jade, goldLight, 0.3),
  mix(azure, mist, 0.3),
  mix(cinnabar, ember, 0.5),
  mix(lacquerLight, gold, 0.5),
];
/** Colour of the ore in the manor's own mine. */
export const IRON = mix(night, mist, 0.36);

const wood = mix(color.wood, gold, 0.22);

const HEAP = [
  [-20, -51, 11],
  [18, -52, 12],
  [-1, -58, 14],
  [-11, -48, 10],
  [10, -47, 10],
] as const;
const SPARKS = [
  [-16, -58],
  [6, -66],
  [24, -57],
] as const;

function spark(pen: Pen, x: number, y: number, size: number): void {
  const points: Point[] = Array.from({ length: 8 }, (_, point) => {
    const reach = (point & 1 ? 1.2 : 5) * size;
    return [x + Math.sin((point * Math.PI) / 4) * reach, y - Math.cos((point * Math.PI) / 4) * reach];
  });
  fill(pen, polygon(points), mix(paper, white, 0.5));
}

/** A cart with `load` lumps of ore. `shake` tilts it while it rolls, in degrees. */
export function mineCart(
  pen: Pen,
  x: number,
  y: number,
  ore: string,
  load: number,
  { size = 1, shake = 0 } = {},
): void {
  footShadow(pen, x, y, 40 * size, 9 * size);
  const cart = new Sketch(x, y, size);
  cart.at(0, 0, shake, () => {
    for (const [cx, cy, r] of HEAP.slice(0, load))
      cart
        .part(
          [
            [cx - r, cy + 6, 1],
            [cx - r * 0.7, cy - r * 0.6, 1],
            [cx + r * 0.2, cy - r, 1],
            [cx + r, cy - r * 0.2, 1],
            [cx + r * 0.8, cy + 8, 1],
          ],
          ore,
        )
        .tone(
          [
            [cx - r * 0.7, cy - r * 0.6, 1],
            [cx + r * 0.2, cy - r, 1],
            [cx, cy, 1],
            [cx - r * 0.6, cy, 1],
          ],
          mix(ore, paper, 0.42),
        );
    cart.part('-38,-46* 38,-46* 29,-12* -29,-12*', wood).tone('12,-50* 44,-50* 34,-8* 14,-8*', mix(wood, ink, 0.24));
    for (const plank of [-16, 0, 16]) cart.crease(`${plank * 1.2},-46* ${plank},-12*`, veil(ink, 0.45), 1.4);
    cart
      .part(block(-41, -50, 82, 8, 3), inkSoft)
      .tone(block(-40, -50, 80, 3), mix(inkSoft, mist, 0.5))
      .part('-33,-24* 33,-24* 31.5,-18* -31.5,-18*', inkSoft, { edge: 0.6 });
  });
  for (const wheel of [-18, 18])
    cart
      .part(oval(wheel, -5, 10.5), inkSoft)
      .tone(oval(wheel - 1, -6, 7), mix(inkSoft, mist, 0.4))
      .part(oval(wheel, -5, 3), gold);
  cart.draw(pen, { outer: 1.9 });
  if (load === HEAP.length) for (const [dx, dy] of SPARKS) spark(pen, x + dx * size, y + dy * size, size);
}

const FULL = HEAP.length;
const LOADS = [0, 2, 4, FULL] as const;
export const loadAt = (stage: GrowthStage): number => LOADS[stage];

/** Rails in front of the viewer, from left to right. */
export function rails(pen: Pen, x: number, y: number, width: number): void {
  for (let tie = x; tie < x + width - 6; tie += 16) {
    fill(pen, block(tie, y - 9, 8, 18, 2), mix(color.wood, paperDeep, 0.14));
    stroke(pen, block(tie, y - 9, 8, 18, 2), color.outline, 1.4);
  }
  for (const rail of [-5, 4]) {
    fill(pen, block(x - 2, y + rail - 1, width + 4, 5, 2), color.outline);
    fill(pen, block(x, y + rail, width, 2.4, 1), mix(inkSoft, mist, 0.55));
  }
}

/** Rails that lead away from the viewer. */
export function railsDown(pen: Pen, x: number, y: number, height: number): void {
  for (let tie = y; tie < y + height - 6; tie += 16) {
    fill(pen, block(x - 25, tie, 50, 8, 2), mix(color.wood, paperDeep, 0.14));
    stroke(pen, block(x - 25, tie, 50, 8, 2), color.outline, 1.4);
  }
  for (const rail of [-15, 12]) {
    fill(pen, block(x + rail - 1.2, y - 2, 5, height + 4, 2), color.outline);
    fill(pen, block(x + rail, y, 2.6, height, 1), mix(inkSoft, mist, 0.55));
  }
}

/** A disc of boards on which carts are turned from one track to the other. */
export function turntable(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x + 3, y + 5, 45, 20), veil(ink, 0.24));
  fill(pen, oval(x, y, 45, 19), mix(color.wood, paperDeep, 0.24));
  stroke(pen, oval(x, y, 45, 19), color.outline, 2.2);
  stroke(pen, oval(x, y, 40, 16), mix(inkSoft, mist, 0.4), 2);
  for (const board of [-8, 0, 8]) {
    const half = 36 * Math.sqrt(1 - (board / 16) ** 2);
    fill(pen, block(x - half, y + board, half * 2, 1.4), veil(ink, 0.3));
  }
  for (const rail of [-5, 4]) fill(pen, block(x - 38, y + rail, 76, 2.6, 1), mix(inkSoft, mist, 0.55));
}

/** Crystals on a rock: foot, height and lean of each, the largest in front. */
const CRYSTALS = [
  [-34, -40, 34, -26],
  [30, -44, 36, 24],
  [-14, -60, 44, -10],
  [14, -58, 40, 12],
  [0, -34, 52, 2],
  [-48, -16, 26, -34],
  [46, -18, 28, 32],
] as const;

/** A rock with crystals of ore. A richer one shows more of them. */
export function oreRock(pen: Pen, x: number, y: number, ore: string, rich: number, seed: number, size = 1): void {
  const stone = mix(color.brick, mist, 0.3);
  footShadow(pen, x, y, 66 * size, 15 * size);
  const jitter = (place: number) => (chanceAt(place, seed, 4) - 0.5) * 9;
  const rock = new Sketch(x, y, size)
    .part(
      [
        [-64, 2, 1],
        [-60 + jitter(1), -28],
        [-40, -54 + jitter(2), 1],
        [-16 + jitter(3), -66, 1],
        [14, -64 + jitter(4)],
        [38 + jitter(5), -52, 1],
        [58, -26 + jitter(6)],
        [66, 2, 1],
        [20, 6],
        [-24, 7],
      ],
      stone,
    )
    .tone('10,-80* 80,-80* 80,12* 22,12* 30,-20* 8,-44*', mix(stone, ink, 0.2))
    .tone('-58,-20 -40,-52 -16,-62 -26,-40 -46,-12', mix(stone, paper, 0.3));
  for (const crack of ['-30,-4 -34,-20 -24,-30', '24,0 30,-14 22,-26', '-4,-2 2,-14'])
    rock.crease(crack, veil(ink, 0.4), 1.6);
  rock.draw(pen, { outer: 2.1 });
  const crystals = new Sketch(x, y, size);
  for (const [cx, cy, height, lean] of CRYSTALS.slice(0, 3 + rich))
    crystals.at(cx, cy + 14, lean, () =>
      crystals
        .part(`-8,0* -9,${-height * 0.66}* 0,${-height}* 9,${-height * 0.62}* 8,0* 0,4*`, ore)
        .tone(`1,-70* 12,-70* 12,8* 2,8*`, mix(ore, ink, 0.24))
        .tone(`-7,-2* -7,${-height * 0.62}* -2,${-height * 0.8}* -3,0*`, mix(ore, paper, 0.55)),
    );
  crystals.draw(pen, { outer: 1.6, inner: 0.8 });
}
