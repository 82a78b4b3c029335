/**
 * The map of the whole country: its cities, rivers and mountains. Everything is counted in tiles, so that events can
 * stand on the cities and walkers can be kept off the water.
 */
import { placeIds, places } from '../../../tables/places';
import type { camps } from '../paint/colors';

type Spot = readonly [x: number, y: number];

export interface City {
  /** Tile on which the city stands. */
  x: number;
  y: number;
  /** 1 is a small town, 2 a city, 3 a capital. */
  size: 1 | 2 | 3;
  camp: keyof typeof camps;
}

export const COLUMNS = 44;
export const ROWS = 25;

const looks = {
  zhuoxian: [1, '群'],
  guangzong: [1, '群'],
  ye: [2, '群'],
  changan: [3, '群'],
  luoyang: [3, '魏'],
  hulaoPass: [1, '群'],
  xuchang: [3, '魏'],
  bowang: [1, '魏'],
  xinye: [1, '蜀'],
  xiapi: [2, '群'],
  hanzhong: [2, '群'],
  xiangyang: [2, '群'],
  changban: [1, '群'],
  jiangling: [2, '魏'],
  chengdu: [3, '蜀'],
  redCliffs: [1, '吴'],
  changsha: [1, '群'],
  chaisang: [2, '吴'],
  jianye: [3, '吴'],
} satisfies Partial<Record<keyof typeof placeIds, readonly [City['size'], City['camp']]>>;

export type CityName = keyof typeof looks;

export const cities = Object.fromEntries(
  Object.entries(looks).map(([name, [size, camp]]) => {
    const spot = places.find(({ id }) => id === placeIds[name as CityName])?.spot;
    if (!spot) throw new Error(`${name} has no place on the map of the country`);
    return [name, { x: spot[0], y: spot[1], size, camp }];
  }),
) as Readonly<Record<CityName, City>>;

export const CAMP_NAMES = { 魏: 'wei', 蜀: 'shu', 吴: 'wu', 群: 'qun' } as const;

/**
 * Name of the character sheet that shows a city of this kind. It has no underscore: in realms of wars, a name with one
 * belongs to a unit of the tactics battles.
 */
export const citySheet = ({ camp, size }: Pick<City, 'camp' | 'size'>) => `$city-${CAMP_NAMES[camp]}-${size}`;

export interface River {
  /** Greatest width, in tiles. */
  width: number;
  /** True when the source lies on the map. The river is thin there. */
  source?: boolean;
  course: readonly Spot[];
}

export const rivers = {
  wei: {
    width: 0.43,
    course: [
      [-1.1, 5.6],
      [2.2, 6.4],
      [4.3, 8.9],
      [7.6, 9.5],
      [10.6, 8.4],
      [13.4, 6.6],
      [14.7, 5.6],
    ],
  },
  han: {
    width: 0.53,
    source: true,
    course: [
      [4.3, 12.3],
      [5.2, 13.9],
      [6.7, 14.8],
      [8.9, 14.8],
      [11.2, 13.9],
      [13.2, 12.7],
      [15.8, 12.2],
      [17.7, 13.2],
      [18.7, 15.6],
      [19.9, 18.1],
      [21, 19.2],
    ],
  },
  yellow: {
    width: 0.78,
    course: [
      [12.4, -0.9],
      [13.2, 1.4],
      [14.3, 3.4],
      [14.4, 5.4],
      [16.6, 5.9],
      [19.4, 6.1],
      [22, 6.6],
      [24.8, 5.7],
      [27.9, 4.3],
      [31.3, 3.5],
      [35, 2.5],
      [40, 2],
    ],
  },
  yangtze: {
    width: 0.93,
    course: [
      [-1.1, 19.9],
      [3.2, 20.8],
      [7.1, 21.5],
      [11.7, 22.3],
      [14.9, 22.6],
      [17.2, 21.9],
      [19.4, 20.3],
      [22, 18.4],
      [24.8, 16.9],
      [28.1, 15.6],
      [30.7, 13.6],
      [33.3, 11.7],
      [36.1, 11.1],
      [40, 11.3],
    ],
  },
} satisfies Record<string, River>;

/** Roads from city to city. The spots between them are bends. */
const roads: readonly (readonly (CityName | Spot)[])[] = [
  [[-0.7, 10.1], [3.6, 9.8], 'changan', [10.1, 9.6], [13, 8.9], 'luoyang', 'hulaoPass', 'xuchang'],
  ['ye', [23.1, 5.8], [23.1, 7.1], 'xuchang', 'bowang', 'xinye', [19, 15.6], 'xiangyang'],
  ['ye', 'guangzong', 'zhuoxian', [30.2, -0.7]],
  ['xuchang', [28.1, 9.8], 'xiapi', [32.8, 10.8], 'jianye', [30.2, 18.3], 'chaisang', 'changsha'],
  ['hanzhong', [11.1, 14.8], 'xiangyang', 'changban', 'jiangling', 'redCliffs', 'changsha'],
  ['luoyang', [18.3, 10.9], [20.5, 12.2], 'xinye'],
  ['changan', [6, 10.7], 'hanzhong', [5.8, 15.4], 'chengdu'],
];

