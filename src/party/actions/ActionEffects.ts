/** Effects of skills and items other than damage: recovery, states, changed attributes, escape, learning. */
import { random } from '../../engine/base/random';
import { BattlerCodes, TurnLoss } from '../../state/battlerCodes';
import { EffectCode } from '../../state/effectCodes';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { UsableEffect } from '../../state/rows';
import { FOR_OPPONENTS } from '../../state/scopes';
import { BattlerMarks } from '../battlers/condition/BattlerMarks';
import { DEATH } from '../battlers/condition/BattlerStates';
import type { Game_Battler } from '../battlers/Game_Battler';
import { formulaValue } from '../battlers/strength/traitValues';
import type { Game_Action } from './Game_Action';

const SPECIAL_EFFECT_ESCAPE = 0;
/** Difference in luck that changes a chance by one percent. */
const LUCK_STEP = 50;

type Apply = (action: Game_Action, target: Game_Battler, effect: UsableEffect) => void;

/** Effects by their code. */
const EFFECTS: Readonly<Record<number, Apply>> = {
  [EffectCode.HEALTH]: (action, target, effect) => action.itemEffectRecoverHp(target, effect),
  [EffectCode.MANA]: (action, target, effect) => action.itemEffectRecoverMp(target, effect),
  [EffectCode.TECHNIQUE]: (action, target, effect) => action.itemEffectGainTp(target, effect),
  [EffectCode.ADD_STATE]: (action, target, effect) => action.itemEffectAddState(target, effect),
  [EffectCode.REMOVE_STATE]: (action, target, effect) => action.itemEffectRemoveState(target, effect),
  [EffectCode.ADD_BUFF]: (action, target, effect) => action.itemEffectAddBuff(target, effect),
  [EffectCode.ADD_DEBUFF]: (action, target, effect) => action.itemEffectAddDebuff(target, effect),
  [EffectCode.REMOVE_BUFF]: (action, target, effect) => action.itemEffectRemoveBuff(target, effect),
  [EffectCode.REMOVE_DEBUFF]: (action, target, effect) => action.itemEffectRemoveDebuff(target, effect),
  [EffectCode.ESCAPE]: (action, target, effect) => action.itemEffectSpecial(target, effect),
  [EffectCode.GROW]: (action, target, effect) => action.itemEffectGrow(target, effect),
  [EffectCode.LEARN_SKILL]: (action, target, effect) => action.itemEffectLearnSkill(target, effect),
};

/** Whether an effect would change anything now, by code. Effects without a test always would. */
const TESTS: Readonly<Record<number, (target: Game_Battler, effect: UsableEffect) => boolean>> = {
  [EffectCode.HEALTH]: (target, { value1, value2 }) => target.hp < target.mhp || value1 < 0 || value2 < 0,
  [EffectCode.MANA]: (target, { value1, value2 }) => target.mp < target.mmp || value1 < 0 || value2 < 0,
  [EffectCode.ADD_STATE]: (target, { dataId }) => !target.isStateAffected(dataId),
  [EffectCode.REMOVE_STATE]: (target, { dataId }) => target.isStateAffected(dataId),
  [EffectCode.ADD_BUFF]: (target, { dataId }) => !target.isMaxBuffAffected(dataId),
  [EffectCode.ADD_DEBUFF]: (target, { dataId }) => !target.isMaxDebuffAffected(dataId),
  [EffectCode.REMOVE_BUFF]: (target, { dataId }) => target.isBuffAffected(dataId),
  [EffectCode.REMOVE_DEBUFF]: (target, { dataId }) => target.isDebuffAffected(dataId),
  [EffectCode.LEARN_SKILL]: (target, { dataId }) => target.isActor() && !target.isLearnedSkill(dataId),
};

