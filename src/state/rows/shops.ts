/** Shops, exchanges, smelting, gifts and the recharge carnival. */
import type { Bundle, IdCount, MilkGain } from './shared';

/** Coins, premium currency, or an item's id. */
export type Currency = 'gold' | 'yuanbao' | number;

/** `$MapShopControl`: 1 smith, 2 apothecary, 3 tavern, 4 pawnshop, 6 famous generals, 7 arena, 9 boss shop. */
export interface ShopRow {
  id: number;
  /** Tabs are shown when there are two or more. */
  label: ShopLabel[];
  /** Other shops that this one leads to; the first four are shown. */
  merge?: { button: { shopid: number; name: string }[] };
  titleImage: string;
  shopBG: string;
  /** The keeper's skeleton. */
  spine: string;
}

export interface ShopLabel {
  labelName: string;
  /** "JiFenBaoXiang" sells for points, "DangPu" is the pawnshop. */
  shopType: string;
  /** 0 sorts the goods by id. */
  shownumber: number;
  autoRefresh?: boolean | number;
  needRefresh?: boolean | number;
  maxRefreshCount?: number;
  refreshType?: Currency;
  /** A token pays for the refresh first. */
  refreshUseItem?: boolean | number;
  /** Currencies shown above the goods; the first three. */
  payType?: Currency[];
}

/**
 * `$exchange`: what a piece of equipment turns into, and the price. The first digit of `changetype` is 1 for weapons.
 */
export interface ExchangeRow {
  id: number;
  changetype: number;
  price: { type: 'weapon' | 'armor' | 'soul' | 'item'; id: number; count: number }[];
  weapons: IdCount[];
  armors: IdCount[];
}

/** `$itemchange`: how many of one item make one of another. */
export interface ItemChangeRow {
  id: number;
  itemid: number;
  changeto: number;
  scale: number;
}

/** `$smelt`: from grade 10, 11 and 12. Rates run from 0 to 1. */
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

/** `$smeltshop`. */
export interface SmeltShopRow {
  itemID: number;
  type: 'weapon' | 'armor';
  /** Grade 10, 11, 12, red. */
  tag: 1 | 2 | 3 | 4;
  smeltcost: number;
  name: string;
}

/** `$dataGifts`: what a gift item holds. A gift with a choice has a row for each option. */
export interface GiftRow {
  id: number;
  itemid: number;
  items: IdCount[];
  armors: IdCount[];
  weapons: IdCount[];
  /** Whole heroes. */
  actors: IdCount[];
  souls: IdCount[];
  weaponpiece: IdCount[];
  armorpiece: IdCount[];
  milks?: MilkGain[];
}

/** `$carnival`: the steps of the carnival, with the player's own reward and the three that the server votes on. */
export interface CarnivalRow {
  id: number;
  pgrade: number;
  sgrade: number;
  preward: Bundle;
  sreward: (Bundle & { group: number })[];
}
