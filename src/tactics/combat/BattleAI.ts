/**
 * The engine of one battle: where a unit can go, what each action would do, what the computer chooses, and what a chosen
 * action really does. The controller of the battle turns its result into changes of the units.
 */
import { withParts } from '../../engine/base/withParts';
import type { SkillAttr } from '../data/SkillAttr';
import type { HistoryActor } from '../unit/HistoryActor';
import type { ActionGain } from './ActionGain';
import { ActionChoice } from './choice/ActionChoice';
import { ActionLists } from './choice/ActionLists';
import { Approach } from './choice/Approach';
import { Comparison } from './choice/Comparison';
import { PointSearch } from './choice/PointSearch';
import { Reach } from './choice/Reach';
import { ScoreCache } from './choice/ScoreCache';
import { SkillWorth } from './choice/SkillWorth';
import { ATTACK_TYPE_NORMAL, SKILL_TYPE_NORMAL } from './codes';
import { FollowUps } from './outcome/FollowUps';
import { Resolution } from './outcome/Resolution';
import { StrikeRules } from './outcome/StrikeRules';

/** A target and up to nine units that join in. */
const joining = (): number[] => new Array(10).fill(0);

class Engine {
  /** Whose action is worked out. */
  curActor: HistoryActor | null = null;
  /** The action that was chosen. */
  mostGain: ActionGain | null = null;
  /** Those that the player can choose from. */
  gainList: ActionGain[] = [];
  /** What the unit can cast, once the running choice has asked; and the scores that it has worked out. */
  castableNow: SkillAttr[] | null = null;
  readonly mostGainCache = new Map<string, { value: number }>();
  /** The action was refused. */
  stopCurrAction = false;
  wait_for_guide_talk = false;

  attack_type: number = ATTACK_TYPE_NORMAL;
  skill_type: number = SKILL_TYPE_NORMAL;

  // What still follows on an attack.
  need_twice = 0;
  need_back_back = 0;
  /** Who answers an answer. */
  actorBackBack: HistoryActor | null = null;
  need_induct = 0;
  induct_num = 0;
  need_hurt_back = 0;
  need_back_attack_twice = 0;
  /** Percent by which the next answer is stronger. */
  need_intensify_back_hit = 0;
  need_bravely_fight = 0;
  bravely_fight_num = 0;
  bravely_fight_oppo_actor: HistoryActor | null = null;
  /** Units that pursue: how many, then the target and their ids. */
  need_pursuit_attack = 0;
  need_pursuit_attack_actor = joining();
  need_pursuit_attack_back = 0;
  need_pursuit_attack_back_actor = joining();
  /** The target strikes first; then whether it has done so, 2 in a siege. */
  need_xianshou = 0;
  is_xianshou = 0;
  /** The main target's id and one more, while all others in reach are struck as well. */
  need_attact_all_enemy = 0;
  need_attact_all_enemy_num = 0;
  need_attact_all_enemy_realnum = 0;
  need_siege = 0;
  /** 1 can push back, -1 can't. */
  need_assault_attack = 0;

  // What still follows on a skill.
  skill_need_twice = 0;
  skill_need_deally = 0;
  skill_need_follow = 0;
  skill_need_follow_actor = joining();
  /** The main target's id and one more. */
  need_skill_followBySelf = 0;
  skill_need_follow_back = 0;
  skill_need_follow_back_actor = joining();
  skill_need_back = 0;
  skill_need_auto = 0;
  skill_double_hit = 0;
}

export class BattleAI extends withParts(
  Engine,
  Reach,
  ActionLists,
  ActionChoice,
  PointSearch,
  Approach,
  Comparison,
  ScoreCache,
  SkillWorth,
  Resolution,
  FollowUps,
  StrikeRules,
) {}
