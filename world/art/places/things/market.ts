/** Stalls, the well, and what stands about in streets and yards. */
import { Path2D } from '@napi-rs/canvas';
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { write } from '../paint/letters';
import { block, fill, oval, type Pen, type Point, polygon, stroke } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, castShadow, footShadow, glint, shade } from '../paint/things';
import { lantern } from './house';
import { petals } from './plants';
import { drawRoof } from './roof';

const { ink, paper, paperDeep, mist, jade, night, seal, gold, goldLight, lacquer, lacquerLight, inkSoft, outline } =
  color;
const { brick, wood, straw, cinnabar } = color;
const pale = mix(brick, mist, 0.42);

/* ---- goods ---- */

type Goods = (sketch: Sketch, width: number) => void;

/** Round things in a basket: their colour and the light on them. */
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
  fruit: heap(mix('#d77f2a', seal, 0.2), goldLight),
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
  castShadow(pen, [
    [x + 6, ground - 8],
    [x + width + 4, ground - 28],
    [x + width + 34, ground - 10],
    [x + width + 30, ground + 8],
    [x + 26, ground + 12],
  ]);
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

/** A cloth with one character on a pole. */
export function banner(pen: Pen, x: number, ground: number, text: string, cloth = paperDeep, letter = seal): void {
  boxed(pen, x - 2.5, ground - 152, 5, 150, wood, 1.8, 2);
  new Sketch(x, ground)
    .part('3,-146* 40,-144* 38,-112 41,-82* 22,-90* 3,-80*', cloth)
    .tone(block(0, -150, 46, 11), mix(letter, cloth, 0.1))
    .draw(pen, { outer: 1.8 });
  write(pen, text, x + 21, ground - 115, 31, letter);
}

/* ---- what stands about ---- */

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

export function jar(pen: Pen, x: number, y: number, size = 1, clay = lacquerLight): void {
  fill(pen, oval(x + 4 * size, y, 15 * size, 5 * size), veil(ink, 0.2));
  new Sketch(x, y, size)
    .part('-7,-34* -14,-22 -12,-4 -7,1 7,1 12,-4 14,-22 7,-34*', clay)
    .tone(block(4, -40, 16, 44), mix(clay, ink, 0.26))
    .part(oval(0, -34, 8.5, 4), cinnabar)
    .part(block(-5, -25, 10, 11, 1), paperDeep, { edge: 0.8 })
    .draw(pen, { outer: 1.6, inner: 0.9 });
}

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

export function crates(pen: Pen, x: number, y: number): void {
  castShadow(pen, [
    [x - 34, y],
    [x + 40, y],
    [x + 50, y - 20],
    [x + 30, y - 30],
  ]);
  for (const [left, foot, size] of [
    [-38, 0, 40],
    [4, 2, 36],
    [-20, -36, 34],
  ] as const) {
    const [px, py] = [x + left, y + foot - size];
    boxed(pen, px, py, size, size, mix(wood, paperDeep, 0.34), 2.2, 2);
    boxed(pen, px + 5, py + 5, size - 10, size - 10, mix(wood, gold, 0.25), 1.4);
    stroke(
      pen,
      polygon(
        [
          [px + 6, py + size - 6],
          [px + size - 6, py + 6],
        ],
        true,
      ),
      mix(wood, paperDeep, 0.4),
      4,
    );
  }
}

export function barrel(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 24, 8);
  const staves = new Sketch(x, y)
    .part('-19,-50* -25,-26 -19,0* 0,5 19,0* 25,-26 19,-50*', mix(wood, gold, 0.22))
    .tone(block(7, -54, 24, 64), mix(wood, ink, 0.16));
  for (const stave of [-11, 0, 11])
    staves.crease(
      polygon(
        [
          [stave, -50],
          [stave * 1.2, -24],
          [stave, 4],
        ],
        true,
      ),
      veil(ink, 0.4),
    );
  for (const hoop of [-40, -14])
    staves.part(
      [
        [-22, hoop],
        [0, hoop + 4],
        [22, hoop],
        [23, hoop + 6],
        [0, hoop + 10],
        [-23, hoop + 6],
      ],
      mix(inkSoft, mist, 0.3),
    );
  staves.part(oval(0, -50, 19, 6.4), mix(wood, paperDeep, 0.35)).draw(pen, { outer: 1.8 });
}

