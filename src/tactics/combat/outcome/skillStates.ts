/** Changes of abilities and ailments caused by skills, by the number of the skill's effect. */
import { Const } from '../../Const';
import { effectCase } from '../../data/effectIds';
import type { SkillAttr } from '../../data/SkillAttr';
import { DEADLY, SkillEffect } from '../../data/skillCodes';
import { SRPGApp } from '../../SRPGApp';
import { ClassKind } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { ActionSingleGain } from '../ActionSingleGain';
import { classOf } from '../questions';
import { AILMENTS, type Mark } from './marks';

/** A skill cast at one target. `base` is the damage before the skill's own percentage is applied. */
export interface Cast {
  caster: HistoryActor;
  target: HistoryActor;
  skill: SkillAttr;
  gain: ActionSingleGain;
  base: number;
}
type Change = (cast: Cast) => void;

/** Stands for the ability that the target's class uses for attacks. */
const STRENGTH = 'strength';
type Named = Mark | typeof STRENGTH;

const HEALED = 2000;

function strengthOf(target: HistoryActor, isPicked: boolean): readonly Mark[] {
  const { job_type } = classOf(target);
  if (job_type === ClassKind.BY_SPELLS) return ['state_intellegence'];
  return job_type === ClassKind.BOTH_WAYS && !isPicked ? ['state_power', 'state_intellegence'] : ['state_power'];
}

const step =
  (direction: 1 | -1, ...names: readonly Named[]): Change =>
  ({ gain, target }) => {
    for (const name of names.flatMap((ability) => (ability === STRENGTH ? strengthOf(target, false) : ability)))
      gain[name] = direction;
  };
const setFields =
  (fields: Partial<ActionSingleGain>): Change =>
  ({ gain }) => {
    Object.assign(gain, fields);
  };

/** Ends the ailments that the target has. */
function cure({ gain, target }: Pick<Cast, 'gain' | 'target'>): void {
  for (const name of [...AILMENTS, 'state_weaked'] as const) if (target[name]) gain[name] = 1;
}
const byChance =
  (find: () => number, result: typeof setBuffResult): Change =>
  ({ gain, target, base }) => {
    const picked = find();
    if (picked >= 0) result(target, gain, base, picked);
  };
const barrier: Change = ({ gain, skill }) => {
  Object.assign(gain, { land_id: skill.mark_num, barrier_id: skill.hurt_num, gain_hp: 0 });
};
const bringsBack =
  (field: 'actor_relive' | 'actor_revive'): Change =>
  ({ gain, skill }) => {
    gain[field] = 1;
    gain[`${field}_id`] = skill.hurt_num - 1;
  };

const { ACTOR_RELATION_OWN, ACTOR_RELATION_FRIEND, ACTOR_RELATION_ENEMY } = Const;

