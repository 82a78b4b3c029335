/**
 * Things that move on a map and have nothing to say: fires, smoke, hens,
 * people who run for their lives. The player walks through them.
 */
import type { Page } from '../../../src/state/rows';
import type { Spot } from '../land/Land';
import { type RouteStep, route } from './commands';
import { type EventPlan, type PagePlan, page, unnamed } from './events';

/** A thing that moves without leaving its tile. */
export const lively = (sheet: string, at: Spot, more: Partial<PagePlan> = {}, ...later: Page[]): EventPlan =>
  unnamed(at, page({ sheet, stepAnime: true, directionFix: true, through: true, ...more }), ...later);

const MOVES = { down: [0, 1], left: [-1, 0], right: [1, 0], up: [0, -1] } as const;
export type Move = keyof typeof MOVES;
const BACK: Readonly<Record<Move, Move>> = { down: 'up', up: 'down', left: 'right', right: 'left' };

/** Moves of a way, written short: `way('down', 3, 'left', 1)`. */
export const way = (...legs: readonly (Move | number)[]): Move[] =>
  legs.flatMap((leg, index) => (typeof leg === 'number' ? Array<Move>(leg).fill(legs[index - 1] as Move) : []));

/** A way along a street and back again. */
export const thereAndBack = (move: Move, steps: number) => way(move, steps, BACK[move], steps);

/**
 * A person who runs along a way again and again. He begins `begun` moves after its start, and goes back there unseen.
 */
export function runner(sheet: string, from: Spot, moves: readonly Move[], begun: number, ...later: Page[]): EventPlan {
  const at = moves.slice(0, begun).reduce<Spot>(([x, y], move) => [x + MOVES[move][0], y + MOVES[move][1]], from);
  const back = [...moves].reverse().map((move) => BACK[move]);
  const round: RouteStep[] = [
    ...moves.slice(begun),
    'vanishes',
    'flies',
    ...back,
    'runs',
    'appears',
    ...moves.slice(0, begun),
  ];
  const runs = page({
    sheet,
    through: true,
    moveType: 3,
    moveSpeed: 4,
    moveFrequency: 5,
    moveRoute: { ...route(round, true), wait: false },
  });
  return unnamed(at, runs, ...later);
}
