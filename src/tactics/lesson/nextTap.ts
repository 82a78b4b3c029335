/**
 * The lesson in a player's first battle: the current task, and the tap that should come next. The player doesn't have
 * to follow it. If he taps elsewhere, the battle continues, and the lesson adapts.
 */
import { services } from '../../services';
import type { FieldLesson } from '../../state/rows';
import { Const } from '../Const';
import { canAct, isOnField } from '../camps';
import type { BattleControler } from '../control/BattleControler';
import { WarState } from '../control/states';
import { type Point, stepsBetween } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from '../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../unit/Sprite_SBattlerMove';

/** The next tap: on a tile of the field, on the command to stand by, or on one of the unit's skills. */
export type NextTap = { tile: Point } | 'standBy' | { skill: number };

/** Lessons of the current stage. Most stages have none. */
const lessons = (): readonly FieldLesson[] => SRPGApp.trData.GkInfo.get(SRPGApp.history.game_scene)?.lessons ?? [];

/** The current lesson. This is the last one whose flag the story has set. */
export const lessonAtHand = (): FieldLesson | undefined =>
  lessons().findLast(({ flag }) => !flag || SRPGApp.history.var1[flag]);

/** The nearest enemy that the unit can attack, from its tile or after a walk. */
function nearestInReach(battle: BattleControler, unit: HistoryActor): HistoryActor | undefined {
  const isInReach = ({ is_aim, x, y }: HistoryActor) => (battle.isMoveEnd ? battle.getSingleGain(x, y, 0) : is_aim);
  return SRPGApp.history.battleEnemy
    .filter((enemy) => isOnField(enemy) && isInReach(enemy))
    .toSorted((a, b) => stepsBetween(a, unit) - stepsBetween(b, unit))[0];
}

/** The nearest tile from which the unit can attack this enemy, or undefined if it already stands there. */
function tileBeside(battle: BattleControler, enemy: HistoryActor): Point | undefined {
  const tiles = Sprite_SBattlerMove.moveList ?? [];
  const paths = battle.ai.gainList
    .filter(({ gains }) => gains[0]?.oppo_actor === enemy)
    .map(({ moveIndex }) => tiles[moveIndex]!)
    .toSorted((a, b) => a.path.length - b.path.length);
  return paths[0]?.path.length ? paths[0].point : undefined;
}

/** The next tap, or null if the player can't tap now or no unit can act. */
export function nextTap(battle: BattleControler, lesson: FieldLesson): NextTap | null {
  const { battleOwn, cur_actor, curActionSide } = SRPGApp.history;
  const isHisTurn = curActionSide === Const.ACTOR_RELATION_OWN && !services.BattleControler.auto_running;
  if (!isHisTurn) return null;
  const ready = battleOwn.filter(canAct);
  const student = ready.find(({ actor_id }) => actor_id + 1 === lesson.hero) ?? ready[0];
  if (!student) return null;
  if (battle.battle_state === WarState.WAIT_COMMAND) return { tile: student };
  if (battle.battle_state !== WarState.SHOW_ATTACK_REGION) return null;
  // The player has selected another unit.
  if (!cur_actor || !ready.includes(cur_actor)) return { tile: student };

  const { tile, skill, walks, hero } = lesson;
  const isMeant = cur_actor.actor_id + 1 === hero;
  if (isMeant && tile) return battle.isMoveEnd ? 'standBy' : { tile: { x: tile[0], y: tile[1] } };
  if (isMeant && skill && !battle.curSkill) return { skill };
  const enemy = nearestInReach(battle, cur_actor);
  if (!enemy) return 'standBy';
  const nextTile = isMeant && walks && !battle.isMoveEnd ? tileBeside(battle, enemy) : undefined;
  return { tile: nextTile ?? enemy };
}
