/** Errands: who waits where, what for, and how it is paid. */
import type { IdCount } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { itemIds } from '../../tables/items/ids';
import { placeIds, places } from '../../tables/places';
import { stepsUntil } from './tasks';

/** Nobody is attacked in these, so that beginners get there, too: as soon as the story has led them there. */
const QUIET: Readonly<Record<number, number>> = {
  [placeIds.zhuoxian]: 0,
  [placeIds.luoyang]: stepsUntil(7, 3),
  [placeIds.xuchang]: stepsUntil(9, 1),
  [placeIds.xinye]: stepsUntil(3, 1),
};

/** Somebody waits in every town that stands on the map of the realm. */
const targets = places
  .filter(({ spot }) => spot)
  .map(({ id, name, level }) => ({
    map: id,
    mapName: name,
    eventName: '驿丞',
    level: id in QUIET ? 1 : level,
    /** Steps of the main story that come before. */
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
];

const ITEMS_EVERY = 5;

/** What the goods are worth, and for the way a little more each time; every fifth errand brings things as well. */
const pay = (number: number, worth: number): { food: number; items: IdCount[] } => ({
  food: worth + 200 + number * 50,
  items: number % ITEMS_EVERY ? [] : goods([itemIds.strengthenStone, number], [itemIds.expFruit, 1]),
});

/** Their numbers in the book of missions, beside those of the stories and of what the story opens. */
export const errandStories = { delivery: 201, chivalry: 202 } as const;

export const errands = { targets, wishes, pay };
