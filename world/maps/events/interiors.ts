/** Rooms that all towns share. A player who leaves one stands again before the door through which he came. */
import type { ThingName } from '../../art/places/tiles/things';
import { thingTiles } from '../../art/places/tiles/tileCatalogue';
import { placeIds } from '../../tables/places';
import type { Spot } from '../land/Land';
import { equals, goesTo, goesToKept, set, story, when } from './commands';
import { type EventPlan, page, unnamed } from './events';
import { variables } from './variables';

/** Game variables that keep the place before the door. */
const KEPT = { map: variables.doorMap, x: variables.doorX, y: variables.doorY };
/** Way out for a player who has come into the room by another way. */
const USUAL = { map: placeIds.zhuoxian, at: [20, 14] } as const;

/** The rooms behind the doors, and the player's place after coming in. */
const rooms = {
  tavern: { map: placeIds.tavern, at: [10, 10] },
  inn: { map: placeIds.inn, at: [10, 10] },
} as const;

/** The tiles of a house's door: one in the middle, or two if the house is an even number of tiles wide. */
export function doorOf(house: ThingName, x: number, foot: number): Spot[] {
  const { columns } = thingTiles[house];
  const middle = x + Math.floor((columns - 1) / 2);
  return columns % 2 ? [[middle, foot]] : [middle, middle + 1].map((column) => [column, foot] as const);
}

/** The door of a house whose lower left corner is this tile. */
export function entrance(town: number, house: keyof typeof rooms, x: number, foot: number): EventPlan[] {
  const { map, at } = rooms[house];
  return doorOf(house, x, foot).map(([column, row]) =>
    unnamed(
      [column, row],
      page({
        starts: 'touch',
        priorityType: 1,
        does: story(set(KEPT.map, town), set(KEPT.x, column), set(KEPT.y, row + 1), goesTo(map, at, 8)),
      }),
    ),
  );
}

export function wayOut(at: readonly Spot[]): EventPlan[] {
  const usual = goesTo(USUAL.map, USUAL.at, 2);
  const does = when(equals(KEPT.map, 0), [usual], [goesToKept(KEPT.map, KEPT.x, KEPT.y)]);
  return at.map((spot) => unnamed(spot, page({ starts: 'touch', does })));
}
