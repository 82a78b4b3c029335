/** Finds the tiles that enemies could strike in their next turn, for a shooter who looks for a safe place. */
import { isOnField } from '../camps';
import { type Point, stepsBetween } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import type { BattleAI } from './BattleAI';

/** Tiles on which an enemy can stand, and the offsets that its blows reach from there. */
interface Reach {
  tiles: readonly Point[];
  area: readonly Point[];
}

function reachOf(ai: BattleAI, enemy: HistoryActor): Reach {
  ai.GenerateMoveList(enemy);
  return {
    tiles: (Sprite_SBattlerMove.moveList ?? []).map(({ point }) => point),
    area: SRPGApp.trData.hitArea[enemy.getAttackAreaId()]?.pointlist ?? [],
  };
}

/** Counts the enemies who could strike a unit on a tile. Other units in their way protect the tile. */
export function strikersAt(ai: BattleAI, unit: HistoryActor): (tile: Point) => number {
  const { moveList } = Sprite_SBattlerMove;
  const { hide } = unit;
  // The unit will have left its present tile, so it must not stand in the enemies' way there.
  unit.hide = 1;
  const reaches = SRPGApp.history.battleEnemy.filter(isOnField).map((enemy) => reachOf(ai, enemy));
  unit.hide = hide;
  Sprite_SBattlerMove.moveList = moveList;
  ai.curActor = unit;
  return ({ x, y }) => {
    const strikes = ({ tiles, area }: Reach) =>
      tiles.some((from) => area.some((step) => !stepsBetween({ x: from.x + step.x, y: from.y + step.y }, { x, y })));
    return reaches.filter(strikes).length;
  };
}
