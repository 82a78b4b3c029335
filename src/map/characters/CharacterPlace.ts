/** The position of a character, on the map and on the screen. */
import { roundHalfUp } from '../../engine/base/num';
import { stageSize } from '../../engine/display/stageSize';
import { ObjectManager } from '../../state/ObjectManager';
import type { Game_CharacterBase } from './Game_CharacterBase';

/** Distance between a figure's feet and the lower edge of its tile, in pixels. */
const FEET = 6;
export const NORMAL_PRIORITY = 1;
/** Layer of things that lie flat: above the ground, below everybody who walks there. */
const ON_GROUND = 1;

/** Fields that `copyPosition` copies from another character. */
type Placed = Readonly<Record<'_x' | '_y' | '_realX' | '_realY' | '_direction', number>>;

export const CharacterPlace = {
  get x(): number {
    return this._x;
  },
  get y(): number {
    return this._y;
  },
  pos(x: number, y: number): boolean {
    return this._x === x && this._y === y;
  },
  posNt(x: number, y: number): boolean {
    return this.pos(x, y) && !this._through;
  },

  setPosition(x: number, y: number): void {
    this._x = roundHalfUp(x);
    this._y = roundHalfUp(y);
    this._realX = x;
    this._realY = y;
  },

  copyPosition({ _x, _y, _realX, _realY, _direction }: Placed): void {
    Object.assign(this, { _x, _y, _realX, _realY, _direction });
  },

  locate(x: number, y: number): void {
    this.setPosition(x, y);
    this.straighten();
    this.refreshBushDepth();
  },

  isOnLadder(): boolean {
    return ObjectManager.$gameMap.isLadder(this._x, this._y);
  },
  isOnBush(): boolean {
    return ObjectManager.$gameMap.isBush(this._x, this._y);
  },
  terrainTag(): number {
    return ObjectManager.$gameMap.terrainTag(this._x, this._y);
  },
  regionId(): number {
    return ObjectManager.$gameMap.regionId(this._x, this._y);
  },

  // -------------------------------------------------------------- position on the screen

  isNormalPriority(): boolean {
    return this._priorityType === NORMAL_PRIORITY;
  },
  setPriorityType(priorityType: number): void {
    this._priorityType = priorityType;
  },

  /** Distance from the left edge of the view, in tiles. `scrolledY` is the distance from its top. */
  scrolledX(): number {
    return ObjectManager.$gameMap.adjustX(this._realX);
  },
  scrolledY(): number {
    return ObjectManager.$gameMap.adjustY(this._realY);
  },
  screenX(): number {
    const width = ObjectManager.$gameMap.tileWidth();
    return roundHalfUp(this.scrolledX() * width + width / 2);
  },
  screenY(): number {
    const height = ObjectManager.$gameMap.tileHeight();
    return roundHalfUp(this.scrolledY() * height + height - this.shiftY() - this.jumpHeight());
  },
  screenZ(): number {
    return this._liesFlat ? ON_GROUND : this._priorityType * 2 + 1;
  },
  shiftY(): number {
    return this._isObjectCharacter ? 0 : FEET;
  },
  jumpHeight(): number {
    return (this._jumpPeak ** 2 - (this._jumpCount - this._jumpPeak) ** 2) / 2;
  },

  /** True if the character is at most one screen's width and height away from the middle of the screen. */
  isNearTheScreen(): boolean {
    const { width, height } = stageSize;
    const map = ObjectManager.$gameMap;
    const x = (this.scrolledX() + 0.5) * map.tileWidth() - width / 2;
    const y = (this.scrolledY() + 0.5) * map.tileHeight() - height / 2;
    return Math.abs(x) <= width && Math.abs(y) <= height;
  },
} satisfies ThisType<Game_CharacterBase>;
