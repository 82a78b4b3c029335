/** Moves a character on the map: tile by tile at its own speed, or in a jump. */
import { clamp, roundHalfUp } from '../../engine/base/num';
import { Facing } from '../../state/directions';
import { ObjectManager } from '../../state/ObjectManager';
import type { Game_CharacterBase } from './Game_CharacterBase';

export const reverseDir = (direction: number): number => 10 - direction;

export const CharacterMoves = {
  direction(): number {
    return this._direction;
  },
  setDirection(direction: number): void {
    if (!this._directionFix && direction) this._direction = direction;
    this.resetStopCount();
  },
  reverseDir(direction: number): number {
    return reverseDir(direction);
  },
  isDirectionFixed(): boolean {
    return this._directionFix;
  },
  setDirectionFix(directionFix: boolean): void {
    this._directionFix = directionFix;
  },
  moveSpeed(): number {
    return this._moveSpeed;
  },
  setMoveSpeed(moveSpeed: number): void {
    this._moveSpeed = moveSpeed;
  },
  realMoveSpeed(): number {
    return this._moveSpeed + (this.isDashing() ? 1 : 0);
  },
  distancePerFrame(): number {
    return 2 ** this.realMoveSpeed() / 128;
  },
  moveFrequency(): number {
    return this._moveFrequency;
  },
  setMoveFrequency(moveFrequency: number): void {
    this._moveFrequency = moveFrequency;
  },

  // -------------------------------------------------------------- moves

  /** Takes a step. If the way is blocked, the character still turns, and may start the event in front of it. */
  moveStraight(direction: number): void {
    this._movementSuccess = this.canPass(this._x, this._y, direction);
    this.setDirection(direction);
    if (this._movementSuccess) {
      const map = ObjectManager.$gameMap;
      this._x = map.roundXWithDirection(this._x, direction);
      this._y = map.roundYWithDirection(this._y, direction);
      this._realX = map.xWithDirection(this._x, reverseDir(direction));
      this._realY = map.yWithDirection(this._y, reverseDir(direction));
      this.increaseSteps();
    } else this.checkEventTriggerTouchFront(direction);
  },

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
    for (const direction of [horz, vert]) if (this._direction === reverseDir(direction)) this.setDirection(direction);
  },

  /** Jumps to another tile, whatever stands there or in between. */
  jump(xPlus: number, yPlus: number): void {
    if (Math.abs(xPlus) > Math.abs(yPlus)) this.setDirection(xPlus < 0 ? Facing.LEFT : Facing.RIGHT);
    else if (yPlus) this.setDirection(yPlus < 0 ? Facing.UP : Facing.DOWN);
    this._x += xPlus;
    this._y += yPlus;
    this._jumpPeak = 10 + roundHalfUp(Math.hypot(xPlus, yPlus)) - this._moveSpeed;
    this._jumpCount = this._jumpPeak * 2;
    this.resetStopCount();
    this.straighten();
  },

  increaseSteps(): void {
    if (this.isOnLadder()) this.setDirection(Facing.UP);
    this.resetStopCount();
    this.refreshBushDepth();
  },

  isMovementSucceeded(): boolean {
    return this._movementSuccess;
  },
  setMovementSuccess(success: boolean): void {
    this._movementSuccess = success;
  },
  checkEventTriggerTouchFront(direction: number): void {
    const map = ObjectManager.$gameMap;
    this.checkEventTriggerTouch(
      map.roundXWithDirection(this._x, direction),
      map.roundYWithDirection(this._y, direction),
    );
  },

  // -------------------------------------------------------------- one step of time

  isMoving(): boolean {
    return this._realX !== this._x || this._realY !== this._y;
  },
  isJumping(): boolean {
    return this._jumpCount > 0;
  },
  isStopping(): boolean {
    return !this.isMoving() && !this.isJumping();
  },
  updateStop(): void {
    this._stopCount += 1;
  },

  /** Moves the same distance in every step of time until the jump is over. */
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
  },

  updateMove(): void {
    const distance = this.distancePerFrame();
    this._realX += clamp(this._x - this._realX, -distance, distance);
    this._realY += clamp(this._y - this._realY, -distance, distance);
    if (!this.isMoving()) this.refreshBushDepth();
  },

  checkStop(threshold: number): boolean {
    return this._stopCount > threshold;
  },
  resetStopCount(): void {
    this._stopCount = 0;
  },
} satisfies ThisType<Game_CharacterBase>;
