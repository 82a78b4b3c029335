/** Landmarks: pagoda, pavilion, arch of honour, lions, caves and peaks. */
import { chanceAt, chances } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { signboard } from '../paint/letters';
import { block, brush, fill, oval, type Pen, type Point, placed, within } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { boxed, castShadow, footShadow, glint, shade } from '../paint/things';
import { lattice } from './house';
import { drawRoof } from './roof';

const { ink, paper, mist, jade, night, seal, gold, lacquer, brick, slate, outline, grass, land } = color;
const pale = mix(brick, mist, 0.42);

export function pagoda(pen: Pen, x: number, y: number): void {
  castShadow(pen, x, y, '-70,0* 92,0* 126,-30* 0,-36*');
  boxed(pen, x - 96, y - 18, 192, 20, pale, 2.4, 2);
  boxed(pen, x - 84, y - 30, 168, 14, mix(pale, paper, 0.2), 2.2, 2);
  let foot = y - 30;
  for (let floor = 0; floor < 5; floor++) {
    const width = 132 - floor * 18;
    const height = 46 - floor * 3;
    boxed(pen, x - width / 2, foot - height, width, height, floor ? mix(seal, lacquer, 0.2) : color.plaster, 2.2);
    const bays = floor < 3 ? 3 : 1;
    for (let bay = 0; bay < bays; bay++) {
      const room = width / bays;
      const left = x - width / 2 + bay * room;
      if (!floor && bay === 1)
        boxed(pen, left + 8, foot - height + 10, room - 16, height - 10, mix(lacquer, ink, 0.3), 2);
      else lattice(pen, left + 9, foot - height + 12, room - 18, height - 22, true);
    }
    shade(pen, x + width * 0.3, foot - height, width * 0.2, height, 0.12);
    drawRoof(pen, {
      x: x - width / 2,
      width,
      eave: foot - height + 6,
      rise: 30,
      overhang: 24,
      inset: floor === 4 ? width / 2 - 8 : 6,
      lift: 12,
      color: mix(slate, jade, 0.18),
      seed: floor + 2,
      ball: floor === 4,
    });
    foot -= height + 22;
  }
  new Sketch(x, foot - 4)
    .part(block(-2.4, -34, 4.8, 36), gold)
    .part(oval(0, -14, 8, 4), gold)
    .part(oval(0, -24, 6, 3), gold)
    .draw(pen, { outer: 1.6 });
}

export function pavilion(pen: Pen, x: number, y: number): void {
  castShadow(pen, x, y, '-90,0* 104,0* 128,-40* 0,-50*');
  boxed(pen, x - 112, y - 14, 224, 16, pale, 2.4, 2);
  boxed(pen, x - 102, y - 62, 204, 50, mix(color.stone, paper, 0.1), 2.2, 3);
  for (let slab = 1; slab < 6; slab++) shade(pen, x - 102 + slab * 34, y - 60, 1.4, 46, 0.25);
  const post = (dx: number, foot: number) => {
    boxed(pen, x + dx - 6, y - 170, 12, 170 + foot, seal, 2);
    glint(pen, x + dx - 3, y - 168, 3, 164 + foot, 0.22);
    boxed(pen, x + dx - 9, y + foot - 8, 18, 9, pale, 1.8, 2);
  };
  for (const side of [-66, 66]) post(side, -46);
  shade(pen, x - 90, y - 168, 180, 20, 0.3);
  for (const side of [-92, 92]) post(side, -6);
  for (const side of [-1, 1]) {
    boxed(pen, x + side * 62 - 25, y - 48, 50, 7, seal, 1.8);
    boxed(pen, x + side * 62 - 25, y - 34, 50, 6, seal, 1.6);
  }
  boxed(pen, x - 104, y - 176, 208, 14, mix(jade, night, 0.2), 2);
  for (let square = 0; square < 9; square++) boxed(pen, x - 98 + square * 22, y - 173, 12, 8, gold, 1, 1);
  drawRoof(pen, {
    x: x - 98,
    width: 196,
    eave: y - 172,
    rise: 82,
    overhang: 27,
    inset: 88,
    lift: 20,
    color: mix(slate, jade, 0.3),
    seed: 12,
    ball: true,
  });
}

export function memorialArch(pen: Pen, x: number, y: number): void {
  castShadow(pen, x, y, '-150,0* 160,0* 184,-16* -120,-16*');
  const posts = [-148, -62, 62, 148];
  for (const post of posts) {
    const high = Math.abs(post) < 100 ? 236 : 182;
    boxed(pen, x + post - 8, y - high, 16, high, pale, 2.2, 1);
    shade(pen, x + post + 2, y - high, 6, high, 0.14);
    boxed(pen, x + post - 15, y - 30, 30, 31, mix(pale, ink, 0.08), 2.2, 5);
  }
  const beam = (left: number, right: number, up: number) =>
    boxed(pen, x + left, y - up, right - left, 15, mix(pale, paper, 0.2), 2.2, 1);
  for (const [left, right] of [
    [-148, -62],
    [62, 148],
  ] as const) {
    beam(left, right, 164);
    beam(left, right, 132);
    boxed(pen, x + left + 14, y - 149, right - left - 28, 16, mix(jade, night, 0.2), 1.4);
    drawRoof(pen, {
      x: x + left - 6,
      width: right - left + 12,
      eave: y - 172,
      rise: 28,
      overhang: 18,
      inset: 12,
      lift: 10,
      seed: 5,
    });
  }
  beam(-62, 62, 222);
  beam(-62, 62, 164);
  boxed(pen, x - 52, y - 208, 104, 44, mix(lacquer, ink, 0.2), 2);
  drawRoof(pen, {
    x: x - 74,
    width: 148,
    eave: y - 230,
    rise: 42,
    overhang: 24,
    inset: 20,
    lift: 14,
    seed: 8,
    ball: true,
  });
  signboard(pen, '忠义', x, y - 186, 28);
}

