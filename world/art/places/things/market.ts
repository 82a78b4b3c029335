/** Stalls with their goods and banners. */
import { Path2D } from '@napi-rs/canvas';
import { write } from '../../canvas';
import * as color from '../paint/colors';
import { mix, orange } from '../paint/colors';
import { block, fill, oval, type Pen, polygon, stroke } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, castShadow, shade } from '../paint/things';

const { ink, paper, paperDeep, mist, jade, night, seal, gold, goldLight, lacquerLight, outline } = color;
const { wood, straw, cinnabar } = color;

/* ---- goods ---- */

type Goods = (sketch: Sketch, width: number) => void;

/** A basket of round goods, by their colour and that of the light on them. */
const heap =
  (tone: string, light: string): Goods =>
  (sketch, width) => {
    sketch
      .part(oval(0, 0, width * 0.4, 11), mix(straw, lacquerLight, 0.2))
      .tone(oval(0, -2, width * 0.33, 7), lacquerLight);
    for (const [x, y] of [
      [-0.2, -7],
      [0.2, -7],
      [0, -12],
      [-0.28, -1],
      [0, -1],
      [0.28, -1],
    ] as const)
      sketch.part(oval(x * width, y, 6.6, 6), tone).tone(oval(x * width - 2, y - 2, 2.6, 2.2), light);
  };

const goods = {
  fruit: heap(mix(orange, seal, 0.2), goldLight),
  greens: heap(mix(jade, paper, 0.25), mix(paper, jade, 0.2)),
  peaches: heap(mix(cinnabar, paper, 0.4), mix(cinnabar, paper, 0.7)),
  eggs: heap(mix(paper, gold, 0.12), paper),
  grain(sketch, width) {
    sketch.part(oval(0, 0, width * 0.4, 11), mix(straw, lacquerLight, 0.2)).part(
      [
        [-width * 0.3, -2],
        [-width * 0.16, -11],
        [0, -15],
        [width * 0.16, -11],
        [width * 0.3, -2],
        [0, 3],
      ],
      goldLight,
    );
  },
  jars(sketch) {
    for (const [x, y, tone] of [
      [-11, -1, mix(lacquerLight, gold, 0.2)],
      [10, -2, mix(night, mist, 0.3)],
      [0, 5, lacquerLight],
    ] as const)
      sketch
        .part(
          [
            [x - 4, y - 17, 1],
            [x - 9, y - 9],
            [x - 7, y + 1],
            [x + 7, y + 1],
            [x + 9, y - 9],
            [x + 4, y - 17, 1],
          ],
          tone,
        )
        .tone(block(x + 2, y - 20, 10, 24), mix(tone, ink, 0.25))
        .part(oval(x, y - 17, 5, 2.6), seal);
  },
  cloth(sketch, width) {
    for (const [roll, tone] of [jade, cinnabar, mix(night, mist, 0.25), gold].entries())
      sketch
        .part(block(-width * 0.36, -16 + roll * 5.4, width * 0.72, 6.6, 3), tone)
        .part(oval(-width * 0.36 + 3, -12.6 + roll * 5.4, 3, 3.2), mix(tone, paper, 0.45), { edge: 0.8 });
  },
} satisfies Record<string, Goods>;

export interface Stall {
  goods: readonly (keyof typeof goods)[];
  /** Colours of the awning's stripes. */
  stripes?: readonly [string, string];
  flag?: string;
}

/** A table under a striped awning whose front stands on `ground`. */
export function stall(
  pen: Pen,
  x: number,
  ground: number,
  width: number,
  { goods: wares, stripes, flag }: Stall,
): void {
  const height = 108;
  castShadow(pen, x, ground, `6,-8* ${width + 4},-28* ${width + 34},-10* ${width + 30},8* 26,12*`);
  for (const pole of [x + 3, x + width - 9]) boxed(pen, pole, ground - height, 6, height - 24, wood, 1.8);
  shade(pen, x + 8, ground - height + 26, width - 16, 54, 0.3);
  for (const leg of [x, x + width - 8]) boxed(pen, leg, ground - 36, 8, 36, wood, 1.8);
  const top = polygon([
    [x + 2, ground - 62],
    [x + width - 2, ground - 62],
    [x + width + 8, ground - 36],
    [x - 8, ground - 36],
  ]);
  fill(pen, top, mix(wood, gold, 0.35));
  stroke(pen, top, outline, 2.2);
  const room = (width - 4) / wares.length;
  for (const [index, name] of wares.entries()) {
    const sketch = new Sketch(x + 2 + room * (index + 0.5), ground - 46);
    goods[name](sketch, room);
    sketch.draw(pen, { outer: 1.5, inner: 0.9 });
  }
  boxed(pen, x - 8, ground - 36, width + 16, 9, mix(wood, gold, 0.2), 2);
  boxed(pen, x - 3, ground - 27, width + 6, 25, mix(wood, ink, 0.12), 2);
  for (let plank = 1; plank < width / 18; plank++) shade(pen, x + plank * 18, ground - 26, 1.3, 23, 0.4);
  awning(pen, x, ground - height - 22, width, stripes ?? [seal, mix(paper, paperDeep, 0.3)]);
  if (flag) banner(pen, x + width + 22, ground, flag);
}

function awning(pen: Pen, x: number, top: number, width: number, stripes: readonly [string, string]): void {
  const hem = top + 48;
  const count = Math.round(width / 22) | 1;
  const lower = (index: number) => x - 16 + ((width + 32) * index) / count;
  const upper = (index: number) => x - 2 + ((width + 4) * index) / count;
  const cloth = new Sketch();
  for (let index = 0; index < count; index++) {
    const [left, right] = [lower(index), lower(index + 1)];
    const bow = (edge: number) => (upper(edge) + lower(edge)) / 2 + (edge - count / 2) * 0.6;
    const stripe = new Path2D();
    stripe.moveTo(upper(index), top);
    stripe.lineTo(upper(index + 1), top);
    stripe.quadraticCurveTo(bow(index + 1), top + 28, right, hem);
    stripe.quadraticCurveTo((left + right) / 2, hem + 17, left, hem);
    stripe.quadraticCurveTo(bow(index), top + 28, upper(index), top);
    const tone = stripes[index & 1 ? 1 : 0];
    cloth
      .part(stripe, tone)
      .tone(block(left - 10, hem - 3, right - left + 20, 26), mix(tone, ink, 0.18))
      .tone(block(left - 30, top, right - left + 60, 9), mix(tone, paper, 0.22));
  }
  cloth.part(block(x - 7, top - 5, width + 14, 8, 4), wood).draw(pen, { outer: 1.9, inner: 0.9 });
}

/** A pole with a cloth that shows one character. */
export function banner(pen: Pen, x: number, ground: number, text: string, cloth = paperDeep, letter = seal): void {
  boxed(pen, x - 2.5, ground - 152, 5, 150, wood, 1.8, 2);
  new Sketch(x, ground)
    .part('3,-146* 40,-144* 38,-112 41,-82* 22,-90* 3,-80*', cloth)
    .tone(block(0, -150, 46, 11), mix(letter, cloth, 0.1))
    .draw(pen, { outer: 1.8 });
  write(pen, text, x + 21, ground - 115, 31, letter);
}
