/** Errands for other people: where they wait, what they want, and how they pay. */
import type { IdCount } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { itemIds } from '../../tables/items/ids';
import { placeIds, places } from '../../tables/places';
import { stepsUntil } from './tasks';

/** Maps without enemies, with the step of the story that leads there. Beginners get errands to them from then on. */
const QUIET: Readonly<Record<number, number>> = {
  [placeIds.zhuoxian]: 0,
  [placeIds.luoyang]: stepsUntil(7, 3),
  [placeIds.xuchang]: stepsUntil(9, 1),
  [placeIds.xinye]: stepsUntil(3, 1),
};

/** People for whom the errands are: one in each town on the map of the country. */
const targets = places
  .filter(({ spot }) => spot)
  .map(({ id, name, level }) => ({
    map: id,
    mapName: name,
    eventName: '驿丞',
    level: id in QUIET ? 1 : level,
    /** Number of steps of the main story that must be done. */
    steps: QUIET[id] ?? 0,
  }));

const wishes = [
  { item: 1, count: 2 },
  { item: 2, count: 1 },
  { item: 5, count: 2 },
  { item: 6, count: 1 },
  { item: 141, count: 1 },
  { item: itemIds.wood, count: 10 },
  { item: itemIds.stone, count: 10 },
  { item: itemIds.iron, count: 10 },
  { item: itemIds.darkIron, count: 1 },
  // Hides, saddles, torches, paper and the like: wares of the shops that have hardly any other use.
  { item: 66, count: 8 },
  { item: 67, count: 10 },
  { item: 69, count: 1 },
  { item: 70, count: 3 },
  { item: 76, count: 6 },
  { item: 77, count: 1 },
  { item: 78, count: 5 },
  { item: 80, count: 4 },
  { item: 82, count: 1 },
  { item: 83, count: 1 },
  { item: 84, count: 10 },
  { item: 101, count: 3 },
  { item: 102, count: 8 },
  { item: 103, count: 4 },
];

const ITEMS_EVERY = 5;

/** Reward of an errand: the worth of the goods, and a little more each time. Every fifth errand also gives things. */
const pay = (number: number, worth: number): { food: number; items: IdCount[] } => ({
  food: worth + 200 + number * 50,
  items: number % ITEMS_EVERY ? [] : goods([itemIds.strengthenStone, number], [itemIds.expFruit, 1]),
});

/** Numbers of the errands in the mission book. They differ from those of stories and openings. */
export const errandStories = { delivery: 201, chivalry: 202 } as const;

export const errands = { targets, wishes, pay };
