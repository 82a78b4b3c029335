/** Balloons over people's heads, signs for ten states of fighters, shadows, and the digits of damage. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { write } from '../../canvas';
import { blessings } from '../effects/blessings';
import { elements } from '../effects/elements';
import { burst, drop, flame, onCircle, spark } from '../effects/marks';
import type { EffectPainter } from '../effects/strikes';
import * as color from '../paint/colors';
import { ember, mix, veil } from '../paint/colors';
import { fill, line, oval, type Pen, placed, stroke } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { lantern } from '../things/house';
import { chest } from '../things/yard';

const { ink, paper, seal, cinnabar, gold, goldLight, jade, white, camps, waterLight, inkSoft } = color;

/** Draws a sheet of cells. Each row is a loop: `time` runs from 0 up to 1 over its columns. */
function cells(
  columns: number,
  rows: number,
  size: number,
  scale: number,
  draw: (pen: Pen, row: number, time: number) => void,
): Canvas {
  const canvas = createCanvas(columns * size * scale, rows * size * scale);
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  for (let row = 0; row < rows; row++)
    for (let column = 0; column < columns; column++) {
      pen.save();
      pen.translate((column + 0.5) * size, (row + 0.5) * size);
      draw(pen, row, column / columns);
      pen.restore();
    }
  return canvas;
}

/* ---- balloons ---- */

/** Draws a feeling around 0, 0, about 30 pixels high. `beat` swings between -1 and 1. */
type Feeling = (pen: Pen, beat: number, time: number) => void;

const sign =
  (text: string, tone: string): Feeling =>
  (pen, beat) => {
    pen.rotate(beat * 0.1);
    write(pen, text, 0, 1, 34, tone);
  };

const note: Feeling = (pen, beat) =>
  new Sketch(0, beat * 2)
    .rod('-5,9* -5,-13* 10,-16* 10,6*', jade, 3)
    .part(oval(-8.5, 10, 5, 4), jade)
    .part(oval(6.5, 7, 5, 4), jade)
    .draw(pen, { outer: 0, inner: 0 });

const heart: Feeling = (pen, beat) =>
  new Sketch(0, 0, 1 + beat * 0.12)
    .part('0,13* -14,0 -14,-11 -6,-14 0,-7* 6,-14 14,-11 14,0', cinnabar)
    .tone(oval(-6, -8, 4, 3), veil(white, 0.6))
    .draw(pen, { outer: 1, inner: 0 });

const anger: Feeling = (pen, beat) => {
  for (const turn of [0, 90, 180, 270]) {
    pen.save();
    pen.rotate(((turn + beat * 5) * Math.PI) / 180);
    line(pen, '4,-14 5,-6 6,-5 14,-4', cinnabar, 4.4);
    pen.restore();
  }
};

const sweat: Feeling = (pen, _beat, time) => {
  drop(pen, -6, -4 + time * 5, 11, waterLight);
  drop(pen, 8, 2 + time * 7, 7, waterLight);
};

const tangle: Feeling = (pen, beat) => {
  pen.rotate(beat * 0.2);
  line(pen, '-13,5 -9,-11 8,-12 12,3 0,11 -9,3 -3,-6 6,-4 5,4 -2,3', inkSoft, 3);
};

const silence: Feeling = (pen, _beat, time) => {
  for (let dot = 0; dot < 3; dot++) if (time * 8 > dot * 2) fill(pen, oval(-11 + dot * 11, 1, 3.6), ink);
};

const idea: Feeling = (pen, beat) => {
  fill(pen, oval(0, 0, 17 + beat), veil(goldLight, 0.6));
  lantern(pen, 0, -10, 1);
};

const dream: Feeling = (pen, _beat, time) => {
  for (const [x, y, size] of [
    [-7, 6, 0.5],
    [6, -6 - time * 4, 0.74],
  ] as const)
    new Sketch(x, y, size)
      .part('-10,-12* 10,-12* 10,-6* -1,6* 11,6* 11,12* -11,12* -11,6* 1,-6* -10,-6*', camps.魏)
      .draw(pen, { outer: 0, inner: 0 });
};

const feelings: readonly Feeling[] = [
  sign('！', seal),
  sign('？', camps.魏),
  note,
  heart,
  anger,
  sweat,
  tangle,
  silence,
  idea,
  dream,
  (pen, beat) =>
    new Sketch(0, beat)
      .part(oval(0, 0, 14), gold)
      .tone(oval(-2, -2, 11), goldLight)
      .part('-4,-4* 4,-4* 4,4* -4,4*', paper)
      .draw(pen, { outer: 1, inner: 0.8 }),
  (pen) => placed(pen, 0, 13, 0.44, () => chest(pen, 0, 0, false)),
  (pen, beat) => burst(pen, 0, 0, 17 + beat * 2, seal, 4, 9),
  (pen, _beat, time) => {
    for (let light = 0; light < 3; light++) spark(pen, ...onCircle(light * 120 + time * 120, 9), 9, gold);
  },
  (pen, beat) => flame(pen, 0, 13, 28 + beat * 3, beat * 0.4, [seal, ember, goldLight]),
];

