/** Goods of the shops, by shop and label. Prices come from the tables. */
import type { Currency, Goods } from '../../src/state/rows';
import { GEAR_MARKUP } from '../../src/state/sharedRules';
import { chineseNumber, rounded } from '../tables/build';
import { armors, gearId, weapons } from '../tables/equipment/gear';
import { shopIds } from '../tables/features/shops';
import { actors } from '../tables/heroes/actors';
import { heroNames } from '../tables/heroes/roster';
import { itemIds, offeredIds } from '../tables/items/ids';
import { items } from '../tables/items/items';
import { armorTypes, weaponTypes } from '../tables/kinds';
import { GOODS_FOR_A_YUANBAO } from '../tables/prices';
import { stepsUntil } from './stories/tasks';

type Offer = Omit<Goods, 'id' | 'buyCount'>;

const valued = (price: number, payType: Currency) =>
  payType === 'yuanbao' ? Math.max(1, Math.round(price / GOODS_FOR_A_YUANBAO)) : rounded(price);

const sells = (ids: readonly number[], payType: Currency = 'gold', maxCount = 0, count = 1): Offer[] =>
  ids.map((itemID) => ({
    type: 'item',
    itemID,
    count,
    price: valued(items[itemID]!.price * count, payType),
    payType,
    maxCount,
  }));

const RESURRECTION = 4;

/**
 * Gear of the second grade and above is locked at first. Each chapter of the main story opens the next grade, when the
 * last step before the chapter's night is done.
 */
const LAST_STEPS: readonly (readonly [chapter: number, step: number])[] = [
  [1, 4],
  [2, 4],
  [7, 3],
  [8, 3],
  [9, 3],
  [3, 4],
  [4, 3],
  [5, 3],
  [6, 4],
];

/** Number of steps of the main story that open each grade, from the first one on. */
export const gradeSteps: readonly number[] = [0, ...LAST_STEPS.map((last) => stepsUntil(...last))];

function lockOf(grade: number): Pick<Offer, 'openControl' | 'closedMessage'> {
  const openControl = gradeSteps[grade - 1];
  return openControl ? { openControl, closedMessage: `第${chineseNumber(grade - 1)}章后开放` } : {};
}

const gear = (grades: readonly number[], maxCount = 0): Offer[] =>
  grades.flatMap((grade) => {
    const lock = lockOf(grade);
    const offer = (type: 'weapon' | 'armor', itemID: number): Offer => ({
      type,
      itemID,
      count: 1,
      price: rounded((type === 'weapon' ? weapons : armors)[itemID]!.price * GEAR_MARKUP),
      payType: 'gold',
      maxCount,
      ...lock,
    });
    return [
      ...weaponTypes.map((kind) => offer('weapon', gearId(kind, grade))),
      ...armorTypes.map((kind) => offer('armor', gearId(kind, grade))),
    ];
  });

/** Part of the usual price for a piece whose name shows only after the purchase. */
const UNSEEN = 0.75;
const mysteries = (grades: readonly number[]): Offer[] =>
  gear(grades, 1).map((offer) => ({ ...offer, price: rounded(offer.price * UNSEEN), hideEquipImageAndName: true }));

/** Shards of all heroes except the leader. Better heroes cost yuanbao, the others merit. */
const shards: Offer[] = heroNames.slice(1).map((_, index) => {
  const hero = actors[index + 2]!;
  const noble = hero.quality > 4;
  return {
    type: 'soul',
    itemID: hero.id,
    count: 1,
    price: noble ? Math.round(hero.soulsprice / GOODS_FOR_A_YUANBAO) : hero.quality,
    payType: noble ? 'yuanbao' : itemIds.meritScroll,
    maxCount: 5,
  };
});

/**
 * Goods by shop, then by label from the left. A label with changing goods draws some of them. New goods go to the end,
 * because a player's purchases are counted by their index.
 */
const stock: Readonly<Record<number, readonly (readonly Offer[])[]>> = {
  [shopIds.smith]: [gear([1, 2, 3, 4, 5, 6, 7]), [...gear([8, 9, 10], 10), ...mysteries([3, 6])]],
  [shopIds.apothecary]: [sells([1, 2, 3, 5, 6, 7, 8, 9, 10, 15])],
  [shopIds.tavern]: [
    sells([11, 12, 13, 14, 16, 101, 141]),
    sells([142, 143, 144, 145, 146, 147, itemIds.expFruit, RESURRECTION], 'yuanbao', 3),
  ],
  [shopIds.pawn]: [
    // The box of points promises them for what is paid here in yuanbao.
    [
      ...sells([61, 62, 66, 67, 69, 70, 77, 78]),
      ...sells([144, 145, 146, 147, itemIds.dragonCoin, itemIds.suitStone], 'yuanbao', 3),
    ],
    // Price in points. Players get one point for each yuanbao that they spend.
    [{ type: 'item', itemID: offeredIds.weaponBox, count: 1, price: 2400, payType: 'yuanbao', maxCount: 0 }],
  ],
  [shopIds.general]: [
    [
      ...sells([itemIds.strengthenStone, 76, 80, 82, 83, 84, 102, 103, itemIds.sweepOrder, itemIds.makeUpToken]),
      ...sells([itemIds.strengthenStone], 'gold', 0, 50),
      // Realms of wars have no other source of them, and the manor needs hundreds.
      ...sells([itemIds.wood, itemIds.stone], 'gold', 0, 50),
    ],
  ],
  [shopIds.generals]: [shards],
  [shopIds.arena]: [
    sells(
      [itemIds.bronzeOrder, itemIds.silverOrder, itemIds.goldOrder, itemIds.gradeScroll, itemIds.resetToken],
      'yuanbao',
      5,
    ),
  ],
  8: [sells([itemIds.fertiliser, ...[0, 4, 8, 12, 16, 20, 24, 28, 32].map((n) => itemIds.firstSeedling + n)])],
  [shopIds.boss]: [
    [
      ...sells([itemIds.meritScroll, itemIds.grailShard, itemIds.grailCore], 'yuanbao', 10),
      { type: 'item', itemID: itemIds.ballot, count: 1, price: 20, payType: 'yuanbao', maxCount: 20 },
      ...sells([itemIds.meteorIron], 'yuanbao', 10),
    ],
  ],
};

/** Goods of a label, with ids from 1 on. */
export const goodsOf = (shop: number, label: number): Goods[] =>
  (stock[shop]?.[label] ?? []).map((offer, index) => ({ id: index + 1, buyCount: 0, ...offer }));
