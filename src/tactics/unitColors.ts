/** Colours of units. The pictures of a job exist in several colours, and the unit's side decides which is used. */
import { Const } from './Const';
import { SRPGApp } from './SRPGApp';
import { OWN_PICTURES } from './unit/codes';
import type { HistoryActor } from './unit/HistoryActor';

/** Number of colours for the pictures of a job. */
const COLORS = 7;

function colorsOf(unit: HistoryActor): number {
  const { history_image_fight_id, image_change_occu_id: changed } = unit;
  if (history_image_fight_id >= OWN_PICTURES) return 0;
  if (changed >= 0) return changed > 0 && changed <= COLORS ? changed - 1 : 0;
  if (unit.controlled_by_enemy) return Const.ACTOR_RELATION_ENEMY;
  return unit.controlled_by_friend ? Const.ACTOR_RELATION_FRIEND : unit.relation;
}

/** Index of a unit's strips in the lists of pictures. */
export const placeOfStrips = (unit: HistoryActor): number =>
  SRPGApp.history.getBattleActorImageId(unit.actor_id) + colorsOf(unit);
