/** The famous generals of the maps: each grows stronger every time the player beats him. */
import { DAY } from '../../../src/engine/time/units';
import type { GeneralRecord } from '../../../src/net/routes/records';
import { mapIds } from '../../../src/state/ids';
import { towerGuardians } from '../../../world/tables/places';
import { owned, type Player } from '../../Realm';
import { midnight } from '../days';
import { demandPlace, isAt, type Place } from '../lands/farms';

export interface General extends Place {
  /** His level less one. */
  count: number;
  /** When he was last calmed down to level 1. */
  calmed: number;
}

const generals = owned('generals', () => ({ met: [] as General[] }));

export const generalAt = (player: Player, place: Place) => generals(player).met.find(isAt(place));

export function meetGeneral(player: Player, { mapID, eventID }: Place): General {
  const met = generalAt(player, { mapID, eventID });
  if (met) return met;
  demandPlace({ mapID, eventID });
  const general = { mapID, eventID, count: 0, calmed: 0 };
  generals(player).met.push(general);
  return general;
}

/** Weeks begin on Monday. */
function nextWeek(): number {
  const day = new Date().getDay() || 7;
  return midnight() + (8 - day) * DAY;
}

export const untilNextWeek = () => nextWeek() - Date.now();
export const wasCalmed = ({ calmed }: General) => calmed > nextWeek() - 7 * DAY;

export const generalRecord = (general: General): GeneralRecord => ({
  mapID: general.mapID,
  eventID: general.eventID,
  count: general.count,
  resetCount: wasCalmed(general) ? 1 : 0,
  nextRefreshTime: wasCalmed(general) ? untilNextWeek() : 0,
});

/** How often the player has beaten each guardian of the tower, by the name of his ranking. */
export const towerFloors = (player: Player): Record<string, number> =>
  Object.fromEntries(
    towerGuardians.map((_, index) => {
      const general = generalAt(player, { mapID: mapIds.tower, eventID: index + 1 });
      return [`rankOtherTianTi${index + 1}`, general?.count ?? 0];
    }),
  );

export const generalRecords = (player: Player) => generals(player).met.map(generalRecord);
