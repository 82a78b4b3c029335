/** Names and pictures of a hero: his own, or those of his class, his skin or a story. */
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { loadBust, loadFace } from '../../state/store/pictures';
import type { Game_Actor } from './Game_Actor';

/** Name for a picture that a hero keeps in all classes. */
export const OWN_PICTURE = '$9999_common';

export const HeroLooks = {
  nickname(): string {
    return this._nickname;
  },
  setNickname(nickname: string): void {
    this._nickname = nickname;
  },
  profile(): string {
    return this._profile;
  },
  setProfile(profile: string): void {
    this._profile = profile;
  },

  characterName(): string {
    return this._characterName;
  },
  characterIndex(): number {
    return this._characterIndex;
  },
  faceName(): string {
    return this._faceName;
  },
  faceIndex(): number {
    return this._faceIndex;
  },
  setCharacterImage(characterName: string, characterIndex: number): void {
    this._characterName = characterName;
    this._characterIndex = characterIndex;
  },
  setFaceImage(faceName: string | number, faceIndex: number): void {
    this._faceName = String(faceName);
    this._faceIndex = faceIndex;
  },
  setBattlerImage(battlerName: string): void {
    this._battlerName = battlerName;
  },
  /** Address of the portrait. */
  FaceName(): string {
    return loadFace(this._faceName || this.actor().faceName);
  },
  /** Address of the portrait with head and shoulders. */
  BustName(): string {
    return loadBust(this._faceName || this.actor().faceName);
  },

  /** Sets the pictures: those of a story, else of his skin, else of his class, else his own. */
  initImages(): void {
    const row = this.actor();
    const command = services.Command;
    const skin = Functions.getConfigValue('skinkaiqi') ? this.wornSkin() : undefined;
    const override: string = command?.getBattlerImage(this._actorId) || skin?.character || '';
    const pictureOf = (field: 'characterName' | 'battlerName') =>
      override || (row[field] !== OWN_PICTURE && this.currentClass()?.[field]) || row[field];
    this.setCharacterImage(pictureOf('characterName'), row.characterIndex);
    this.setFaceImage(command?.getHeadImage(this._actorId) || skin?.face || row.faceName, row.faceIndex);
    this.setBattlerImage(pictureOf('battlerName'));
  },
} satisfies ThisType<Game_Actor>;
