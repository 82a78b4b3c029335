/** The map of the whole country: one picture, with the cities standing on it and the land between them to walk. */
import { type CityName, COLUMNS, cities, citySheet, isWalkable, ROWS, ways } from '../../art/places/overland/plan';
import { troopId } from '../../tables/battle/troops';
import { countryGate, placeIds, places } from '../../tables/places';
import { comment, goesTo } from '../events/commands';
import { event, page } from '../events/events';
import { lively } from '../events/scenery';
import { Land } from '../land/Land';
import { entrances } from '../land/sides';
import type { MapPlan } from '../MapPlan';

/** Shows a city's name on the whole map, since its walls can be seen from far away. */
const namedFar = comment('<EventNameRange:all>');

const land = new Land('country', COLUMNS, ROWS);
for (let y = 0; y < ROWS; y++) for (let x = 0; x < COLUMNS; x++) if (!isWalkable(x, y)) land.fill('sea', [x, y, 1, 1]);

export const country: MapPlan = {
  name: '九州',
  land,
  picture: '!Realm',
  roads: ways,
  music: 'journey',
  events: [
    ...(Object.keys(cities) as CityName[]).map((name) => {
      const city = cities[name];
      const id = placeIds[name];
      const { at, faces } = entrances[countryGate(id)];
      return event(
        places.find((place) => place.id === id)!.name,
        [city.x, city.y],
        // Steps on the spot make the city's flag blow.
        page({
          sheet: citySheet(city),
          starts: 'touch',
          stepAnime: true,
          priorityType: 0,
          // The transfer has to come first: the game finds the place's level by it.
          does: [goesTo(id, at, faces), namedFar],
        }),
      );
    }),
    // Armies and a fleet on their way.
    lively('$armyWei', [28, 9]),
    lively('$armyShu', [20, 15]),
    lively('$fleet', [29, 14]),
  ],
  encounters: places
    .filter(({ spot, troops }) => spot && troops)
    .slice(0, 3)
    .map(({ id }) => ({ troopId: troopId(id, 'wanderers'), weight: 10, regionSet: [] })),
  encounterStep: 60,
};
