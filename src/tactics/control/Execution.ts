/** Carries out the chosen action, and then decides whether the unit may act again. */
import { EventManager } from '../../app/bus/EventManager';
import { toast } from '../../app/popups/toast';
import { services } from '../../services';
import { Const } from '../Const';
import type { ActionGain } from '../combat/ActionGain';
import type { ActionSingleGain } from '../combat/ActionSingleGain';
import type { BattleAI } from '../combat/BattleAI';
import { AT_ONCE } from '../combat/choice/PossibleActions';
import { effectCase } from '../data/effectIds';
import type { GoodAttr } from '../data/GoodAttr';
import { GoodUse } from '../data/goodUses';
import type { Point } from '../data/records';
import type { SkillAttr } from '../data/SkillAttr';
import { SkillEffect } from '../data/skillCodes';
import { SRPGApp } from '../SRPGApp';
import { CERTAIN, EffectSlot } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import type { BattleControler } from './BattleControler';
import { followersOf, noteJoining, pursuersOf } from './Joining';
import { WarState } from './states';
import { warHud } from './surroundings';

/** Uses of goods. Some change `extend_value`, others teach an effect or a skill. */
const EXTENDS: Readonly<Record<number, 1 | -1>> = { [GoodUse.EXTENDS]: 1, [GoodUse.SHORTENS]: -1 };
const TEACHES: readonly number[] = [GoodUse.TEACHES_EFFECT, GoodUse.TEACHES_SKILL];

/**
 * Gear may allow a target to attack first. The two units then change roles: the target is the attacker of the action
 * that begins now, and the original attack follows as its counterattack.
 */
function letTargetStrikeFirst(ai: BattleAI, attacker: HistoryActor): void {
  ai.need_xianshou = ai.is_xianshou = 0;
  const { need_back, gains } = ai.mostGain!;
  const target = gains[0]?.oppo_actor;
  if (!need_back || target?.good_xianshou !== CERTAIN || target.GetCurHp() <= 0) return;
  ai.need_xianshou = ai.is_xianshou = 1;
  ai.curActor = target;
  ai.mostGain = ai.GetAttackGain(target.x, target.y, attacker.x, attacker.y);
  ai.mostGain.need_back = 1;
}

/** Decides at random how the attack or skill is done, and how the target reacts automatically. */
function drawKind(ai: BattleAI, { skill, good, gains }: ActionGain): void {
  const target = gains[0]?.oppo_actor;
  if (skill) ai.GenerateSkillType(skill);
  else if (!good) ai.GenerateAttackType();
  if (target) ai.skill_need_auto = target.TrySkillAuto();
  if (skill && effectCase(skill.seid) === SkillEffect.STRIKES_TWICE_MORE) ai.skill_double_hit = 3;
}

