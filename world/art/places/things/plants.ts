/** Bushes, stones, and plants on the ground and in water. Each stands on x, y and differs by its seed. */
import { chanceAt, chances } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { brush, fill, oval, type Pen, type Point } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { footShadow } from '../paint/things';
import { scaled, scallop } from './scallop';

const { ink, night, jade, paper, goldLight, gold, lacquerLight, outline, cinnabar } = color;
const { grassDark } = color;

export function bush(pen: Pen, x: number, y: number, size = 1, seed = 1, leaf = grassDark): void {
  const next = chances(seed * 37 + 1);
  footShadow(pen, x, y, 22 * size, 7 * size);
  const tone = mix(leaf, jade, 0.4);
  const shrub = new Sketch(x, y, size);
  for (const [dx, dy, width] of [
    [-12, -9, 13],
    [11, -9, 13],
    [0, -15, 15],
  ] as const)
    shrub
      .part(scaled(scallop(6, next), dx, dy, width, width * 0.8), tone)
      .tone(oval(dx - 3, dy - 5, width * 0.7, width * 0.5), mix(tone, goldLight, 0.28));
  shrub.draw(pen, { outer: 1.7, inner: 0.8 });
}

export function rock(pen: Pen, x: number, y: number, size = 1, seed = 1): void {
  const next = chances(seed * 53 + 7);
  const stone = mix(color.brick, color.mist, 0.3);
  fill(pen, oval(x + 4 * size, y, 20 * size, 6 * size), veil(ink, 0.2));
  new Sketch(x, y, size)
    .part(
      [
        [-17, 1, 1],
        [-18 + 4 * next(), -10],
        [-8, -17 - 6 * next(), 1],
        [5, -15 - 5 * next()],
        [15, -8, 1],
        [18, 1, 1],
        [0, 4],
      ],
      stone,
    )
    .tone('3,-26* 30,-20* 30,8* 0,8* 6,-8', mix(stone, ink, 0.22))
    .tone(oval(-8, -13, 7, 3), mix(stone, paper, 0.35))
    .draw(pen, { outer: 1.8, inner: 0.9 });
}

export function reeds(pen: Pen, x: number, y: number, size = 1, seed = 1): void {
  fill(pen, oval(x + 3, y, 17 * size, 4.5 * size), veil(ink, 0.16));
  for (let blade = 0; blade < 7; blade++) {
    const out = (chanceAt(blade, seed, 1) - 0.5) * 26 * size;
    const height = (20 + 18 * chanceAt(blade, seed, 2)) * size;
    const tone = blade % 3 ? mix(grassDark, jade, 0.55) : mix(jade, night, 0.3);
    const line: Point[] = [
      [x + out, y],
      [x + out * 1.1, y - height * 0.5],
      [x + out * 1.6, y - height],
    ];
    brush(pen, line, 3.6 * size, tone, (share) => 1 - share * 0.9);
    if (blade % 3 === 0) fill(pen, oval(x + out * 1.5, y - height * 0.92, 2.4 * size, 6 * size, 0.15), lacquerLight);
  }
}

/** Five petals that stand like a cup, for lotus and cabbage alike. */
export function petalCup(sketch: Sketch, outer: string, middle: string, wide = 58, length = 17): void {
  for (const angle of [-wide, wide, -wide * 0.48, wide * 0.48, 0])
    sketch.at(0, 0, angle, () =>
      sketch.part(
        [
          [0, 0, 1],
          [-4.6, -length * 0.47],
          [0, -length, 1],
          [4.6, -length * 0.47],
        ],
        angle ? outer : middle,
      ),
    );
}

export function lotus(pen: Pen, x: number, y: number, size = 1, seed = 1, pads = 5): void {
  for (let pad = 0; pad < pads; pad++) {
    const px = x + (chanceAt(pad, seed, 1) - 0.5) * 74 * size;
    const py = y + (chanceAt(pad, seed, 2) - 0.5) * 30 * size;
    const width = (10 + 7 * chanceAt(pad, seed, 3)) * size;
    fill(pen, oval(px + 2, py + 3, width, width * 0.5), veil(night, 0.3));
    new Sketch(px, py)
      .part(
        [
          [2, 0, 1],
          [width * 0.86, -width * 0.26, 1],
          [0, -width * 0.52],
          [-width, 0],
          [0, width * 0.52],
          [width * 0.86, width * 0.26, 1],
        ],
        mix(jade, goldLight, 0.2 + 0.2 * chanceAt(pad, seed, 4)),
      )
      .draw(pen, { outer: 0.8, color: mix(outline, jade, 0.3), inner: 0 });
  }
  const flower = new Sketch(x + 6 * size, y - 4 * size, size);
  petalCup(flower, mix(cinnabar, paper, 0.55), mix(cinnabar, paper, 0.75));
  flower.draw(pen, { outer: 1.3, inner: 0.7 });
}

