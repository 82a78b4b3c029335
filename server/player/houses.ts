/** Whose the houses are. */
import type { HouseRecord } from '../../src/state/rows';
import { type Realm, shared } from '../Realm';
import { isAt, type Place } from './farms';
import { profile } from './profile';

export const houses = shared('houses', () => ({ owned: [] as HouseRecord[] }));

export const houseAt = (realm: Realm, place: Place) => houses(realm).owned.find(isAt(place));

/** Owners may have a new name since they bought. */
export const shownHouse = (realm: Realm, house: HouseRecord): HouseRecord => ({
  ...house,
  houseOwnerName: profile({ uid: house.uid, realm }).nickname,
});
