/** Fields and fences, and the things that stand in them. */
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, brush, fill, oval, type Pen, type Point, stroke } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { footShadow, shade } from '../paint/things';
import { petalCup } from './plants';

const { ink, paper, paperDeep, jade, gold, goldLight, lacquer, lacquerLight, inkSoft, straw, cinnabar, grassDark } =
  color;
const soil = mix(color.bank, lacquerLight, 0.3);
const rail = mix(straw, lacquerLight, 0.22);

type Plant = (sketch: Sketch, tone: string) => void;

const blades =
  (count: number, height: number, tip?: string): Plant =>
  (sketch, tone) => {
    for (let blade = 0; blade < count; blade++) {
      const lean = (blade - (count - 1) / 2) * 16;
      sketch.at(lean * 0.3, 0, lean, () => {
        sketch.part(`-2,0* -1.4,${-height * 0.6} 0,${-height}* 1.4,${-height * 0.6} 2,0*`, tone, { edge: 0.5 });
        if (tip) sketch.part(oval(0, -height, 2.6, 7), tip, { edge: 0.6 });
      });
    }
  };

/** Crops: the drawing of one plant, and two colours, which take turns from row to row. */
const crops = {
  cabbages: {
    plant: (sketch, tone) => petalCup(sketch, tone, mix(tone, paper, 0.3), 52, 15),
    tones: [mix(jade, goldLight, 0.25), mix(jade, paper, 0.22)],
  },
  radishes: {
    plant: (sketch, tone) => {
      sketch.part(oval(0, -2, 5, 4), mix(cinnabar, paper, 0.5));
      blades(4, 14)(sketch, tone);
    },
    tones: [grassDark, mix(grassDark, jade, 0.4)],
  },
  wheat: { plant: blades(4, 30, gold), tones: [mix(gold, grassDark, 0.3), mix(gold, paperDeep, 0.3)] },
  riceYoung: { plant: blades(4, 16), tones: [mix(jade, goldLight, 0.4), mix(jade, goldLight, 0.25)] },
  riceRipe: { plant: blades(5, 28, goldLight), tones: [mix(jade, gold, 0.55), mix(jade, gold, 0.4)] },
  beans: {
    plant: (sketch, tone) => {
      sketch.rod('0,0* 0,-24*', mix(straw, lacquerLight, 0.3), 2);
      for (const [x, y] of [
        [-5, -8],
        [5, -13],
        [-4, -20],
      ] as const)
        sketch.part(oval(x, y, 5, 4), tone, { edge: 0.7 });
    },
    tones: [grassDark, mix(grassDark, jade, 0.5)],
  },
} satisfies Record<string, { plant: Plant; tones: readonly [string, string] }>;

export type Crop = keyof typeof crops;

/** Rows of one crop in an area; water stands between the rows of young rice. */
export function field(pen: Pen, x: number, y: number, width: number, height: number, crop: Crop, seed = 1): void {
  const { plant, tones } = crops[crop];
  const wet = crop === 'riceYoung';
  const ground = wet ? mix(color.water, soil, 0.2) : soil;
  fill(pen, block(x, y, width, height, 10), ground);
  stroke(pen, block(x, y, width, height, 10), veil(ink, 0.5), 2);
  const rows = Math.round(height / 30);
  const columns = Math.round((width - 16) / 26);
  for (let row = 0; row < rows; row++) {
    const top = y + ((row + 0.5) * height) / rows;
    fill(pen, block(x + 8, top + 2, width - 16, 9, 5), wet ? color.waterLight : mix(ground, color.road, 0.3));
    for (let column = 0; column < columns; column++) {
      const left =
        x + 20 + (column * (width - 40)) / Math.max(1, columns - 1) + (chanceAt(column, row, seed) - 0.5) * 5;
      const sketch = new Sketch(left, top + 4, 0.9 + 0.25 * chanceAt(column, row, seed + 1));
      plant(sketch, tones[row & 1]!);
      sketch.draw(pen, { outer: 1.2, inner: 0.6 });
    }
  }
}

