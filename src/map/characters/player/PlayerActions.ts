/** Starts the events around the player: he stands on them, runs into them, or taps them. */
import { TouchInput } from '../../../app/input/TouchInput';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { MEETINGS, Trigger } from '../../triggers';
import type { Game_Player } from './Game_Player';

const ACTION = [Trigger.ACTION];

export const PlayerActions = {
  /** False while the player is in the airship, since events on the ground can't reach him. */
  canStartLocalEvents(): boolean {
    return !this.isInAirship();
  },

  startMapEvent(x: number, y: number, triggers: readonly number[], normal: boolean): void {
    const map = ObjectManager.$gameMap;
    if (map.isEventRunning() || services.BattleManager.getIsInBattle()) return;
    for (const event of map.eventsXy(x, y)) {
      if (event.isTriggerIn(triggers) && event.isNormalPriority() === normal) event.start();
    }
  },

  checkEventTriggerHere(triggers: readonly number[]): void {
    if (this.canStartLocalEvents()) this.startMapEvent(this.x, this.y, triggers, false);
  },

  /** Starts the event in front of the player, or the one behind the counter in front of him. */
  checkEventTriggerThere(triggers: readonly number[]): void {
    if (!this.canStartLocalEvents()) return;
    const map = ObjectManager.$gameMap;
    const [x, y] = inFront(this, this.x, this.y);
    this.startMapEvent(x, y, triggers, true);
    if (!map.isAnyEventStarting() && map.isCounter(x, y)) this.startMapEvent(...inFront(this, x, y), triggers, true);
  },

  triggerAction(): boolean {
    return this.canMove() && (this.triggerButtonAction() || this.triggerTouchAction());
  },

  /** Always false: the map has no action button. */
  triggerButtonAction(): boolean {
    return false;
  },

  triggerTouchAction(): boolean {
    const temporary = GameDataManager.gameTemp;
    if (!temporary.isDestinationValid()) return false;
    const isAt = ([x, y]: readonly number[]) => temporary.destinationX() === x && temporary.destinationY() === y;
    const tileInFront = inFront(this, this.x, this.y);
    if (isAt([this.x, this.y])) return this.triggerTouchActionD1(this.x, this.y);
    if (isAt(tileInFront)) return this.triggerTouchActionD2(...tileInFront);
    return isAt(inFront(this, ...tileInFront)) && this.triggerTouchActionD3(...tileInFront);
  },

  triggerTouchActionD1(x: number, y: number): boolean {
    const map = ObjectManager.$gameMap;
    if (map.airship().pos(x, y) && TouchInput.isTriggered() && this.getOnOffVehicle()) return true;
    this.checkEventTriggerHere(ACTION);
    return map.setupStartingEvent();
  },

  triggerTouchActionD2(x: number, y: number): boolean {
    const map = ObjectManager.$gameMap;
    const vehicleWaits = map.boat().pos(x, y) || map.ship().pos(x, y);
    if (vehicleWaits && TouchInput.isTriggered() && this.getOnVehicle()) return true;
    if ((this.isInBoat() || this.isInShip()) && TouchInput.isTriggered() && this.getOffVehicle()) return true;
    this.checkEventTriggerThere(MEETINGS);
    return map.setupStartingEvent();
  },

  triggerTouchActionD3(x: number, y: number): boolean {
    if (ObjectManager.$gameMap.isCounter(x, y)) this.checkEventTriggerThere(MEETINGS);
    return ObjectManager.$gameMap.setupStartingEvent();
  },
} satisfies ThisType<Game_Player>;

function inFront(player: Game_Player, x: number, y: number): [number, number] {
  const map = ObjectManager.$gameMap;
  const direction = player.direction();
  return [map.roundXWithDirection(x, direction), map.roundYWithDirection(y, direction)];
}
