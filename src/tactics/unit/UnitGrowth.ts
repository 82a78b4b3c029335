/** Abilities by level, quality and job, and promotions. */
import { GameDataManager } from '../../state/GameDataManager';
import { STATISTICS } from '../../state/statistics';
import { Const } from '../Const';
import type { OccupationAttr, OccupationType } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import { UNIT_LEVELS } from '../settings/ModConst';
import { OWN_PICTURES } from './codes';
import type { HistoryActor } from './HistoryActor';

const {
  ACTOR_ABILITY_POWER: POWER,
  ACTOR_ABILITY_INTELLEGENCE: SPIRIT,
  ACTOR_ABILITY_DEFENCE: DEFENCE,
  ACTOR_ABILITY_EXPLOSION: BURST,
  ACTOR_ABILITY_FORTUNE: MORALE,
  ACTOR_ABILITY_HPUP: HEALTH,
  ACTOR_ABILITY_MPUP: MANA,
} = Const;

/** For each ability, the name of the job's value that is added with every level. */
const GROWTH: Readonly<Record<number, keyof OccupationAttr & `base_${string}`>> = {
  [POWER]: 'base_power',
  [SPIRIT]: 'base_intellegence',
  [DEFENCE]: 'base_defence',
  [BURST]: 'base_explosion',
  [MORALE]: 'base_fortune',
  [HEALTH]: 'base_hp',
  [MANA]: 'base_mp',
};

/** An ability calculated only from the tables, not rounded. */
const abilityFromTables = (unit: HistoryActor, ability: number, level: number, extra: number) =>
  unit.GetAllBaseAbility(ability) + unit.getGrownValue(ability) * (level - 1) + extra;

function setAbilities(unit: HistoryActor, level: number): void {
  unit.SetCurpower(abilityFromTables(unit, POWER, level, unit.GetExtraPower()));
  unit.SetCurDefence(abilityFromTables(unit, DEFENCE, level, unit.GetExtraDefence()));
  unit.SetCurIntellegence(abilityFromTables(unit, SPIRIT, level, unit.GetExtraIntellegence()));
  unit.SetCurExplosion(abilityFromTables(unit, BURST, level, unit.GetExtraExplosion()));
  unit.SetCurFortune(abilityFromTables(unit, MORALE, level, unit.GetExtraFortune()));
}

/**
 * Health or mana for a level. The calculation starts with the value in the hero's row, not with the unit's current
 * value.
 */
function maximumAtLevel(unit: HistoryActor, ability: typeof HEALTH | typeof MANA, level: number): number {
  const row = SRPGApp.trData.actors[unit.actor_id]!;
  return (ability === HEALTH ? row.hp : row.mp) + unit.getGrownValue(ability) * (level - 1);
}

