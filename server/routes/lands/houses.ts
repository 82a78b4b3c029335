/** Houses that players buy. The whole realm sees the owners. */
import { mapIds } from '../../../src/state/ids';
import type { HouseRecord } from '../../../src/state/rows';
import { offers } from '../../../world/index';
import type { Answers } from '../../answers';
import { purse } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import { allHouses, houseAt, houses, shownHouse } from '../../player/lands/houses';
import { demand, refuse } from '../../refuse';

export const answers: Answers = {
  'game/downloadhouseitems': ({ realm }) => ({ data: allHouses(realm) }),
  'house/checkhouse': ({ realm }, place) => {
    const house = houseAt(realm, place);
    return { data: house ? shownHouse(realm, house) : null };
  },
  'house/buyhouse': (player, { mapID, eventID }) => {
    const { realm, uid } = player;
    const { price, level } = (mapID === mapIds.houses && offers.housesForSale[eventID]) || refuse('这座宅院不出售');
    demand(!houseAt(realm, { mapID, eventID }), '这座宅院已有主人');
    new Ledger(player).money('yuanbao', -price);
    const house: HouseRecord = { mapID, eventID, uid, houseOwnerName: '', lv: level, count: 1, isSell: 0 };
    houses(realm).owned.push(house);
    const houseData = shownHouse(realm, house);
    realm.push('buyHouseSuccess', { data: houseData });
    return { data: { houseData, yuanbao: purse(player).yuanbao } };
  },
};
