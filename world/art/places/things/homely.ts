/** Things that make a town a home: supper in the open, washing on the line, lanterns over the street. */
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, fill, line, oval, type Pen, placed, stroke, within } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, castShadow, footShadow, glint } from '../paint/things';
import { lantern } from './house';

const {
  ink,
  paper,
  paperDeep,
  gold,
  goldLight,
  seal,
  jade,
  night,
  mist,
  wood,
  straw,
  lacquer,
  lacquerLight,
  cinnabar,
  orange,
} = color;

/** A long table with bowls around a pot, and two stools in front of it. */
export function supper(pen: Pen, x: number, y: number): void {
  castShadow(pen, x, y - 18, '-120,0* 140,0* 156,-18* 0,-22*');
  for (const leg of [-118, 106]) boxed(pen, x + leg, y - 50, 12, 36, mix(wood, ink, 0.15), 2, 1);
  boxed(pen, x - 132, y - 92, 264, 52, mix(wood, gold, 0.34), 2.6, 6);
  boxed(pen, x - 132, y - 44, 264, 12, mix(wood, ink, 0.1), 2.4, 4);
  glint(pen, x - 126, y - 90, 252, 4, 0.35);
  const food = new Sketch(x, y - 66);
  for (const [dx, dy, tone] of [
    [-98, -8, paper],
    [-54, 10, mix(jade, paper, 0.3)],
    [-60, -14, orange],
    [56, -14, mix(cinnabar, paper, 0.2)],
    [62, 10, goldLight],
    [102, -6, paper],
  ] as const)
    food.part(oval(dx, dy, 16, 9), mix(night, mist, 0.6)).tone(oval(dx, dy - 2, 12, 6), tone);
  food
    .part('-30,-12* -28,12 0,18 28,12 30,-12* 0,-18', lacquerLight)
    .part(oval(0, -13, 29, 10), lacquer)
    .tone(oval(0, -13, 23, 7), mix(orange, goldLight, 0.5))
    .draw(pen, { outer: 1.7 });
  for (const stool of [-66, 66]) {
    footShadow(pen, x + stool, y, 20, 5);
    boxed(pen, x + stool - 20, y - 22, 40, 9, mix(wood, gold, 0.2), 2, 3);
    for (const leg of [-16, 10]) boxed(pen, x + stool + leg, y - 14, 6, 15, mix(wood, ink, 0.15), 1.6);
  }
}

export function washing(pen: Pen, x: number, y: number): void {
  for (const post of [-82, 82]) {
    footShadow(pen, x + post, y, 8, 3);
    boxed(pen, x + post - 3, y - 126, 6, 126, mix(wood, gold, 0.2), 1.8, 2);
  }
  line(
    pen,
    [
      [x - 82, y - 118],
      [x, y - 108],
      [x + 82, y - 118],
    ],
    lacquerLight,
    3,
  );
  const cloth = new Sketch(x, y);
  for (const [left, wide, long, tone] of [
    [-70, 34, 54, mix(jade, paper, 0.35)],
    [-28, 40, 66, paper],
    [20, 26, 42, mix(cinnabar, paper, 0.3)],
    [52, 22, 52, mix(night, mist, 0.5)],
  ] as const)
    cloth
      .part(
        `${left},-112* ${left + wide},-112* ${left + wide + 3},${-112 + long * 0.6} ${left + wide - 1},${-112 + long}* ${left + wide / 2},${-108 + long} ${left + 2},${-112 + long}* ${left - 3},${-112 + long * 0.5}`,
        tone,
      )
      .tone(block(left + wide * 0.62, -116, wide, long + 10), mix(tone, ink, 0.12));
  cloth.draw(pen, { outer: 1.8 });
}

/** A string of lanterns over the street, between two posts. */
export function lanternString(pen: Pen, width: number, ground: number): void {
  for (const post of [14, width - 22]) {
    footShadow(pen, post + 4, ground, 12, 4);
    boxed(pen, post, 26, 8, ground - 26, seal, 2, 2);
    boxed(pen, post - 4, ground - 9, 16, 10, mix(color.brick, mist, 0.4), 1.8, 2);
    boxed(pen, post - 3, 20, 14, 8, gold, 1.6, 3);
  }
  const sag = (x: number) => 30 + 30 * (1 - ((2 * x) / width - 1) ** 2);
  const rope: [number, number][] = [];
  for (let x = 18; x <= width - 17; x += (width - 36) / 12) rope.push([x, sag(x)]);
  line(pen, rope, mix(lacquer, ink, 0.3), 3);
  const count = Math.round(width / 76);
  for (let index = 0; index < count; index++) {
    const x = ((index + 0.5) * width) / count;
    lantern(pen, x, sag(x) + 8, index & 1 ? 1.1 : 1.35);
  }
}

export function hen(pen: Pen, x: number, y: number, side: 1 | -1, chick = false): void {
  const white = chick ? mix(goldLight, gold, 0.3) : mix(paper, orange, 0.18);
  placed(pen, x, y, side * (chick ? 0.55 : 1), () => {
    fill(pen, oval(2, 0, 18, 5), veil(ink, 0.24));
    new Sketch()
      .rod('-3,0* -3,-10*', gold, 2.4)
      .rod('5,0* 5,-10*', gold, 2.4)
      .part('-22,-34* -20,-16 -6,-8 10,-10 18,-22 19,-40 10,-42 4,-26 -8,-24', white)
      .tone('-24,-20 0,-14 20,-20 18,0* -20,0*', mix(white, lacquerLight, 0.25))
      .part('9,-40 8,-48 13,-45 16,-49 19,-43 18,-38', chick ? white : cinnabar)
      .part('18,-37* 26,-33* 18,-31*', gold)
      .part(oval(14, -36, 1.8), ink, { edge: 0, outlined: false })
      .draw(pen, { outer: 1.7 });
  });
}

/** A mat with grain spread out to dry. */
export function dryingMat(pen: Pen): void {
  boxed(pen, 8, 18, 176, 62, straw, 2.2, 4);
  for (let row = 0; row < 5; row++)
    for (let heap = 0; heap < 13; heap++)
      fill(
        pen,
        oval(20 + heap * 12.6 + (row & 1) * 6, 27 + row * 11, 6, 3.4),
        (heap + row) % 3 ? goldLight : mix(gold, paperDeep, 0.4),
      );
  fill(pen, block(8, 18, 176, 4), veil(seal, 0.4));
}

/** A net that dries on the shore, with floats along its upper edge. */
export function fishNet(pen: Pen): void {
  const cloth = '14,30 60,18 110,24 170,16 180,44 172,74 120,70 74,80 24,74 10,54';
  const cord = mix(night, mist, 0.3);
  fill(pen, cloth, veil(ink, 0.14));
  within(pen, cloth, () => {
    for (let x = -70; x < 250; x += 13)
      for (const lean of [-62, 62]) stroke(pen, `${x},10* ${x + lean},86*`, veil(cord, 0.8), 1.7);
  });
  stroke(pen, cloth, mix(cord, ink, 0.4), 3);
  for (const [x, y] of [
    [16, 30],
    [48, 20],
    [80, 20],
    [112, 23],
    [143, 19],
    [171, 17],
  ] as const) {
    fill(pen, oval(x, y, 6.6, 5.2), ink);
    fill(pen, oval(x, y, 4.8, 3.5), orange);
  }
}
