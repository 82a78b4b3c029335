/** The boat, the ship and the airship. Each stays on one map until the player travels in it. */
import { AudioManager } from '../../app/sound/AudioManager';
import { Facing } from '../../state/directions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { Audio } from '../../state/rows';
import { Game_Character } from './Game_Character';

export type VehicleType = 'boat' | 'ship' | 'airship';

const SPEED: Readonly<Record<VehicleType, number>> = { boat: 4, ship: 5, airship: 6 };
const MAX_ALTITUDE = 48;
/** Direction that stands for the tile itself, as 5 does on a number pad. */
const HERE = 5;

export class Game_Vehicle extends Game_Character {
  _mapId = 0;
  /** Height above the ground, in pixels. */
  _altitude = 0;
  _driving = false;
  _bgm: Audio | null = null;

  constructor(readonly _type: VehicleType) {
    super();
    this.resetDirection();
    this.initMoveSpeed();
    this.loadSystemSettings();
  }

  isBoat(): boolean {
    return this._type === 'boat';
  }
  isShip(): boolean {
    return this._type === 'ship';
  }
  isAirship(): boolean {
    return this._type === 'airship';
  }

  vehicle() {
    return GameDataManager.$dataSystem[this._type];
  }
  resetDirection(): void {
    this.setDirection(Facing.LEFT);
  }
  initMoveSpeed(): void {
    this.setMoveSpeed(SPEED[this._type]);
  }
  loadSystemSettings(): void {
    const { startMapId, startX, startY, characterName, characterIndex } = this.vehicle();
    this._mapId = startMapId;
    this.setPosition(startX, startY);
    this.setImage(characterName, characterIndex);
  }

  refresh(): void {
    const mapId = ObjectManager.$gameMap?.mapId() ?? 0;
    if (this._driving) {
      this._mapId = mapId;
      this.syncWithPlayer();
    } else if (this._mapId === mapId) this.locate(this.x, this.y);
    this.setPriorityType(this.isAirship() ? (this._driving ? 2 : 0) : 1);
    this.setWalkAnime(this._driving);
    this.setStepAnime(this._driving);
    this.setTransparent(this._mapId !== mapId);
  }

  setLocation(mapId: number, x: number, y: number): void {
    this._mapId = mapId;
    this.setPosition(x, y);
    this.refresh();
  }

  override pos(x: number, y: number): boolean {
    return this._mapId === ObjectManager.$gameMap.mapId() && super.pos(x, y);
  }

  override isMapPassable(x: number, y: number, direction: number): boolean {
    const map = ObjectManager.$gameMap;
    const [x2, y2] = [map.roundXWithDirection(x, direction), map.roundYWithDirection(y, direction)];
    if (this.isBoat()) return map.isBoatPassable(x2, y2);
    return this.isAirship() || map.isShipPassable(x2, y2);
  }

  // -------------------------------------------------------------- getting on and off

  getOn(): void {
    this._driving = true;
    this.setWalkAnime(true);
    this.setStepAnime(true);
    GameDataManager.gameSystem.saveWalkingBgm();
    this.playBgm();
  }

  getOff(): void {
    this._driving = false;
    this.setWalkAnime(false);
    this.setStepAnime(false);
    this.resetDirection();
    GameDataManager.gameSystem.replayWalkingBgm();
  }

  setBgm(bgm: Audio): void {
    this._bgm = bgm;
  }
  playBgm(): void {
    AudioManager.playBgm(this._bgm ?? this.vehicle().bgm);
  }

  syncWithPlayer(): void {
    this.copyPosition(ObjectManager.$gamePlayer);
    this.refreshBushDepth();
  }

  canMove(): boolean {
    return !this.isAirship() || this.isHighest();
  }

  override update(): void {
    super.update();
    if (this.isAirship()) this.updateAirship();
  }

  // -------------------------------------------------------------- airship

  override screenY(): number {
    return super.screenY() - this._altitude;
  }
  shadowX(): number {
    return this.screenX();
  }
  shadowY(): number {
    return this.screenY() + this._altitude;
  }
  shadowOpacity(): number {
    return (255 * this._altitude) / MAX_ALTITUDE;
  }

  updateAirship(): void {
    this.updateAirshipAltitude();
    this.setStepAnime(this.isHighest());
    this.setPriorityType(this.isLowest() ? 0 : 2);
  }
  updateAirshipAltitude(): void {
    if (this._driving && !this.isHighest()) this._altitude += 1;
    if (!this._driving && !this.isLowest()) this._altitude -= 1;
  }

  maxAltitude(): number {
    return MAX_ALTITUDE;
  }
  isLowest(): boolean {
    return this._altitude <= 0;
  }
  isHighest(): boolean {
    return this._altitude >= MAX_ALTITUDE;
  }

  /** Tells whether the player can get off here. Checks the tile first, then the regions that are closed to players. */
  isLandOk(x: number, y: number, direction: number): boolean {
    return this.tileLetsLand(x, y, direction) && this.regionLetsLand(x, y, this.isAirship() ? HERE : direction);
  }

  private tileLetsLand(x: number, y: number, direction: number): boolean {
    const map = ObjectManager.$gameMap;
    if (this.isAirship()) return map.isAirshipLandOk(x, y) && map.eventsXy(x, y).length === 0;
    const [x2, y2] = [map.roundXWithDirection(x, direction), map.roundYWithDirection(y, direction)];
    return (
      map.isValid(x2, y2) &&
      map.isPassable(x2, y2, this.reverseDir(direction)) &&
      !this.isCollidedWithCharacters(x2, y2)
    );
  }

  /**
   * Tells whether the regions allow getting off. They are ignored for characters that pass through everything, as the
   * player in the airship does. So he becomes a walking character before the check. If no region decides, he may land
   * and stays one.
   */
  private regionLetsLand(x: number, y: number, direction: number): boolean {
    const player = ObjectManager.$gamePlayer;
    if (this.isAirship()) player.setThrough(false);
    const forbidden = player.isPlayerRegionForbid(x, y, direction);
    const isDecided = forbidden || player.isPlayerRegionAllow(x, y, direction);
    if (isDecided && this.isAirship()) player.setThrough(true);
    return !forbidden;
  }
}
