/** Decides whether a character can take a step: checks the map's edge, regions, tiles, and other characters. */
import { ObjectManager } from '../../state/ObjectManager';
import { reverseDir } from './CharacterMoves';
import type { Game_CharacterBase } from './Game_CharacterBase';

/**
 * Region of hidden paths: behind houses, under trees, through dense forest. The player can walk there and is drawn half
 * transparent.
 */
const HIDDEN_PATH = 12;

export const CharacterPassage = {
  /** Tells whether a step is possible. Even a character that passes through everything can't leave the map. */
  canPass(x: number, y: number, direction: number): boolean {
    const map = ObjectManager.$gameMap;
    const [x2, y2] = [map.roundXWithDirection(x, direction), map.roundYWithDirection(y, direction)];
    if (!map.isValid(x2, y2)) return false;
    if (this._through || this.isDebugThrough()) return true;
    return this.isMapPassable(x, y, direction) && !isTaken(this, x2, y2);
  },

  canPassDiagonally(x: number, y: number, horz: number, vert: number): boolean {
    const map = ObjectManager.$gameMap;
    const [x2, y2] = [map.roundXWithDirection(x, horz), map.roundYWithDirection(y, vert)];
    return (
      (this.canPass(x, y, vert) && this.canPass(x, y2, horz)) || (this.canPass(x, y, horz) && this.canPass(x2, y, vert))
    );
  },

  /**
   * Tells whether another player can be placed at the end of this step. Vehicles don't prevent it, but every event on
   * the same level does, even one that others can walk through.
   */
  posCanNewPlayer(x: number, y: number, direction: number): boolean {
    const map = ObjectManager.$gameMap;
    const [x2, y2] = [map.roundXWithDirection(x, direction), map.roundYWithDirection(y, direction)];
    if (!map.isValid(x2, y2)) return false;
    if (this._through || this.isDebugThrough()) return true;
    return this.isMapPassable(x, y, direction) && !this.isCollidedWithEventsIT(x2, y2);
  },

  isThrough(): boolean {
    return this._through;
  },
  setThrough(through: boolean): void {
    this._through = through;
  },

  /** Checks the regions first, then the tiles. */
  isMapPassable(x: number, y: number, direction: number): boolean {
    if (!this.getRegionId(x, y, direction)) return this.old_isMapPassable(x, y, direction);
    if (this.isPlayerRegionAllow(x, y, direction)) return true;
    if (this.isEventRegionForbid(x, y, direction) || this.isPlayerRegionForbid(x, y, direction)) return false;
    return this.isEventRegionAllow(x, y, direction) || this.old_isMapPassable(x, y, direction);
  },

  old_isMapPassable(x: number, y: number, direction: number): boolean {
    const map = ObjectManager.$gameMap;
    const [x2, y2] = [map.roundXWithDirection(x, direction), map.roundYWithDirection(y, direction)];
    return map.isPassable(x, y, direction) && map.isPassable(x2, y2, reverseDir(direction));
  },

  // -------------------------------------------------------------- path search

  /**
   * Runs a path search, which tries steps without taking them. Nobody moves meanwhile, so the tiles of all others are
   * collected only once. Trying a step may change the character's transparency, so that is restored.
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

  // -------------------------------------------------------------- collisions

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

  /** Region of a neighbouring tile. `direction` names the tile as on a number pad; 5 is the tile itself. */
  getRegionId(x: number, y: number, direction: number): number {
    const isNeighbour = direction >= 1 && direction <= 9;
    const right = isNeighbour ? ((direction - 1) % 3) - 1 : 0;
    const down = isNeighbour ? 1 - Math.floor((direction - 1) / 3) : 0;
    return ObjectManager.$gameMap.regionId(x + right, y + down);
  },

  /** Tells whether the player may enter the region. On a hidden path he also becomes half transparent. */
  isPlayerRegionAllow(x: number, y: number, direction: number): boolean {
    const region = this.isEvent() ? 0 : this.getRegionId(x, y, direction);
    if (!region) return false;
    this.setTranslucent(region === HIDDEN_PATH);
    return region === HIDDEN_PATH || ObjectManager.$gameMap.allowPlayerRegions().includes(region);
  },

  isEventRegionForbid(x: number, y: number, direction: number): boolean {
    const region = this._through ? 0 : this.getRegionId(x, y, direction);
    return !!region && ObjectManager.$gameMap.restrictEventRegions().includes(region);
  },
  isPlayerRegionForbid(x: number, y: number, direction: number): boolean {
    const region = this.isEvent() || this._through ? 0 : this.getRegionId(x, y, direction);
    return !!region && ObjectManager.$gameMap.restrictPlayerRegions().includes(region);
  },
  isEventRegionAllow(x: number, y: number, direction: number): boolean {
    const region = this.getRegionId(x, y, direction);
    return !!region && ObjectManager.$gameMap.allowEventRegions().includes(region);
  },
} satisfies ThisType<Game_CharacterBase>;

function isTaken(character: Game_CharacterBase, x: number, y: number): boolean {
  return character._taken?.has(y * ObjectManager.$gameMap.width() + x) ?? character.isCollidedWithCharacters(x, y);
}
