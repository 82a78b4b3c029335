/** From where the enemies could strike in their next turn: for a shooter who looks for a safe place. */
import { isOnField } from '../camps';
import { type Point, stepsBetween } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import type { BattleAI } from './BattleAI';

/** Tiles that the enemy can stand on, and how far from them its blows go. */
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

/** Counts the enemies who could strike at a tile. Whoever else stands in their way protects it. */
export function strikersAt(ai: BattleAI, unit: HistoryActor): (tile: Point) => number {
  const { moveList } = Sprite_SBattlerMove;
  const { hide } = unit;
  // He won't stand in their way where he is now.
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
