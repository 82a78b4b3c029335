/** Finds the signs on the houses of a map, so that the game can keep people's names from hiding them. */
import type { ThingName } from '../../art/places/tiles/things';
import { thingTiles } from '../../art/places/tiles/tileCatalogue';
import type { Land, Spot } from './Land';

const [SHOP, HOUSE, HALL]: Spot[] = [
  [1.96, 1.78],
  [2.46, 1.78],
  [2.96, 2.47],
];
/** Middle of each house's sign, in tiles from the upper left corner of the house. */
const signs: Partial<Record<ThingName, Spot>> = {
  tavern: SHOP,
  pharmacy: SHOP,
  smithy: SHOP,
  granary: SHOP,
  clothShop: SHOP,
  teahouse: SHOP,
  shrine: SHOP,
  barracks: HOUSE,
  academy: HOUSE,
  residence: HOUSE,
  courtHall: HALL,
  manorHall: HALL,
  inn: [2.43, 2.9],
  noticeBoard: [1, 0.8],
};

export const doorSigns = ({ stands }: Land): Spot[] =>
  stands.flatMap(([name, left, foot]) => {
    const sign = signs[name];
    return sign ? [[left + sign[0], foot + 1 - thingTiles[name].rows + sign[1]] as const] : [];
  });