/** Ranges of mountains: middle of their foot, length and height. */
export const ranges: readonly (readonly [x: number, y: number, width: number, height: number])[] = [
  [1.7, 8.4, 4.2, 2.3],
  [10.4, 3.1, 5.8, 2.8],
  [18.4, 2.1, 4.2, 2.2],
  [30, 6.4, 3.8, 1.8],
  [11.4, 11.4, 7, 2.5],
  [2.8, 14.5, 4.5, 2.4],
  [10.8, 17.2, 4.8, 2.3],
  [1.5, 23.3, 4.5, 2.2],
  [6.9, 24, 6.5, 2.2],
  [20.4, 17, 3, 1.5],
  [27, 14.5, 3.8, 1.6],
  [14.6, 24.9, 4.5, 1.7],
  [28.5, 23.3, 3.8, 1.8],
  [31.1, 21.2, 5, 2.3],
  [38.9, 24, 5, 2.2],
  [8.9, 6.4, 4.2, 1.7],
  [31.8, 1.2, 3.8, 1.5],
  [36.3, 7.1, 3.5, 1.7],
  [19.2, 7.8, 2.5, 1.3],
  [33.4, 23.8, 4.6, 2],
  [36.3, 20.2, 3.4, 1.7],
  [15.4, 11.8, 3.4, 1.6],
  [3.9, 2.4, 5, 2.4],
  [36, 4.3, 3.4, 1.6],
];

/** Woods: their middle, size and number of trees. */
export const woods: readonly (readonly [x: number, y: number, width: number, height: number, trees: number])[] = [
  [5.4, 4.3, 2, 0.9, 11],
  [18.8, 5.2, 1.6, 0.7, 8],
  [25.3, 2.6, 1.8, 0.8, 9],
  [32, 5.2, 1.7, 0.8, 9],
  [13, 10.1, 1.6, 0.7, 8],
  [21.7, 11.2, 1.9, 0.8, 10],
  [28.9, 10.2, 1.5, 0.7, 8],
  [35.6, 13.4, 2, 1, 12],
  [10.6, 15.4, 1.6, 0.7, 8],
  [1.5, 19.3, 1.8, 0.8, 9],
  [24.6, 15.3, 1.9, 0.8, 10],
  [29.2, 17, 2, 1, 11],
  [38.2, 20.3, 1.8, 0.8, 9],
  [18.6, 22, 1.7, 0.7, 9],
  [10.4, 23.3, 1.8, 0.7, 9],
  [25.3, 23.7, 1.8, 0.6, 9],
  [16, 14.1, 1.4, 0.6, 7],
];

/** Fields near the cities: their middle, columns and rows. */
export const fields: readonly (readonly [x: number, y: number, columns: number, rows: number])[] = [
  [8.6, 7.5, 4, 3],
  [18.6, 9.4, 4, 2],
  [26.3, 8.7, 4, 3],
  [1.3, 16.5, 3, 3],
  [5.4, 18.1, 4, 2],
  [17.1, 16.3, 4, 2],
  [31.2, 15.3, 4, 3],
  [29.4, 18.5, 3, 2],
  [33.8, 8.1, 4, 2],
  [12.1, 19.7, 3, 2],
  [24, 4.3, 3, 2],
];

/** Lakes: their middle and half their size. */
export const lakes: readonly (readonly [x: number, y: number, width: number, height: number])[] = [
  [19.8, 23.8, 1.3, 0.5],
  [26.4, 17.9, 1.1, 0.7],
  [36.1, 17.3, 1, 0.7],
];

/** Column at which the sea begins, by the row. Both may be fractions. */
export const coast = (y: number) =>
  37.7 + 1.15 * Math.sin(y / 3.4 + 0.6) + (y > 13.7 ? (y - 13.7) * 0.1 : 0) - (y < 4.3 ? (4.3 - y) * 0.3 : 0);

/* ---- tiles to walk on ---- */

/** Spot of a stop on a road. In a city, this is a point before its gate. */
const spotOf = (stop: CityName | Spot): Spot =>
  typeof stop === 'string' ? [cities[stop].x + 0.5, cities[stop].y + 0.9] : stop;
export const ways: readonly (readonly Spot[])[] = roads.map((road) => road.map(spotOf));

/** Distance from a spot to a line of spots. */
function distance([x, y]: Spot, course: readonly Spot[]): number {
  let least = Number.POSITIVE_INFINITY;
  for (let index = 1; index < course.length; index++) {
    const [from, to] = [course[index - 1]!, course[index]!];
    const [dx, dy] = [to[0] - from[0], to[1] - from[1]];
    const share = Math.min(1, Math.max(0, ((x - from[0]) * dx + (y - from[1]) * dy) / (dx * dx + dy * dy)));
    least = Math.min(least, Math.hypot(x - from[0] - dx * share, y - from[1] - dy * share));
  }
  return least;
}

/** Tells whether a spot lies in a lake or a river, or nearer to a river than `bank`. */
export const isWet = (spot: Spot, bank: number): boolean =>
  Object.values<River>(rivers).some(({ course, width }) => distance(spot, course) < width / 2 + bank) ||
  lakes.some(([x, y, width, height]) => Math.hypot((spot[0] - x) / width, (spot[1] - y) / height) < 1.1);

/** Tells whether people can walk on a tile: roads cross rivers and mountains, nothing crosses the sea. */
export function isWalkable(column: number, row: number): boolean {
  const middle: Spot = [column + 0.5, row + 0.5];
  const [x, y] = middle;
  if (x > coast(y) - 0.4) return false;
  if (ways.some((way) => distance(middle, way) < 0.72)) return true;
  if (isWet(middle, 0.34)) return false;
  return !ranges.some(
    ([left, foot, width, height]) => Math.abs(x - left) < width / 2 && y < foot + 0.3 && y > foot - height * 0.8,
  );
}
