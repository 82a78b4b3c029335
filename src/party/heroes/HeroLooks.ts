/** Who a hero is, and how it looks: names, and the pictures of its own, its class and the story. */
import { service } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { ActorRow } from '../../state/rows';
import { loadFace } from '../../state/store/pictures';
import { Game_Battler } from '../battlers/Game_Battler';
import type { Game_Troop } from '../enemies/Game_Troop';
import type { Game_Party } from '../player/Game_Party';

/** Heroes with this picture keep it in every class. */
export const OWN_PICTURE = '$9999_common';

export abstract class HeroLooks extends Game_Battler {
  _name = '';
  _nickname = '';
  _profile = '';
  _characterName = '';
  _characterIndex = 0;
  _faceName = '';
  _faceIndex = 0;
  _battlerName = '';

  override isActor(): boolean {
    return true;
  }
  override actorId(): number {
    return this._actorId;
  }
  override actor(): ActorRow {
    return GameDataManager.getActorsData(this._actorId)!;
  }
  override friendsUnit(): Game_Party {
    return ObjectManager.$gameParty;
  }
  override opponentsUnit(): Game_Troop {
    return ObjectManager.$gameTroop;
  }
  /** Its place in the party, -1 for a hero of somebody else. */
  override index(): number {
    return this.friendsUnit().placeOf(this);
  }

  override get name(): string {
    return this._name;
  }
  override set name(name: string) {
    this._name = name;
  }
  nickname(): string {
    return this._nickname;
  }
  setNickname(nickname: string): void {
    this._nickname = nickname;
  }
  profile(): string {
    return this._profile;
  }
  setProfile(profile: string): void {
    this._profile = profile;
  }

  characterName(): string {
    return this._characterName;
  }
  characterIndex(): number {
    return this._characterIndex;
  }
  faceName(): string {
    return this._faceName;
  }
  faceIndex(): number {
    return this._faceIndex;
  }
  override battlerImgName(): string {
    return this._battlerName;
  }
  setCharacterImage(characterName: string, characterIndex: number): void {
    this._characterName = characterName;
    this._characterIndex = characterIndex;
  }
  setFaceImage(faceName: string | number, faceIndex: number): void {
    this._faceName = String(faceName);
    this._faceIndex = faceIndex;
  }
  setBattlerImage(battlerName: string): void {
    this._battlerName = battlerName;
  }
  /** Address of the face. */
  FaceName(): string {
    return loadFace(this._faceName || this.actor().faceName);
  }

  /** A story may give a hero other pictures; else its class does, where it has some. */
  initImages(): void {
    const row = this.actor();
    const command = service('Command');
    const worn: string = command?.getBattlerImage(this._actorId) || '';
    const pictureOf = (field: 'characterName' | 'battlerName') =>
      worn || (row[field] !== OWN_PICTURE && this.currentClass()?.[field]) || row[field];
    this.setCharacterImage(pictureOf('characterName'), row.characterIndex);
    this.setFaceImage(command?.getHeadImage(this._actorId) || row.faceName, row.faceIndex);
    this.setBattlerImage(pictureOf('battlerName'));
  }
}
