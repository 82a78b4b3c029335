/** Finds the player's way: tile by tile on the current map, and through other maps to a far goal. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { type Edge, MapGraphic } from './MapGraphic';

const DIRECTIONS = [2, 4, 6, 8];
const USUAL_LIMIT = 30;
const TRIP_LIMIT = 100;
/** More than a search ever finds. */
const MOST_TILES = 1_000_000;

export interface PathNode {
  x: number;
  y: number;
  /** Steps from the player, and with the distance that is left. */
  g: number;
  f: number;
  parent: PathNode | null;
}

export class AStarPathFinding {
  private static instance: AStarPathFinding | null = null;
  /** The way still leads through other maps. */
  _isPathFinding = false;
  /** A trip is under way, on this map or through others. */
  _hasPath = false;
  _targetX = 0;
  _targetY = 0;
  _mapResult: Edge[] = [];

  static getInstance(): AStarPathFinding {
    AStarPathFinding.instance ??= new AStarPathFinding();
    return AStarPathFinding.instance;
  }

  isPathFinding(): boolean {
    return this._isPathFinding;
  }
  setPathFinding(flag: boolean): void {
    this._isPathFinding = flag;
  }
  hasPath(): boolean {
    return this._hasPath;
  }
  setHasPath(flag: boolean): void {
    this._hasPath = flag;
  }
  searchLimit(): number {
    return this._hasPath ? TRIP_LIMIT : USUAL_LIMIT;
  }

  startPathFinding(targetMapId: number, targetX: number, targetY: number, callback?: (() => void) | null): void {
    this._targetX = targetX;
    this._targetY = targetY;
    this._hasPath = this._isPathFinding = false;
    const mapId = ObjectManager.$gameMap.mapId();
    if (targetMapId !== mapId) {
      this._mapResult = MapGraphic.getInstance().dijkstra(mapId, targetMapId);
      if (!this._mapResult.length) return;
      this._isPathFinding = true;
    } else if (ObjectManager.$gamePlayer.pos(targetX, targetY)) {
      TipsLayer.getInstance().displayTips(Functions.getMultilingualString(117, 1, '已经到达目的地了'));
      return;
    }
    this._hasPath = true;
    ObjectManager.$gamePlayer.clearPathFindingResult();
    if (!this._isPathFinding) GameDataManager.getGameTemp().setDestination(targetX, targetY);
    callback?.();
  }

  /** The next passage on the way, and at last the goal itself. */
  getTargetPos(): { x: number; y: number } | null {
    const edge = this._mapResult.shift();
    if (!edge) {
      this._isPathFinding = false;
      return { x: this._targetX, y: this._targetY };
    }
    if (edge.from.value === ObjectManager.$gameMap.mapId()) return { x: edge.value.x0, y: edge.value.y0 };
    console.log('当前地图和传送点的起始地图不匹配');
    return null;
  }

  /** The tiles to the goal, which itself may be closed; none when it is too far. */
  pathFinding(goalX: number, goalY: number): PathNode[] {
    const { x, y } = ObjectManager.$gamePlayer;
    if (x === goalX && y === goalY) return [];
    const goal = ObjectManager.$gamePlayer.lookAround(() => search(goalX, goalY, this.searchLimit()));
    if (!goal) console.log('没有找到到达目标位置的路径');
    const path: PathNode[] = [];
    for (let node = goal; node?.parent; node = node.parent) path.unshift(node);
    return path;
  }

  /** 0 without a node, or on the node itself. */
  pathFindingDirection(node?: { x: number; y: number } | null): number {
    if (!node) {
      console.log('没找到node!');
      return 0;
    }
    const map = ObjectManager.$gameMap;
    const { x, y } = ObjectManager.$gamePlayer;
    const [right, down] = [map.deltaX(node.x, x), map.deltaY(node.y, y)];
    if (down > 0) return 2;
    if (right) return right < 0 ? 4 : 6;
    return down < 0 ? 8 : 0;
  }
}

/** The most promising tile first, of equal ones the one found first. */
class Frontier {
  private readonly heap: { order: number; node: PathNode }[] = [];

  get isEmpty(): boolean {
    return this.heap.length === 0;
  }

  add(node: PathNode, found: number): void {
    const { heap } = this;
    const entry = { order: node.f * MOST_TILES + found, node };
    let at = heap.push(entry) - 1;
    while (at > 0) {
      const parent = (at - 1) >> 1;
      if (heap[parent]!.order <= entry.order) break;
      heap[at] = heap[parent]!;
      at = parent;
    }
    heap[at] = entry;
  }

  take(): PathNode {
    const { heap } = this;
    const [first] = heap;
    const last = heap.pop()!;
    let at = 0;
    for (let child = 1; child < heap.length; child = at * 2 + 1) {
      if (child + 1 < heap.length && heap[child + 1]!.order < heap[child]!.order) child += 1;
      if (heap[child]!.order >= last.order) break;
      heap[at] = heap[child]!;
      at = child;
    }
    if (heap.length) heap[at] = last;
    return first!.node;
  }
}

interface Found extends PathNode {
  /** Its turn among all tiles found. */
  found: number;
  closed: boolean;
}

function search(goalX: number, goalY: number, limit: number): PathNode | null {
  const map = ObjectManager.$gameMap;
  const player = ObjectManager.$gamePlayer;
  const width = map.width();
  const frontier = new Frontier();
  const tiles = new Map<number, Found>();
  const reach = (x: number, y: number, parent: Found | null) => {
    const g = parent ? parent.g + 1 : 0;
    const key = y * width + x;
    const known = tiles.get(key);
    if (known && (known.closed || known.g <= g)) return;
    const node = known ?? { x, y, g, f: 0, parent, found: tiles.size, closed: false };
    Object.assign(node, { parent, g, f: g + map.distance(x, y, goalX, goalY) });
    tiles.set(key, node);
    frontier.add(node, node.found);
  };
  reach(player.x, player.y, null);
  while (!frontier.isEmpty) {
    const current = frontier.take() as Found;
    if (current.x === goalX && current.y === goalY) return current;
    if (current.closed) continue;
    current.closed = true;
    if (current.g >= limit) continue;
    for (const d of DIRECTIONS) {
      const [x, y] = [map.roundXWithDirection(current.x, d), map.roundYWithDirection(current.y, d)];
      if (tiles.get(y * width + x)?.closed) continue;
      if ((x === goalX && y === goalY) || player.canPass(current.x, current.y, d)) reach(x, y, current);
    }
  }
  return null;
}

declare module '../../services' {
  interface Services {
    AStarPathFinding: typeof AStarPathFinding;
  }
}
services.AStarPathFinding = AStarPathFinding;
