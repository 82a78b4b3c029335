/** Tasks that map events let the server pay: each one once, on its own map, for its price. */
import { mapIds } from '../../../src/state/ids';
import { MissionKind } from '../../../src/state/missionCodes';
import type { IdCount, RewardObject } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { finds } from './finds';
import { firstErrandOf } from './firstErrands';
import { handouts } from './handouts';
import { lastBowl } from './lastBowl';
import { missions, nights, taskOf } from './missions';
import { features } from './openings';
import { spoils } from './spoils';
import { steles } from './steles';

export interface Task {
  /** Name in the player's records. */
  name: string;
  /** Map whose events may complete the task. Without it, all maps may. */
  map?: number;
  /** True if it belongs to a story that only realms of wars tell. */
  onWarsOnly?: boolean;
  reward: RewardObject;
  /** Things that the player hands over. */
  costs?: readonly IdCount[];
  /** Tasks of which one must be done before. */
  after?: readonly string[];
  /** Tasks of which none may be done before: the player has chosen that one instead. */
  instead?: readonly string[];
  /** Level that the leader needs. */
  level?: number;
  /** First day on which the task can be done. The player's first day is 1. */
  day?: number;
  /** True if the task can be done again on the next day. */
  daily?: boolean;
  /** Id of a thing. When the player has none of it left, the task can be done again. */
  refills?: number;
  /** Number of the feature that the player must have used once. */
  uses?: number;
}

/** Levels of the leader that give a travelling bag, with the id of the bag. */
export const levelGifts = [
  [10, 42],
  [20, 43],
  [30, 44],
] as const;

/**
 * Amounts of yuanbao that scripts of maps may give or take, and of VIP experience that they may give. Each gift once a
 * day.
 */
export const scriptedYuanbao: readonly number[] = [10, 20, 50, -10, -20, -50, -100];
export const scriptedVipExperience: readonly number[] = [1, 5, 10];

const chapters = missions.flatMap(({ type, data }) => (type === MissionKind.MAIN ? data : []));

/** The last step of a chapter that happens somewhere. A night may follow it. */
function lastDeedOf({ missionid, stage }: (typeof chapters)[number]): string {
  return taskOf(MissionKind.MAIN, missionid, stage.findLast(({ Location }) => Location)!.id);
}

/** Chapters that were put between the others later. */
const PUT_BETWEEN = [7, 8, 9];

/**
 * Conditions for a chapter of the main story. It begins after the chapter before it, on the day on which that one's
 * night ends. Players who were already past a chapter when it was put in go on without it. So the chapter behind it also
 * begins after the one that it followed at first.
 */
function opening(chapter: number): Pick<Task, 'after' | 'day'> {
  const earlier = chapters.slice(
    0,
    chapters.findIndex(({ missionid }) => missionid === chapter),
  );
  const previous = earlier.at(-1);
  if (!previous) return {};
  const previousAtFirst = PUT_BETWEEN.includes(chapter)
    ? previous
    : earlier.findLast(({ missionid }) => !PUT_BETWEEN.includes(missionid))!;
  const day = nights.find((night) => night.chapter === previous.missionid)?.until;
  return { after: [...new Set([previous, previousAtFirst])].map(lastDeedOf), ...(day && { day }) };
}

/** Steps of the missions as tasks. */
const steps = missions.flatMap(({ type, data }) => {
  const isMain = type === MissionKind.MAIN;
  return data.stage.map(({ id, name, taskInfo, Location }): [string, Task] => {
    const night = nights.find(({ chapter, step }) => isMain && chapter === data.missionid && step === id);
    return [
      taskOf(type, data.missionid, id),
      {
        name: `${data.name}·${name}`,
        // Things for a side story may come from elsewhere, and then its step ends where they are wanted.
        ...(isMain && Location && { map: Location[0] }),
        reward: taskInfo,
        ...(id > 1 ? { after: [taskOf(type, data.missionid, id - 1)] } : isMain && opening(data.missionid)),
        ...(night && { day: night.until }),
      },
    ];
  });
});

const gifts = levelGifts.map(([level, item]): [string, Task] => [
  `level${level}`,
  { name: `${level}级行囊`, level, reward: { items: goods([item, 1]) } },
]);

const firstUses = features.map(({ id, errand: { name, reward } }): [string, Task] => [
  firstErrandOf(id),
  { name, uses: id, reward },
]);

export const tasks: Readonly<Record<string, Task>> = {
  ...Object.fromEntries(steps),
  ...Object.fromEntries(gifts),
  ...Object.fromEntries(firstUses),
  ...finds,
  ...handouts,
  ...spoils,
  ...steles,
  ...lastBowl,
  /** Reward for the damage that the player has done to beaten bosses. The server works it out. */
  worldBoss: { name: '讨伐封赏', reward: {} },
  inn: { name: '客栈早膳', map: placeIds.inn, daily: true, reward: { addFood: 200 } },
  southernRevolt: {
    name: '南征凯旋',
    map: placeIds.chengdu,
    daily: true,
    reward: {
      addGold: 8000,
      items: goods([itemIds.dragonCoin, 4], [itemIds.meritScroll, 3], [itemIds.silverOrder, 2]),
    },
  },
  manorVisit: {
    name: '庄园来客',
    map: mapIds.manor,
    daily: true,
    reward: { items: goods([itemIds.fertiliser, 2], [itemIds.expFruit, 1]) },
  },
};

/** Names of all steps of the main story, in order. */
export const mainSteps: readonly string[] = missions
  .filter(({ type }) => type === MissionKind.MAIN)
  .flatMap(({ type, data }) => data.stage.map(({ id }) => taskOf(type, data.missionid, id)));

/** Number of steps that are done when this step has ended. */
export function stepsUntil(chapter: number, step: number): number {
  const index = mainSteps.indexOf(taskOf(MissionKind.MAIN, chapter, step));
  if (index < 0) throw new Error(`The main story has no step ${chapter}-${step}`);
  return index + 1;
}

/** Exchanges with people on the maps. A script of the map names the offer and the number of times. */
export const exchanges: Readonly<Record<number, { costs: readonly IdCount[]; reward: RewardObject }>> = {
  1: { costs: goods([itemIds.wood, 50]), reward: { addGold: 1000 } },
  2: { costs: goods([itemIds.stone, 50]), reward: { addGold: 1000 } },
  3: { costs: goods([itemIds.coins, 2000]), reward: { addFood: 1500 } },
  4: { costs: goods([itemIds.meritScroll, 10]), reward: { items: goods([itemIds.bronzeOrder, 10]) } },
  5: { costs: goods([itemIds.darkIron, 1]), reward: {} },
};
