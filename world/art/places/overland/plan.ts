/**
 * The map of the whole realm: where its cities, rivers and mountains lie. Everything is counted in tiles, so events can
 * be put on the cities and walkers kept off the water.
 */
import { placeIds, places } from '../../../tables/places';
import type { camps } from '../paint/colors';

type Spot = readonly [x: number, y: number];

export interface City {
  /** Its tile. */
  x: number;
  y: number;
  /** 1 a small town, 2 a city, 3 a capital. */
  size: 1 | 2 | 3;
  camp: keyof typeof camps;
}

export const COLUMNS = 60;
export const ROWS = 34;

const looks = {
  zhuoxian: [1, '群'],
  guangzong: [1, '群'],
  ye: [2, '魏'],
  changan: [3, '魏'],
  luoyang: [3, '魏'],
  hulaoPass: [1, '魏'],
  xuchang: [3, '魏'],
  bowang: [1, '魏'],
  xinye: [1, '蜀'],
  xiapi: [2, '群'],
  hanzhong: [2, '群'],
  xiangyang: [2, '群'],
  changban: [1, '群'],
  jiangling: [2, '群'],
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
    if (!spot) throw new Error(`${name} has no place on the map of the realm`);
    return [name, { x: spot[0], y: spot[1], size, camp }];
  }),
) as Readonly<Record<CityName, City>>;

export const CAMP_NAMES = { 魏: 'wei', 蜀: 'shu', 吴: 'wu', 群: 'qun' } as const;

/** The character sheet that shows a city of this kind, its flag in the wind. */
export const citySheet = ({ camp, size }: Pick<City, 'camp' | 'size'>) => `$city_${CAMP_NAMES[camp]}_${size}`;

export interface River {
  /** In tiles, where it is widest. */
  width: number;
  /** Thin at its source, when that lies on the map. */
  source?: boolean;
  course: readonly Spot[];
}

export const rivers = {
  wei: {
    width: 0.43,
    course: [
      [-1.5, 7.8],
      [3, 8.9],
      [6, 12.1],
      [10.5, 12.9],
      [14.7, 11.6],
      [18.6, 9.2],
      [20.4, 7.8],
    ],
  },
  han: {
    width: 0.53,
    source: true,
    course: [
      [6, 17.1],
      [7.2, 19.3],
      [9.3, 20.5],
      [12.3, 20.5],
      [15.6, 19.3],
      [18.3, 17.6],
      [21.9, 16.9],
      [24.6, 18.3],
      [26, 21.7],
      [27.6, 25.1],
      [29.2, 26.6],
    ],
  },
  yellow: {
    width: 0.78,
    course: [
      [17.2, -1.2],
      [18.3, 1.9],
      [19.8, 4.7],
      [20, 7.5],
      [23.1, 8.2],
      [27, 8.4],
      [30.6, 8.2],
      [34.5, 7.1],
      [38.7, 5.1],
      [43.5, 3.7],
      [48.6, 3],
      [55.5, 2.8],
    ],
  },
  yangtze: {
    width: 0.93,
    course: [
      [-1.5, 27.7],
      [4.5, 28.9],
      [9.9, 29.9],
      [16.2, 30.1],
      [22.5, 29.9],
      [27, 28.2],
      [30.6, 25.5],
      [34.5, 23.5],
      [39, 21.7],
      [42.6, 18.9],
      [46.2, 16.3],
      [50.1, 15.4],
      [55.5, 15.7],
    ],
  },
} satisfies Record<string, River>;

/** Roads from city to city, by way of these spots. */
const roads: readonly (readonly (CityName | Spot)[])[] = [
  [[-1, 14], [5, 13.6], 'changan', [14, 13.4], [18, 12.4], 'luoyang', 'hulaoPass', 'xuchang'],
  ['ye', [31.6, 8.4], 'xuchang', 'bowang', 'xinye', [26.4, 21.6], 'xiangyang'],
  ['ye', 'guangzong', 'zhuoxian', [42, -1]],
  ['xuchang', [39, 13.6], 'xiapi', [45.6, 15], 'jianye', [42, 25.4], 'chaisang', 'changsha'],
  ['hanzhong', [15.4, 20.6], 'xiangyang', 'changban', 'jiangling', 'redCliffs', 'changsha'],
  ['changan', [8.4, 14.9], 'hanzhong', [8, 21.4], 'chengdu'],
];