/** A filled sack with its mouth tied, or open with what it holds. */
export function sack(pen: Pen, x: number, y: number, size = 1, content?: string): void {
  footShadow(pen, x, y, 17 * size, 6 * size);
  const cloth = mix(straw, paper, 0.25);
  const bag = new Sketch(x, y, size)
    .part('-9,-32* -17,-16 -16,0 0,4 16,0 17,-16 9,-32*', cloth)
    .tone(block(5, -36, 16, 44), mix(cloth, ink, 0.18));
  if (content) bag.part(oval(0, -32, 11, 5), mix(cloth, ink, 0.1)).part(oval(0, -34, 8.4, 4), content);
  else bag.part('-9,-31 -12,-41* -3,-38 2,-42* 5,-37 12,-41* 9,-31', cloth).part(block(-10, -34, 20, 4.4, 2), seal);
  bag.draw(pen, { outer: 1.6, inner: 0.9 });
}

export function basket(pen: Pen, x: number, y: number, fruit: string): void {
  footShadow(pen, x, y, 19, 6);
  const weave = new Sketch(x, y).part('-19,-20* -15,0 0,4 15,0 19,-20*', mix(straw, lacquerLight, 0.22));
  for (const row of [-14, -8, -2])
    weave.crease(
      [
        [-20, row],
        [0, row + 4],
        [20, row],
      ],
      veil(lacquerLight, 0.6),
    );
  weave.part(oval(0, -20, 19, 6), mix(lacquerLight, ink, 0.2));
  for (const [dx, dy] of [
    [-10, -23],
    [0, -25],
    [10, -23],
    [-4, -20],
    [6, -20],
  ] as const)
    weave.part(oval(dx, dy, 5.6, 5.2), fruit).tone(oval(dx - 1.6, dy - 1.8, 2.2, 1.8), mix(fruit, paper, 0.5));
  weave.draw(pen, { outer: 1.5, inner: 0.8 });
}

export function cart(pen: Pen, x: number, y: number): void {
  footShadow(pen, x - 10, y, 70, 12);
  const wheel = (dx: number) => {
    const rim = new Sketch(x + dx, y - 22)
      .part(oval(0, 0, 24), mix(wood, ink, 0.1))
      .tone(oval(0, 0, 17), mix(lacquer, ink, 0.4));
    for (let spoke = 0; spoke < 6; spoke++) {
      const angle = (spoke / 6) * Math.PI * 2;
      rim.crease(
        polygon(
          [
            [0, 0],
            [Math.cos(angle) * 20, Math.sin(angle) * 20],
          ],
          true,
        ),
        mix(wood, gold, 0.3),
        4,
      );
    }
    rim.part(oval(0, 0, 5.4), gold).draw(pen, { outer: 1.8 });
  };
  new Sketch(x, y)
    .rod('30,-36 64,-30 88,-12', mix(wood, gold, 0.2), 5)
    .part('-62,-64* 44,-64* 40,-32* -56,-32*', mix(wood, gold, 0.2))
    .tone(block(-70, -44, 130, 14), mix(wood, ink, 0.14))
    .crease('-62,-50* 44,-50*', veil(ink, 0.45), 1.4)
    .draw(pen, { outer: 1.9 });
  for (const [dx, content] of [
    [-42, goldLight],
    [-12, undefined],
    [20, mix(jade, paper, 0.3)],
  ] as const)
    sack(pen, x + dx, y - 58, 0.86, content);
  wheel(-8);
}

export function noticeBoard(pen: Pen, x: number, y: number): void {
  castShadow(pen, [
    [x - 60, y],
    [x + 60, y],
    [x + 84, y - 14],
    [x - 30, y - 14],
  ]);
  for (const post of [-62, 54]) boxed(pen, x + post, y - 108, 9, 108, wood, 2, 2);
  boxed(pen, x - 56, y - 98, 112, 66, mix(wood, paperDeep, 0.2), 2.2, 2);
  for (const [dx, dy, width, height, turn] of [
    [-46, -90, 34, 48, -0.03],
    [-6, -92, 30, 40, 0.04],
    [28, -88, 22, 46, -0.05],
  ] as const) {
    pen.save();
    pen.translate(x + dx, y + dy);
    pen.rotate(turn);
    boxed(pen, 0, 0, width, height, paper, 1.4, 1);
    for (let column = 1; column * 7 < width - 4; column++)
      shade(pen, column * 7, 7, 2, (height - 14) * (0.6 + 0.4 * chanceAt(column, dx, 3)), 0.55);
    pen.fillStyle = cinnabar;
    pen.fillRect(4, height - 12, 7, 7);
    pen.restore();
  }
  drawRoof(pen, { x: x - 58, width: 116, eave: y - 104, rise: 24, overhang: 12, inset: 10, lift: 6, seed: 3 });
}

