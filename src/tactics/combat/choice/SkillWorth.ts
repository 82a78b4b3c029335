/** Scores of skills for the newer comparison of actions, and skills with random targets. */
import { Const } from '../../Const';
import { effectCase } from '../../data/effectIds';
import type { SkillAttr } from '../../data/SkillAttr';
import { SkillEffect } from '../../data/skillCodes';
import { SRPGApp } from '../../SRPGApp';
import { ClassKind } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Way } from '../../unit/ways';
import type { ActionGain } from '../ActionGain';
import type { ActionSingleGain } from '../ActionSingleGain';
import type { BattleAI } from '../BattleAI';
import { AILMENTS } from '../outcome/marks';
import { classOf, hasLowHp, isOnMap, mostHp, mostMp } from '../questions';
import { tilesAround } from '../shapes';
import { copyBetter, healedBy, ONLY_MOVES } from './Comparison';

/** Score of an action without any effect. */
const NOTHING = -25;

interface Case {
  gain: ActionSingleGain;
  unit: HistoryActor;
  /** Health that the target actually gains or loses. */
  amount: number;
  caster: HistoryActor;
}
/** Points for one target. */
type Points = (target: Case) => number;

const STEPS = {
  state_power: (unit: HistoryActor) => unit.GetCurPower(),
  state_intellegence: (unit: HistoryActor) => unit.GetCurIntellegence(),
  state_defence: (unit: HistoryActor) => unit.GetCurDefence(),
  state_explosion: (unit: HistoryActor) => unit.GetCurExplosion(),
  state_fortune: (unit: HistoryActor) => unit.GetCurFortune(),
} as const;
type Step = keyof typeof STEPS;

/** Adds up a part of each of these abilities. Abilities that are already changed in the same direction don't count. */
const worthOfChanges = (unit: HistoryActor, change: number, ...names: readonly Step[]): number =>
  names.reduce((sum, name) => sum + (unit[name] === change ? 0 : (STEPS[name](unit) * 30) / 100), 0);
const strengthOf = (unit: HistoryActor): readonly Step[] => {
  const { job_type } = classOf(unit);
  if (job_type === ClassKind.BY_SPELLS) return ['state_intellegence'];
  return job_type === ClassKind.BOTH_WAYS ? ['state_intellegence', 'state_power'] : ['state_power'];
};

const pointsForHealth: Points = ({ amount }) => amount;
const pointsForLowering =
  (name: Step): Points =>
  ({ unit }) =>
    worthOfChanges(unit, -1, name);
/** Score for raising an ability, or without a name for raising the one with which the unit strikes. */
const pointsForRaising =
  (name?: Step): Points =>
  ({ unit }) =>
    worthOfChanges(unit, 1, ...(name ? [name] : strengthOf(unit)));
/** The same, but of no use to a caster who holds his position. */
const pointsUnlessHolding =
  (name?: Step): Points =>
  (target) =>
    target.caster.ai_type === Way.HOLDS ? 0 : pointsForRaising(name)(target);
/** Score for an ailment. A new ailment counts more than one that the target already has. */
const pointsForAilment =
  (name: (typeof AILMENTS)[number], times: number, bonus: number): Points =>
  ({ unit, amount }) =>
    unit[name] ? amount : times * amount + bonus;

