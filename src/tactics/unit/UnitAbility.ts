/** Abilities as used in battle, with all changes by gear, states and other units. */
import { Const } from '../Const';
import { isEnemy } from '../camps';
import type { OccupationAttr } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import { ALL_ABILITIES, EffectSlot, FIRST_ABILITY } from './codes';
import type { HistoryActor } from './HistoryActor';

interface Ability {
  base(unit: HistoryActor): number;
  current(unit: HistoryActor): number;
  goods(unit: HistoryActor): number;
  extra(unit: HistoryActor): number;
  growth: keyof OccupationAttr & `base_${string}`;
  step: 'state_power' | 'state_intellegence' | 'state_defence' | 'state_explosion' | 'state_fortune';
  /** Index of this ability in `atriPlus` and `atriPlusPercent`. */
  index: number;
  /** Minimum strength of the plague that lowers this ability. */
  plague: number;
}

const { ACTOR_ABILITY_POWER, ACTOR_ABILITY_INTELLEGENCE, ACTOR_ABILITY_DEFENCE } = Const;
const { ACTOR_ABILITY_EXPLOSION, ACTOR_ABILITY_FORTUNE } = Const;

const abilities: Readonly<Record<number, Ability>> = {
  [ACTOR_ABILITY_POWER]: {
    base: (unit) => unit.GetBasePower(),
    current: (unit) => unit.GetCurPower(),
    goods: (unit) => unit.GetGoodsAddPower(),
    extra: (unit) => unit.GetExtraPower(),
    growth: 'base_power',
    step: 'state_power',
    index: 2,
    plague: 3,
  },
  [ACTOR_ABILITY_INTELLEGENCE]: {
    base: (unit) => unit.GetBaseIntellegence(),
    current: (unit) => unit.GetCurIntellegence(),
    goods: (unit) => unit.GetGoodsAddIntellegence(),
    extra: (unit) => unit.GetExtraIntellegence(),
    growth: 'base_intellegence',
    step: 'state_intellegence',
    index: 4,
    plague: 3,
  },
  [ACTOR_ABILITY_DEFENCE]: {
    base: (unit) => unit.GetBaseDefence(),
    current: (unit) => unit.GetCurDefence(),
    goods: (unit) => unit.GetGoodsAddDefence(),
    extra: (unit) => unit.GetExtraDefence(),
    growth: 'base_defence',
    step: 'state_defence',
    index: 3,
    plague: 3,
  },
  [ACTOR_ABILITY_EXPLOSION]: {
    base: (unit) => unit.GetBaseExplosion(),
    current: (unit) => unit.GetCurExplosion(),
    goods: (unit) => unit.GetGoodsAddExplosion(),
    extra: (unit) => unit.GetExtraExplosion(),
    growth: 'base_explosion',
    step: 'state_explosion',
    index: 5,
    plague: 2,
  },
  [ACTOR_ABILITY_FORTUNE]: {
    base: (unit) => unit.GetBaseFortune(),
    current: (unit) => unit.GetCurFortune(),
    goods: (unit) => unit.GetGoodsAddFortune(),
    extra: (unit) => unit.GetExtraFortune(),
    growth: 'base_fortune',
    step: 'state_fortune',
    index: 6,
    plague: 2,
  },
};

/** No unit can legitimately have this much defence. If one does, its abilities are reset from the tables. */
const MOST_DEFENCE = 60_000;
/** Percentage of an ability that remains when the plague lowers it. */
const PLAGUED = 70;

/** Effects that raise abilities during the turn of the unit's side, or during other turns. */
const byTurn = [
  { slot: EffectSlot.REALABILITY_POWER, mark: 666, own: [ACTOR_ABILITY_POWER], others: [ACTOR_ABILITY_DEFENCE] },
  {
    slot: EffectSlot.REALABILITY_INTELLIGENCE,
    mark: 667,
    own: [ACTOR_ABILITY_INTELLEGENCE],
    others: [ACTOR_ABILITY_DEFENCE],
  },
  {
    slot: EffectSlot.REALABILITY_EXPLOSION,
    mark: 668,
    own: [ACTOR_ABILITY_EXPLOSION, ACTOR_ABILITY_FORTUNE],
    others: [],
  },
] as const;

const LEAST_AREA = -90;
const MOST_AREA = 900;

