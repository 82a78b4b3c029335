/**
 * The tiles that the acting unit can reach, the chosen path, and the unit's position on it. These values are shared by
 * the whole battle.
 */
import { Const } from '../Const';
import type { Point } from '../data/records';
import { SRPGApp } from '../SRPGApp';

export interface MovePath {
  point: Point;
  /** Tiles of the path without the first one. */
  path: Point[];
}

export class Sprite_SBattlerMove {
  /** Reachable tiles, beginning with the unit's own tile. */
  static moveList: MovePath[] | null = null;
  /** Index of the chosen tile in the list. */
  static move_index = 0;
  /** 1 for a walk started by a script. Its list is cleared after the walk. */
  static is_default_move = 0;
  /** Index of the next tile on the path. */
  static move_step = 0;
  /** Direction after the walk. -1 keeps the direction of the last step. */
  static move_end_direction = -1;
  static normal_frame = 0;
  static PIXEL_PER_FRAME = Math.floor(Const.SCENE_TILE_WIDTH / Const.TIMER_ACTOR_MOVE);
  /** Picture of the goods that one unit is handing to another. */
  static goodImg: string | null = '';

  static clearMoveList(): void {
    Sprite_SBattlerMove.moveList = null;
    Sprite_SBattlerMove.move_index = 0;
  }
  static setMoveIndex(index: number): void {
    Sprite_SBattlerMove.move_index = index;
  }
  static SetGoodImage(good_id: number): void {
    Sprite_SBattlerMove.goodImg = SRPGApp.history.GetGoodImage(good_id);
  }
}
