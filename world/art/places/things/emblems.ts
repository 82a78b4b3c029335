/** Landmarks of the great cities. Each city has one of them in its middle. */
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { signboard } from '../paint/letters';
import { block, fill, oval, type Pen, stroke, within } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, castShadow, footShadow, shade } from '../paint/things';
import { lattice } from './house';
import { drawRoof } from './roof';
import { leafTree } from './trees';
import { archOf, archRing } from './walls';

const { ink, paper, mist, jade, night, gold, goldLight, seal, lacquer, brick, outline, orange, cinnabar } = color;

interface TowerLook {
  name: string;
  stone: string;
  roof: string;
  post: string;
  /** Thing that hangs in its open middle. */
  holds: 'drum' | 'bell';
}

/** A tower over a crossing. The road leads through its arch. */
export function crossingTower(pen: Pen, x: number, y: number, { name, stone, roof, post, holds }: TowerLook): void {
  const [half, high] = [166, 118];
  const top = y - high;
  castShadow(pen, x - half, y, `${half * 2 - 4},-50* ${half * 2 + 34},-24* ${half * 2 + 34},12* 10,16* 10,-2*`);
  boxed(pen, x - half, top, half * 2, high, stone, 3);
  for (let row = 0; row < 8; row++)
    for (let slab = 0; slab < 9; slab++)
      if (chanceAt(slab, row, 23) < 0.42)
        shade(pen, x - half + 4 + slab * 37 + (row & 1) * 16, top + 12 + row * 14, 30, 1.4, 0.24);
  shade(pen, x + half - 40, top, 40, high, 0.12);
  const arch = archOf(x, y, 150, 96);
  archRing(pen, arch, 12, mix(stone, paper, 0.3));
  fill(pen, arch, mix(color.road, ink, 0.38));
  within(pen, arch, () => shade(pen, x - 80, y - 100, 160, 46, 0.34));
  stroke(pen, arch, outline, 2.2);
  boxed(pen, x - half - 8, top - 12, half * 2 + 16, 14, mix(stone, paper, 0.34), 2.4, 2);

  const floor = top - 12;
  boxed(pen, x - 122, floor - 74, 244, 74, mix(lacquer, ink, 0.2), 2.2);
  for (const side of [-1, 1]) for (const bay of [56, 96]) lattice(pen, x + side * bay - 17, floor - 62, 34, 46, true);
  const hung = new Sketch(x, floor - 34);
  if (holds === 'drum')
    hung
      .part(oval(0, 0, 31), seal)
      .part(oval(0, 0, 24), mix(paper, goldLight, 0.2))
      .tone(oval(0, 0, 9), seal);
  else
    hung
      .part('-9,-28* -15,-6 -25,22* 0,27 25,22* 15,-6 9,-28*', mix(gold, jade, 0.35))
      .crease('-20,8 0,12 20,8', ink, 2)
      .part(oval(0, -29, 9, 5), gold);
  hung.draw(pen, { outer: 1.8 });
  for (const dx of [-122, -76, -36, 36, 76, 122]) boxed(pen, x + dx - 4.5, floor - 74, 9, 74, post, 1.8);
  boxed(pen, x - 130, floor - 10, 260, 9, post, 1.8);
  drawRoof(pen, {
    x: x - 122,
    width: 244,
    eave: floor - 66,
    rise: 34,
    inset: 40,
    overhang: 32,
    lift: 17,
    seed: 4,
    color: roof,
  });
  boxed(pen, x - 74, floor - 124, 148, 28, mix(lacquer, ink, 0.2), 2.2);
  for (const bay of [-52, -18, 16]) lattice(pen, x + bay, floor - 120, 34, 20, true);
  drawRoof(pen, {
    x: x - 74,
    width: 148,
    eave: floor - 114,
    rise: 58,
    inset: 34,
    overhang: 32,
    lift: 18,
    seed: 6,
    color: roof,
    ball: true,
  });
  signboard(pen, name, x, top - 2, 28);
}

/** One of two towers that stand before a palace. */
export function palaceTower(pen: Pen, x: number, y: number): void {
  castShadow(pen, x - 70, y, '120,-40* 170,-20* 170,10* 10,14* 10,-2*');
  const stone = mix(brick, paper, 0.4);
  new Sketch(x, y)
    .part('-78,0* -66,-190* 66,-190* 78,0*', stone)
    .tone('30,-190* 70,-190* 82,4* 38,4*', mix(stone, ink, 0.14))
    .draw(pen, { outer: 2.4 });
  for (let row = 0; row < 11; row++)
    for (let slab = 0; slab < 4; slab++)
      if (chanceAt(slab, row, 31) < 0.5)
        shade(pen, x - 62 + slab * 32 + (row & 1) * 14, y - 178 + row * 16, 24, 1.4, 0.26);
  boxed(pen, x - 76, y - 204, 152, 16, mix(seal, lacquer, 0.2), 2.2, 2);
  for (let square = 0; square < 6; square++) boxed(pen, x - 68 + square * 24, y - 200, 14, 8, gold, 1, 1);
  boxed(pen, x - 52, y - 258, 104, 54, mix(lacquer, ink, 0.2), 2.2);
  for (const bay of [-44, -15, 14]) lattice(pen, x + bay, y - 250, 28, 38, true);
  for (const post of [-54, -18, 12, 46]) boxed(pen, x + post, y - 258, 8, 54, seal, 1.7);
  drawRoof(pen, {
    x: x - 54,
    width: 108,
    eave: y - 252,
    rise: 70,
    inset: 26,
    overhang: 30,
    lift: 17,
    seed: 3,
    color: mix(gold, orange, 0.25),
    ball: true,
  });
}

