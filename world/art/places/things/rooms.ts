/** Furniture of halls and homes. */

import { write } from '../../canvas';
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, orange, veil } from '../paint/colors';
import { block, fill, oval, type Pen, within } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, footShadow, glint, shade } from '../paint/things';
import { lattice } from './house';
import { pine } from './trees';

const { ink, paper, paperDeep, mist, jade, night, seal, gold, goldLight, lacquer, lacquerLight, inkSoft } = color;
const { wood, straw, cinnabar, stone, camps } = color;

const timber = mix(wood, gold, 0.2);
const dark = mix(lacquer, wood, 0.4);

/** A table, seen from above and from the front. `top` is the height of its board in the picture. */
function table(pen: Pen, x: number, y: number, width: number, top: number, face = timber): void {
  footShadow(pen, x, y, width * 0.5, 9);
  for (const side of [-1, 1]) boxed(pen, x + side * (width / 2 - 12) - 5, y - 34, 10, 35, mix(face, ink, 0.22), 2, 2);
  boxed(pen, x - width / 2 + 8, y - 40, width - 16, 12, mix(face, ink, 0.16), 1.8);
  boxed(pen, x - width / 2, y - 42 - top, width, top + 6, face, 2.3, 4);
  glint(pen, x - width / 2 + 4, y - 39 - top, width - 8, 4, 0.2);
}

export function counter(pen: Pen, x: number, y: number): void {
  boxed(pen, x - 92, y - 46, 184, 46, mix(timber, ink, 0.1), 2.3, 2);
  for (let panel = 0; panel < 4; panel++)
    boxed(pen, x - 84 + panel * 43, y - 38, 37, 30, mix(timber, ink, 0.2), 1.4, 2);
  boxed(pen, x - 95, y - 70, 190, 26, mix(timber, paperDeep, 0.15), 2.4, 4);
  const goods = new Sketch(x, y - 58).part(block(-70, -14, 44, 18, 2), dark);
  for (let bead = 0; bead < 5; bead++)
    goods
      .part(oval(-62 + bead * 8, -8, 2.6), goldLight, { edge: 0.6 })
      .part(oval(-62 + bead * 8, 0, 2.6), goldLight, { edge: 0.6 });
  goods
    .part(block(10, -6, 34, 12, 2), paper)
    .crease('14,0* 40,0*', veil(ink, 0.5), 1.6)
    .part('60,4* 58,-14 64,-22* 76,-22* 82,-14 80,4*', mix(night, mist, 0.4))
    .draw(pen, { outer: 1.5, inner: 0.8 });
}

export function teaTable(pen: Pen, x: number, y: number): void {
  table(pen, x, y, 130, 34);
  new Sketch(x, y - 56)
    .part('-16,4 -18,-8 -8,-16 8,-16 18,-8 16,4', mix(jade, paper, 0.3))
    .rod('16,-6 26,-12', mix(jade, paper, 0.3), 4)
    .part(oval(0, -17, 4, 3), gold)
    .part(block(-44, -4, 14, 9, 3), paper)
    .part(block(32, 0, 14, 9, 3), paper)
    .draw(pen, { outer: 1.5, inner: 0.8 });
}

export function desk(pen: Pen, x: number, y: number): void {
  table(pen, x, y, 166, 36, mix(seal, lacquer, 0.55));
  const things = new Sketch(x, y - 58).part(block(-34, -8, 56, 26, 1), paper);
  for (let column = 0; column < 5; column++)
    things.crease(`${14 - column * 10},-4* ${14 - column * 10},${12 - column * 2}*`, veil(ink, 0.65), 2.6);
  for (const [index, tone] of [jade, seal, gold].entries())
    things
      .part(block(-74, -10 + index * 8, 30, 8, 4), mix(tone, paperDeep, 0.4))
      .part(oval(-44, -6 + index * 8, 3, 4), paper, { edge: 0.7 });
  things
    .part(block(36, 2, 20, 14, 3), mix(ink, night, 0.3))
    .part('62,14* 60,-4* 76,-4* 74,14*', mix(night, mist, 0.35));
  for (const lean of [-10, 2, 12]) things.at(68, -4, lean, () => things.rod('0,0* 0,-26*', straw, 2.6));
  things.draw(pen, { outer: 1.5, inner: 0.8 });
}

