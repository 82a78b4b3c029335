/** Signs over a formation battle: commands with their names, and marks over fighters who can be chosen. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { MARK, MARKS, SIGN } from '../../../src/plans/battle';
import { type Pen, write } from '../canvas';
import { drawEmblem, emblem, type OutlineName } from '../emblems/emblem';
import { disc, paint, path, rect, type Shape } from '../interface/shapes';

const { gold, goldLight, ink, jade, lacquer, lacquerLight, paper, seal } = theme.color;

export const commands = {
  retreat: ['run', '撤退'],
  things: ['knapsack', '道具'],
  strategy: ['scroll-unfurled', '策略'],
  attack: ['crossed-swords', '攻击'],
  auto: ['gears', '自动'],
  speed: [null, ''],
} as const satisfies Readonly<Record<string, readonly [OutlineName | null, string]>>;
export type BattleCommand = keyof typeof commands;

const MAIN: BattleCommand = 'attack';
const [RADIUS, MAIN_RADIUS] = [46, 58];
/** States of a command's sign: whether each is red. Only "auto" has two, since it is switched on and off. */
const statesOf = (command: BattleCommand) => (command === 'auto' ? [false, true] : [command === MAIN]);
const heightOf = (command: BattleCommand) => (command === MAIN ? SIGN.main : SIGN.height);

function round(x: number, y: number, radius: number, isRed: boolean): Shape[] {
  const [face, edge] = isRed ? [seal, goldLight] : [lacquerLight, gold];
  return [
    disc(x, y + 5, radius + 2, { fill: ink, alpha: 0.35 }),
    disc(x, y, radius + 2, { fill: ink }),
    disc(x, y, radius - 1, { fill: edge }),
    disc(x, y, radius - 6, { fill: mix(face, ink, 0.35) }),
    disc(x, y - 1.5, radius - 8, { fill: face }),
    disc(x, y, radius - 13, { line: edge, width: 1.6, alpha: 0.7 }),
  ];
}

function drawCommand(pen: Pen, command: BattleCommand, top: number, isRed: boolean): void {
  const [outline, name] = commands[command];
  const radius = command === MAIN ? MAIN_RADIUS : RADIUS;
  const [x, y] = [SIGN.width / 2, top + radius + 4];
  paint(pen, round(x, y, radius, isRed));
  const size = radius * 1.06;
  if (outline)
    drawEmblem(pen, emblem([outline, isRed ? 'paper' : 'goldLight']), x - size / 2, y - radius * 0.1 - size / 2, size);
  const width = command === 'speed' ? 130 : [...name].length * 28 + 34;
  const plate = y + radius - 18;
  paint(pen, [
    rect(x - width / 2, plate + 4, width, 40, 8, { fill: ink, alpha: 0.4 }),
    rect(x - width / 2, plate, width, 40, 8, { fill: isRed ? mix(seal, ink, 0.28) : lacquer, line: ink, width: 2.4 }),
    rect(x - width / 2 + 6, plate + 6, width - 12, 28, 4, { line: isRed ? goldLight : gold, width: 2 }),
  ]);
  write(pen, name, x, plate + 20, 26, isRed ? paper : goldLight, { face: 'hand' });
}

export const sizeOf = (command: BattleCommand) => ({
  width: SIGN.width,
  height: heightOf(command) * statesOf(command).length,
});
export function drawSign(pen: Pen, command: BattleCommand): void {
  for (const [state, isRed] of statesOf(command).entries()) drawCommand(pen, command, state * heightOf(command), isRed);
}

/** Marks over fighters who can be chosen: whom the hero may strike, or help, or where a touch lets him use a thing. */
const marks = {
  strike: [seal, 'crossed-swords'],
  help: [jade, 'heart-plus'],
  use: [lacquerLight, 'hand'],
} as const satisfies Record<(typeof MARKS)[number], readonly [string, OutlineName]>;

export function drawMarks(pen: Pen): void {
  for (const [state, name] of MARKS.entries()) {
    const [color, outline] = marks[name];
    const [x, y] = [MARK.width / 2, state * MARK.height + 36];
    paint(pen, [
      disc(x, y, 34, { fill: ink }),
      disc(x, y, 31, { fill: goldLight }),
      disc(x, y, 27, { fill: color }),
      path('M-11,31H11L0,45Z', { fill: goldLight, line: ink, width: 2.6 }, [x, y]),
    ]);
    drawEmblem(pen, emblem([outline, 'paper']), x - 19, y - 19, 38);
  }
}
