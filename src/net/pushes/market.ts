/** Goods that the player has given to the market: sold, or sent back when their time was over. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { service, services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EquipRow } from '../../state/rows';
import { HttpManager } from '../HttpManager';
import type { Pushes } from '../routes';
import type { Consignment, ConsignmentKind } from '../routes/trade';

interface Kind {
  /** The table's row; goods without one are neither told nor given back. */
  row(goods: Consignment): { name: string } | undefined;
  text(name: string, count: number): string;
  /** Between the goods and what they brought. */
  comma: string;
  giveBack(goods: Consignment): void;
}

const party = () => ObjectManager.getGame_Party();
const player = () => GameDataManager.$playerInfo!;
const firstPiece = ({ equips }: Consignment) => equips?.[0]?.itemID ?? 0;
const equipment = (row: (id: number) => EquipRow | undefined): Kind => ({
  row: (goods) => row(firstPiece(goods)),
  text: (name) => name,
  comma: ', ',
  giveBack: (goods) => party().gainItem(row(firstPiece(goods)), 1, goods.equips![0]),
});

const KINDS: { readonly [Name in ConsignmentKind]: Kind } = {
  gold: {
    row: () => ({ name: services.Functions.inStyle('铜钱', '銅錢') }),
    text: (name, count) => `${name}${count}个`,
    comma: '，',
    giveBack: ({ count }) => {
      player().gold += count;
    },
  },
  food: {
    row: () => ({ name: '粮草' }),
    text: (name, count) => `${name}${count}个`,
    comma: '，',
    giveBack: ({ count }) => {
      player().food += count;
    },
  },
  weapon: equipment(GameDataManager.getWeaponsData),
  armor: equipment(GameDataManager.getArmorsData),
  item: {
    row: ({ itemID }) => GameDataManager.getItemData(itemID),
    text: (name, count) => `${name}道具${count}个`,
    comma: ', ',
    giveBack: ({ itemID, count }) => party().gainUserItem(GameDataManager.getItemData(itemID), count),
  },
  soul: {
    row: ({ itemID }) => GameDataManager.getActorsData(itemID),
    text: (name, count) => `${name}将魂${count}个`,
    comma: ', ',
    giveBack: ({ itemID, count }) => party().gainSoul({ itemID }, count),
  },
  house: {
    row: ({ itemID }) => GameDataManager.getItemData(itemID),
    text: (name) => name,
    comma: '，',
    giveBack: ({ house, count }) => party().gainHouseItem(house!.mapID, house!.eventID, count, house),
  },
};

/** Each of the goods with its kind, its row and its text. */
function known<Goods extends Consignment>(list: readonly Goods[]) {
  return list.flatMap((goods) => {
    const kind = KINDS[goods.type];
    const row = kind?.row(goods);
    return row ? [{ goods, kind, text: kind.text(row.name, goods.count) }] : [];
  });
}

const toast = (text: string) => TipsLayer.getInstance().displayTips(text);

async function takeExpired(): Promise<void> {
  const reply = await HttpManager.getExpireData();
  if (reply.state !== 0) return;
  for (const { goods, kind, text } of known(reply.data)) {
    kind.giveBack(goods);
    toast(`寄售物品${text}到期未售出，已退回`);
  }
}

async function tradeShop({ data }: Pushes['tradeShop']): Promise<void> {
  if (!GameDataManager.$playerInfo) return;
  player().yuanbao = data.yuanbao;
  service('MenuTopController').getInstance().refreshUserInfo();
  const reply = await HttpManager.getSellData();
  if (reply.state === 0) {
    for (const { goods, kind, text } of known(reply.data)) toast(`成功出售${text}${kind.comma}收益${goods.profit}元宝`);
  }
  await takeExpired();
}

async function tradeShopRefresh(): Promise<void> {
  if (GameDataManager.$playerInfo) await takeExpired();
}

export const market = { tradeShop, tradeShopRefresh };
