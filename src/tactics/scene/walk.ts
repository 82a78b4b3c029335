/** One step of a unit on its way over the field, a few pixels at a time. */
import { Const } from '../Const';
import { waiting } from '../control/surroundings';
import type { Point } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import { type Frame, STANDS } from './poses';

const TILE = Const.SCENE_TILE_WIDTH;
/** North, east, south, west: how far each goes to the right and down. */
const WAYS = [
  [0, -1],
  [1, 0],
  [0, 1],
  [-1, 0],
] as const;

function facing(from: Point, to: Point): number {
  if (to.x !== from.x) return to.x < from.x ? 3 : 1;
  return to.y < from.y ? 0 : 2;
}

/** The unit rests, and whoever waits for it goes on. */
function arrive(unit: HistoryActor): null {
  const { move_end_direction, is_default_move } = Sprite_SBattlerMove;
  unit.setState(Const.ACTOR_STATE_NORMAL);
  if (move_end_direction >= 0) unit.direction = move_end_direction;
  Sprite_SBattlerMove.move_end_direction = -1;
  waiting()?.setWaitMode('');
  if (is_default_move) Sprite_SBattlerMove.clearMoveList();
  return null;
}

/** Gives what is seen of it, or null once it has arrived. A unit that has no way to go is there at once. */
export function walkOn(unit: HistoryActor): Frame | null {
  const { moveList, move_index, PIXEL_PER_FRAME: pace } = Sprite_SBattlerMove;
  const path = moveList?.[move_index]?.path;
  if (!path?.length) return arrive(unit);
  if (Math.abs(unit.move_x) === TILE || Math.abs(unit.move_y) === TILE) {
    unit.move_x = unit.move_y = 0;
    SRPGApp.history.CheckPosActor(unit);
    const { x, y } = path[Sprite_SBattlerMove.move_step]!;
    Object.assign(unit, { x, y });
    if (Sprite_SBattlerMove.move_step === path.length - 1) return arrive(unit);
    Sprite_SBattlerMove.move_step += 1;
  }
  if (!unit.move_x && !unit.move_y) unit.direction = facing(unit, path[Sprite_SBattlerMove.move_step]!);
  const [right, down] = WAYS[unit.direction]!;
  unit.move_x += right * pace;
  unit.move_y += down * pace;
  const steps = TILE / pace;
  return STANDS[(unit.frame - 1) % steps < steps / 2 ? 0 : 1];
}
