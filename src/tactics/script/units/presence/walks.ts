/** Starts walks of units: tile by tile over the battlefield, or along the two axes of a story's stage. */
import { Const } from '../../../Const';
import type { Point } from '../../../data/records';
import { SRPGApp } from '../../../SRPGApp';
import { REDE_STATE_ACTOR_MOVE } from '../../../story/states';
import { DIRECTION_EAST, DIRECTION_NORTH, DIRECTION_SOUTH, DIRECTION_WEST } from '../../../unit/codes';
import type { HistoryActor } from '../../../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../../unit/Sprite_SBattlerMove';

/** The part of a story's scene that a walk needs. */
export interface Stage {
  moveList: HistoryActor[];
  rede_state: number;
}
/** The first frame of a walk. */
const WALKS = 1;

/** The first direction of a walk, along the axis with the longer distance. */
function firstDirection(unit: HistoryActor, { x, y }: Point): number {
  const [right, down] = [x - unit.x, y - unit.y];
  if (Math.abs(right) < Math.abs(down)) return down > 0 ? DIRECTION_SOUTH : DIRECTION_NORTH;
  return right > 0 ? DIRECTION_EAST : DIRECTION_WEST;
}

/** Starts a walk on the stage of a story. The scene moves the unit, and turns it to `direction` at the end. */
export function walkOnStage(stage: Stage, unit: HistoryActor, to: Point, direction: number): void {
  unit.dest_x = to.x;
  unit.dest_y = to.y;
  unit.direction = firstDirection(unit, to);
  unit.style ||= WALKS;
  unit.ai_type = direction;
  stage.moveList.push(unit);
  stage.rede_state = REDE_STATE_ACTOR_MOVE;
}

/** True for units that are on the field. Other units can't walk. */
function isSeen(unit: HistoryActor): boolean {
  const { initilized, battleOwn, battleFriend, battleEnemy } = SRPGApp.history;
  return !!initilized && unit.hide !== 1 && [battleOwn, battleFriend, battleEnemy].some((side) => side.includes(unit));
}

/**
 * Starts a walk on the battlefield. Returns the number of steps, or 0 if the unit is already there or there is no path.
 */
export function walkOnField(unit: HistoryActor, to: Point, direction: number): number {
  if (!isSeen(unit) || (unit.x === to.x && unit.y === to.y)) return 0;
  SRPGApp.history.FindNearestBlackPos(unit, to);
  unit.GenerateDefaultMove(to.x, to.y);
  if (!Sprite_SBattlerMove.moveList?.length) {
    Sprite_SBattlerMove.clearMoveList();
    return 0;
  }
  Sprite_SBattlerMove.move_end_direction = direction;
  return unit.setState(Const.ACTOR_STATE_MOVE);
}
