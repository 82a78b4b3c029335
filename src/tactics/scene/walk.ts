/** Moves a walking unit over the field by a few pixels in each step. */
import { Const } from '../Const';
import { waiting } from '../control/surroundings';
import type { Point } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import { type Frame, STANDS } from './poses';

const TILE = Const.SCENE_TILE_WIDTH;
/** Offsets by direction: north, east, south, west. */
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

/** Ends the walk. A script that waits for it continues. */
function endWalk(unit: HistoryActor): null {
  const { move_end_direction, is_default_move } = Sprite_SBattlerMove;
  unit.setState(Const.ACTOR_STATE_NORMAL);
  if (move_end_direction >= 0) unit.direction = move_end_direction;
  Sprite_SBattlerMove.move_end_direction = -1;
  waiting()?.setWaitMode('');
  if (is_default_move) Sprite_SBattlerMove.clearMoveList();
  return null;
}

/** Moves the unit. Returns its frame, or null when it has arrived. A unit without a path arrives immediately. */
export function walkOn(unit: HistoryActor): Frame | null {
  const { moveList, move_index, PIXEL_PER_FRAME: pace } = Sprite_SBattlerMove;
  const path = moveList?.[move_index]?.path;
  if (!path?.length) return endWalk(unit);
  if (Math.abs(unit.move_x) === TILE || Math.abs(unit.move_y) === TILE) {
    unit.move_x = unit.move_y = 0;
    SRPGApp.history.CheckPosActor(unit);
    const { x, y } = path[Sprite_SBattlerMove.move_step]!;
    Object.assign(unit, { x, y });
    if (Sprite_SBattlerMove.move_step === path.length - 1) return endWalk(unit);
    Sprite_SBattlerMove.move_step += 1;
  }
  if (!unit.move_x && !unit.move_y) unit.direction = facing(unit, path[Sprite_SBattlerMove.move_step]!);
  const [right, down] = WAYS[unit.direction]!;
  unit.move_x += right * pace;
  unit.move_y += down * pace;
  const steps = TILE / pace;
  return STANDS[(unit.frame - 1) % steps < steps / 2 ? 0 : 1];
}
