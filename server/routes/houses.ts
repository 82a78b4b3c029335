/** Houses that players buy; everybody sees whose they are. */
import type { HouseRecord } from '../../src/state/rows';
import { offers } from '../../world/index';
import type { Answers } from '../answers';
import { isAt, type Place } from '../player/farms';
import { purse } from '../player/goods';
import { Ledger } from '../player/Ledger';
import { profile } from '../player/profile';
import { type Realm, shared } from '../Realm';
import { demand, refuse } from '../refuse';

const houses = shared('houses', () => ({ owned: [] as HouseRecord[] }));

/** Owners may have a new name since they bought. */
const shown = (realm: Realm, house: HouseRecord): HouseRecord => ({
  ...house,
  houseOwnerName: profile({ uid: house.uid, realm }).nickname,
});

const houseAt = (realm: Realm, place: Place) => houses(realm).owned.find(isAt(place));

export const answers: Answers = {
  'game/downloadhouseitems': ({ realm }) => ({ data: houses(realm).owned.map((house) => shown(realm, house)) }),
  'house/checkhouse': ({ realm }, place) => {
    const house = houseAt(realm, place);
    return { data: house ? shown(realm, house) : null };
  },
  'house/buyhouse': (player, { mapID, eventID }) => {
    const { realm, uid } = player;
    demand(!houseAt(realm, { mapID, eventID }), '这座宅院已有主人');
    const { price, level } = offers.houses[eventID] ?? refuse('这座宅院不出售');
    new Ledger(player).pay('yuanbao', -price);
    const house: HouseRecord = { mapID, eventID, uid, houseOwnerName: '', lv: level, count: 1, isSell: 0 };
    houses(realm).owned.push(house);
    const houseData = shown(realm, house);
    realm.push('buyHouseSuccess', { data: houseData });
    return { data: { houseData, yuanbao: purse(player).yuanbao } };
  },
};