export const STATES: Readonly<Record<number, Change>> = {
  [SkillEffect.BURST_DOWN]: step(-1, 'state_explosion'),
  [SkillEffect.MORALE_DOWN]: step(-1, 'state_fortune'),
  [SkillEffect.STRENGTH_DOWN]: step(-1, STRENGTH),
  [SkillEffect.DEFENCE_DOWN]: step(-1, 'state_defence'),
  [SkillEffect.PUZZLES]: step(-1, 'state_puzzle'),
  [SkillEffect.POISONS]: step(-1, 'state_poison'),
  [SkillEffect.PALSIES]: step(-1, 'state_palsy'),
  [SkillEffect.STUNS]: step(-1, 'state_stun'),
  [SkillEffect.ANY_HARM]: byChance(getRandomDebuffMagicid, setDebuffResult),
  [SkillEffect.CURES]: cure,
  [SkillEffect.STEPS_UP]: step(1, 'state_speed'),
  [SkillEffect.BURST_UP]: step(1, 'state_explosion'),
  [SkillEffect.MORALE_UP]: step(1, 'state_fortune'),
  [SkillEffect.STRENGTH_UP]: step(1, STRENGTH),
  [SkillEffect.DEFENCE_UP]: step(1, 'state_defence'),
  [SkillEffect.ACTS_AGAIN]: setFields({ action_again: 1 }),
  [SkillEffect.STRENGTH_UP_2]: step(1, STRENGTH),
  [SkillEffect.ALL_UP]: step(1, STRENGTH, 'state_defence', 'state_explosion', 'state_fortune'),
  [SkillEffect.ANY_HELP]: byChance(getRandomBuffMagicid, setBuffResult),
  [SkillEffect.ANY_HARM_2]: byChance(getRandomDebuffMagicid, setDebuffResult),
  [SkillEffect.RAIN]: setFields({ air_rain: 1 }),
  [SkillEffect.SUN]: setFields({ air_sun: 1 }),
  [SkillEffect.CLOUDS]: setFields({ air_cloudy: 1 }),
  [SkillEffect.BLINDS]: step(-1, 'state_blind'),
  [SkillEffect.OBFUSCATES]: step(-1, 'state_obfuscation'),
  [SkillEffect.DEFENCE_UP_2]: step(1, 'state_defence'),
  [SkillEffect.BURST_UP_2]: step(1, 'state_explosion'),
  [SkillEffect.MORALE_UP_2]: step(1, 'state_fortune'),
  [SkillEffect.STEPS_UP_2]: step(1, 'state_speed'),
  [SkillEffect.FAST_MOVE]: setFields({ fast_move: 1 }),
  [SkillEffect.CHANGES_JOB]: ({ gain, skill }) => {
    Object.assign(gain, { occu_change: 2, occu_change_targe_occuid: skill.hurt_num - 1, gain_hp: 0 });
  },
  [SkillEffect.BRINGS]: bringsBack('actor_relive'),
  [SkillEffect.ALL_DOWN]: step(-1, 'state_explosion', 'state_fortune', 'state_defence', STRENGTH),
  [SkillEffect.STEPS_DOWN]: step(-1, 'state_speed'),
  [SkillEffect.WEAKENS_MUCH]: step(-1, 'state_weaked'),
  [SkillEffect.WEAKENS]: step(-1, 'state_weaked'),
  [SkillEffect.CONTROLS_ENEMY]: ({ gain, caster, target }) => {
    const isLeader = target.actor_id === SRPGApp.history.enemy_skipper_index;
    if (caster.relation === ACTOR_RELATION_OWN && target.relation === ACTOR_RELATION_ENEMY && !isLeader)
      gain.controlled_enemy_actorId = target.actor_id + 1;
  },
  [SkillEffect.HEALS_AND_CURES]: (cast) => {
    cure(cast);
    cast.gain.gain_hp = HEALED;
  },
  [SkillEffect.JUMPS]: (cast) => {
    cast.gain.direct_move = 1;
    barrier(cast);
  },
  [SkillEffect.BARRIER]: barrier,
  [SkillEffect.CONTROLS_FRIEND]: ({ gain, caster, target }) => {
    gain.gain_hp = 0;
    if (caster.relation === ACTOR_RELATION_OWN && target.relation === ACTOR_RELATION_FRIEND)
      gain.controlled_friend_actorId = target.actor_id + 1;
  },
  [SkillEffect.REVIVES]: bringsBack('actor_revive'),
  [SkillEffect.CHANGES_HOUR]: setFields({ gain_hp: 0 }),
};

/** Effects that lower an ability or cause an ailment. */
const DEBUFFS = [
  SkillEffect.BURST_DOWN,
  SkillEffect.MORALE_DOWN,
  SkillEffect.STRENGTH_DOWN,
  SkillEffect.DEFENCE_DOWN,
  SkillEffect.PUZZLES,
  SkillEffect.POISONS,
  SkillEffect.PALSIES,
  SkillEffect.STUNS,
];
/** Effects that a skill may have in addition to its first one. */
const FURTHER: readonly number[] = [...DEBUFFS, SkillEffect.BLINDS, SkillEffect.OBFUSCATES, SkillEffect.STEPS_DOWN];

