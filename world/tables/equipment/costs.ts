/** Costs and results of work on equipment: strengthening, exchange for better pieces, smelting, and suits. */
import type {
  ExchangeRow,
  ItemChangeRow,
  QianghuaRow,
  SmeltRow,
  SmeltShopRow,
  SuitRow,
  Table,
} from '../../../src/state/rows';
import { goods, numbered, rounded, series, table } from '../build';
import { itemIds } from '../items/ids';
import { things } from '../items/things';
import { armorTypes, weaponTypes } from '../kinds';
import { fixedEffectId } from './effects';
import { armors, exchangeKey, GRADES, gearId, SPIRIT_SUIT, weapons } from './gear';

const QUALITIES = 6;
const SLOTS = 6;

/**
 * Costs of strengthening, by quality and level. The highest level of
 * a piece is its quality times its grade, but at least 10.
 */
export const strengthening: Table<QianghuaRow> = table(
  series(QUALITIES, (quality) =>
    series(quality * GRADES, (level) =>
      series(SLOTS, (etypeId) => ({
        quality,
        level,
        etypeId,
        gold: rounded(40 * quality * level ** 1.6 + 60),
        food: 0,
        items: goods([itemIds.strengthenStone, Math.ceil((level * quality) / 4)]),
      })),
    ).flat(),
  ).flat(),
);

/** Exchange of a piece of the highest grade, together with meteor iron, for the red piece of its kind. */
export const gearExchanges: Table<ExchangeRow> = numbered([
  ...weaponTypes.map(
    (kind): Omit<ExchangeRow, 'id'> => ({
      changetype: exchangeKey(kind),
      price: [
        { type: 'weapon', id: gearId(kind, GRADES), count: 1 },
        { type: 'item', id: itemIds.meteorIron, count: 40 },
      ],
      weapons: goods([gearId(kind, GRADES, 6), 1]),
      armors: [],
    }),
  ),
  ...armorTypes.map(
    (kind): Omit<ExchangeRow, 'id'> => ({
      changetype: exchangeKey(kind),
      price: [
        { type: 'armor', id: gearId(kind, GRADES), count: 1 },
        { type: 'item', id: itemIds.meteorIron, count: 40 },
      ],
      weapons: [],
      armors: goods([gearId(kind, GRADES, 6), 1]),
    }),
  ),
]);

/** Treasures that two of the favour items turn into. All other items turn into the one with the next id. */
const TREASURES: Readonly<Record<number, number>> = { 144: itemIds.zither, 145: itemIds.jadeDisc };
export const itemChanges: Table<ItemChangeRow> = numbered(
  things
    .filter(({ composes }) => composes)
    .map(({ id }) => ({ itemid: id, changeto: TREASURES[id] ?? id + 1, scale: TREASURES[id] ? 10 : 3 })),
);

export const smelting: Table<SmeltRow> = table(
  ([10, 11, 12] as const).map((basiclevellimit, index) => ({
    id: (index + 1) as SmeltRow['id'],
    basiclevellimit,
    qualitylimit: 5,
    everyequipsuccessrate: 0.12 - index * 0.03,
    everydragonsoulcoinsuccessrate: 0.02,
    everyequipreduprate: 0.002,
    everyequipsuccesssmeltget: 10 + index * 10,
    everysuccessreduprateget: 0.001,
    everyequipfailsmeltget: 25 + index * 25,
    everyfailreduprateget: 0.003,
  })),
);

const smeltPrices = [0, 400, 900, 2000, 12_000];
export const smeltShop: Table<SmeltShopRow> = table(
  ([1, 2, 3, 4] as const).flatMap((tag) => {
    const [grade, quality] = tag === 4 ? [GRADES, 6] : [tag + 9, 5];
    const offer = (type: 'weapon' | 'armor', itemID: number) => ({
      itemID,
      type,
      tag,
      smeltcost: smeltPrices[tag]!,
      name: (type === 'weapon' ? weapons : armors)[itemID]!.name,
    });
    return [
      ...weaponTypes.map((kind) => offer('weapon', gearId(kind, grade, quality as 5 | 6))),
      ...armorTypes.map((kind) => offer('armor', gearId(kind, grade, quality as 5 | 6))),
    ];
  }),
);

export const suits: Table<SuitRow> = table([
  {
    seid: SPIRIT_SUIT,
    seid_name: '四象',
    weapon: weaponTypes.map((kind) => gearId(kind, GRADES, 6)).join('&'),
    armor: armorTypes.map((kind) => gearId(kind, GRADES, 6)).join('&'),
    traits: [
      { seid_num: 2, effect_seid: String(fixedEffectId('二件')) },
      { seid_num: 4, effect_seid: String(fixedEffectId('四件')) },
      { seid_num: 6, effect_seid: String(fixedEffectId('六件')) },
    ],
  },
]);