export const UnitGrowth = {
  /** Base value of an ability, including half of the hero's bonus. */
  GetAllBaseAbility(iType: number): number {
    const half = (name: (typeof STATISTICS)[number]) => this.plusAttribute[STATISTICS.indexOf(name)]! / 2;
    if (iType === POWER) return this.GetBasePower() + half('atk');
    if (iType === DEFENCE) return this.GetBaseDefence() + half('def');
    if (iType === SPIRIT) return this.GetBaseIntellegence() + half('ints');
    if (iType === BURST) return this.GetBaseExplosion() + half('burst');
    return iType === MORALE ? this.GetBaseFortune() + half('fortune') : 0;
  },
  /** Points added by each level. The grade increases them for all abilities except mana. */
  getGrownValue(iAttrType: number): number {
    const field = GROWTH[iAttrType];
    const growth = field ? SRPGApp.trData.occupations[this.occupation_id]![field] : 0;
    return iAttrType === MANA ? growth : growth + this.getPinjieGrowth();
  },
  getPinjieGrowth(): number {
    const isOwn = (row: { quality: number; order: number } | null) =>
      row?.quality === this.myQuality && row.order === this.myGrandLv;
    return GameDataManager.$pinjie?.find(isOwn)?.growthUP ?? 0;
  },

  /** Sets the abilities for the unit's level. Totals from the server take precedence. */
  InitAbility(reSetHpMp = true): void {
    const level = this.GetActorLv();
    if (this.Rm_power) {
      this.SetCurpower(this.Rm_power);
      this.SetCurDefence(this.Rm_defence);
      this.SetCurIntellegence(this.Rm_intellegence);
      this.SetCurExplosion(this.Rm_explosion);
      this.SetCurFortune(this.Rm_fortune);
    } else setAbilities(this, level);
    this.SetBaseHp(this.Rm_Hp || maximumAtLevel(this, HEALTH, level));
    this.SetBaseMp(this.Rm_Mp || maximumAtLevel(this, MANA, level));
    if (reSetHpMp) this.setHpMp();
  },
  /** Sets the abilities for another level, using only the tables. */
  InitBasicAbility(old_level: number): void {
    const level = Math.max(old_level, 1);
    this.SetBaseSpeed(SRPGApp.trData.occupations[this.occupation_id]!.base_speed);
    setAbilities(this, level);
    this.SetBaseHp(maximumAtLevel(this, HEALTH, level));
    this.SetBaseMp(maximumAtLevel(this, MANA, level));
    this.setHpMp();
  },
  InitFiveBaseAbility(): void {
    setAbilities(this, this.GetActorLv());
  },

  UpdateSkills(): void {
    const { skills, occupation_skill_info } = SRPGApp.trData;
    this.skill_level.fill(0);
    occupation_skill_info[this.occupation_id]!.forEach((level, index) => {
      const isBarred = this.relation === Const.ACTOR_RELATION_ENEMY && skills[index]?.enemy_strict;
      if (level > 0 && level <= this.GetActorLv() && !isBarred) this.skill_level[index] = 1;
    });
  },
  /**
   * Teaches the unit the next skill of its job. Returns the index of the skill, or -1 if the unit already knows all.
   */
  UpdateOneSkill(addLevel = 0): number {
    const maxLevel = this.GetActorLv() + addLevel;
    const levels = SRPGApp.trData.occupation_skill_info[this.occupation_id]!;
    const skillIndex = levels.findIndex((level, index) => level > 0 && level <= maxLevel && !this.skill_level[index]);
    if (skillIndex >= 0) this.skill_level[skillIndex] = 1;
    return skillIndex;
  },

  /** Raises the level. This uses up experience if there is enough. */
  levelUp(grade = 1): void {
    const level = this.GetActorLv();
    if (level === SRPGApp.history.GetMaxActorLevel()) {
      this.exp = 0;
      return;
    }
    const price = SRPGApp.modConst.getLevelExp(UNIT_LEVELS, level);
    if (this.exp >= price) this.exp -= price;
    this.SetActorLv(level + grade);
    this.InitAbility(false);
  },
  /** Changes the unit's job permanently. It is not reset at the end of the battle. */
  takeJob(job: number): void {
    this.occupation_id = job;
    this.history_occupation_id = this.GetActorInitialJob();
    this.addOccID = 0;
  },
  /** Sets the pictures of a job, unless the unit has its own pictures or some obtained by using goods. */
  dressForJob(job: number): void {
    if (this.history_image_fight_id < OWN_PICTURES && this.consume_image_fight_id <= 0)
      this.history_image_fight_id = SRPGApp.trData.occupation_image_id[job]!;
  },
  occuUp(): void {
    this.occupation_id += 1;
    this.dressForJob(this.occupation_id);
    SRPGApp.history.LoadBattleActorImage(this.actor_id);
    this.UpdateSkills();
    this.UpdataGoodEffect();
  },
  /** Number of promotions that the unit's level allows. */
  GetActorJobGrade(): number {
    const rules = SRPGApp.modConst;
    const level = this.GetActorLv();
    if (rules.THIRD_TRANSFER_LEVEL_STRICT && level >= rules.THIRD_TRANSFER_LEVEL_STRICT) return 3;
    if (level >= rules.SECOND_TRANSFER_LEVEL_STRICT) return 2;
    return level >= rules.FIRST_TRANSFER_LEVEL_STRICT ? 1 : 0;
  },
  getOccupationType(): OccupationType {
    const { occupations } = SRPGApp.trData;
    return (occupations[this.occupation_id]!.mOccupationType ?? occupations[0]!.mOccupationType)!;
  },
} satisfies ThisType<HistoryActor>;