export const Execution = {
  ActorDoAction(): void {
    const { ai } = this;
    this.battle_state = WarState.DO_ACTION;
    ai.induct_num = ai.bravely_fight_num = 0;
    const acting = SRPGApp.history.cur_actor!;
    letTargetStrikeFirst(ai, acting);
    const action = ai.mostGain!;
    const striker = ai.curActor!;
    const target = action.gains[0]?.oppo_actor;
    const isBlow = !action.skill && !action.good;
    drawKind(ai, action);

    const pushed: Point = { x: 0, y: 0 };
    if (striker.good_effects[EffectSlot.PUSHES] && target && isBlow) {
      this.needAssault(striker, target, pushed);
      action.need_back = 1;
    }
    if (acting.good_bravely_fight) acting.need_twice_good_bravely_fight = 0;

    // Without a target, an action has no outcome.
    const isEmpty = !action.gains.length;
    if (!isEmpty) ai.GenerateRealGain();
    if (isEmpty || ai.stopCurrAction) return this.takeActionBack(action);
    ai.gainList = ai.gainList.filter((offered) => offered !== action);
    this.script_handler.GenerateScriptListFromAI(ai);
    services.BattleControler.ClearGain();
    if (target && striker.good_effects[EffectSlot.SELF_SKILL_PURSUIT]) ai.need_skill_followBySelf = target.actor_id + 1;
    if (isBlow && target && target.GetCurHp() + (action.gains[0]?.gain_hp ?? 0) > 0) {
      const tile = ai.need_assault_attack === 1 ? pushed : target;
      this.gatherJoining(striker, target, tile);
    }
    if (services.BattleControler.OPEN_BATTLESCENE_CG) EventManager.event('game_BattleSceeFightAnimStart', ai);
  },
  /**
   * Cancels an action that had no effect. The player may choose another target, but a unit of the computer is finished.
   */
  takeActionBack(action: ActionGain): void {
    const { ai } = this;
    ai.stopCurrAction = false;
    ai.ClearFollowUps();
    ai.mostGain = null;
    if (services.BattleControler.auto_running) return this.finishWithoutAction();
    if (action.gains.length) ai.gainList.push(action);
    this.battle_state = WarState.SHOW_ATTACK_REGION;
  },
  gatherJoining(striker: HistoryActor, target: HistoryActor, targetTile: Point): void {
    const { ai } = this;
    if (!ai.need_pursuit_attack) {
      ai.need_pursuit_attack = noteJoining(
        ai.need_pursuit_attack_actor,
        target,
        pursuersOf(striker, targetTile, false),
      );
    }
    if (!ai.skill_need_follow) {
      ai.skill_need_follow = noteJoining(ai.skill_need_follow_actor, target, followersOf(striker, targetTile, false));
    }
  },

  // ---------------------------------------------------------------- choosing

  /** Selects a skill. With null the player chooses a target for a normal attack again. */
  SelectSkill(skill: SkillAttr | null): void {
    const refusal = skill && this.refusal(true);
    if (refusal) return toast(refusal);
    this.curSkill = skill;
    this.battle_state = WarState.SHOW_ATTACK_REGION;
    if (!skill) return;
    this.ai.GenerateSkillGainList(skill, Sprite_SBattlerMove.move_index);
    if (SRPGApp.trData.hitArea[skill.use_region]?.length !== AT_ONCE) return;
    this.ai.mostGain = this.ai.gainList.pop() ?? null;
    if (this.ai.mostGain) this.ActorDoAction();
  },
  SelectGood(good: GoodAttr | null): void {
    if (!good) return this.cancelSelectGood();
    const refusal = this.refusal();
    if (refusal) return toast(refusal);
    const { history, modConst, trData } = SRPGApp;
    const change = EXTENDS[good.ueid];
    if (change) {
      const consumableIndex = trData.placeOfGood(good) - modConst.NEW_NONE_CONSUME_GOODS_NUM;
      if ((history.consume_goods[consumableIndex] ?? 0) > 0) history.consume_goods[consumableIndex]! -= 1;
      history.extend_value = Math.min(Math.max(history.extend_value + change * good.power, 0), 100);
      return this.cancelSelectGood();
    }
    this.curGood = good;
    this.battle_state = WarState.SHOW_ATTACK_REGION;
    this.ai.GenerateGoodGainList(good, Sprite_SBattlerMove.move_index);
  },

  /**
   * Result of the offered action for its first target on a tile. With `setMost` the action also becomes the chosen one.
   */
  getSingleGain(x: number, y: number, setMost: number): ActionSingleGain | null {
    const unit = SRPGApp.history.cur_actor!;
    const refusal = setMost ? this.refusal(!!this.curSkill) : '';
    if (refusal) {
      toast(refusal);
      return null;
    }
    const isMeant = ({ hitPoint, point }: (typeof this.ai.gainList)[number]) =>
      hitPoint.x === x && hitPoint.y === y && point.x === unit.x && point.y === unit.y;
    const offered = this.ai.gainList.filter(isMeant).at(-1);
    if (setMost && offered) {
      this.ai.mostGain = offered;
      this.ai.gainList = this.ai.gainList.filter((candidate) => !isMeant(candidate));
    }
    return offered?.gains[0] ?? null;
  },

  // ---------------------------------------------------------------- after the action

  SetActionfinish(actor: HistoryActor | null = null): void {
    const { ai, curGood, curSkill } = this;
    const unit = actor ?? SRPGApp.history.cur_actor;
    const hasKilled = (ai.mostGain?.iRealKillNum ?? 0) > 0;
    this.isMoveEnd = false;
    ai.ClearGainList();
    if (!unit) return;
    const isPlayed = unit.relation !== Const.ACTOR_RELATION_OWN || services.BattleControler.tuoGuan;
    if (!unit.good_effects[EffectSlot.NEVER_DONE]) this.spendAction(unit, hasKilled);
    // Otherwise the computer would choose the same unit forever.
    else if (isPlayed) unit.action_finished = 1;

    const start = Sprite_SBattlerMove.moveList?.[0]?.point;
    const hasMoved = !!start && (start.x !== unit.x || start.y !== unit.y);
    if (curGood && TEACHES.includes(curGood.ueid) && !hasMoved) unit.action_finished = 0;
    if (curSkill && effectCase(curSkill.seid) === SkillEffect.JUMPS) unit.action_finished = 0;
    warHud()?.paintActor();
  },
  spendAction(unit: HistoryActor, hasKilled: boolean): void {
    const extraActions = unit.good_effects[EffectSlot.MORE_AFTER_KILLS];
    if (!extraActions || !hasKilled) unit.iActionNum = -1;
    else if (unit.iActionNum === -1) unit.iActionNum = extraActions;

    if (unit.iActionNum > 0) {
      unit.iActionNum -= 1;
      if (unit.good_twice_action) unit.iTwiceAction = 1;
    } else if (unit.good_twice_action && !unit.iTwiceAction) {
      if (!this.curGood || !TEACHES.includes(this.curGood.ueid)) unit.iTwiceAction = 1;
    } else if (unit.actor_only_move === 1) unit.actor_only_move = 2;
    else {
      unit.action_finished = 1;
      unit.actor_only_move = 0;
    }
  },
} satisfies ThisType<BattleControler>;