/** A table with a map, on which campaigns are planned. */
export function mapTable(pen: Pen, x: number, y: number): void {
  table(pen, x, y, 176, 92, dark);
  boxed(pen, x - 76, y - 128, 152, 82, mix(paper, straw, 0.3), 1.8, 2);
  within(pen, block(x - 75, y - 127, 150, 80), () => {
    fill(
      pen,
      `${x - 80},${y - 60} ${x - 40},${y - 84} ${x - 6},${y - 66} ${x + 20},${y - 96} ${x + 80},${y - 108} ${x + 80},${y - 98} ${x + 26},${y - 84} ${x - 4},${y - 54} ${x - 44},${y - 72} ${x - 80},${y - 48}`,
      color.water,
    );
    for (const [dx, dy] of [
      [-50, -108],
      [-34, -104],
      [40, -64],
      [56, -60],
    ] as const)
      new Sketch(x + dx, y + dy).part('-11,8* 0,-9* 11,8*', mix(jade, mist, 0.2)).draw(pen, { outer: 1, inner: 0 });
  });
  for (const [dx, dy, camp] of [
    [-20, -100, '魏'],
    [12, -70, '蜀'],
    [54, -112, '吴'],
  ] as const)
    new Sketch(x + dx, y + dy)
      .rod('0,8* 0,-14*', lacquer, 2)
      .part('1,-14* 16,-11 1,-5*', camps[camp])
      .draw(pen, { outer: 1.2, inner: 0 });
}

export function stool(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 19, 6);
  new Sketch(x, y)
    .part(block(-15, -20, 30, 22, 8), mix(timber, ink, 0.12))
    .part(oval(0, -21, 18, 7), mix(seal, lacquer, 0.2))
    .tone(oval(-3, -22, 11, 4), mix(seal, paper, 0.18))
    .draw(pen, { outer: 1.7 });
}

export function bed(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 86, 10);
  for (const post of [-86, 76]) boxed(pen, x + post, y - 168, 10, 168, dark, 2.1, 2);
  boxed(pen, x - 84, y - 150, 168, 60, mix(paper, paperDeep, 0.6), 2, 2);
  lattice(pen, x - 76, y - 144, 152, 30);
  boxed(pen, x - 86, y - 96, 172, 72, mix(paper, mist, 0.3), 2.2, 4);
  boxed(pen, x - 84, y - 74, 168, 52, mix(jade, night, 0.12), 2.2, 6);
  const quilt = new Sketch(x, y);
  for (const [dx, dy] of [
    [-54, -48],
    [0, -50],
    [54, -48],
  ] as const)
    quilt.part(oval(dx, dy, 10, 8), gold).tone(oval(dx, dy, 5, 4), mix(jade, night, 0.12));
  quilt
    .part(block(-58, -98, 50, 20, 9), mix(cinnabar, paper, 0.3))
    .part(block(8, -98, 50, 20, 9), mix(cinnabar, paper, 0.3))
    .draw(pen, { outer: 1.4, inner: 0.7 });
  boxed(pen, x - 88, y - 26, 176, 24, timber, 2.3, 3);
  boxed(pen, x - 90, y - 176, 180, 14, dark, 2.2, 3);
  for (const side of [-1, 1])
    new Sketch(x + side * 82, y - 164, side, 1)
      .part('4,0* -34,0* -22,30 -6,46 -2,90 -14,124* 4,124*', mix(cinnabar, paper, 0.45))
      .crease('-12,4 -8,40 -4,110', veil(seal, 0.5), 1.6)
      .draw(pen, { outer: 1.7 });
}

/** A folding screen with a landscape. */
export function screen(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 80, 8);
  for (let panel = 0; panel < 4; panel++) {
    const left = x - 88 + panel * 44;
    const drop = panel & 1 ? 6 : 0;
    boxed(pen, left, y - 142 + drop, 44, 142 - drop, dark, 2.2, 2);
    boxed(pen, left + 5, y - 136 + drop, 34, 104, mix(paper, mist, 0.3), 1.6, 1);
    within(pen, block(left + 6, y - 135 + drop, 32, 102), () => {
      for (const [depth, tone] of [mix(mist, night, 0.2), mix(jade, mist, 0.35)].entries()) {
        const level = (step: number) => y - 78 + depth * 22 + 20 * chanceAt(panel + step, depth, 7) - 14;
        fill(
          pen,
          `${left - 6},${level(0)} ${left + 20},${level(5) - 16} ${left + 50},${level(1)} ${left + 50},${y}* ${left - 6},${y}*`,
          tone,
        );
      }
      if (panel === 1) fill(pen, oval(left + 22, y - 114, 8), mix(cinnabar, paper, 0.35));
    });
    boxed(pen, left + 5, y - 28 + drop / 2, 34, 20, mix(seal, lacquer, 0.3), 1.4, 1);
  }
}

