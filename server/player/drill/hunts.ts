/** Places where tasks for soldiers are on offer, by the day, the week and the month. */
import { randomBelow } from '../../../src/engine/random';
import type { TaskPlace } from '../../../src/net/routes/drill';
import * as drill from '../../../world/tables/features/drill/index';
import { owned, type Player } from '../../Realm';
import { secondsUntil } from '../days';
import { leaderLevel } from '../heroes';

export const HUNT_TYPES = [1, 2, 3] as const;
export type HuntType = (typeof HUNT_TYPES)[number];

interface Place {
  /** Row of `$mission03Soldier`. */
  task: number;
  /** While it rests; milliseconds, 0 for one that offers its task. */
  restsUntil: number;
}

const kept = owned('hunts', () => ({ places: { 1: [], 2: [], 3: [] } as Record<HuntType, Place[]> }));

const HOUR = 3600;

function newTask({ realm }: Player, type: HuntType): number {
  const tasks = realm.tables.$mission03Soldier.filter((row) => row?.type === type);
  return tasks[randomBelow(tasks.length)]!.missionid;
}

/** All places that are open by now; those that have rested offer another task. */
export function huntPlaces(player: Player, type: HuntType): Place[] {
  const places = kept(player).places[type];
  const open = drill.huntPlans[type].opens.filter((level) => level <= leaderLevel(player)).length;
  while (places.length < open) places.push({ task: newTask(player, type), restsUntil: 0 });
  for (const place of places) {
    if (place.restsUntil && place.restsUntil <= Date.now()) {
      Object.assign(place, { task: newTask(player, type), restsUntil: 0 });
    }
  }
  return places;
}

export const huntPlace = (type: HuntType, { task, restsUntil }: Place, index: number): TaskPlace => ({
  taskTypeID: type,
  positionID: index + 1,
  taskID: task,
  isWaitting: restsUntil > 0,
  RemindTime: restsUntil ? secondsUntil(restsUntil) : 0,
  needTime: drill.huntPlans[type].hours * HOUR,
});

export const taskPositionData = (player: Player): TaskPlace[][] =>
  HUNT_TYPES.map((type) => huntPlaces(player, type).map((place, index) => huntPlace(type, place, index)));

/** Levels at which further places open. */
export const unlockPos = (player: Player): number[][] =>
  HUNT_TYPES.map((type) => drill.huntPlans[type].opens.filter((level) => level > leaderLevel(player)));
