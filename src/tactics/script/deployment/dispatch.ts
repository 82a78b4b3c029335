/** Sends units of the computer into battle: each to its tile, at the level that the own side asks for. */
import { Const } from '../../Const';
import { GoodAttr } from '../../data/GoodAttr';
import { SRPGApp } from '../../SRPGApp';
import { DIRECTION_SOUTH } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Way } from '../../unit/ways';

/** One unit as a script has it. */
export interface ScriptDispatchOneFriend {
  actor_id: number;
  hide: number;
  x: number;
  y: number;
  direction: number;
  /** Levels above the others; from 51 on, levels below them. */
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
  /** Its first unit can be named by this number as well as by its own, the next one by the next. */
  alias: number;
  /** What becomes of a level that is asked for; null lets a unit be as it is. */
  levelOf(unit: HistoryActor, asked: number): number | null;
}

/** What an edition lets all levels start from, and where offsets turn downwards. */
const FIFTY = 50;

/** In the order of the script, until the side is full. */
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

/** In full health. */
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

/** Their pictures are known before the battle shows them. */
export function loadImages(postings: readonly ScriptDispatchOneFriend[]): void {
  for (const { actor_id, oppo_actor_id } of postings) {
    SRPGApp.history.LoadBattleActorImage(actor_id);
    SRPGApp.history.LoadBattleActorImage(oppo_actor_id);
  }
}
