/**
 * The longer follow-ups of an action: attacks on further opponents, allies that pursue the target, and skills that
 * follow. Also the end of the action.
 */
import { services } from '../../services';
import { Const } from '../Const';
import {
  ATTACK_TYPE_INDUCT,
  ATTACK_TYPE_NORMAL,
  ATTACK_TYPE_PURSUIT_ATTACK,
  SKILL_TYPE_FOLLOW,
  SKILL_TYPE_NORMAL,
  SKILL_TYPE_TWICE,
} from '../combat/codes';
import { valuesIn } from '../combat/questions';
import { SRPGApp } from '../SRPGApp';
import { CERTAIN, EffectSlot } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';
import type { BattleControler } from './BattleControler';
import { inArmOf, isAlive, isDazed } from './Chain';
import { WarState } from './states';

const acting = () => SRPGApp.history.cur_actor!;

/** Fields of the engine: the number of units that join in, and the list of their ids. */
const PURSUERS = {
  need_pursuit_attack: 'need_pursuit_attack_actor',
  need_pursuit_attack_back: 'need_pursuit_attack_back_actor',
} as const;
const FOLLOWERS = {
  skill_need_follow: 'skill_need_follow_actor',
  skill_need_follow_back: 'skill_need_follow_back_actor',
} as const;

/**
 * Tells whether a unit may attack again after this number of kills, because of its own effects or one of its pieces of
 * gear.
 */
function mayStrikeOn(unit: HistoryActor, kills: number): boolean {
  const pieces = [unit.weapon, unit.assist_good, unit.coat];
  const isKnown = (piece: (typeof pieces)[number]) =>
    !!piece.getGoodAttr() && piece.GetGoodID() < SRPGApp.trData.good_num;
  return unit.good_induct_hit > kills || pieces.some((piece) => isKnown(piece) && piece.getInductNum() > kills);
}

