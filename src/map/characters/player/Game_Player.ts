/** The hero whom the user walks through the world. */
import { SceneManager } from '../../../app/scene/SceneManager';
import { withParts } from '../../../engine/base/withParts';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { TOUCHES } from '../../events/triggers';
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
  /** Tiles that are left of the way, the next one first. */
  _pathFindingResult: PathNode[] = [];
  /** Steps for which a trip has waited because somebody stands in its way. */
  _waited = 0;
  /** Steps that are left until enemies may attack. Some steps count double, others a half or a quarter. */
  _encounterCount = 0;
  readonly _followers = new Game_Followers();

  _vehicleType: VehicleType | 'walk' = 'walk';
  _vehicleGettingOn = false;
  _vehicleGettingOff = false;

  /** The transfer that is due: where the player goes, and the fade on the way. */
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

  // -------------------------------------------------------------- view, vehicle and followers come along

  override locate(x: number, y: number): void {
    super.locate(x, y);
    this.center(x, y);
    this.makeEncounterCount();
    this.vehicle()?.refresh();
    this._followers.synchronize(x, y, this.direction());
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
  override isStopping(): boolean {
    return !this._vehicleGettingOn && !this._vehicleGettingOff && super.isStopping();
  }
  override isMapPassable(x: number, y: number, d: number): boolean {
    return this.vehicle()?.isMapPassable(x, y, d) ?? super.isMapPassable(x, y, d);
  }

  // -------------------------------------------------------------- meeting others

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