const BUBBLE = '-3,21* -17,17 -21,0 -17,-17 0,-21 17,-17 21,0 17,17 6,20* 0,25*';
/** Size of the balloon in each picture: it pops up, then stays. */
const POP = [0.5, 1.14, 0.94, 1, 1, 1, 1, 1];

const BALLOON = 48;
export const balloons = (scale: number): Canvas =>
  cells(8, feelings.length, BALLOON, scale, (pen, row, time) =>
    placed(pen, 0, 20, 0.8 * POP[Math.round(time * 8)]!, () => {
      pen.translate(0, -21);
      fill(pen, BUBBLE, paper);
      pen.lineJoin = 'round';
      stroke(pen, BUBBLE, ink, 2.2);
      placed(pen, 0, 0, 0.86, () => feelings[row]!(pen, Math.sin(time * Math.PI * 4), time));
    }),
  );

/* ---- states over fighters ---- */

const bleeding: EffectPainter = (pen, time) => {
  for (let fall = 0; fall < 5; fall++) drop(pen, -44 + fall * 22, -40 + ((time + fall * 0.37) % 1) * 90, 12, cinnabar);
};

/** Signs over fighters by state, each a loop of eight pictures. Their order is that of their numbers, from 1. */
export const stateOverlays = {
  poison: blessings.poison,
  burning: elements.fire,
  bleeding,
  confusion: blessings.confuse,
  sleep: blessings.sleep,
  seal: blessings.seal,
  weakness: blessings.lower,
  courage: blessings.raise,
  shield: blessings.shield,
  doom: elements.dark,
} satisfies Record<string, EffectPainter>;

/** Edge of the square in which a fighter stands. */
const FIGHTER = 213;
export const states = (): Canvas =>
  cells(8, 10, FIGHTER, 1, (pen, row, time) =>
    placed(pen, 0, -24, 0.8, () =>
      Object.values(stateOverlays)[row]!(pen, 0.3 + 0.4 * (time < 0.5 ? time * 2 : 2 - time * 2)),
    ),
  );

/* ---- digits ---- */

interface Digits {
  face: string;
  rim: string;
  edge: string;
  height: number;
}

/** Harm is dark with a light rim, healing light with a dark one, for players who can't tell red from green. */
const digits: Readonly<Record<string, Digits>> = {
  Damage1: { face: seal, rim: paper, edge: ink, height: 62 },
  Damage2: { face: paper, rim: jade, edge: ink, height: 62 },
  Damage4: { face: camps.魏, rim: paper, edge: ink, height: 62 },
  Damage5: { face: goldLight, rim: seal, edge: ink, height: 78 },
  Damage6: { face: paper, rim: jade, edge: ink, height: 62 },
  DamageMiss: { face: mix(paper, gold, 0.14), rim: inkSoft, edge: ink, height: 52 },
};

/** One row of cells: the ten digits, or the letters of the word for a miss. */
export function damageDigits(name: string, scale: number): Canvas {
  const { face, rim, edge, height } = digits[name] ?? digits.Damage1!;
  const letters = name === 'DamageMiss' ? 'MISS' : '0123456789';
  const [width, size] = [height * (name === 'DamageMiss' ? 0.66 : 0.6), height * 0.94];
  const canvas = createCanvas(Math.round(width * letters.length * scale), Math.round(height * 1.24 * scale));
  const pen = canvas.getContext('2d');
  pen.scale(scale, scale);
  pen.lineJoin = 'round';
  for (const [index, letter] of [...letters].entries()) {
    const [x, y] = [(index + 0.5) * width, height * 0.62];
    pen.save();
    pen.beginPath();
    pen.rect(index * width, 0, width, height * 1.24);
    pen.clip();
    const edges = [
      [edge, (11 * height) / 62],
      [rim, (7 * height) / 62],
    ] as const;
    write(pen, letter, x, y, size, face, { face: 'hand', edges });
    pen.restore();
  }
  return canvas;
}

export function shadow(): Canvas {
  const canvas = createCanvas(96, 40);
  const pen = canvas.getContext('2d');
  for (const [size, share] of [
    [1, 0.12],
    [0.8, 0.16],
    [0.6, 0.16],
  ] as const)
    fill(pen, oval(48, 20, 46 * size, 18 * size), veil(ink, share));
  return canvas;
}