type Shelf = (pen: Pen, x: number, y: number, row: number) => void;

function shelves(pen: Pen, x: number, y: number, content: Shelf): void {
  footShadow(pen, x, y, 78, 8);
  boxed(pen, x - 88, y - 172, 176, 172, mix(wood, ink, 0.3), 2.4, 2);
  for (let row = 0; row < 4; row++) {
    const foot = y - 128 + row * 40;
    content(pen, x, foot, row);
    boxed(pen, x - 86, foot, 172, 7, timber, 1.8);
  }
  for (const side of [-90, 80]) boxed(pen, x + side, y - 176, 10, 176, timber, 2.1, 2);
  boxed(pen, x - 94, y - 180, 188, 11, dark, 2.2, 3);
}

const bindings = [
  mix(night, mist, 0.25),
  mix(seal, paperDeep, 0.2),
  mix(jade, paperDeep, 0.2),
  mix(gold, paperDeep, 0.3),
  paper,
];

export const bookshelf = (pen: Pen, x: number, y: number): void =>
  shelves(pen, x, y, (_, left, foot, row) => {
    for (let book = 0, at = left - 76; at < left + 70; book++) {
      const width = 9 + 9 * chanceAt(book, row, 5);
      const height = 20 + 10 * chanceAt(book, row, 6);
      if (chanceAt(book, row, 8) < 0.86)
        boxed(pen, at, foot - height, width, height, bindings[Math.floor(chanceAt(book, row, 7) * 5)]!, 1.4, 1);
      at += width + 1;
    }
  });

export const medicineShelf = (pen: Pen, x: number, y: number): void =>
  shelves(pen, x, y, (_, left, foot, row) => {
    for (let drawer = 0; drawer < 6; drawer++) {
      const at = left - 78 + drawer * 26;
      boxed(pen, at, foot - 31, 25, 31, mix(timber, paperDeep, 0.1 + 0.16 * ((drawer + row) & 1)), 1.5, 1);
      boxed(pen, at + 6, foot - 26, 13, 8, paper, 1, 1);
      fill(pen, oval(at + 12.5, foot - 9, 3), gold);
    }
  });

export const wineShelf = (pen: Pen, x: number, y: number): void =>
  shelves(pen, x, y, (_, left, foot, row) => {
    for (let jar = 0; jar < 6; jar++) {
      const tone = [lacquerLight, mix(night, mist, 0.3), mix(jade, night, 0.2)][(jar + row) % 3]!;
      new Sketch(left - 65 + jar * 26, foot - 1)
        .part('-5,-26* -10,-18 -8,0 8,0 10,-18 5,-26*', tone)
        .tone(block(3, -30, 10, 32), mix(tone, ink, 0.25))
        .part(oval(0, -27, 6, 3), cinnabar)
        .draw(pen, { outer: 1.3, inner: 0.6 });
    }
  });

export function throne(pen: Pen, x: number, y: number): void {
  boxed(pen, x - 92, y - 20, 184, 21, mix(seal, lacquer, 0.3), 2.4, 2);
  boxed(pen, x - 76, y - 34, 152, 15, mix(seal, lacquer, 0.15), 2.2, 2);
  pen.fillStyle = gold;
  pen.fillRect(x - 90, y - 17, 180, 2);
  const seat = new Sketch(x, y - 32)
    .part('-52,0* -56,-96 -40,-120* -18,-122 0,-140* 18,-122 40,-120* 56,-96 52,0*', gold)
    .tone('18,-140* 70,-120* 60,0* 26,0*', mix(gold, ink, 0.2))
    .part('-38,-10* -40,-88 -26,-104 0,-112 26,-104 40,-88 38,-10*', mix(seal, lacquer, 0.12))
    .part(oval(0, -76, 17), gold)
    .tone(oval(0, -76, 9), seal)
    .part(block(-46, -44, 92, 22, 6), mix(cinnabar, paper, 0.12))
    .part(block(-54, -26, 108, 27, 4), mix(gold, lacquerLight, 0.25));
  for (const side of [-1, 1]) seat.part(block(side * 54 - 9, -62, 18, 62, 7), gold).tone(oval(side * 54, -54, 4), seal);
  seat.draw(pen, { outer: 1.9 });
}