export function signpost(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 14, 5);
  boxed(pen, x - 4, y - 96, 8, 96, wood, 1.9, 2);
  for (const [top, side, tone] of [
    [-90, 1, mix(wood, paperDeep, 0.45)],
    [-62, -1, mix(wood, paperDeep, 0.3)],
  ] as const)
    new Sketch(x, y + top)
      .part(
        polygon([
          [-side * 12, 0],
          [side * 30, 0],
          [side * 42, 10],
          [side * 30, 20],
          [-side * 12, 20],
        ]),
        tone,
      )
      .crease(
        polygon(
          [
            [-side * 4, 10],
            [side * 26, 10],
          ],
          true,
        ),
        veil(ink, 0.6),
        3,
      )
      .draw(pen, { outer: 1.6 });
}

export function lanternPost(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 14, 5);
  boxed(pen, x - 20, y - 134, 6, 134, seal, 1.9, 2);
  boxed(pen, x - 26, y - 126, 46, 6, seal, 1.9, 2);
  boxed(pen, x - 25, y - 8, 16, 9, pale, 1.8, 2);
  lantern(pen, x + 10, y - 112, 1.5);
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

export function bench(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 36, 6);
  for (const leg of [-32, 24]) boxed(pen, x + leg, y - 22, 8, 23, mix(wood, ink, 0.15), 1.8, 1);
  boxed(pen, x - 40, y - 30, 80, 12, mix(wood, gold, 0.28), 2, 3);
  glint(pen, x - 37, y - 28, 74, 3, 0.25);
}

export function trough(pen: Pen, x: number, y: number): void {
  castShadow(pen, [
    [x - 64, y],
    [x + 68, y],
    [x + 80, y - 16],
    [x, y - 20],
  ]);
  boxed(pen, x - 66, y - 34, 132, 35, pale, 2.2, 6);
  boxed(pen, x - 58, y - 30, 116, 14, mix(color.waterDark, night, 0.2), 1.8, 5);
  glint(pen, x - 40, y - 25, 34, 2, 0.5);
  glint(pen, x + 12, y - 21, 26, 2, 0.4);
}

export function flowerTub(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 26, 8);
  const tub = new Sketch(x, y)
    .part('-24,-30* -20,0 0,4 20,0 24,-30*', mix(night, mist, 0.35))
    .tone(block(6, -34, 30, 40), mix(night, ink, 0.1))
    .crease('-22,-20 0,-15 22,-20', goldLight, 2.4);
  tub.part(oval(0, -30, 24, 7), mix(lacquer, ink, 0.2));
  for (const [dx, dy, tone] of [
    [-14, -34, cinnabar],
    [12, -35, gold],
    [-2, -46, paper],
  ] as const) {
    tub.part(
      [
        [dx - 9, -28],
        [dx - 6, dy],
        [dx + 6, dy],
        [dx + 9, -28],
      ],
      mix(color.grassDark, jade, 0.6),
    );
    tub.at(dx, dy, 0, () => petals(tub, mix(tone, paper, 0.3), mix(tone, paper, 0.5), 76, 13));
  }
  tub.draw(pen, { outer: 1.6, inner: 0.8 });
}

