/** The line-up that a story sets for a single battle. The map's scripts place the heroes. */
import { services } from '../../services';
import { DataController } from '../../state/DataController';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { Game_Map } from './Game_Map';

export type Formation = readonly (readonly number[])[];

export const emptyFormation = (): number[][] => [
  [0, 0, 0],
  [0, 0, 0],
  [0, 0, 0],
];

export const MapFormation = {
  resetFormation(): void {
    this.tempFormation = emptyFormation();
    this.originalFormation = null;
    this._istempFormation = false;
    this.__tempBattleEnd = false;
  },

  getIsTempFormation(): boolean {
    return this._istempFormation;
  },
  setIsTempFormation(flag: boolean): void {
    this._istempFormation = flag;
  },
  getIsTempBattleEnd(): boolean {
    return this.__tempBattleEnd;
  },
  setIsTempBattleEnd(flag: boolean): void {
    this.__tempBattleEnd = flag;
  },
  addTempActorNotUseEnemyEquip(actorId: number): void {
    if (!this._tempActorNotUseEnemyEquip.includes(actorId)) this._tempActorNotUseEnemyEquip.push(actorId);
  },
  /** Stores the line-up chosen by the player. Null stands for his current line-up, which he may still change. */
  saveOriginalFormation(): void {
    if (!this._istempFormation) this.originalFormation = services.BattleManager.chosenFormation();
  },

  recoverFormation(): void {
    if (!this._istempFormation) return;
    services.BattleManager.setHeroFormation(this.originalFormation);
    this.tempFormation = emptyFormation();
    ObjectManager.$gameParty.clearTempActors();
  },
  /** Restores the player's line-up. Called when the story's battle is over or has been cancelled. */
  endTempFormation(): void {
    this.recoverFormation();
    this._istempFormation = this.__tempBattleEnd = false;
  },

  /** Places a hero for the next battle. A hero of the party keeps his own level unless `level` is given. */
  setGernelPos(actorId: number, x: number, y: number, level?: number): void {
    const party = ObjectManager.$gameParty;
    this.saveOriginalFormation();
    this._istempFormation = true;
    this.tempFormation[x]![y] = actorId;
    const member = party.containActor(actorId) ? party.actorByID(actorId) : null;
    const hero = member ?? DataController.getActor(actorId);
    if (member) {
      const { _level, _equips } = member;
      party.addBackUpActorLevel(actorId, _level);
      if (level) {
        member.setLevel(level);
        member.recoverAll();
      }
      if (!this._tempActorNotUseEnemyEquip.includes(actorId)) member.initEnemyEquips();
      party.addChangedHero(member, { _level, _equips });
    } else if (hero) {
      hero.setLevel(level || services.BattleManager.getTempLevel() || GameDataManager.mapLevel(this._mapId));
      hero.initEnemyEquips();
      hero.recoverAll();
    }
    if (hero) party.addTempActors(actorId, hero);
    services.BattleManager.setHeroFormation(this.tempFormation);
    party.setBattleMembers();
  },
} satisfies ThisType<Game_Map>;