export function stoneLion(pen: Pen, x: number, y: number, side = 1): void {
  footShadow(pen, x, y, 30, 9);
  const body = mix(pale, paper, 0.12);
  const lion = new Sketch(x, y, side, 1)
    .part(block(-27, -24, 54, 25, 2), pale)
    .tone(block(12, -26, 20, 30), mix(pale, ink, 0.16))
    .part('-20,-24* -24,-46 -16,-66 4,-70 16,-56 18,-24*', body)
    .tone('6,-74 24,-60 24,-22 8,-22', mix(body, ink, 0.14))
    .part('6,-24* 6,-40 17,-42 20,-24*', body)
    .part('-8,-84 -14,-72 -8,-58 6,-52 20,-56 25,-70 18,-86 4,-92', mix(body, ink, 0.07));
  for (const [dx, dy] of [
    [-11, -82],
    [-13, -68],
    [-6, -58],
    [2, -92],
    [14, -90],
  ] as const)
    lion.part(oval(dx, dy, 6), body);
  lion
    .part('2,-82 22,-80 26,-68 16,-60 4,-64', body)
    .tone(oval(11, -76, 2, 2.4), ink)
    .tone(oval(20, -76, 1.8, 2.2), ink)
    .crease('10,-67 17,-65 23,-68', ink, 2)
    .draw(pen, { outer: 1.8 });
}

/** The dark mouth of a cave in a face of rock. */
export function caveMouth(pen: Pen, x: number, y: number): void {
  const stone = mix(brick, color.inkSoft, 0.25);
  const mouth = new Sketch(x, y)
    .part('-92,0* -88,-62 -70,-104 -38,-126* -6,-118 30,-130* 66,-104 86,-66 92,0*', stone)
    .tone('36,-140* 100,-120* 100,10* 58,10* 62,-60', mix(stone, ink, 0.24))
    .tone('-84,-60 -62,-100 -34,-118 -50,-84 -70,-54', mix(stone, paper, 0.26));
  for (const crack of ['-70,-40 -60,-56 -64,-70', '64,-30 72,-46 66,-62', '-10,-112 -2,-102 8,-108'])
    mouth.crease(crack, veil(ink, 0.5), 1.8);
  mouth
    .part('-50,0* -52,-46 -34,-82 -2,-92 30,-84 48,-48 50,0*', mix(ink, night, 0.2))
    .tone('-40,10* -36,-30 0,-46 36,-30 40,10*', mix(ink, night, 0.45))
    .draw(pen, { outer: 2.2 });
}

/** A timber frame that holds up the rock of a mine, with a lantern at each side. */
export function timbers(pen: Pen, x: number, y: number): void {
  const timber = mix(color.wood, color.road, 0.2);
  const frame = new Sketch(x, y);
  for (const side of [-1, 1])
    frame
      .part(`${side * 78},2* ${side * 70},-112* ${side * 54},-112* ${side * 60},2*`, timber)
      .crease(`${side * 69},0* ${side * 62},-110*`, veil(ink, 0.35), 1.6);
  frame
    .part('-92,-104* -88,-124* 88,-124* 92,-104*', mix(timber, paper, 0.12))
    .crease('-86,-118* 84,-120*', veil(ink, 0.35), 1.6)
    .draw(pen, { outer: 2.2 });
  for (const side of [-1, 1]) {
    const lantern = new Sketch(x + side * 84, y - 92);
    lantern.rod('0,-16 0,0', ink, 2).part(oval(0, 10, 10, 12), mix(color.goldLight, color.ember, 0.25));
    lantern.tone(oval(-3, 7, 4, 6), mix(color.goldLight, paper, 0.6)).draw(pen, { outer: 1.8 });
  }
}

export function mineMouth(pen: Pen, x: number, y: number): void {
  placed(pen, x, y - 22, 1.26, () => caveMouth(pen, 0, 0));
  timbers(pen, x, y - 20);
  signboard(pen, '矿', x, y - 136, 24);
}

/* ---- mountains ---- */

export interface Peak {
  width: number;
  height: number;
  seed: number;
  /** Distance from the viewer: 0 is near. Farther peaks are paler. */
  far?: number;
  /** Colour of the ground that it stands on. */
  base?: string;
}

