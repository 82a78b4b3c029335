/** What map events may have the server grant: each task once, at its place, for its price. */
import { mapIds } from '../../../src/state/ids';
import type { IdCount, RewardObject } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { itemIds } from '../../tables/items/ids';
import { placeIds } from '../../tables/places';
import { finds } from './finds';
import { firstErrandOf } from './firstErrands';
import { handouts } from './handouts';
import { missions, nights } from './missions';
import { features } from './openings';
import { spoils } from './spoils';

export interface Task {
  /** How the player's records call it. */
  name: string;
  /** The map whose events may complete it; any map when missing. */
  map?: number;
  reward: RewardObject;
  /** Things that are handed over. */
  costs?: readonly IdCount[];
  /** One of these tasks has to be done before. */
  after?: readonly string[];
  /** Level of the leader. */
  level?: number;
  /** Day of the player's life, from 1, before which it can't be done. */
  day?: number;
  /** Can be done again on the next day. */
  daily?: boolean;
  /** Can be done again as soon as the player has none of this thing left. */
  refills?: number;
  /** What has to have been used for the first time. */
  uses?: number;
}

/** Levels of the leader that bring a travelling bag. */
export const levelGifts = [
  [10, 42],
  [20, 43],
  [30, 44],
] as const;

/** What scripts of maps may give or take of the premium currency, and give of VIP experience; each gift once a day. */
export const scriptedYuanbao: readonly number[] = [10, 20, 50, -10, -20, -50, -100];
export const scriptedVipExperience: readonly number[] = [1, 5, 10];

const chapters = missions.flatMap(({ type, data }) => (type === 1 ? data : []));
/** Chapters that were written after the others: whoever has kept an older story goes on behind them. */
const LATER = [7, 8, 9];

/** What leads to a chapter of the main story: the last deed of the one before, and the day on which the night in between ends. */
function waysTo(chapter: number): Pick<Task, 'after' | 'day'> {
  const before = chapters.slice(
    0,
    chapters.findIndex(({ missionid }) => missionid === chapter),
  );
  const last = before.at(-1);
  const older = LATER.includes(chapter) ? last : before.findLast(({ missionid }) => !LATER.includes(missionid));
  const day = nights.find((night) => night.chapter === last?.missionid)?.until;
  const after = [...new Set([last, older])].flatMap((one) => {
    const deed = one?.stage.findLast(({ Location }) => Location);
    return deed ? `main${one!.missionid}-${deed.id}` : [];
  });
  return { ...(after.length && { after }), ...(day && { day }) };
}

/** The steps of the missions are named after their mission and step: "main1-2", "side3-1". */
const steps = missions.flatMap(({ type, data }) =>
  data.stage.map(({ id, name, taskInfo, Location }): [string, Task] => {
    const mission = `${type === 1 ? 'main' : 'side'}${data.missionid}`;
    const night = nights.find(({ chapter, step }) => type === 1 && chapter === data.missionid && step === id);
    return [
      `${mission}-${id}`,
      {
        name: `${data.name}·${name}`,
        ...(Location && { map: Location[0] }),
        reward: taskInfo,
        ...(id > 1 ? { after: [`${mission}-${id - 1}`] } : type === 1 && waysTo(data.missionid)),
        ...(night && { day: night.until }),
      },
    ];
  }),
);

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
  /** Pays by the harm that the player has done to fallen bosses. */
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

/** The steps of the main story, in order. */
export const mainSteps: readonly string[] = missions
  .filter(({ type }) => type === 1)
  .flatMap(({ data }) => data.stage.map(({ id }) => `main${data.missionid}-${id}`));

/** How many steps are done once this one has ended. */
export function stepsUntil(chapter: number, step: number): number {
  const index = mainSteps.indexOf(`main${chapter}-${step}`);
  if (index < 0) throw new Error(`The main story has no step ${chapter}-${step}`);
  return index + 1;
}

/** What people on the maps give for things; a map's script names the offer and how often. */
export const exchanges: Readonly<Record<number, { costs: readonly IdCount[]; reward: RewardObject }>> = {
  1: { costs: goods([itemIds.wood, 50]), reward: { addGold: 1000 } },
  2: { costs: goods([itemIds.stone, 50]), reward: { addGold: 1000 } },
  3: { costs: goods([itemIds.coins, 2000]), reward: { addFood: 1500 } },
  4: { costs: goods([itemIds.meritScroll, 10]), reward: { items: goods([itemIds.bronzeOrder, 10]) } },
  5: { costs: goods([itemIds.darkIron, 1]), reward: {} },
};
