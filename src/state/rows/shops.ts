/** Tables of shops, exchanges, smelting, gifts and the recharge carnival. */
import type { Bundle, IdCount, MilkGain } from './shared';

/** Coins, premium currency, or the id of an item. */
export type Currency = 'gold' | 'yuanbao' | number;

/** Rows of `$MapShopControl`: 1 smith, 2 apothecary, 3 tavern, 4 pawnshop, 6 famous generals, 7 arena, 9 boss shop. */
export interface ShopRow {
  id: number;
  /** Tabs of the shop, which are visible if there are at least two. */
  label: ShopLabel[];
  /** Buttons that lead to other shops. The first four are shown. */
  merge?: { button: { shopid: number; name: string }[] };
  titleImage: string;
  shopBG: string;
  /** Skeleton of the shopkeeper. */
  spine: string;
}

export interface ShopLabel {
  labelName: string;
  /** "JiFenBaoXiang" for sales against points, "DangPu" for the pawnshop. */
  shopType: string;
  /** 0 to sort the goods by id. */
  shownumber: number;
  autoRefresh?: boolean | number;
  needRefresh?: boolean | number;
  maxRefreshCount?: number;
  refreshType?: Currency;
  /** True: refreshing uses up a token first, if the player has one. */
  refreshUseItem?: boolean | number;
  /** Currencies that are shown above the goods, up to three. */
  payType?: Currency[];
}

/**
 * Rows of `$exchange`: what a piece of equipment can be exchanged for, and the price. The first digit of `changetype`
 * is 1 for weapons.
 */
export interface ExchangeRow {
  id: number;
  changetype: number;
  price: { type: 'weapon' | 'armor' | 'soul' | 'item'; id: number; count: number }[];
  weapons: IdCount[];
  armors: IdCount[];
}

/** Rows of `$itemchange`: how many of one item can be exchanged for one of another. */
export interface ItemChangeRow {
  id: number;
  itemid: number;
  changeto: number;
  scale: number;
}

/** Rows of `$smelt` for grades 10, 11 and 12. Rates are between 0 and 1. */
export interface SmeltRow {
  id: 1 | 2 | 3;
  basiclevellimit: number;
  qualitylimit?: number;
  everyequipsuccessrate: number;
  everydragonsoulcoinsuccessrate: number;
  everyequipreduprate: number;
  everyequipsuccesssmeltget: number;
  everysuccessreduprateget: number;
  everyequipfailsmeltget: number;
  everyfailreduprateget: number;
}

/** Rows of `$smeltshop`. */
export interface SmeltShopRow {
  itemID: number;
  type: 'weapon' | 'armor';
  /** 1 to 3 for grades 10 to 12, 4 for red quality. */
  tag: 1 | 2 | 3 | 4;
  smeltcost: number;
  name: string;
}

/** Rows of `$dataGifts`: contents of a gift item. If the player can choose, each option has a row. */
export interface GiftRow {
  id: number;
  itemid: number;
  items: IdCount[];
  armors: IdCount[];
  weapons: IdCount[];
  /** Complete heroes. */
  actors: IdCount[];
  souls: IdCount[];
  weaponpiece: IdCount[];
  armorpiece: IdCount[];
  milks?: MilkGain[];
}

/**
 * Rows of `$carnival`: levels of the carnival, with the player's reward and the three rewards on which the server
 * votes.
 */
export interface CarnivalRow {
  id: number;
  pgrade: number;
  sgrade: number;
  preward: Bundle;
  sreward: (Bundle & { group: number })[];
}
