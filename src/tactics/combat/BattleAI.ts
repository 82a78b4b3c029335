/**
 * The engine of one battle: the tiles that a unit can reach, the result of each action, the computer's choice, and the
 * real outcome of a chosen action. The controller of the battle turns that outcome into changes of the units.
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

/** Room for the target and up to nine units that join in. */
const joining = (): number[] => new Array(10).fill(0);

class Engine {
  /** The unit whose action is worked out. */
  curActor: HistoryActor | null = null;
  /** The action that was chosen. */
  mostGain: ActionGain | null = null;
  /** The actions from which the player can choose. */
  gainList: ActionGain[] = [];
  /** Kept during one choice: the skills that the unit can cast, and the scores that were worked out. */
  castableNow: SkillAttr[] | null = null;
  readonly mostGainCache = new Map<string, { value: number }>();
  /** True after an action was refused. */
  stopCurrAction = false;
  wait_for_guide_talk = false;

  attack_type: number = ATTACK_TYPE_NORMAL;
  skill_type: number = SKILL_TYPE_NORMAL;

  // Follow-ups of an attack that are still to come.
  need_twice = 0;
  need_back_back = 0;
  /** The unit that answers an answer. */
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
  /** Number of units that pursue; then the id of the target and their ids. */
  need_pursuit_attack = 0;
  need_pursuit_attack_actor = joining();
  need_pursuit_attack_back = 0;
  need_pursuit_attack_back_actor = joining();
  /** 1 if the target strikes first. `is_xianshou` tells that it has done so, with 2 in a siege. */
  need_xianshou = 0;
  is_xianshou = 0;
  /** Id of the main target plus 1, while all other units in reach are struck as well. */
  need_attact_all_enemy = 0;
  need_attact_all_enemy_num = 0;
  need_attact_all_enemy_realnum = 0;
  need_siege = 0;
  /** 1 if the attacker can push the target back, -1 if he can't. */
  need_assault_attack = 0;

  // Follow-ups of a skill that are still to come.
  skill_need_twice = 0;
  skill_need_deally = 0;
  skill_need_follow = 0;
  skill_need_follow_actor = joining();
  /** Id of the main target plus 1. */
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
