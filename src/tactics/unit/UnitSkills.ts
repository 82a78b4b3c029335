/** Skills that a unit uses automatically, effects that change skills, and the end of control by another side. */
import { Magic } from '../../state/magic';
import { Const } from '../Const';
import { EffectType } from '../data/effectIds';
import type { SkillAttr } from '../data/SkillAttr';
import { SkillCondition } from '../data/skillCodes';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from './HistoryActor';

/** Stores an effect in the first free entry. The lists have a fixed length; if a list is full, the effect is lost. */
function putInFreePlace(list: number[], seid: number): void {
  const free = list.indexOf(0);
  if (free >= 0) list[free] = seid;
}

const valuesOf = (seid: number): readonly number[] => (seid && SRPGApp.trData.Init_seid[seid]?.special_effe) || [];

/** Total for a type of magic. The effects contain pairs of a type and an amount. */
function amountFor(list: readonly number[], magicType: number): number {
  let sum = 0;
  for (const seid of list) {
    const values = valuesOf(seid);
    for (let index = 0; index + 1 < values.length; index += 2)
      if (values[index] === Magic.ANY || values[index] === magicType) sum += values[index + 1]!;
  }
  return sum;
}

function comeBackTo(side: HistoryActor[], unit: HistoryActor): void {
  const { battleOwn } = SRPGApp.history;
  const index = battleOwn.findIndex(({ actor_id }) => actor_id === unit.actor_id);
  if (index >= 0) side.push(...battleOwn.splice(index, 1));
}

export const UnitSkills = {
  /** Index of the class to which the unit's job belongs. */
  GetActorOccuType(): number {
    const classes = SRPGApp.trData.occu_types;
    const classIndex = classes.findIndex(
      ({ occupation_start: first, cval }) => this.occupation_id >= first && this.occupation_id < first + cval,
    );
    return Math.max(classIndex, 0);
  },
  GetExtraSkill(seid: number): void {
    const type = SRPGApp.trData.Init_seid[seid]?.type;
    if (type === EffectType.LENDS_SKILLS) putInFreePlace(this.skill_extra, seid);
    if (type === EffectType.SUMMONS) putInFreePlace(this.skill_call_god, seid);
  },
  AddSkillMustDefence(seid: number): void {
    putInFreePlace(this.skill_must_defence, seid);
  },
  AddSkillAssistHit(seid: number): void {
    putInFreePlace(this.skill_assist_hit, seid);
  },
  AddSkillAssistDefence(seid: number): void {
    putInFreePlace(this.skill_assist_defence, seid);
  },
  AddSkillReinforce(seid: number): void {
    putInFreePlace(this.skill_reinforce, seid);
  },
  AddSkillWeaken(seid: number): void {
    putInFreePlace(this.skill_weaken, seid);
  },

  /** Index of the next skill that the unit casts automatically in danger, or 0. */
  TrySkillAuto(): number {
    const skillIndexes = this.skill_extra.flatMap((seid) => valuesOf(seid).map((skillId) => skillId - 1));
    const isReady = (index: number) =>
      SRPGApp.trData.skills[index]?.skill_limit === SkillCondition.AUTOMATIC && !this.used_skill_ids[index];
    return skillIndexes.find(isReady) ?? 0;
  },
  /** Tells whether a skill can't affect the unit. */
  SkillMustDefenceCanDefence({ magic_type, skill_id }: SkillAttr): boolean {
    const stops = (value: number) => value === Magic.ANY || value === magic_type || value === skill_id + 1;
    return this.skill_must_defence.some((seid) => valuesOf(seid).some(stops));
  },
  getSkillAssistHitValue(magic_type: number): number {
    return amountFor(this.skill_assist_hit, magic_type);
  },
  getSkillAssistDefenceValue(magic_type: number): number {
    return amountFor(this.skill_assist_defence, magic_type);
  },
  getSkillReinforce(magic_type: number): number {
    return amountFor(this.skill_reinforce, magic_type);
  },
  getSkillWeaken(magic_type: number): number {
    return amountFor(this.skill_weaken, magic_type);
  },

  // Returns the unit to its own side if another side has controlled it.
  delete_controlled_by_enemy(): void {
    comeBackTo(SRPGApp.history.battleEnemy, this);
    this.controlled_by_enemy = this.controlled_by_enemy_round = 0;
    this.relation = Const.ACTOR_RELATION_ENEMY;
  },
  delete_controlled_by_friend(): void {
    comeBackTo(SRPGApp.history.battleFriend, this);
    this.controlled_by_friend = this.controlled_by_friend_round = 0;
    this.relation = Const.ACTOR_RELATION_FRIEND;
  },
} satisfies ThisType<HistoryActor>;
