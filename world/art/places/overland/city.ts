/** Cities as they stand on the overland map: a wall with its gate, towers and halls. */

import { write } from '../../canvas';
import { chanceAt } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { block, fill, oval, type Pen, polygon } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { HOUSES } from '../things/camp';
import type { City } from './plan';

const { ink, paper, mist, seal, gold, goldLight, lacquer, slate, brick, wood } = color;

const WIDTH = { 1: 84, 2: 114, 3: 146 } as const;
const HEIGHT = { 1: 26, 2: 30, 3: 34 } as const;

/**
 * Halls behind the wall, the lowest first: width, height of the foot above the wall, height, windows, width of the roof
 * and its rise.
 */
const HALLS = {
  1: [[30, 6, 22, 1, 46, 21]],
  2: [[52, 10, 32, 3, 72, 27]],
  3: [
    [68, 16, 34, 4, 86, 25],
    [40, 66, 20, 1, 58, 24],
  ],
} as const;

/** Houses to both sides of the halls: distance from the middle, height of the foot, width, rise of the roof. */
const TOWN = {
  1: [[29, 4, 16, 9]],
  2: [
    [34, 12, 20, 10],
    [45, 3, 18, 10],
  ],
  3: [
    [43, 17, 24, 12],
    [53, 4, 24, 12],
  ],
} as const;

function roof(sketch: Sketch, x: number, y: number, width: number, rise: number): void {
  const half = width / 2;
  sketch
    .part(
      [
        [x - half - 8, y - 5, 1],
        [x - half + 2, y - rise * 0.42],
        [x - width * 0.27, y - rise, 1],
        [x + width * 0.27, y - rise, 1],
        [x + half - 2, y - rise * 0.42],
        [x + half + 8, y - 5, 1],
        [x + width * 0.25, y],
        [x - width * 0.25, y],
      ],
      slate,
    )
    .tone(block(x + width * 0.2, y - rise - 4, width, rise + 10), mix(slate, ink, 0.24));
  const ribs = Math.round(width / 9);
  for (let rib = 1; rib < ribs; rib++) {
    const share = (rib / ribs) * 2 - 1;
    const line = polygon(
      [
        [x + share * width * 0.27, y - rise],
        [x + share * width * 0.38, y - rise * 0.45],
        [x + share * (half + 3), y + 2],
      ],
      true,
    );
    sketch.crease(line, mix(slate, ink, 0.48));
  }
  sketch.part(block(x - width * 0.27 - 4, y - rise - 4, width * 0.54 + 8, 5.4, 2), mix(slate, mist, 0.3));
}

/** Draws a city. `wave` is the number of the picture in which its flag moves. */
export function drawCity(pen: Pen, x: number, y: number, { size, camp }: Pick<City, 'size' | 'camp'>, wave = 0): void {
  const [width, height] = [WIDTH[size], HEIGHT[size]];
  const stone = mix(brick, paper, 0.22);
  fill(pen, oval(x + 10, y - 1, width * 0.6, 13), veil(ink, 0.22));
  const city = new Sketch(x, y);
  // Roofs of the town over its wall, the farther ones first.
  for (const [dx, foot, wide, rise] of TOWN[size])
    for (const side of [-1, 1]) {
      city.part(block(side * dx - wide / 2, -height - foot - 12, wide, 14 + foot, 1), mix(color.plaster, brick, 0.25));
      roof(city, side * dx, -height - foot - 9, wide + 8, rise);
    }
  for (const [hall, foot, tall, windows, span, rise] of HALLS[size]) {
    const top = -height - foot - tall + 0;
    city.part(block(-hall / 2, top, hall, tall, 1), seal);
    const pane = (hall - 12) / windows;
    for (let window = 0; window < windows; window++)
      city.tone(block(-hall / 2 + 6 + window * pane + 1, top + 5, pane - 4, tall - 12), mix(goldLight, paper, 0.2));
    roof(city, 0, top + 4, span, rise);
  }
  const merlons = Math.round(width / 15);
  const step = (width - 4) / merlons;
  for (let merlon = 0; merlon < merlons; merlon++)
    city.part(block(-width / 2 + 2 + merlon * step, -height - 8, step - 4.5, 10, 1), stone);
  city
    .part(block(-width / 2, -height, width, height, 1.5), stone)
    .tone(block(width * 0.26, -height, width, height), mix(stone, ink, 0.16))
    .tone(block(-width / 2, -7, width, 8), mix(stone, ink, 0.2));
  for (let joint = 0; joint < width / 4.5; joint++) {
    const left = -width / 2 + 6 + chanceAt(joint, size, 4) * (width - 22);
    const top = -height + 7 + chanceAt(joint, size, 5) * (height - 16);
    city.crease(`${left},${top}* ${left + 5 + 5 * chanceAt(joint, size, 6)},${top}*`, veil(ink, 0.32), 0.9);
  }
  const gate = size === 1 ? 8 : 10;
  city
    .part(
      `${-gate},0* ${-gate},${-height * 0.5} 0,${-height * 0.82} ${gate},${-height * 0.5} ${gate},0*`,
      mix(ink, lacquer, 0.4),
    )
    .tone(block(-gate, -height, gate * 0.62, height), seal)
    .tone(block(gate * 0.38, -height, gate, height), seal);
  if (size > 1)
    for (const side of [-1, 1]) {
      const tower = side * (width / 2 - 4);
      city
        .part(block(tower - 11, -height - 14, 22, height + 15, 1.5), mix(stone, paper, 0.16))
        .tone(block(tower + 3, -height - 14, 12, height + 16), mix(stone, ink, 0.16))
        .part(block(tower - 9, -height - 24, 18, 12, 1), seal);
      roof(city, tower, -height - 21, 28, 15);
    }
  city.draw(pen, { outer: 1.9, inner: 0.9 });
  flag(pen, x + width / 2 + (size > 1 ? 12 : 4), y - 4, camp, size === 3 ? 1.12 : 0.98, wave);
}

/** Shift of the flag's free corners in each picture. */
const WAVES = [0, -3, 3] as const;

function flag(pen: Pen, x: number, y: number, camp: City['camp'], size: number, wave: number): void {
  const cloth = color.camps[camp];
  const sway = WAVES[wave % WAVES.length]!;
  new Sketch(x, y, size)
    .part(block(-1.8, -58, 3.6, 60, 1.5), wood)
    .part(`2,-57* 16,${-59 - sway} 34,${-55 + sway}* 30,${-43 + sway} 34,${-30 + sway}* 16,${-32 - sway} 2,-29*`, cloth)
    .tone(block(0, -62, 40, 8), mix(cloth, paper, 0.25))
    .part(oval(0, -60, 3), gold)
    .draw(pen, { outer: 1.7, inner: 0.9 });
  write(pen, HOUSES[camp], x + 16.5 * size, y + (-43 + sway * 0.3) * size, 21 * size, mix(paper, color.white, 0.4));
}
