/** Where a character of the map stands and how it looks: what its sprite asks every step. */
import { ImageManager } from '../../app/resources/ImageManager';
import { roundHalfUp } from '../../engine/num';
import { stageSize } from '../../engine/stageSize';
import { ObjectManager } from '../../state/ObjectManager';

/** Pixels by which a figure stands above the lower edge of its tile. */
const FEET = 6;
export const NORMAL_PRIORITY = 1;

let made = 0;

export abstract class CharacterLooks {
  /** Breaks ties in the order of drawing. */
  readonly id = ++made;

  /** The tile; while the character moves it is already the one it moves to. */
  _x = 0;
  _y = 0;
  /** Where it is drawn, in tiles. */
  _realX = 0;
  _realY = 0;
  _moveSpeed = 4;
  _moveFrequency = 6;
  _opacity = 255;
  _blendMode = 0;
  _direction = 2;
  _pattern = 1;
  _priorityType = NORMAL_PRIORITY;
  _tileId = 0;
  _characterName = '';
  _characterIndex = 0;
  _isObjectCharacter = false;
  _walkAnime = true;
  _stepAnime = false;
  _directionFix = false;
  _through = false;
  _translucent = false;
  _transparent = false;
  _bushDepth = 0;
  _animationId = 0;
  _balloonId = 0;
  _animationPlaying = false;
  _balloonPlaying = false;
  _animationCount = 0;
  _stopCount = 0;
  _jumpCount = 0;
  _jumpPeak = 0;
  _movementSuccess = true;

  get x(): number {
    return this._x;
  }
  get y(): number {
    return this._y;
  }

  direction(): number {
    return this._direction;
  }
  tileId(): number {
    return this._tileId;
  }
  characterName(): string {
    return this._characterName;
  }
  characterIndex(): number {
    return this._characterIndex;
  }
  moveSpeed(): number {
    return this._moveSpeed;
  }
  setMoveSpeed(moveSpeed: number): void {
    this._moveSpeed = moveSpeed;
  }
  moveFrequency(): number {
    return this._moveFrequency;
  }
  setMoveFrequency(moveFrequency: number): void {
    this._moveFrequency = moveFrequency;
  }
  opacity(): number {
    return this._opacity;
  }
  setOpacity(opacity: number): void {
    this._opacity = opacity;
  }
  blendMode(): number {
    return this._blendMode;
  }
  setBlendMode(blendMode: number): void {
    this._blendMode = blendMode;
  }
  isNormalPriority(): boolean {
    return this._priorityType === NORMAL_PRIORITY;
  }
  setPriorityType(priorityType: number): void {
    this._priorityType = priorityType;
  }
  hasWalkAnime(): boolean {
    return this._walkAnime;
  }
  setWalkAnime(walkAnime: boolean): void {
    this._walkAnime = walkAnime;
  }
  hasStepAnime(): boolean {
    return this._stepAnime;
  }
  setStepAnime(stepAnime: boolean): void {
    this._stepAnime = stepAnime;
  }
  isDirectionFixed(): boolean {
    return this._directionFix;
  }
  setDirectionFix(directionFix: boolean): void {
    this._directionFix = directionFix;
  }
  isThrough(): boolean {
    return this._through;
  }
  setThrough(through: boolean): void {
    this._through = through;
  }
  isMovementSucceeded(): boolean {
    return this._movementSuccess;
  }
  setMovementSuccess(success: boolean): void {
    this._movementSuccess = success;
  }
  bushDepth(): number {
    return this._bushDepth;
  }
  isObjectCharacter(): boolean {
    return this._isObjectCharacter;
  }

  /** Either of these two ends the other. */
  isTransparent(): boolean {
    return this._transparent;
  }
  setTransparent(transparent: boolean): void {
    if (transparent) this._translucent = false;
    this._transparent = transparent;
  }
  isTranslucent(): boolean {
    return this._translucent;
  }
  setTranslucent(translucent: boolean): void {
    if (translucent) this._transparent = false;
    this._translucent = translucent;
  }

