/** Changes health and mana by a hit, including what the attacker gains or loses by it. Recovery is negative damage. */
import { services } from '../../services';
import { BattleType } from '../../state/battleTypes';
import { Functions } from '../../state/Functions';
import { ObjectManager } from '../../state/ObjectManager';
import { battle } from '../battle';
import type { Game_Battler } from '../battlers/Game_Battler';
import type { Game_Action } from './Game_Action';

/** True for the boss that all players of a server fight together. Its health is the same for all of them. */
export const isSharedBoss = (target: Game_Battler): boolean =>
  target.isEnemy() && !!Functions.getConfigValue('quanfuboss') && battle().getBattleType() === BattleType.BOSS;

function reportToBoss(loss: number): void {
  const boss = services.PveController?.getInstance();
  services.SocketManager.sendAttackHurtValue(loss, boss?.getBossID() ?? 0, boss?.getActivityID() ?? 0);
}

export const ActionStrike = {
  /** Records that the action has had an effect. */
  makeSuccess(target: Game_Battler): void {
    target.result().success = true;
  },

  executeDamage(target: Game_Battler, value: number): void {
    if (value === 0) target.result().critical = false;
    if (this.isHpEffect()) {
      this.executeHpDamage(target, value);
      if (isSharedBoss(target)) reportToBoss(value);
    }
    if (this.isMpEffect()) this.executeMpDamage(target, value);
  },

  executeHpDamage(target: Game_Battler, damage: number): void {
    const subject = this.subject()!;
    const value = this.isDrain() ? Math.min(target.hp, damage) : damage;
    const isRevived = value < 0 && target.hp === 0;
    // A hit with more damage than the target had health left allows another attack.
    if (value > target.hp && !subject.isAlreadyReAttack() && subject.isGuideAttack()) subject.setReAttack(true);
    this.makeSuccess(target);
    const taken = Math.min(target.hp, value);
    target.gainHp(-value);
    if (value > 0) target.onDamage(value);
    else if (isRevived) target.makeActions();
    this.gainDrainedHp(value);
    this.reboundAttack(subject, target, taken);
    const absorbed = subject.absorbRate(0);
    if (value !== 0 && absorbed !== 0 && this.isAttack()) {
      subject.gainHp(Math.floor(taken * absorbed));
      subject.performResultEffects();
    }
    if (subject.isSaintAttack()) this.saintAttack(subject);
    showOn(this, target);
  },

  executeMpDamage(target: Game_Battler, damage: number): void {
    const value = this.isMpRecover() ? damage : Math.min(target.mp, damage);
    if (value !== 0) this.makeSuccess(target);
    target.gainMp(-value);
    this.gainDrainedMp(value);
    showOn(this, target);
  },

  gainDrainedHp(value: number): void {
    drainingBattler(this)?.gainHp(value);
  },
  gainDrainedMp(value: number): void {
    drainingBattler(this)?.gainMp(value);
  },

  /** Returns a part of the damage to the attacker. */
  reboundAttack(subject: Game_Battler, target: Game_Battler, damage: number): void {
    const [byAttack, byPhysical, byAll] = [target.rebound(), target.reboundPhysical(), target.reboundPhysicalAll()];
    if (byAttack + byPhysical + byAll === 0 || battle().isInTurn()) return;
    const rate = byAll + (this.isAttack() ? byAttack : this.isPhysical() ? byPhysical : 0);
    subject.gainHp(Math.floor(-damage * rate));
    if (isSharedBoss(subject)) reportToBoss(damage * rate);
    subject.performResultEffects();
  },
} satisfies ThisType<Game_Action>;

function showOn(action: Game_Action, target: Game_Battler): void {
  if (!ObjectManager.$gameParty.inBattle()) return;
  const subject = action.subject();
  target.startDamagePopup();
  target.performResultEffects();
  if (subject !== target) subject?.startDamagePopup();
}

function drainingBattler(action: Game_Action): Game_Battler | null {
  return action.isDrain() ? (action._reflectionTarget ?? action.subject()) : null;
}
