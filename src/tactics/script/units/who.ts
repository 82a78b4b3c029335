/** How commands name units: by id, through a variable, or by side and place. */
import { Const } from '../../Const';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';

/** Ids below -1 name a variable: -2 is this one, and so on downwards. */
const VARIABLES = 3002;

export const idOf = (id: number): number => (id < -1 ? (SRPGApp.history.var2[Math.abs(id + VARIABLES)] ?? -1) : id);
export const unitOf = (id: number): HistoryActor | undefined => SRPGApp.history.actors[idOf(id)];

export const isOnField = ({ hide, is_leave }: HistoryActor): boolean => hide !== 1 && !is_leave;

type Test = (unit: HistoryActor) => boolean;
const isOwn: Test = ({ relation }) => relation === Const.ACTOR_RELATION_OWN;
const isFriend: Test = ({ relation }) => relation === Const.ACTOR_RELATION_FRIEND;
const isEnemy: Test = ({ relation }) => relation === Const.ACTOR_RELATION_ENEMY;

/** Classes of units by the number that commands have for them. */
const CLASSES: readonly Test[] = [
  isOwn,
  isFriend,
  (unit) => isEnemy(unit) && !unit.isAssistArmy,
  ({ isAssistArmy }) => isAssistArmy === 1,
  (unit) => isOwn(unit) || isFriend(unit),
  isEnemy,
  () => true,
];
export const isOfClass = (unit: HistoryActor, number: number): boolean => CLASSES[number]?.(unit) ?? false;

export interface Region {
  left_top_x: number;
  left_top_y: number;
  right_bottom_x: number;
  right_bottom_y: number;
}

/** Those who stand in a rectangle, row by row. */
export function unitsIn(region: Region, number: number): HistoryActor[] {
  const found: HistoryActor[] = [];
  for (let y = region.left_top_y; y <= region.right_bottom_y; y++) {
    for (let x = region.left_top_x; x <= region.right_bottom_x; x++) {
      const unit = SRPGApp.history.FindActorPosition(x, y);
      if (unit && isOfClass(unit, number)) found.push(unit);
    }
  }
  return found;
}
