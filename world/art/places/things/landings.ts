/** River crossings, and rocks that mark famous places. */
import { write } from '../../canvas';
import { chanceAt, chances } from '../paint/chance';
import * as color from '../paint/colors';
import { mix, veil } from '../paint/colors';
import { fill, line, oval, type Pen, type Point, polygon, stroke } from '../paint/paths';
import { Sketch } from '../paint/Sketch';
import { castShadow } from '../paint/things';
import { plankBridge } from './crossings';
import { pine } from './trees';

const { ink, paper, seal, cinnabar, lacquerLight, brick, mist, night, waterLight, goldLight } = color;

/** A bridge that is wide enough for a crowd. */
export const longBridge = (pen: Pen, width: number, height: number): void =>
  plankBridge(pen, 16, 26, width - 32, height - 60, false);

/** Outline of a strip from bank to bank, with uneven sides. */
function strip(width: number, height: number, reach: number, seed: number): Point[] {
  const next = chances(seed);
  const side = (sign: 1 | -1, step: number): Point => {
    const open = 1 + 0.22 * Math.abs((2 * step) / 8 - 1) ** 3;
    return [width / 2 + sign * (width / 2 - 26) * reach * open + 9 * (next() - 0.5), (height * step) / 8];
  };
  const steps = [0, 1, 2, 3, 4, 5, 6, 7, 8];
  const cornered = (point: Point, step: number): Point => (step % 8 ? point : [point[0], point[1], 1]);
  return [
    ...steps.map((step) => cornered(side(-1, step), step)),
    ...steps.toReversed().map((step) => cornered(side(1, step), step)),
  ];
}

/** A ford: shallow water over sand, with stepping stones. At both ends the bank is trodden down. */
export function ford(pen: Pen, width: number, height: number): void {
  const next = chances(31);
  fill(pen, strip(width, height, 1, 5), veil(waterLight, 0.6));
  fill(pen, strip(width, height, 0.84, 6), mix(color.road, waterLight, 0.5));
  fill(pen, strip(width, height, 0.6, 7), mix(color.road, waterLight, 0.3));
  for (const [top, tall] of [
    [-4, 40],
    [height - 26, 34],
  ] as const)
    fill(pen, oval(width / 2, top + tall / 2, width * 0.42, tall * 0.72), color.road);
  for (let ripple = 0; ripple < height / 16; ripple++) {
    const [x, y] = [width * (0.2 + 0.6 * next()), 36 + ripple * 14];
    if (y < height - 30)
      line(
        pen,
        [
          [x - 18, y],
          [x - 6, y - 3],
          [x + 8, y + 2],
          [x + 20, y - 1],
        ],
        veil(paper, 0.7),
        2.2,
      );
  }
  const stone = mix(brick, mist, 0.34);
  for (let row = 0; row * 46 + 70 < height; row++)
    for (const side of [-1, 1]) {
      const [x, y] = [width / 2 + side * (26 + 8 * next()), row * 46 + 46 + side * 9];
      fill(pen, oval(x + 3, y + 8, 25, 11), veil(night, 0.3));
      new Sketch(x, y)
        .part('-23,2 -18,-8 -4,-11 14,-9 23,0 17,9 0,12 -16,10', mix(stone, paper, 0.16))
        .tone('-26,5 0,8 26,3 26,18* -26,18*', mix(stone, ink, 0.25))
        .draw(pen, { outer: 1.7 });
    }
}

/** Flood water in front of a house, as high as its threshold. Tiles side by side form one surface. */
export function flood(pen: Pen, width: number): void {
  const surface = [0, 0.25, 0.5, 0.75, 1].map(
    (share): Point => [width * share, 48 + 3 * Math.sin(share * 2 * Math.PI)],
  );
  fill(pen, polygon([...surface, [width, 96], [0, 96]]), color.waterDark);
  line(pen, surface, veil(ink, 0.35), 2);
  line(
    pen,
    surface.map(([x, y]): Point => [x, y + 4]),
    mix(waterLight, paper, 0.2),
    3,
  );
}

/** A rock with the name of the place cut into it and painted red. */
export function namedStone(pen: Pen, x: number, y: number, name: string): void {
  castShadow(pen, x, y, '-56,0* 70,0* 92,-22* 0,-30*');
  const stone = mix(brick, mist, 0.42);
  const letters = [...name];
  const high = letters.length * 52 + 46;
  new Sketch(x, y)
    .part(
      `-60,0* -58,${-high * 0.5} -46,${-high + 16}* -12,${-high - 4} 26,${-high + 8}* 50,${-high * 0.6} 62,0* 0,8`,
      stone,
    )
    .tone(`30,${-high - 10}* 70,${-high}* 70,10* 38,10* 34,${-high * 0.5}`, mix(stone, ink, 0.2))
    .tone(
      `-50,${-high + 12}* -10,${-high - 2} 10,${-high + 4} -20,${-high + 24} -46,${-high + 36}`,
      mix(stone, paper, 0.4),
    )
    .part('-72,4 -64,-16 -44,-14 -38,4', mix(stone, ink, 0.1))
    .part('44,4 50,-20 68,-18 76,4', mix(stone, ink, 0.16))
    .draw(pen, { outer: 2.2, inner: 1 });
  for (const [index, letter] of letters.entries())
    write(pen, letter, x - 4, y - high + 44 + index * 52, 50, mix(seal, cinnabar, 0.5));
}

