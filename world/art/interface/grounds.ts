/** Grounds that lie under everything: paper with fibres, cloud scrolls, and hills at the foot of sheets. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { chance } from '../chance';
import { CLOUD_SCROLL } from './frames';
import { disc, path, rect, type Shape } from './shapes';

const { paper, paperDeep, paperLine, mist, gold, jade, night, ink } = theme.color;

interface Ground {
  width: number;
  height: number;
  shapes: readonly Shape[];
}

const PAPER = 512;
const FIBRES = 150;

/** A tile of paper. Fibres that cross an edge continue at the opposite one, so that tiles fit together. */
function paperTile(color: string, seed: string): Ground {
  const shapes = [rect(0, 0, PAPER, PAPER, 0, { fill: color })];
  for (let index = 0; index < FIBRES; index++) {
    const draw = (what: string) => chance(seed, what + index);
    const [x, y, angle] = [draw('x') * PAPER, draw('y') * PAPER, draw('a') * Math.PI];
    const length = 10 + draw('l') * 34;
    const bend = (draw('b') - 0.5) * 16;
    const [dx, dy] = [Math.cos(angle) * length, Math.sin(angle) * length];
    const bow = `${dx / 2 - Math.sin(angle) * bend},${dy / 2 + Math.cos(angle) * bend}`;
    const line = draw('c') < 0.6 ? paperLine : mix(paper, mist, 0.5);
    const look = { line, width: 0.7 + draw('w') * 0.7, alpha: 0.1 + 0.16 * draw('o') };
    for (const right of [-PAPER, 0, PAPER])
      for (const down of [-PAPER, 0, PAPER]) shapes.push(path(`M0,0Q${bow} ${dx},${dy}`, look, [x + right, y + down]));
  }
  return { width: PAPER, height: PAPER, shapes };
}

/** A tile of cloud scrolls without a colour behind them. */
function cloudTile(): Ground {
  const look = { line: gold, width: 1.5, alpha: 0.1 };
  const shapes = [path(CLOUD_SCROLL, look, [30, 24, 1.3]), path(CLOUD_SCROLL, look, [90, 66, 1.3])];
  return { width: 120, height: 84, shapes };
}

/** A flat cloud, 70 pixels wide. Its origin is its lower left corner. */
export const CLOUD =
  'M0,0H62C70,0 70,-11 61,-11C60,-21 45,-22 41,-14C36,-26 17,-24 17,-11C9,-14 3,-10 5,-5C-2,-5 -4,0 0,0Z';
const WIDTH = 1920;
const HEIGHT = 1080;

/** Outline of a chain of hills from the left edge to the right one. */
export function ridge(seed: string, base: number, height: number, hills: number, width = WIDTH): string {
  const half = width / hills / 2;
  let outline = `M0,${HEIGHT}V${base}`;
  let before = base;
  for (let index = 1; index <= hills; index++) {
    const x = (width * index) / hills;
    const rise = chance('night', seed + index);
    const y = base - height * (index % 2 ? 0.5 + 0.5 * rise : 0.3 * rise);
    outline += `C${x - half},${before} ${x - half},${y} ${x},${y}`;
    before = y;
  }
  return `${outline}V${HEIGHT}Z`;
}

/** Hills under the moon. */
export function nightHills(): Shape[] {
  const shade = (share: number) => mix(mix(night, ink, 0.3), mist, share);
  const clouds = [
    [1660, 930, 2.6],
    [-40, 1010, 3],
    [1750, 690, 1.7],
    [560, 1060, 2.4],
  ] as const;
  return [
    rect(0, 0, WIDTH, HEIGHT, 0, { fill: shade(0.02) }),
    disc(1790, 760, 92, { fill: shade(0.2) }),
    path(ridge('r0', 520, 300, 7), { fill: shade(0.07) }),
    path(ridge('r1', 760, 280, 9), { fill: shade(0.12) }),
    path(ridge('r2', 980, 260, 8), { fill: shade(0.04) }),
    ...clouds.map((at) => path(CLOUD, { fill: shade(0.15) }, at)),
  ];
}

/** Size of the hills at the foot of large sheets. A sheet with few rows shows them instead of blank paper. */
const WASH = { width: 1600, height: 300 };
const LAYERS = [
  { seed: 'far', base: 190, height: 170, hills: 9, alpha: 0.16 },
  { seed: 'middle', base: 244, height: 120, hills: 7, alpha: 0.2 },
  { seed: 'near', base: 290, height: 84, hills: 10, alpha: 0.26 },
] as const;
/** Places of geese over the hills. */
const GEESE = [0, 1, 2, 3, 4].map((place) => [1180 + place * 34, 52 + Math.abs(place - 1) * 16] as const);

function washView(): Ground {
  const ink = { fill: mix(paperLine, jade, 0.25) };
  const shapes = [
    ...LAYERS.map(({ seed, base, height, hills, alpha }) =>
      path(ridge(seed, base, height, hills, WASH.width), { ...ink, alpha }),
    ),
    ...[180, 980].map((x) => path(CLOUD, { fill: paper, alpha: 0.5 }, [x, 214, 1.5])),
    ...GEESE.map((at) => path('M-9,-4Q-4,-6 0,1Q4,-6 9,-4', { line: paperLine, width: 2.4, alpha: 0.8 }, at)),
  ];
  return { ...WASH, shapes };
}

export const grounds: Readonly<Record<string, () => Ground>> = {
  paper: () => paperTile(paper, 'paper'),
  paperDeep: () => paperTile(paperDeep, 'deep'),
  clouds: cloudTile,
  wash: washView,
};