/** Types 1 and 2 only do damage, like `HARM`. */
const POINTS: Readonly<Record<number, Points>> = {
  [SkillEffect.HARM]: pointsForHealth,
  1: pointsForHealth,
  2: pointsForHealth,
  [SkillEffect.TAKES_MANA]: ({ gain }) => Math.abs(gain.gain_mp),
  [SkillEffect.BURST_DOWN]: pointsForLowering('state_explosion'),
  [SkillEffect.MORALE_DOWN]: pointsForLowering('state_fortune'),
  [SkillEffect.STRENGTH_DOWN]: ({ unit }) => worthOfChanges(unit, -1, ...strengthOf(unit)),
  [SkillEffect.DEFENCE_DOWN]: pointsForLowering('state_defence'),
  [SkillEffect.PUZZLES]: pointsForAilment('state_puzzle', 2, 300),
  [SkillEffect.POISONS]: pointsForAilment('state_poison', 1, 25),
  [SkillEffect.PALSIES]: pointsForAilment('state_palsy', 2, 25),
  [SkillEffect.STUNS]: (target) =>
    classOf(target.unit).job_type === ClassKind.BY_SPELLS ? pointsForAilment('state_stun', 1, 15)(target) : 0,
  [SkillEffect.CURES]: ({ unit, gain }) =>
    25 * [...AILMENTS, 'state_weaked' as const].filter((name) => unit[name] && gain[name] > 0).length,
  [SkillEffect.BURST_UP]: pointsUnlessHolding('state_explosion'),
  [SkillEffect.MORALE_UP]: pointsUnlessHolding('state_fortune'),
  [SkillEffect.STRENGTH_UP]: pointsUnlessHolding(),
  [SkillEffect.DEFENCE_UP]: pointsUnlessHolding('state_defence'),
  [SkillEffect.STRENGTH_UP_2]: pointsForRaising(),
  [SkillEffect.ALL_UP]: ({ unit }) =>
    worthOfChanges(unit, 1, ...strengthOf(unit), 'state_defence', 'state_explosion', 'state_fortune'),
  [SkillEffect.BLINDS]: pointsForAilment('state_blind', 2, 25),
  [SkillEffect.OBFUSCATES]: pointsForAilment('state_obfuscation', 2, 25),
  [SkillEffect.DEFENCE_UP_2]: pointsForRaising('state_defence'),
  [SkillEffect.BURST_UP_2]: pointsForRaising('state_explosion'),
  [SkillEffect.MORALE_UP_2]: pointsForRaising('state_fortune'),
  [SkillEffect.DRAINS]: pointsForHealth,
  [SkillEffect.HEALS_LITTLE]: pointsForHealth,
  [SkillEffect.HEALS]: pointsForHealth,
  [SkillEffect.HEALS_MUCH]: pointsForHealth,
  [SkillEffect.FIXED_HARM]: pointsForHealth,
};

interface Scale {
  neutral: number;
  replacement: number;
  divisor: number;
  noneIsNothing?: boolean;
}

/**
 * Scales the total for changed abilities. `neutral` is the total whose score would be 0. It is replaced by
 * `replacement`, so that it still counts a little. With `noneIsNothing`, a total of 0 also has the score 0.
 */
const scaleSum =
  ({ neutral, replacement, divisor, noneIsNothing = false }: Scale) =>
  (sum: number): number =>
    !sum && noneIsNothing ? 0 : (sum === neutral ? replacement : sum) / divisor - neutral / divisor;
const lowered = scaleSum({ neutral: 75, replacement: 78, divisor: 3 });
const raisedLittle = scaleSum({ neutral: 250, replacement: 260, divisor: 10, noneIsNothing: true });
const raisedMuch = scaleSum({ neutral: 200, replacement: 208, divisor: 8, noneIsNothing: true });

const SCALES: Readonly<Record<number, (sum: number) => number>> = {
  [SkillEffect.TAKES_MANA]: scaleSum({ neutral: 30, replacement: 31, divisor: 1 }),
  ...Object.fromEntries(
    [SkillEffect.BURST_DOWN, SkillEffect.MORALE_DOWN, SkillEffect.STRENGTH_DOWN, SkillEffect.DEFENCE_DOWN].map(
      (kind) => [kind, lowered],
    ),
  ),
  ...Object.fromEntries(
    [SkillEffect.BURST_UP, SkillEffect.BURST_UP_2, SkillEffect.MORALE_UP, SkillEffect.MORALE_UP_2].map((kind) => [
      kind,
      raisedLittle,
    ]),
  ),
  ...Object.fromEntries(
    [
      SkillEffect.STRENGTH_UP,
      SkillEffect.STRENGTH_UP_2,
      SkillEffect.DEFENCE_UP,
      SkillEffect.DEFENCE_UP_2,
      SkillEffect.ALL_UP,
    ].map((kind) => [kind, raisedMuch]),
  ),
};

