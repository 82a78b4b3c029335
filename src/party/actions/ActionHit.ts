/** Applies an action to one battler: whether it hits, who takes the damage, how much, and what follows. */
import { random } from '../../engine/base/random';
import { Certainty } from '../../state/battlerCodes';
import { EffectCode } from '../../state/effectCodes';
import { Functions } from '../../state/Functions';
import { formulaIds } from '../../state/formulaIds';
import { ObjectManager } from '../../state/ObjectManager';
import type { UsableEffect } from '../../state/rows';
import type { Game_Battler } from '../battlers/Game_Battler';
import { plainBound } from '../battlers/strength/BattlerTraits';
import { amountOf, formulaValue } from '../battlers/strength/traitValues';
import { isSharedBoss } from './ActionStrike';
import type { Game_Action } from './Game_Action';
import { Game_ActionResult } from './Game_ActionResult';

const [MAN, WOMAN] = [1, 2];

/** Formulas of the chances, each with its minimum and maximum. */
const PHYSICAL_HIT = {
  formula: formulaIds.weaponHit,
  least: [formulaIds.leastWeaponHit, '0.25'],
  most: [formulaIds.mostWeaponHit, '1'],
} as const;
const OTHER_HIT = {
  formula: formulaIds.skillHit,
  least: [formulaIds.leastSkillHit, '0.5'],
  most: [formulaIds.mostSkillHit, '1'],
} as const;
const CRITICAL = {
  formula: formulaIds.critical,
  least: [formulaIds.leastCritical, '0'],
  most: [formulaIds.mostCritical, '0.75'],
} as const;

type Bound = readonly [formula: number, standard: string];
interface Chance {
  formula: number;
  least: Bound;
  most: Bound;
}

const limitChance = (chance: number, { least, most }: Chance) =>
  Math.min(plainBound(...most), Math.max(plainBound(...least), chance));

export const ActionHit = {
  /** Applies the action and returns the damage; 0 when the user has left the battle. */
  apply(target: Game_Battler): number {
    target._result = new Game_ActionResult();
    const subject = this.subject();
    if (!subject) return 0;
    subject._result = subject === target ? target._result : new Game_ActionResult();
    const damage = this.old_apply(target);
    if (ObjectManager.$gameParty.inBattle()) {
      target.startDamagePopup();
      target.performResultEffects();
      if (subject !== target) subject.startDamagePopup();
    }
    return damage;
  },

  old_apply(target: Game_Battler): number {
    const subject = this.subject()!;
    const result = target.result();
    subject.clearResult();
    result.clear();
    result.used = this.testApply(target);
    const chance = this.itemHit(target) - this.itemEva(target);
    result.missed = result.used && random() > limitChance(chance, this.isPhysical() ? PHYSICAL_HIT : OTHER_HIT);
    result.evaded = evades(this, target);
    if (strikesSurely(this, subject)) result.missed = result.evaded = false;
    result.physical = this.isPhysical();
    result.drain = this.isDrain();
    if (!result.isHit()) return 0;

    // A living protector takes the damage.
    const bearer = this.item().damage.type > 0 && target.protectObj?.isAlive() ? target.protectObj : target;
    const damage = this.item().damage.type > 0 ? strike(this, bearer, result) : 0;
    for (const effect of this.item().effects) this.applyItemEffect(bearer, effect);
    this.applyItemUserEffect();
    return damage;
  },

  // ---------------------------------------------------------------- chances

  itemHit(target: Game_Battler): number {
    if (this.isCertainHit()) return 1;
    if (this.isMagical()) return chanceBy(this, OTHER_HIT, target);
    return chanceBy(this, PHYSICAL_HIT, target) + this.item().successRate * 0.01 * this.subject()!.hit;
  },
  itemEva(target: Game_Battler): number {
    if (this.isPhysical()) return target.eva;
    return this.isMagical() ? target.mev : 0;
  },
  itemCri(target: Game_Battler): number {
    return this.item().damage.critical ? this.subject()!.cri * (1 - target.cev) : 0;
  },
  /** Chance that the target counterattacks and, below, that it reflects magic. */
  itemCnt(target: Game_Battler): number {
    return this.isPhysical() && target.canMove() ? target.cnt : 0;
  },
  itemMrf(target: Game_Battler): number {
    return this.isMagical() ? target.mrf : 0;
  },

  // ---------------------------------------------------------------- damage

  /** Limits the damage of one hit to a share of the target's maximum health. */
  applyYuanlihudun(damage: number, target: Game_Battler): number {
    const share = target.yuanlihudunValue();
    return share > 0 ? Math.min(damage, target.mhp * share) : damage;
  },

  traitConsumeMP(target: Game_Battler): void {
    const loss = formulaValue(this.subject()!.consumeTargetMP(), { a: this.subject()!, b: target });
    if (loss !== 0) this.executeMpDamage(target, loss);
  },

  /** Bonus to the damage that depends on the type of action and on the genders of attacker and target. */
  getAttackHurtAdditionValue(target: Game_Battler): number {
    const subject = this.subject()!;
    const [subjectGender, targetGender] = [subject.getBattlerGender(), target.getBattlerGender()];
    const additions: readonly (readonly [applies: boolean, battler: Game_Battler, kind: number])[] = [
      [this.isAttack(), subject, 0],
      [this.isSkill(), subject, 1],
      [targetGender === MAN, subject, 2],
      [targetGender === WOMAN, subject, 3],
      [subjectGender === MAN, target, 4],
      [subjectGender === WOMAN, target, 5],
    ];
    return additions.reduce((sum, [applies, owner, kind]) => sum + (applies ? owner.attackHurtAddition(kind) : 0), 0);
  },

  /**
   * Bonus against targets with certain states. The trait's value lists the states, followed by the bonus: "12|15|0.2".
   */
  getStateHurtAddition(target: Game_Battler): number {
    const subject = this.subject()!;
    const bonusFor = (owner: Game_Battler, kind: number, affected: Game_Battler) =>
      owner.stateHurtAddtion(kind).reduce((sum, { value }) => {
        const [addition, ...states] = String(value).split('|').reverse();
        return states.some((id) => affected.isStateAffected(Number(id))) ? sum + amountOf(addition) : sum;
      }, 0);
    return bonusFor(subject, 0, target) + bonusFor(target, 1, subject);
  },

  otherDemageJusge(): UsableEffect[] {
    return this.isSkill() ? this.item().effects.filter(({ code }) => code === EffectCode.FURTHER_DAMAGE) : [];
  },
} satisfies ThisType<Game_Action>;