export function addFurtherStates(cast: Cast): void {
  const { ex_seid = [] } = cast.skill;
  if (!ex_seid[0]) return;
  for (const kind of ex_seid) if (FURTHER.includes(kind)) STATES[kind]!(cast);
}

/** Percentage by which these effects weaken a target. It applies only when the skill is really cast. */
export const WEAKENS: Readonly<Record<number, number>> = {
  [SkillEffect.WEAKENS_MUCH]: 80,
  [SkillEffect.WEAKENS]: 40,
};

// ---------------------------------------------------------------- random effects

const BUFFS = [
  SkillEffect.GIVES_MANA,
  SkillEffect.CURES,
  SkillEffect.STEPS_UP,
  SkillEffect.BURST_UP,
  SkillEffect.MORALE_UP,
  SkillEffect.STRENGTH_UP,
  SkillEffect.DEFENCE_UP,
  SkillEffect.ACTS_AGAIN,
  SkillEffect.STRENGTH_UP_2,
  SkillEffect.HEALS_MUCH,
];

/** Selects a random type of effect, and then a random skill with that effect. Returns -1 if there is none. */
function drawSkill(kinds: readonly number[]): number {
  const { skills } = SRPGApp.trData;
  const available = kinds.filter((kind) => skills.some(({ seid }) => effectCase(seid) === kind));
  if (!available.length) return -1;
  const kind = available[Const.rand() % available.length];
  const candidates = skills.filter(({ seid }) => effectCase(seid) === kind);
  return candidates[Const.rand() % candidates.length]!.skill_id;
}
export function getRandomDebuffMagicid(): number {
  return drawSkill(DEBUFFS);
}
export function getRandomBuffMagicid(): number {
  return drawSkill(BUFFS);
}

/** Possible effects of a random skill. They work as if that skill had been cast. */
const DRAWN: Readonly<Record<number, Change>> = {
  ...STATES,
  [SkillEffect.GIVES_MANA]: setFields({ gain_mp: 24 }),
  [SkillEffect.GIVES_MORE_MANA]: setFields({ gain_mp: 48 }),
};

/** Effects that change the ability used for attacks. */
const OF_STRENGTH: readonly number[] = [SkillEffect.STRENGTH_DOWN, SkillEffect.STRENGTH_UP, SkillEffect.STRENGTH_UP_2];

function applyDrawnSkill(target: HistoryActor, gain: ActionSingleGain, picked: SkillAttr, step: 1 | -1): void {
  const kind = effectCase(picked.seid);
  gain.skill_act = picked.skill_act;
  // If a class uses two abilities for attacks, only the first is changed.
  if (OF_STRENGTH.includes(kind)) gain[strengthOf(target, true)[0]!] = step;
  else DRAWN[kind]?.({ caster: target, target, skill: picked, gain, base: 0 });
}

export function setDebuffResult(
  oppo_actor: HistoryActor,
  gain: ActionSingleGain,
  base_hp_hurt: number,
  magicId: number,
): void {
  const picked = SRPGApp.trData.skills[magicId]!;
  gain.gain_hp = damageBy(picked, base_hp_hurt, oppo_actor);
  applyDrawnSkill(oppo_actor, gain, picked, -1);
}
export function setBuffResult(
  oppo_actor: HistoryActor,
  gain: ActionSingleGain,
  _base_hp_hurt: number,
  magicId: number,
): void {
  applyDrawnSkill(oppo_actor, gain, SRPGApp.trData.skills[magicId]!, 1);
}

export function damageBy({ hurt_num }: SkillAttr, base: number, target: HistoryActor): number {
  return hurt_num === DEADLY ? -target.GetCurHp() - 10 : (base * hurt_num) / 100;
}
