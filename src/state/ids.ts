/** Ids that appear in the program's own rules. */

/** The player's own hero, whose level is that of the account. */
export const LEADER = 1;

/** The normal attack, which every hero has. */
export const ATTACK_SKILL = 1;

export const mapIds = {
  /** The map of the whole country with its cities. */
  country: 11,
  goldMine: 472,
  woodMine: 473,
  waterMine: 474,
  fireMine: 475,
  earthMine: 476,
  quietRoom: 488,
  tower: 564,
  mineMountain: 628,
  manor: 889,
  /** Nothing may distract the player here. */
  undisturbed: 943,
  /** Nobody's game is saved here. */
  neverSaved: 977,
  houses: 986,
} as const;

/** Transitions from one map to the next. */
export const fadeTypes = { black: 0, white: 1, none: 2 } as const;

/** Names of the public mines, by map. */
export const mineNames: Readonly<Record<number, string>> = {
  [mapIds.goldMine]: '金矿',
  [mapIds.woodMine]: '木矿',
  [mapIds.waterMine]: '水矿',
  [mapIds.fireMine]: '火矿',
  [mapIds.earthMine]: '土矿',
};

export const itemIds = {
  coins: 97,
  food: 109,
  atkFruit: 114,
  intsFruit: 115,
  defFruit: 116,
  intsdefFruit: 117,
  burstFruit: 118,
  fortuneFruit: 119,
  expFruit: 120,
  yuanbao: 122,
  composeStone: 123,
  wood: 124,
  stone: 125,
  jadeDisc: 139,
  zither: 140,
  houseDeed: 163,
  wheelTicket: 168,
  wheelChest: 169,
  tillingToken: 175,
  challengeToken: 176,
  seizeToken: 177,
  refreshToken: 178,
  makeUpToken: 179,
  fertiliser: 180,
  firstSeedling: 181,
  lastSeedling: 216,
  recastToken: 308,
  resetToken: 328,
  dragonCoin: 336,
  suitStone: 398,
  militaryOrder: 450,
  brokenFlag: 451,
  manpower: 452,
} as const;

/** Configuration row with the price of a point of stamina, in coins. It is addressed by its index, not by a key. */
export const STAMINA_PRICE_ROW = 38;

/** The formation of players who have not chosen one. */
export const USUAL_FORMATION = 3;

/** True for the items that represent coins and food. The amounts are in the player's record, not in the bag. */
export const isCoinsOrFood = (id: number | string): boolean =>
  Number(id) === itemIds.coins || Number(id) === itemIds.food;

/** The ids of special effects are above this number, which itself means "none". */
export const NO_EFFECT = 100_000_000;

export type Money = 'gold' | 'food' | 'yuanbao';

/** Types of money by the ids of the items that represent them. */
export const PURSES: Readonly<Record<number, Money>> = {
  [itemIds.coins]: 'gold',
  [itemIds.food]: 'food',
  [itemIds.yuanbao]: 'yuanbao',
};
