/** Shops, contents of gifts, the recharge carnival, and things that work while they are owned. */
import type {
  BonusRow,
  Bundle,
  CarnivalRow,
  GiftRow,
  IdCount,
  ShopLabel,
  ShopRow,
  Table,
} from '../../../src/state/rows';
import { ATK, about, BURST, DEF, INTS, trait } from '../battle/traits';
import { goods, numbered, table } from '../build';
import { gearIdByName } from '../equipment/gear';
import { heroId } from '../heroes/roster';
import { itemIds } from '../items/ids';

const plain = (labelName: string): ShopLabel => ({
  labelName,
  shopType: 'putong',
  shownumber: 0,
  payType: ['gold', 'yuanbao'],
});

/**
 * A list in the order that the server chooses, since it knows what the
 * player needs. Without `shownumber`, the client sorts it by id.
 */
const arranged = (labelName: string): ShopLabel => ({ ...plain(labelName), shownumber: 1 });

/** A list whose goods change. A token or premium currency brings new goods at once. */
const changing = (labelName: string, payType: ShopLabel['payType'] = ['gold', 'yuanbao']): ShopLabel => ({
  labelName,
  shopType: 'putong',
  shownumber: 6,
  autoRefresh: 1,
  needRefresh: 1,
  maxRefreshCount: 10,
  refreshType: 'yuanbao',
  refreshUseItem: 1,
  payType,
});

/** A shop with its title, the picture of its room, and its keeper, who looks like one of the townsfolk. */
const shop = (id: number, keeper: string, ...label: ShopLabel[]): ShopRow => ({
  id,
  label,
  titleImage: `image/UI_Shop_PList.Dir/shop_${id}.png`,
  shopBG: `image/shops/room${id}.jpg`,
  spine: `spine/keepers/${keeper}.sk`,
});

/** Names of the shops, in the order of their ids. */
export const shopNames = ['铁匠铺', '药铺', '酒肆', '当铺', '杂货铺', '名将堂', '演武阁', '农具铺', '讨伐所'] as const;

export const shopIds = {
  smith: 1,
  apothecary: 2,
  tavern: 3,
  pawn: 4,
  general: 5,
  generals: 6,
  arena: 7,
  boss: 9,
} as const;

/** Adds buttons for the four shops that stand side by side in every town. */
const onStreet = (row: ShopRow): ShopRow => ({
  ...row,
  merge: {
    button: [
      { shopid: shopIds.smith, name: '铁匠铺' },
      { shopid: shopIds.apothecary, name: '药铺' },
      { shopid: shopIds.tavern, name: '酒肆' },
      { shopid: shopIds.pawn, name: '当铺' },
    ],
  },
});

/** Number 8 belongs to the manor. */
export const shops: Table<ShopRow> = table([
  onStreet(shop(shopIds.smith, 'smith', arranged('兵器'), changing('奇兵'))),
  onStreet(shop(shopIds.apothecary, 'doctor', plain('药材'))),
  onStreet(shop(shopIds.tavern, 'innkeeper', plain('酒菜'), changing('珍玩'))),
  onStreet(
    shop(
      shopIds.pawn,
      'merchant',
      { ...plain('当铺'), shopType: 'DangPu' },
      { ...plain('积分'), shopType: 'JiFenBaoXiang' },
    ),
  ),
  onStreet(shop(shopIds.general, 'peddler', plain('杂货'))),
  shop(shopIds.generals, 'official', changing('名将', [itemIds.meritScroll, 'yuanbao'])),
  shop(shopIds.arena, 'captain', changing('演武', ['yuanbao'])),
  shop(8, 'farmhand', plain('农具')),
  shop(shopIds.boss, 'priest', plain('讨伐')),
]);

const EMPTY = { items: [], armors: [], weapons: [], actors: [], souls: [], weaponpiece: [], armorpiece: [] };
const gift = (itemid: number, held: Partial<Omit<GiftRow, 'id' | 'itemid'>>) => ({ itemid, ...EMPTY, ...held });