/** Skills whose effects help both the caster and his friends. */
const HELPS: readonly number[] = [
  SkillEffect.CURES,
  SkillEffect.BURST_UP,
  SkillEffect.MORALE_UP,
  SkillEffect.STRENGTH_UP,
  SkillEffect.DEFENCE_UP,
  SkillEffect.STRENGTH_UP_2,
  SkillEffect.MANA_FOR_HEALTH,
  SkillEffect.ALL_UP,
  SkillEffect.DEFENCE_UP_2,
  SkillEffect.BURST_UP_2,
];

function manaPoints({ oppo_actor, gain_mp }: ActionSingleGain): number {
  const mana = oppo_actor!.GetCurMp();
  const maximum = mostMp(oppo_actor!);
  return (mana + gain_mp < maximum ? -24 : 0) + (mana < maximum / 10 ? 1 : 0);
}

function realAmount({ gain_hp }: ActionSingleGain, unit: HistoryActor): number {
  return gain_hp > 0 ? Math.min(gain_hp, mostHp(unit) - unit.GetCurHp()) : Math.min(-gain_hp, unit.GetCurHp());
}

/** Score with which an action is compared with others. */
const worthOf = ({ skill, SkillGainValue, total_hp_hurt, next_round_gain_hp }: ActionGain) =>
  ((skill ? SkillGainValue : total_hp_hurt) || NOTHING) + next_round_gain_hp;
const afterAnswer = (action: ActionGain) => worthOf(action) - action.BackAttackTotalHp;

const ALSO_TAKEN = [
  'SkillGainValue',
  'AddHpLittleBloodActorNum',
  'ReduceHpLittleBloodActorNum',
  'BackAttackTotalHp',
  'HaveBackAttack',
  'BuffSkill',
  'IsStandby',
] as const;

