/** Tasks for soldiers, by day, week and month. */
import type { SoldierTaskRow, Table } from '../../../../src/state/rows';
import { goods, table } from '../../build';
import { itemIds } from '../../items/ids';

type HuntType = SoldierTaskRow['type'];

/** Rules for the number and the strength of the soldiers: `misstype` of the table. */
const LEAST_BOTH = '1';
const FEW = '2';
const WEAK = '3';
const MEN = '4';
const STRENGTH = '5';

const { militaryOrder: order, brokenFlag: flag, manpower, quickResearch, quickTraining, quickHealing } = itemIds;

interface Hunt {
  name: string;
  hours: number;
  /** Arms that may go, and their lowest rank. */
  who: readonly [arms: string, rank: number];
  asks: readonly [rule: string | undefined, men: number, strength: number];
  brings: readonly (readonly [item: number, count: number])[];
}

const hunt = (name: string, hours: number, who: Hunt['who'], asks: Hunt['asks'], ...brings: Hunt['brings']): Hunt => {
  return { name, hours, who, asks, brings };
};

const ALL = '1&2&3&4&5';

/** Places for tasks, by type. Each opens at a level of the leader, and offers one of its tasks at a time. */
const PLACES: Readonly<Record<HuntType, readonly (readonly [level: number, ...hunts: Hunt[]])[]>> = {
  1: [
    [
      1,
      hunt('猎狐', 0.5, [ALL, 1], [MEN, 5, 0], [order, 4], [manpower, 15], [quickTraining, 1]),
      hunt('巡边', 0.5, [ALL, 1], [STRENGTH, 0, 400], [order, 5], [flag, 2], [quickResearch, 1]),
    ],
    [
      1,
      hunt('猎鹿', 1, ['1&3', 1], [LEAST_BOTH, 8, 500], [order, 6], [flag, 3], [manpower, 20]),
      hunt('护粮', 1, ['1&2&3', 1], [MEN, 10, 0], [order, 5], [manpower, 30], [quickResearch, 1]),
    ],
    [
      12,
      hunt('猎狼', 1.5, ['1&2&3', 1], [FEW, 30, 2400], [order, 8], [flag, 5], [quickResearch, 1]),
      hunt('修渠', 2, ['2&4', 1], [MEN, 40, 0], [order, 6], [manpower, 60], [quickTraining, 1]),
    ],
    [
      25,
      hunt('猎熊', 2, ['1&3', 2], [FEW, 40, 6000], [order, 12], [flag, 8], [quickHealing, 1]),
      hunt('诱敌', 2, ['2&3', 1], [WEAK, 40, 12_000], [order, 10], [flag, 6], [manpower, 80]),
    ],
  ],
  2: [
    [
      5,
      hunt('护商', 4, [ALL, 1], [LEAST_BOTH, 20, 1500], [order, 30], [flag, 10], [quickResearch + 1, 1]),
      hunt('伐木', 4, ['2&4', 1], [MEN, 30, 0], [order, 25], [manpower, 120], [quickTraining + 1, 1]),
    ],
    [
      15,
      hunt('剿匪', 6, ['1&2&3', 1], [STRENGTH, 0, 8000], [order, 45], [flag, 20], [quickResearch + 1, 2]),
      hunt('夜袭', 5, ['1&3', 2], [FEW, 50, 7000], [order, 40], [flag, 25], [quickHealing + 1, 1]),
    ],
    [
      30,
      hunt('屯边', 8, ['2&4', 2], [LEAST_BOTH, 80, 12_000], [order, 70], [manpower, 300], [quickTraining + 1, 2]),
      hunt('猎象', 8, [ALL, 2], [STRENGTH, 0, 20_000], [order, 80], [flag, 40], [quickResearch + 1, 3]),
    ],
  ],
  3: [
    [
      10,
      hunt('猎虎', 10, ['1&2&3', 2], [LEAST_BOTH, 40, 6000], [order, 120], [flag, 50], [quickResearch + 2, 2]),
      hunt('平叛', 12, [ALL, 2], [STRENGTH, 0, 10_000], [order, 140], [manpower, 500], [quickTraining + 2, 2]),
    ],
    [
      35,
      hunt('远征', 16, [ALL, 3], [LEAST_BOTH, 120, 30_000], [order, 260], [flag, 120], [quickResearch + 2, 4]),
      hunt('西巡', 16, ['3&4', 3], [STRENGTH, 0, 36_000], [order, 280], [manpower, 900], [quickHealing + 2, 4]),
    ],
  ],
};

const TYPES = [1, 2, 3] as const;
const all = TYPES.flatMap((type) => PLACES[type].flatMap(([, ...tasks]) => tasks.map((task) => ({ ...task, type }))));

export const hunts: Table<SoldierTaskRow> = table(
  all.map(({ name, type, who: [arms, rank], asks: [rule = '', men, strength], brings }, index) => ({
    missionid: index + 1,
    name,
    type,
    limit: {
      solidertypeid: arms,
      soliderquality: String(rank),
      misstype: rule,
      solidernumber: men,
      soliderstrength: strength,
    },
    itemtask: goods(...brings),
  })),
);

/** Places of a type: the level at which each opens, and the numbers of its tasks. */
export const huntPlaces = (type: HuntType): { level: number; tasks: number[] }[] =>
  PLACES[type].map(([level, ...tasks]) => ({
    level,
    tasks: tasks.map(({ name }) => all.findIndex((task) => task.name === name) + 1),
  }));

export const huntHours = (task: number): number => all[task - 1]!.hours;
