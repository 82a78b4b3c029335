/** Lets the player get on a vehicle, travel in it, and get off. */
import { Facing } from '../../../state/directions';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Game_Vehicle } from '../Game_Vehicle';
import type { Game_Player } from './Game_Player';

const ON_FOOT_SPEED = 4;

export const PlayerRiding = {
  vehicle(): Game_Vehicle | null {
    return this.isInVehicle() ? ObjectManager.$gameMap.vehicle(this._vehicleType) : null;
  },
  isInBoat(): boolean {
    return this._vehicleType === 'boat';
  },
  isInShip(): boolean {
    return this._vehicleType === 'ship';
  },
  isInAirship(): boolean {
    return this._vehicleType === 'airship';
  },
  isInVehicle(): boolean {
    return this._vehicleType !== 'walk';
  },
  getOnOffVehicle(): boolean {
    return this.isInVehicle() ? this.getOffVehicle() : this.getOnVehicle();
  },

  /** Gets on a vehicle: the airship on the player's tile, or the ship or boat in front of him. */
  getOnVehicle(): boolean {
    const map = ObjectManager.$gameMap;
    const [x, y, direction] = [this.x, this.y, this.direction()];
    const [x2, y2] = [map.roundXWithDirection(x, direction), map.roundYWithDirection(y, direction)];
    if (map.airship().pos(x, y)) this._vehicleType = 'airship';
    else if (map.ship().pos(x2, y2)) this._vehicleType = 'ship';
    else if (map.boat().pos(x2, y2)) this._vehicleType = 'boat';
    if (this.isInVehicle()) {
      this._vehicleGettingOn = true;
      if (!this.isInAirship()) this.forceMoveForward();
      this.followers().gather();
    }
    return this._vehicleGettingOn;
  },

  getOffVehicle(): boolean {
    const vehicle = this.vehicle();
    if (vehicle?.isLandOk(this.x, this.y, this.direction())) {
      if (this.isInAirship()) this.setDirection(Facing.DOWN);
      this.followers().synchronize(this.x, this.y, this.direction());
      vehicle.getOff();
      if (!this.isInAirship()) {
        this.forceMoveForward();
        this.setTransparent(false);
        this.setTranslucent(false);
      }
      this._vehicleGettingOff = true;
      this.setMoveSpeed(ON_FOOT_SPEED);
      this.setThrough(false);
      this.makeEncounterCount();
      this.followers().gather();
    }
    return this._vehicleGettingOff;
  },

  forceMoveForward(): void {
    this.setThrough(true);
    this.moveForward();
    this.setThrough(false);
  },

  updateVehicle(): void {
    if (!this.isInVehicle() || this.followers().areGathering()) return;
    if (this._vehicleGettingOn) this.updateVehicleGetOn();
    else if (this._vehicleGettingOff) this.updateVehicleGetOff();
    else this.vehicle()!.syncWithPlayer();
  },

  /** Starts the journey once the player has got on. From now on the vehicle is drawn in his place. */
  updateVehicleGetOn(): void {
    if (this.followers().areGathering() || this.isMoving()) return;
    const vehicle = this.vehicle()!;
    this.setDirection(vehicle.direction());
    this.setMoveSpeed(vehicle.moveSpeed());
    this._vehicleGettingOn = false;
    this.setTransparent(true);
    if (this.isInAirship()) this.setThrough(true);
    vehicle.getOn();
  },

  updateVehicleGetOff(): void {
    if (this.followers().areGathering() || !this.vehicle()!.isLowest()) return;
    this._vehicleGettingOff = false;
    this._vehicleType = 'walk';
    this.setTransparent(false);
    this.setTranslucent(false);
  },
} satisfies ThisType<Game_Player>;
