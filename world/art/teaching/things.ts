/** Things on the floor of the quiet room: incense in a bronze bowl, and a lamp. */
import { theme } from '../../../src/engine/theme/theme';
import type { Pen } from '../canvas';
import { disc, paint, path, type Shape } from '../interface/shapes';
import { bronze, bronzeDark, bronzeLight, glow } from './colors';

const { ink, goldLight, mist, seal } = theme.color;

const body = (outline: string, fill: string): Shape => path(outline, { fill, line: ink, width: 3 });
const shade = (x: number, reach: number): Shape =>
  path('M-1,0a1,.17 0 1 0 2,0a1,.17 0 1 0 -2,0Z', { fill: ink, alpha: 0.45 }, [x, 0, reach]);

export const INCENSE = { width: 224, height: 524 };
const HANDLES = 'M-86,-126Q-104,-166 -78,-172M86,-126Q104,-166 78,-172';
/** Pixels that have burnt off each stick of incense, from left to right. */
const STICKS = [0, 22, 0];

export function drawIncense(pen: Pen): void {
  pen.translate(INCENSE.width / 2, INCENSE.height - 20);
  const stick = (burnt: number, index: number): Shape[] => {
    const [x, tip] = [(index - 1) * 28, burnt - 196];
    const smoke = `M${x},${tip - 10}C${x - 30},${tip - 70} ${x + 26},${tip - 120 - index * 14} ${x - 4},${tip - 170 - index * 20}S${x + 22},${tip - 250} ${x - 8},${tip - 280 - index * 6}`;
    return [
      path(`M${x},-126V${tip}`, { line: ink, width: 8 }),
      path(`M${x},-128V${tip + 2}`, { line: seal, width: 4 }),
      disc(x, tip, 5, { fill: goldLight }),
      path(smoke, { line: mist, width: 6 - index, alpha: 0.34 }),
    ];
  };
  paint(pen, [
    shade(0, 96),
    body('M-54,-46L-66,0H-44L-34,-42ZM54,-46L66,0H44L34,-42Z', bronzeDark),
    body('M-8,-40L-12,4H12L8,-40Z', bronze),
    body('M-82,-110H82Q84,-30 0,-30T-82,-110Z', bronze),
    path('M-72,-102H-38Q-42,-56 -14,-36Q-68,-46 -72,-102Z', { fill: bronzeLight }),
    body('M-90,-126H90V-106H-90Z', bronzeLight),
    path(HANDLES, { line: ink, width: 10 }),
    path(HANDLES, { line: bronzeLight, width: 5 }),
    ...STICKS.flatMap(stick),
  ]);
}

export const LAMP = { width: 304, height: 450 };
const FLAME = 'M0,0C-24,-14 -6,-38 2,-60C8,-38 24,-18 0,0Z';

export function drawLamp(pen: Pen): void {
  pen.translate(LAMP.width / 2, LAMP.height - 16);
  paint(pen, [
    ...[150, 96, 54].map((reach, index) => disc(0, -282, reach, { fill: goldLight, alpha: 0.1 + index * 0.07 })),
    shade(0, 70),
    body('M-50,0Q-46,-22 -8,-28H8Q46,-22 50,0Z', bronze),
    body('M-6,-26V-210H6V-26Z', bronze),
    body('M-14,-116H14V-102H-14Z', bronzeLight),
    body('M-46,-234H46Q40,-206 0,-206T-46,-234Z', bronze),
    body('M-14,-234V-260H14V-234Z', seal),
    path(FLAME, { fill: theme.quality[4], line: ink, width: 2.4 }, [0, -256]),
    path(FLAME, { fill: glow }, [0, -258, 0.56]),
  ]);
}
