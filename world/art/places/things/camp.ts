/** Equipment of armies: tents, standards, palisades, engines. */

import { write } from '../../canvas';
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, fill, oval, type Pen } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, castShadow, footShadow, glint, shade } from '../paint/things';
import { lattice } from './house';
import { drawRoof } from './roof';

const { ink, paper, paperDeep, paperLine, seal, gold, goldLight, lacquer, lacquerLight, inkSoft, wood, straw, brick } =
  color;

export type Camp = keyof typeof color.camps;

/** Family names on the banners. The realms that these families found don't exist yet at the time of the story. */
export const HOUSES: Readonly<Record<Camp, string>> = { 魏: '曹', 蜀: '刘', 吴: '孙', 群: '汉' };

const canvas = mix(paper, paperDeep, 0.4);
const canvasShade = mix(paperLine, inkSoft, 0.22);
/** Half of a tent's roof with its scalloped hem, from the tip to the right. */
const HEM = [
  [8, -32],
  [18, -40],
  [28, -33],
  [38, -42],
  [48, -36],
  [58, -46],
] as const;

export function tent(pen: Pen, x: number, y: number, camp: Camp, size = 1, cloth: string = color.camps[camp]): void {
  const hem = (side: 1 | -1) => HEM.map(([dx, dy], index) => `${side * dx},${dy}${index & 1 ? '*' : ''}`);
  footShadow(pen, x - 10, y - 2, 66 * size, 13 * size);
  new Sketch(x, y, size)
    .part('-54,-2* -47,-44* 47,-44* 54,-2* 0,8', canvas)
    .tone('14,2* 12,-44* 47,-44* 54,-2* 34,8', canvasShade)
    .part('-15,3* -10,-40* 10,-40* 15,3*', lacquer)
    .part('-15,3* -10,-40* -1,-40* -5,-16 -22,2*', canvas)
    .part(`0,-100* -18,-74 ${hem(-1).reverse().join(' ')} 0,-39* ${hem(1).join(' ')} 18,-74`, cloth)
    .tone('1,-97* 18,-73 55,-46* 48,-38 38,-43* 28,-35 18,-41* 10,-70', mix(cloth, ink, 0.3))
    .crease('-3,-94 -14,-66 -36,-46', goldLight, 2)
    .crease('0,-94* 0,-42*', goldLight, 2)
    .rod('0,-100* 0,-124*', ink, 3)
    .part('1,-124 14,-128 26,-121* 20,-114 26,-107* 13,-112 1,-108', seal)
    .draw(pen, { outer: 1.3, inner: 1.2 });
}

/** The general's tent, with a board over its entrance. */
export function commandTent(pen: Pen, x: number, y: number): void {
  const cloth = mix(seal, lacquer, 0.15);
  castShadow(pen, x, y, '-90,0* 110,0* 128,-24* 0,-30*');
  new Sketch(x, y)
    .part('-112,0* -100,-84* 100,-84* 112,0*', canvas)
    .tone('40,4* 36,-84* 100,-84* 112,4*', canvasShade)
    .part('-34,2* -22,-82* 22,-82* 34,2*', lacquer)
    .part('-34,2* -22,-82* -4,-82* -12,-30 -46,0*', cloth)
    .part('34,2* 22,-82* 4,-82* 12,-30 46,0*', mix(cloth, ink, 0.2))
    .part(
      '0,-214* -40,-160 -126,-84* -104,-68 -82,-82* -62,-66 -42,-80* -20,-66 0,-80* 20,-66 42,-80* 62,-66 82,-82* 104,-68 126,-84* 40,-160',
      cloth,
    )
    .tone('0,-214* 40,-160 130,-84* 104,-60 62,-60 30,-90', mix(cloth, ink, 0.26))
    .crease('0,-210 -26,-150 -74,-84', goldLight, 3)
    .crease('0,-210 26,-150 74,-84', goldLight, 3)
    .crease('-118,-92 0,-88 118,-92', gold, 4)
    .part(oval(0, -216, 9, 10), gold)
    .draw(pen, { outer: 2.2, inner: 1.2 });
  for (const side of [-1, 1]) standard(pen, x + side * 96, y + 4, '群', 0.66, side, '帅', seal);
}

