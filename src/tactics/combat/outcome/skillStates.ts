/** Changes and ailments that skills bring, by the number of a skill's effect. */
import { Const } from '../../Const';
import { effectCase } from '../../data/effectIds';
import type { SkillAttr } from '../../data/SkillAttr';
import { SRPGApp } from '../../SRPGApp';
import { ClassKind } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { ActionSingleGain } from '../ActionSingleGain';
import { classOf } from '../questions';
import { AILMENTS, type Mark } from './marks';

/** A skill that is cast at one target. `base` is the damage before the skill's own percentage. */
export interface Cast {
  caster: HistoryActor;
  target: HistoryActor;
  skill: SkillAttr;
  gain: ActionSingleGain;
  base: number;
}
type Change = (cast: Cast) => void;

/** Stands for the ability with which the target's class attacks. */
const STRENGTH = 'strength';
type Named = Mark | typeof STRENGTH;

const HEALED = 2000;

function strengthOf(target: HistoryActor, isPicked: boolean): readonly Mark[] {
  const { job_type } = classOf(target);
  if (job_type === ClassKind.BY_SPELLS) return ['state_intellegence'];
  return job_type === ClassKind.BOTH_WAYS && !isPicked ? ['state_power', 'state_intellegence'] : ['state_power'];
}

const step =
  (by: 1 | -1, ...names: readonly Named[]): Change =>
  ({ gain, target }) => {
    for (const name of names.flatMap((one) => (one === STRENGTH ? strengthOf(target, false) : one))) gain[name] = by;
  };
const set =
  (fields: Partial<ActionSingleGain>): Change =>
  ({ gain }) => {
    Object.assign(gain, fields);
  };

/** Cures the ailments that the target really has. */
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
  4: step(-1, 'state_explosion'),
  5: step(-1, 'state_fortune'),
  6: step(-1, STRENGTH),
  7: step(-1, 'state_defence'),
  8: step(-1, 'state_puzzle'),
  9: step(-1, 'state_poison'),
  10: step(-1, 'state_palsy'),
  11: step(-1, 'state_stun'),
  12: byChance(getRandomDebuffMagicid, setDebuffResult),
  15: cure,
  16: step(1, 'state_speed'),
  17: step(1, 'state_explosion'),
  18: step(1, 'state_fortune'),
  19: step(1, STRENGTH),
  20: step(1, 'state_defence'),
  21: set({ action_again: 1 }),
  23: step(1, STRENGTH),
  25: step(1, STRENGTH, 'state_defence', 'state_explosion', 'state_fortune'),
  26: byChance(getRandomBuffMagicid, setBuffResult),
  27: byChance(getRandomDebuffMagicid, setDebuffResult),
  29: set({ air_rain: 1 }),
  30: set({ air_sun: 1 }),
  31: set({ air_cloudy: 1 }),
  32: step(-1, 'state_blind'),
  33: step(-1, 'state_obfuscation'),
  34: step(1, 'state_defence'),
  35: step(1, 'state_explosion'),
  36: step(1, 'state_fortune'),
  37: step(1, 'state_speed'),
  39: set({ fast_move: 1 }),
  41: ({ gain, skill }) => {
    Object.assign(gain, { occu_change: 2, occu_change_targe_occuid: skill.hurt_num - 1, gain_hp: 0 });
  },
  42: bringsBack('actor_relive'),
  50: step(-1, 'state_explosion', 'state_fortune', 'state_defence', STRENGTH),
  51: step(-1, 'state_speed'),
  69: step(-1, 'state_weaked'),
  70: step(-1, 'state_weaked'),
  74: ({ gain, caster, target }) => {
    const isLeader = target.actor_id === SRPGApp.history.enemy_skipper_index;
    if (caster.relation === ACTOR_RELATION_OWN && target.relation === ACTOR_RELATION_ENEMY && !isLeader)
      gain.controlled_enemy_actorId = target.actor_id + 1;
  },
  77: (cast) => {
    cure(cast);
    cast.gain.gain_hp = HEALED;
  },
  80: (cast) => {
    cast.gain.direct_move = 1;
    barrier(cast);
  },
  81: barrier,
  82: ({ gain, caster, target }) => {
    gain.gain_hp = 0;
    if (caster.relation === ACTOR_RELATION_OWN && target.relation === ACTOR_RELATION_FRIEND)
      gain.controlled_friend_actorId = target.actor_id + 1;
  },
  89: bringsBack('actor_revive'),
  90: set({ gain_hp: 0 }),
};

/** Effects that a skill may have besides its first one. */
const FURTHER = [4, 5, 6, 7, 8, 9, 10, 11, 32, 33, 51];

export function addFurtherStates(cast: Cast): void {
  const { ex_seid = [] } = cast.skill;
  if (!ex_seid[0]) return;
  for (const kind of ex_seid) if (FURTHER.includes(kind)) STATES[kind]!(cast);
}

/** Percent by which these effects weaken a target. They count only when the skill is really cast. */
export const WEAKENS: Readonly<Record<number, number>> = { 69: 80, 70: 40 };

// ---------------------------------------------------------------- random effects

const DEBUFFS = [4, 5, 6, 7, 8, 9, 10, 11];
const BUFFS = [14, 15, 16, 17, 18, 19, 20, 21, 23, 65];

/** Draws a kind of effect, then a skill of that kind; -1 when the tables have none. */
function drawSkill(kinds: readonly number[]): number {
  const { skills } = SRPGApp.trData;
  const known = kinds.filter((kind) => skills.some(({ seid }) => effectCase(seid) === kind));
  if (!known.length) return -1;
  const kind = known[Const.rand() % known.length];
  const found = skills.filter(({ seid }) => effectCase(seid) === kind);
  return found[Const.rand() % found.length]!.skill_id;
}
export function getRandomDebuffMagicid(): number {
  return drawSkill(DEBUFFS);
}
export function getRandomBuffMagicid(): number {
  return drawSkill(BUFFS);
}

/** Effects that a random skill can have. They work as if the skill had been cast. */
const DRAWN: Readonly<Record<number, Change>> = {
  ...STATES,
  14: set({ gain_mp: 24 }),
  62: set({ gain_mp: 48 }),
};

/** Effects that change the attacking ability. */
const OF_STRENGTH = [6, 19, 23];

function takeOver(target: HistoryActor, gain: ActionSingleGain, picked: SkillAttr, by: 1 | -1): void {
  const kind = effectCase(picked.seid);
  gain.skill_act = picked.skill_act;
  // A class with two attacking abilities has only the first one changed.
  if (OF_STRENGTH.includes(kind)) gain[strengthOf(target, true)[0]!] = by;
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
  takeOver(oppo_actor, gain, picked, -1);
}
export function setBuffResult(
  oppo_actor: HistoryActor,
  gain: ActionSingleGain,
  _base_hp_hurt: number,
  magicId: number,
): void {
  takeOver(oppo_actor, gain, SRPGApp.trData.skills[magicId]!, 1);
}

/** Value of `hurt_num` for a blow that kills every target. */
const DEADLY = 1000;

export function damageBy({ hurt_num }: SkillAttr, base: number, target: HistoryActor): number {
  return hurt_num === DEADLY ? -target.GetCurHp() - 10 : (base * hurt_num) / 100;
}