/** One mountain in ink and green: pale at the foot, dark at the top, its outline drawn with the brush. */
export function peak(pen: Pen, x: number, y: number, { width, height, seed, far = 0, base = land }: Peak): void {
  const next = chances(seed * 53 + 11);
  const jitter = (reach: number) => (next() - 0.5) * reach;
  const left: Point[] = [];
  const right: Point[] = [];
  for (let step = 0; step < 4; step++) {
    const up = step / 4;
    const out = (width / 2) * (1 - up ** 1.25);
    const loose = step ? 1 : 0;
    left.push([x - out + jitter(width * 0.07) * loose, y - height * up + jitter(height * 0.05) * loose]);
    right.unshift([x + out * 1.06 + jitter(width * 0.07) * loose, y - height * up + jitter(height * 0.05) * loose]);
  }
  const contour: Point[] = [
    ...left,
    [x - width * 0.075, y - height * 1.03],
    [x + width * 0.06, y - height * 1.01],
    ...right,
  ];
  const inkTone = mix(outline, night, 0.25);
  const line = far > 1 ? mix(inkTone, base, 0.3) : inkTone;
  within(
    pen,
    contour.map(([px, py], index): Point => [px, py, index === 0 || index === contour.length - 1 ? 1 : 0]),
    () => {
      const bands = [
        [0.12, mix(grass, base, 0.5)],
        [0.36, mix(mix(jade, mist, 0.28), base, Math.min(0.85, 0.12 + far * 0.38))],
        [0.62, mix(mix(jade, night, 0.42), base, Math.min(0.78, far * 0.42))],
      ] as const;
      for (const [index, [from, tone]] of bands.entries()) {
        const edge: Point[] = [
          [x - width, y - height * 1.3, 1],
          [x - width, y - height * from, 1],
        ];
        for (let step = 0; step <= 7; step++) {
          const wave = (step & 1 ? 0.09 : -0.05) + (chanceAt(step, seed, index + 1) - 0.5) * 0.08;
          edge.push([x - width / 2 + (width * step) / 7, y - height * (from + wave)]);
        }
        fill(pen, [...edge, [x + width, y - height * from, 1], [x + width, y - height * 1.3, 1]], tone);
      }
      placed(
        pen,
        x,
        y,
        width,
        () =>
          fill(
            pen,
            '0,-1.1* 0.05,-0.74 -0.03,-0.46 0.08,-0.26* 0.2,-0.2 0.3,-0.26 0.42,-0.17 1,-0.2* 1,-1.1*',
            veil(ink, 0.17),
          ),
        height,
      );
    },
  );
  for (let mark = 0; mark < 6; mark++) {
    const up = 0.3 + 0.55 * next();
    const side = next() < 0.5 ? -1 : 1;
    const [px, py] = [x + side * width * 0.3 * (1 - up) * (0.3 + next()), y - height * up];
    const fall = height * (0.12 + 0.08 * next());
    brush(
      pen,
      [
        [px, py],
        [px + side * width * 0.03, py + height * 0.07],
        [px + side * width * 0.075, py + fall],
      ],
      2.2,
      veil(line, 0.5),
    );
  }
  const ridge: Point[] = [
    [x, y - height * 0.95],
    [x + width * 0.045, y - height * 0.74],
    [x - width * 0.025, y - height * 0.46],
    [x + width * 0.06, y - height * 0.25],
  ];
  brush(pen, ridge, 2.6, veil(line, 0.6));
  brush(pen, contour, 4.6, line, (share) => Math.min(1, Math.sin(Math.PI * share) ** 0.5));
}

interface Chain {
  /** Middle of the chain's foot. */
  x: number;
  y: number;
  width: number;
  height: number;
  seed: number;
  /** True: another, pale row stands behind. */
  isDeep?: boolean;
  color?: string;
}

/** A chain of peaks, low ones in front of high ones. */
export function mountains(pen: Pen, { x, y, width, height, seed, isDeep, color = land }: Chain): void {
  const next = chances(seed * 17 + 5);
  const count = Math.max(2, Math.round(width / (height * 0.8)));
  const row = (
    peaks: number,
    shift: number,
    lift: number,
    size: readonly [number, number],
    tall: readonly [number, number],
    far: number,
  ) =>
    Array.from({ length: peaks }, (_, index) => {
      const share = (index + shift) / count;
      const low = far === 0 ? 1 : 1 - 0.3 * Math.abs(2 * share - 1);
      return {
        x: x - width / 2 + width * share + (next() - 0.5) * 18,
        y: y - lift - 10 * next(),
        width: height * (size[0] + size[1] * next()),
        height: height * (tall[0] + tall[1] * next()) * low,
        seed: index + seed * 9 + far * 40,
        far,
      };
    });
  const peaks = [
    ...(isDeep ? row(count - 1, 0.9, 34, [1.3, 0.3], [1.12, 0.28], 1.75) : []),
    ...row(count, 0.5, 14, [1.05, 0.4], [0.78, 0.34], 1),
    ...row(count - 1, 1, 0, [0.95, 0.3], [0.5, 0.2], 0),
  ];
  for (const one of peaks.sort((a, b) => a.y - b.y)) peak(pen, one.x, one.y, { ...one, base: color });
}