/** A flag with one character on a tall pole. */
export function standard(
  pen: Pen,
  x: number,
  y: number,
  camp: Camp,
  size = 1,
  side = 1,
  text: string = camp,
  cloth: string = color.camps[camp],
  letter: string = paper,
): void {
  const dark = mix(cloth, ink, 0.3);
  fill(pen, oval(x, y + 1, 20 * size, 5 * size), veil(ink, 0.28));
  const flag = new Sketch(x, y, size * side, size)
    .part('-11,3 -9,-8 0,-10 9,-8 11,3', mix(paperLine, inkSoft, 0.45))
    .part(block(-2, -176, 4, 172, 1.6), lacquerLight)
    .part('0,-192* 4.6,-180 0,-173* -4.6,-180', gold)
    .part('3,-168* 22,-173 44,-166 68,-171* 63,-144 69,-112 63,-84* 42,-78 22,-85 3,-80*', cloth)
    .tone('2,-170* 11,-171 14,-126 10,-78 2,-78*', dark)
    .tone('46,-168 55,-170 51,-126 56,-80 48,-78 43,-124', veil(dark, 0.5))
    .crease('8,-163 22,-167 44,-160 62,-164 58,-140 64,-112 58,-90 42,-84 22,-91 8,-86 8,-163', goldLight, 1.8);
  flag.draw(pen, { outer: 1.7, inner: 0.9 });
  write(pen, text, x + side * 35 * size, y - 124 * size, 46 * size, letter);
}

/** A long cloth that a lord lets hang down a town's wall, with the name of his house. */
export function wallCloth(pen: Pen, x: number, top: number, camp: Camp): void {
  const cloth = mix(color.camps[camp], ink, 0.08);
  const shape = '-25,14* 25,14* 26,80 24,144* 0,166* -24,144* -26,80';
  new Sketch(x + 9, top + 6).part(shape, veil(ink, 0.24)).draw(pen, { outer: 0, inner: 0 });
  new Sketch(x, top)
    .part(shape, cloth)
    .tone('12,10* 30,10* 30,150* 2,168* 15,90', mix(cloth, ink, 0.26))
    .crease('-18,26* 18,26* 18,138* 0,154* -18,138* -18,26*', goldLight, 2)
    .part(block(-33, 9, 66, 8, 4), lacquerLight)
    .part(oval(-34, 13, 5), gold)
    .part(oval(34, 13, 5), gold)
    .draw(pen, { outer: 1.8, inner: 0.9 });
  write(pen, HOUSES[camp], x, top + 76, 34, paper);
}

export function palisade(pen: Pen, x: number, ground: number, width: number, seed = 1): void {
  shade(pen, x, ground - 3, width, 8, 0.2);
  const timber = mix(wood, gold, 0.2);
  const trunks = Math.round(width / 16);
  const fence = new Sketch();
  for (let trunk = 0; trunk < trunks; trunk++) {
    const left = x + (trunk * width) / trunks;
    const height = 74 + 8 * chanceAt(trunk, seed, 3);
    const [a, b, c] = [left + 1, left + 8, left + 15];
    fence
      .part(
        `${a},${ground}* ${a},${ground - height + 12}* ${b},${ground - height}* ${c},${ground - height + 12}* ${c},${ground}*`,
        trunk & 1 ? timber : mix(timber, ink, 0.1),
      )
      .tone(block(b + 2, ground - height, 8, height), veil(ink, 0.16));
  }
  for (const rope of [-56, -22])
    fence.part(block(x - 1, ground + rope, width + 2, 6, 2), straw, { edge: 0.7, outlined: false });
  fence.draw(pen, { outer: 1.8 });
}

export function stakes(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 34, 7);
  const timber = mix(wood, gold, 0.25);
  const crossed = new Sketch(x, y).rod('-38,-16* 40,-16*', mix(wood, ink, 0.1), 7);
  for (const dx of [-28, 0, 28])
    for (const lean of [-1, 1])
      crossed.at(dx, -16, lean * 34, () =>
        crossed.part('-3.6,26* -3.6,-24* 0,-36* 3.6,-24* 3.6,26*', lean > 0 ? timber : mix(timber, ink, 0.14)),
      );
  crossed.draw(pen, { outer: 1.7 });
}