/** Fallen leaves in three colours. */
export function fallenLeaves(pen: Pen, x: number, y: number, seed = 1): void {
  for (let leaf = 0; leaf < 11; leaf++) {
    const [dx, dy] = [(chanceAt(leaf, seed, 1) - 0.5) * 70, (chanceAt(leaf, seed, 2) - 0.5) * 56];
    const tone = [gold, mix(gold, cinnabar, 0.5), mix(grassDark, gold, 0.5)][leaf % 3]!;
    const turn = chanceAt(leaf, seed, 3) * 3;
    fill(pen, oval(x + dx + 1, y + dy + 1.4, 4.4, 2.2, turn), veil(ink, 0.2));
    fill(pen, oval(x + dx, y + dy, 4.4, 2.2, turn), tone);
  }
}

/** Height of a clump of plants, as a share, at a place from its middle (0) to its rim (1). Its top is round. */
const rounded = (place: number) => 1 - 0.42 * Math.min(1, Math.abs(place)) ** 2.4;

/** Dry reeds in autumn, as high as a man, in three rows. */
export function dryReeds(pen: Pen, x: number, y: number, width: number, seed = 1): void {
  const stalk = mix(color.straw, color.gold, 0.4);
  for (let rank = 0; rank < 3; rank++) {
    const near = rank / 2;
    const stand = new Sketch(x, y - (2 - rank) * 17);
    const count = Math.round(width / 10);
    for (let index = 0; index < count; index++) {
      const chance = (question: number) => chanceAt(index, seed * 7 + rank, question);
      const foot = (index + 0.5 + (chance(1) - 0.5) * 0.8) * (width / count) - width / 2;
      const high = (84 + 34 * chance(2) - rank * 8) * rounded((2 * foot) / width);
      const bow = 6 + 12 * chance(3);
      const tone = mix(mix(stalk, color.inkSoft, 0.42 - near * 0.3), color.paper, 0.16 * chance(4));
      stand.rod(`${foot},${-10 * chance(6)}* ${foot + bow * 0.3},${-high * 0.6} ${foot + bow},${-high}`, tone, 3);
      stand.at(foot + bow, -high + 6, 18 + bow, () =>
        stand.part(
          '-2,6* -5,-8 -3,-24 0,-36* 3,-22 5,-6 2,6*',
          mix(color.paperDeep, color.gold, 0.2 + 0.5 * chance(5)),
        ),
      );
    }
    stand.draw(pen, { outer: 1.3, color: mix(color.inkSoft, color.gold, 0.25), inner: 0.5 });
  }
}

/** Ripe rice, knee-high, with heavy ears. */
export function ripeGrain(pen: Pen, x: number, y: number, width: number, seed = 1): void {
  for (let rank = 0; rank < 3; rank++) {
    const stand = new Sketch(x, y - (2 - rank) * 22);
    const count = Math.round(width / 9);
    for (let index = 0; index < count; index++) {
      const chance = (question: number) => chanceAt(index, seed * 5 + rank, question);
      const foot = (index + 0.5 + (chance(1) - 0.5) * 0.7) * (width / count) - width / 2;
      const high = (42 + 16 * chance(2)) * rounded((2 * foot) / width);
      const bow = 7 + 8 * chance(3);
      const blade = mix(mix(jade, gold, 0.55), goldLight, 0.3 * chance(4));
      stand.rod(`${foot},0* ${foot + 1},${-high * 0.7} ${foot + bow * 0.6},${-high}`, blade, 2.6);
      stand.at(foot + bow * 0.6, -high, 118 - 30 * chance(5), () =>
        stand.part('0,0* -4,-7 -3,-17 0,-24* 3,-17 4,-7', mix(goldLight, gold, 0.7 * chance(6))),
      );
    }
    stand.draw(pen, { outer: 1.1, color: mix(color.inkSoft, jade, 0.35), inner: 0.4 });
  }
}