const welcome = (itemid: number, size: number) =>
  gift(itemid, {
    items: goods(
      [itemIds.coins, size * 3000],
      [itemIds.food, size * 2000],
      [itemIds.strengthenStone, size * 10],
      [itemIds.expFruit, size * 3],
      [itemIds.bronzeOrder, size * 5],
    ),
  });

const FRUITS = [
  itemIds.atkFruit,
  itemIds.defFruit,
  itemIds.intsFruit,
  itemIds.intsdefFruit,
  itemIds.burstFruit,
  itemIds.fortuneFruit,
];
const CHOSEN_HEROES = ['赵云', '关羽', '诸葛亮', '张辽', '周瑜', '吕布'];
const CHOSEN_WEAPONS = ['青龙偃月刀', '丈八蛇矛', '龙胆亮银枪', '方天画戟', '鹤羽扇', '落日神弓'];

export const gifts: Table<GiftRow> = numbered([
  welcome(41, 1),
  welcome(42, 2),
  welcome(43, 3),
  welcome(44, 5),
  gift(45, { items: goods([itemIds.coins, 1000], [itemIds.strengthenStone, 3]) }),
  gift(46, { items: goods([itemIds.coins, 4000], [itemIds.strengthenStone, 10], [itemIds.expFruit, 2]) }),
  gift(47, { items: goods([itemIds.yuanbao, 20], [itemIds.gradeScroll, 1], [itemIds.silverOrder, 1]) }),
  gift(51, { items: goods([itemIds.food, 5000]) }),
  gift(52, { items: goods([itemIds.coins, 5000]) }),
  gift(53, { items: goods([itemIds.yuanbao, 20]) }),
  gift(itemIds.pearl, { items: goods([itemIds.coins, 700]) }),
  ...CHOSEN_HEROES.map((name) => gift(48, { souls: goods([heroId(name), 10]) })),
  ...CHOSEN_WEAPONS.map((name) => gift(49, { weapons: goods([gearIdByName(name), 1]) })),
  ...FRUITS.map((id) => gift(itemIds.fruitBox, { items: goods([id, 1]) })),
]);

/**
 * Steps of the recharge carnival: money spent by the player and by the whole
 * realm, the player's reward, and the rewards on which the realm votes.
 */
const CARNIVAL: readonly (readonly [own: number, all: number, reward: IdCount[], choices: IdCount[][]])[] = [
  [
    30,
    5000,
    goods([itemIds.expFruit, 10]),
    [goods([itemIds.food, 20_000]), goods([itemIds.coins, 50_000]), goods([itemIds.silverOrder, 10])],
  ],
  [
    100,
    20_000,
    goods([itemIds.gradeScroll, 5]),
    [goods([itemIds.recastToken, 6]), goods([itemIds.suitStone, 4]), goods([itemIds.dragonCoin, 6])],
  ],
  [
    200,
    50_000,
    goods([itemIds.suitStone, 8]),
    [goods([itemIds.grailShard, 60]), goods([itemIds.goldOrder, 10]), goods([itemIds.gradeScroll, 8])],
  ],
  [
    500,
    100_000,
    goods([itemIds.grailCore, 6]),
    [goods([itemIds.dragonCoin, 20]), goods([itemIds.suitStone, 15]), goods([itemIds.fruitBox, 12])],
  ],
];

export const carnival: Table<CarnivalRow> = numbered(
  CARNIVAL.map(([pgrade, sgrade, items, choices]) => ({
    pgrade,
    sgrade,
    preward: { items },
    sreward: choices.map((choice, index): Bundle & { group: number } => ({ group: index + 1, items: choice })),
  })),
);

/** Pendants of the four spirits, which work while they lie in the bag. */
const PENDANTS = [164, 165, 166, 167];
const PENDANT_GIFTS = [ATK, DEF, BURST, INTS];

export const bonuses: Table<BonusRow> = table([
  {
    key: 'attrItem',
    itemList: PENDANTS,
    itemRate: PENDANT_GIFTS.map((statistic) => [trait(about.statistic(statistic), 0.02)]),
  },
]);
