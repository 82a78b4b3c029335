/** Finds the tiles that a unit can reach in its turn. */
import { isEnemy, isOpposed } from '../../camps';
import { isGroundMeant, NO_WAY, stepsOnto } from '../../data/ground';
import { SRPGApp } from '../../SRPGApp';
import { EffectSlot } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import { type MovePath, Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import { pathTo, searchField } from '../../unit/searchField';
import { Way } from '../../unit/ways';
import type { BattleAI } from '../BattleAI';
import { MAP_CAN_MOVE, MAP_CAN_REACH, MAP_NO_REACH } from '../codes';
import { valuesIn } from '../questions';

/** Offsets of the four neighbouring tiles: north, south, east, west. */
const SIDES = [
  [0, -1],
  [0, 1],
  [1, 0],
  [-1, 0],
] as const;
/** Type of the effects with which opponents increase the cost of every step. */
const HARDER_STEPS = 959;

/**
 * Number of steps needed to enter a tile, ignoring other units. Some units cross difficult ground as easily as a road,
 * but not ground that only an effect or an object makes accessible.
 */
function costOf(unit: HistoryActor, x: number, y: number): number {
  const { history } = SRPGApp;
  const land = history.getLandId(x, y);
  const job = unit.occupation_id;
  const steps = stepsOnto(job, land);
  if (unit.good_rough_move && steps !== NO_WAY) return 1;
  const [ground, eased = steps] = valuesIn(unit, EffectSlot.EASIER_GROUND) ?? [];
  if (isGroundMeant(ground, land)) return eased;
  return steps === NO_WAY ? history.getBarrierMoveSpend(job, x, y) || steps : steps;
}

/** Tells whether a unit may enter a tile. On one stage, some units have to stay inside a rectangle. */
function mayEnter(unit: HistoryActor, x: number, y: number): boolean {
  if (!unit.limit_actor_move) return true;
  const { limit_actor_move_x1, limit_actor_move_y1, limit_actor_move_x2, limit_actor_move_y2 } = unit;
  return x >= limit_actor_move_x1 && x <= limit_actor_move_x2 && y >= limit_actor_move_y1 && y <= limit_actor_move_y2;
}
function forgetOldLimit(unit: HistoryActor): void {
  if (unit.limit_actor_move === SRPGApp.history.game_scene + 1) return;
  unit.limit_actor_move = 0;
  unit.limit_actor_move_x1 = unit.limit_actor_move_y1 = unit.limit_actor_move_x2 = unit.limit_actor_move_y2 = 0;
}

export const Reach = {
  /**
   * Fills the shared move list. The unit's own tile comes first, followed by the others in the order in which they were
   * reached.
   */
  GenerateMoveList(unit: HistoryActor): void {
    const list: MovePath[] = [{ point: { x: unit.x, y: unit.y }, path: [] }];
    this.curActor = unit;
    this.castableNow = null;
    Sprite_SBattlerMove.clearMoveList();
    Sprite_SBattlerMove.moveList = list;
    Sprite_SBattlerMove.is_default_move = 0;
    if (unit.state_palsy || unit.ai_type === Way.HOLDS) return;
    forgetOldLimit(unit);

    const { base_speed } = SRPGApp.trData.occupations[unit.occupation_id]!;
    const budget = base_speed + unit.GetGoodsAddSpeed() + 2 * unit.state_speed;
    const harder = unit.getEnemyRangeEffect(HARDER_STEPS, true);
    searchField(unit, SIDES, (step, cost) => {
      const { x, y } = step;
      const total = cost + costOf(unit, x, y) + harder;
      const reach = total > budget || !mayEnter(unit, x, y) ? MAP_NO_REACH : reachOf(this, unit, x, y);
      if (reach === MAP_NO_REACH) return null;
      if (!SRPGApp.history.FindActorPosition(x, y)) list.push({ point: { x, y }, path: pathTo(step) });
      return reach === MAP_CAN_MOVE ? total : null;
    });
  },

  GetMoveAttr(x: number, y: number, occupation_id: number): number {
    const unit = this.curActor!;
    const occupant = SRPGApp.history.FindActorPosition(x, y);
    if (occupant && !occupant.good_invisible && isOpposed(unit, occupant)) return MAP_NO_REACH;
    if (SRPGApp.history.HasElem(x, y, occupation_id)) return MAP_NO_REACH;
    return unit.HasEnemyAside(x, y) ? MAP_CAN_REACH : MAP_CAN_MOVE;
  },
  /** Tells how a tile can be entered by units that opponents beside the path can't stop. */
  GetShockMoveAttr(x: number, y: number, relation: number, occupation_id: number): number {
    if (SRPGApp.history.HasElem(x, y, occupation_id)) return MAP_NO_REACH;
    const occupant = SRPGApp.history.FindActorPosition(x, y);
    const isStopped = !!occupant && relation >= 0 && isEnemy(occupant) !== isEnemy({ relation } as HistoryActor);
    return isStopped ? MAP_NO_REACH : MAP_CAN_MOVE;
  },
} satisfies ThisType<BattleAI>;

function reachOf(engine: BattleAI, unit: HistoryActor, x: number, y: number): number {
  const { occupation_id, relation } = unit;
  if (unit.good_shock_move) return engine.GetShockMoveAttr(x, y, relation, occupation_id);
  if (unit.good_passtrough_move) return SRPGApp.history.HasElem(x, y, occupation_id) ? MAP_NO_REACH : MAP_CAN_MOVE;
  return engine.GetMoveAttr(x, y, occupation_id);
}
