/** The manor itself: its house between a ripe field and an orchard. */
import * as color from '../places/paint/colors';
import { mix, veil } from '../places/paint/colors';
import { fill, line, type Pen, placed, stroke, within } from '../places/paint/paths';
import { Sketch } from '../places/paint/Sketch';
import { drawHouse } from '../places/things/house';
import { stoneLantern } from '../places/things/stonework';
import { bamboo, blossomTree } from '../places/things/trees';
import { soil } from './beds';
import { fruitTree, grain } from './plants';

const { ink, road, brick, mist } = color;

/** A hall of two storeys between its wings. */
function house(pen: Pen): void {
  for (const x of [-300, 150]) drawHouse(pen, x, 6, 150, { bays: 'wdw', seed: x + 301, lit: true, height: 84 });
  drawHouse(pen, -84, -142, 168, { bays: 'www', seed: 7, lit: true, height: 62 });
  drawHouse(pen, -150, 14, 300, { bays: 'wwdww', sign: '庄园', seed: 4, lit: true, lanterns: true });
}

function court(pen: Pen): void {
  const path = '436,240 584,240 700,340 320,340';
  fill(pen, path, mix(road, brick, 0.3));
  stroke(pen, path, veil(ink, 0.5), 2);
  within(pen, path, () => {
    for (const y of [252, 266, 283, 303]) line(pen, `300,${y} 720,${y}`, veil(mix(mist, ink, 0.3), 0.5), 1.6);
  });
}

function ripeRows(pen: Pen): void {
  const bed = '40,214 330,214 262,340 -90,340';
  fill(pen, bed, soil);
  stroke(pen, bed, veil(ink, 0.5), 2);
  for (let row = 0; row < 5; row++) {
    const [foot, size] = [232 + row * 24, 0.78 + row * 0.16];
    const ears = new Sketch();
    const [from, to] = [44 - (foot - 214) * 0.9, 322 - (foot - 214) * 0.5];
    for (let x = from, place = 0; x < to; x += 13 * size, place++)
      ears.at(x, foot + (place % 3) * 2, 0, () => grain[3]!.plant(ears, place + row, 4), size);
    ears.draw(pen, { outer: 1.6, inner: 0.5 });
  }
}

export function estate(pen: Pen): void {
  placed(pen, 170, 214, 0.8, () => bamboo(pen, 0, 0, 1.1, 3, 5));
  placed(pen, 842, 216, 0.62, () => blossomTree(pen, 0, 0, 1.2, 4));
  placed(pen, 510, 232, 0.72, () => house(pen));
  court(pen);
  ripeRows(pen);
  for (const [x, y, kind, size] of [
    [800, 250, 4, 1],
    [930, 248, 6, 1.02],
    [762, 306, 5, 1.24],
    [892, 312, 7, 1.36],
    [1010, 308, 3, 1.34],
  ] as const)
    fruitTree(pen, x, y, kind, 3, { size, seed: kind });
  for (const x of [398, 622]) placed(pen, x, 262, 0.7, () => stoneLantern(pen, 0, 0));
}
