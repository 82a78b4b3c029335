/** Conditions for casting a skill: mana, weather, the hour, formations, and skills that work only once. */
import { services } from '../../services';
import { Const } from '../Const';
import { campOf, isEnemy } from '../camps';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { effectCase } from './effectIds';
import type { SkillAttr } from './SkillAttr';

const { AIR_TYPE_SUN, AIR_TYPE_CLOUDY, AIR_TYPE_RAIN, AIR_TYPE_BIG_RAIN, AIR_TYPE_SNOW, AIR_TYPE_ECLIPSE } = Const;
const DULL = [AIR_TYPE_CLOUDY, AIR_TYPE_ECLIPSE];
const FALLING = [AIR_TYPE_RAIN, AIR_TYPE_BIG_RAIN, AIR_TYPE_SNOW];

/** Kinds of weather in which a condition fails. `summons` asks for the gift of summoning. */
const BY_WEATHER: Readonly<Record<number, { summons?: true; fails: readonly number[] }>> = {
  2: { summons: true, fails: [...DULL, AIR_TYPE_SUN] },
  3: { summons: true, fails: [...DULL, ...FALLING] },
  4: { summons: true, fails: [AIR_TYPE_SUN, ...FALLING] },
  5: { summons: true, fails: [] },
  6: { fails: FALLING },
  7: { fails: [...DULL, AIR_TYPE_SUN] },
  8: { fails: DULL },
  9: { fails: [AIR_TYPE_SUN] },
};

const PAID_IN_MONEY = 10;
const NO_FORMATION = 12;
const FIRST_FORMATION = 13;
const LAST_FORMATION = 29;
const AUTOMATIC_ONLY = 31;

/** Skills that cost health need more than this amount of it. */
const HEALTH_PRICE = 24;
const NIGHT = 2;

const BRINGS_SOMEBODY = 42;
const REVIVES_SOMEBODY = 89;
const CHANGES_JOB = 41;
const AIMED_AT_TILES = 3;
/** Variable of the campaign that forbids the skills with some effects. */
const BAN = 5009;

/** Conditions that depend neither on weather nor on formations. */
const OTHERS: Readonly<Record<number, (skill: SkillAttr, unit: HistoryActor) => boolean>> = {
  1: (_, unit) => unit.GetCurMp() > unit.GetBaseMp() || unit.GetCurHp() > HEALTH_PRICE,
  11: ({ skill_id }, unit) => unit.used_skill_ids[skill_id] !== 1,
  [NO_FORMATION]: () => SRPGApp.history.cur_array === -1,
  30: ({ skill_id }, unit) => SRPGApp.history.GetSkillNeedConsume(unit, skill_id + 1) !== 0,
  32: () => !isNight(false) && !isEclipse(),
  33: () => isNight(false) || isEclipse(),
  34: () => isEclipse(),
  35: () => isNight(true) && !isEclipse(),
  36: () => !isEclipse(),
  37({ skill_id }, unit) {
    return campOf(unit, false).every(({ used_skill_ids }) => used_skill_ids[skill_id] !== 1);
  },
};

const isEclipse = () => SRPGApp.history.cur_air === AIR_TYPE_ECLIPSE;
/** Tells whether it is night. On battlefields without hours it returns the given answer. */
function isNight(withoutHours: boolean): boolean {
  const hour = SRPGApp.trData.timeelem[SRPGApp.history.cur_time];
  return hour ? hour.type >= NIGHT : withoutHours;
}

function meetsCondition(skill: SkillAttr, unit: HistoryActor): boolean {
  const { history } = SRPGApp;
  const { skill_limit: condition } = skill;
  const cost = skill.costFor(unit);
  if (condition === PAID_IN_MONEY) return isEnemy(unit) || history.GetMoney() >= cost;
  if (unit.GetCurMp() < cost) return false;
  const weather = BY_WEATHER[condition];
  if (weather) {
    const worksNow = !!unit.good_magic_no_air || !weather.fails.includes(history.cur_air);
    return worksNow && (!weather.summons || !!unit.good_call_myth);
  }
  if (condition >= FIRST_FORMATION && condition <= LAST_FORMATION)
    return history.cur_array === condition - FIRST_FORMATION;
  return OTHERS[condition]?.(skill, unit) ?? true;
}

/** Tells whether the unit that a skill brings or revives is in the right state for it. */
function findsItsActor({ seid, hurt_num }: SkillAttr): boolean {
  const kind = effectCase(seid);
  if (kind !== BRINGS_SOMEBODY && kind !== REVIVES_SOMEBODY) return true;
  const wanted = SRPGApp.history.FindActor(hurt_num - 1);
  if (kind === REVIVES_SOMEBODY) return wanted?.GetCurHp() === 0;
  return SRPGApp.modConst.BRAVOK_AI ? !wanted || wanted.hide === 1 : !!wanted;
}

export function canCast(skill: SkillAttr, unit: HistoryActor): boolean {
  if (skill.skill_limit === AUTOMATIC_ONLY) return false;
  if (!meetsCondition(skill, unit) || !findsItsActor(skill)) return false;
  const automatic = services.BattleControler?.tuoGuan;
  if (automatic && (skill.skill_object === AIMED_AT_TILES || effectCase(skill.seid) === CHANGES_JOB)) return false;
  return SRPGApp.history.var2[BAN] !== 1 || !skill.LimitUseSkill();
}
