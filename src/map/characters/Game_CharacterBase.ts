/** How every character of the map moves: tile by tile at its own speed, with jumps and a walking pattern. */
import { clamp, roundHalfUp } from '../../engine/num';
import { ObjectManager } from '../../state/ObjectManager';
import { CharacterPassage, reverseDir } from './CharacterPassage';

/** Pixels of the lower body that a bush hides. */
const BUSH_DEPTH = 12;
const RESTING_PATTERN = 1;
const PATTERNS = 4;

/** Both on one tile, or on its neighbours: what another character has of a place. */
type Placed = Pick<Game_CharacterBase, '_x' | '_y' | '_realX' | '_realY' | '_direction'>;

export class Game_CharacterBase extends CharacterPassage {
  // -------------------------------------------------------------- facing

  reverseDir(d: number): number {
    return reverseDir(d);
  }

  setDirection(d: number): void {
    if (!this._directionFix && d) this._direction = d;
    this.resetStopCount();
  }

  checkStop(threshold: number): boolean {
    return this._stopCount > threshold;
  }

  resetStopCount(): void {
    this._stopCount = 0;
  }

  // -------------------------------------------------------------- being placed

  setPosition(x: number, y: number): void {
    this._x = roundHalfUp(x);
    this._y = roundHalfUp(y);
    this._realX = x;
    this._realY = y;
  }

  copyPosition({ _x, _y, _realX, _realY, _direction }: Placed): void {
    Object.assign(this, { _x, _y, _realX, _realY, _direction });
  }

  locate(x: number, y: number): void {
    this.setPosition(x, y);
    this.straighten();
    this.refreshBushDepth();
  }

  // -------------------------------------------------------------- speed

  isDashing(): boolean {
    return false;
  }

  realMoveSpeed(): number {
    return this._moveSpeed + (this.isDashing() ? 1 : 0);
  }

  distancePerFrame(): number {
    return 2 ** this.realMoveSpeed() / 128;
  }

  animationWait(): number {
    return (9 - this.realMoveSpeed()) * 3;
  }

  // -------------------------------------------------------------- moves

  /** A blocked step still turns the character, and may start whatever stands in front. */
  moveStraight(d: number): void {
    this._movementSuccess = this.canPass(this._x, this._y, d);
    this.setDirection(d);
    if (this._movementSuccess) {
      const map = ObjectManager.$gameMap;
      this._x = map.roundXWithDirection(this._x, d);
      this._y = map.roundYWithDirection(this._y, d);
      this._realX = map.xWithDirection(this._x, reverseDir(d));
      this._realY = map.yWithDirection(this._y, reverseDir(d));
      this.increaseSteps();
    } else this.checkEventTriggerTouchFront(d);
  }

  moveDiagonally(horz: number, vert: number): void {
    this._movementSuccess = this.canPassDiagonally(this._x, this._y, horz, vert);
    if (this._movementSuccess) {
      const map = ObjectManager.$gameMap;
      this._x = map.roundXWithDirection(this._x, horz);
      this._y = map.roundYWithDirection(this._y, vert);
      this._realX = map.xWithDirection(this._x, reverseDir(horz));
      this._realY = map.yWithDirection(this._y, reverseDir(vert));
      this.increaseSteps();
    }
    for (const d of [horz, vert]) if (this._direction === reverseDir(d)) this.setDirection(d);
  }

  /** Nothing stops a jump. */
  jump(xPlus: number, yPlus: number): void {
    if (Math.abs(xPlus) > Math.abs(yPlus)) this.setDirection(xPlus < 0 ? 4 : 6);
    else if (yPlus) this.setDirection(yPlus < 0 ? 8 : 2);
    this._x += xPlus;
    this._y += yPlus;
    this._jumpPeak = 10 + roundHalfUp(Math.hypot(xPlus, yPlus)) - this._moveSpeed;
    this._jumpCount = this._jumpPeak * 2;
    this.resetStopCount();
    this.straighten();
  }

  increaseSteps(): void {
    if (this.isOnLadder()) this.setDirection(8);
    this.resetStopCount();
    this.refreshBushDepth();
  }

  checkEventTriggerTouchFront(d: number): void {
    const map = ObjectManager.$gameMap;
    this.checkEventTriggerTouch(map.roundXWithDirection(this._x, d), map.roundYWithDirection(this._y, d));
  }

  checkEventTriggerTouch(_x: number, _y: number): void {}

  // -------------------------------------------------------------- one step of time

  update(): void {
    if (this.isStopping()) this.updateStop();
    if (this.isJumping()) this.updateJump();
    else if (this.isMoving()) this.updateMove();
    this.updateAnimation();
  }

  updateStop(): void {
    this._stopCount += 1;
  }

  /** Equal parts of the way in every step. */
  updateJump(): void {
    this._jumpCount -= 1;
    const count = this._jumpCount;
    this._realX = (this._realX * count + this._x) / (count + 1);
    this._realY = (this._realY * count + this._y) / (count + 1);
    this.refreshBushDepth();
    if (count > 0) return;
    const map = ObjectManager.$gameMap;
    this._realX = this._x = map.roundX(this._x);
    this._realY = this._y = map.roundY(this._y);
  }

  updateMove(): void {
    const distance = this.distancePerFrame();
    this._realX += clamp(this._x - this._realX, -distance, distance);
    this._realY += clamp(this._y - this._realY, -distance, distance);
    if (!this.isMoving()) this.refreshBushDepth();
  }

  updateAnimation(): void {
    this.updateAnimationCount();
    if (this._animationCount >= this.animationWait()) {
      this.updatePattern();
      this._animationCount = 0;
    }
    if (!this._walkAnime && !this._stepAnime) this._pattern = RESTING_PATTERN;
  }

  updateAnimationCount(): void {
    if (this._walkAnime && this.isMoving()) this._animationCount += 1.5;
    else if (this._stepAnime || !this.isOriginalPattern()) this._animationCount += 1;
  }

  updatePattern(): void {
    if (!this._stepAnime && this._stopCount > 0) this.resetPattern();
    else this._pattern = (this._pattern + 1) % PATTERNS;
  }

  maxPattern(): number {
    return PATTERNS;
  }

  /** The sheet has three; the middle one shows between the two others. */
  pattern(): number {
    return this._pattern < 3 ? this._pattern : 1;
  }

  setPattern(pattern: number): void {
    this._pattern = pattern;
  }

  isOriginalPattern(): boolean {
    return this.pattern() === RESTING_PATTERN;
  }

  resetPattern(): void {
    this.setPattern(RESTING_PATTERN);
  }

  straighten(): void {
    if (this._walkAnime || this._stepAnime) this._pattern = RESTING_PATTERN;
    this._animationCount = 0;
  }

  /** Takes effect on arrival; whoever leaves a bush is out of it at once. */
  refreshBushDepth(): void {
    const inBush = this.isNormalPriority() && !this._isObjectCharacter && this.isOnBush() && !this.isJumping();
    if (!inBush) this._bushDepth = 0;
    else if (!this.isMoving()) this._bushDepth = BUSH_DEPTH;
  }
}
