/**
 * The lesson in a player's first battle: the current task, and the tap that comes next. The player is not held to it: if
 * he taps elsewhere, the game goes on, and the lesson continues from there.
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

/** The next tap: on a tile of the field, on the command to stand by, or on one of the unit's skills. */
export type NextTap = { tile: Point } | 'standBy' | { skill: number };

/** Lessons of the current stage. Ordinary stages have none. */
export const lessons = (): readonly FieldLesson[] =>
  SRPGApp.trData.GkInfo.get(SRPGApp.history.game_scene)?.lessons ?? [];

/** The current lesson: the last one whose flag the story has set. */
export const lessonAtHand = (): FieldLesson | undefined =>
  lessons().findLast(({ flag }) => !flag || SRPGApp.history.var1[flag]);

/** The nearest enemy that the unit can strike, from its tile or after a walk. */
function nearestInReach(battle: BattleControler, unit: HistoryActor): HistoryActor | undefined {
  const isInReach = ({ is_aim, x, y }: HistoryActor) => (battle.isMoveEnd ? battle.getSingleGain(x, y, 0) : is_aim);
  return SRPGApp.history.battleEnemy
    .filter((enemy) => isOnField(enemy) && isInReach(enemy))
    .toSorted((a, b) => stepsBetween(a, unit) - stepsBetween(b, unit))[0];
}

/** The nearest tile from which the unit can strike an enemy; undefined if it stands there already. */
function tileBeside(battle: BattleControler, enemy: HistoryActor): Point | undefined {
  const tiles = Sprite_SBattlerMove.moveList ?? [];
  const ways = battle.ai.gainList
    .filter(({ gains }) => gains[0]?.oppo_actor === enemy)
    .map(({ moveIndex }) => tiles[moveIndex]!)
    .toSorted((a, b) => a.path.length - b.path.length);
  return ways[0]?.path.length ? ways[0].point : undefined;
}

/** The next tap. Null while the player can't tap, and when no unit can act any more. */
export function nextTap(battle: BattleControler, lesson: FieldLesson): NextTap | null {
  const { battleOwn, cur_actor, curActionSide } = SRPGApp.history;
  const isHisTurn = curActionSide === Const.ACTOR_RELATION_OWN && !services.BattleControler.auto_running;
  if (!isHisTurn) return null;
  const ready = battleOwn.filter(canAct);
  const student = ready.find(({ actor_id }) => actor_id + 1 === lesson.hero) ?? ready[0];
  if (!student) return null;
  if (battle.battle_state === BattleState.WAIT_COMMAND) return { tile: student };
  if (battle.battle_state !== BattleState.SHOW_ATTACK_REGION) return null;
  // The player looks at another unit.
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
