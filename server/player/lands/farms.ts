/** Farms and mines that the player holds, the heroes who wait there, and what comes of it. */
import { random, randomBelow } from '../../../src/engine/base/random';
import { HOUR } from '../../../src/engine/time/units';
import type { FarmServerRecord } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { kindHeldAt } from '../../../world/maps/events/holdings';
import { maps } from '../../../world/maps/index';
import { putRight, timeNow } from '../../clock';
import { owned, type Player } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { heroes } from '../heroes/heroes';
import { demandFree, demandTeam, withdraw } from '../heroes/lineup';

export interface Place {
  mapID: number;
  eventID: number;
}

export interface Farm extends Place {
  farmType: number;
  actors: number[];
  /** Milliseconds. */
  since: number;
  until: number;
  /** How often more time was bought. */
  extended: number;
  formationType: number;
  /** Parts by which the ground and the plant raise the yield. */
  bonus: number;
  /** What rich soil adds to the chance of a find. */
  luck?: number;
  /** Who has taken it meanwhile; the harvest so far still waits to be fetched. */
  lostTo?: string;
}

export const farms = owned(
  'farms',
  () => ({ held: [] as Farm[] }),
  ({ held }) => held.forEach(putRight),
);

export const isAt =
  ({ mapID, eventID }: Place) =>
  (other: Place) =>
    other.mapID === mapID && other.eventID === eventID;

/** What the maps have there for heroes to hold; 0 for nothing. */
export function kindAt({ mapID, eventID }: Place): number {
  const event = maps.get(mapID)?.events[eventID];
  return event ? kindHeldAt(event) : 0;
}

/** Somebody stands there or something is there to be had. */
export function demandPlace({ mapID, eventID }: Place): void {
  demand(
    maps.get(mapID)?.events.some((event) => event?.id === eventID),
    '没有这个地方',
  );
}

export const farmAt = (player: Player, place: Place): Farm | undefined => farms(player).held.find(isAt(place));

/** Sends heroes to work. They leave the formation until the harvest. */
export function occupy(
  player: Player,
  place: Place,
  farmType: number,
  actors: readonly number[],
  { formationType = 0, bonus = 0, luck = 0 } = {},
): Farm {
  const { hours } = offers.farmPlans[farmType] ?? refuse('这里不能耕作');
  demandTeam(actors);
  for (const hero of demandFree(player, actors)) hero.isFarmer = farmType;
  withdraw(player, actors);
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

/** As the client keeps it. */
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

/** Each hero beyond the first one adds to it. */
const HELP = 0.1;

const hoursOf = ({ since, until }: Farm, time = timeNow()) => Math.max(0, Math.min(time, until) - since) / HOUR;

/** What has grown by now, or by another time. */
export function yieldOf(farm: Farm, time?: number): number {
  const help = 1 + Math.max(0, farm.actors.length - 1) * HELP;
  return offers.farmPlans[farm.farmType]!.perHour * hoursOf(farm, time) * help * (1 + farm.bonus);
}

/** Of each hero who works to the end; whoever is called back has had less time to look around. */
const FIND_CHANCE = 0.15;

/** Ends the work; the heroes come home with what is there to the nearest whole, some of them with something in their hands. */
export function harvest(player: Player, place: Place) {
  const { held } = farms(player);
  const index = held.findIndex(isAt(place));
  const farm = held[index] ?? refuse('这里没有你的产业');
  held.splice(index, 1);
  const own = heroes(player);
  const workers = farm.actors.filter((id) => own[id]);
  for (const id of workers) own[id]!.isFarmer = 0;
  const { item, hours } = offers.farmPlans[farm.farmType]!;
  const chance = ((FIND_CHANCE + (farm.luck ?? 0)) * hoursOf(farm)) / hours;
  const finds = workers
    .filter(() => random() < chance)
    .map((actorID) => ({ actorID, itemID: offers.farmFinds[randomBelow(offers.farmFinds.length)]!, count: 1 }));
  return { farm, item, count: Math.round(yieldOf(farm)), finds };
}
