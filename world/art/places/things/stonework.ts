/** Things made of stone: lanterns and tables, wells, graves, the ring in the middle of a square. */
import { write } from '../../canvas';
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, fill, oval, type Pen, polygon, stroke } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, castShadow, footShadow, glint } from '../paint/things';
import { drawRoof } from './roof';

const { ink, paper, paperDeep, mist, night, gold, goldLight, lacquer, lacquerLight, inkSoft } = color;
const { brick, wood, straw, cinnabar } = color;
const pale = mix(brick, mist, 0.42);

/** The ring in the middle of a square: rays round a coin's hole. */
export function plazaRing(pen: Pen, x: number, y: number, radius: number): void {
  const flat = 0.74;
  const joint = veil(inkSoft, 0.55);
  const ring = (share: number) => oval(x, y, radius * share, radius * share * flat);
  const at = (angle: number, share: number) =>
    [x + Math.cos(angle) * radius * share, y + Math.sin(angle) * radius * share * flat] as const;
  const disc = (share: number, tone: string) => {
    fill(pen, ring(share), tone);
    stroke(pen, ring(share), joint, 2);
  };
  const rim = mix(color.stone, inkSoft, 0.16);
  disc(1, rim);
  for (let index = 0; index < 24; index++) {
    const angle = (index / 12) * Math.PI;
    stroke(pen, polygon([at(angle, 0.82), at(angle, 1)], true), joint, 2);
  }
  disc(0.82, mix(color.stone, paper, 0.3));
  for (let ray = 0; ray < 8; ray++) {
    const angle = (ray / 4) * Math.PI;
    const shape = polygon([at(angle - 0.2, 0.4), at(angle, 0.74), at(angle + 0.2, 0.4), at(angle, 0.3)]);
    fill(pen, shape, mix(color.stone, gold, 0.16));
    stroke(pen, shape, joint, 2);
  }
  disc(0.2, rim);
  const hole = radius * 0.07;
  const square = block(x - hole, y - hole * flat, 2 * hole, 2 * hole * flat);
  fill(pen, square, color.stone);
  stroke(pen, square, joint, 2);
}

export function stoneLantern(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 24, 8);
  new Sketch(x, y)
    .part('-20,0* -15,-12* 15,-12* 20,0*', pale)
    .part(block(-7, -50, 14, 39, 2), mix(pale, ink, 0.08))
    .part('-19,-50* -13,-58* 13,-58* 19,-50*', pale)
    .part(block(-12, -80, 24, 23), mix(goldLight, paper, 0.3))
    .crease('0,-80* 0,-57*', lacquer, 3)
    .part('-28,-80* -14,-90 0,-102* 14,-90 28,-80* 0,-77', mix(pale, ink, 0.14))
    .part(oval(0, -104, 4.6, 5), pale)
    .draw(pen, { outer: 1.8 });
}

export function censer(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 30, 10);
  const bronze = mix(gold, inkSoft, 0.45);
  new Sketch(x, y)
    .part('-24,2* -20,-18* -12,-18* -14,2*', bronze)
    .part('24,2* 20,-18* 12,-18* 14,2*', mix(bronze, ink, 0.2))
    .part('-32,-46* -30,-24 -16,-14 16,-14 30,-24 32,-46*', bronze)
    .tone(block(8, -50, 30, 40), mix(bronze, ink, 0.26))
    .part(block(-35, -50, 70, 8, 3), mix(bronze, gold, 0.4))
    .part('-30,-50 -34,-66 -24,-64 -22,-50', bronze)
    .part('30,-50 34,-66 24,-64 22,-50', bronze)
    .rod('-6,-50 -7,-74', cinnabar, 2)
    .rod('2,-50 3,-80', cinnabar, 2)
    .rod('9,-50 12,-72', cinnabar, 2)
    .draw(pen, { outer: 1.7 });
  for (const [dx, dy, r] of [
    [4, -88, 4],
    [0, -96, 3],
  ] as const)
    fill(pen, oval(x + dx, y + dy, r, r * 0.8), veil(mist, 0.6));
}

export function stoneTable(pen: Pen, x: number, y: number): void {
  const seat = (dx: number) =>
    new Sketch(x + dx, y - 8)
      .part(block(-13, -18, 26, 20, 8), mix(pale, ink, 0.1))
      .part(oval(0, -18, 14, 5.6), mix(pale, paper, 0.25))
      .draw(pen, { outer: 1.7 });
  footShadow(pen, x, y, 62, 12);
  seat(-62);
  seat(62);
  new Sketch(x, y)
    .part('-14,-34* -10,-16 -20,2* 20,2* 10,-16 14,-34*', mix(pale, ink, 0.12))
    .part(block(-42, -46, 84, 14, 7), mix(pale, ink, 0.06))
    .part(oval(0, -46, 42, 13), mix(pale, paper, 0.3))
    .tone(block(-13, -53, 26, 13), veil(wood, 0.5))
    .draw(pen, { outer: 1.8 });
}

