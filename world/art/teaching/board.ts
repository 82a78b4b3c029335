/** The round window with the full moon, before which teacher and pupils sit, and the light that flows between them. */

import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { onBoard, ROUND_BOARD, STREAM } from '../../../src/plans/teaching';
import type { Pen } from '../canvas';
import { chance } from '../chance';
import { CLOUD_SCROLL } from '../interface/frames';
import { CLOUD } from '../interface/grounds';
import { disc, inside, paint, path, rect, type Shape } from '../interface/shapes';
import { edge, glow, haze, moon } from './colors';

const { ink, gold, goldLight, lacquer, lacquerLight } = theme.color;
const { radius, size } = ROUND_BOARD;
const MIDDLE = size / 2;

/** The eight trigrams. A set bit is an unbroken line. */
const TRIGRAMS = [7, 6, 5, 4, 0, 1, 2, 3];
const RIM = 27 - radius;
const trigram = (lines: number, place: number): Shape[] =>
  [0, 1, 2].map((line) => {
    const y = RIM - 10 + line * 10;
    const strokes = (lines >> line) & 1 ? `M-24,${y}H24` : `M-24,${y}H-7M7,${y}H24`;
    return path(strokes, { line: goldLight, width: 6 }, [0, 0, 1, 1, place * 45 + 22.5]);
  });
const scroll = (_: number, place: number): Shape =>
  path(CLOUD_SCROLL, { line: gold, width: 2, alpha: 0.7 }, [...onBoard(place * 45 - 90, -RIM), 1.1, 1.1, place * 45]);

/** A chain of hills before the moon. */
function hills(seed: string, y: number, height: number, count: number, fill: string): Shape {
  const reach = 460;
  const step = (reach * 2) / count;
  let outline = `M${-reach},600V${y}`;
  let last = y;
  for (let index = 1; index <= count; index++) {
    const rise = chance(seed, `${index}`) * (index % 2 ? 0.5 : 0.3) + (index % 2 ? 0.5 : 0);
    const [x, top] = [index * step - reach, y - height * rise];
    outline += `C${x - step * 0.67},${last} ${x - step * 0.33},${top} ${x},${top}`;
    last = top;
  }
  return path(`${outline}V600Z`, { fill });
}

const CLOUDS = [
  [-320, -126, 1.7],
  [200, -176, 1.5],
  [-290, 204, 2],
  [150, 254, 2.3],
] as const;

const circle = (r: number) => `M${-r},0a${r},${r} 0 1 0 ${r * 2},0a${r},${r} 0 1 0 ${-r * 2},0Z`;

export function drawBoard(pen: Pen): void {
  pen.translate(MIDDLE, MIDDLE);
  paint(pen, [
    disc(0, 0, MIDDLE, { fill: moon, alpha: 0.1 }),
    disc(0, 6, radius + 8, { fill: ink }),
    disc(0, 0, radius + 6, { fill: ink }),
    disc(0, 0, radius + 3, { fill: gold }),
    disc(0, 0, radius, { fill: lacquer }),
    disc(0, 0, radius - 5, { fill: lacquerLight }),
    ...TRIGRAMS.flatMap(trigram),
    ...TRIGRAMS.map(scroll),
    disc(0, 0, radius - 50, { fill: ink }),
    disc(0, 0, radius - 53, { fill: gold }),
    inside(
      circle(radius - 57),
      rect(-MIDDLE, -MIDDLE, size, size, 0, { fill: haze(0.2) }),
      disc(0, 0, 330, { fill: haze(0.1) }),
      disc(0, 0, 262, { fill: moon }),
      hills('far', 234, 150, 7, haze(0.3)),
      hills('middle', 304, 130, 6, haze(0.42)),
      hills('near', 364, 90, 7, haze(0.56)),
      ...CLOUDS.map(([x, y, zoom]) => path(CLOUD, { fill: moon, line: haze(0.4), width: 1.3 }, [x, y, zoom])),
    ),
  ]);
}

// -------------------------------------------------------------- the light

export const HALO = 472;
const RAYS = 40;

export function drawHalo(pen: Pen): void {
  pen.translate(HALO / 2, HALO / 2);
  const ray = (index: number): Shape => {
    const turn = (index * 360) / RAYS;
    const tip = onBoard(turn, index % 2 ? 196 : 230);
    return path(`M${onBoard(turn - 1.5, 140)}L${tip}L${onBoard(turn + 1.5, 140)}Z`, { fill: gold, alpha: 0.55 });
  };
  paint(pen, [
    ...Array.from({ length: RAYS }, (_, index) => ray(index)),
    disc(0, 0, 156, { fill: edge }),
    disc(0, 0, 152, { fill: goldLight }),
    disc(0, 0, 138, { fill: glow }),
  ]);
}

const star = (x: number, y: number, reach: number): Shape =>
  path(
    `M0,${-reach}Q0,0 ${reach},0Q0,0 0,${reach}Q0,0 ${-reach},0Q0,0 0,${-reach}Z`,
    { fill: glow, line: edge, width: 1.6 },
    [x, y],
  );

const SPARKS = [
  [-50, 176, 9],
  [-37, 214, 13],
  [-22, 246, 8],
] as const;

/** A band of light from the teacher to the pupil on the right. A greater `thin` makes it thinner. */
function band(thin: number, fill: string): Shape {
  const along = (bank: keyof typeof STREAM, shift: number) =>
    STREAM[bank].map(([degrees, far], index) => onBoard(degrees + shift * (index < 2 ? 1 : index < 3 ? 0.5 : 0), far));
  const [left, right] = [along('left', thin), along('right', -thin)];
  return path(`M${left[0]}C${left.slice(1).join(' ')}C${right[2]} ${right[1]} ${right[0]}Z`, { fill });
}

/**
 * Draws the stream of light. The middle of its picture is the middle of the board, so that the page can turn it to any
 * pupil.
 */
export function drawStream(pen: Pen): void {
  pen.translate(ROUND_BOARD.pupils, ROUND_BOARD.pupils);
  const sparks = SPARKS.map(([degrees, far, reach]) => star(...onBoard(degrees + 12, far + 22), reach));
  paint(pen, [band(-4, mix(gold, lacquerLight, 0.22)), band(0, goldLight), band(7, glow), ...sparks]);
}

export const SPARK = 48;
export const drawSpark = (pen: Pen): void => paint(pen, [star(SPARK / 2, SPARK / 2, SPARK / 2 - 2)]);
