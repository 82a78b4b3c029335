/**
 * A skill in the tactics mode. Two names are crossed with those of the row: `skill_type` is the row's `type`, and
 * `magic_type` is the row's `skill_type`.
 */
import type { SkillRow } from '../../state/rows';
import type { HistoryActor } from '../unit/HistoryActor';
import { canCast } from './castConditions';
import { effectCase } from './effectIds';
import { readCooldown, readList } from './lists';
import { SkillEffect } from './skillCodes';

/** Effects that a variable of the campaign can disable. */
const LIMITED: readonly number[] = [
  SkillEffect.BURST_DOWN,
  SkillEffect.MORALE_DOWN,
  SkillEffect.STRENGTH_DOWN,
  SkillEffect.DEFENCE_DOWN,
  SkillEffect.BURST_UP,
  SkillEffect.MORALE_UP,
  SkillEffect.STRENGTH_UP,
  SkillEffect.DEFENCE_UP,
  SkillEffect.STRENGTH_UP_2,
];

export class SkillAttr {
  /** Id of the row minus 1, so it starts at 0. */
  skill_id = 0;
  skill_name = '';
  /** Where the skill works: types 0 to 3 only on certain grounds. */
  skill_type = 0;
  /** The possible target, as in `SkillTarget`. */
  skill_object = 0;
  /** Indexes of the area in which the target must be, and of the area around the target that the skill affects. */
  use_region = 0;
  effect_region_type = 0;
  image_id = 0;
  mp_consume = 0;
  /** 1 if enemies never use it. */
  enemy_strict = 0;
  seid = 0;
  /** The kind of magic, as in `Magic`. */
  magic_type = 0;
  /** Strength in percent. Some effects keep another number here, such as that of the unit whom they bring. */
  hurt_num = 0;
  /** Below 0 if the skill never misses. */
  mark_num = 0;
  /** Chance of its effect in percent; below 0 for always. */
  seid_mark_num = 0;
  /** The condition for casting the skill, as in `SkillCondition`. */
  skill_limit = 0;
  /** Animations on the field: at each target, and before that at the first one. */
  skill_act = 0;
  skill_meff = 0;
  cooldown1 = 1;
  cooldown2 = 1;
  /** Animations on the target and on the caster. */
  effectAnimal = '';
  /** Sound at the target; 0 for none. */
  sound = 0;
  animal = '';
  /** Additional effects, if there are any. */
  ex_seid?: number[];
  ex_seid_num = 0;

  static from(row: SkillRow): SkillAttr {
    const skill = new SkillAttr();
    skill.skill_id = row.id - 1;
    skill.skill_name = row.name;
    skill.skill_type = row.type;
    skill.skill_object = row.object;
    skill.use_region = row.atkid - 1;
    skill.effect_region_type = row.mpid - 1;
    skill.image_id = row.imgid - 1;
    skill.mp_consume = row.mpCost;
    skill.enemy_strict = row.enemy_strict;
    skill.seid = readList(row.seid)[0] ?? 0;
    skill.magic_type = row.skill_type;
    skill.hurt_num = row.hurt_num;
    skill.mark_num = row.mark_num;
    skill.seid_mark_num = row.seid_mark_num;
    skill.skill_limit = row.skill_limit;
    skill.skill_act = row.skill_act - 1;
    skill.skill_meff = row.skill_meff;
    [skill.cooldown1, skill.cooldown2] = readCooldown(row.cooldown);
    skill.effectAnimal = row.effect;
    skill.sound = row.mp3;
    const further = readList(row.ex_seid);
    if (further.length) skill.ex_seid = further;
    skill.ex_seid_num = further.length;
    return skill;
  }
  /** Converts a skill that the player has selected. Its animations are taken from the row. */
  static ConvertMapSkillsDataToZQObject(row: SkillRow): SkillAttr {
    return Object.assign(SkillAttr.from(row), { skill_act: row.skill_act, animal: row.animal });
  }

  /** Mana that a unit needs for the skill. Some units pay only part of it. */
  costFor({ good_retrench_MP }: HistoryActor): number {
    return good_retrench_MP ? (this.mp_consume * good_retrench_MP) / 100 : this.mp_consume;
  }
  BeingAbleToCastSpells(unit: HistoryActor): boolean {
    return canCast(this, unit);
  }
  LimitUseSkill(): number {
    return LIMITED.includes(effectCase(this.seid)) ? 1 : 0;
  }
}
