/**
 * Tasks for soldiers. There are places for daily, weekly and monthly tasks, and soldiers are away while they do one.
 */
import { randomBelow } from '../../../../src/engine/base/random';
import type { TaskPlace } from '../../../../src/net/routes/drill';
import { maySend, meetsDemands } from '../../../../src/state/drill/taskDemands';
import * as drill from '../../../../world/tables/features/drill/index';
import { dayAfter, isSamePeriod, midnight, secondsUntil, timeNow } from '../../../clock';
import { type Player, perPlayer } from '../../../Realm';
import { demand, refuse } from '../../../refuse';
import { Ledger } from '../../goods/Ledger';
import { leaderLevel } from '../../heroes/heroes';
import { armyPower } from '../records';
import { armBonuses } from '../research';
import { army, demandHome, EARLY, newId, soldierRow, type Troop } from './army';

const HuntType = { DAILY: 1, WEEKLY: 2, MONTHLY: 3 } as const;
export type HuntType = (typeof HuntType)[keyof typeof HuntType];
export const HUNT_TYPES: readonly HuntType[] = Object.values(HuntType);

interface Place {
  /** Row in `$mission03Soldier`. */
  task: number;
  /** Time at which the place offers a new task, in milliseconds; 0 while it offers one. */
  restsUntil: number;
  /** The last days, weeks or months in which the player did its task, each kept as the moment of its end. */
  done?: number[];
}

const REMEMBERED = 3;

const hunts = perPlayer('hunts', () => ({ places: { 1: [], 2: [], 3: [] } as Record<HuntType, Place[]> }));

const HOUR = 3600;
const MONDAY = 1;

/** Beginning of the next day, week or month. Each place offers one task in each of them. */
function nextPeriod(type: HuntType): number {
  const day = new Date(midnight());
  if (type === HuntType.MONTHLY) return new Date(day.getFullYear(), day.getMonth() + 1, 1).getTime();
  return dayAfter(midnight(), type === HuntType.DAILY ? 1 : (MONDAY + 7 - day.getDay()) % 7 || 7);
}

const anyOf = (tasks: readonly number[]) => tasks[randomBelow(tasks.length)]!;

/** All open places. A place that has rested gets a new task. */
export function openHuntPlaces(player: Player, type: HuntType): Place[] {
  const places = hunts(player).places[type];
  const end = nextPeriod(type);
  for (const [index, { level, tasks }] of drill.huntPlaces(type).entries()) {
    const place = places[index];
    if (!place && level <= leaderLevel(player)) places.push({ task: anyOf(tasks), restsUntil: 0 });
    if (!place) continue;
    const { restsUntil, done = [restsUntil] } = place;
    if (done.some((period) => isSamePeriod(period, end))) place.restsUntil = end;
    else if (restsUntil) Object.assign(place, { task: anyOf(tasks), restsUntil: 0 });
  }
  return places;
}

export const huntPlace = (type: HuntType, { task, restsUntil }: Place, index: number): TaskPlace => ({
  taskTypeID: type,
  positionID: index + 1,
  taskID: task,
  isWaitting: restsUntil > 0,
  RemindTime: restsUntil ? secondsUntil(restsUntil) : 0,
  needTime: drill.huntHours(task) * HOUR,
});

export const taskPositionData = (player: Player): TaskPlace[][] =>
  HUNT_TYPES.map((type) => openHuntPlaces(player, type).map((place, index) => huntPlace(type, place, index)));

/** Levels of the leader that open further places. */
export const unlockPos = (player: Player): number[][] =>
  HUNT_TYPES.map((type) => drill.huntPlaces(type).flatMap(({ level }) => (level > leaderLevel(player) ? [level] : [])));

/** Sends soldiers to do the task, and returns the new state of its place. */
export function sendHunters(player: Player, type: HuntType, position: number, soldiers: Troop[]): TaskPlace {
  const place = openHuntPlaces(player, type)[position - 1] ?? refuse('该任务尚未开放');
  demand(!place.restsUntil, '任务冷却中，暂不能接取任务！');
  const { limit } = player.realm.tables.$mission03Soldier[place.task]!;
  const fits = soldiers.every(({ kind }) => {
    const { typeId, quality } = soldierRow(player, kind);
    return maySend(limit, typeId, quality);
  });
  const men = soldiers.reduce((sum, { count }) => sum + count, 0);
  demand(fits && meetsDemands(limit, men, armyPower(player.realm, soldiers, armBonuses(player))), '条件不满足！');
  demandHome(player, soldiers);
  const since = timeNow();
  const until = since + drill.huntHours(place.task) * HOUR * 1000;
  army(player).missions.push({ id: newId(player), task: place.task, soldiers, since, until });
  place.restsUntil = nextPeriod(type);
  place.done = [place.restsUntil, ...(place.done ?? [])].slice(0, REMEMBERED);
  return huntPlace(type, place, position - 1);
}

/** Pays for a finished task. Its soldiers come home. */
export function endHunt(player: Player, id: number): { ledger: Ledger; soldiers: Troop[] } {
  const { missions } = army(player);
  const mission = missions.find((candidate) => candidate.id === id) ?? refuse('没有这项任务');
  demand(mission.until <= timeNow() + EARLY, '任务未完成！');
  missions.splice(missions.indexOf(mission), 1);
  const ledger = new Ledger(player);
  for (const { id: item, count } of player.realm.tables.$mission03Soldier[mission.task]!.itemtask) {
    ledger.item(item, count);
  }
  return { ledger, soldiers: mission.soldiers };
}