export function stove(pen: Pen, x: number, y: number): void {
  const clay = mix(color.brick, paper, 0.22);
  footShadow(pen, x, y, 80, 8);
  boxed(pen, x - 84, y - 56, 168, 57, clay, 2.4, 4);
  for (let row = 0; row < 4; row++)
    for (let slab = 0; slab < 5; slab++)
      if (chanceAt(slab, row, 3) < 0.6)
        shade(pen, x - 78 + slab * 32 + (row & 1) * 14, y - 44 + row * 13, 26, 1.4, 0.3);
  boxed(pen, x - 88, y - 82, 176, 30, mix(clay, paper, 0.3), 2.3, 5);
  for (const side of [-1, 1]) {
    new Sketch(x + side * 42, y - 66)
      .part(oval(0, 0, 30, 10), mix(ink, inkSoft, 0.4))
      .part('-30,-2 0,-22 30,-2 0,6', mix(timber, paperDeep, 0.3))
      .part(oval(0, -17, 4, 3), dark)
      .draw(pen, { outer: 1.7 });
    boxed(pen, x + side * 42 - 17, y - 36, 34, 36, mix(ink, lacquer, 0.4), 2, 12);
    new Sketch(x + side * 42, y - 4)
      .part('-11,2 -9,-12 0,-24* 9,-12 11,2', orange)
      .tone('-5,4 0,-14* 5,4', goldLight)
      .draw(pen, { outer: 0, inner: 0 });
  }
}

export function brazier(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x, y - 30, 40, 30), veil(orange, 0.16));
  footShadow(pen, x, y, 26, 8);
  const iron = mix(ink, inkSoft, 0.45);
  new Sketch(x, y)
    .rod('-20,0* -13,-32*', iron, 5)
    .rod('20,0* 13,-32*', iron, 5)
    .rod('0,2* 0,-30*', iron, 5)
    .part('-30,-46* -22,-28 0,-22 22,-28 30,-46*', iron)
    .part(oval(0, -46, 30, 9), mix(ink, seal, 0.5))
    .part('0,-88* 8,-70 16,-64* 15,-48 0,-42 -15,-48 -14,-66* -6,-66', cinnabar)
    .tone('0,-74* 6,-60 8,-48 0,-44 -8,-48 -5,-60', orange)
    .tone('0,-60* 4,-50 0,-45 -4,-50', goldLight)
    .draw(pen, { outer: 1.7 });
}

export function standingLamp(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x, y - 116, 34, 30), veil(goldLight, 0.22));
  footShadow(pen, x, y, 20, 6);
  new Sketch(x, y)
    .part('-18,2 -12,-10 12,-10 18,2', gold)
    .rod('0,-8* 0,-96*', mix(gold, lacquerLight, 0.3), 5)
    .part(oval(0, -52, 7, 4), gold)
    .part('-20,-98* -22,-128 -12,-140* 12,-140* 22,-128 20,-98*', mix(goldLight, paper, 0.4))
    .crease('-8,-140 -10,-120 -7,-98', veil(seal, 0.6), 1.6)
    .crease('8,-140 10,-120 7,-98', veil(seal, 0.6), 1.6)
    .part(block(-14, -144, 28, 5, 2), lacquer)
    .part(block(-21, -99, 42, 5, 2), lacquer)
    .draw(pen, { outer: 1.7 });
}

