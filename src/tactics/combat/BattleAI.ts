/**
 * The engine of a battle. It finds the tiles that a unit can reach, predicts the results of actions, chooses for the
 * computer, and calculates the real outcome of the chosen action. The battle's controller applies that outcome to the
 * units.
 */
import { withParts } from '../../engine/base/withParts';
import type { SkillAttr } from '../data/SkillAttr';
import type { HistoryActor } from '../unit/HistoryActor';
import type { ActionGain } from './ActionGain';
import { ActionChoice } from './choice/ActionChoice';
import { Approach } from './choice/Approach';
import { Comparison } from './choice/Comparison';
import { PointSearch } from './choice/PointSearch';
import { PossibleActions } from './choice/PossibleActions';
import { Reach } from './choice/Reach';
import { ScoreCache } from './choice/ScoreCache';
import { SkillWorth } from './choice/SkillWorth';
import { ATTACK_TYPE_NORMAL, SKILL_TYPE_NORMAL } from './codes';
import { FollowUps } from './outcome/FollowUps';
import { Resolution } from './outcome/Resolution';
import { StrikeRules } from './outcome/StrikeRules';

/** Space for the target and up to nine units that join in. */
const joining = (): number[] => new Array(10).fill(0);

class Engine {
  /** The unit for which actions are calculated. */
  curActor: HistoryActor | null = null;
  /** The chosen action. */
  mostGain: ActionGain | null = null;
  /** The actions offered to the player. */
  gainList: ActionGain[] = [];
  /** Valid during one choice: the skills that the unit can cast, and the scores already calculated. */
  castableNow: SkillAttr[] | null = null;
  readonly mostGainCache = new Map<string, { value: number }>();
  /** True after an action was rejected. */
  stopCurrAction = false;
  wait_for_guide_talk = false;

  attack_type: number = ATTACK_TYPE_NORMAL;
  skill_type: number = SKILL_TYPE_NORMAL;

  // Follow-ups of an attack that have not been carried out yet.
  need_twice = 0;
  need_back_back = 0;
  /** The unit that reacts to a counterattack with another one. */
  actorBackBack: HistoryActor | null = null;
  need_induct = 0;
  induct_num = 0;
  need_hurt_back = 0;
  need_back_attack_twice = 0;
  /** Percentage by which the next counterattack is stronger. */
  need_intensify_back_hit = 0;
  need_bravely_fight = 0;
  bravely_fight_num = 0;
  bravely_fight_oppo_actor: HistoryActor | null = null;
  /** Number of units that pursue the target. The list contains the id of the target and then their ids. */
  need_pursuit_attack = 0;
  need_pursuit_attack_actor = joining();
  need_pursuit_attack_back = 0;
  need_pursuit_attack_back_actor = joining();
  /**
   * `need_xianshou` is 1 if the target attacks first. `is_xianshou` is set when it has done so, and is 2 in a siege.
   */
  need_xianshou = 0;
  is_xianshou = 0;
  /** Id of the main target plus 1 while the attack also hits all other units in reach. */
  need_attact_all_enemy = 0;
  need_attact_all_enemy_num = 0;
  need_attact_all_enemy_realnum = 0;
  need_siege = 0;
  /** 1 if the attacker can push the target back, -1 if he can't. */
  need_assault_attack = 0;

  // Follow-ups of a skill that have not been carried out yet.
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
  PossibleActions,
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
