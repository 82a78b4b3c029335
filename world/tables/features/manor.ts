/** The manor: fields, their levels, trees, the manor's own levels, and training grounds. */
import { mapIds } from '../../../src/state/ids';
import type {
  FieldLevelRow,
  FieldRow,
  ManorLevelRow,
  ManorNoteRow,
  Table,
  TrainingRow,
  TreeRow,
} from '../../../src/state/rows';
import { MANOR_YIELD, plotSheet } from '../../offers/lands/farms';
import { chineseNumber, goods, numbered, series, table } from '../build';
import { crops } from '../items/crops';
import { itemIds } from '../items/ids';

/** Conditions for opening each field: coins, the manor's level, the leader's level, or premium currency. */
const FIELDS: readonly Partial<FieldRow>[] = [
  {},
  {},
  { costgold: 5000 },
  { costgold: 20_000 },
  { needzhuangyuanlevel: 2 },
  { needzhuangyuanlevel: 3 },
  { needroduvedlvl: 20 },
  { needroduvedlvl: 30 },
  { needzhuangyuanlevel: 5 },
  { costgold: 200_000 },
  { costyuanbao: 300 },
  { costyuanbao: 600 },
];

/** Event number of the first field on the manor's map. */
const FIRST_FIELD_EVENT = 1;

const FIELD_LEVELS = 10;
/**
 * Directions in the sheet of an open field, from poor soil to rich
 * soil. `SEEDLINGS` is the one for a crop that has just begun.
 */
const SOILS = [4, 6, 8, 2];
const SEEDLINGS = 4;

export const fields: Table<FieldRow> = numbered(
  FIELDS.map((price, index) => ({
    mapid: mapIds.manor,
    eventid: FIRST_FIELD_EVENT + index,
    levellimited: FIELD_LEVELS,
    needzhuangyuanlevel: 0,
    costgold: 0,
    costyuanbao: 0,
    needroduvedlvl: 0,
    ...price,
  })),
);

export const fieldLevels: Table<FieldLevelRow> = table(
  series(FIELD_LEVELS, (level) => ({
    level,
    needexp: (level - 1) * (level - 1) * 100,
    outputincreased: (level - 1) * 0.1,
    itemdroprateincreased: (level - 1) * 0.02,
    itemIcon: 'land_open',
    quality: Math.ceil(level / 2),
    characterName: plotSheet('open'),
    characterPosition: SOILS[Math.floor((level - 1) / 3)]!,
  })),
);

const TREE_LEVELS = 4;

export const trees: Table<TreeRow> = table(
  crops.flatMap(([name, treetype]) =>
    series(TREE_LEVELS, (level) => ({
      treetype,
      level,
      name: level > 1 ? `${name}·${chineseNumber(level)}品` : name,
      itemIcon: `land_${treetype}`,
      quality: level,
      characterName: plotSheet(treetype),
      characterPosition: SEEDLINGS,
    })),
  ),
);

const MANOR_LEVELS = 10;
/** Event numbers of the mine carts. Every second level of the manor opens the next one. */
const CARTS = [1, 2, 5, 6, 8];
export const PASSING_LEVEL = 3;

export const manorLevels: Table<ManorLevelRow> = table(
  series(MANOR_LEVELS, (level) => ({
    level,
    items: level > 1 ? goods([itemIds.wood, level * level * 50], [itemIds.stone, level * level * 40]) : [],
    gold: level > 1 ? level * level * 4000 : 0,
    yuanbao: 0,
    OpendedMineCarriersEventID: CARTS.slice(0, Math.floor(level / 2)),
    chuandaoOpened: level >= PASSING_LEVEL,
    chuandaoCountFormula: '1 + floor(vipLevel / 3)',
    chuandaoExpFormula: 'RoduVedLevel * 500 + level * 1000',
  })),
);

export const manorNotes: Table<ManorNoteRow> = table(
  series(MANOR_LEVELS, (level) => {
    const notes = [`农田产量提高${Math.round(level * MANOR_YIELD * 100)}%`];
    if (FIELDS.some(({ needzhuangyuanlevel }) => needzhuangyuanlevel === level)) notes.push('可开垦新的田地');
    if (level === PASSING_LEVEL) notes.push('静室可传道授业');
    if (level % 2 === 0 && level / 2 <= CARTS.length) notes.push(`矿山开放第${chineseNumber(level / 2)}辆矿车`);
    return notes.map((note) => ({ level, note }));
  }).flat(),
);

/**
 * Training grounds, which are the events 1 to 5 of their maps. Better ones
 * cost more. Each one that is open raises the gain of all by a hundredth.
 */
export const training: Table<TrainingRow> = numbered(
  series(5, (ev) => ({
    ev,
    lvl: (ev - 1) * 10 + 1,
    consume: ev * 100,
    formula: `second * ${ev + 4} * (99 + unLockCount) / 100`,
  })),
);
