/** Farms, fruit trees and mines on the maps, and the public mines for which players fight. */
import { HOUR } from '../../../src/engine/time/units';
import { isPublicMine } from '../../../src/state/farmTypes';
import { formulaIds } from '../../../src/state/formulaIds';
import { mapIds } from '../../../src/state/ids';
import { offers } from '../../../world/index';
import type { Answers } from '../../answers';
import { timeNow } from '../../clock';
import { addToday } from '../../player/days';
import { reportDeed } from '../../player/deeds';
import { itemCount, purse } from '../../player/goods/goods';
import { Ledger } from '../../player/goods/Ledger';
import { farmAt, farmRecord, farms, harvest, isAt, kindAt, yieldOf } from '../../player/lands/farms';
import { leaveMine, MOST_MINES, mineAt, minesOf, seizesLeft, tellAgain } from '../../player/lands/mines';
import { profile } from '../../player/profile';
import { formula } from '../../player/tables';
import { demand, refuse } from '../../refuse';

const SEIZE_PRICE = 50;

export const answers: Answers = {
  'farmland/receivefarmland': (player, { mapid, eventID }) => {
    const { farm, item, count, finds } = harvest(player, { mapID: mapid, eventID });
    leaveMine(player, farm);
    // Calling heroes back at once doesn't count as a harvest.
    if (count > 0) reportDeed(player, 'harvest');
    const ledger = new Ledger(player);
    ledger.item(item, count);
    for (const find of finds) new Ledger(player).item(find.itemID, find.count);
    const { gold, food } = purse(player);
    const addItems = Object.entries(ledger.items).map(([id, gained]) => ({ itemID: Number(id), count: gained }));
    const { gold: addGold, food: addFood } = ledger.moneyChange;
    return { data: { gold, food, addGold, addFood, addItems, actorFindItems: finds } };
  },
  'farmland/farmlandyield': (player, { mapid, eventID }) => ({
    data: farms(player)
      .held.filter((farm) => mapid == null || eventID == null || isAt({ mapID: mapid, eventID })(farm))
      .map((farm) => ({
        farmType: farm.farmType,
        mapid: farm.mapID,
        eventID: farm.eventID,
        formationType: farm.formationType,
        // Fields of the manor show the whole harvest in advance, all others what has grown up to now.
        farmlandYieldValue: yieldOf(farm, farm.mapID === mapIds.manor ? farm.until : undefined),
        actors: farm.actors,
        addFarmTimeCount: farm.extended,
      })),
  }),
  'game/addfarmtime': (player, place) => {
    const farm = farmAt(player, place) ?? refuse('这里没有你的产业');
    const { realm } = player;
    demand(profile(player).vip_lv > 0, 'vip等级不足');
    demand(farm.until > timeNow(), '已经成熟，请先收取');
    demand(farm.extended < formula(realm, formulaIds.mostExtensions) && !isPublicMine(farm.farmType), '不能再增加时间');
    const ledger = new Ledger(player);
    const token = formula(realm, formulaIds.tillingToken);
    if (itemCount(player, token)) ledger.item(token, -1);
    else ledger.money('yuanbao', -formula(realm, formulaIds.extensionPrice, { count: farm.extended + 1 }));
    farm.extended += 1;
    farm.until += offers.farmPlans[farm.farmType]!.hours * HOUR;
    const [itemData] = ledger.itemTotals;
    return {
      data: {
        yuanbao: purse(player).yuanbao,
        farmeData: farmRecord(farm),
        localDateStamp: timeNow(),
        ...(itemData && { itemData }),
      },
    };
  },
  'game/addfarm': () => ({ data: {} }),

  'game/getpublicfarmdetail': (player, place) => {
    demand(isPublicMine(kindAt(place)), '这里没有矿');
    tellAgain(player, place);
    const held = mineAt(player, place);
    return {
      data: {
        uid: held?.holder.uid ?? 0,
        nickname: held ? profile(held.holder).nickname : ' ',
        beginTime: held?.farm.since ?? timeNow(),
        localDateStamp: timeNow(),
        enemies: (held?.farm.actors ?? []).map((actorID) => ({ actorID })),
        defendCount: held?.defended ?? 0,
        publicFarmCount: Math.max(0, seizesLeft(player)),
        price: SEIZE_PRICE,
        captureMaxCount: MOST_MINES,
        capturePublicFarmCount: minesOf(player),
      },
    };
  },
  'game/getallpublicfarmdetail': (player, { mapID, eventIDs }) => ({
    data: eventIDs.flatMap((eventID) => {
      const place = { mapID, eventID };
      const held = isPublicMine(kindAt(place)) ? mineAt(player, place) : null;
      return held ? [{ obj: { eventID, nickname: profile(held.holder).nickname } }] : [];
    }),
  }),
  'shop/buypublicfarmcount': (player) => {
    const ledger = new Ledger(player);
    // The mine's page may be open since yesterday, and ask for a price though there are free attempts again.
    if (seizesLeft(player) <= 0) {
      const token = formula(player.realm, formulaIds.seizeToken);
      if (itemCount(player, token)) ledger.item(token, -1);
      else ledger.money('yuanbao', -SEIZE_PRICE);
      addToday(player, 'boughtSeizes');
    }
    const [consumeItemData] = ledger.itemTotals;
    return {
      data: {
        yuanbao: purse(player).yuanbao,
        publicFarmCount: seizesLeft(player),
        ...(consumeItemData && { consumeItemData }),
      },
    };
  },
};
