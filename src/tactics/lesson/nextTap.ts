/**
 * The lesson of a player's first battle: what is to be learned now, and which tap comes next. Nothing is held for it: who
 * taps elsewhere plays on, and is shown the way on from there.
 */
import { services } from '../../services';
import type { FieldLesson } from '../../state/rows';
import { Const } from '../Const';
import { canAct, isOnField } from '../camps';
import type { BattleControler } from '../control/BattleControler';
import { BattleState } from '../control/states';
import { type Point, stepsBetween } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';

/** A tile of the field, the order to stand by, or the unit's skills and this one of them. */
export type NextTap = { tile: Point } | 'standBy' | { skill: number };

/** Of the battle at hand; none in an ordinary one. */
export const lessons = (): readonly FieldLesson[] =>
  SRPGApp.trData.GkInfo.get(SRPGApp.history.game_scene)?.lessons ?? [];

/** What its story has come to. */
export const lessonAtHand = (): FieldLesson | undefined =>
  lessons().findLast(({ flag }) => !flag || SRPGApp.history.var1[flag]);

/** From where the unit stands, or after a walk. */
function nearestInReach(battle: BattleControler, unit: HistoryActor): HistoryActor | undefined {
  const isInReach = ({ is_aim, x, y }: HistoryActor) => (battle.isMoveEnd ? battle.getSingleGain(x, y, 0) : is_aim);
  return SRPGApp.history.battleEnemy
    .filter((enemy) => isOnField(enemy) && isInReach(enemy))
    .toSorted((a, b) => stepsBetween(a, unit) - stepsBetween(b, unit))[0];
}

/** The nearest tile from which he can strike him, unless he stands there already. */
function tileBeside(battle: BattleControler, enemy: HistoryActor): Point | undefined {
  const tiles = Sprite_SBattlerMove.moveList ?? [];
  const ways = battle.ai.gainList
    .filter(({ gains }) => gains[0]?.oppo_actor === enemy)
    .map(({ moveIndex }) => tiles[moveIndex]!)
    .toSorted((a, b) => a.path.length - b.path.length);
  return ways[0]?.path.length ? ways[0].point : undefined;
}

/** Null while the player can't tap, or has nothing left to do. */
export function nextTap(battle: BattleControler, lesson: FieldLesson): NextTap | null {
  const { battleOwn, cur_actor, curActionSide } = SRPGApp.history;
  const isHisTurn = curActionSide === Const.ACTOR_RELATION_OWN && !services.BattleControler.auto_running;
  if (!isHisTurn) return null;
  const ready = battleOwn.filter(canAct);
  const student = ready.find(({ actor_id }) => actor_id + 1 === lesson.hero) ?? ready[0];
  if (!student) return null;
  if (battle.battle_state === BattleState.WAIT_COMMAND) return { tile: student };
  if (battle.battle_state !== BattleState.SHOW_ATTACK_REGION) return null;
  // He is looking at somebody else.
  if (!cur_actor || !ready.includes(cur_actor)) return { tile: student };

  const { tile, skill, walks, hero } = lesson;
  const isMeant = cur_actor.actor_id + 1 === hero;
  if (isMeant && tile) return battle.isMoveEnd ? 'standBy' : { tile: { x: tile[0], y: tile[1] } };
  if (isMeant && skill && !battle.curSkill) return { skill };
  const enemy = nearestInReach(battle, cur_actor);
  if (!enemy) return 'standBy';
  const way = isMeant && walks && !battle.isMoveEnd ? tileBeside(battle, enemy) : undefined;
  return { tile: way ?? enemy };
}
