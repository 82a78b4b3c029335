/** All heroes by id, as reported by the server. The party knows which of them the player owns. */
import { exposeAll } from '../../engine/expr';
import { host } from '../../engine/host/host';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { HeroRecord } from '../../state/rows';
import { Game_Actor } from './Game_Actor';
import { resetRedPoint } from './redPoint';

const FIRST_CLASS = 1;

const isKnown = ({ actorID }: { actorID: number }) => !!GameDataManager.getActorsData(actorID);

/** Current time as "2024-05-01 08:09:10" in UTC. */
const timeText = () => new Date(host.now()).toISOString().slice(0, 19).replace('T', ' ');

/** Reports a new level to the sales channel and to the analytics. */
function reportLevel(hero: Game_Actor, { actorID, lv }: HeroRecord): void {
  if (lv <= hero._level) return;
  const { TADataManager, WebviewBind } = services;
  if (actorID === LEADER) {
    WebviewBind.setAccountLevel(String(GameDataManager.$playerInfo?.uid), String(lv));
    TADataManager.trackDeal('lord_level_up', { level: lv, lvUpTime: timeText() });
  }
  TADataManager.trackDeal('hero_level_up', { roleID: actorID, roleName: hero.name, roleLevel: lv });
}

function setLife(hero: Game_Actor, { hp, mp, isHealthy }: HeroRecord): void {
  hero.setHp(Math.max(hp, 1));
  hero.setMp(Math.max(mp, 1));
  if (!isHealthy) return;
  hero.gainHp(hero.mhp);
  hero.gainMp(hero.mmp);
}

/** Applies all data of a record to a hero, except for skins. */
function takeRecord(hero: Game_Actor, record: HeroRecord): void {
  hero.setLevel(record.lv);
  hero.resetEXP(record.exp);
  hero.resetPluseAttribute(record.plusAttribute);
  hero.resetPluseAttributeStandard(record.plusAttributeStandard);
  hero.resetEquips(record.equips);
  hero.initSkills();
  hero.setQuality(record.qualityLV);
  hero.setGradeLv(record.gradeLV);
  if (record.plusAttributeGrade) hero.resetPluseAttributeGrade(record.plusAttributeGrade);
  if (record.fruitObj) hero.resetFruitObj(record.fruitObj);
  if (record.resetClassTimes) hero.setResetTimes(record.resetClassTimes);
  setLife(hero, record);
  hero.setEscrowSkillId(record.escrowSkillId || 0);
  if (record.isHealthy) hero.setHealthy(true);
}

export class Game_Actors {
  /** The heroes by id. Other code reads this list directly. */
  _data: (Game_Actor | undefined)[] = [];

  resetActors(records: readonly HeroRecord[]): void {
    this._data = [];
    this.addActors(records);
    // Heroes strengthen each other, so their maximum health is correct only when all of them exist.
    ObjectManager.$gameParty.setBattleMembers();
    for (const record of records.filter(isKnown)) setLife(this._data[record.actorID]!, record);
  }

  /** Adds heroes. Existing ones stay unchanged. */
  addActors(records: readonly HeroRecord[]): void {
    for (const record of records.filter(isKnown)) {
      if (!this._data[record.actorID]) this._data[record.actorID] = this.createHero(record);
      this.mirrorActor(record.actorID);
    }
  }

  /**
   * Adds heroes who join the player. A list on the screen may already have created them from the tables alone; those
   * objects are replaced.
   */
  joinActors(records: readonly HeroRecord[]): void {
    for (const { actorID } of records) if (!ObjectManager.$gameParty.containActor(actorID)) this.delActors(actorID);
    this.addActors(records);
  }

  private createHero(record: HeroRecord): Game_Actor {
    const classId = record.classID || FIRST_CLASS;
    const hero = new Game_Actor(record.actorID, classId);
    hero.setGrailData(record.grailAddAttr);
    hero.changeClass(classId, true);
    hero.setActorSkin(record.actorSkin);
    hero.setDressSkin(record.dressedSkin);
    hero.setDressSkinType(record.dressedSkinType);
    takeRecord(hero, record);
    hero.initImages();
    if (record.isFarmer) hero.setFarmer(record.isFarmer);
    return hero;
  }

  /** Applies new records. Skins are left out, since their page keeps them up to date. */
  refreshActors(records: readonly HeroRecord[]): void {
    const hasNewLevel = records.some(({ actorID, lv }) => lv > (this._data[actorID]?._level ?? lv));
    for (const record of records.filter(isKnown)) {
      const hero = this._data[record.actorID];
      if (hero) {
        hero.setGrailData(record.grailAddAttr);
        hero.changeClass(record.classID || hero.getClassId(), true);
        reportLevel(hero, record);
        takeRecord(hero, record);
        hero.setFarmer(record.isFarmer);
        resetRedPoint(record.actorID);
        hero.initImages();
      }
      this.mirrorActor(record.actorID);
    }
    if (hasNewLevel) services.PlayerInfoController?.getInstance().setRefreshCe();
  }

  /** Passes a hero to tactics mode, which uses the same heroes. Must be called after any direct change of a hero. */
  mirrorActor(actorId: number): void {
    if (GameDataManager.getIsSRPG()) services.SRPGApp.history?.followHero(actorId);
  }

  refreshActorsSkill(records: readonly Pick<HeroRecord, 'actorID' | 'escrowSkillId'>[]): void {
    for (const record of records) {
      const hero = this._data[record.actorID];
      hero?.setEscrowSkillId(record.escrowSkillId || 0);
      this.mirrorActor(record.actorID);
    }
  }

  /** Returns a hero, who is created at the first call. The id must exist in the heroes' table. */
  actor(actorId: number, classId = 0): Game_Actor {
    this._data[actorId] ??= new Game_Actor(actorId, classId);
    return this._data[actorId];
  }
  delActors(actorId: number): void {
    this._data[actorId] = undefined;
  }

  getActorLevel(actorId: number): number {
    return this.actor(actorId)._level;
  }
  getLeaderLevel(): number {
    return this.getActorLevel(LEADER);
  }
  getActorMaxLevel(): number {
    return this._data.reduce((highest, hero) => Math.max(highest, hero?.level ?? 0), 0);
  }

  setActorQuality(actorId: number, quality: number, gradeLevel?: number): void {
    const hero = this.actor(actorId);
    hero.setQuality(quality);
    hero.setGradeLv(gradeLevel);
    if (GameDataManager.getIsSRPG()) services.SRPGApp.history?.updateActorQuality(actorId, quality, gradeLevel);
  }
}

exposeAll(Game_Actors);

declare module '../../services' {
  interface Services {
    Game_Actors: typeof Game_Actors;
  }
}
services.Game_Actors = Game_Actors;
