/** Plants of the holdings: grain from its first leaves to ripe ears, and trees whose fruit shows their use. */
import { chanceAt, chances } from '../places/paint/chance';
import * as color from '../places/paint/colors';
import { mix, veil } from '../places/paint/colors';
import { fill, oval, type Pen } from '../places/paint/paths';
import { Sketch } from '../places/paint/Sketch';
import { footShadow } from '../places/paint/things';
import { scaled, scallop } from '../places/things/scallop';

const { ink, paper, paperDeep, jade, night, gold, goldLight, lacquerLight, inkSoft, cinnabar, azure, violet, orange } =
  color;

/** Stage of growth, from the first leaves to the harvest. */
export type GrowthStage = 0 | 1 | 2 | 3;

const leaf = mix(jade, goldLight, 0.22);

/** Blades that fan out from one foot, with or without ears. */
function blades(sketch: Sketch, count: number, height: number, tone: string, lean: number, ear?: string): void {
  for (let blade = 0; blade < count; blade++) {
    const side = blade - (count - 1) / 2;
    sketch.at(side * 3, 0, side * 10 + lean, () => {
      const stem = `-2,1* -1.8,${-height * 0.6} 0,${-height}* 1.8,${-height * 0.6} 2,1*`;
      sketch.part(stem, blade & 1 ? mix(tone, ink, 0.1) : tone, { edge: 0.5 });
      if (ear)
        sketch
          .part(oval(0, -height, 3.2, 8.6), ear, { edge: 0.8 })
          .tone(oval(-1, -height - 2, 1.3, 5), mix(ear, paper, 0.5));
    });
  }
}

type Plant = (sketch: Sketch, place: number, lean: number) => void;

const sprout: Plant = (sketch) => {
  for (const turn of [-38, 38, 0])
    sketch.at(0, 0, turn, () =>
      sketch.part('0,0* -3.4,-6 0,-12* 3.4,-6', turn ? leaf : mix(leaf, paper, 0.25), { edge: 0.5 }),
    );
};

/** Grain at each stage: the drawing of one plant, its width, and whether it is tall and takes one more row. */
export const grain: readonly { plant: Plant; wide: number; rises: boolean }[] = [
  { plant: sprout, wide: 22, rises: false },
  { plant: (sketch, _, lean) => blades(sketch, 4, 19, mix(jade, goldLight, 0.42), lean * 0.4), wide: 20, rises: false },
  {
    plant: (sketch, place, lean) =>
      blades(
        sketch,
        3,
        28,
        mix(jade, goldLight, place & 1 ? 0.26 : 0.12),
        lean * 0.7,
        mix(leaf, goldLight, place & 1 ? 0.5 : 0.3),
      ),
    wide: 13,
    rises: true,
  },
  {
    plant: (sketch, place, lean) =>
      blades(sketch, 3, 33, mix(gold, lacquerLight, 0.12), lean, place & 1 ? goldLight : mix(goldLight, gold, 0.4)),
    wide: 13,
    rises: true,
  },
];

/** A tuft of wild grass. */
export function wildGrass(pen: Pen, x: number, y: number, seed: number, size = 1): void {
  const tone = mix(color.grassDark, seed & 1 ? jade : gold, 0.42);
  const grass = new Sketch(x, y, size);
  blades(grass, 3 + (seed % 3), 13 + 15 * chanceAt(seed, 1, 2), tone, 0);
  grass.draw(pen, { outer: 1.2, inner: 0.5 });
}

/** Colours of the fruit by the kind of tree: experience, force, endurance, intellect, spirit, agility, luck. */
export const FRUITS: Readonly<Record<number, string>> = {
  3: mix(cinnabar, paper, 0.42),
  4: cinnabar,
  5: orange,
  6: azure,
  7: violet,
  8: mix(jade, goldLight, 0.62),
  9: goldLight,
};

const CROWN = [
  [-27, -66, 25],
  [27, -68, 25],
  [0, -62, 26],
  [-13, -90, 26],
  [16, -92, 24],
] as const;
const HANGING = [
  [-38, -58],
  [-22, -78],
  [-14, -52],
  [2, -72],
  [-4, -100],
  [20, -98],
  [16, -58],
  [36, -74],
  [34, -54],
  [-30, -92],
  [8, -46],
] as const;
/**
 * Size of a tree and of its fruit at each stage, and the share of the fruit's colour in the leaves. Before a tree bears
 * any, its kind shows by its young leaves and its blossoms.
 */
