/** The boards under the heroes of a line-up: empty, taken with the hero's shadow, or lit for the chosen hero. */
import { mix } from '../../../src/engine/theme/mix';
import { theme } from '../../../src/engine/theme/theme';
import { BOARD, FEET } from '../../../src/plans/formation';
import type { Pen } from '../canvas';
import { group, paint, path, type Shape } from '../interface/shapes';

const { gold, goldLight, ink, inkSoft, lacquerLight, paper, paperDeep, seal } = theme.color;

/** Slope of the boards' sides: they lean to the right by this share of their height. */
const SLANT = 0.17;
const MIDDLE = BOARD.height / 2;

/** Outline of a board. With `inner`, it lies that many pixels inside the board. */
export function boardOutline(inner = 0): string {
  const [top, bottom] = [inner * 0.8, BOARD.height - inner * 0.8];
  const half = BOARD.width / 2 - inner;
  const at = (x: number, y: number) => `${x + (MIDDLE - y) * SLANT},${y}`;
  return `M${at(-half, top)}L${at(half, top)}L${at(half, bottom)}L${at(-half, bottom)}Z`;
}

const oval = (x: number, y: number) => `M${-x},0a${x},${y} 0 1 0 ${x * 2},0a${x},${y} 0 1 0 ${-x * 2},0Z`;

const states = ['empty', 'taken', 'awaits'] as const;

function board(state: (typeof states)[number]): Shape {
  const lit = state === 'awaits';
  const top = lit ? goldLight : mix(paper, paperDeep, 0.35);
  return group(
    [BOARD.x, BOARD.y],
    path(boardOutline(), { fill: ink, alpha: 0.25 }, [6, 20]),
    path(boardOutline(), { fill: lit ? mix(seal, ink, 0.25) : lacquerLight, line: ink, width: 3 }, [0, 14]),
    path(boardOutline(), { fill: top, line: ink, width: 3 }),
    path(boardOutline(9), { line: lit ? seal : gold, width: lit ? 4 : 2.5 }),
    state === 'taken'
      ? path(oval(64, 13), { fill: ink, alpha: 0.3 }, [FEET.x, FEET.y])
      : path(oval(92, 40), { fill: mix(top, gold, lit ? 0.45 : 0.2) }, [4, MIDDLE]),
  );
}

export const BOARDS = { width: BOARD.picture.width, height: BOARD.picture.height * states.length };

export function drawBoards(pen: Pen): void {
  for (const [place, state] of states.entries()) {
    const y = place * BOARD.picture.height;
    paint(pen, [group([0, y], board(state))]);
    if (state === 'taken') continue;
    pen.save();
    pen.setLineDash([17, 11]);
    const line = state === 'awaits' ? seal : inkSoft;
    paint(pen, [path(oval(92, 40), { line, width: 4 }, [BOARD.x + 4, y + BOARD.y + MIDDLE])]);
    pen.restore();
  }
}

export const POINTER = { width: 92, height: 100 };

/** Draws the arrow over each board that the chosen hero may take. */
export function drawPointer(pen: Pen): void {
  const arrow = 'M-17,-86H17V-44H40L0,2L-40,-44H-17Z';
  const at = [46, 92] as const;
  paint(pen, [path(arrow, { fill: seal, line: ink, width: 10 }, at), path(arrow, { line: goldLight, width: 4 }, at)]);
}
