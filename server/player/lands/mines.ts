/** The great mines. Each belongs to one player until his time is up or another player beats his heroes. */
import { isPublicMine } from '../../../src/state/farmTypes';
import type { EnemySide } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { correctFutureStart, timeNow } from '../../clock';
import { type Player, perRealm, type Realm } from '../../Realm';
import { today } from '../days';
import { sideOf } from '../heroes/lineup';
import { profile } from '../profile';
import { type EventPlace, type Farm, farmAt, farms } from './farms';

interface Mine {
  /** The holder, 0 for none. */
  uid: number;
  defended: number;
  /** The player who attacks. Until `until`, no other player can. */
  attacker: number;
  since: number;
  until: number;
}

const mines = perRealm<Record<string, Mine>>(
  'mines',
  () => ({}),
  (records) => Object.values(records).forEach(correctFutureStart),
);

const UNTOUCHED = { attacker: 0, since: 0, until: 0 };

function recordOf(realm: Realm, { mapID, eventID }: EventPlace): Mine {
  const records = mines(realm);
  const name = `${mapID}/${eventID}`;
  records[name] ??= { uid: 0, defended: 0, ...UNTOUCHED };
  return records[name];
}

/**
 * The mine with its holder, or null when it is free. When the time is up, it is free for all others, but its holder
 * can still collect.
 */
export function mineAt({ realm, uid }: Player, place: EventPlace) {
  const { uid: holding, defended } = recordOf(realm, place);
  const holder = { uid: holding, realm };
  const farm = holding ? farmAt(holder, place) : undefined;
  return farm && (holding === uid || farm.until > timeNow()) ? { holder, farm, defended } : null;
}

/** The soldiers who guard a free mine, and their level. */
export function guardsOn({ realm }: Player, map: number): { troop: number; level: number } {
  const city = realm.tables.$dataCities.findLast((row) => row?.id === map);
  return { troop: city?.monster ?? 1, level: city?.level ?? 1 };
}

export function leaveMine({ realm, uid }: Player, place: EventPlace): void {
  const mine = recordOf(realm, place);
  if (mine.uid === uid) Object.assign(mine, { uid: 0, defended: 0 });
}

// -------------------------------------------------------------- attempts

/** Attempts that are free each day. More can be bought. */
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

/** Returns false while another player attacks the mine. A player whose connection was lost may begin again. */
export function beginAttack({ realm, uid }: Player, place: EventPlace): boolean {
  const mine = recordOf(realm, place);
  if (mine.until > timeNow() && mine.attacker !== uid) return false;
  const since = timeNow();
  Object.assign(mine, { attacker: uid, since, until: since + ATTACK_LASTS });
  return true;
}

/** The heroes who work in a mine also defend it. */
export function garrisonOf(holder: Player, { actors }: Farm): EnemySide {
  const { formation: open } = holder.realm.tables.$gameFormations[1]!;
  const waiting = [...actors];
  const formation = open.map((row) => row.map((cell) => (cell ? (waiting.shift() ?? 0) : 0)));
  return sideOf(holder, { formation, formationType: 1 });
}

/** Returns false when another player has begun to attack meanwhile: this victory comes too late. */
export function takeMine(player: Player, place: EventPlace): boolean {
  const mine = recordOf(player.realm, place);
  if (mine.attacker !== player.uid) return false;
  const held = mineAt(player, place);
  if (held) {
    // The old holder can still collect the yield up to now.
    Object.assign(held.farm, { until: timeNow(), lostTo: profile(player).nickname });
    tellRaid(held.holder, held.farm, profile(player).nickname, true);
  }
  Object.assign(mine, { uid: player.uid, defended: 0, ...UNTOUCHED });
  return true;
}

export function repel(player: Player, place: EventPlace): void {
  const mine = recordOf(player.realm, place);
  if (mine.attacker !== player.uid) return;
  const held = mineAt(player, place);
  Object.assign(mine, UNTOUCHED);
  if (!held) return;
  mine.defended += 1;
  tellRaid(held.holder, held.farm, profile(player).nickname, false);
}

/** Tells the old holder again that his mine was taken, because he may have been offline. */
export function tellAgain(player: Player, place: EventPlace): void {
  const farm = farmAt(player, place);
  if (farm?.lostTo !== undefined) tellRaid(player, farm, farm.lostTo, true);
}

function tellRaid(holder: Player, { mapID, eventID, farmType }: Farm, nickname: string, isSuccess: boolean): void {
  const treeName = offers.farmPlans[farmType]?.name ?? '';
  const data = { mapID, eventID, nickname, isSuccess, treeName };
  holder.realm.push('publicFarmFailed', { data }, holder.uid);
}
