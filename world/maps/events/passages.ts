/** Ways out of a place: to its neighbours, and to the map of the whole country. */
import { mapIds } from '../../../src/state/ids';
import { isWalkable } from '../../art/places/overland/plan';
import { countryGate, neighbours, places, type Side } from '../../tables/places';
import type { Spot } from '../land/Land';
import { entrances, exits } from '../land/sides';
import { type EventPlan, ways } from './events';

/** The player's place on the map of the country after leaving a place: before its gate. */
export function spotOf(place: number): Spot | undefined {
  const spot = places.find(({ id }) => id === place)?.spot;
  if (!spot) return undefined;
  const [x, y] = spot;
  if (!isWalkable(x, y + 1)) return spot;
  // A player who keeps walking must not end up in a place that lies right below.
  const isBlocked = places.some(({ spot: other }) => other?.[0] === x && other[1] === y + 2);
  return [isBlocked ? x - 1 : x, y + 1];
}

function to(place: number, side: Side, back: Side): EventPlan[] {
  const { at, faces } = entrances[back];
  return ways(exits[side], place, at, faces);
}

export function passages(place: number): EventPlan[] {
  const spot = spotOf(place);
  return [
    ...neighbours.flatMap(([from, exit, other, back]) => {
      if (from === place) return to(other, exit, back);
      return other === place ? to(from, back, exit) : [];
    }),
    ...(spot ? ways(exits[countryGate(place)], mapIds.country, spot, 2) : []),
  ];
}

/** Ways out of places that the map of the country does not have: the player comes out beside a town. */
export const outside = (tiles: readonly Spot[], town: number): EventPlan[] =>
  ways(tiles, mapIds.country, spotOf(town)!, 2);
