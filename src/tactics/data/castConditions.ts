/** Conditions for casting a skill: mana, weather, time of day, formations, and skills that can be cast only once. */
import { services } from '../../services';
import { Const } from '../Const';
import { alliesOf, isEnemy } from '../camps';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { effectCase } from './effectIds';
import { ruleVariables } from './ruleVariables';
import type { SkillAttr } from './SkillAttr';
import { SkillCondition, SkillEffect, SkillTarget } from './skillCodes';

const { AIR_TYPE_SUN, AIR_TYPE_CLOUDY, AIR_TYPE_RAIN, AIR_TYPE_BIG_RAIN, AIR_TYPE_SNOW, AIR_TYPE_ECLIPSE } = Const;
const DULL = [AIR_TYPE_CLOUDY, AIR_TYPE_ECLIPSE];
const FALLING = [AIR_TYPE_RAIN, AIR_TYPE_BIG_RAIN, AIR_TYPE_SNOW];

/** Weather in which a condition is not met. With `summons`, the unit also needs the ability to summon. */
const BY_WEATHER: Readonly<Record<number, { summons?: true; fails: readonly number[] }>> = {
  [SkillCondition.SUMMONED_IN_WET]: { summons: true, fails: [...DULL, AIR_TYPE_SUN] },
  [SkillCondition.SUMMONED_IN_SUN]: { summons: true, fails: [...DULL, ...FALLING] },
  [SkillCondition.SUMMONED_IN_CLOUDS]: { summons: true, fails: [AIR_TYPE_SUN, ...FALLING] },
  [SkillCondition.SUMMONED]: { summons: true, fails: [] },
  [SkillCondition.DRY]: { fails: FALLING },
  [SkillCondition.WET]: { fails: [...DULL, AIR_TYPE_SUN] },
  [SkillCondition.NOT_DULL]: { fails: DULL },
  [SkillCondition.NOT_SUNNY]: { fails: [AIR_TYPE_SUN] },
};

/** Skills that cost health require more health than this. */
const HEALTH_PRICE = 24;
const NIGHT = 2;

/** Conditions that don't depend on weather or formations. */
const OTHERS: Readonly<Record<number, (skill: SkillAttr, unit: HistoryActor) => boolean>> = {
  [SkillCondition.HEALTH]: (_, unit) => unit.GetCurMp() > unit.GetBaseMp() || unit.GetCurHp() > HEALTH_PRICE,
  [SkillCondition.ONCE]: ({ skill_id }, unit) => unit.used_skill_ids[skill_id] !== 1,
  [SkillCondition.NO_FORMATION]: () => SRPGApp.history.cur_array === -1,
  [SkillCondition.PAID_IN_GOODS]: ({ skill_id }, unit) => SRPGApp.history.GetSkillNeedConsume(unit, skill_id + 1) !== 0,
  [SkillCondition.DAY]: () => !isNight(false) && !isEclipse(),
  [SkillCondition.DARK]: () => isNight(false) || isEclipse(),
  [SkillCondition.ECLIPSE]: () => isEclipse(),
  [SkillCondition.NIGHT]: () => isNight(true) && !isEclipse(),
  [SkillCondition.NO_ECLIPSE]: () => !isEclipse(),
  [SkillCondition.ONCE_A_SIDE]({ skill_id }, unit) {
    return alliesOf(unit).every(({ used_skill_ids }) => used_skill_ids[skill_id] !== 1);
  },
};

const isEclipse = () => SRPGApp.history.cur_air === AIR_TYPE_ECLIPSE;
/** Tells whether it is night. On battlefields without a time of day it returns `withoutHours`. */
function isNight(withoutHours: boolean): boolean {
  const hour = SRPGApp.trData.timeelem[SRPGApp.history.cur_time];
  return hour ? hour.type >= NIGHT : withoutHours;
}

function meetsCondition(skill: SkillAttr, unit: HistoryActor): boolean {
  const { history } = SRPGApp;
  const { skill_limit: condition } = skill;
  const cost = skill.costFor(unit);
  if (condition === SkillCondition.PAID_IN_MONEY) return isEnemy(unit) || history.GetMoney() >= cost;
  if (unit.GetCurMp() < cost) return false;
  const weather = BY_WEATHER[condition];
  if (weather) {
    const worksNow = !!unit.good_magic_no_air || !weather.fails.includes(history.cur_air);
    return worksNow && (!weather.summons || !!unit.good_call_myth);
  }
  if (condition >= SkillCondition.FIRST_FORMATION && condition <= SkillCondition.LAST_FORMATION)
    return history.cur_array === condition - SkillCondition.FIRST_FORMATION;
  return OTHERS[condition]?.(skill, unit) ?? true;
}

/** Tells whether the unit that a skill summons or revives is in the required state. */
function findsItsActor({ seid, hurt_num }: SkillAttr): boolean {
  const kind = effectCase(seid);
  if (kind !== SkillEffect.BRINGS && kind !== SkillEffect.REVIVES) return true;
  const unit = SRPGApp.history.FindActor(hurt_num - 1);
  if (kind === SkillEffect.REVIVES) return unit?.GetCurHp() === 0;
  return SRPGApp.modConst.BRAVOK_AI ? !unit || unit.hide === 1 : !!unit;
}

export function canCast(skill: SkillAttr, unit: HistoryActor): boolean {
  if (skill.skill_limit === SkillCondition.AUTOMATIC) return false;
  if (!meetsCondition(skill, unit) || !findsItsActor(skill)) return false;
  const automatic = services.BattleControler?.tuoGuan;
  if (automatic && (skill.skill_object === SkillTarget.TILES || effectCase(skill.seid) === SkillEffect.CHANGES_JOB))
    return false;
  return SRPGApp.history.var2[ruleVariables.forbidsSkills] !== 1 || !skill.LimitUseSkill();
}