export function vase(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 20, 6);
  const glaze = mix(paper, mist, 0.35);
  const blue = camps.魏;
  const sprig = new Sketch(x, y)
    .rod('-2,-56 -8,-70 -20,-80', lacquerLight, 3)
    .rod('0,-56 8,-74 6,-88', lacquerLight, 3);
  for (const [dx, dy] of [
    [-20, -80],
    [-12, -73],
    [6, -88],
    [9, -76],
    [0, -68],
  ] as const)
    sprig.part(oval(dx, dy, 5), mix(cinnabar, paper, 0.45), { edge: 0.7 });
  sprig
    .part('-7,-56* -9,-46 -20,-32 -16,-6 -10,2* 10,2* 16,-6 20,-32 9,-46 7,-56*', glaze)
    .tone('8,-60* 30,-60* 30,6* 8,6* 12,-24', mix(glaze, night, 0.16))
    .crease('-22,-36 0,-32 22,-36', blue, 2.4)
    .crease('-20,-12 0,-8 20,-12', blue, 2.4)
    .tone(oval(-4, -23, 6, 5), blue)
    .draw(pen, { outer: 1.7 });
}

export function pillar(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 28, 8);
  boxed(pen, x - 26, y - 16, 52, 18, mix(stone, ink, 0.08), 2.2, 6);
  boxed(pen, x - 17, y - 262, 34, 248, seal, 2.3, 2);
  glint(pen, x - 12, y - 258, 5, 240, 0.18);
  shade(pen, x + 6, y - 260, 10, 244, 0.18);
  const coil = new Sketch(x, y);
  for (let turn = 0; turn < 3; turn++)
    coil.rod(`-16,${-52 - turn * 56} 0,${-62 - turn * 56} 16,${-80 - turn * 56}`, gold, 5);
  coil.draw(pen, { outer: 1.2, inner: 0 });
  boxed(pen, x - 24, y - 268, 48, 14, mix(jade, night, 0.15), 2);
}

export function statue(pen: Pen, x: number, y: number): void {
  boxed(pen, x - 62, y - 36, 124, 37, mix(stone, ink, 0.1), 2.3, 3);
  boxed(pen, x - 52, y - 48, 104, 14, mix(stone, paper, 0.2), 2, 3);
  const bronze = mix(gold, jade, 0.2);
  new Sketch(x, y - 46)
    .rod('46,0* 46,-132*', mix(bronze, ink, 0.2), 5)
    .part('46,-134* 62,-122 60,-100 48,-92*', bronze)
    .part('-38,0* -42,-30 -30,-62 -12,-82* 12,-82* 30,-62 42,-30 38,0*', bronze)
    .tone('10,-90* 50,-70* 50,4* 14,4*', mix(bronze, ink, 0.22))
    .crease('-14,-78 0,-60 14,-78', goldLight, 3)
    .part(block(-28, -40, 56, 8, 3), mix(bronze, goldLight, 0.4))
    .part(oval(0, -98, 18, 20), mix(bronze, goldLight, 0.16))
    .part('-12,-88 0,-92 12,-88 7,-62 0,-54* -7,-62', mix(bronze, ink, 0.24))
    .part('-19,-104 -14,-120 0,-128 14,-120 19,-104 0,-108', mix(bronze, ink, 0.14))
    .draw(pen, { outer: 1.9 });
}

export function armourStand(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 26, 7);
  const steel = mix(mist, night, 0.35);
  const suit = new Sketch(x, y)
    .part('-20,2 -14,-8 14,-8 20,2', wood)
    .rod('0,-6* 0,-40*', wood, 6)
    .part('-26,-36* -20,-76* 20,-76* 26,-36* 0,-30', mix(seal, lacquer, 0.2))
    .part('-24,-106 -30,-92 -22,-70* 22,-70* 30,-92 24,-106 0,-112', steel);
  for (const row of [-100, -90, -80]) suit.crease(`-30,${row} 0,${row + 4} 30,${row}`, veil(ink, 0.5), 1.5);
  suit
    .part(oval(0, -90, 7), gold)
    .part('-18,-114* -18,-130 0,-142 18,-130 18,-114* 0,-110', steel)
    .part('0,-142* -4,-156 6,-166 4,-152', cinnabar)
    .draw(pen, { outer: 1.8 });
}

export function hangingScroll(pen: Pen, x: number, y: number): void {
  boxed(pen, x - 26, y - 88, 52, 84, mix(paper, straw, 0.3), 1.8, 1);
  boxed(pen, x - 19, y - 78, 38, 62, paper, 1.2);
  write(pen, '义', x, y - 46, 36, ink);
  for (const bar of [-92, -8]) boxed(pen, x - 31, y + bar, 62, 7, dark, 1.8, 3);
}

