/** Tasks for soldiers, by the day, the week and the month. */
import type { SoldierTaskRow, Table } from '../../../../src/state/rows';
import { goods, table } from '../../build';
import { itemIds } from '../../items/ids';

const HUNTS = {
  1: ['猎狐', '猎鹿', '猎狼', '巡边', '护粮'],
  2: ['猎熊', '剿匪', '护商', '修渠'],
  3: ['猎虎', '平叛', '远征'],
} as const;

export const hunts: Table<SoldierTaskRow> = table(
  ([1, 2, 3] as const)
    .flatMap((type) => HUNTS[type].map((name, index) => ({ type, name, hard: type * type * (index + 1) })))
    .map(({ type, name, hard }, index) => ({
      missionid: index + 1,
      name,
      type,
      limit: {
        solidertypeid: type === 3 ? '2&3' : '1&2&3&4',
        soliderquality: String(type),
        misstype: (['1', '4', '5'] as const)[index % 3]!,
        solidernumber: 10 * hard,
        soliderstrength: 600 * hard,
      },
      itemtask: goods([itemIds.militaryOrder, 2 * hard], [itemIds.brokenFlag, hard], [itemIds.manpower, 5 * hard]),
    })),
);

/** Levels of the leader at which a kind's places open, how long its tasks take, and how long a place rests after one. */
export const huntPlans: Readonly<Record<SoldierTaskRow['type'], { opens: number[]; hours: number; rest: number }>> = {
  1: { opens: [1, 1, 12, 25], hours: 0.5, rest: 0.5 },
  2: { opens: [5, 15, 30], hours: 4, rest: 12 },
  3: { opens: [10, 35], hours: 12, rest: 48 },
};
