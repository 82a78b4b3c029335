/** The houses of a realm and their owners. */
import { mapIds } from '../../../src/state/ids';
import type { HouseRecord } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import { perRealm, type Realm } from '../../Realm';
import { profile } from '../profile';
import { type EventPlace, isAt } from './farms';

export const houses = perRealm('houses', () => ({ owned: [] as HouseRecord[] }));

export const houseAt = (realm: Realm, place: EventPlace) => houses(realm).owned.find(isAt(place));

/** Adds the owner's present name, which he may have changed. */
export const shownHouse = (realm: Realm, house: HouseRecord): HouseRecord => ({
  ...house,
  houseOwnerName: profile({ uid: house.uid, realm }).nickname,
});

/** Includes houses without an owner: the client hears of a new owner only for houses that it knows. */
export function allHouses(realm: Realm): HouseRecord[] {
  const { owned } = houses(realm);
  const free = Object.entries(offers.housesForSale).map(([id, { level }]): HouseRecord => {
    const place = { mapID: mapIds.houses, eventID: Number(id) };
    return { ...place, uid: 0, houseOwnerName: '', lv: level, count: 0, isSell: 0 };
  });
  return [...owned.map((house) => shownHouse(realm, house)), ...free.filter((house) => !houseAt(realm, house))];
}