/** Ranges of mountains: middle of their foot, length and height. */
export const ranges: readonly (readonly [x: number, y: number, width: number, height: number])[] = [
  [2.4, 11.6, 4.2, 2.3],
  [14.4, 4.3, 5.8, 2.8],
  [25.5, 2.9, 4.2, 2.2],
  [41.7, 8.9, 3.8, 1.8],
  [15.9, 15.9, 7, 2.5],
  [3.9, 20.2, 4.5, 2.4],
  [15, 23.9, 4.8, 2.3],
  [2.1, 32.3, 4.5, 2.2],
  [9.6, 33.3, 6.5, 2.2],
  [28.4, 23.6, 3, 1.5],
  [37.5, 20.2, 3.8, 1.6],
  [21.4, 33.3, 4.5, 2],
  [39.6, 32.4, 3.8, 1.8],
  [43.2, 29.4, 5, 2.3],
  [54, 33.3, 5, 2.2],
  [12.3, 8.9, 4.2, 1.7],
  [44.1, 1.7, 3.8, 1.5],
  [50.4, 9.9, 3.5, 1.7],
  [26.6, 10.8, 2.5, 1.3],
  [46.4, 33, 4.6, 2],
  [50.4, 28, 3.4, 1.7],
  [29.6, 16.4, 3.2, 1.6],
  [5.4, 3.4, 5, 2.4],
  [50, 5.4, 3.4, 1.6],
];

/** Woods: their middle, size and number of trees. */
export const woods: readonly (readonly [x: number, y: number, width: number, height: number, trees: number])[] = [
  [7.5, 6, 2, 0.9, 11],
  [26.1, 7.2, 1.6, 0.7, 8],
  [35.1, 3.6, 1.8, 0.8, 9],
  [44.4, 7.2, 1.7, 0.8, 9],
  [18, 14, 1.6, 0.7, 8],
  [30.6, 18.8, 1.7, 0.8, 9],
  [40.2, 14.2, 1.5, 0.7, 8],
  [49.5, 18.6, 2, 1, 12],
  [14.7, 21.4, 1.6, 0.7, 8],
  [2.1, 26.8, 1.8, 0.8, 9],
  [34.2, 21.2, 1.9, 0.8, 10],
  [40.6, 23.6, 2, 1, 11],
  [53.1, 28.2, 1.8, 0.8, 9],
  [25.8, 30.6, 1.7, 0.7, 9],
  [14.4, 32.4, 1.8, 0.7, 9],
  [35.1, 32.9, 1.8, 0.6, 9],
  [22.2, 19.6, 1.4, 0.6, 7],
];

/** Fields near the cities: their middle, columns and rows. */
export const fields: readonly (readonly [x: number, y: number, columns: number, rows: number])[] = [
  [12, 10.4, 4, 3],
  [25.8, 13.1, 4, 2],
  [36.5, 12.1, 4, 3],
  [1.8, 22.9, 3, 3],
  [7.5, 25.1, 4, 2],
  [23.7, 22.7, 4, 2],
  [43.3, 21.2, 4, 3],
  [40.8, 25.7, 3, 2],
  [47, 11.2, 4, 2],
  [16.8, 27.4, 3, 2],
  [33.3, 6, 3, 2],
];

/** Lakes: their middle and half their size. */
export const lakes: readonly (readonly [x: number, y: number, width: number, height: number])[] = [
  [27.5, 31.6, 1.5, 0.8],
  [36.6, 24.9, 1.1, 0.7],
  [50.2, 24, 1, 0.7],
];

/** Where the sea begins in a row of tiles, counted with fractions. */
export const coast = (y: number) =>
  52.4 + 1.6 * Math.sin(y / 4.7 + 0.6) + (y > 19 ? (y - 19) * 0.1 : 0) - (y < 6 ? (6 - y) * 0.3 : 0);

/* ---- where one may walk ---- */

/** Roads end before the gates of their cities. */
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

/** Whether a tile of the map can be walked on: roads cross rivers and mountains, nothing crosses the sea. */
export function isOpen(column: number, row: number): boolean {
  const middle: Spot = [column + 0.5, row + 0.5];
  const [x, y] = middle;
  if (x > coast(y) - 0.4) return false;
  if (ways.some((way) => distance(middle, way) < 0.72)) return true;
  if (Object.values<River>(rivers).some(({ course, width }) => distance(middle, course) < width / 2 + 0.34))
    return false;
  if (lakes.some(([left, top, width, height]) => Math.hypot((x - left) / width, (y - top) / height) < 1.1))
    return false;
  return !ranges.some(
    ([left, foot, width, height]) => Math.abs(x - left) < width / 2 && y < foot + 0.3 && y > foot - height * 0.8,
  );
}