export function chest(pen: Pen, x: number, y: number, open: boolean): void {
  footShadow(pen, x, y, 34, 8);
  const lid: Point[] = open
    ? [
        [-33, -30, 1],
        [-36, -58],
        [-30, -66, 1],
        [30, -66, 1],
        [36, -58],
        [33, -30, 1],
      ]
    : [
        [-35, -28, 1],
        [-34, -42],
        [-24, -50],
        [24, -50],
        [34, -42],
        [35, -28, 1],
      ];
  const box = new Sketch(x, y).part(lid, open ? mix(lacquer, ink, 0.2) : mix(seal, lacquer, 0.3));
  if (open) {
    box.part(oval(0, -30, 32, 9), mix(ink, lacquer, 0.4));
    for (const [dx, dy, tone] of [
      [-16, -33, gold],
      [0, -36, goldLight],
      [15, -33, gold],
      [6, -30, jade],
    ] as const)
      box.part(oval(dx, dy, 8, 6), tone);
  }
  box
    .part(block(-33, -30, 66, 31, 3), mix(seal, lacquer, 0.4))
    .tone(block(8, -32, 30, 36), mix(lacquer, ink, 0.1))
    .part(block(-35, -30, 70, 6, 2), gold)
    .part(block(-7, -30, 14, 15, 3), goldLight)
    .tone(oval(0, -22, 2.2, 3), ink);
  for (const band of [-27, 20]) box.part(block(band, -30, 7, 31, 1), gold, { edge: 0.8 });
  box.draw(pen, { outer: 1.9 });
}

export function campfire(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x, y - 8, 42, 20), veil('#d77f2a', 0.22));
  const hearth = new Sketch(x, y);
  for (let stone = 0; stone < 9; stone++) {
    const angle = (stone / 9) * Math.PI * 2;
    hearth
      .part(oval(Math.cos(angle) * 28, -8 + Math.sin(angle) * 12, 8, 6), pale)
      .tone(oval(Math.cos(angle) * 28 - 2, -10 + Math.sin(angle) * 12, 4, 3), mix(pale, paper, 0.4));
  }
  hearth.rod('-20,-2 18,-18', mix(wood, ink, 0.2), 8).rod('20,-2 -16,-18', wood, 8);
  for (const [size, tone] of [
    [1, cinnabar],
    [0.7, '#e08a2c'],
    [0.42, goldLight],
  ] as const)
    hearth.part(
      [
        [0, -66 * size - 10, 1],
        [9 * size, -42 * size - 8],
        [20 * size, -32 * size - 8, 1],
        [15 * size, -8],
        [0, -4],
        [-15 * size, -8],
        [-19 * size, -36 * size - 8, 1],
        [-8 * size, -34 * size - 8],
      ],
      tone,
      { edge: 0, outlined: size === 1 },
    );
  hearth.draw(pen, { outer: 1.8 });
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

export function fishRack(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 70, 8);
  const rack = new Sketch(x, y)
    .rod('-72,0 -60,-78', wood, 5)
    .rod('-50,0 -62,-78', wood, 5)
    .rod('72,0 60,-78', wood, 5)
    .rod('50,0 62,-78', wood, 5)
    .rod('-68,-74 68,-74', mix(wood, gold, 0.25), 5);
  for (let fish = 0; fish < 6; fish++)
    rack.at(-50 + fish * 20, -68, (chanceAt(fish, 1, 2) - 0.5) * 12, () =>
      rack
        .part('0,0* 6,14 4,30 8,40* 0,36 -8,40* -4,30 -6,14', mix(night, mist, 0.55))
        .tone(block(0, 0, 8, 40), mix(mist, paper, 0.4)),
    );
  rack.draw(pen, { outer: 1.6, inner: 0.8 });
}

export function ropeCoil(pen: Pen, x: number, y: number): void {
  fill(pen, oval(x + 4, y + 3, 26, 11), veil(ink, 0.2));
  for (const [radius, tone] of [
    [24, straw],
    [17, mix(straw, lacquerLight, 0.25)],
    [10, straw],
  ] as const) {
    stroke(pen, oval(x, y, radius, radius * 0.42), outline, 8.4);
    stroke(pen, oval(x, y, radius, radius * 0.42), tone, 5.4);
  }
}

export function mat(pen: Pen, x: number, y: number): void {
  boxed(pen, x - 42, y - 24, 84, 48, straw, 1.8, 2);
  for (let row = 1; row < 8; row++) shade(pen, x - 40, y - 24 + row * 6, 80, 1.3, 0.22);
  for (const side of [-42, 36]) boxed(pen, x + side, y - 24, 6, 48, jade, 1.2);
}