/** A statue on a column: a bronze immortal who holds up a dish for the dew. */
export function dewStatue(pen: Pen, x: number, y: number): void {
  const bronze = mix(mix(gold, jade, 0.42), ink, 0.12);
  footShadow(pen, x, y, 74, 15);
  const statue = new Sketch(x, y)
    .part(block(-70, -26, 140, 28, 3), mix(brick, mist, 0.5))
    .part(block(-52, -46, 104, 21, 3), mix(brick, paper, 0.3))
    .part('-24,-46* -18,-176* 18,-176* 24,-46*', bronze)
    .tone('6,-180* 20,-180* 28,-40* 8,-40*', mix(bronze, ink, 0.3))
    .crease('-22,-84 0,-78 22,-84', goldLight, 4)
    .crease('-20,-134 0,-128 20,-134', goldLight, 4)
    .part('-32,-176* -26,-188* 26,-188* 32,-176*', mix(bronze, goldLight, 0.3))
    .part('-26,-188* -18,-234 -11,-262 11,-262 18,-234 26,-188* 0,-182', bronze)
    .tone('4,-262* 14,-262* 30,-188* 6,-184*', mix(bronze, ink, 0.3))
    .part('-10,-258 -34,-286 -30,-316* -20,-316* -20,-290 -2,-268', bronze)
    .part('10,-258 34,-286 30,-316* 20,-316* 20,-290 2,-268', mix(bronze, ink, 0.12))
    .part(oval(0, -276, 13, 15), mix(bronze, goldLight, 0.2))
    .part(oval(0, -293, 6, 6), bronze)
    .part('-58,-330* -40,-312 0,-306 40,-312 58,-330*', mix(bronze, goldLight, 0.25))
    .part(oval(0, -330, 58, 11), goldLight)
    .tone(oval(0, -329, 46, 7), mix(mist, paper, 0.5));
  statue.draw(pen, { outer: 2, inner: 1 });
}

/** A bronze tripod, the sign of power over the empire. */
export function tripod(pen: Pen, x: number, y: number): void {
  const bronze = mix(mix(gold, jade, 0.34), ink, 0.22);
  footShadow(pen, x, y, 74, 14);
  boxed(pen, x - 84, y - 14, 168, 16, mix(brick, mist, 0.5), 2.2, 3);
  const vessel = new Sketch(x, y - 12);
  for (const dx of [-42, 0, 42])
    vessel.part(`${dx - 10},-44* ${dx - 7},0* ${dx + 7},0* ${dx + 10},-44*`, mix(bronze, ink, dx ? 0 : 0.3));
  vessel
    .part('-66,-116* -68,-70 -44,-36 0,-28 44,-36 68,-70 66,-116*', bronze)
    .tone('20,-120* 74,-120* 70,-60 30,-24 26,-60', mix(bronze, ink, 0.28))
    .crease('-68,-92 0,-84 68,-92', goldLight, 3.4)
    .crease('-68,-72 0,-62 68,-72', goldLight, 2.2);
  for (const dx of [-38, -13, 13, 38])
    vessel.crease(`${dx - 7},-76* ${dx + 7},-76* ${dx + 7},-86* ${dx - 4},-86*`, goldLight, 2);
  for (const side of [-1, 1])
    vessel.part(
      `${side * 60},-116* ${side * 64},-148* ${side * 42},-148* ${side * 42},-138* ${side * 52},-136* ${side * 50},-116*`,
      bronze,
    );
  vessel
    .part(oval(0, -116, 66, 13), mix(bronze, goldLight, 0.2))
    .part(oval(0, -116, 54, 9), mix(ink, night, 0.3))
    .draw(pen, { outer: 2.1 });
}

/** A tree full of oranges. `wishes` is the number of red ribbons that hang on it. */
export function orangeTree(pen: Pen, x: number, y: number, size: number, wishes = 0): void {
  leafTree(pen, x, y, size, 5, mix(jade, night, 0.12));
  const [reach, middle] = [30 * size, 42 * size];
  for (let fruit = 0; fruit < 9 + size * 5; fruit++) {
    const [angle, out] = [fruit * 2.4, Math.sqrt((fruit + 0.5) / (9 + size * 5)) * reach];
    const [left, top] = [x + Math.cos(angle) * out * 0.92, y - middle + Math.sin(angle) * out * 0.8];
    fill(pen, oval(left, top, 6.6, 6.4), outline);
    fill(pen, oval(left, top, 5.2, 5), mix(orange, cinnabar, 0.12));
    fill(pen, oval(left - 1.5, top - 1.6, 1.7, 1.5), veil(paper, 0.8));
  }
  const ribbons = new Sketch(x, y);
  for (let wish = 0; wish < wishes; wish++) {
    const dx = ((wish + 0.5) / wishes - 0.5) * reach * 1.7;
    const top = -middle - 34 + 76 * chanceAt(wish, 1, 5);
    ribbons.part(
      `${dx - 4},${top}* ${dx + 4},${top}* ${dx + 7},${top + 34} ${dx + 3},${top + 56}* ${dx - 3},${top + 48}* ${dx - 1},${top + 28}`,
      cinnabar,
    );
  }
  ribbons.draw(pen, { outer: 1.2, inner: 0.6 });
}