export const windowFrame = (pen: Pen, x: number, y: number): void => {
  boxed(pen, x - 40, y - 82, 80, 66, dark, 2.2, 2);
  lattice(pen, x - 33, y - 76, 66, 53, true);
};

export function doorway(pen: Pen, x: number, y: number): void {
  boxed(pen, x - 44, y - 150, 88, 150, dark, 2.4, 2);
  boxed(pen, x - 35, y - 140, 70, 140, mix(paper, goldLight, 0.4), 1.8);
  fill(pen, `${x - 35},${y}* ${x - 18},${y - 40}* ${x + 18},${y - 40}* ${x + 35},${y}*`, color.road);
  for (const side of [-1, 1]) {
    boxed(pen, x + side * 32 - 7, y - 140, 14, 140, seal, 1.8);
    lattice(pen, x + side * 32 - 4, y - 128, 8, 60);
  }
}

export function zither(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 70, 7);
  for (const leg of [-62, 54]) boxed(pen, x + leg, y - 30, 8, 31, dark, 1.8, 1);
  const body = new Sketch(x, y).part('-84,-36 -80,-50 70,-54 84,-46 82,-34 -78,-28', mix(seal, ink, 0.35));
  for (let string = 0; string < 5; string++)
    body.crease(`-78,${-46 + string * 3.4}* 78,${-49 + string * 3}*`, goldLight, 1);
  for (let mark = 0; mark < 9; mark++) body.part(oval(-60 + mark * 14, -33, 1.8), paper, { edge: 0, outlined: false });
  body.draw(pen, { outer: 1.9 });
}

export function goBoard(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 32, 8);
  boxed(pen, x - 34, y - 20, 68, 20, mix(timber, ink, 0.12), 2, 3);
  boxed(pen, x - 38, y - 56, 76, 40, mix(straw, gold, 0.3), 2.1, 3);
  for (let row = 1; row < 6; row++) shade(pen, x - 34, y - 56 + row * 6.6, 68, 1, 0.4);
  for (let column = 1; column < 9; column++) shade(pen, x - 38 + column * 8.4, y - 52, 1, 32, 0.4);
  for (let piece = 0; piece < 14; piece++)
    fill(
      pen,
      oval(
        x - 30 + 8.4 * Math.floor(chanceAt(piece, 1, 3) * 8),
        y - 49 + 6.6 * Math.floor(chanceAt(piece, 2, 3) * 5),
        3.2,
        2.5,
      ),
      piece & 1 ? ink : paper,
    );
}

export function altar(pen: Pen, x: number, y: number): void {
  table(pen, x, y, 172, 26, mix(seal, lacquer, 0.35));
  fill(pen, block(x - 58, y - 46, 116, 34), gold);
  boxed(pen, x - 54, y - 46, 108, 30, mix(cinnabar, lacquer, 0.2), 1.6);
  const offerings = new Sketch(x, y - 56).part('-16,4* -18,-12 18,-12 16,4*', mix(gold, inkSoft, 0.4));
  for (const [dx, height] of [
    [-6, -34],
    [0, -40],
    [6, -34],
  ] as const)
    offerings.rod(`${dx},-12* ${dx},${height}*`, cinnabar, 1.8);
  for (const side of [-1, 1])
    offerings
      .part(block(side * 66 - 5, -30, 10, 32, 2), cinnabar)
      .part(`${side * 66},-46* ${side * 66 + 4},-36 ${side * 66},-30 ${side * 66 - 4},-36`, goldLight)
      .part(oval(side * 38, -2, 13, 5), paper)
      .part(oval(side * 38 - 6, -7, 6), orange)
      .part(oval(side * 38 + 6, -7, 6), orange)
      .part(oval(side * 38, -14, 6), orange);
  offerings.draw(pen, { outer: 1.5, inner: 0.8 });
}

export function pottedPine(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 28, 7);
  pine(pen, x - 2, y - 22, 0.4, 1);
  new Sketch(x, y)
    .part('-32,-24* -26,0* 26,0* 32,-24*', mix(night, mist, 0.3))
    .tone('8,-28* 40,-28* 40,4* 10,4*', mix(night, mist, 0.1))
    .part(block(-35, -29, 70, 8, 3), mix(night, mist, 0.45))
    .draw(pen, { outer: 1.8 });
}
