/** Names and pictures of an enemy. */
import { GameDataManager } from '../../state/GameDataManager';
import { loadBust, loadFace } from '../../state/store/pictures';
import { OWN_PICTURE } from '../heroes/HeroLooks';
import type { Game_Enemy } from './Game_Enemy';

export const EnemyLooks = {
  originalName(): string {
    return this.enemy().name;
  },
  isLetterEmpty(): boolean {
    return this._letter === '';
  },
  setLetter(letter: string): void {
    this._letter = letter;
  },
  setPlural(plural: boolean): void {
    this._plural = plural;
  },

  initImages(): void {
    const { battlerIMG, jobid } = this.enemy();
    const common = battlerIMG === OWN_PICTURE;
    this._battlerIMG = common ? (GameDataManager.getClassesData(jobid)?.battlerName ?? '') : battlerIMG;
  },
  getBattleIMG(): string {
    return this._battlerIMG;
  },
  setBattlerImage(battlerName: string): void {
    this._battlerIMG = battlerName;
    this.refreshSVActorName();
  },
  FaceName(): string {
    return loadFace(this.enemy().faceName);
  },
  /** Address of the portrait with head and shoulders. */
  BustName(): string {
    return loadBust(this.enemy().faceName);
  },
  /** Sets the portrait. Returns whether it has changed. */
  setFaceName(faceName: string): boolean {
    if (!this.enemy() || this.enemy().faceName === faceName) return false;
    this.ownRecord().faceName = faceName;
    return true;
  },

  refreshSVActorName(): void {
    this._svActorName = this.loadSVActorName(this.enemy().svActorName);
  },
  loadSVActorName(svActorName?: string): string {
    return svActorName || this._battlerIMG;
  },
  useSVActorSprite(): boolean {
    return this._svActorName !== '';
  },
  battlerName(): string {
    return this.enemy().battlerName;
  },
  battlerHue(): number {
    return this.enemy().battlerHue;
  },

  // ---------------------------------------------------------------- the figure

  /** Always true: enemies have a figure in every type of battle. */
  isSpriteVisible(): boolean {
    return true;
  },
  screenX(): number {
    return this._screenX;
  },
  screenY(): number {
    return this._screenY;
  },
  spriteHeight(): number {
    const figure = GameDataManager.isSideView() ? this.battler() : undefined;
    return figure?.layoutHeight ?? 1;
  },

  attackAnimationId(): number {
    return this.enemy().attackAnimationId ?? 0;
  },
  attackAnimationId1(): number {
    return this.attackAnimationId();
  },
  attackAnimationId2(): number {
    return this.attackAnimationId();
  },
} satisfies ThisType<Game_Enemy>;
