/**
 * Finds the shortest path over the tiles of the current map. It has to be fast: while no path exists, the search is
 * repeated in every step.
 */
import { Code } from '../../state/commandCodes';
import { DIRECTIONS } from '../../state/directions';
import { ObjectManager } from '../../state/ObjectManager';
import { TOUCHES } from '../triggers';

/** Larger than the number of tiles in any search, so that a distance and a tile's index fit into one number. */
const MOST_TILES = 1_000_000;

export interface PathNode {
  x: number;
  y: number;
}

/** A binary heap that returns the smallest number first. */
class Heap {
  private readonly heap: number[] = [];

  get isEmpty(): boolean {
    return this.heap.length === 0;
  }

  add(value: number): void {
    const { heap } = this;
    let index = heap.push(value) - 1;
    while (index > 0) {
      const parent = (index - 1) >> 1;
      if (heap[parent]! <= value) break;
      heap[index] = heap[parent]!;
      index = parent;
    }
    heap[index] = value;
  }

  take(): number {
    const { heap } = this;
    const first = heap[0]!;
    const last = heap.pop()!;
    let index = 0;
    for (let child = 1; child < heap.length; child = index * 2 + 1) {
      if (child + 1 < heap.length && heap[child + 1]! < heap[child]!) child += 1;
      if (heap[child]! >= last) break;
      heap[index] = heap[child]!;
      index = child;
    }
    if (heap.length) heap[index] = last;
    return first;
  }
}

/**
 * Tiles of the path from the player to the goal. The goal itself may be blocked. Empty if it is more than `limit` steps
 * away.
 */
export function searchTiles(goalX: number, goalY: number, limit: number): PathNode[] {
  return ObjectManager.$gamePlayer.lookAround(() => {
    const gates = passages();
    const path = search(goalX, goalY, limit, gates);
    return path.length || !gates.length ? path : search(goalX, goalY, limit, []);
  });
}

/**
 * Tiles are numbered row by row, including a border of one tile around the map, because a goal may be just beyond the
 * edge.
 */
const rowLength = () => ObjectManager.$gameMap.width() + 2;
const numberOf = (x: number, y: number) => (y + 1) * rowLength() + x + 1;
const placeOf = (tile: number) => ({ x: (tile % rowLength()) - 1, y: Math.floor(tile / rowLength()) - 1 });
const isOnRim = (position: number, size: number) => position >= -1 && position <= size;

/** Tiles from which a step leads to another map. A path to another goal avoids them if possible. */
function passages(): number[] {
  const map = ObjectManager.$gameMap;
  const ways = map
    .events()
    .filter((event) => event.isTriggerIn(TOUCHES) && event.list().some(({ code }) => code === Code.TRAVEL));
  return ways.map(({ x, y }) => numberOf(x, y));
}

/** Tiles found by a search, each with its number of steps and the tile before it. */
class FoundTiles {
  private readonly tiles: number[] = [];
  /** For each tile its index in `tiles` plus 1, or 0 if the tile has not been found yet. */
  private readonly indices: Int32Array;
  private readonly parents: Int32Array;
  private readonly open = new Heap();
  readonly steps: Int32Array;

  constructor(size: number) {
    this.indices = new Int32Array(size);
    this.parents = new Int32Array(size);
    this.steps = new Int32Array(size);
  }

  /** Records a path to a tile, unless a shorter one is known. */
  reach(tile: number, steps: number, parent: number, distanceToGoal: number): void {
    if (this.indices[tile] && this.steps[tile]! <= steps) return;
    this.indices[tile] ||= this.tiles.push(tile);
    this.steps[tile] = steps;
    this.parents[tile] = parent;
    this.open.add((steps + distanceToGoal) * MOST_TILES + this.indices[tile]!);
  }

  /**
   * Takes the tile with the smallest estimated length of the whole path. Among equal ones, the first found comes first.
   */
  takeNext(): number | undefined {
    return this.open.isEmpty ? undefined : this.tiles[(this.open.take() % MOST_TILES) - 1];
  }

  /** The path to the goal without the start. Empty if the goal was not found. */
  wayTo(goal: number, start: number): PathNode[] {
    const path: PathNode[] = [];
    if (this.indices[goal]) for (let tile = goal; tile !== start; tile = this.parents[tile]!) path.push(placeOf(tile));
    return path.reverse();
  }
}

/** Searches for a path to the goal that has at most `limit` steps. */
function search(goalX: number, goalY: number, limit: number, avoided: readonly number[]): PathNode[] {
  const map = ObjectManager.$gameMap;
  const player = ObjectManager.$gamePlayer;
  if (!isOnRim(goalX, map.width()) || !isOnRim(goalY, map.height())) return [];
  const [start, goal] = [numberOf(player.x, player.y), numberOf(goalX, goalY)];
  const size = rowLength() * (map.height() + 2);
  const tiles = new FoundTiles(size);
  const closed = new Uint8Array(size);
  for (const tile of avoided) if (tile !== start && tile !== goal) closed[tile] = 1;
  /** True for a counter with the goal behind it, since the player talks to people across a counter. */
  const isAcross = (x: number, y: number, direction: number) =>
    map.isCounter(x, y) &&
    map.roundXWithDirection(x, direction) === goalX &&
    map.roundYWithDirection(y, direction) === goalY;

  tiles.reach(start, 0, start, map.distance(player.x, player.y, goalX, goalY));
  for (let tile = tiles.takeNext(); tile !== undefined && tile !== goal; tile = tiles.takeNext()) {
    if (closed[tile] || tiles.steps[tile]! >= limit) continue;
    closed[tile] = 1;
    const from = placeOf(tile);
    const steps = tiles.steps[tile]! + 1;
    for (const direction of DIRECTIONS) {
      const [x, y] = [map.roundXWithDirection(from.x, direction), map.roundYWithDirection(from.y, direction)];
      const next = numberOf(x, y);
      if (closed[next]) continue;
      if (next === goal || player.canPass(from.x, from.y, direction))
        tiles.reach(next, steps, tile, map.distance(x, y, goalX, goalY));
      else if (isAcross(x, y, direction)) tiles.reach(goal, steps, tile, 0);
    }
  }
  return tiles.wayTo(goal, start);
}
