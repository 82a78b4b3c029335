/** The way towards an opponent when none is within reach. */
import { campOf, isEnemy, isOnField } from '../../camps';
import { type Point, stepsBetween } from '../../data/records';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import type { BattleAI } from '../BattleAI';

const OUT_OF_REACH = 0xffff;

/** Runs a search that replaces the shared move list, and puts the old list back. */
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

/** The nearest visible opponent. If the unit can reach none of them, it is the last one of the first side. */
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
  /** Chooses the walk towards the nearest opponent. A skill that the unit uses on itself is kept. */
  GenerateMostNearNoPos(): void {
    const unit = this.curActor!;
    const chosen = this.mostGain!;
    const target = chosen.IsStandby ? null : nearestOpponent(unit);
    const places = Sprite_SBattlerMove.moveList ?? [];
    if (!target) return;
    keepingMoveList(() => {
      let least = OUT_OF_REACH;
      places.forEach(({ point }, index) => {
        // Not even the shortest possible way would be better.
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
  /** Index in the move list of the tile that lies nearest to the goal; -1 when there is no way. */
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
