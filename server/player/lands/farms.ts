/** The farms and mines of a player, the heroes who work there, and the harvest. */
import { random, randomBelow } from '../../../src/engine/base/random';
import { HOUR } from '../../../src/engine/time/units';
import type { FarmServerRecord } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { kindHeldAt } from '../../../world/maps/events/holdings';
import { maps } from '../../../world/maps/index';
import { correctFutureStart, timeNow } from '../../clock';
import { type Player, perPlayer } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { heroOf } from '../heroes/heroes';
import { demandFree, demandTeam, removeFromFormation } from '../heroes/lineup';

export interface EventPlace {
  mapID: number;
  eventID: number;
}

export interface Farm extends EventPlace {
  farmType: number;
  actors: number[];
  /** Beginning and end of the work, in milliseconds. */
  since: number;
  until: number;
  /** Number of times that the player has bought more time. */
  extended: number;
  formationType: number;
  /** Part that the ground and the plant add to the harvest. */
  bonus: number;
  /** Additional chance that a hero finds something. */
  luck?: number;
  /** Name of the player who has taken it. The harvest up to then still waits for its old holder. */
  lostTo?: string;
}

export const farms = perPlayer(
  'farms',
  () => ({ held: [] as Farm[] }),
  ({ held }) => held.forEach(correctFutureStart),
);

export const isAt =
  ({ mapID, eventID }: EventPlace) =>
  (other: EventPlace) =>
    other.mapID === mapID && other.eventID === eventID;

/** The kind of farm or mine at a place, 0 for none. */
export function kindAt({ mapID, eventID }: EventPlace): number {
  const event = maps.get(mapID)?.events[eventID];
  return event ? kindHeldAt(event) : 0;
}

/** Refuses a place at which the map has nothing. */
export function demandPlace({ mapID, eventID }: EventPlace): void {
  demand(maps.get(mapID)?.events[eventID], '没有这个地方');
}

export const farmAt = (player: Player, place: EventPlace): Farm | undefined => farms(player).held.find(isAt(place));

/** Sends heroes to work. They leave the formation, and are free again after the harvest. */
export function occupy(
  player: Player,
  place: EventPlace,
  farmType: number,
  actors: readonly number[],
  { formationType = 0, bonus = 0, luck = 0 } = {},
): Farm {
  const { hours } = offers.farmPlans[farmType] ?? refuse('这里不能耕作');
  demandTeam(actors);
  for (const hero of demandFree(player, actors)) hero.isFarmer = farmType;
  removeFromFormation(player, actors);
  const since = timeNow();
  const { mapID, eventID } = place;
  const farm: Farm = {
    mapID,
    eventID,
    farmType,
    actors: [...actors],
    since,
    until: since + hours * HOUR,
    extended: 0,
    formationType,
    bonus,
    luck,
  };
  farms(player).held.push(farm);
  return farm;
}

/** The farm in the form that the client expects. */
export function farmRecord(farm: Farm): FarmServerRecord & { begintime: number } {
  return {
    mapid: farm.mapID,
    eventID: farm.eventID,
    farmType: farm.farmType,
    actorsid: farm.actors,
    begintime: farm.since,
    receivetime: farm.until,
    addFarmTimeCount: farm.extended,
    ...(farm.lostTo !== undefined && { beAttacked: true, message: farm.lostTo }),
  };
}

/** Part of the harvest that each further hero adds. */
const HELP = 0.1;

const hoursOf = ({ since, until }: Farm, time = timeNow()) => Math.max(0, Math.min(time, until) - since) / HOUR;

/** The harvest up to now, or up to `time`. */
export function yieldOf(farm: Farm, time?: number): number {
  const help = 1 + Math.max(0, farm.actors.length - 1) * HELP;
  return offers.farmPlans[farm.farmType]!.perHour * hoursOf(farm, time) * help * (1 + farm.bonus);
}

/** Chance that a hero finds something in the whole time. A hero who is called back early has a smaller one. */
const FIND_CHANCE = 0.15;

/**
 * Ends the work. The heroes come home with the harvest, rounded to whole numbers, and with the things that they have
 * found.
 */
export function harvest(player: Player, place: EventPlace) {
  const { held } = farms(player);
  const index = held.findIndex(isAt(place));
  const farm = held[index] ?? refuse('这里没有你的产业');
  held.splice(index, 1);
  for (const id of farm.actors) heroOf(player, id).isFarmer = 0;
  const { item, hours } = offers.farmPlans[farm.farmType]!;
  const chance = ((FIND_CHANCE + (farm.luck ?? 0)) * hoursOf(farm)) / hours;
  const finds = farm.actors
    .filter(() => random() < chance)
    .map((actorID) => ({ actorID, itemID: offers.farmFinds[randomBelow(offers.farmFinds.length)]!, count: 1 }));
  return { farm, item, count: Math.round(yieldOf(farm)), finds };
}
