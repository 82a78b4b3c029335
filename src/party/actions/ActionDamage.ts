/** Calculates the damage of a hit, before marks and bonuses of the battle. Recovery is negative damage. */
import { roundHalfUp } from '../../engine/base/num';
import { randomBelow } from '../../engine/base/random';
import { calculate, type NamedValues } from '../../engine/expr';
import { Certainty } from '../../state/battlerCodes';
import { GameDataManager } from '../../state/GameDataManager';
import type { Usable } from '../../state/rows';
import type { Game_Battler } from '../battlers/Game_Battler';
import { amountOf, reportUnreadable } from '../battlers/strength/traitValues';
import type { Game_Action } from './Game_Action';

/** Id of a skill that does less damage than an attack, but has other effects. */
const LIGHT_BLOW = 3;
const LIGHT_SHARE = 0.65;

/** Elements above 10 stand for arms. The first six restraints work against them. */
const FIRST_ARMS = 10;
const RESTRAINTS = 6;

const CRITICAL = 2;

/** Values of the game variables by id, for formulas that read them. */
function variables(): unknown[] {
  const gameVariables = GameDataManager.gameVariables;
  return Array.from({ length: gameVariables._data.length }, (_, id) => gameVariables.value(id));
}

/** Result of a damage formula, at least 1; 0 if it has no result, null if it is invalid. */
function strengthOf(formula: unknown, names: NamedValues): number | null {
  try {
    const value = calculate(formula, names, Number.NaN);
    return Number.isNaN(value) ? 0 : Math.max(value, 1);
  } catch {
    reportUnreadable(String(formula));
    return null;
  }
}

export const ActionDamage = {
  makeDamageValue(target: Game_Battler, critical: boolean): number {
    const { variance } = this.item().damage;
    const base = this.evalDamageFormula(target);
    let rate = 1 + this.calcElementRate(target);
    if (this.isPhysical()) rate += target.pdr;
    if (this.isMagical()) rate += target.mdr;
    if (base < 0) rate *= target.rec;
    let value = base * rate;
    if (critical) value = this.applyCritical(value, target);
    value = this.applyVariance(value, variance);
    value = this.applyGuard(value, target);
    return roundHalfUp(this.applyChuantouDamageRate(value, target));
  },

  /** Damage by the formula. Temporary changes of the target's defence are reset at the end. */
  evalDamageFormula(target: Game_Battler): number {
    const item = this.item();
    const a = this.subject()!;
    const { atk } = a;
    if (a.isSaintAttack()) this.saintAttack(a);
    const { def } = target;
    const mentalDefenses = [0, 1].filter((type) => target.isMentalDefense(type) !== 0);
    for (const type of mentalDefenses) this.mentalDefense(target, type);
    this.restainArms(a, target);

    const names = {
      a,
      b: target,
      item,
      atk,
      def,
      get v() {
        return variables();
      },
    };
    const strength = strengthOf(item.damage.formula, names);
    if (mentalDefenses.length || this._hasRestain) this.resetDef(target);
    this._hasRestain = false;
    if (strength === null) return 0;

    let value = this.isRecover() ? -strength : strength;
    if (item.id === LIGHT_BLOW) value *= LIGHT_SHARE;
    if (this.isSkill()) value *= this.addSpellOutPut(a, item);
    return this.isAttack() && !this._isEvaluate ? value + spendMana(a) : value;
  },

  /**
   * Replaces the attacker's attack by magic attack for the formula. That lasts until the battle is over, and each of
   * his blows sets it anew.
   */
  saintAttack(subject: Game_Battler): Game_Battler {
    subject.atk = subject.ints;
    return subject;
  },
  /**
   * Changes the target's defence for the formula: type 0 adds a share of its magic attack, type 1 replaces it by that.
   */
  mentalDefense(battler: Game_Battler, type: number): Game_Battler {
    battler.def = type === 0 ? battler.def + battler.ints * battler.isMentalDefense(type) : battler.ints;
    return battler;
  },
  restainArms(subject: Game_Battler, target: Game_Battler): Game_Battler {
    const arms = target.attackElements();
    for (const { dataId, value } of arms.length ? subject.getRestrain() : []) {
      if (dataId < 1 || dataId > RESTRAINTS || !arms.includes(FIRST_ARMS + dataId)) continue;
      this._hasRestain = true;
      target.def = target.def * amountOf(value);
    }
    return target;
  },
  /** Gives the defender his own defence back: 0 ends what stood in for it. */
  resetDef(battler: Game_Battler): Game_Battler {
    battler.def = 0;
    return battler;
  },

  /** Bonus for magic of an element from the attacker's traits. */
  addSpellOutPut(a: Game_Battler, { damage }: Pick<Usable, 'damage'>): number {
    return 1 + a.getSpell(damage.elementId === -1 ? 1 : damage.elementId);
  },

  calcElementRate(target: Game_Battler): number {
    const { elementId } = this.item().damage;
    return elementId < 0
      ? this.elementsMaxRate(target, this.subject()!.attackElements())
      : target.elementRate(elementId);
  },
  elementsMaxRate(target: Game_Battler, elements: readonly number[]): number {
    return elements.length ? Math.max(...elements.map((id) => target.elementRate(id))) : 1;
  },

  applyCritical(damage: number, target: Game_Battler): number {
    const subject = this.subject()!;
    if (this.isAttack() && target.isReHit(Certainty.NO_CRITICAL_DAMAGE)) return damage;
    const kinds = [this.isAttack(), this.isPhysical() && this.isSkill(), this.isMagicSkill()];
    const bonus = kinds.map((applies, id) => (applies ? subject.critDemage(id) : 0)).find((more) => more > 0) ?? 0;
    return damage * (CRITICAL + bonus);
  },
  applyVariance(damage: number, variance: number): number {
    const maximum = Math.floor(Math.max((Math.abs(damage) * variance) / 100, 0));
    const change = randomBelow(maximum + 1) + randomBelow(maximum + 1) - maximum;
    return damage >= 0 ? damage + change : damage - change;
  },
  /** Damage after the target's guard, which divides it by two or, with a guard strength, by more. */
  applyGuard(damage: number, target: Game_Battler): number {
    return damage > 0 && target.isGuard() ? damage / (2 * (target.grd || 1)) : damage;
  },
  /** Damage for battlers behind the target of a penetrating attack. Their reduced rate counts once. */
  applyChuantouDamageRate(damage: number, target: Game_Battler): number {
    const rate = target.getDamageRate();
    target.clearDamageRate();
    return damage * rate;
  },
} satisfies ThisType<Game_Action>;

/** Uses up the mana that some attackers put into an attack, and returns the bonus. */
function spendMana(a: Game_Battler): number {
  const share = a.isMpHit();
  if (!share) return 0;
  const { mp } = a;
  a.setMp(mp * share);
  return mp;
}
