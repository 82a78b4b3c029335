/** Draws great fires: on sails, on decks, on boats full of straw. */
import { chances } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { fill, oval, type Pen, type Point } from '../paint/paths';
import { Sketch } from '../paint/Sketch';

const { cinnabar, orange, goldLight, paper, ink, seal } = color;

/** Outline of one flame: broad at the foot, bent by the wind, with a tip that turns back. */
const tongue = (x: number, half: number, high: number, lean: number): Point[] => [
  [x - half, 0, 1],
  [x - half * 1.16, -high * 0.22],
  [x - half * 0.5 + lean * 0.16, -high * 0.55],
  [x + lean, -high, 1],
  [x + half * 0.62 + lean * 0.5, -high * 0.6],
  [x + half * 0.9 + lean * 0.3, -high * 0.4],
  [x + half * 1.2, -high * 0.16],
  [x + half, 0, 1],
  [x, 6],
];

/** Draws a fire whose lower middle is x, y. `lean` is the distance by which the wind bends its tips. */
export function blaze(pen: Pen, x: number, y: number, width: number, height: number, seed = 1, lean = 0): void {
  const next = chances(seed * 37 + 3);
  const count = Math.max(3, Math.round(width / 30));
  const tongues = Array.from({ length: count }, (_, index) => {
    const share = (index + 0.5) / count;
    return {
      at: (share - 0.5) * width * 0.82,
      half: (width / count) * (0.78 + 0.4 * next()),
      high: height * (0.4 + 0.6 * Math.sin(Math.PI * share) ** 0.8) * (0.62 + 0.46 * next()),
    };
  });
  const body = new Sketch(x, y);
  for (const [size, tone] of [
    [1, mix(cinnabar, seal, 0.2)],
    [0.76, mix(cinnabar, orange, 0.7)],
    [0.52, mix(orange, goldLight, 0.55)],
    [0.28, mix(goldLight, paper, 0.55)],
  ] as const)
    for (const { at, half, high } of tongues)
      body.part(tongue(at * (0.5 + 0.5 * size), half * (0.35 + 0.65 * size), high * size, lean * size), tone, {
        edge: 0,
        outlined: size === 1,
      });
  body.draw(pen, { outer: 1.8, color: mix(seal, ink, 0.5), inner: 0 });
  for (let spark = 0; spark < count * 3; spark++) {
    const up = next();
    const [dx, dy] = [width * (next() - 0.5) + lean * (0.8 + up * 1.4), height * (0.6 + up * 0.9)];
    fill(pen, oval(x + dx, y - dy, 1.6 + 2.4 * next(), 1.4 + 2 * next()), veil(spark & 1 ? goldLight : orange, 0.95));
  }
}
