/** Books a purchase in a shop: the goods reach the player, and the statistics hear of it. */
import { APPLIED_TASK } from '../../map/requests/MapRewards';
import { takeEquipment } from '../../map/requests/takeEquipment';
import type { RewardReply } from '../../net/routes/records';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { isCoinsOrFood, LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { Currency, Goods, RewardObject } from '../../state/rows';
import { variableIds } from '../../state/variableIds';
import { setOwned } from '../../things/thing';

export type Bought = RewardReply & { yuanbaojifen?: number };

/** Type of a label with a single ware, which is paid with points. */
export const POINTS_BOX = 'JiFenBaoXiang';

export const isLocked = ({ openControl = 0 }: Goods): boolean =>
  openControl > Number(GameDataManager.gameVariables.value(variableIds.progress));

export function restoreAllAfterShop(reply: Bought): void {
  const { addActors = [], milkActors = [], composeActors, taskInfo } = reply;
  for (const { actorID } of milkActors) {
    const spent = GameDataManager.getActorsData(actorID)?.piece ?? 0;
    GameDataManager.$gameDicMilk.addMilk(actorID, LEADER, -spent);
  }
  if (taskInfo && taskInfo.id !== APPLIED_TASK) takeGoods(taskInfo, reply.changeActors);
  takePurse(reply);
  takeEquipment(reply);
  ObjectManager.$gameMap.insertActor([...addActors, ...milkActors, ...(composeActors ?? [])]);
  if (composeActors) takeShards(reply.reduceSoulItems);
  const gains = taskInfo ? Functions.getRewardItems(taskInfo as RewardObject).filter(({ count }) => count > 0) : [];
  if (gains.length) services.RewardsListLayer.getInstance().setRewardsDataTaskInfo(gains);
}

function takeGoods(
  { items, milks, souls = [] }: NonNullable<Bought['taskInfo']>,
  changedHeroes: Bought['changeActors'],
): void {
  const party = ObjectManager.$gameParty;
  for (const { id, count } of items) {
    if (!isCoinsOrFood(id)) party.gainUserItem(GameDataManager.$dataItems[Number(id)], count);
  }
  for (const { a, b, delta } of milks) GameDataManager.$gameDicMilk.addMilk(a, b, delta);
  for (const { id, count } of souls) party.gainSoul({ id: Number(id) }, count);
  if (changedHeroes) ObjectManager.$gameActors.refreshActors(changedHeroes);
}

/** Takes the new totals. An empty purse is told among the items, because a total of 0 looks like a missing one. */
function takePurse(reply: Bought): void {
  for (const total of ['gold', 'food', 'yuanbao', 'yuanbaojifen'] as const) {
    if (reply[total]) GameDataManager.$playerInfo[total] = reply[total];
  }
  for (const { itemID, count } of reply.playerItems ?? []) setOwned(itemID, count);
  services.MenuTopController.getInstance().refreshUserInfo();
}

/** Takes the shards that have become heroes. Replies have three names for the hero's id. */
export function takeShards(spent: RewardReply['reduceSoulItems'] = []): void {
  for (const { id, itemID, actorID, count } of spent as { [name: string]: number }[]) {
    ObjectManager.$gameParty.gainSoul({ id: (id ?? itemID ?? actorID)! }, -count!);
  }
}

// -------------------------------------------------------------- reports

interface Report {
  shop: string;
  /** Reason for the items; `coins` is the reason for the money, where that is reported. */
  reason: string;
  coins?: string;
  single?: boolean;
}
const REPORTS: Readonly<Record<number, Report>> = {
  1: { shop: '铁匠铺', reason: '铁匠铺购买', coins: '铁匠铺消耗' },
  2: { shop: '药铺', reason: '药铺购买', coins: '药铺消耗' },
  3: { shop: '酒店', reason: '酒店购买', coins: '酒店消耗' },
  4: { shop: '当铺', reason: '当铺购买', coins: '当铺消耗' },
  6: { shop: '名将商店', reason: '名将商店购买' },
  7: { shop: '擂台商店', reason: '擂台商店' },
  9: { shop: 'PVE商店', reason: 'PVE商店', single: true },
};
const COINS = { gold: '铜币', yuanbao: '元宝' };

export interface Ware {
  id: number;
  name: string;
  type: string;
}

export function reportPurchase(shopId: number, payType: Currency, price: number, ware: Ware, reply: Bought): void {
  const report = REPORTS[shopId];
  if (!report) return;
  const { TADataManager } = services;
  const first = reply.taskInfo?.id === APPLIED_TASK ? undefined : reply.taskInfo?.items[0];
  const count = first?.count || 1;
  const name = ware.type === 'soul' && !report.coins ? `${ware.name}将魂` : ware.name;
  TADataManager.trackDeal('store_buy', {
    shopType: report.shop,
    goodType: ware.type,
    goodName: name,
    goodId: ware.id,
    goodNum: report.single ? 1 : count,
    payType,
    payNum: price,
  });
  if (report.coins) {
    const isMoney = payType === 'gold' || payType === 'yuanbao';
    const coin = isMoney ? COINS[payType] : '';
    const remaining = isMoney ? GameDataManager.$playerInfo[payType] : -1;
    TADataManager.trackDeal('coin_change', {
      itemName: coin,
      changeType: '消耗',
      changeNum: price,
      beforeNum: isMoney ? remaining + price : -1,
      behindNum: remaining,
      reason: report.coins + coin,
    });
  }
  TADataManager.trackDeal('item_change', {
    itemID: ware.id,
    itemName: name,
    changeType: '获得',
    changeNum: count,
    beforeNum: -1,
    behindNum: -1,
    reason: report.reason,
  });
}