/** A fence from `x` to `end`. */
export function fence(pen: Pen, x: number, end: number, ground: number, seed: number): void {
  const count = Math.round((end - x) / 24);
  shade(pen, x, ground - 2, end - x, 6, 0.18);
  const pales = new Sketch()
    .part(block(x - 4, ground - 25, end - x + 8, 5, 2), rail)
    .part(block(x - 4, ground - 12, end - x + 8, 5, 2), mix(rail, ink, 0.12));
  for (let post = 0; post <= count; post++) {
    const height = 34 + 7 * chanceAt(post, seed, 5);
    pales.at(x + ((end - x) * post) / count, ground, (chanceAt(post, seed, 6) - 0.5) * 5, () =>
      pales
        .part(
          `-4,1* -4,${-height + 4} 0,${-height}* 4,${-height + 4} 4,1*`,
          mix(rail, post & 1 ? paperDeep : inkSoft, 0.16),
        )
        .tone(block(1, -height, 5, height), veil(ink, 0.16))
        .part(block(-5, -24, 10, 3.4, 1), lacquerLight, { edge: 0, outlined: false }),
    );
  }
  pales.draw(pen, { outer: 1.6, inner: 0.9 });
}

/** A fence that runs away from the viewer. */
export function fenceDown(pen: Pen, x: number, top: number, bottom: number, seed = 1): void {
  shade(pen, x + 3, top, 9, bottom - top, 0.18);
  const pales = new Sketch()
    .part(block(x - 5, top - 24, 3.4, bottom - top, 1), rail)
    .part(block(x + 2, top - 22, 3.4, bottom - top, 1), mix(rail, ink, 0.15));
  const count = Math.max(1, Math.round((bottom - top) / 40));
  for (let post = 0; post < count; post++) {
    const height = 32 + 5 * chanceAt(post, seed, 5);
    pales.at(x, top + ((post + 0.6) * (bottom - top)) / count, 0, () =>
      pales
        .part(`-4,1* -4,${-height + 4} 0,${-height}* 4,${-height + 4} 4,1*`, mix(rail, inkSoft, 0.14))
        .tone(block(1, -height, 5, height), veil(ink, 0.16)),
    );
  }
  pales.draw(pen, { outer: 1.6, inner: 0.9 });
}

export function haystack(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 36, 10);
  const stack = new Sketch(x, y)
    .part('-38,0 -36,-26 -20,-54 0,-68* 20,-54 36,-26 38,0 0,6', straw)
    .tone('12,-72* 46,-40 46,10* 14,10* 20,-30', mix(straw, lacquerLight, 0.24));
  for (let stalk = 0; stalk < 18; stalk++) {
    const side = chanceAt(stalk, 1, 4) * 2 - 1;
    const top = -58 * (1 - Math.abs(side)) - 8;
    stack.crease(
      `${side * 12},${top} ${side * 26},${top * 0.5} ${side * 34},2`,
      stalk & 1 ? mix(straw, paper, 0.4) : mix(straw, lacquerLight, 0.4),
      1.6,
    );
  }
  stack.part('-26,-38 0,-32 26,-38 26,-32 0,-26 -26,-32', lacquerLight).draw(pen, { outer: 1.9 });
}

export function scarecrow(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 20, 6);
  new Sketch(x, y)
    .rod('0,0* 0,-96*', lacquerLight, 6)
    .rod('-40,-70* 40,-74*', lacquerLight, 5)
    .part(
      '-30,-82* -12,-88 12,-88 32,-84* 30,-64 16,-62 20,-22* 8,-28 0,-18* -8,-28 -18,-20* -14,-62 -30,-62*',
      mix(color.night, color.mist, 0.4),
    )
    .tone('4,-90* 40,-88* 40,-16* 8,-16*', mix(color.night, color.mist, 0.2))
    .part(block(-17, -50, 34, 5, 2), straw)
    .part(oval(0, -100, 16, 15), mix(straw, paper, 0.4))
    .tone(oval(-5, -100, 2, 2.6), ink)
    .tone(oval(6, -100, 2, 2.6), ink)
    .crease('-6,-92 0,-90 6,-92', lacquer, 2)
    .part('-30,-106 -16,-114 0,-126* 16,-114 30,-106 0,-102', straw)
    .draw(pen, { outer: 1.7 });
}

