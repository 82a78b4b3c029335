/** Creates the lists of commands that show an attack, a skill or the use of goods. `StateChanges` adds the effects. */
import { toast } from '../../../app/popups/toast';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import { Const } from '../../Const';
import type { ActionGain } from '../../combat/ActionGain';
import type { ActionSingleGain } from '../../combat/ActionSingleGain';
import type { BattleAI } from '../../combat/BattleAI';
import { effectCase } from '../../data/effectIds';
import type { SkillAttr } from '../../data/SkillAttr';
import { SkillCondition, SkillEffect, SkillTarget } from '../../data/skillCodes';
import { GameRes } from '../../GameRes';
import { SRPGApp } from '../../SRPGApp';
import { EffectSlot } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import { codes } from '../codes';
import { Script09_09_DelaySet } from '../flow/Script09_09_DelaySet';
import { Script21_15_ActorTalk2 } from '../talk/Script21_15_ActorTalk2';
import { Script22_16_CommonInfo } from '../talk/Script22_16_CommonInfo';
import { Script79_4f_BattleActorTurn } from '../units/Script79_4f_BattleActorTurn';
import { Script107_6b_CallMagic } from '../units/Script107_6b_CallMagic';
import type { ScriptGenerater } from './ScriptGenerater';
import { Sound } from './steps';

const HALF = 50;
/** Number of lines in each set of words for a deadly attack. */
const KILL_LINES = 3;
const STRIKE = 2 * Const.TIMER_ACTOR_ATTACK_FRAME;
const MONEY_SHOWS = Const.TIMER_ACTOR_HIT_DELAY + 15;
const FIRST_MAGIC = 99;

const MARKS = [
  'state_power',
  'state_intellegence',
  'state_defence',
  'state_explosion',
  'state_fortune',
  'state_speed',
  'state_obfuscation',
  'state_blind',
  'state_puzzle',
  'state_poison',
  'state_palsy',
  'state_stun',
] as const satisfies readonly (keyof ActionSingleGain)[];

/** Tells whether a skill affects its target. Either it changes a state, or it has a chance to hit. */
function takesHold(gain: ActionSingleGain): boolean {
  const hasMarks = MARKS.some((mark) => gain[mark]);
  return !!gain.state_probability && (hasMarks || !!gain.probability);
}

const isOf = (unit: HistoryActor, relation: number) => unit.relation === relation;

/** The words of a hero before a deadly attack. In half of the cases he says nothing. */
function warCry({ actor_id }: HistoryActor): string {
  const { actors, kill_words, killword } = SRPGApp.trData;
  if (Const.rand() % 100 >= HALF) return '';
  const isOwn = Const.rand() % 100 < HALF;
  const heroWords = actors[actor_id]?.rouse_word;
  if (heroWords && isOwn) return heroWords;
  return kill_words[killword[actor_id]!]?.[Const.rand() % KILL_LINES] ?? '';
}

