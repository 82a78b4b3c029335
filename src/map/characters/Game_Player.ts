/** The hero whom the user walks through the world. */
import { Input } from '../../app/input/Input';
import { TipsLayer } from '../../app/popups/TipsLayer';
import { SceneManager } from '../../app/scene/SceneManager';
import { timer } from '../../engine/frames';
import { stageSize } from '../../engine/stageSize';
import { service, services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { AStarPathFinding } from '../ways/AStarPathFinding';
import type { PathNode } from '../ways/searchTiles';
import { Game_Followers } from './Game_Followers';
import { PlayerActions } from './PlayerActions';

const ANY_MEETING = [0, 1, 2];
const TOUCH = [1, 2];
/** The menu comes back this long after the player has stopped. */
const MENU_RETURNS = 1000;

const menu = () => service('MainMenuController')?.getInstance();
const ways = () => AStarPathFinding.getInstance();
const endTrip = () => {
  service('DetectController')?.getInstance().hideFindWay();
  ways().setHasPath(false);
};

export class Game_Player extends PlayerActions {
  _dashing = false;
  _transferring = false;
  _newMapId = 0;
  _newX = 0;
  _newY = 0;
  _newDirection = 0;
  _fadeType = 0;
  readonly _followers = new Game_Followers();
  /** The rest of the way, the next tile first. */
  _pathFindingResult: PathNode[] = [];

  constructor() {
    super();
    this.setTransparent(!!GameDataManager.$dataSystem.optTransparent);
    this.setTranslucent(false);
  }

  override followers(): Game_Followers {
    return this._followers;
  }

  refresh(): void {
    const leader = ObjectManager.$gameParty.boss();
    this.setImage(leader?.characterName() ?? '', leader?.characterIndex() ?? 0);
    this._followers.refresh();
  }

  // -------------------------------------------------------------- to another place

  reserveTransfer(mapId: number, x: number, y: number, d = 0, fadeType = 0): void {
    this._transferring = true;
    this._newMapId = mapId;
    this._newX = x;
    this._newY = y;
    this._newDirection = d;
    this._fadeType = fadeType;
  }
  isTransferring(): boolean {
    return this._transferring;
  }
  newMapId(): number {
    return this._newMapId;
  }
  fadeType(): number {
    return this._fadeType;
  }

  /** Once the new map's record is there. */
  performTransfer(): void {
    if (!this._transferring) return;
    service('SaplingController')?.getInstance().removeAllSaplingEvent();
    this.setDirection(this._newDirection);
    const map = ObjectManager.$gameMap;
    if (this._newMapId !== map.mapId()) map.setup(this._newMapId);
    this.locate(this._newX, this._newY);
    this.clearPathFindingResult();
    menu()?.setEndMoving(null);
    this.refresh();
    this.clearTransferInfo();
  }

  /** Self switches of events that the map no longer has go with them. */
  clearTransferInfo(): void {
    this._transferring = false;
    this._newMapId = 0;
    this._newX = 0;
    this._newY = 0;
    this._newDirection = 0;
    const mapId = ObjectManager.$gameMap.mapId();
    const known = new Set(GameDataManager.$dataMap.events.map((event) => event?.id));
    const switches = GameDataManager.getGameSelfSwitches();
    for (const key of Object.keys(switches._data)) {
      const [ofMap, eventId] = key.split(',').map(Number);
      if (ofMap === mapId && !known.has(eventId)) switches.setValue(key, false);
    }
  }

  override locate(x: number, y: number): void {
    super.locate(x, y);
    this.center(x, y);
    this.makeEncounterCount();
    this.vehicle()?.refresh();
    this._followers.synchronize(x, y, this.direction());
  }

  /** Tiles from the corner of the view to its middle. */
  centerX(): number {
    return (stageSize.width / ObjectManager.$gameMap.tileWidth() - 1) / 2;
  }
  centerY(): number {
    return (stageSize.height / ObjectManager.$gameMap.tileHeight() - 1) / 2;
  }
  center(x: number, y: number): void {
    ObjectManager.$gameMap.setDisplayPos(x - this.centerX(), y - this.centerY());
  }

  // -------------------------------------------------------------- steps

  isNormal(): boolean {
    return !this.isInVehicle() && !this.isMoveRouteForcing();
  }
  override isDashing(): boolean {
    return this._dashing;
  }
  isCollided(x: number, y: number): boolean {
    return !this._through && this._opacity !== 0 && !this._transparent && this.pos(x, y);
  }

  override moveStraight(d: number): void {
    if (this.canPass(this.x, this.y, d)) this._followers.updateMove();
    super.moveStraight(d);
  }
  override moveDiagonally(horz: number, vert: number): void {
    if (this.canPassDiagonally(this.x, this.y, horz, vert)) this._followers.updateMove();
    super.moveDiagonally(horz, vert);
  }
  override jump(xPlus: number, yPlus: number): void {
    super.jump(xPlus, yPlus);
    this._followers.jumpAll();
  }
  override increaseSteps(): void {
    super.increaseSteps();
    if (this.isNormal()) ObjectManager.$gameParty.increaseSteps();
  }
  override forceMoveForward(): void {
    this.setThrough(true);
    this.moveForward();
    this.setThrough(false);
  }
  executeMove(direction: number): void {
    this.moveStraight(direction);
  }

  showFollowers(): void {
    this._followers.show();
  }
  hideFollowers(): void {
    this._followers.hide();
  }
  gatherFollowers(): void {
    this._followers.gather();
  }
  areFollowersGathering(): boolean {
    return this._followers.areGathering();
  }
  areFollowersGathered(): boolean {
    return this._followers.areGathered();
  }

  // -------------------------------------------------------------- where the user wants to go

  canMove(): boolean {
    if (ObjectManager.$gameMap.isEventRunning() || GameDataManager.getGameMessage().isBusy()) return false;
    if (this.isMoveRouteForcing() || this.areFollowersGathering()) return false;
    if (this._vehicleGettingOn || this._vehicleGettingOff) return false;
    return this.vehicle()?.canMove() ?? true;
  }

  getInputDirection(): number {
    return Input.dir4;
  }

  clearPathFindingResult(): void {
    this._pathFindingResult = [];
  }

  moveByInput(): void {
    if (this.isMoving() || !this.canMove() || service('BattleManager').getInInterLude()) return;
    const temporary = GameDataManager.getGameTemp();
    let direction = this.getInputDirection();
    let arrived = false;
    let next: PathNode | undefined;
    if (direction) temporary.clearDestination();
    else if ((temporary.isDestinationValid() || ways().isPathFinding()) && !this._pathFindingResult.length) {
      arrived = this.findPath();
    }
    if (this._pathFindingResult.length) {
      const goal = this._pathFindingResult.at(-1)!;
      if (!temporary.isDestinationValid() && this._pathFindingResult.length > 1)
        temporary.setDestination(goal.x, goal.y);
      next = this._pathFindingResult.shift();
      if (!this._pathFindingResult.length) arrived = true;
      if (this._pathFindingResult.length <= 1 && !ways().isPathFinding()) endTrip();
      direction = next ? ways().pathFindingDirection(next) : 0;
    }
    if (direction) this.executeMove(direction);
    if (next && !this.isMovementSucceeded()) this.goRound(next);
    if (arrived) this.checkEventTriggerHere(ANY_MEETING);
  }

  /** Somebody has stepped into the way. Where there is no other, a trip waits for him to leave. */
  private goRound(closed: PathNode): void {
    const goal = this._pathFindingResult.at(-1);
    if (!goal || !this.canMove()) return;
    const [next, ...rest] = ways().pathFinding(goal.x, goal.y);
    if (next) {
      this._pathFindingResult = rest;
      this.executeMove(ways().pathFindingDirection(next));
    } else if (ways().hasPath()) this._pathFindingResult.unshift(closed);
  }

  /** Tells whether the player stands already where the trip leads him next. */
  private findPath(): boolean {
    const temporary = GameDataManager.getGameTemp();
    const onTrip = ways().isPathFinding();
    const goal = onTrip
      ? ways().getTargetPos()
      : { x: temporary.destinationX() ?? 0, y: temporary.destinationY() ?? 0 };
    const arrived = onTrip && !!goal && this.pos(goal.x, goal.y);
    if (!goal) endTrip();
    this._pathFindingResult = goal ? ways().pathFinding(goal.x, goal.y) : [];
    if (!this._pathFindingResult.length && ways().hasPath()) {
      if (!arrived) TipsLayer.getInstance().displayTips('传送点未开启');
      // On a passage the trip goes on behind it.
      if (!arrived || !ways().isPathFinding()) endTrip();
    }
    return arrived;
  }

  // -------------------------------------------------------------- one step of time

  override update(): void {
    const [scrolledX, scrolledY, wasMoving] = [this.scrolledX(), this.scrolledY(), this.isMoving()];
    if (SceneManager.isCurrentSceneActive()) this.moveByInput();
    super.update();
    this.updateScroll(scrolledX, scrolledY);
    this.updateVehicle();
    if (!this.isMoving()) this.updateNonmoving(wasMoving);
    this._followers.update();
    if (service('Command')?.getIsFollowersVisible()) this.showFollowers();
    else this.hideFollowers();
    this._followers.refresh();
  }

  /** The view follows once the player has passed its middle. */
  updateScroll(lastScrolledX: number, lastScrolledY: number): void {
    const map = ObjectManager.$gameMap;
    const [x, y] = [this.scrolledX(), this.scrolledY()];
    if (y > lastScrolledY && y > this.centerY()) map.scrollDown(y - lastScrolledY);
    if (x < lastScrolledX && x < this.centerX()) map.scrollLeft(lastScrolledX - x);
    if (x > lastScrolledX && x > this.centerX()) map.scrollRight(x - lastScrolledX);
    if (y < lastScrolledY && y < this.centerY()) map.scrollUp(lastScrolledY - y);
  }

  updateNonmoving(wasMoving: boolean): void {
    const map = ObjectManager.$gameMap;
    if (map.isEventRunning()) return;
    if (wasMoving) {
      this.checkEventTriggerHere(TOUCH);
      if (map.setupStartingEvent()) return;
    }
    if (this.triggerAction()) return;
    menu()?.setIsMoving(wasMoving);
    if (wasMoving) {
      this.hideMenu();
      this.updateEncounterCount();
    } else {
      this.awaitMenu();
      GameDataManager.getGameTemp().clearDestination();
    }
  }

  private hideMenu(): void {
    if (!menu() || menu().getBeginMoving()) return;
    menu().setBeginMoving('doing');
    menu().setEndMoving(null);
    menu().MoveFadeOut();
  }

  private awaitMenu(): void {
    if (!menu() || menu().getEndMoving()) return;
    menu().setBeginMoving(null);
    menu().setEndMoving('doing');
    timer.once(MENU_RETURNS, this, showMenuAgain);
  }
}

function showMenuAgain(): void {
  if (!menu()?.getIsMoving()) menu()?.MoveFadeIn();
}

declare module '../../services' {
  interface Services {
    Game_Player: typeof Game_Player;
  }
}
services.Game_Player = Game_Player;