/** The red cliff over the great river, with its name as tall as a man. */
export function redCliff(pen: Pen, width: number, height: number): void {
  const rock = mix(mix(seal, lacquerLight, 0.42), color.paperDeep, 0.2);
  const foot = height - 18;
  const at = (across: number, up: number, corner?: 1): Point =>
    corner ? [width * across, foot - (foot - 60) * up, 1] : [width * across, foot - (foot - 60) * up];
  castShadow(pen, 0, foot, `20,0* ${width},0* ${width + 20},-40* 40,-40*`);
  /** One block of rock with a lit top, a face and a dark side. */
  const blockOf = (left: number, right: number, high: number, seed: number) => {
    const wide = right - left;
    const sketch = new Sketch()
      .part(
        [
          at(left + 0.02, 0, 1),
          at(left - 0.01, high * 0.44),
          at(left + 0.03, high * 0.7, 1),
          at(left + wide * 0.1, high * 0.94, 1),
          at(left + wide * 0.36, high, 1),
          at(left + wide * 0.62, high * 0.95),
          at(left + wide * 0.86, high * 0.98, 1),
          at(right - 0.01, high * 0.78, 1),
          at(right - 0.03, high * 0.5),
          at(right + 0.01, 0.04, 1),
        ],
        rock,
      )
      .tone(
        [
          at(left + wide * 0.74, 1.1, 1),
          at(right + 0.1, 1.1, 1),
          at(right + 0.1, -0.1, 1),
          at(left + wide * 0.84, -0.1, 1),
          at(left + wide * 0.7, high * 0.4, 1),
          at(left + wide * 0.8, high * 0.74, 1),
        ],
        mix(rock, ink, 0.3),
      )
      .tone(
        [
          at(left - 0.1, high * 0.88, 1),
          at(left + wide * 0.3, high * 0.9, 1),
          at(left + wide * 0.72, high * 0.87, 1),
          at(right + 0.1, high * 0.9, 1),
          at(right + 0.1, 1.2, 1),
          at(left - 0.1, 1.2, 1),
        ],
        mix(rock, goldLight, 0.32),
      );
    for (let cleft = 0; cleft < 4; cleft++) {
      const [x, y] = [
        left + wide * (0.1 + 0.2 * cleft + 0.08 * chanceAt(cleft, seed, 6)),
        high * (0.3 + 0.5 * chanceAt(cleft, seed, 7)),
      ];
      sketch.crease(
        [at(x, y), at(x + 0.016, y - 0.07, 1), at(x + 0.004, y - 0.13), at(x + 0.02, y - 0.2)],
        veil(ink, 0.55),
        2.6,
      );
    }
    sketch.draw(pen, { outer: 2.8, inner: 1.2 });
  };
  blockOf(0.03, 0.36, 0.8, 1);
  blockOf(0.66, 0.98, 0.7, 2);
  pine(pen, width * 0.18, foot - (foot - 60) * 0.76, 0.9, 2);
  pine(pen, width * 0.85, foot - (foot - 60) * 0.64, 0.8, 5);
  blockOf(0.24, 0.78, 0.98, 3);
  const [cx, size] = [width * 0.475, height * 0.27];
  const top = foot - (foot - 60) * 0.83;
  const field = polygon([
    [cx - size * 0.56, top + 8],
    [cx + size * 0.52, top],
    [cx + size * 0.56, top + size * 2.1],
    [cx - size * 0.52, top + size * 2.16],
  ]);
  fill(pen, field, mix(rock, paper, 0.18));
  stroke(pen, field, veil(ink, 0.45), 2.4);
  for (const [index, letter] of [...'赤壁'].entries()) {
    write(pen, letter, cx + 3, top + size * (0.58 + index) + 4, size, veil(ink, 0.6));
    write(pen, letter, cx, top + size * (0.58 + index), size, mix(paper, goldLight, 0.3));
  }
  for (const [x, size] of [
    [0.08, 1.1],
    [0.22, 0.8],
    [0.6, 0.9],
    [0.9, 1.2],
  ] as const)
    new Sketch(width * x, foot + 8, size)
      .part('-34,0* -28,-22 -6,-32* 18,-26 34,0* 0,8', mix(rock, ink, 0.2))
      .tone('6,-36* 40,-30* 40,10* 4,10*', mix(rock, ink, 0.42))
      .draw(pen, { outer: 2 });
}