export const ActionLists = {
  GenerateScriptListFromAI({ mostGain, curActor }: BattleAI): void {
    const [gain, unit] = [mostGain!, curActor!];
    this.cur_list = [];
    if (gain.good) this.GenerateScriptGood(gain, unit);
    else if (gain.skill) this.GenerateScriptSkill(gain, unit);
    else this.GenerateScriptAttack(gain, unit);
  },

  // ---------------------------------------------------------------- goods

  GenerateScriptGood(gain: ActionGain, user: HistoryActor): void {
    const { history, modConst, trData } = SRPGApp;
    const [{ oppo_actor, level_down }] = gain.gains as [ActionSingleGain];
    const target = oppo_actor!;
    const { good_id } = gain.good!;
    const goodIndex = trData.placeOfGood(gain.good!);
    const consumableIndex = goodIndex - modConst.NEW_NONE_CONSUME_GOODS_NUM;
    Sprite_SBattlerMove.SetGoodImage(goodIndex);
    if ((history.consume_goods[consumableIndex] ?? 0) > 0) history.consume_goods[consumableIndex]! -= 1;
    this.pose(user, Const.ACTOR_STATE_GOOD_GIVE);
    if (level_down) this.pose(target, Const.ACTOR_STATE_ATTACKED, 0, Const.TIMER_ACTOR_HIT_DELAY, 0, 0);
    else this.pose(target, Const.ACTOR_STATE_GOOD_ACCEPT);
    this.GenerateScriptState(gain, user);
    const enemy = history.getActorEnemyIndex(target.actor_id) >= 0 ? target.actor_id : 0;
    services.HttpManager.consumeItem(good_id, 1, enemy, ({ state }) => {
      if (state === 0) ObjectManager.$gameParty.loseUserItem(GameDataManager.getItemData(good_id), 1);
      else toast('使用道具失败');
    });
  },

  // ---------------------------------------------------------------- attacks

  GenerateScriptAttack(gain: ActionGain, attacker: HistoryActor): void {
    const isDeadly = !!gain.deadly_attack;
    const [first] = gain.gains;
    if (first) this.draw(attacker, first.oppo_actor!, isDeadly);
    for (const outcome of gain.gains) {
      const target = outcome.oppo_actor!;
      if (target.GetCurHp() <= 0)
        this.add(new Sound(GameRes.SOUND_ATTACK), new Script09_09_DelaySet(Const.TIMER_ACTOR_HIT_DELAY));
      else if (outcome.probability) this.hit(gain, attacker, outcome);
      else this.miss(attacker, target, isDeadly);
    }
    this.GenerateScriptState(gain, attacker);
    this.GenerateScriptUseGood(gain);
  },
  draw(attacker: HistoryActor, target: HistoryActor, isDeadly: boolean): void {
    this.add(new Script79_4f_BattleActorTurn(attacker.actor_id, target.actor_id));
    const cry = isDeadly ? warCry(attacker) : '';
    if (cry) this.add(new Script21_15_ActorTalk2(attacker.actor_id, `${attacker.actor_name}:\n${cry}`));
    this.pose(attacker, isDeadly ? Const.ACTOR_STATE_DEADLY_ATTACK_PREPARE : Const.ACTOR_STATE_ATTACK_PREPARE_SOUND);
    this.pose(attacker, Const.ACTOR_STATE_NORMAL_ATTACK, 0, STRIKE);
  },
  hit(gain: ActionGain, attacker: HistoryActor, { oppo_actor, gain_hp, gain_mp }: ActionSingleGain): void {
    const target = oppo_actor!;
    const money = gain.need_money_defense_num;
    this.add(
      new Sound(gain.deadly_attack ? GameRes.SOUND_DEAD_ATTACK_HIT : GameRes.SOUND_ATTACK_HIT),
      new Script09_09_DelaySet(Const.TIMER_ACTOR_HIT_DELAY),
    );
    this.pose(target, Const.ACTOR_STATE_ATTACKED, 0, Const.TIMER_ACTOR_HIT_DELAY, gain_hp, gain_mp);
    const earns = (relation: number) => isOf(attacker, relation) && !!attacker.good_effects[EffectSlot.EARNS];
    if (money < 0 && (target.good_money_defense || earns(Const.ACTOR_RELATION_ENEMY)))
      this.pose(target, Const.ACTOR_STATE_MONEY_CHANGE, 0, MONEY_SHOWS, money);
    else if (money > 0 && earns(Const.ACTOR_RELATION_OWN))
      this.pose(attacker, Const.ACTOR_STATE_MONEY_CHANGE, 0, MONEY_SHOWS, money);
  },
  miss(attacker: HistoryActor, target: HistoryActor, isDeadly: boolean): void {
    this.add(
      new Sound(isDeadly ? GameRes.SOUND_DEADLY_ATTACK_NO_HIT : GameRes.SOUND_ATTACK_NO_HIT),
      new Script79_4f_BattleActorTurn(target.actor_id, attacker.actor_id),
    );
    this.pose(target, Const.ACTOR_STATE_ACTION_DEF, 0, Const.TIMER_ACTOR_HIT_DELAY, 0, 0);
    if (isOf(target, Const.ACTOR_RELATION_OWN) && SRPGApp.modConst.MISS_PERCENT) target.state_missed += 1;
  },

  // ---------------------------------------------------------------- skills

  GenerateScriptSkill(gain: ActionGain, caster: HistoryActor): void {
    const skill = gain.skill!;
    const [first] = gain.gains;
    const results = gain.gains.filter(({ land_strict }) => !land_strict);
    if (first) this.incant(skill, caster, first.oppo_actor ?? caster);
    for (const outcome of results) {
      const tile = placeOf(outcome, caster);
      this.add(new Script107_6b_CallMagic(outcome.skill_act, tile.x, tile.y));
    }
    if (skill.sound && results.some(({ oppo_actor }) => oppo_actor)) this.add(new Sound(skill.sound));
    for (const outcome of results) this.reach(gain, skill, caster, outcome);
    this.GenerateScriptState(gain, caster);
    this.GenerateScriptUseGood(gain);
  },
  incant(skill: SkillAttr, caster: HistoryActor, target: HistoryActor): void {
    if (skill.skill_limit === SkillCondition.PAID_IN_GOODS) {
      Sprite_SBattlerMove.SetGoodImage(SRPGApp.history.GetSkillNeedConsume(caster, skill.skill_id + 1) - 1);
      this.pose(target, Const.ACTOR_STATE_GOOD_GIVE);
      this.pose(target, Const.ACTOR_STATE_GOOD_ACCEPT);
    }
    this.add(new Script79_4f_BattleActorTurn(caster.actor_id, target.actor_id, 0, Const.TIMER_ACTOR_TURN_DELAY));
    this.pose(caster, Const.ACTOR_STATE_SKILL_PREPARE);
    this.add(new Script22_16_CommonInfo(skill.skill_name, codes.CMD_SHOW_SKILL_NAME));
    if (skill.animal) {
      caster.animal = skill.animal;
      this.pose(caster, Const.ACTOR_STATE_SKILL_PREPARE_ANIMAL);
    }
    if (skill.skill_meff) this.add(new Script107_6b_CallMagic(skill.skill_meff + FIRST_MAGIC, target.x, target.y));
  },
  reach(gain: ActionGain, skill: SkillAttr, caster: HistoryActor, outcome: ActionSingleGain): void {
    const target = outcome.oppo_actor;
    if (!target) return;
    this.add(new Script09_09_DelaySet(Const.TIMER_ACTOR_HIT_DELAY));
    if (!takesHold(outcome)) {
      outcome.gain_hp = outcome.gain_mp = 0;
      this.pose(target, Const.ACTOR_STATE_ACTION_DEF, 0, 0, 0, 0);
      return;
    }
    const isHarm = skill.skill_object === SkillTarget.OPPONENTS;
    if (skill.effectAnimal) {
      target.effectAnim = skill.effectAnimal;
      if (isHarm) target.isShowSkillHit = true;
    }
    const pose = isHarm ? Const.ACTOR_STATE_ATTACKED : Const.ACTOR_STATE_CELEBRATE_NO_SOUND;
    const { gain_hp, gain_mp } = outcome;
    this.pose(target, skill.effectAnimal ? Const.ACTOR_STATE_SKILL_ATTACKED : pose, 0, 0, gain_hp, gain_mp);
    this.add(new Script09_09_DelaySet(2 * Const.TIMER_ACTOR_HIT_DELAY));
    const money = gain.need_money_defense_num;
    const isPaid =
      skill.skill_limit === SkillCondition.PAID_IN_MONEY || effectCase(skill.seid) === SkillEffect.STEALS_MONEY;
    if (money && isPaid && !isOf(caster, Const.ACTOR_RELATION_ENEMY))
      this.pose(caster, Const.ACTOR_STATE_MONEY_CHANGE, 0, Const.TIMER_GOOD_GIVE_FRAME, money);
  },
} satisfies ThisType<ScriptGenerater>;

/** Tile on which a skill is shown: that of a unit that returns to the field, otherwise that of the target. */
function placeOf(gain: ActionSingleGain, caster: HistoryActor): { x: number; y: number } {
  if (gain.actor_relive) return { x: gain.actor_relive_px, y: gain.actor_relive_py };
  if (gain.actor_revive) return { x: gain.actor_revive_px, y: gain.actor_revive_py };
  return gain.oppo_actor ?? caster;
}
