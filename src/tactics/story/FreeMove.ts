/** Free walks on the stage of a story. The player walks around the other figures. */
import { SRPGApp } from '../SRPGApp';
import { DIRECTION_EAST, DIRECTION_NORTH, DIRECTION_SOUTH, DIRECTION_WEST } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';
import { type MovePath, Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import type { Spriteset_Rede } from './Spriteset_Rede';

/** Limits of the area on the mask in which figures can walk. */
const LIMITS = { left: 7, right: 97, top: 6, bottom: 96 };
const WALKABLE = 255;
/** Offsets of the tiles that a figure occupies, in both directions. */
const ROOM = [-1, 0, 1, 2, 3];
/** Job of figures that don't block others. */
const SPIRIT = 99;
const WAYS = [
  [1, 0],
  [-1, 0],
  [0, -1],
  [0, 1],
] as const;

interface AStarNode {
  x: number;
  y: number;
  Parent: AStarNode | null;
}

const isInside = (x: number, y: number) =>
  x >= LIMITS.left && x <= LIMITS.right && y >= LIMITS.top && y <= LIMITS.bottom;
const keyOf = (x: number, y: number) => `${x},${y}`;

function tilesTaken(walker: HistoryActor): Set<string> {
  const { RedeActor, RedeActorNum } = SRPGApp.history;
  const occupied = new Set<string>();
  for (const unit of RedeActor.slice(0, Math.max(RedeActorNum, 0))) {
    if (!unit || unit.actor_id === walker.actor_id || unit.occupation_id === SPIRIT) continue;
    for (const right of ROOM) {
      for (const down of ROOM) {
        const [x, y] = [unit.x + right, unit.y + down];
        if (isInside(x, y)) occupied.add(keyOf(x, y));
      }
    }
  }
  return occupied;
}

/** Finds the shortest path. The first tile is not included. */
function search({ x, y, dest_x, dest_y }: HistoryActor, occupied: Set<string>): MovePath | null {
  const mask = SRPGApp.history.map_array_r;
  const queue: AStarNode[] = [{ x, y, Parent: null }];
  for (const Parent of queue) {
    for (const [right, down] of WAYS) {
      const next: AStarNode = { x: Parent.x + right, y: Parent.y + down, Parent };
      if (!isInside(next.x, next.y) || occupied.has(keyOf(next.x, next.y))) continue;
      occupied.add(keyOf(next.x, next.y));
      if (mask?.[next.y]?.[next.x] !== WALKABLE) continue;
      if (next.x === dest_x && next.y === dest_y) return pathTo(next);
      queue.push(next);
    }
  }
  return null;
}

function pathTo(goal: AStarNode): MovePath {
  const path = [];
  for (let node = goal; node.Parent; node = node.Parent) path.unshift({ x: node.x, y: node.y });
  return { point: { x: goal.x, y: goal.y }, path };
}

function face(unit: HistoryActor, { x, y }: { x: number; y: number }): void {
  if (x !== unit.x) unit.direction = x < unit.x ? DIRECTION_WEST : DIRECTION_EAST;
  else unit.direction = y < unit.y ? DIRECTION_NORTH : DIRECTION_SOUTH;
}

export const FreeMove = {
  GenerateFreeMoveList(unit: HistoryActor): void {
    if (unit.x === unit.dest_x && unit.y === unit.dest_y) return;
    Sprite_SBattlerMove.clearMoveList();
    Sprite_SBattlerMove.is_default_move = 1;
    const occupied = tilesTaken(unit);
    if (occupied.has(keyOf(unit.dest_x, unit.dest_y))) return;
    const path = search(unit, occupied);
    this.isCountFreeMove = path ? 0 : 1;
    if (path) Sprite_SBattlerMove.moveList = [path];
  },

  /** Moves all walking figures by one step. */
  paintFreeMove(): void {
    this.redeMoveList = this.redeMoveList.filter((unit) => this.stepFreely(unit));
  },
  /** Moves a figure by one step. Returns true until it has arrived. */
  stepFreely(unit: HistoryActor): boolean {
    const isElsewhere = unit.x !== this.actor_x_old && unit.y !== this.actor_y_old;
    if (this.isCountFreeMove || isElsewhere) this.GenerateFreeMoveList(unit);
    const path = Sprite_SBattlerMove.moveList?.[0]?.path;
    if (!path) return false;
    const lastTile = path[this.move_step - 1];
    if (lastTile) {
      Object.assign(unit, lastTile);
      this.actor_x_old = lastTile.x;
      this.actor_y_old = lastTile.y;
    }
    const nextTile = path[this.move_step];
    if (nextTile) {
      face(unit, nextTile);
      this.move_step += 1;
      return true;
    }
    if (unit.ai_type >= 0) unit.direction = unit.ai_type;
    unit.style = 0;
    this.isCountFreeMove = 1;
    this.move_step = 0;
    if (Sprite_SBattlerMove.is_default_move) Sprite_SBattlerMove.clearMoveList();
    return false;
  },
} satisfies ThisType<Spriteset_Rede>;
