/** Marks that effects are made of: crescents, bursts, flames, puffs, rings and sparks around a middle at 0, 0. */
import { chanceAt } from '../paint/chance';
import { goldLight, ink, mix, paper, veil, white } from '../paint/colors';
import { fill, line, oval, type Pen, type Point, placed, polygon, stroke } from '../paint/paths';

/** Rises from 0 to 1 until `peak`, then falls back to 0. */
export const swell = (share: number, peak = 0.4) =>
  Math.max(0, share < peak ? share / peak : 1 - (share - peak) / (1 - peak));
export const eased = (share: number) => 1 - (1 - Math.min(1, Math.max(0, share))) ** 3;
/** Share of the time between two moments that has gone, from 0 to 1. */
export const between = (time: number, from: number, to: number) =>
  Math.min(1, Math.max(0, (time - from) / (to - from)));

const radians = (degrees: number) => (degrees * Math.PI) / 180;
export const onCircle = (degrees: number, radius: number, flat = 1): [x: number, y: number] => [
  Math.cos(radians(degrees)) * radius,
  Math.sin(radians(degrees)) * radius * flat,
];

export interface Arc {
  radius: number;
  from: number;
  to: number;
  width: number;
  flat?: number;
}

/** The trace of a blade: thick behind its middle, sharp at both ends. */
export function crescent(pen: Pen, { radius, from, to, width, flat = 0.86 }: Arc, look: string): void {
  const steps = Array.from({ length: 19 }, (_, step) => step / 18);
  const at = (share: number) => from + (to - from) * share;
  const thick = (share: number) => width * Math.sin(Math.PI * share ** 0.8) ** 0.9;
  const outer = steps.map((share) => onCircle(at(share), radius, flat));
  const inner = steps.map((share) => onCircle(at(share), radius - thick(share), flat));
  fill(pen, polygon([...outer, ...inner.reverse()]), look);
}

/** A crescent in its layers: ink, colour, light and white, with loose streaks beside it. */
export function blade(pen: Pen, arc: Arc, tone: string): void {
  const { radius, from, to, width } = arc;
  const lean = (to - from) * 0.03;
  for (const [inset, shorter, narrower, look] of [
    [0, 0, 1, ink],
    [3, 1, 0.84, tone],
    [8, 2, 0.66, goldLight],
    [12, 3, 0.5, paper],
  ] as const)
    crescent(
      pen,
      { ...arc, radius: radius - inset, from: from + lean * shorter, to: to - lean * shorter, width: width * narrower },
      look,
    );
  for (let streak = 0; streak < 7; streak++) {
    const start = from + (to - from) * (0.1 + 0.4 * chanceAt(streak, 3, 1));
    const reach = radius - width - 4 - streak * 4;
    const end = start + (to - from) * (0.2 + 0.3 * chanceAt(streak, 3, 2));
    crescent(pen, { ...arc, radius: reach, from: start, to: end, width: 2.6 }, streak % 3 ? paper : tone);
  }
}

/** A jagged star at the point of a hit. */
export function burst(pen: Pen, x: number, y: number, size: number, tone: string, seed = 4, points = 11): void {
  if (size < 2) return;
  const star = (reach: number) =>
    polygon(
      Array.from({ length: points * 2 }, (_, index) => {
        const long = index % 2 ? 0.65 + 0.6 * chanceAt(index, seed, 3) : 0.38;
        const [dx, dy] = onCircle((index / points) * 180 + 11, reach * long, 0.92);
        return [x + dx, y + dy] as const;
      }),
    );
  fill(pen, star(size), tone);
  stroke(pen, star(size), ink, 2.2);
  fill(pen, star(size * 0.74), goldLight);
  fill(pen, star(size * 0.46), paper);
}

export function flame(pen: Pen, x: number, y: number, size: number, lean: number, tones: readonly string[]): void {
  for (const [index, tone] of tones.entries()) {
    const part = size * (1 - index * 0.27);
    if (part < 2) continue;
    placed(pen, x, y, part / 60, () => {
      const tip = lean * 14;
      const outline = `-17,0 -22,-18 -12,-34 ${-10 + tip},-48* -2,-38 ${4 + tip},-62* ${9 + tip * 0.5},-40 19,-30 20,-12 14,2 0,6`;
      fill(pen, outline, tone);
      if (!index) stroke(pen, outline, ink, 3.4);
    });
  }
}

/** A round cloud of dust or smoke. */
export function puff(pen: Pen, x: number, y: number, size: number, tone: string): void {
  if (size < 2) return;
  placed(pen, x, y, size / 30, () => {
    const outline = '-26,6 -34,-4 -28,-17 -15,-17 -8,-28 8,-27 15,-17 29,-16 33,-2 24,7 0,9';
    fill(pen, outline, tone);
    stroke(pen, outline, mix(tone, ink, 0.55), 2.6);
    fill(pen, '-24,-4 -20,-13 -9,-14 -3,-23 9,-22 4,-14 -10,-8', mix(tone, white, 0.35));
  });
}

export function ring(pen: Pen, x: number, y: number, radius: number, width: number, look: string, flat = 1): void {
  if (radius > 0 && width > 0.2) stroke(pen, oval(x, y, radius, radius * flat), look, width);
}

/** A small four-pointed light. */
export function spark(pen: Pen, x: number, y: number, size: number, look: string): void {
  if (size < 0.8) return;
  const side = size * 0.2;
  const corners = [
    [0, -size],
    [side, -side],
    [size, 0],
    [side, side],
    [0, size],
    [-side, side],
    [-size, 0],
    [-side, -side],
  ] as const;
  fill(pen, polygon(corners.map(([dx, dy]) => [x + dx, y + dy] as const)), look);
}

export function drop(pen: Pen, x: number, y: number, size: number, tone: string): void {
  if (size < 1) return;
  placed(pen, x, y, size / 10, () => {
    const outline = '0,-15* 6,-3 7,4 0,10 -7,4 -6,-3';
    fill(pen, outline, tone);
    stroke(pen, outline, mix(tone, ink, 0.6), 2);
    fill(pen, oval(-2.4, 2, 2, 3), veil(white, 0.8));
  });
}

/** Lines that follow a strike, from `x` to the left. */
export function speedLines(pen: Pen, x: number, spread: number, length: number, seed: number): void {
  for (let index = 0; index < 9; index++) {
    const y = ((index - 4) / 4) * spread + 5 * (chanceAt(index, seed, 1) - 0.5);
    const reach = length * (0.4 + 0.6 * chanceAt(index, seed, 2));
    const start = x - 20 * chanceAt(index, seed, 3);
    line(
      pen,
      [
        [start, y],
        [start - reach, y],
      ],
      index % 3 === 1 ? veil(ink, 0.6) : paper,
      1.6 + 2.4 * chanceAt(index, seed, 4),
    );
  }
}

/** Draws many small things that appear and vanish one after the other. Calls `draw` for each that is visible now. */
export function swarm(
  time: number,
  count: number,
  seed: number,
  draw: (age: number, ask: (question: number) => number, index: number) => void,
): void {
  for (let index = 0; index < count; index++) {
    const ask = (question: number) => chanceAt(index, seed, question);
    const birth = 0.55 * ask(90);
    const age = (time - birth) / 0.45;
    if (age > 0 && age < 1) draw(age, ask, index);
  }
}

/** Points of a curve between two shares of its way. */
export function winding(from: number, to: number, place: (share: number) => Point): Point[] {
  return Array.from({ length: 15 }, (_, step) => place(from + ((to - from) * step) / 14));
}
