/** Puts two groups of units on a large open field of the tactics mode. */
import type { SRPGHistory } from '../src/tactics/campaign/SRPGHistory';
import type { HistoryActor } from '../src/tactics/unit/HistoryActor';

const SIZE = 40;
const LEVEL = 30;
/** First columns of the player's units and of the enemies. */
const WEST = 14;
const EAST = 20;

const ENEMY = 2;

interface Order {
  /** Number of units on each side. */
  side: number;
  columns: number;
  /** Distance between neighbours, in tiles; `top` is the first row. */
  steps: readonly [across: number, down: number];
  top: number;
}

export function crowdsMeet(
  history: SRPGHistory,
  gameState: number,
  { side, columns, steps, top }: Order,
): HistoryActor[] {
  const units = history.actors.slice(0, 2 * side);
  units.forEach((unit, index) => {
    const isOwn = index < side;
    const row = index % side;
    const relation = isOwn ? 0 : ENEMY;
    unit.SetActorLv(LEVEL);
    Object.assign(unit, {
      relation,
      real_relation: relation,
      x: (isOwn ? WEST : EAST) + (row % columns) * steps[0],
      y: top + Math.floor(row / columns) * steps[1],
      hide: 0,
      is_leave: 0,
    });
    unit.InitAbility();
    unit.UpdateSkills();
    unit.setHpMp();
  });
  Object.assign(history, {
    battleOwn: units.slice(0, side),
    battleEnemy: units.slice(side),
    game_state: gameState,
    map_width: SIZE,
    map_height: SIZE,
    map_array: Array.from({ length: SIZE }, () => new Array(SIZE).fill(0)),
  });
  return units;
}