function chanceBy(action: Game_Action, { formula }: Chance, b: Game_Battler): number {
  return formulaValue(Functions.getFormula(formula) ?? '', { a: action.subject()!, b });
}

function evades(action: Game_Action, target: Game_Battler): boolean {
  const kinds = [action.isAttack(), action.isPhysical() && action.isSkill(), action.isMagicSkill()];
  return kinds.some((applies, kind) => applies && target.isEvadedDemage(kind));
}

function strikesSurely(action: Game_Action, subject: Game_Battler): boolean {
  return (
    (action.isAttack() && subject.isReHit(Certainty.ATTACKS_HIT)) ||
    (action.isSkill() && subject.isReHit(Certainty.SKILLS_HIT))
  );
}

function isCritical(action: Game_Action, target: Game_Battler): boolean {
  const subject = action.subject()!;
  const bonus = action.isSkill() ? Math.max(subject.skillCritAdd(), 0) : 0;
  const chance = limitChance(action.itemCri(target) + chanceBy(action, CRITICAL, target), CRITICAL) + bonus;
  return random() < chance || (action.isAttack() && subject.isReHit(Certainty.CRITICAL_ATTACKS));
}

function strike(action: Game_Action, target: Game_Battler, result: Game_ActionResult): number {
  const subject = action.subject()!;
  result.critical = isCritical(action, target);
  let value = action.makeDamageValue(target, result.critical);
  if (target.getDeathMark()) value *= 1 + target.getDeathValue();
  const mark = subject.deathMark();
  if (mark !== 0) target.setDeathMark(true, mark);
  const blockedTurns = subject.getStopRecoverCount();
  if (blockedTurns !== 0) target.setRecoverMark(true, blockedTurns);
  if (subject.isDoubleAtk()) value *= 2;
  if (action.isAttack()) value += Math.max(subject.sunder(), 0);
  action.traitConsumeMP(target);
  value *= 1 + action.getAttackHurtAdditionValue(target) + action.getStateHurtAddition(target);
  value = Math.floor(action.applyYuanlihudun(value, target));
  action.executeDamage(target, value);
  return value + furtherDamage(action, target);
}

/**
 * Additional damage from traits. Shares of maximum health don't count against the shared boss, for whom they would be
 * too much.
 */
function furtherDamage(action: Game_Action, target: Game_Battler): number {
  const subject = action.subject()!;
  const list = action.otherDemageJusge();
  if (subject.otherDemageJudge() === 0 && !list.length) return 0;
  const [health, mana, hasShare] = subject.otherDemageNumDeal(subject, target, list);
  if (hasShare && isSharedBoss(target)) return 0;
  if (health > 0) action.executeDamage(target, health);
  if (mana > 0) action.executeMpDamage(target, mana);
  return Math.max(health, 0);
}
