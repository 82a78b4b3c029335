/** The quiet room: paper screens with the shadow of bamboo on them, and a floor of dark boards. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { ROOM } from '../../../src/plans/teaching';
import type { Pen } from '../canvas';
import { chance } from '../chance';
import { group, paint, path, rect, type Shape } from '../interface/shapes';
import { wall } from './colors';

const { ink, paper, mist } = theme.color;

const { width, height, beam, floor } = ROOM;
/** Left edge of the usual stage, which is the middle of the picture. */
const LEFT = (width - 1920) / 2;
const FLOOR = 900;
const TOP = 108;
const shadow = mix(wall, ink, 0.3);

const JOINTS = 6;
const LEAF = 'M0,0Q-11,-44 0,-92Q11,-44 0,0Z';
const LEAVES = [20, 52, 84];

/** A stem of bamboo that leans more and more towards its top. */
function bamboo(x: number, height: number, lean: number): Shape[] {
  const joint = (index: number) => [x + lean * index * index, FLOOR - (height * index) / JOINTS] as const;
  return Array.from({ length: JOINTS }, (_, index) => {
    const [from, to] = [joint(index), joint(index + 1)];
    const stem = path(`M${from}L${to[0]},${to[1] + 5}`, { line: shadow, width: 15 - index });
    const leaves = LEAVES.flatMap((turn) =>
      [-1, 1].map((side) => {
        const droop = 16 * chance(`bamboo ${x}`, `${index} ${turn} ${side}`);
        return path(LEAF, { fill: shadow }, [...from, 1, 1, side * (turn + droop)]);
      }),
    );
    return index > 1 ? [stem, ...leaves] : [stem];
  }).flat();
}

const every = (step: number, from: number, to: number) =>
  Array.from({ length: Math.ceil((to - from) / step) }, (_, index) => from + index * step);

export function drawRoom(pen: Pen): void {
  paint(pen, [
    rect(0, 0, width, height, 0, { fill: mix(wall, mist, 0.16) }),
    group(
      [LEFT, 0],
      ...bamboo(-230, 600, 8),
      ...bamboo(70, 640, 9),
      ...bamboo(150, 520, -7),
      ...bamboo(1130, 600, -8),
      ...bamboo(1196, 700, 5),
      ...bamboo(1850, 660, -6),
      ...bamboo(2120, 560, 7),
    ),
    ...every(48, 0, width).map((x) => rect(x, TOP, 5, FLOOR - TOP, 0, { fill: beam })),
    ...[196, 232, 560, 596, 790, 826].map((y) => rect(0, y, width, 5, 0, { fill: beam })),
    rect(0, 0, width, 146, 0, { fill: beam }),
    rect(0, 146, width, 3, 0, { fill: ink }),
    ...[LEFT - 6, width - LEFT - 28].flatMap((x) => [
      rect(x, TOP, 34, FLOOR - TOP, 0, { fill: beam, line: ink, width: 3 }),
      rect(x + 5, TOP, 6, FLOOR - TOP, 0, { fill: mix(beam, paper, 0.14) }),
    ]),
    rect(0, FLOOR, width, height - FLOOR, 0, { fill: floor }),
    rect(-4, FLOOR - 2, width + 8, 18, 0, { fill: beam, line: ink, width: 3 }),
    ...[944, 986, 1036].map((y) => rect(0, y, width, 3, 0, { fill: ink, alpha: 0.5 })),
  ]);
}
