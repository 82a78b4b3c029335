/** The great mines, which belong to whoever has taken them last: who holds one, who attacks it, how the fights end. */
import type { EnemySide } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { putRight, timeNow } from '../../clock';
import { type Player, type Realm, shared } from '../../Realm';
import { today } from '../days';
import { sideOf } from '../heroes/lineup';
import { profile } from '../profile';
import { type Farm, farmAt, farms, type Place } from './farms';

interface Mine {
  /** Who has taken it; 0 for nobody. */
  uid: number;
  defended: number;
  /** Who fights for it, since when, and until when nobody else may. */
  attacker: number;
  since: number;
  until: number;
}

const mines = shared<Record<string, Mine>>(
  'mines',
  () => ({}),
  (all) => Object.values(all).forEach(putRight),
);

const UNTOUCHED = { attacker: 0, since: 0, until: 0 };

function recordOf(realm: Realm, { mapID, eventID }: Place): Mine {
  const all = mines(realm);
  const name = `${mapID}/${eventID}`;
  all[name] ??= { uid: 0, defended: 0, ...UNTOUCHED };
  return all[name];
}

const FIRST_CART = 120;
export const isPublicMine = (farmType: number) => farmType >= offers.FIRST_PUBLIC_MINE && farmType < FIRST_CART;

/**
 * The mine as this player finds it. When its time is up, it is free for everybody but its holder, who can still
 * collect.
 */
export function mineAt({ realm, uid }: Player, place: Place) {
  const { uid: holding, defended } = recordOf(realm, place);
  const holder = { uid: holding, realm };
  const farm = holding ? farmAt(holder, place) : undefined;
  return farm && (holding === uid || farm.until > timeNow()) ? { holder, farm, defended } : null;
}

/** Those who stand before a mine that nobody holds: a troop of the place, at its level. */
export function guardsOn({ realm }: Player, map: number): { troop: number; level: number } {
  const city = realm.tables.$dataCities.findLast((row) => row?.id === map);
  return { troop: city?.monster ?? 1, level: city?.level ?? 1 };
}

export function leaveMine({ realm, uid }: Player, place: Place): void {
  const mine = recordOf(realm, place);
  if (mine.uid === uid) Object.assign(mine, { uid: 0, defended: 0 });
}

// -------------------------------------------------------------- attempts

/** Attempts of a day to take a mine, and how many mines one may hold. */
const FREE_SEIZES = 3;
export const MOST_MINES = 3;

export function seizesLeft(player: Player): number {
  const { seizes = 0, boughtSeizes = 0 } = today(player);
  return FREE_SEIZES + boughtSeizes - seizes;
}

export const minesOf = (player: Player) =>
  farms(player).held.filter(({ farmType, lostTo }) => isPublicMine(farmType) && lostTo === undefined).length;

// -------------------------------------------------------------- fights

const ATTACK_LASTS = 300_000;

/** One attacker at a time; false while somebody else fights there. Whoever was cut off may begin again. */
export function beginAttack({ realm, uid }: Player, place: Place): boolean {
  const mine = recordOf(realm, place);
  if (mine.until > timeNow() && mine.attacker !== uid) return false;
  const since = timeNow();
  Object.assign(mine, { attacker: uid, since, until: since + ATTACK_LASTS });
  return true;
}

/** The heroes who dig there stand against whoever comes. */
export function garrisonOf(holder: Player, { actors }: Farm): EnemySide {
  const { formation: open } = holder.realm.tables.$gameFormations[1]!;
  const waiting = [...actors];
  const formation = open.map((row) => row.map((cell) => (cell ? (waiting.shift() ?? 0) : 0)));
  return sideOf(holder, { formation, formationType: 1 });
}

/** False when somebody else has begun to fight there since: the victory comes too late. */
export function takeMine(player: Player, place: Place): boolean {
  const mine = recordOf(player.realm, place);
  if (mine.attacker !== player.uid) return false;
  const taken = mineAt(player, place);
  if (taken) {
    // What was dug until now still waits for its old holder.
    Object.assign(taken.farm, { until: timeNow(), lostTo: profile(player).nickname });
    tellRaid(taken.holder, taken.farm, profile(player).nickname, true);
  }
  Object.assign(mine, { uid: player.uid, defended: 0, ...UNTOUCHED });
  return true;
}

export function repel(player: Player, place: Place): void {
  const mine = recordOf(player.realm, place);
  if (mine.attacker !== player.uid) return;
  const taken = mineAt(player, place);
  Object.assign(mine, UNTOUCHED);
  if (!taken) return;
  mine.defended += 1;
  tellRaid(taken.holder, taken.farm, profile(player).nickname, false);
}

/**
 * Tells a player of a lost mine again when he asks for it: he may have been offline. Its yield waits for him until
 * then.
 */
export function tellAgain(player: Player, place: Place): void {
  const farm = farmAt(player, place);
  if (farm?.lostTo !== undefined) tellRaid(player, farm, farm.lostTo, true);
}

function tellRaid(holder: Player, { mapID, eventID, farmType }: Farm, nickname: string, isSuccess: boolean): void {
  const treeName = offers.farmPlans[farmType]?.name ?? '';
  const data = { mapID, eventID, nickname, isSuccess, treeName };
  holder.realm.push('publicFarmFailed', { data }, holder.uid);
}
