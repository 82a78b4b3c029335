/** The hero that an enemy portrays: one of the tables, or one of another player with its record. */
import { GameDataManager } from '../../state/GameDataManager';
import type { BondRecord, EnemySide, Trait } from '../../state/rows';
import { effectsOf } from '../battlers/BattlerBonds';
import type { Game_Enemy } from './Game_Enemy';

const pieces = (seid: unknown) =>
  String(seid ?? '')
    .split('&')
    .filter(Boolean);

export const EnemyHero = {
  /** Takes the traits of the portrayed hero. */
  setTraits(): void {
    const hero = GameDataManager.getActorsData(this.enemy().actorid);
    const own = this.ownRecord();
    if (hero?.seid) own.traits = effectsOf(hero.seid).flatMap(({ traits }) => traits);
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
    // Better fruit, broken qualities and the magic weapon strengthen a hero against others, too.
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

  /** Takes those of the player's open bonds that belong to this hero. */
  setSeidFromServer(actorId: number, bonds: readonly BondRecord[]): void {
    const own = pieces(GameDataManager.getActorsData(actorId)?.seid);
    const opened = bonds.filter(({ seid }) => pieces(seid).every((id) => own.includes(id)));
    this.setServerSeid(opened.filter((bond, index) => opened.findIndex(({ seid }) => seid == bond.seid) === index));
  },
  setServerSeid(bonds: readonly BondRecord[]): void {
    this.addTraits(bonds.flatMap(({ seid }) => effectsOf(String(seid))).flatMap(({ traits }) => traits));
  },
  addTraits(traits: readonly Trait[]): void {
    if (traits.length) this.ownRecord().traits.push(...traits);
  },

  // ---------------------------------------------------------------- its player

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
