/** Finds the player's way: tile by tile on the current map, and across other maps to a distant goal. */
import { toast } from '../../app/popups/toast';
import { services } from '../../services';
import { Facing } from '../../state/directions';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import { type Edge, MapGraphic } from './MapGraphic';
import { type PathNode, searchTiles } from './searchTiles';

const USUAL_LIMIT = 30;
const TRIP_LIMIT = 100;

export class AStarPathFinding {
  static readonly getInstance = perLogin(() => new AStarPathFinding());
  /** True while the goal is on another map. */
  _isPathFinding = false;
  /** True during a trip, on this map or across several. */
  _hasPath = false;
  private targetMapId = 0;
  _targetX = 0;
  _targetY = 0;
  _mapResult: Edge[] = [];
  /** Chooses the goal's tile again when the player has reached its map. */
  private choose: (() => { x: number; y: number }) | null = null;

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

  startPathFinding(
    targetMapId: number,
    targetX: number,
    targetY: number,
    callback?: (() => void) | null,
    choose: typeof this.choose = null,
  ): void {
    this.targetMapId = targetMapId;
    this._targetX = targetX;
    this._targetY = targetY;
    this.choose = choose;
    this._hasPath = this._isPathFinding = false;
    const mapId = ObjectManager.$gameMap.mapId();
    if (targetMapId !== mapId) {
      this._mapResult = MapGraphic.getInstance().dijkstra(mapId, targetMapId);
      if (!this._mapResult.length) return;
      this._isPathFinding = true;
    } else if (ObjectManager.$gamePlayer.pos(targetX, targetY)) {
      toast(Functions.getMultilingualString(117, 1, '已经到达目的地了'));
      return;
    }
    this._hasPath = true;
    ObjectManager.$gamePlayer.clearPathFindingResult();
    if (!this._isPathFinding) GameDataManager.gameTemp.setDestination(targetX, targetY);
    callback?.();
  }

  /**
   * Position of the next passage or, on the last map, of the goal. Null if the player is on an unexpected map. The
   * passage is removed from the route, so this must be called only once per map.
   */
  getTargetPos(): { x: number; y: number } | null {
    const edge = this._mapResult.shift();
    const mapId = ObjectManager.$gameMap.mapId();
    if (!edge && mapId === this.targetMapId) {
      this._isPathFinding = false;
      const { x, y } = this.choose?.() ?? { x: this._targetX, y: this._targetY };
      this._targetX = x;
      this._targetY = y;
      return { x, y };
    }
    if (edge?._from._value === mapId) return { x: edge._value.x0, y: edge._value.y0 };
    console.log('当前地图和传送点的起始地图不匹配');
    return null;
  }

  /**
   * Current position of the person to whom the trip leads, since people keep walking. Null if the goal is not a person.
   */
  goalNow(): { x: number; y: number } | null {
    return this._hasPath && !this._isPathFinding ? (this.choose?.() ?? null) : null;
  }

  /** Tiles of the path to the goal. The goal itself may be blocked. Empty if the goal is too far away. */
  pathFinding(goalX: number, goalY: number): PathNode[] {
    const { x, y } = ObjectManager.$gamePlayer;
    if (x === goalX && y === goalY) return [];
    const path = searchTiles(goalX, goalY, this.searchLimit());
    if (!path.length) console.log('没有找到到达目标位置的路径');
    return path;
  }

  /** Direction from the player to the next tile of the path; 0 if there is no tile or he already stands on it. */
  pathFindingDirection(node?: { x: number; y: number } | null): number {
    if (!node) {
      console.log('没找到node!');
      return 0;
    }
    const map = ObjectManager.$gameMap;
    const { x, y } = ObjectManager.$gamePlayer;
    const [right, down] = [map.deltaX(node.x, x), map.deltaY(node.y, y)];
    if (down > 0) return Facing.DOWN;
    if (right) return right < 0 ? Facing.LEFT : Facing.RIGHT;
    return down < 0 ? Facing.UP : 0;
  }
}

declare module '../../services' {
  interface Services {
    AStarPathFinding: typeof AStarPathFinding;
  }
}
services.AStarPathFinding = AStarPathFinding;