export const Series = {
  /** Makes another attack. The target may make a counterattack, and the attack may be repeated. */
  strikeNext(unit: HistoryActor, target: HistoryActor, attackType: number, drawsAnswer = true): void {
    this.strike(unit, target, attackType, drawsAnswer);
    if (unit.good_hit_twice === CERTAIN) this.ai.need_twice = 1;
  },

  // ---------------------------------------------------------------- further opponents

  fightBravely(): void {
    const { ai } = this;
    const unit = acting();
    const skipped = ai.bravely_fight_oppo_actor;
    ai.bravely_fight_oppo_actor = null;
    ai.need_bravely_fight = 0;
    if (isDazed(unit) || !isAlive(unit)) return;
    const next = [...inArmOf(unit)].find(([, opponent]) => opponent !== skipped);
    if (next) {
      ai.bravely_fight_num += 1;
      this.strikeNext(unit, next[1], ATTACK_TYPE_INDUCT);
      ai.bravely_fight_oppo_actor = null;
    }
    // The one strike of such a unit is used up even if no other opponent is left.
    if (unit.good_bravely_fight === CERTAIN) unit.good_bravely_fight = 0;
    ai.need_bravely_fight = next && unit.good_bravely_fight > ai.bravely_fight_num + 1 ? 1 : 0;
  },
  /** Attacks another opponent after a kill. */
  strikeOn(): void {
    const { ai } = this;
    const unit = acting();
    const [next] = inArmOf(unit);
    ai.need_induct = 0;
    if (!next || !mayStrikeOn(unit, ai.induct_num)) return;
    ai.induct_num += 1;
    if (isAlive(unit)) this.strikeNext(unit, next[1], ATTACK_TYPE_INDUCT);
  },
  /** Attacks all other opponents in reach, each of them once. */
  sweep(): void {
    const { ai } = this;
    const unit = acting();
    const main = ai.need_attact_all_enemy - 1;
    const isNext = ([index, { actor_id }]: readonly [number, HistoryActor]) =>
      index >= ai.need_attact_all_enemy_num && actor_id !== main;
    const next = this.lastStruck && !isDazed(unit) ? [...inArmOf(unit)].find(isNext) : undefined;
    if (next) {
      this.strikeNext(unit, next[1], ATTACK_TYPE_NORMAL, unit.good_hit_no_back !== CERTAIN);
      ai.need_attact_all_enemy_num = next[0] + 1;
      ai.need_attact_all_enemy_realnum += 1;
    }
    if (next && unit.good_brave_fight_num > ai.need_attact_all_enemy_realnum) return;
    ai.need_attact_all_enemy = ai.need_attact_all_enemy_num = ai.need_attact_all_enemy_realnum = 0;
  },

  // ---------------------------------------------------------------- allies

  /** Lets the allies pursue the target, beginning with the last one in the list. Units that can't do so are skipped. */
  pursue(count: keyof typeof PURSUERS): void {
    const { ai } = this;
    const ids = ai[PURSUERS[count]];
    const { actors } = SRPGApp.history;
    const target = actors[ids[0]!]!;
    const pursuer = actors[ids[ai[count]]!]!;
    if (!isAlive(target)) {
      ai[count] = 0;
      return;
    }
    ai[count] -= 1;
    if (!isAlive(pursuer) || pursuer.is_leave || pursuer.hide) return;
    if (this.strike(pursuer, target, ATTACK_TYPE_PURSUIT_ATTACK)) pursuer.good_pursuit_attack_num += 1;
  },
  /** Lets the allies follow with a skill. The first one that can't do so ends the sequence. */
  followWithSkill(count: keyof typeof FOLLOWERS): void {
    const { ai } = this;
    const ids = ai[FOLLOWERS[count]];
    const { actors } = SRPGApp.history;
    const target = actors[ids[0]!]!;
    const caster = actors[ids[ai[count]]!]!;
    const skill = SRPGApp.trData.skills[(valuesIn(caster, EffectSlot.FOLLOWS)?.[0] ?? 0) - 1];
    if (skill && !(isAlive(target) && this.canCast(caster, skill))) {
      ai[count] = 0;
      return;
    }
    // While this count is not 0, the skill works on any ground.
    if (skill) this.cast(skill, caster, target, SKILL_TYPE_FOLLOW);
    ai[count] = Math.max(ai[count] - 1, 0);
  },

  // ---------------------------------------------------------------- skills of the acting unit

  followBySelf(): void {
    // After a counterattack, the last target may be the acting unit itself. So the target is found by its id.
    const target = SRPGApp.history.FindActor(this.ai.need_skill_followBySelf - 1);
    this.ai.need_skill_followBySelf = 0;
    const effect = acting().good_effects[EffectSlot.SELF_SKILL_PURSUIT];
    if (effect) this.castAgain(effect, SKILL_TYPE_NORMAL, target);
  },
  castTwice(): void {
    this.ai.skill_need_twice = 0;
    const { skill } = this.ai.mostGain!;
    if (skill) this.castAgain(skill.skill_id, SKILL_TYPE_TWICE, this.lastStruck);
  },
  castAgain(index: number, skillType: number, target: HistoryActor | null): void {
    const unit = acting();
    const skill = SRPGApp.trData.skills[index];
    if (!skill || !target || !isAlive(target) || unit.GetCurMp() < skill.mp_consume) return;
    if (!unit.state_stun && !unit.state_puzzle && !unit.state_obfuscation) this.cast(skill, unit, target, skillType);
  },
  /** Lets the player choose two more targets for the unit, after certain skills. */
  chooseAgain(): void {
    const { ai } = this;
    const unit = acting();
    if (!ai.mostGain) return this.endChoices();
    ai.skill_double_hit -= 1;
    if (!ai.skill_double_hit) return;
    this.clearPreview();
    this.curSkill = this.curGood = null;
    ai.curActor = unit;
    ai.ClearGainList();
    ai.GenerateAttackGainList(Sprite_SBattlerMove.move_index);
    const isPlayed = unit.relation !== Const.ACTOR_RELATION_OWN || services.BattleControler.tuoGuan;
    if (isPlayed) return this.strikeBest();
    // The unit attacks from its current tile.
    this.isMoveEnd = true;
    this.battle_state = WarState.SHOW_ATTACK_REGION;
  },
  /** Ends these attacks because the player has cancelled them, or no target is left. */
  endChoices(): void {
    this.ai.skill_double_hit = 0;
    acting().action_finished = 1;
    this.clearPreview();
    this.forgetChoice();
    this.runEvents();
  },
  /** Attacks the best target immediately, because the computer needs no time to choose. */
  strikeBest(): void {
    const { ai } = this;
    const [first, ...others] = ai.gainList;
    if (!first) return;
    ai.mostGain = first;
    for (const candidate of others) ai.UpdateMostGain(ai.mostGain, candidate, candidate.moveIndex);
    this.ActorDoAction();
  },

  // ---------------------------------------------------------------- the end

  closeAction(): void {
    this.SetActionfinish();
    this.clearPreview();
    this.forgetChoice();
    this.runEvents();
  },
  clearPreview(): void {
    services.BattleControler.ClearGain();
  },
} satisfies ThisType<BattleControler>;
