/** Things for the fields outside the towns: a gate over the road, and petals under the peach trees. */
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { signboard } from '../paint/letters';
import { block, fill, oval, type Pen } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, castShadow, glint } from '../paint/things';
import { lantern } from './house';
import { drawRoof } from './roof';

const { ink, paper, lacquer, lacquerLight, gold, cinnabar, wood } = color;

/** A gate over a road: two posts, a roof of straw, a board with a name, and a lantern at each side. */
export function wayGate(pen: Pen, x: number, y: number, name = '桃园'): void {
  castShadow(pen, x, y, '-150,0* 160,0* 186,-16* -124,-16*');
  for (const side of [-1, 1]) {
    const post = x + side * 136;
    boxed(pen, post - 22, y - 12, 44, 14, mix(color.brick, color.mist, 0.4), 2, 3);
    boxed(pen, post - 10, y - 190, 20, 180, wood, 2.4, 2);
    glint(pen, post - 6, y - 186, 4, 172, 0.22);
    for (const up of [50, 128]) boxed(pen, post - 12, y - up, 24, 8, mix(gold, lacquerLight, 0.3), 1.6, 2);
  }
  boxed(pen, x - 166, y - 176, 332, 16, mix(wood, ink, 0.1), 2.4, 3);
  boxed(pen, x - 150, y - 206, 300, 14, wood, 2.2, 2);
  new Sketch(x, y)
    .part(block(-64, -194, 9, 22), wood)
    .part(block(55, -194, 9, 22), wood)
    .draw(pen, { outer: 1.6 });
  drawRoof(pen, {
    x: x - 146,
    width: 292,
    eave: y - 204,
    rise: 46,
    overhang: 28,
    inset: 26,
    lift: 14,
    straw: true,
    seed: 5,
  });
  signboard(pen, name, x, y - 168, 32);
  for (const side of [-1, 1]) {
    fill(pen, block(x + side * 100 - 1, y - 162, 2, 18), lacquer);
    lantern(pen, x + side * 100, y - 140, 1.15);
  }
}

/** Petals on the ground. They lie closer in the middle of a tile, so that several tiles look like drifts. */
export function petals(pen: Pen): void {
  const pink = mix(cinnabar, paper, 0.56);
  for (let petal = 0; petal < 26; petal++) {
    const ask = (question: number) => chanceAt(petal, question, 12);
    const [px, py] = [48 + 84 * (ask(1) - 0.5), 48 + 78 * (ask(2) - 0.5)];
    const turn = ask(3) * 3;
    fill(pen, oval(px + 0.8, py + 1.4, 3.6, 2, turn), veil(ink, 0.2));
    fill(pen, oval(px, py, 3.6, 2.1, turn), petal % 3 ? pink : mix(pink, paper, 0.5));
  }
}
