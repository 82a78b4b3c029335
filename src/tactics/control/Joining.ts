/** Allies that join in after an attack. Some pursue the target, others follow with a skill. */
import { alliesOf, isOnField } from '../camps';
import { valuesIn, valuesOf } from '../combat/questions';
import { tilesAround } from '../combat/shapes';
import type { Point } from '../data/records';
import { SRPGApp } from '../SRPGApp';
import { EffectSlot, EVERYWHERE } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';

const MOST = 9;
/** Third value of effects that also apply after a counterattack. */
const ALSO_AFTER_ANSWERS = 2;
const FRIEND = 1;

/** Number of times that an area contains a tile. An area for the whole field contains it once. */
function timesIn(areaId: number, { x, y }: HistoryActor, target: Point): number {
  const area = SRPGApp.trData.hitArea[areaId];
  if (!area || area.length === EVERYWHERE) return area ? 1 : 0;
  return [...tilesAround(area, x, y)].filter((tile) => tile.x === target.x && tile.y === target.y).length;
}

const repeatId = (unit: HistoryActor, times: number): number[] => new Array(times).fill(unit.actor_id);

/** Ids of the units that pursue the target, in the order of their sides. */
export function pursuersOf(striker: HistoryActor, tile: Point, afterAnswer: boolean): number[] {
  const canPursue = (unit: HistoryActor) => {
    if (!unit.good_pursuit_attack || unit === striker) return false;
    if (unit.state_puzzle || unit.state_blind || unit.state_obfuscation) return false;
    const values = valuesOf(unit.good_pursuit_attack) ?? [];
    if (values.length < 2) return true;
    return unit.good_pursuit_attack_num < values[1]! && (!afterAnswer || values[2] === ALSO_AFTER_ANSWERS);
  };
  return alliesOf(striker)
    .filter(canPursue)
    .flatMap((unit) => repeatId(unit, timesIn(unit.getAttackAreaId(), unit, tile)))
    .slice(0, MOST);
}

/** Ids of the units that follow with a skill. After a friend's attack there are none. */
export function followersOf(striker: HistoryActor, tile: Point, afterAnswer: boolean): number[] {
  const { trData } = SRPGApp;
  if (striker.relation === FRIEND) return [];
  return alliesOf(striker)
    .filter(({ relation }) => relation === striker.relation)
    .flatMap((unit) => {
      const values = valuesIn(unit, EffectSlot.FOLLOWS);
      const skill = values && trData.skills[values[0]! - 1];
      if (!skill || unit === striker || !isOnField(unit) || unit.state_puzzle || unit.state_obfuscation) return [];
      if (afterAnswer && values[2] !== ALSO_AFTER_ANSWERS) return [];
      const isFar = trData.hitArea[skill.use_region]?.length === EVERYWHERE;
      if (isFar && (unit.state_stun || unit.GetCurHp() <= 0)) return [];
      return repeatId(unit, timesIn(skill.use_region, unit, tile));
    })
    .slice(0, MOST);
}

/** Stores the target's id and then the others in the list. Returns how many units join in. */
export function noteJoining(joining: number[], target: HistoryActor, ids: readonly number[]): number {
  joining.splice(0, ids.length + 1, target.actor_id, ...ids);
  return ids.length;
}
