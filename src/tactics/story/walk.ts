/** Moves a walking figure of a story by one step, first along one axis and then along the other. */
import { DIRECTION_EAST, DIRECTION_NORTH, DIRECTION_SOUTH, DIRECTION_WEST } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';

const [STANDS, LEFT_LEG, RIGHT_LEG] = [0, 1, 2];

type Axis = readonly [position: 'x' | 'y', goal: 'dest_x' | 'dest_y', step: number];
const ACROSS = ['x', 'dest_x', DIRECTION_WEST, DIRECTION_EAST] as const;
const DOWN = ['y', 'dest_y', DIRECTION_NORTH, DIRECTION_SOUTH] as const;
const WAYS: Readonly<Record<number, Axis>> = {
  [DIRECTION_NORTH]: ['y', 'dest_y', -1],
  [DIRECTION_EAST]: ['x', 'dest_x', 1],
  [DIRECTION_SOUTH]: ['y', 'dest_y', 1],
  [DIRECTION_WEST]: ['x', 'dest_x', -1],
};

/** Returns true until the figure has arrived. */
export function walk(unit: HistoryActor, changesLeg: boolean): boolean {
  if (changesLeg && unit.style === LEFT_LEG) unit.style = RIGHT_LEG;
  else if (changesLeg && unit.style === RIGHT_LEG) unit.style = LEFT_LEG;
  const [position, goal, step] = WAYS[unit.direction]!;
  if (unit[position] !== unit[goal]) unit[position] += step;
  else turn(unit, position === 'y' ? ACROSS : DOWN);
  if (unit.x !== unit.dest_x || unit.y !== unit.dest_y) return true;
  if (unit.ai_type >= 0) unit.direction = unit.ai_type;
  unit.style = STANDS;
  return false;
}

function turn(unit: HistoryActor, [position, goal, back, forward]: typeof ACROSS | typeof DOWN): void {
  if (unit[position] !== unit[goal]) unit.direction = unit[position] > unit[goal] ? back : forward;
}