  isEvent(): boolean {
    return false;
  }
  isPlayer(): boolean {
    return false;
  }

  // -------------------------------------------------------------- the sheet

  setImage(characterName: string, characterIndex: number): void {
    this._tileId = 0;
    this._characterName = characterName;
    this._characterIndex = characterIndex;
    this._isObjectCharacter = ImageManager.isObjectCharacter(characterName);
  }

  setTileImage(tileId: number): void {
    this._tileId = tileId;
    this._characterName = '';
    this._characterIndex = 0;
    this._isObjectCharacter = true;
  }

  /** Drawn as a part of the ground. */
  isTile(): boolean {
    return this._tileId > 0 && this._priorityType === 0;
  }

  // -------------------------------------------------------------- the place

  pos(x: number, y: number): boolean {
    return this._x === x && this._y === y;
  }

  posNt(x: number, y: number): boolean {
    return this.pos(x, y) && !this._through;
  }

  isMoving(): boolean {
    return this._realX !== this._x || this._realY !== this._y;
  }
  isJumping(): boolean {
    return this._jumpCount > 0;
  }
  isStopping(): boolean {
    return !this.isMoving() && !this.isJumping();
  }

  isOnLadder(): boolean {
    return ObjectManager.$gameMap.isLadder(this._x, this._y);
  }
  isOnBush(): boolean {
    return ObjectManager.$gameMap.isBush(this._x, this._y);
  }
  terrainTag(): number {
    return ObjectManager.$gameMap.terrainTag(this._x, this._y);
  }
  regionId(): number {
    return ObjectManager.$gameMap.regionId(this._x, this._y);
  }

  shiftY(): number {
    return this._isObjectCharacter ? 0 : FEET;
  }

  jumpHeight(): number {
    return (this._jumpPeak ** 2 - (this._jumpCount - this._jumpPeak) ** 2) / 2;
  }

  /** Relative to the view, in tiles. */
  scrolledX(): number {
    return ObjectManager.$gameMap.adjustX(this._realX);
  }
  scrolledY(): number {
    return ObjectManager.$gameMap.adjustY(this._realY);
  }

  screenX(): number {
    const width = ObjectManager.$gameMap.tileWidth();
    return roundHalfUp(this.scrolledX() * width + width / 2);
  }

  screenY(): number {
    const height = ObjectManager.$gameMap.tileHeight();
    return roundHalfUp(this.scrolledY() * height + height - this.shiftY() - this.jumpHeight());
  }

  screenZ(): number {
    return this._priorityType * 2 + 1;
  }

  /** Within one screen of the screen's middle. */
  isNearTheScreen(): boolean {
    const { width, height } = stageSize;
    const map = ObjectManager.$gameMap;
    const x = (this.scrolledX() + 0.5) * map.tileWidth() - width / 2;
    const y = (this.scrolledY() + 0.5) * map.tileHeight() - height / 2;
    return Math.abs(x) <= width && Math.abs(y) <= height;
  }

  // -------------------------------------------------------------- what the sprite is asked to play

  requestAnimation(animationId: number): void {
    this._animationId = animationId;
  }
  animationId(): number {
    return this._animationId;
  }
  startAnimation(): void {
    this._animationId = 0;
    this._animationPlaying = true;
  }
  endAnimation(): void {
    this._animationPlaying = false;
  }
  isAnimationPlaying(): boolean {
    return this._animationId > 0 || this._animationPlaying;
  }

  requestBalloon(balloonId: number): void {
    this._balloonId = balloonId;
  }
  balloonId(): number {
    return this._balloonId;
  }
  startBalloon(): void {
    this._balloonId = 0;
    this._balloonPlaying = true;
  }
  endBalloon(): void {
    this._balloonPlaying = false;
  }
  isBalloonPlaying(): boolean {
    return this._balloonId > 0 || this._balloonPlaying;
  }
}
