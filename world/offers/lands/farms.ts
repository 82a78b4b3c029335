/** Harvests of farms, mines and the manor's fields, by the kind of farm. */
import { MINE_CART } from '../../../src/state/farmTypes';
import { itemIds } from '../../tables/items/ids';

export interface FarmPlan {
  name: string;
  /** Hours until the harvest. */
  hours: number;
  /** Item that the farm gives, and the number for each hour. Coins and food are items here, too. */
  item: number;
  perHour: number;
}

const plan = (name: string, hours: number, item: number, perHour: number): FarmPlan => ({ name, hours, item, perHour });

/** Mines of the five elements, with their harvest per hour. */
const ELEMENTS = [
  ['金矿', itemIds.coins, 400],
  ['木矿', itemIds.wood, 12],
  ['水矿', itemIds.strengthenStone, 2],
  ['火矿', itemIds.iron, 3],
  ['土矿', itemIds.stone, 12],
] as const;
const SIZES = ['中型', '大型', '巨型', '超级'];
const FIRST_MINE = 10;
export const FIRST_PUBLIC_MINE = 100;
const PUBLIC_HOURS = 8;

const publicMines = SIZES.flatMap((size, index) =>
  ELEMENTS.map(([name, item, perHour], element) => [
    FIRST_PUBLIC_MINE + index * ELEMENTS.length + element,
    plan(`${size}${name}`, PUBLIC_HOURS, item, perHour * (index + 2)),
  ]),
);

export const farmPlans: Readonly<Record<number, FarmPlan>> = {
  1: plan('农田', 4, itemIds.food, 300),
  3: plan('经验果树', 8, itemIds.expFruit, 1),
  4: plan('武力果树', 8, itemIds.atkFruit, 1),
  5: plan('耐力果树', 8, itemIds.defFruit, 1),
  6: plan('智力果树', 8, itemIds.intsFruit, 1),
  7: plan('灵力果树', 8, itemIds.intsdefFruit, 1),
  8: plan('敏捷果树', 8, itemIds.burstFruit, 1),
  9: plan('幸运果树', 8, itemIds.fortuneFruit, 1),
  15: plan('河蚌', 8, itemIds.pearl, 1),
  [MINE_CART]: plan('采矿', 11, itemIds.iron, 2),
  ...Object.fromEntries(
    ELEMENTS.map(([name, item, perHour], index) => [FIRST_MINE + index, plan(name, 6, item, perHour)]),
  ),
  ...Object.fromEntries(publicMines),
};

const BEDS = /^(wild|open|1|15)$/;

/**
 * Name of the picture that shows a farm on the maps. `kind` is the kind of farm, or "wild" or "open" for an unused
 * field of the manor. "bed" lies flat on the ground, "plot" stands up. The name has no "_": with one, the tactics mode
 * would look for the picture of a unit.
 */
export const plotSheet = (kind: string | number): string => `$${BEDS.test(String(kind)) ? 'bed' : 'plot'}-${kind}`;

/** Share by which each level of the manor raises the harvest of its fields. */
export const MANOR_YIELD = 0.2;

/** Things that heroes sometimes find while they guard a farm. */
export const farmFinds: readonly number[] = [
  itemIds.woundSalve,
  itemIds.clearingPowder,
  itemIds.strengthenStone,
  itemIds.firstSeedling,
  itemIds.fertiliser,
];
