/** The hero that an enemy represents: one from the tables, or one of another player with his data. */
import { GameDataManager } from '../../state/GameDataManager';
import type { BondRecord, EnemySide, Trait } from '../../state/rows';
import { effectsIn } from '../battlers/BattlerBonds';
import type { Game_Enemy } from './Game_Enemy';

const effectIds = (seid: unknown) =>
  String(seid ?? '')
    .split('&')
    .filter(Boolean);

export const EnemyHero = {
  /** Copies the traits of the hero. */
  setTraits(): void {
    const hero = GameDataManager.getActorsData(this.enemy().actorid);
    const row = this.ownRecord();
    if (hero?.seid) row.traits = effectsIn(hero.seid).flatMap(({ traits }) => traits);
  },

  setupEnemyUseServerData(data: EnemySide): void {
    const record = data.enemies.findLast(
      ({ actorID }) => GameDataManager.getActorsData(actorID)?.enemyId === this._actorId,
    );
    const hero = record && GameDataManager.getActorsData(record.actorID);
    if (!record || !hero) return;
    this.changeClass(record.classID || hero.classId, true);
    this.setLevel(record.lv);
    this.resetEXP(record.exp);
    this.resetPluseAttribute(record.plusAttribute);
    // Fruits, higher qualities and the magic weapon also count when other players fight against the hero.
    this.resetPluseAttributeStandard(record.plusAttributeStandard);
    if (record.plusAttributeGrade) this.resetPluseAttributeGrade(record.plusAttributeGrade);
    this.setGrailData(record.grailAddAttr);
    this.resetEquips(record.equips);
    this.initSkills();
    this.setQuality(record.qualityLV);
    this.setGradeLv(record.gradeLV);
    if (record.isHealthy) this.setHealthy(true);
    if (record.resetClassTimes) this.setResetTimes(record.resetClassTimes);
    this.setMapPosition(this.getInPosIndex(data.heroformation, data.heroformationtype, record.actorID));
    this.setHp(Math.max(record.hp, 1));
    this.setMp(Math.max(record.mp, 1));
    this.setEscrowSkillId(record.escrowSkillId || this.getDefaultEscrowSkillId());
    this.setGuanzhi(data.civilianPostId, data.militaryPostId);
  },

  /** Adds the traits of those bonds of the player that belong to this hero. */
  setSeidFromServer(actorId: number, bonds: readonly BondRecord[]): void {
    const heroEffects = effectIds(GameDataManager.getActorsData(actorId)?.seid);
    const heroBonds = bonds.filter(({ seid }) => effectIds(seid).every((id) => heroEffects.includes(id)));
    this.setServerSeid(
      heroBonds.filter((bond, index) => heroBonds.findIndex(({ seid }) => seid == bond.seid) === index),
    );
  },
  setServerSeid(bonds: readonly BondRecord[]): void {
    this.addTraits(bonds.flatMap(({ seid }) => effectsIn(String(seid))).flatMap(({ traits }) => traits));
  },
  addTraits(traits: readonly Trait[]): void {
    if (traits.length) this.ownRecord().traits.push(...traits);
  },

  // ---------------------------------------------------------------- the player behind it

  setGuanzhi(civilianPostId: number, militaryPostId: number): void {
    this._civilianPostId = civilianPostId;
    this._militaryPostId = militaryPostId;
  },
  getBossID(): number {
    return this.bossID;
  },
  setBossID(bossID: number): void {
    this.bossID = bossID;
  },
} satisfies ThisType<Game_Enemy>;
