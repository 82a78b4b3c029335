/** Where the acting unit can go, which way it has chosen, and how far it has walked. One for the whole battle. */
import { Const } from '../Const';
import type { Point } from '../data/records';
import { SRPGApp } from '../SRPGApp';

export interface MovePath {
  point: Point;
  /** The tiles walked, without the first one. */
  path: Point[];
}

export class Sprite_SBattlerMove {
  /** The unit's own tile comes first. */
  static moveList: MovePath[] | null = null;
  /** The chosen place in the list. */
  static move_index = 0;
  /** 1 for a walk that a script asked for; its list ends with it. */
  static is_default_move = 0;
  /** The tile of the path that is walked to. */
  static move_step = 0;
  /** Where the unit turns when it has arrived; -1 keeps it. */
  static move_end_direction = -1;
  static normal_frame = 0;
  static PIXEL_PER_FRAME = Math.floor(Const.SCENE_TILE_WIDTH / Const.TIMER_ACTOR_MOVE);
  /** Picture of the goods that change hands. */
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