export const ActionEffects = {
  applyItemEffect(target: Game_Battler, effect: UsableEffect): void {
    EFFECTS[effect.code]?.(this, target, effect);
  },
  /** Gives the user technique points for a successful action. */
  applyItemUserEffect(): void {
    const subject = this.subject()!;
    subject.gainSilentTp(Math.floor(this.item().tpGain * subject.tcr));
  },

  // ---------------------------------------------------------------- recoveries

  itemEffectRecoverHp(target: Game_Battler, effect: UsableEffect): void {
    const value = recoveryAmount(this, target, target.mhp, effect);
    if (value === 0) return;
    target.gainHp(value);
    this.makeSuccess(target);
  },
  itemEffectRecoverMp(target: Game_Battler, effect: UsableEffect): void {
    const value = recoveryAmount(this, target, target.mmp, effect);
    if (value === 0) return;
    target.gainMp(value);
    this.makeSuccess(target);
  },
  itemEffectGainTp(target: Game_Battler, { value1 }: UsableEffect): void {
    const value = Math.floor(value1);
    if (value === 0) return;
    target.gainTp(value);
    this.makeSuccess(target);
  },

  // ---------------------------------------------------------------- states

  /** Adds a state. Id 0 stands for the states that the user's attacks cause. */
  itemEffectAddState(target: Game_Battler, effect: UsableEffect): void {
    if (effect.dataId === 0) this.itemEffectAddAttackState(target, effect);
    else if (effect.scope) this.itemEffectAddNormalStateNew(effect);
    else this.itemEffectAddNormalState(target, effect);
  },

  itemEffectAddAttackState(target: Game_Battler, { value1 }: UsableEffect): void {
    const subject = this.subject()!;
    for (const stateId of subject.attackStates()) {
      const chance = value1 * (1 + target.stateRate(stateId)) * subject.attackStatesRate(stateId);
      if (random() < chance) afflict(this, target, stateId);
    }
  },

  itemEffectAddNormalState(target: Game_Battler, effect: UsableEffect): void {
    const { dataId } = effect;
    if (random() >= stateChance(this, target, effect, this.item().scope)) return;
    const subject = this.subject()!;
    if (dataId === BattlerMarks.EFFECT_PROTECT && target.isStateAddable(dataId)) {
      subject.clearDEFObj();
      subject.setDEFObj(target);
    }
    afflict(this, target, dataId);
    for (const trait of GameDataManager.$dataStates[dataId]?.traits ?? []) {
      if (trait.code !== BattlerCodes.TRAIT_DEBUFF_HP_MP) continue;
      const loss = Math.floor(formulaValue(trait.value, { a: subject, b: target }));
      if (trait.dataId === TurnLoss.MANA) target.setMPReduce(loss);
      else target.setHPReduce(loss);
    }
  },

  /** Adds a state to the battlers in the effect's own range, instead of to the target. */
  itemEffectAddNormalStateNew(effect: UsableEffect): void {
    for (const target of this.getTargetsForFriendsByScope(effect.scope ?? 0)) {
      if (random() < stateChance(this, target, effect, effect.scope!)) afflict(this, target, effect.dataId);
    }
  },
  /** Called once at the beginning of an action. */
  applyItemEffectState(): void {
    for (const effect of this.item().effects) if (effect.scope) this.itemEffectAddNormalStateNew(effect);
  },

  itemEffectRemoveState(target: Game_Battler, { dataId, value1 }: UsableEffect): void {
    if (random() >= value1) return;
    target.removeState(dataId);
    this.makeSuccess(target);
  },

  // ---------------------------------------------------------------- attributes

  itemEffectAddBuff(target: Game_Battler, { dataId, value1 }: UsableEffect): void {
    target.addBuff(dataId, value1);
    this.makeSuccess(target);
  },
  itemEffectAddDebuff(target: Game_Battler, { dataId, value1 }: UsableEffect): void {
    if (random() >= target.debuffRate(dataId) * this.lukEffectRate(target)) return;
    target.addDebuff(dataId, value1);
    this.makeSuccess(target);
  },
  /** Always 0: luck prevents every weakening. */
  lukEffectRate(_target: Game_Battler): number {
    return 0;
  },
  itemEffectRemoveBuff(target: Game_Battler, { dataId }: UsableEffect): void {
    if (target.isBuffAffected(dataId)) endBuff(this, target, dataId);
  },
  itemEffectRemoveDebuff(target: Game_Battler, { dataId }: UsableEffect): void {
    if (target.isDebuffAffected(dataId)) endBuff(this, target, dataId);
  },

  // ---------------------------------------------------------------- other effects

  itemEffectSpecial(target: Game_Battler, { dataId }: UsableEffect): void {
    if (dataId !== SPECIAL_EFFECT_ESCAPE) return;
    target.escape();
    this.makeSuccess(target);
  },
  itemEffectGrow(target: Game_Battler, { dataId, value1 }: UsableEffect): void {
    target.addParam(dataId, Math.floor(value1));
    this.makeSuccess(target);
  },
  itemEffectLearnSkill(target: Game_Battler, { dataId }: UsableEffect): void {
    if (!target.isActor()) return;
    target.learnSkill(dataId);
    this.makeSuccess(target);
  },

  /** Reserves the common event of an item outside of battle. In battle, a step of the action does this. */
  applyGlobal(): void {
    if (!ObjectManager.$gameParty.inBattle()) this.old_applyGlobal();
  },
  old_applyGlobal(): void {
    for (const { code, dataId } of this.item().effects) {
      if (code === EffectCode.COMMON_EVENT) GameDataManager.gameTemp.reserveCommonEvent(dataId);
    }
  },

  testItemEffect(target: Game_Battler, effect: UsableEffect): boolean {
    return TESTS[effect.code]?.(target, effect) ?? true;
  },
  hasItemAnyValidEffects(target: Game_Battler): boolean {
    return this.item().effects.some((effect) => this.testItemEffect(target, effect));
  },
  testApply(target: Game_Battler): boolean {
    const fits = this.isForDeadFriend() === target.isDead();
    if (ObjectManager.$gameParty.inBattle()) {
      return fits || (this.isSkill() && this.isHpRecover());
    }
    return (
      fits &&
      (this.isForOpponent() ||
        (this.isHpRecover() && target.hp < target.mhp) ||
        (this.isMpRecover() && target.mp < target.mmp) ||
        this.hasItemAnyValidEffects(target))
    );
  },
} satisfies ThisType<Game_Action>;

function recoveryAmount(
  action: Game_Action,
  target: Game_Battler,
  maximum: number,
  { value1, value2 }: UsableEffect,
): number {
  const value = (maximum * value1 + value2) * target.rec;
  return Math.floor(action.isItem() ? value * action.subject()!.pha : value);
}

function afflict(action: Game_Action, target: Game_Battler, stateId: number): void {
  if (stateId === DEATH && target.isImmortal()) target.removeImmortal();
  target.addState(stateId);
  action.makeSuccess(target);
}

/** Chance of a state. For actions against opponents, luck reduces it, except for death. */
function stateChance(
  action: Game_Action,
  target: Game_Battler,
  { dataId, value1 }: UsableEffect,
  scope: number,
): number {
  let chance = value1;
  if (FOR_OPPONENTS.includes(scope) && dataId !== DEATH) {
    const luck = Math.floor((target.fortune - action.subject()!.fortune) / LUCK_STEP) / 100;
    chance = Math.min(Math.max(chance - luck, 0), 1);
  }
  return action.isCertainHit() ? chance : chance * (1 + target.stateRate(dataId));
}

function endBuff(action: Game_Action, target: Game_Battler, paramId: number): void {
  target.removeBuff(paramId);
  action.makeSuccess(target);
}
