/** Tells whether a character can take a step: asks the map's edge, its regions and tiles, and the others in the way. */
import { ObjectManager } from '../../state/ObjectManager';
import { reverseDir } from './CharacterMoves';
import type { Game_CharacterBase } from './Game_CharacterBase';

/**
 * Region of hidden paths: behind houses, under trees, through thick wood. It is open to the player, who is half visible
 * there.
 */
const HIDDEN_PATH = 12;

export const CharacterPassage = {
  /** Tells whether a step is possible. Even a character that passes through everything stays on the map. */
  canPass(x: number, y: number, d: number): boolean {
    const map = ObjectManager.$gameMap;
    const [x2, y2] = [map.roundXWithDirection(x, d), map.roundYWithDirection(y, d)];
    if (!map.isValid(x2, y2)) return false;
    if (this._through || this.isDebugThrough()) return true;
    return this.isMapPassable(x, y, d) && !isTaken(this, x2, y2);
  },

  canPassDiagonally(x: number, y: number, horz: number, vert: number): boolean {
    const map = ObjectManager.$gameMap;
    const [x2, y2] = [map.roundXWithDirection(x, horz), map.roundYWithDirection(y, vert)];
    return (
      (this.canPass(x, y, vert) && this.canPass(x, y2, horz)) || (this.canPass(x, y, horz) && this.canPass(x2, y, vert))
    );
  },

  /**
   * Tells whether another player could appear at the end of this step. Vehicles don't prevent it; every event on the
   * same level does, also one that others walk through.
   */
  posCanNewPlayer(x: number, y: number, d: number): boolean {
    const map = ObjectManager.$gameMap;
    const [x2, y2] = [map.roundXWithDirection(x, d), map.roundYWithDirection(y, d)];
    if (!map.isValid(x2, y2)) return false;
    if (this._through || this.isDebugThrough()) return true;
    return this.isMapPassable(x, y, d) && !this.isCollidedWithEventsIT(x2, y2);
  },

  isThrough(): boolean {
    return this._through;
  },
  setThrough(through: boolean): void {
    this._through = through;
  },

  /** Regions decide first, then the tiles. */
  isMapPassable(x: number, y: number, d: number): boolean {
    if (!this.getRegionId(x, y, d)) return this.old_isMapPassable(x, y, d);
    if (this.isPlayerRegionAllow(x, y, d)) return true;
    if (this.isEventRegionForbid(x, y, d) || this.isPlayerRegionForbid(x, y, d)) return false;
    return this.isEventRegionAllow(x, y, d) || this.old_isMapPassable(x, y, d);
  },

  old_isMapPassable(x: number, y: number, d: number): boolean {
    const map = ObjectManager.$gameMap;
    const [x2, y2] = [map.roundXWithDirection(x, d), map.roundYWithDirection(y, d)];
    return map.isPassable(x, y, d) && map.isPassable(x2, y2, reverseDir(d));
  },

  // -------------------------------------------------------------- looking for a way

  /**
   * Runs a search that tries steps without taking them. Nobody moves meanwhile, so the tiles of all others are
   * collected once. Trying a step may change whether the character is visible, so that is put back.
   */
  lookAround<T>(search: () => T): T {
    const { _transparent, _translucent } = this;
    const map = ObjectManager.$gameMap;
    const others = [...map.events(), map.boat(), map.ship(), ObjectManager.$gamePlayer];
    const taken = others.filter(({ _x, _y }) => this.isCollidedWithCharacters(_x, _y));
    this._taken = new Set(taken.map(({ _x, _y }) => _y * map.width() + _x));
    try {
      return search();
    } finally {
      this._taken = null;
      Object.assign(this, { _transparent, _translucent });
    }
  },

  // -------------------------------------------------------------- others in the way

  isCollidedWithCharacters(x: number, y: number): boolean {
    return this.isCollidedWithEvents(x, y) || this.isCollidedWithVehicles(x, y);
  },
  isCollidedWithEvents(x: number, y: number): boolean {
    return ObjectManager.$gameMap.eventsXyNt(x, y).some((event) => event.isNormalPriority());
  },
  isCollidedWithEventsIT(x: number, y: number): boolean {
    return ObjectManager.$gameMap.eventsXy(x, y).some((event) => event.isNormalPriority());
  },
  isCollidedWithVehicles(x: number, y: number): boolean {
    const map = ObjectManager.$gameMap;
    return map.boat().posNt(x, y) || map.ship().posNt(x, y);
  },

  // -------------------------------------------------------------- regions

  /** Region of a neighbouring tile. `d` names the tile as on a number pad; 5 is the tile itself. */
  getRegionId(x: number, y: number, d: number): number {
    const known = d >= 1 && d <= 9;
    const right = known ? ((d - 1) % 3) - 1 : 0;
    const down = known ? 1 - Math.floor((d - 1) / 3) : 0;
    return ObjectManager.$gameMap.regionId(x + right, y + down);
  },

  /** Tells whether the region is open to the player, and draws him half visible on a hidden path. */
  isPlayerRegionAllow(x: number, y: number, d: number): boolean {
    const region = this.isEvent() ? 0 : this.getRegionId(x, y, d);
    if (!region) return false;
    this.setTranslucent(region === HIDDEN_PATH);
    return region === HIDDEN_PATH || ObjectManager.$gameMap.allowPlayerRegions().includes(region);
  },

  isEventRegionForbid(x: number, y: number, d: number): boolean {
    const region = this._through ? 0 : this.getRegionId(x, y, d);
    return !!region && ObjectManager.$gameMap.restrictEventRegions().includes(region);
  },
  isPlayerRegionForbid(x: number, y: number, d: number): boolean {
    const region = this.isEvent() || this._through ? 0 : this.getRegionId(x, y, d);
    return !!region && ObjectManager.$gameMap.restrictPlayerRegions().includes(region);
  },
  isEventRegionAllow(x: number, y: number, d: number): boolean {
    const region = this.getRegionId(x, y, d);
    return !!region && ObjectManager.$gameMap.allowEventRegions().includes(region);
  },
} satisfies ThisType<Game_CharacterBase>;

function isTaken(character: Game_CharacterBase, x: number, y: number): boolean {
  return character._taken?.has(y * ObjectManager.$gameMap.width() + x) ?? character.isCollidedWithCharacters(x, y);
}