const raisedBy = (value: number, percent: number) => ((100 + percent) * value) / 100;
const valuesIn = ({ good_effects }: HistoryActor, slot: number) =>
  good_effects[slot] ? SRPGApp.trData.Init_seid[good_effects[slot]]?.special_effe : undefined;
const namesAbility = (code: number | undefined, ability: number) =>
  code === ALL_ABILITIES || code === FIRST_ABILITY + ability;

function withSteps(unit: HistoryActor, value: number, { step, plague }: Ability): number {
  const steps = unit[step];
  const percent = SRPGApp.history.getFiveAbilityBuffEffect(steps);
  if (unit.state_plague < plague) return raisedBy(value, percent);
  if (steps > 0) return value;
  return ((steps ? raisedBy(value, percent) : value) * PLAGUED) / 100;
}

function withTurn(unit: HistoryActor, value: number, ability: number): number {
  if (unit.relation < 0) return value;
  const isOwn = SRPGApp.history.curActionSide === unit.relation;
  for (const { slot, mark, own, others } of byTurn) {
    const values = valuesIn(unit, slot);
    if (values?.[0] !== mark) continue;
    // Index of the percentage: 1 or 2 for abilities during the own turn, 2 during other turns.
    const index = isOwn ? (own as readonly number[]).indexOf(ability) : (others as readonly number[]).indexOf(ability);
    if (index >= 0) value = raisedBy(value, values[isOwn ? index + 1 : 2] ?? 0);
  }
  return value;
}

function withDistress(unit: HistoryActor, value: number, ability: number): number {
  const apart = valuesIn(unit, EffectSlot.APART);
  if (apart && namesAbility(apart[0], ability) && unit.SeparateState()) value = raisedBy(value, apart[1] ?? 0);
  const wounded = valuesIn(unit, EffectSlot.WOUNDED);
  if (!wounded || !namesAbility(wounded[0], ability)) return value;
  const maximum = unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP);
  const health = unit.GetCurHp();
  if (health <= 0 || health >= maximum) return value;
  return raisedBy(value, ((((maximum - health) * 100) / maximum) * (wounded[1] ?? 0)) / 100);
}

export const UnitAbility = {
  /**
   * An ability as a whole number. With `includeState`, raised or lowered abilities and the plague are taken into
   * account.
   */
  getRealAbility(abilityCase: number, includeState = false): number {
    const { history, trData, modConst } = SRPGApp;
    if (!modConst.BRAVOK_AI && this.GetCurDefence() > MOST_DEFENCE) this.InitAbility();
    const ability = abilities[abilityCase];
    let value = 0;
    if (ability) {
      const growth = this.good_effects[EffectSlot.GROWTH]!;
      const isBetter = growth > trData.occupations[this.occupation_id]![ability.growth];
      const ownValue = isBetter ? ability.base(this) + growth * this.GetActorLv() : ability.current(this);
      value =
        raisedBy(ownValue, this.atriPlusPercent[ability.index]!) + this.atriPlus[ability.index]! + ability.goods(this);
      if (isBetter) value += ability.extra(this);
    }
    value += (value * this.getSeidAddAbility(abilityCase, 1)) / 100 + this.getSeidAddAbility(abilityCase, 2);
    if (ability && includeState) value = withSteps(this, value, ability);
    value = withTurn(this, value, abilityCase);
    const inBattle = history.game_state === Const.GAME_STATE_BATTLE;
    if (inBattle || history.game_state === Const.GAME_STATE_BATTLE_END) value = withDistress(this, value, abilityCase);
    if (inBattle) value += this.addRealAbility(abilityCase, value);
    return value <= 0 ? 1 : Math.floor(value);
  },
  /** Change caused by other units nearby: those of the own camp raise the ability, opponents lower it. */
  addRealAbility(abilityCase: number, ability: number): number {
    const { battleEnemy, battleOwn, battleFriend } = SRPGApp.history;
    const ofEnemies = isEnemy(this);
    let percent = 0;
    for (const other of battleEnemy) percent += other.getTotalRangeEffect(abilityCase, ofEnemies, this.x, this.y);
    for (const other of battleOwn) percent += other.getTotalRangeEffect(abilityCase, !ofEnemies, this.x, this.y);
    for (const other of battleFriend) percent += other.getTotalRangeEffect(abilityCase, !ofEnemies, this.x, this.y);
    return (ability * Math.max(LEAST_AREA, Math.min(percent, MOST_AREA))) / 100;
  },
} satisfies ThisType<HistoryActor>;
