/** Makes tiles of the battlefield blink. */
import { services } from '../../../services';
import { Const } from '../../Const';
import type { HistoryActor } from '../../unit/HistoryActor';

const TILE = Const.SCENE_TILE_WIDTH;

/**
 * Marks the tiles between two corners, including the corners. `unit` is the unit that the script points at. Returns
 * false if there is no field.
 */
export function highlight(x1: number, y1: number, x2: number, y2: number, unit: HistoryActor | null = null): boolean {
  const field = services.BattleControler.sBattleCtrl?.scr;
  if (!field) return false;
  field.curPointActor = unit;
  field.highlight_frame = 0;
  field.rect_highlight = {
    x: x1 * TILE,
    y: y1 * TILE,
    width: (x2 - x1 + 1) * TILE,
    height: (y2 - y1 + 1) * TILE,
  };
  return true;
}
