/** How a unit changes with each type of special effect. Most types only write one value: see `plainEffects.ts`. */
import { Const } from '../../Const';
import type { Seid } from '../../data/records';
import { SRPGApp } from '../../SRPGApp';
import { AILMENT_NAMES, ALL_ABILITIES, ALL_AILMENTS, CERTAIN, EffectSlot, FIRST_AILMENT } from '../codes';
import type { HistoryActor } from '../HistoryActor';
import { addsUp, writePlainEffect } from './plainEffects';

const {
  ACTOR_BATTLE_POWER: POWER,
  ACTOR_BATTLE_INTELLEGENCE: SPIRIT,
  ACTOR_BATTLE_DEFENCE: DEFENCE,
  ACTOR_BATTLE_EXPLOSION: BURST,
  ACTOR_BATTLE_FORTUNE: MORALE,
  ACTOR_BATTLE_SPEED: STEPS,
  ACTOR_BATTLE_HPUP: HEALTH,
  ACTOR_BATTLE_MPUP: MANA,
} = Const;
const ABILITIES = [POWER, SPIRIT, DEFENCE, BURST, MORALE];

const gain = (unit: HistoryActor, ability: number, amount: number) =>
  unit.SetGoodsAddPropertyToType(ability, -1, amount);
const percentOfAbility = (unit: HistoryActor, ability: number, percent: number) =>
  (unit.GetCurNumOfType(ability) * percent) / 100;

/**
 * Raises the maximum of health or mana. With rules that don't add up effects, each of the first three pieces keeps the
 * largest bonus that it has ever given. For any other source the old value is replaced.
 */
function raiseMaximum(unit: HistoryActor, ability: typeof HEALTH | typeof MANA, value: number, source?: number): void {
  if (addsUp() || source === undefined) {
    gain(unit, ability, value);
    return;
  }
  const isHealth = ability === HEALTH;
  const maximum = unit.getTotalHpOrMp(isHealth ? Const.ACTOR_ABILITY_HPUP : Const.ACTOR_ABILITY_MPUP);
  const setCurrent = (amount: number) => (isHealth ? unit.SetCurHp(amount) : unit.SetCurMp(amount));
  if (unit.GetCurNumOfType(ability) === maximum) setCurrent(maximum + value);
  const brought = isHealth ? unit.temp_good_add_hp : unit.temp_good_add_mp;
  if (source in brought) {
    brought[source] = Math.max(brought[source]!, value);
    gain(unit, ability, brought[source]);
  } else unit.SetGoodsAddPropertyToType(ability, value);
  if (unit.GetCurNumOfType(ability) > maximum) setCurrent(maximum);
}

/** The value for a level. The last value also applies to all higher levels. */
const byLevel = (values: readonly number[], level: number) =>
  values[Math.max(0, Math.min(level, values.length) - 1)] ?? 0;

/** Abilities that a unit can change within an area, in the order of their codes. */
const SPREAD = ['power', 'intellegence', 'defence', 'explosion', 'fortune', 'speed'] as const;
/** Area that consists of the eight surrounding tiles. */
const NEAR = 2;

const namesByCode = <Name>(names: readonly Name[], code: number, firstCode: number, codeForAll: number) =>
  code === codeForAll ? names : names.filter((_, index) => index === code - firstCode);

function spreadAbility(unit: HistoryActor, direction: 'up' | 'down', code: number, value: number, area: number): void {
  for (const name of namesByCode(SPREAD, code, POWER, ALL_ABILITIES))
    unit[`good_${direction}_${name}_range`].push({ area, value, probability: CERTAIN });
}
function spreadAilment(unit: HistoryActor, direction: 'up' | 'down', code: number, chance: number, area: number): void {
  for (const name of namesByCode(AILMENT_NAMES, code, FIRST_AILMENT, ALL_AILMENTS))
    unit[`good_${direction}_${name}_range`].push({ area, value: direction === 'up' ? 1 : -1, probability: chance });
}

/** The effect itself, and the level and type of the gear that it comes from. */
interface Origin {
  effect: Seid;
  level: number;
  source?: number;
}
type Work = (unit: HistoryActor, values: readonly [number, number, number], origin: Origin) => void;

