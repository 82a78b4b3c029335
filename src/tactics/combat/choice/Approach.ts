/** Moves a unit towards an opponent when none is within reach. */
import { isEnemy, isOnField, opponentsOf } from '../../camps';
import { type Point, stepsBetween } from '../../data/records';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import type { BattleAI } from '../BattleAI';

const OUT_OF_REACH = 0xffff;

/** Runs a search that replaces the shared move list, and then restores the old list. */
function keepingMoveList(search: () => void): void {
  const { moveList } = Sprite_SBattlerMove;
  search();
  Sprite_SBattlerMove.clearMoveList();
  Sprite_SBattlerMove.moveList = moveList;
}
const isTaken = (unit: HistoryActor, { x, y }: Point) => {
  const occupant = SRPGApp.history.FindActorPosition(x, y);
  return !!occupant && occupant !== unit;
};

/** The nearest visible opponent. If none can be reached, it is the last one of the first side. */
function nearestOpponent(unit: HistoryActor): HistoryActor | null {
  const canBeFound = (other: HistoryActor) => isOnField(other) && !other.good_invisible;
  const { battleOwn, battleEnemy } = SRPGApp.history;
  let nearest = (isEnemy(unit) ? battleOwn : battleEnemy).findLast(canBeFound) ?? null;
  let minimum = nearest ? stepsBetween(unit, nearest) : OUT_OF_REACH;
  for (const other of opponentsOf(unit)) {
    if (!canBeFound(other) || stepsBetween(unit, other) >= minimum || !unit.MapisMoveable(other.x, other.y)) continue;
    nearest = other;
    minimum = stepsBetween(unit, other);
  }
  return nearest;
}

export const Approach = {
  /** Chooses the walk towards the nearest opponent. If the unit uses a skill on itself, that skill is kept. */
  GenerateMostNearNoPos(): void {
    const unit = this.curActor!;
    const chosen = this.mostGain!;
    const target = chosen.IsStandby ? null : nearestOpponent(unit);
    const tiles = Sprite_SBattlerMove.moveList ?? [];
    if (!target) return;
    keepingMoveList(() => {
      let minimum = OUT_OF_REACH;
      tiles.forEach(({ point }, index) => {
        // This tile can't be better, even if its path were the shortest possible.
        if (stepsBetween(point, target) >= minimum || isTaken(unit, point)) return;
        const cost = unit.GenerateDefaultMove(target.x, target.y, 0, point.x, point.y);
        if (cost >= minimum) return;
        minimum = cost;
        chosen.moveIndex = index;
        chosen.point = { ...point };
        if (!chosen.BuffSkill) chosen.gains = [];
      });
    });
  },
  /** Index in the move list of the tile nearest to the goal, or -1 if there is no path. */
  GenerateMostNearPos(x: number, y: number): number {
    const unit = this.curActor!;
    const tiles = Sprite_SBattlerMove.moveList ?? [];
    let nearestIndex = -1;
    keepingMoveList(() => {
      let minimum = OUT_OF_REACH;
      tiles.forEach(({ point }, index) => {
        if (stepsBetween(point, { x, y }) >= minimum || isTaken(unit, point)) return;
        const cost = unit.GenerateDefaultMove(x, y, 0, point.x, point.y);
        if (cost >= minimum) return;
        minimum = cost;
        nearestIndex = index;
      });
    });
    return nearestIndex;
  },
} satisfies ThisType<BattleAI>;
