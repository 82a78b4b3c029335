/** Finds the shortest way over the tiles of the current map. While there is none, this runs again in every step. */
import { Code } from '../../state/commandCodes';
import { DIRECTIONS } from '../../state/directions';
import { ObjectManager } from '../../state/ObjectManager';
import { TOUCHES } from '../events/triggers';

/** A number greater than the count of tiles in any search. */
const MOST_TILES = 1_000_000;

export interface PathNode {
  x: number;
  y: number;
}

/** A heap of numbers, which gives the smallest one first. */
class Heap {
  private readonly heap: number[] = [];

  get isEmpty(): boolean {
    return this.heap.length === 0;
  }

  add(value: number): void {
    const { heap } = this;
    let at = heap.push(value) - 1;
    while (at > 0) {
      const parent = (at - 1) >> 1;
      if (heap[parent]! <= value) break;
      heap[at] = heap[parent]!;
      at = parent;
    }
    heap[at] = value;
  }

  take(): number {
    const { heap } = this;
    const first = heap[0]!;
    const last = heap.pop()!;
    let at = 0;
    for (let child = 1; child < heap.length; child = at * 2 + 1) {
      if (child + 1 < heap.length && heap[child + 1]! < heap[child]!) child += 1;
      if (heap[child]! >= last) break;
      heap[at] = heap[child]!;
      at = child;
    }
    if (heap.length) heap[at] = last;
    return first;
  }
}

/** Tiles of the way from the player to the goal, which itself may be closed. Empty when the goal lies beyond the limit. */
export function searchTiles(goalX: number, goalY: number, limit: number): PathNode[] {
  return ObjectManager.$gamePlayer.lookAround(() => {
    const gates = passages();
    const way = search(goalX, goalY, limit, gates);
    return way.length || !gates.length ? way : search(goalX, goalY, limit, []);
  });
}

/**
 * Tiles are numbered row by row, with a rim of one tile around the map: a goal beyond the edge leads up to the edge.
 */
const rowLength = () => ObjectManager.$gameMap.width() + 2;
const numberOf = (x: number, y: number) => (y + 1) * rowLength() + x + 1;
const placeOf = (tile: number) => ({ x: (tile % rowLength()) - 1, y: Math.floor(tile / rowLength()) - 1 });
const isOnRim = (at: number, size: number) => at >= -1 && at <= size;

/** Tiles from which a step leads to another map. A way to another goal goes round them if it can. */
function passages(): number[] {
  const map = ObjectManager.$gameMap;
  const leads = map
    .events()
    .filter((event) => event.isTriggerIn(TOUCHES) && event.list().some(({ code }) => code === Code.TRAVEL));
  return leads.map(({ x, y }) => numberOf(x, y));
}

/** Tiles that a search has found, each with the steps to it and the tile before it. */
class FoundTiles {
  private readonly found: number[] = [];
  /** For each tile its place in `found`, counted from 1; 0 for a tile that is not found yet. */
  private readonly places: Int32Array;
  private readonly parents: Int32Array;
  private readonly open = new Heap();
  readonly steps: Int32Array;

  constructor(size: number) {
    this.places = new Int32Array(size);
    this.parents = new Int32Array(size);
    this.steps = new Int32Array(size);
  }

  /** Notes a way to a tile, unless a shorter one is known. `rest` is the distance from there to the goal. */
  reach(tile: number, steps: number, parent: number, rest: number): void {
    if (this.places[tile] && this.steps[tile]! <= steps) return;
    this.places[tile] ||= this.found.push(tile);
    this.steps[tile] = steps;
    this.parents[tile] = parent;
    this.open.add((steps + rest) * MOST_TILES + this.places[tile]!);
  }

  /** Takes the most promising tile; of equal ones, the one found first. */
  next(): number | undefined {
    return this.open.isEmpty ? undefined : this.found[(this.open.take() % MOST_TILES) - 1];
  }

  /** The way from the start, which is left out, to the goal; empty when the goal was not found. */
  wayTo(goal: number, start: number): PathNode[] {
    const way: PathNode[] = [];
    if (this.places[goal]) for (let at = goal; at !== start; at = this.parents[at]!) way.push(placeOf(at));
    return way.reverse();
  }
}

/** Searches for the way to a goal, with `limit` steps at most. */
function search(goalX: number, goalY: number, limit: number, avoided: readonly number[]): PathNode[] {
  const map = ObjectManager.$gameMap;
  const player = ObjectManager.$gamePlayer;
  if (!isOnRim(goalX, map.width()) || !isOnRim(goalY, map.height())) return [];
  const [start, goal] = [numberOf(player.x, player.y), numberOf(goalX, goalY)];
  const size = rowLength() * (map.height() + 2);
  const tiles = new FoundTiles(size);
  const closed = new Uint8Array(size);
  for (const tile of avoided) if (tile !== start && tile !== goal) closed[tile] = 1;
  /** True for a counter with the goal behind it: the player talks to a keeper across his counter. */
  const isAcross = (x: number, y: number, d: number) =>
    map.isCounter(x, y) && map.roundXWithDirection(x, d) === goalX && map.roundYWithDirection(y, d) === goalY;

  tiles.reach(start, 0, start, map.distance(player.x, player.y, goalX, goalY));
  for (let tile = tiles.next(); tile !== undefined && tile !== goal; tile = tiles.next()) {
    if (closed[tile] || tiles.steps[tile]! >= limit) continue;
    closed[tile] = 1;
    const from = placeOf(tile);
    const steps = tiles.steps[tile]! + 1;
    for (const d of DIRECTIONS) {
      const [x, y] = [map.roundXWithDirection(from.x, d), map.roundYWithDirection(from.y, d)];
      const next = numberOf(x, y);
      if (closed[next]) continue;
      if (next === goal || player.canPass(from.x, from.y, d))
        tiles.reach(next, steps, tile, map.distance(x, y, goalX, goalY));
      else if (isAcross(x, y, d)) tiles.reach(goal, steps, tile, 0);
    }
  }
  return tiles.wayTo(goal, start);
}
