/** Moves the player where the user wants him to go: by keys, by a tap, or on a trip that finds its own way. */
import { Input } from '../../../app/input/Input';
import { toast } from '../../../app/popups/toast';
import { isScreenOpen } from '../../../app/screens/openScreens';
import { HttpHelper } from '../../../net/transport/HttpHelper';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Game_Event } from '../../events/Game_Event';
import { requestImages } from '../../interpreter/requestImages';
import { MEETINGS, Trigger } from '../../triggers';
import { AStarPathFinding } from '../../ways/AStarPathFinding';
import type { PathNode } from '../../ways/searchTiles';
import type { Game_Player } from './Game_Player';

/** Number of steps for which the player waits on a trip while somebody is in his way. Then the trip ends. */
const PATIENCE = 180;

const pathFinder = () => AStarPathFinding.getInstance();
export const endTrip = () => {
  services.DetectController?.getInstance().hideFindWay();
  pathFinder().setHasPath(false);
  pathFinder().setPathFinding(false);
};

export const PlayerWalk = {
  canMove(): boolean {
    if (ObjectManager.$gameMap.isEventRunning() || GameDataManager.gameMessage.isBusy()) return false;
    if (this.isMoveRouteForcing() || this.areFollowersGathering()) return false;
    if (this._vehicleGettingOn || this._vehicleGettingOff || HttpHelper.isServerAway()) return false;
    return this.vehicle()?.canMove() ?? true;
  },

  getInputDirection(): number {
    return Input.dir4;
  },

  moveByInput(): void {
    if (this.isMoving() || !this.canMove() || services.BattleManager.getInInterLude()) return;
    // A trip pauses while a page is open. Otherwise the player could arrive, and a conversation would begin under the
    // page.
    if (pathFinder().hasPath() && isScreenOpen()) return;
    const key = this.getInputDirection();
    if (this._waited && isCalledAway(this)) giveUp(this);
    if (key) GameDataManager.gameTemp.clearDestination();
    let isThere = !key && needsPath(this) && findPath(this);
    if (this._pathFindingResult.length) isThere = followWay(this) || isThere;
    else {
      if (key) this.executeMove(key);
      this._waited = 0;
    }
    if (isThere) this.checkEventTriggerHere(MEETINGS);
  },

  executeMove(direction: number): void {
    this.moveStraight(direction);
  },
  clearPathFindingResult(): void {
    this._pathFindingResult = [];
  },
} satisfies ThisType<Game_Player>;

/** True when there is a destination but no path to it yet. */
const needsPath = ({ _pathFindingResult: path }: Game_Player): boolean =>
  !path.length && (GameDataManager.gameTemp.isDestinationValid() || pathFinder().isPathFinding());

/** Moves the player to the next tile of the path. True when it was the last one. */
function followWay(player: Game_Player): boolean {
  const next = takeStep(player);
  const isOver = !player._pathFindingResult.length;
  const direction = next ? pathFinder().pathFindingDirection(next) : 0;
  if (direction) player.executeMove(direction);
  const isBlocked = !!next && !player.isMovementSucceeded();
  if (isBlocked) findDetour(player, next);
  else player._waited = 0;
  // Somebody on the last tile is the goal himself, and not what lies below the player meanwhile.
  return isOver && !isBlocked;
}

/**
 * Takes the next tile from the path. Shortly before its end the trip is over, unless it continues on another map. If a
 * key or a conversation has cleared the destination of a walk, `setDestination` drops the path, and there is no next
 * tile. On a trip the path is kept.
 */
function takeStep(player: Game_Player): PathNode | undefined {
  const goal = player._pathFindingResult.at(-1);
  if (!goal) return undefined;
  const temporary = GameDataManager.gameTemp;
  const hasGoal = temporary.isDestinationValid() || player._pathFindingResult.length === 1;
  if (!hasGoal) temporary.setDestination(goal.x, goal.y);
  const isNearEnd = player._pathFindingResult.length <= 2 && !pathFinder().isPathFinding();
  const follows = isNearEnd && followsGoal(player, goal);
  const next = player._pathFindingResult.shift();
  const rest = player._pathFindingResult;
  if (isNearEnd && !follows) endTrip();
  // With the trip, its path ends. But the player still has to reach the goal.
  player._pathFindingResult = rest;
  return next;
}

/** Continues to the person at the end of the path if he has moved. False if he is still there, or beside the player. */
function followsGoal(player: Game_Player, end: PathNode): boolean {
  const position = pathFinder().goalNow() ?? player._sought;
  if (!position || (position.x === end.x && position.y === end.y)) return false;
  const path = pathFinder().pathFinding(position.x, position.y);
  if (!path.length) return false;
  GameDataManager.gameTemp.setDestination(position.x, position.y);
  player._pathFindingResult = path;
  return path.length > 1;
}

/** People over whose tile others can walk speak only when they are tapped. Without a figure, nobody is there any more. */
const canBeMet = (event: Game_Event): boolean =>
  event.isNormalPriority()
    ? event.isTriggerIn(MEETINGS)
    : event.isTriggerIn([Trigger.ACTION]) && !!event.characterName();

/** The person on a tile who has something to say or to fight about. */
export const personAt = ({ x, y }: { x: number; y: number }): Game_Event | null =>
  ObjectManager.$gameMap.eventsXy(x, y).find((event) => canBeMet(event) && event.list().length > 1) ?? null;

/**
 * Looks for another path when the next tile is blocked. If there is none, the player waits for a while on a trip, else
 * he stops.
 */
function findDetour(player: Game_Player, blocked: PathNode): void {
  const goal = player._pathFindingResult.at(-1);
  if (!goal || !player.canMove()) return;
  const [next, ...rest] = pathFinder().pathFinding(goal.x, goal.y);
  if (next) {
    player._pathFindingResult = rest;
    player.executeMove(pathFinder().pathFindingDirection(next));
  } else if (pathFinder().hasPath() && player._waited < PATIENCE) {
    player._waited += 1;
    player._pathFindingResult.unshift(blocked);
  } else giveUp(player);
}

/** True if the player, who waits on a trip, has pressed a key or tapped another place. */
function isCalledAway(player: Game_Player): boolean {
  const temporary = GameDataManager.gameTemp;
  const goal = player._pathFindingResult.at(-1);
  const isGoal = temporary.destinationX() === goal?.x && temporary.destinationY() === goal?.y;
  return player.getInputDirection() !== 0 || (temporary.isDestinationValid() && !isGoal);
}

function giveUp(player: Game_Player): void {
  if (pathFinder().hasPath()) endTrip();
  player._waited = 0;
  player.clearPathFindingResult();
}

/** Finds the path to the destination. True when the player already stands on the next destination of his trip. */
function findPath(player: Game_Player): boolean {
  const temporary = GameDataManager.gameTemp;
  const onTrip = pathFinder().isPathFinding();
  const goal = onTrip
    ? pathFinder().getTargetPos()
    : { x: temporary.destinationX() ?? 0, y: temporary.destinationY() ?? 0 };
  const arrived = onTrip && !!goal && player.pos(goal.x, goal.y);
  if (!goal) endTrip();
  player._pathFindingResult = goal ? pathFinder().pathFinding(goal.x, goal.y) : [];
  player._sought = goal && personAt(goal);
  // The face of whoever is sought loads while the player walks up to him.
  if (player._sought) requestImages(player._sought.list());
  if (!player._pathFindingResult.length && pathFinder().hasPath()) {
    if (!arrived) toast('传送点未开启');
    // At a passage to another map the trip continues on that map.
    if (!arrived || !pathFinder().isPathFinding()) endTrip();
  }
  return arrived;
}
