/** Things that stand about in yards and streets: jars and crates, carts, benches, fires. */
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, orange, veil } from '../paint/colors';
import { block, fill, oval, type Pen, type Point, polygon, stroke } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, castShadow, footShadow, glint, shade } from '../paint/things';
import { lantern } from './house';
import { petalCup } from './plants';
import { drawRoof } from './roof';

const { ink, paper, paperDeep, mist, jade, night, seal, gold, goldLight, lacquer, lacquerLight, inkSoft, outline } =
  color;
const { brick, wood, straw, cinnabar } = color;
const pale = mix(brick, mist, 0.42);

export function jar(pen: Pen, x: number, y: number, size = 1, clay = lacquerLight): void {
  fill(pen, oval(x + 4 * size, y, 15 * size, 5 * size), veil(ink, 0.2));
  new Sketch(x, y, size)
    .part('-7,-34* -14,-22 -12,-4 -7,1 7,1 12,-4 14,-22 7,-34*', clay)
    .tone(block(4, -40, 16, 44), mix(clay, ink, 0.26))
    .part(oval(0, -34, 8.5, 4), cinnabar)
    .part(block(-5, -25, 10, 11, 1), paperDeep, { edge: 0.8 })
    .draw(pen, { outer: 1.6, inner: 0.9 });
}

export function crates(pen: Pen, x: number, y: number): void {
  castShadow(pen, x, y, '-34,0* 40,0* 50,-20* 30,-30*');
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

/** A filled sack. With the colour of its `content`, it is open, else tied. */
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
  castShadow(pen, x, y, '-60,0* 60,0* 84,-14* -30,-14*');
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

export function bench(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 36, 6);
  for (const leg of [-32, 24]) boxed(pen, x + leg, y - 22, 8, 23, mix(wood, ink, 0.15), 1.8, 1);
  boxed(pen, x - 40, y - 30, 80, 12, mix(wood, gold, 0.28), 2, 3);
  glint(pen, x - 37, y - 28, 74, 3, 0.25);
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
    tub.at(dx, dy, 0, () => petalCup(tub, mix(tone, paper, 0.3), mix(tone, paper, 0.5), 76, 13));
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
  fill(pen, oval(x, y - 8, 42, 20), veil(orange, 0.22));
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
    [0.7, orange],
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
