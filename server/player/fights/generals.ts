/** The famous generals on the maps. Each grows stronger every time the player beats him. */
import type { GeneralRecord } from '../../../src/net/routes/records';
import { mapIds } from '../../../src/state/ids';
import { towerGuardians } from '../../../world/tables/places';
import { dayAfter, midnight, timeNow } from '../../clock';
import { type Player, perPlayer } from '../../Realm';
import { demandPlace, type EventPlace, isAt } from '../lands/farms';

export interface General extends EventPlace {
  /** The general's level minus one. */
  count: number;
  /** Time at which the player last set the general back to level 1, which he may do once a week. */
  calmed: number;
}

const generals = perPlayer('generals', () => ({ met: [] as General[] }));

export const generalAt = (player: Player, place: EventPlace) => generals(player).met.find(isAt(place));

export function meetGeneral(player: Player, { mapID, eventID }: EventPlace): General {
  const met = generalAt(player, { mapID, eventID });
  if (met) return met;
  demandPlace({ mapID, eventID });
  const general = { mapID, eventID, count: 0, calmed: 0 };
  generals(player).met.push(general);
  return general;
}

/** The Monday after a moment. */
const nextWeek = (time = timeNow()): number => dayAfter(midnight(time), 8 - (new Date(time).getDay() || 7));

export const untilNextWeek = () => nextWeek() - timeNow();
export const wasCalmed = ({ calmed }: General) => nextWeek(calmed) === nextWeek();

export const generalRecord = (general: General): GeneralRecord => ({
  mapID: general.mapID,
  eventID: general.eventID,
  count: general.count,
  resetCount: wasCalmed(general) ? 1 : 0,
  nextRefreshTime: wasCalmed(general) ? untilNextWeek() : 0,
});

/** Victories over each guardian of the tower, under the names of the rankings. */
export const towerFloors = (player: Player): Record<string, number> =>
  Object.fromEntries(
    towerGuardians.map((_, index) => {
      const general = generalAt(player, { mapID: mapIds.tower, eventID: index + 1 });
      return [`rankOtherTianTi${index + 1}`, general?.count ?? 0];
    }),
  );

export const generalRecords = (player: Player) => generals(player).met.map(generalRecord);