export const SkillWorth = {
  NewUpdateMostGain(mostGain: ActionGain, curGain: ActionGain, index: number): void {
    this.GetTotalGainEffectValue(curGain);
    if (this.isWorthMore(mostGain, curGain)) copyBetter(mostGain, curGain, index, ALSO_TAKEN);
  },

  isWorthMore(best: ActionGain, action: ActionGain): boolean {
    if (this.curActor!.actor_only_move === ONLY_MOVES) return false;
    if (action.actor_kill !== best.actor_kill) return action.actor_kill > best.actor_kill;
    const recovers = action.next_round_gain_hp > best.next_round_gain_hp;
    if (recovers && hasLowHp(this.curActor!)) return true;
    const healed = action.AddHpLittleBloodActorNum - best.AddHpLittleBloodActorNum;
    if (healed) return healed > 0;
    const difference = action.total_hp_hurt - best.total_hp_hurt;
    if (action.AddHpLittleBloodActorNum)
      return recovers || difference > 0 || (difference === 0 && action.cur_hp_hurt > best.cur_hp_hurt);
    const hurt = action.ReduceHpLittleBloodActorNum - best.ReduceHpLittleBloodActorNum;
    if (hurt) return hurt > 0 && !this.fearsAnswer(action);
    if (action.need_back < best.need_back && action.total_hp_hurt > 0)
      return hasLowHp(this.curActor!) || afterAnswer(best) <= worthOf(action);
    return this.isWorthTheAnswer(best, action, recovers);
  },
  isWorthTheAnswer(best: ActionGain, action: ActionGain, recovers: boolean): boolean {
    const [bestScore, score] = [best, action].map((candidate) => worthOf(candidate) - candidate.next_round_gain_hp) as [
      number,
      number,
    ];
    const isCheaper = !!best.skill && !!action.skill && best.skill.mp_consume > action.skill.mp_consume;
    let isBetter = score > bestScore || (score === bestScore && (action.cur_hp_hurt > best.cur_hp_hurt || isCheaper));
    if (recovers && action.total_hp_hurt > 0) isBetter = true;
    if (action.need_back && action.HaveBackAttack && best.gains.length && action.gains.length) {
      if (!best.need_back && worthOf(best) >= afterAnswer(action)) isBetter = false;
      if (best.need_back && best.HaveBackAttack && afterAnswer(best) >= afterAnswer(action)) isBetter = false;
    }
    return !this.fearsAnswer(action) && isBetter;
  },
  /**
   * True if the counterattack would do more damage to a spellcaster than his own attack does. Then he should stay away.
   */
  fearsAnswer(action: ActionGain): boolean {
    const isWeak =
      classOf(this.curActor!).job_type === ClassKind.BY_SPELLS && action.total_hp_hurt < action.BackAttackTotalHp;
    if (!action.need_back || !isWeak || !action.gains.length) return false;
    if (this.mostGain?.moveIndex === -1) this.mostGain.IsStandby = 1;
    return true;
  },

  GetTotalGainEffectValue(curGain: ActionGain): void {
    const isHealing = curGain.total_hp_hurt < 0;
    for (const { oppo_actor, gain_hp } of curGain.gains) {
      if (!gain_hp || !curGain.total_hp_hurt || !hasLowHp(oppo_actor!)) continue;
      curGain[isHealing ? 'AddHpLittleBloodActorNum' : 'ReduceHpLittleBloodActorNum'] += 1;
    }
    if (isHealing) curGain.total_hp_hurt = curGain.cur_hp_hurt = healedBy(curGain, false);
    if (curGain.skill) curGain.SkillGainValue = this.GetMostGainSkillEffectValue(curGain);
    const target = curGain.gains[0]?.oppo_actor;
    if (!curGain.need_back || !target || target.GetCurHp() <= 0) return;
    curGain.BackAttackTotalHp = this.answerTo(curGain)!.total_hp_hurt;
    curGain.HaveBackAttack = 1;
  },
  GetMostGainSkillEffectValue(mostGain: ActionGain): number {
    const { skill, gains } = mostGain;
    const caster = this.curActor!;
    if (!skill || !gains.length) return 0;
    const kind = effectCase(skill.seid);
    if (HELPS.includes(kind) && gains.length === 1 && gains[0]!.oppo_actor === caster) mostGain.BuffSkill = 1;
    if (kind === SkillEffect.MANA_FOR_HEALTH) return manaPoints(gains.at(-1)!);
    const points = POINTS[kind];
    if (!points) return 0;
    let sum = 0;
    for (const gain of gains) {
      const unit = gain.oppo_actor!;
      sum += points({ gain, unit, caster, amount: realAmount(gain, unit) });
    }
    return SCALES[kind]?.(sum) ?? sum;
  },

  /** Chooses `num` random targets in the area. The same unit can be chosen more than once. */
  GetRandomSkillGain(totalGain: ActionGain, skill: SkillAttr, num: number, x: number, y: number): void {
    const area = SRPGApp.trData.effectArea[skill.effect_region_type];
    const tiles = area ? [...tilesAround(area, x, y)] : [];
    const targets = tiles.flatMap((tile) => {
      const unit = isOnMap(tile.x, tile.y)
        ? SRPGApp.history.FindOppoActorPosition(this.curActor!, tile.x, tile.y)
        : null;
      return unit && !unit.good_invisible ? unit : [];
    });
    if (!targets.length) return;
    for (let remaining = Math.max(num, 1); remaining > 0; remaining--) {
      const targetIndex = Const.rand() % targets.length;
      this.useOnUnit(totalGain, skill, targets[targetIndex]!, targetIndex);
    }
  },
} satisfies ThisType<BattleAI>;