export function watchTower(pen: Pen, x: number, y: number): void {
  castShadow(pen, x, y, '-40,0* 50,0* 80,-20* 0,-20*');
  const beam = mix(wood, ink, 0.08);
  const frame = new Sketch(x, y);
  for (const side of [-1, 1]) frame.rod(`${side * 52},0* ${side * 38},-130*`, beam, 9);
  frame.rod('-46,-52* 44,-84*', wood, 6).rod('46,-52* -44,-84*', wood, 6).rod('-50,-24* 50,-24*', wood, 7);
  frame.draw(pen, { outer: 1.9, inner: 0 });
  for (let rung = 0; rung < 8; rung++) boxed(pen, x - 9, y - 14 - rung * 15, 18, 4, mix(wood, gold, 0.3), 1.2, 1);
  boxed(pen, x - 54, y - 140, 108, 13, mix(wood, gold, 0.18), 2.2, 2);
  for (const side of [-48, 40]) boxed(pen, x + side, y - 204, 8, 66, wood, 1.8);
  boxed(pen, x - 48, y - 170, 96, 31, mix(wood, paperDeep, 0.25), 2);
  for (let plank = 1; plank < 6; plank++) shade(pen, x - 48 + plank * 16, y - 169, 1.4, 29, 0.4);
  drawRoof(pen, {
    x: x - 46,
    width: 92,
    eave: y - 200,
    rise: 40,
    overhang: 14,
    inset: 30,
    lift: 6,
    straw: true,
    seed: 6,
  });
}

/** An entrance of two timber towers under one beam. */
export function campGate(pen: Pen, x: number, y: number): void {
  castShadow(pen, x, y, '-160,0* 170,0* 190,-18* -130,-18*');
  for (const side of [-1, 1]) {
    const left = x + side * 128 - 36;
    palisade(pen, left, y, 72, 4 + side);
    boxed(pen, left - 4, y - 148, 80, 14, mix(wood, gold, 0.18), 2.2, 2);
    for (const post of [0, 64]) boxed(pen, left + post, y - 206, 8, 62, wood, 1.8);
    boxed(pen, left, y - 178, 72, 31, mix(wood, paperDeep, 0.25), 2);
    for (const post of [2, 62]) boxed(pen, left + post, y - 134, 9, 62, wood, 1.8);
    drawRoof(pen, {
      x: left + 2,
      width: 68,
      eave: y - 202,
      rise: 34,
      overhang: 12,
      inset: 22,
      lift: 6,
      straw: true,
      seed: 7 + side,
    });
  }
  boxed(pen, x - 96, y - 150, 192, 16, mix(wood, gold, 0.1), 2.4, 2);
  boxed(pen, x - 96, y - 122, 192, 9, wood, 2, 2);
  for (const side of [-1, 1]) {
    const leaf = new Sketch(x + side * 92, y, side, 1).part('0,-112* -32,-124* -32,6* 0,0*', mix(wood, gold, 0.16));
    for (const seam of [-10, -21]) leaf.crease(`${seam},-124* ${seam},6*`, veil(ink, 0.5));
    leaf.crease('-34,-96* 2,-84*', straw, 5).crease('-34,-30* 2,-26*', straw, 5).draw(pen, { outer: 1.9 });
  }
  standard(pen, x, y - 146, '群', 0.42, 1, '营', seal);
}

export function catapult(pen: Pen, x: number, y: number): void {
  footShadow(pen, x - 12, y, 74, 12);
  const timber = mix(wood, gold, 0.18);
  new Sketch(x, y)
    .rod('-66,-14* 66,-14*', mix(wood, ink, 0.1), 11)
    .rod('-44,-16* -8,-92*', timber, 9)
    .rod('34,-16* -2,-92*', timber, 9)
    .rod('-64,-136* 46,-62*', mix(timber, paperDeep, 0.2), 8)
    .part('-78,-150 -58,-150 -54,-132 -68,-124 -82,-134', mix(brick, color.mist, 0.3))
    .part(block(32, -70, 24, 28, 3), mix(brick, ink, 0.2))
    .part(oval(-5, -92, 8), gold)
    .draw(pen, { outer: 1.9 });
  for (const dx of [-48, 46])
    new Sketch(x + dx, y - 14)
      .part(oval(0, 0, 18), mix(wood, ink, 0.12))
      .tone(oval(0, 0, 11), mix(wood, gold, 0.25))
      .part(oval(0, 0, 4.4), gold)
      .draw(pen, { outer: 1.8 });
}

