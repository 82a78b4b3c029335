/** Farms and mines that the player holds, the heroes who wait there, and what comes of it. */
import { random, randomBelow } from '../../src/engine/random';
import type { FarmServerRecord, HeroRecord } from '../../src/state/rows';
import { offers } from '../../world/index';
import { maps } from '../../world/maps/index';
import { owned, type Player, shared } from '../Realm';
import { demand, refuse } from '../refuse';
import { today } from './days';
import { heroes } from './heroes';
import { demandFree, withdraw } from './lineup';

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
  /** Who has taken it meanwhile; the harvest so far still waits to be fetched. */
  lostTo?: string;
}

export const farms = owned('farms', () => ({ held: [] as Farm[] }));

const HOUR = 3_600_000;

export const isAt =
  ({ mapID, eventID }: Place) =>
  (other: Place) =>
    other.mapID === mapID && other.eventID === eventID;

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
  { formationType = 0, bonus = 0 } = {},
): Farm {
  const { hours } = offers.farmPlans[farmType] ?? refuse('这里不能耕作');
  for (const hero of demandFree(player, actors)) hero.isFarmer = farmType;
  withdraw(player, actors);
  const since = Date.now();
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

export function yieldOf({ farmType, actors, since, until, bonus }: Farm): number {
  const hours = (Math.min(Date.now(), until) - since) / HOUR;
  const help = 1 + Math.max(0, actors.length - 1) * HELP;
  return offers.farmPlans[farmType]!.perHour * hours * help * (1 + bonus);
}

const FIND_CHANCE = 0.15;

/** Ends the work; the heroes come home, some of them with something in their hands. */
export function harvest(player: Player, place: Place) {
  const { held } = farms(player);
  const index = held.findIndex(isAt(place));
  const farm = held[index] ?? refuse('这里没有你的产业');
  held.splice(index, 1);
  const own = heroes(player);
  for (const id of farm.actors) (own[id] as HeroRecord).isFarmer = 0;
  const finds = farm.actors
    .filter(() => random() < FIND_CHANCE)
    .map((actorID) => ({ actorID, itemID: offers.farmFinds[randomBelow(offers.farmFinds.length)]!, count: 1 }));
  return { farm, item: offers.farmPlans[farm.farmType]!.item, count: Math.floor(yieldOf(farm)), finds };
}

/** The mines that everybody may take, by map and event. */
const publicMines = shared<Record<string, { uid: number; defended: number; attackedUntil: number }>>(
  'mines',
  () => ({}),
);

const mineName = ({ mapID, eventID }: Place) => `${mapID}/${eventID}`;
export const isPublicMine = (farmType: number) => farmType >= offers.FIRST_PUBLIC_MINE && farmType < 120;

/** Who holds a public mine. One whose time is up is free for everybody but its holder, who still has to collect. */
export function mineAt(player: Player, place: Place) {
  const mine = publicMines(player.realm)[mineName(place)];
  const holder = mine && { uid: mine.uid, realm: player.realm };
  const farm = holder && farmAt(holder, place);
  return farm && (holder.uid === player.uid || farm.until > Date.now()) ? { ...mine, mine, holder, farm } : null;
}

export function claimMine({ realm, uid }: Player, place: Place): void {
  publicMines(realm)[mineName(place)] = { uid, defended: 0, attackedUntil: 0 };
}

export function leaveMine(player: Player, place: Place): void {
  const mines = publicMines(player.realm);
  if (mines[mineName(place)]?.uid === player.uid) delete mines[mineName(place)];
}

/** Attempts of a day to take a mine, and how many mines one may hold. */
const FREE_SEIZES = 3;
export const MOST_MINES = 3;

export function seizesLeft(player: Player): number {
  const { seizes = 0, boughtSeizes = 0 } = today(player);
  return FREE_SEIZES + boughtSeizes - seizes;
}

export const minesOf = (player: Player) => farms(player).held.filter(({ farmType }) => isPublicMine(farmType)).length;