const GROWTH = [
  [0.6, 0, 0.34],
  [0.8, 0, 0.2],
  [0.94, 0.62, 0.14],
  [1, 1.1, 0.07],
] as const;

export function fruitTree(
  pen: Pen,
  x: number,
  y: number,
  kind: number,
  stage: GrowthStage,
  { size = 1, seed = 1, lean = 0 } = {},
): void {
  const [share, ripe, tinge] = GROWTH[stage];
  const scale = size * share;
  const next = chances(seed * 61 + 7);
  const bark = mix(lacquerLight, inkSoft, 0.4);
  const own = FRUITS[kind]!;
  const leaves = [
    mix(jade, night, 0.3),
    mix(jade, paperDeep, 0.14),
    mix(mix(jade, paperDeep, 0.2), goldLight, 0.3),
  ].map((tone) => mix(tone, own, tinge)) as [string, string, string];
  const edges = CROWN.map(() => scallop(7, next, 0.05));
  footShadow(pen, x, y, 40 * scale, 11 * scale);
  new Sketch(x, y, scale)
    .part('-9,2* -5,-20 -14,-48* 0,-40 13,-50* 5,-20 10,2* 1,-2', bark)
    .tone('2,-60* 20,-60* 20,6* 3,6*', mix(bark, ink, 0.28))
    .draw(pen, { outer: 2 });
  const crown = new Sketch(x, y, scale);
  // The wind moves the leaves, not the trunk.
  crown.at(0, -40, lean, () => {
    const layer = (tone: string, dx: number, dy: number, width: number) => {
      for (const [place, [cx, cy, radius]] of CROWN.entries())
        crown.part(scaled(edges[place]!, cx + dx, cy + 40 + dy, radius * width, radius * width * 0.84), tone, {
          edge: 0,
          outlined: width === 1,
        });
    };
    layer(leaves[0], 0, 0, 1);
    layer(leaves[1], -3, -4, 0.82);
    layer(leaves[2], -7, -9, 0.42);
  });
  crown.draw(pen, { outer: 2 });
  const hanging = new Sketch(x, y, scale);
  if (!ripe) {
    const petal = mix(own, paper, 0.3);
    hanging.at(0, -40, lean, () => {
      for (const [fx, fy] of HANGING)
        hanging.part(oval(fx, fy + 40, 9, 7.6), petal, { edge: 0.8 }).tone(oval(fx, fy + 40, 3, 2.6), paper);
    });
    hanging.draw(pen, { outer: 1, inner: 0.5 });
    return;
  }
  const fruit = stage === 3 ? own : mix(own, mix(jade, goldLight, 0.5), 0.4);
  hanging.at(0, -40, lean, () => {
    for (const [fx, fy] of HANGING)
      hanging
        .part(oval(fx, fy + 40, 6.8 * ripe, 6.6 * ripe), fruit)
        .tone(oval(fx - 2, fy + 37.6, 2.6 * ripe, 2.2 * ripe), mix(fruit, paper, 0.65));
  });
  hanging.draw(pen, { outer: 1.3, inner: 0.8 });
}

/** A clam on the ground of its pond. Ripe ones stand open. */
export function clam(pen: Pen, x: number, y: number, size: number, open: boolean): void {
  const shell = mix(night, color.mist, 0.66);
  fill(pen, oval(x + 2, y + 3, 19 * size, 7 * size), veil(night, 0.3));
  const sketch = new Sketch(x, y, size);
  if (open) {
    sketch.part('-15,-6* -17,-18 -7,-27 0,-24 7,-27 17,-18 15,-6* 0,-2', shell);
    for (const rib of [-9, -3, 3, 9]) sketch.crease(`${rib * 0.5},-4 ${rib * 1.3},-25`, mix(shell, night, 0.5), 1.3);
    sketch
      .part(oval(0, -7, 14, 5.4), mix(cinnabar, paper, 0.74))
      .part(oval(1, -10, 5, 5), mix(paper, color.white, 0.6))
      .tone(oval(3, -8, 4, 4), mix(color.mist, night, 0.16));
  } else
    sketch.part('-17,-6 -10,-15 0,-18 10,-15 17,-6 0,-1', shell).crease('-8,-5 -4,-16', mix(shell, night, 0.5), 1.3);
  sketch.part('-17,-6 -13,2 0,5 13,2 17,-6 8,-3 0,-2 -8,-3', mix(shell, night, 0.16)).draw(pen, { outer: 1.5 });
}
