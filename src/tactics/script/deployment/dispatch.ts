/** Sends the computer's units into battle: each to its tile, with a level that matches the player's side. */
import { Const } from '../../Const';
import { GoodAttr } from '../../data/GoodAttr';
import { SRPGApp } from '../../SRPGApp';
import { DIRECTION_SOUTH } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Way } from '../../unit/ways';

/** A unit as described by a script. */
export interface ScriptDispatchOneFriend {
  actor_id: number;
  hide: number;
  x: number;
  y: number;
  direction: number;
  /** Levels above the base level. From 51 on, the number stands for levels below it. */
  level_add: number;
  ai_type: number;
  oppo_actor_id: number;
  dest_x: number;
  dest_y: number;
}
export interface ScriptDispatchOneEnemy extends ScriptDispatchOneFriend {
  isAssist: number;
}

interface Side {
  relation: number;
  units: HistoryActor[];
  most: number;
  /** Additional id of the side's first unit. The other units have the ids after it. */
  alias: number;
  /** Returns a unit's level, given the level that the script asks for. With null the unit stays unchanged. */
  levelOf(unit: HistoryActor, level: number): number | null;
}

/** Base of all levels in one edition, and the largest offset that raises a level. */
const FIFTY = 50;

/** Sends units in the order of the script until the side is full. */
export function dispatch(postings: readonly (ScriptDispatchOneFriend & { isAssist?: number })[], side: Side): void {
  const { actors } = SRPGApp.history;
  for (const posting of postings) {
    const unit = actors[posting.actor_id];
    if (!unit) continue;
    if (side.units.length >= side.most) return;
    actors[side.alias + side.units.length] = unit;
    side.units.push(unit);
    post(unit, posting, side);
  }
}

function post(unit: HistoryActor, posting: ScriptDispatchOneFriend & { isAssist?: number }, side: Side): void {
  const { x, y, direction, hide, isAssist = 0, ai_type, oppo_actor_id, dest_x, dest_y } = posting;
  Object.assign(unit, {
    ...{ x, y, oppo_actor_id, dest_x, dest_y },
    direction: direction < 0 ? DIRECTION_SOUTH : direction,
    ai_type: ai_type < 0 ? Way.ATTACKS : ai_type,
    isAssistArmy: Math.max(isAssist, 0),
    hide: Math.max(hide, 0),
    is_leave: 0,
    style: Const.ACTOR_STATE_NORMAL,
    action_finished: 0,
    relation: side.relation,
    real_relation: side.relation,
  } satisfies Partial<HistoryActor>);
  const level = side.levelOf(unit, askedLevel(posting));
  if (level !== null) setLevel(unit, level);
  fillUp(unit);
  unit.UpdateSkills();
  SRPGApp.history.LoadBattleActorImage(unit.actor_id);
}

/** Fully restores health and mana. */
export function fillUp(unit: HistoryActor): void {
  unit.SetCurHp(unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP));
  unit.SetCurMp(unit.getTotalHpOrMp(Const.ACTOR_ABILITY_MPUP));
}

function askedLevel(posting: ScriptDispatchOneFriend): number {
  const { history, modConst } = SRPGApp;
  const { level_add } = posting;
  posting.level_add = level_add > FIFTY ? FIFTY - level_add : Math.max(level_add, 0);
  return (modConst.KVQPD_AI ? FIFTY : history.base_level) + history.level_add + posting.level_add;
}

function setLevel(unit: HistoryActor, level: number): void {
  unit.SetActorLv(level);
  unit.occu_limit = unit.GetActorJobGrade();
  unit.exp = 0;
  unit.InitAbility();
  unit.SetDefaultGood(GoodAttr.GOOD_TYPE_ALL);
}
