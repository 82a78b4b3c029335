/** Walks the player where the user wants him to go: by keys, by a tap, or on a trip that finds its own way. */
import { Input } from '../../../app/input/Input';
import { TipsLayer } from '../../../app/popups/TipsLayer';
import { isScreenOpen } from '../../../app/screens/openScreens';
import { HttpHelper } from '../../../net/transport/HttpHelper';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { MEETINGS } from '../../events/triggers';
import { AStarPathFinding } from '../../ways/AStarPathFinding';
import type { PathNode } from '../../ways/searchTiles';
import type { Game_Player } from './Game_Player';

/** Steps for which a trip waits for somebody in its way. Then it is given up. */
const PATIENCE = 180;

const ways = () => AStarPathFinding.getInstance();
const endTrip = () => {
  services.DetectController?.getInstance().hideFindWay();
  ways().setHasPath(false);
  ways().setPathFinding(false);
};

export const PlayerWalk = {
  canMove(): boolean {
    if (ObjectManager.$gameMap.isEventRunning() || GameDataManager.getGameMessage().isBusy()) return false;
    if (this.isMoveRouteForcing() || this.areFollowersGathering()) return false;
    if (this._vehicleGettingOn || this._vehicleGettingOff || HttpHelper.isServerAway()) return false;
    return this.vehicle()?.canMove() ?? true;
  },

  getInputDirection(): number {
    return Input.dir4;
  },

  moveByInput(): void {
    if (this.isMoving() || !this.canMove() || services.BattleManager.getInInterLude()) return;
    // A trip stops beneath an open page: somebody may wait at its end, and would begin to talk there.
    if (ways().hasPath() && isScreenOpen()) return;
    const key = this.getInputDirection();
    if (this._waited && isCalledAway(this)) giveUp(this);
    if (key) GameDataManager.getGameTemp().clearDestination();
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

/** True when the player has a goal but no way to it yet. */
const needsPath = ({ _pathFindingResult: way }: Game_Player): boolean =>
  !way.length && (GameDataManager.getGameTemp().isDestinationValid() || ways().isPathFinding());

/** Goes on by one tile. True when the way has no more. */
function followWay(player: Game_Player): boolean {
  const next = takeStep(player);
  const isOver = !player._pathFindingResult.length;
  const direction = next ? ways().pathFindingDirection(next) : 0;
  if (direction) player.executeMove(direction);
  if (next && !player.isMovementSucceeded()) goRound(player, next);
  else player._waited = 0;
  return isOver;
}

/**
 * Takes the next tile from the way. Near its end the trip is over, unless it leads on over other maps. A key or a talk
 * breaks a way off: then `setDestination` clears it, and there is no next tile. Only a trip keeps its way.
 */
function takeStep(player: Game_Player): PathNode | undefined {
  const goal = player._pathFindingResult.at(-1);
  if (!goal) return undefined;
  const temporary = GameDataManager.getGameTemp();
  const hasGoal = temporary.isDestinationValid() || player._pathFindingResult.length === 1;
  if (!hasGoal) temporary.setDestination(goal.x, goal.y);
  const next = player._pathFindingResult.shift();
  if (player._pathFindingResult.length <= 1 && !ways().isPathFinding() && !followsGoal(player, goal)) endTrip();
  return next;
}

/** Goes on after a person who has left the end of the trip. False when he still stands there. */
function followsGoal(player: Game_Player, end: PathNode): boolean {
  const now = ways().goalNow();
  if (!now || (now.x === end.x && now.y === end.y)) return false;
  player.clearPathFindingResult();
  GameDataManager.getGameTemp().setDestination(now.x, now.y);
  return true;
}

/** Looks for another way when somebody has stepped into this one. If there is none, a trip waits a while. */
function goRound(player: Game_Player, closed: PathNode): void {
  const goal = player._pathFindingResult.at(-1);
  if (!goal || !player.canMove()) return;
  const [next, ...rest] = ways().pathFinding(goal.x, goal.y);
  if (next) {
    player._pathFindingResult = rest;
    player.executeMove(ways().pathFindingDirection(next));
  } else if (ways().hasPath() && player._waited < PATIENCE) {
    player._waited += 1;
    player._pathFindingResult.unshift(closed);
  } else giveUp(player);
}

/** Tells whether a key or a tap to another place ends a trip that waits. */
function isCalledAway(player: Game_Player): boolean {
  const temporary = GameDataManager.getGameTemp();
  const goal = player._pathFindingResult.at(-1);
  const isGoal = temporary.destinationX() === goal?.x && temporary.destinationY() === goal?.y;
  return player.getInputDirection() !== 0 || (temporary.isDestinationValid() && !isGoal);
}

function giveUp(player: Game_Player): void {
  if (ways().hasPath()) endTrip();
  player._waited = 0;
  player.clearPathFindingResult();
}

/** Looks for the way to the goal. True when the player already stands where the trip leads next. */
function findPath(player: Game_Player): boolean {
  const temporary = GameDataManager.getGameTemp();
  const onTrip = ways().isPathFinding();
  const goal = onTrip ? ways().getTargetPos() : { x: temporary.destinationX() ?? 0, y: temporary.destinationY() ?? 0 };
  const arrived = onTrip && !!goal && player.pos(goal.x, goal.y);
  if (!goal) endTrip();
  player._pathFindingResult = goal ? ways().pathFinding(goal.x, goal.y) : [];
  if (!player._pathFindingResult.length && ways().hasPath()) {
    if (!arrived) TipsLayer.getInstance().displayTips('传送点未开启');
    // A trip that has reached a passage to another map goes on behind it.
    if (!arrived || !ways().isPathFinding()) endTrip();
  }
  return arrived;
}