export function weaponRack(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 60, 7);
  for (const post of [-66, 58]) boxed(pen, x + post, y - 54, 8, 54, wood, 1.9, 2);
  const steel = mix(color.mist, color.night, 0.3);
  const arms = new Sketch(x, y);
  for (const [dx, head] of [
    [-46, '0,-92* 6,-78 0,-66* -6,-78'],
    [-24, '0,-90* 10,-84 12,-70 0,-64* -3,-76'],
    [0, '0,-96* 5,-80 0,-66* -5,-80'],
    [24, '-12,-86 0,-82 12,-86 9,-68 0,-72 -9,-68'],
    [46, '0,-92* 6,-78 0,-66* -6,-78'],
  ] as const)
    arms.at(dx, 0, 0, () =>
      arms
        .rod('0,-4* 0,-70*', mix(lacquerLight, gold, 0.3), 3.6)
        .part(head, steel)
        .part(oval(0, -64, 4.4, 5), seal),
    );
  arms.draw(pen, { outer: 1.5, inner: 0.8 });
  for (const bar of [-46, -18]) boxed(pen, x - 70, y + bar, 140, 8, mix(wood, gold, 0.2), 1.9, 2);
}

export function warDrum(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 36, 9);
  new Sketch(x, y)
    .rod('-30,0* -12,-60*', lacquerLight, 7)
    .rod('30,0* 12,-60*', lacquerLight, 7)
    .rod('-26,-14* 26,-14*', lacquerLight, 6)
    .part(oval(0, -66, 38), seal)
    .part(oval(-3, -67, 30), mix(paper, paperDeep, 0.5))
    .tone(oval(-3, -67, 11), mix(seal, paper, 0.15))
    .tone(oval(-3, -67, 5), goldLight)
    .draw(pen, { outer: 1.9 });
  for (let stud = 0; stud < 14; stud++) {
    const angle = (stud / 7) * Math.PI;
    fill(pen, oval(x - 1 + Math.cos(angle) * 34, y - 66 + Math.sin(angle) * 34, 2), gold);
  }
}

/** A corner tower of a town wall, with loopholes. */
export function arrowTower(pen: Pen, x: number, y: number): void {
  const face = mix(brick, paper, 0.12);
  castShadow(pen, x, y, '-60,0* 84,0* 104,-34* 0,-40*');
  boxed(pen, x - 78, y - 188, 156, 188, face, 2.8);
  shade(pen, x + 40, y - 188, 38, 188, 0.13);
  shade(pen, x - 78, y - 18, 156, 18, 0.12);
  for (let row = 0; row < 11; row++)
    for (let stone = 0; stone < 5; stone++)
      if (chanceAt(stone, row, 19) < 0.5)
        shade(pen, x - 72 + stone * 30 + (row & 1) * 14, y - 176 + row * 16, 22, 1.4, 0.3);
  for (const dx of [-40, 24]) boxed(pen, x + dx, y - 108, 16, 30, mix(ink, lacquer, 0.5), 2, 7);
  for (let merlon = 0; merlon < 4; merlon++) {
    boxed(pen, x - 82 + merlon * 43, y - 208, 32, 24, face, 2.2, 1);
    glint(pen, x - 80 + merlon * 43, y - 206, 28, 3, 0.3);
  }
  boxed(pen, x - 56, y - 246, 112, 44, mix(lacquer, ink, 0.2), 2.2);
  for (let bay = 0; bay < 3; bay++) lattice(pen, x - 49 + bay * 37, y - 240, 24, 30, true);
  for (let post = 0; post < 4; post++) boxed(pen, x - 60 + post * 37, y - 246, 8, 44, seal, 1.7);
  drawRoof(pen, {
    x: x - 58,
    width: 116,
    eave: y - 242,
    rise: 58,
    overhang: 19,
    inset: 30,
    lift: 12,
    seed: 9,
    ball: true,
  });
}