/** Effects that do more than write one value. Each entry names its values. */
const special: readonly (readonly [types: readonly number[], Work])[] = [
  // Abilities: changed by points, by a percentage, or by a percentage of another ability.
  ...ABILITIES.flatMap((ability, index): [number[], Work][] => [
    [[7 + index, 208 + index], (unit, [points]) => gain(unit, ability, points)],
    [[201 + index], (unit, [percent]) => gain(unit, ability, percentOfAbility(unit, ability, percent))],
  ]),
  [[15, 216], (unit, [steps]) => gain(unit, STEPS, steps)],
  [[12, 213], (unit, [points], { source }) => raiseMaximum(unit, HEALTH, points, source)],
  [[13, 214], (unit, [points], { source }) => raiseMaximum(unit, MANA, points, source)],
  [[206], (unit, [percent], { source }) => raiseMaximum(unit, HEALTH, (unit.GetBaseHp() * percent) / 100, source)],
  [[207], (unit, [percent], { source }) => raiseMaximum(unit, MANA, (unit.GetBaseMp() * percent) / 100, source)],
  [[359], (unit, [percent]) => gain(unit, DEFENCE, percentOfAbility(unit, SPIRIT, percent))],
  [[414], (unit, [percent]) => gain(unit, POWER, percentOfAbility(unit, SPIRIT, percent))],
  [[423], (unit, [from, to, percent]) => gain(unit, to, percentOfAbility(unit, from, percent))],
  [[365], (unit, _, { effect, level }) => gain(unit, SPIRIT, byLevel(effect.special_effe, level))],
  [[366], (unit, _, { effect, level }) => gain(unit, DEFENCE, byLevel(effect.special_effe, level))],
  [
    [509],
    (unit, [index, percent, points]) => {
      const ability = ABILITIES[index - 1];
      if (ability) gain(unit, ability, percentOfAbility(unit, ability, percent) + points);
    },
  ],

  // Experience, attacks and goods.
  [
    [14, 215],
    (unit, [percent]) => {
      unit.good_get_add_exp += (percent + 100) / 10;
    },
  ],
  [
    // Number of attacks in one action. A certain chance from another effect counts as 0 here.
    [109],
    (unit, [strikes]) => {
      unit.good_bravely_fight = Math.max(unit.good_bravely_fight === CERTAIN ? 0 : unit.good_bravely_fight, strikes);
    },
  ],
  [
    [113],
    (unit, [, begin]) => {
      unit.good_hit_fixharm_begin = begin;
    },
  ],
  [
    [370],
    (unit, [goods]) => {
      unit.good_effects[EffectSlot.POWER_GOODS] = goods - 1;
    },
  ],
  [
    [381],
    (unit, [, amount]) => {
      const slots = unit.good_effects;
      slots[EffectSlot.UNREAD_AMOUNT] = addsUp() ? slots[EffectSlot.UNREAD_AMOUNT]! + amount : amount;
    },
  ],
  [
    // Attacks cause all ailments, with chances that increase with the level of the gear.
    [413],
    (unit, _, { level }) => {
      unit.good_stun_hit += 10 + 5 * level;
      unit.good_poison_hit += 4 + 4 * level;
      unit.good_palsy_hit += 3 * level;
      unit.good_puzzle_hit += 2 * (level - 1);
    },
  ],

  // Lists of effects that change skills.
  [[303], (unit, _, { effect }) => unit.AddSkillReinforce(effect.seid)],
  [[304], (unit, _, { effect }) => unit.AddSkillWeaken(effect.seid)],
  [[311], (unit, _, { effect }) => unit.AddSkillAssistHit(effect.seid)],
  [[312], (unit, _, { effect }) => unit.AddSkillAssistDefence(effect.seid)],
  [[371], (unit, _, { effect }) => unit.AddSkillMustDefence(effect.seid)],

  // Changes for all units within an area around this one.
  [[351], (unit, [code, points, area]) => spreadAbility(unit, 'up', code, points, area)],
  [[352], (unit, [code, points, area]) => spreadAbility(unit, 'down', code, -points, area)],
  [[353], (unit, [code, chance, area]) => spreadAilment(unit, 'up', code, chance, area)],
  [[354], (unit, [code, chance, area]) => spreadAilment(unit, 'down', code, chance, area)],
  [[355], (unit, [value, area]) => void unit.good_up_hp_range.push({ area, value, probability: CERTAIN })],
  [[356], (unit, [value, area]) => void unit.good_up_mp_range.push({ area, value, probability: CERTAIN })],
  [[402], (unit, [value]) => void unit.good_add_move_consume_range.push({ area: NEAR, value, probability: CERTAIN })],
  [
    [405],
    (unit, [points]) => {
      for (const ability of ABILITIES) spreadAbility(unit, 'up', ability, points, NEAR);
    },
  ],
];
const specialByType = new Map(special.flatMap(([types, work]) => types.map((type) => [type, work] as const)));

export const UnitEffectTypes = {
  /** Adds an effect. `type` is its source. An unknown id is ignored. */
  AddSpecialEffect(seid: number, type?: number, baseLevel = 1): void {
    const effect = SRPGApp.trData.Init_seid[seid];
    if (!effect) return;
    this.addActorHasSeid(seid);
    writePlainEffect(this, effect);
    const [first = 0, second = 0, third = 0] = effect.special_effe;
    specialByType.get(effect.type)?.(this, [first, second, third], { effect, level: baseLevel, source: type });
    // A unit that pushes others back makes no second attack and no second counterattack.
    if (this.good_effects[EffectSlot.PUSHES])
      this.good_hit_back_back = this.good_hit_twice = this.good_back_attack_twice = 0;
  },
} satisfies ThisType<HistoryActor>;
