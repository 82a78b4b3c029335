/** Finds the units that commands refer to: by id, through a variable, or by side and position. */
import { Const } from '../../Const';
import { isEnemy, isOwn } from '../../camps';
import { ruleVariables } from '../../data/ruleVariables';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import { LEAVES } from '../../unit/UnitDisplay';

/**
 * In battles, ids below -1 refer to a variable that contains the id. -3002 is the first variable, and the distance from
 * it is the index of the variable.
 */
const FIRST_IN_BATTLES = 3002;
export const idOf = (id: number): number =>
  id < -1 ? (SRPGApp.history.var2[Math.abs(id + FIRST_IN_BATTLES)] ?? -1) : id;
export const unitOf = (id: number): HistoryActor | undefined => SRPGApp.history.actors[idOf(id)];

/** In stories -2 refers to the first variable, -3 to the second, and so on. */
const FIRST_IN_STORIES = -2;
const storyVariable = (id: number) => SRPGApp.history.var2[FIRST_IN_STORIES - id] ?? -1;
export const storyIdOf = (id: number): number => (id < -1 ? storyVariable(id) : id);

/** Value of a variable that refers to no unit. */
const NOBODY = 5011;

/** In battles, a script can choose to refer to units in the same way as in stories. */
export function variableIdOf(id: number): number {
  if (SRPGApp.history.var2[ruleVariables.unitsAsInStories] !== 1 || id >= FIRST_IN_STORIES) return id;
  return storyVariable(id) === NOBODY ? id : storyVariable(id);
}

/** A unit identified by its id, or by its position in the player's side. */
interface Named {
  which_index: number;
  out_index: number;
  actor_id: number;
}
const unitNamed = ({ which_index, out_index, actor_id }: Named, idFrom: (id: number) => number) =>
  which_index > 0 ? SRPGApp.history.battleOwn[out_index] : SRPGApp.history.actors[idFrom(actor_id)];
export const namedUnit = (name: Named): HistoryActor | undefined => unitNamed(name, (id) => variableIdOf(idOf(id)));
export const namedOnStage = (name: Named): HistoryActor | undefined => unitNamed(name, variableIdOf);

/** True for a unit that was on the field and can return. */
export const isGone = ({ style }: HistoryActor): boolean => LEAVES.includes(style);
export const hasLeft = (unit: HistoryActor): boolean => unit.hide === 1 || isGone(unit);

export const isPresent = ({ hide, is_leave }: HistoryActor): boolean => hide !== 1 && !is_leave;

type Test = (unit: HistoryActor) => boolean;
const isFriend: Test = ({ relation }) => relation === Const.ACTOR_RELATION_FRIEND;

/** Groups of units, by the number that commands use. */
const CLASSES: readonly Test[] = [
  isOwn,
  isFriend,
  (unit) => isEnemy(unit) && !unit.isAssistArmy,
  (unit) => isEnemy(unit) && unit.isAssistArmy === 1,
  (unit) => isOwn(unit) || isFriend(unit),
  isEnemy,
  () => true,
];
export const EVERYBODY = CLASSES.length - 1;
export const isOfClass = (unit: HistoryActor, number: number): boolean => CLASSES[number]?.(unit) ?? false;

export interface Region {
  left_top_x: number;
  left_top_y: number;
  right_bottom_x: number;
  right_bottom_y: number;
}

/** Units of a group inside a rectangle, row by row. */
export function unitsIn(region: Region, number: number): HistoryActor[] {
  const { battleOwn, battleFriend, battleEnemy } = SRPGApp.history;
  const isWithin = ({ x, y }: HistoryActor) =>
    x >= region.left_top_x && x <= region.right_bottom_x && y >= region.left_top_y && y <= region.right_bottom_y;
  return [...new Set([...battleOwn, ...battleFriend, ...battleEnemy])]
    .filter((unit) => unit.hide !== 1 && isWithin(unit) && isOfClass(unit, number))
    .sort((a, b) => a.y - b.y || a.x - b.x);
}