export function trough(pen: Pen, x: number, y: number): void {
  castShadow(pen, x, y, '-64,0* 68,0* 80,-16* 0,-20*');
  boxed(pen, x - 66, y - 34, 132, 35, pale, 2.2, 6);
  boxed(pen, x - 58, y - 30, 116, 14, mix(color.waterDark, night, 0.2), 1.8, 5);
  glint(pen, x - 40, y - 25, 34, 2, 0.5);
  glint(pen, x + 12, y - 21, 26, 2, 0.4);
}

export function grave(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 34, 9);
  new Sketch(x, y)
    .part('-38,2* -30,-18 -8,-28 14,-26 32,-14 38,2*', mix(color.grassDark, color.bank, 0.45))
    .part('-13,4* -13,-40 0,-52 13,-40 13,4*', pale)
    .tone(block(4, -56, 12, 64), mix(pale, ink, 0.18))
    .draw(pen, { outer: 1.8 });
  write(pen, '墓', x, y - 24, 20, inkSoft);
}

export function stele(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 32, 10);
  const slab = new Sketch(x, y)
    .part('-34,4* -30,-18 -12,-24 16,-24 32,-16 36,4*', mix(pale, ink, 0.16))
    .part('-21,-20* -21,-104 -10,-118 10,-118 21,-104 21,-20*', pale)
    .tone(block(10, -124, 16, 108), mix(pale, ink, 0.16));
  for (const column of [-10, 0, 9])
    for (let row = 0; row < 5; row++)
      slab.crease(
        polygon(
          [
            [column - 2.4, -92 + row * 14],
            [column + 2.4, -88 + row * 14],
          ],
          true,
        ),
        veil(ink, 0.6),
        2.4,
      );
  slab.draw(pen, { outer: 1.9 });
}

/** A heap of flat stones, as high as a man. Soldiers pile them up for a maze. */
export function cairn(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 36, 10);
  const heap = new Sketch(x, y);
  let foot = 3;
  for (const [layer, half, high] of [
    [0, 36, 27],
    [1, 31, 24],
    [2, 29, 22],
    [3, 23, 21],
    [4, 18, 18],
    [5, 11, 15],
  ] as const) {
    const lean = 8 * (chanceAt(layer, 3, 9) - 0.5);
    const stone = mix(pale, ink, 0.06 + 0.07 * (layer % 3));
    heap
      .part(block(lean - half, foot - high, 2 * half, high, 10), stone)
      .tone(block(lean + half * 0.3, foot - high - 2, half, high + 4), mix(stone, ink, 0.16))
      .tone(oval(lean - half * 0.4, foot - high + 6, half * 0.3, 3), mix(stone, paper, 0.4));
    foot -= high - 2;
  }
  heap.draw(pen, { outer: 1.9 });
}

export function millstone(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 36, 11);
  new Sketch(x, y)
    .part(block(-36, -26, 72, 28, 10), mix(pale, ink, 0.12))
    .part(oval(0, -26, 37, 13), mix(pale, paper, 0.2))
    .part(block(-23, -46, 46, 20, 6), mix(pale, ink, 0.06))
    .part(oval(0, -46, 23, 8), mix(pale, paper, 0.3))
    .part(oval(0, -46, 5, 2.4), ink)
    .rod('10,-48 42,-58', mix(wood, gold, 0.3), 5)
    .draw(pen, { outer: 1.8 });
}

export function well(pen: Pen, x: number, y: number): void {
  footShadow(pen, x + 4, y, 42, 14);
  const joint = veil(ink, 0.5);
  const shaft = new Sketch(x, y)
    .part(block(-40, -100, 7, 96, 2), wood)
    .part(block(33, -100, 7, 96, 2), mix(wood, ink, 0.15))
    .part('-34,-26* -36,-4 -20,6 0,9 20,6 36,-4 34,-26*', pale)
    .tone(block(12, -30, 32, 44), mix(pale, ink, 0.2));
  for (const [from, top, to, down] of [
    [-22, -18, -23, -6],
    [-4, -18, -4, -6],
    [15, -18, 16, -6],
    [-12, -3, -12, 9],
    [8, -3, 8, 9],
    [26, -3, 26, 9],
  ] as const)
    shaft.crease(
      polygon(
        [
          [from, top],
          [to, down],
        ],
        true,
      ),
      joint,
      1.3,
    );
  shaft
    .crease('-36,-7 0,-1 36,-7', joint, 1.3)
    .part(oval(0, -26, 35, 12), mix(pale, paper, 0.3))
    .part(oval(0, -26, 25, 7.6), mix(night, ink, 0.35))
    .tone(oval(4, -22, 20, 5), mix(color.waterDark, night, 0.2))
    .part(block(-38, -72, 76, 6, 2), mix(wood, gold, 0.15))
    .part(block(-6, -75, 12, 12, 3), straw)
    .rod('0,-64 0,-46', paperDeep, 1.8)
    .part('-8,-47* 8,-47* 6,-33* -6,-33*', mix(lacquerLight, gold, 0.3))
    .tone(block(-9, -43, 18, 2.4), ink)
    .draw(pen, { outer: 1.9 });
  drawRoof(pen, {
    x: x - 34,
    width: 68,
    eave: y - 92,
    rise: 26,
    overhang: 10,
    inset: 12,
    lift: 5,
    straw: true,
    seed: 4,
  });
}