export function stump(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 30, 8);
  new Sketch(x, y)
    .part('-26,-28* -26,-6 -36,4* -14,0 0,6* 14,0 36,4* 26,-6 26,-28*', mix(lacquerLight, inkSoft, 0.4))
    .tone('8,-32* 40,-30* 40,10* 10,10*', mix(lacquer, inkSoft, 0.2))
    .part(oval(0, -28, 26, 10), mix(straw, lacquerLight, 0.15))
    .tone(oval(0, -28, 16, 6), mix(straw, lacquerLight, 0.34))
    .tone(oval(0, -28, 8, 3), straw)
    .draw(pen, { outer: 1.8 });
}

export function log(pen: Pen, x: number, y: number): void {
  footShadow(pen, x, y, 62, 8);
  new Sketch(x, y)
    .part('-60,-32 62,-34 68,-18 62,-2 -60,0', mix(lacquerLight, inkSoft, 0.4))
    .tone('-70,-12 70,-12 70,6 -70,6', mix(lacquer, inkSoft, 0.2))
    .crease('-30,-24 0,-26 26,-24', veil(ink, 0.4), 1.6)
    .crease('-10,-18 20,-18 44,-20', veil(ink, 0.4), 1.6)
    .part(oval(-60, -16, 10, 16), mix(straw, lacquerLight, 0.15))
    .tone(oval(-60, -16, 5, 9), mix(straw, lacquerLight, 0.36))
    .part('10,-34 16,-44 26,-42 28,-33', mix(grassDark, jade, 0.5))
    .draw(pen, { outer: 1.9 });
}

export function mushrooms(pen: Pen, x: number, y: number): void {
  for (const [dx, dy, size] of [
    [-14, 4, 1],
    [8, -4, 0.8],
    [18, 10, 0.7],
  ] as const)
    new Sketch(x + dx, y + dy, size)
      .part(block(-4, -14, 8, 15, 3), paper)
      .part('-14,-12 -10,-24 0,-28 10,-24 14,-12 0,-10', cinnabar)
      .tone(oval(-5, -20, 2.6), paper)
      .tone(oval(5, -18, 2.2), paper)
      .draw(pen, { outer: 1.4, inner: 0.7 });
}

/** High grass that hides the feet: uneven tufts that lean with the wind. */
export function tallGrass(pen: Pen, x: number, y: number, width: number, height: number, seed = 3): void {
  const TUFTS = 13;
  for (let tuft = 0; tuft < TUFTS; tuft++) {
    const foot = y + height * (0.4 + (0.56 * tuft) / (TUFTS - 1));
    // Steps of the golden ratio spread the tufts evenly, but never in rows.
    const middle = x + 12 + (width - 24) * ((tuft * 0.618 + 0.2) % 1);
    const tone = mix(mix(grassDark, jade, 0.2 + 0.4 * chanceAt(tuft, 0, seed)), goldLight, 0.05 + tuft * 0.008);
    const blades = 4 + Math.floor(3 * chanceAt(tuft, 1, seed));
    for (let blade = 0; blade < blades; blade++) {
      const out = (blade + 0.5) / blades - 0.5 + (chanceAt(blade, tuft, seed + 1) - 0.5) * 0.2;
      const rise = 17 + 20 * chanceAt(blade, tuft, seed + 2) * (1 - Math.abs(out));
      const line: Point[] = [
        [middle + out * 7, foot],
        [middle + out * 15 + 1, foot - rise * 0.6],
        [middle + out * 34 + 5, foot - rise],
      ];
      brush(pen, line, 4.6, blade & 1 ? tone : mix(tone, ink, 0.1), (share) => 1 - share * 0.94);
    }
  }
}
