/**
 * How a character looks on the map: its picture, its walking pattern, and the animations that its sprite has to play.
 */
import { ImageManager } from '../../app/resources/ImageManager';
import type { Game_CharacterBase } from './Game_CharacterBase';

/** Pixels of the lower body that a bush hides. */
const BUSH_DEPTH = 12;
const RESTING_PATTERN = 1;
const PATTERNS = 4;

export const CharacterLooks = {
  setImage(characterName: string, characterIndex: number): void {
    this._tileId = 0;
    this._characterName = characterName;
    this._characterIndex = characterIndex;
    this._isObjectCharacter = ImageManager.isObjectCharacter(characterName);
    this._liesFlat = ImageManager.liesFlat(characterName);
  },

  setTileImage(tileId: number): void {
    this._tileId = tileId;
    this._characterName = '';
    this._characterIndex = 0;
    this._isObjectCharacter = true;
    this._liesFlat = false;
  },

  /** True for a character that is drawn as a part of the ground. */
  isTile(): boolean {
    return this._tileId > 0 && this._priorityType === 0;
  },
  tileId(): number {
    return this._tileId;
  },
  characterName(): string {
    return this._characterName;
  },
  characterIndex(): number {
    return this._characterIndex;
  },
  isObjectCharacter(): boolean {
    return this._isObjectCharacter;
  },
  liesFlat(): boolean {
    return this._liesFlat;
  },
  opacity(): number {
    return this._opacity;
  },
  setOpacity(opacity: number): void {
    this._opacity = opacity;
  },
  blendMode(): number {
    return this._blendMode;
  },
  setBlendMode(blendMode: number): void {
    this._blendMode = blendMode;
  },

  /** Transparent and translucent exclude each other: setting one ends the other. */
  isTransparent(): boolean {
    return this._transparent;
  },
  setTransparent(transparent: boolean): void {
    if (transparent) this._translucent = false;
    this._transparent = transparent;
  },
  isTranslucent(): boolean {
    return this._translucent;
  },
  setTranslucent(translucent: boolean): void {
    if (translucent) this._transparent = false;
    this._translucent = translucent;
  },
  bushDepth(): number {
    return this._bushDepth;
  },

  /** Hides the lower body while the character stands in a bush. It is shown again as soon as the character leaves. */
  refreshBushDepth(): void {
    const inBush = this.isNormalPriority() && !this._isObjectCharacter && this.isOnBush() && !this.isJumping();
    if (!inBush) this._bushDepth = 0;
    else if (!this.isMoving()) this._bushDepth = BUSH_DEPTH;
  },

  // -------------------------------------------------------------- walking pattern

  hasWalkAnime(): boolean {
    return this._walkAnime;
  },
  setWalkAnime(walkAnime: boolean): void {
    this._walkAnime = walkAnime;
  },
  hasStepAnime(): boolean {
    return this._stepAnime;
  },
  setStepAnime(stepAnime: boolean): void {
    this._stepAnime = stepAnime;
  },
  animationWait(): number {
    return (9 - this.realMoveSpeed()) * 3;
  },

  updateAnimation(): void {
    this.updateAnimationCount();
    if (this._animationCount >= this.animationWait()) {
      this.updatePattern();
      this._animationCount = 0;
    }
    if (!this._walkAnime && !this._stepAnime) this._pattern = RESTING_PATTERN;
  },

  updateAnimationCount(): void {
    if (this._walkAnime && this.isMoving()) this._animationCount += 1.5;
    else if (this._stepAnime || !this.isOriginalPattern()) this._animationCount += 1;
  },
  updatePattern(): void {
    if (!this._stepAnime && this._stopCount > 0) this.resetPattern();
    else this._pattern = (this._pattern + 1) % PATTERNS;
  },
  maxPattern(): number {
    return PATTERNS;
  },

  /** Column of the sheet to draw. The sheet has three columns, and the middle one is shown between the two others. */
  pattern(): number {
    return this._pattern < 3 ? this._pattern : 1;
  },
  setPattern(pattern: number): void {
    this._pattern = pattern;
  },
  isOriginalPattern(): boolean {
    return this.pattern() === RESTING_PATTERN;
  },
  resetPattern(): void {
    this.setPattern(RESTING_PATTERN);
  },
  straighten(): void {
    if (this._walkAnime || this._stepAnime) this._pattern = RESTING_PATTERN;
    this._animationCount = 0;
  },

  // -------------------------------------------------------------- animations and balloons

  requestAnimation(animationId: number): void {
    this._animationId = animationId;
  },
  animationId(): number {
    return this._animationId;
  },
  startAnimation(): void {
    this._animationId = 0;
    this._animationPlaying = true;
  },
  endAnimation(): void {
    this._animationPlaying = false;
  },
  isAnimationPlaying(): boolean {
    return this._animationId > 0 || this._animationPlaying;
  },
  requestBalloon(balloonId: number): void {
    this._balloonId = balloonId;
  },
  balloonId(): number {
    return this._balloonId;
  },
  startBalloon(): void {
    this._balloonId = 0;
    this._balloonPlaying = true;
  },
  endBalloon(): void {
    this._balloonPlaying = false;
  },
  isBalloonPlaying(): boolean {
    return this._balloonId > 0 || this._balloonPlaying;
  },
} satisfies ThisType<Game_CharacterBase>;
