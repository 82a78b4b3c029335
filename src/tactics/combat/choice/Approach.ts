/** Where to go when nobody is within reach. */
import { campOf, isEnemy, isOnField } from '../../camps';
import { type Point, stepsBetween } from '../../data/records';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import type { BattleAI } from '../BattleAI';

const OUT_OF_REACH = 0xffff;

/** Searching a way replaces the list that it is for. */
function keepingMoveList(search: () => void): void {
  const { moveList } = Sprite_SBattlerMove;
  search();
  Sprite_SBattlerMove.clearMoveList();
  Sprite_SBattlerMove.moveList = moveList;
}
const isTaken = (unit: HistoryActor, { x, y }: Point) => {
  const other = SRPGApp.history.FindActorPosition(x, y);
  return !!other && other !== unit;
};

/** Of those that can be seen; the last of the first side is gone for even where the unit can't stand beside it. */
function nearestOpponent(unit: HistoryActor): HistoryActor | null {
  const canBeFound = (other: HistoryActor) => isOnField(other) && !other.good_invisible;
  const { battleOwn, battleEnemy } = SRPGApp.history;
  let nearest = (isEnemy(unit) ? battleOwn : battleEnemy).findLast(canBeFound) ?? null;
  let least = nearest ? stepsBetween(unit, nearest) : OUT_OF_REACH;
  for (const other of campOf(unit, true)) {
    if (!canBeFound(other) || stepsBetween(unit, other) >= least || !unit.MapisMoveable(other.x, other.y)) continue;
    nearest = other;
    least = stepsBetween(unit, other);
  }
  return nearest;
}

export const Approach = {
  /** Towards the nearest opponent; a skill that the unit uses on itself is kept. */
  GenerateMostNearNoPos(): void {
    const unit = this.curActor!;
    const chosen = this.mostGain!;
    const target = chosen.IsStandby ? null : nearestOpponent(unit);
    const places = Sprite_SBattlerMove.moveList ?? [];
    if (!target) return;
    keepingMoveList(() => {
      let least = OUT_OF_REACH;
      places.forEach(({ point }, index) => {
        // No way is shorter than that.
        if (stepsBetween(point, target) >= least || isTaken(unit, point)) return;
        const cost = unit.GenerateDefaultMove(target.x, target.y, 0, point.x, point.y);
        if (cost >= least) return;
        least = cost;
        chosen.moveIndex = index;
        chosen.point = { ...point };
        if (!chosen.BuffSkill) chosen.gains = [];
      });
    });
  },
  /** The place in the move list from which a tile is nearest; -1 when there is no way. */
  GenerateMostNearPos(x: number, y: number): number {
    const unit = this.curActor!;
    const places = Sprite_SBattlerMove.moveList ?? [];
    let found = -1;
    keepingMoveList(() => {
      let least = OUT_OF_REACH;
      places.forEach(({ point }, index) => {
        if (stepsBetween(point, { x, y }) >= least || isTaken(unit, point)) return;
        const cost = unit.GenerateDefaultMove(x, y, 0, point.x, point.y);
        if (cost >= least) return;
        least = cost;
        found = index;
      });
    });
    return found;
  },
} satisfies ThisType<BattleAI>;
