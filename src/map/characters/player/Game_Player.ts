/** The character on the map that the user controls. */
import { SceneManager } from '../../../app/scene/SceneManager';
import { withParts } from '../../../engine/base/withParts';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Game_Event } from '../../events/Game_Event';
import { TOUCHES } from '../../triggers';
import type { PathNode } from '../../ways/searchTiles';
import { Game_Character } from '../Game_Character';
import { Game_Followers } from '../Game_Followers';
import type { VehicleType } from '../Game_Vehicle';
import { PlayerActions } from './PlayerActions';
import { PlayerEncounters } from './PlayerEncounters';
import { PlayerLine } from './PlayerLine';
import { PlayerRiding } from './PlayerRiding';
import { PlayerTransfer } from './PlayerTransfer';
import { PlayerView } from './PlayerView';
import { PlayerWalk } from './PlayerWalk';

export class Game_Player extends withParts(
  Game_Character,
  PlayerWalk,
  PlayerActions,
  PlayerEncounters,
  PlayerTransfer,
  PlayerRiding,
  PlayerLine,
  PlayerView,
) {
  _dashing = false;
  /** Remaining tiles of the path, the next one first. */
  _pathFindingResult: PathNode[] = [];
  /** The person to whom the path leads. He may walk on meanwhile. */
  _sought: Game_Event | null = null;
  /** Number of steps for which the player has waited on a trip because somebody is in his way. */
  _waited = 0;
  /** Remaining steps until enemies may attack. Some steps count double, others a half or a quarter. */
  _encounterCount = 0;
  readonly _followers = new Game_Followers();

  _vehicleType: VehicleType | 'walk' = 'walk';
  _vehicleGettingOn = false;
  _vehicleGettingOff = false;

  /** The transfer that has been reserved: where the player goes, and how the screen fades. */
  _transferring = false;
  _newMapId = 0;
  _newX = 0;
  _newY = 0;
  _newDirection = 0;
  _fadeType = 0;

  constructor() {
    super();
    this.setTransparent(!!GameDataManager.$dataSystem.optTransparent);
    this.setTranslucent(false);
  }

  refresh(): void {
    const leader = ObjectManager.$gameParty.boss();
    this.setImage(leader?.characterName() ?? '', leader?.characterIndex() ?? 0);
    this._followers.refresh();
  }

  override update(): void {
    const [scrolledX, scrolledY, wasMoving] = [this.scrolledX(), this.scrolledY(), this.isMoving()];
    if (SceneManager.isCurrentSceneActive()) this.moveByInput();
    super.update();
    this.updateScroll(scrolledX, scrolledY);
    this.updateVehicle();
    if (!this.isMoving()) this.updateNonmoving(wasMoving);
    this._followers.update();
    if (services.Command?.getIsFollowersVisible()) this.showFollowers();
    else this.hideFollowers();
    this._followers.refresh();
  }

  // -------------------------------------------------------------- moves, with the view, the vehicle and the followers

  override locate(x: number, y: number): void {
    super.locate(x, y);
    this.center(x, y);
    this.makeEncounterCount();
    this.vehicle()?.refresh();
    this._followers.synchronize(x, y, this.direction());
  }
  override moveStraight(direction: number): void {
    if (this.canPass(this.x, this.y, direction)) this._followers.updateMove();
    super.moveStraight(direction);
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
  override isStopping(): boolean {
    return !this._vehicleGettingOn && !this._vehicleGettingOff && super.isStopping();
  }
  override isMapPassable(x: number, y: number, direction: number): boolean {
    return this.vehicle()?.isMapPassable(x, y, direction) ?? super.isMapPassable(x, y, direction);
  }

  // -------------------------------------------------------------- events

  override checkEventTriggerTouch(x: number, y: number): void {
    if (this.canStartLocalEvents()) this.startMapEvent(x, y, TOUCHES, true);
  }
  isCollided(x: number, y: number): boolean {
    return !this._through && this._opacity !== 0 && !this._transparent && this.pos(x, y);
  }

  isNormal(): boolean {
    return !this.isInVehicle() && !this.isMoveRouteForcing();
  }
  override isDashing(): boolean {
    return this._dashing;
  }
}

declare module '../../../services' {
  interface Services {
    Game_Player: typeof Game_Player;
  }
}
services.Game_Player = Game_Player;
