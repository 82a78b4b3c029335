/** A walled city from four quarters around the crossing of its two main streets. */
import type { GatedTown, ThingName } from '../../art/places/tiles/things';
import { type TerrainName, type TilesetName, things } from '../../art/places/tiles/tileCatalogue';
import type { Side } from '../../tables/places';
import { lively } from '../events/scenery';
import type { Air, Sky } from './daylight';
import { Land, type Spot } from './Land';
import { type Door, type TownStyle, Ward } from './Ward';
import { townWalls } from './walls';
import type { WardPlan } from './wards';

type Corner = 'northWest' | 'northEast' | 'southWest' | 'southEast';

interface TownPlan {
  name: GatedTown;
  tiles?: TilesetName;
  style: TownStyle;
  seed: number;
  open: readonly Side[];
  street?: TerrainName;
  wards: Readonly<Record<Corner, WardPlan>>;
  /** What stands where the two streets cross, on the tiles from 22, 18 to 27, 23. */
  centre: (land: Land) => unknown;
  /** What one walks below on the avenue, and between. */
  avenue?: { over?: ThingName; beside?: readonly ThingName[] };
  sky?: Sky;
  air?: Air;
}

/** Where those stand who are in every city, and what can be held there. */
interface Posts {
  courier: Spot;
  guards: Readonly<Partial<Record<Side, readonly Spot[]>>>;
  holdings: readonly [Spot, Spot];
  /** It is wider than trees and mines. */
  field: Spot;
}

export interface Town<Name extends string = string> {
  land: Land;
  open: readonly Side[];
  wards: Readonly<Record<Name, Ward>>;
  doors: readonly Door[];
  posts: Posts;
}

const POSTS: Posts = {
  courier: [22, 19],
  guards: {
    north: [
      [23, 5],
      [26, 5],
    ],
    south: [
      [23, 32],
      [26, 32],
    ],
    west: [
      [3, 18],
      [3, 22],
    ],
    east: [
      [46, 18],
      [46, 22],
    ],
  },
  holdings: [
    [23, 25],
    [26, 15],
  ],
  field: [22, 25],
};

const CORNERS: Readonly<Record<Corner, readonly [left: number, top: number]>> = {
  northWest: [4, 7],
  northEast: [27, 7],
  southWest: [4, 22],
  southEast: [27, 22],
};
const AVENUE = 25;
const STREET = 21;
/** Along the avenue, between its lamps and its guards. */
const ARCHES = [10, 17, 29] as const;
const BESIDE = [9, 11, 17, 29] as const;

/** Trees along the street, by the side on which they stand: those of the one side look between those of the other. */
const SHADE = { north: [5, 8, 13, 18, 30, 33, 38, 43], south: [6, 11, 14, 19, 28, 33, 36, 41, 44] };
/** Nobody has planted them along a string: some stand a step back. */
const BACK = [0, 1, 0, 0, 1];

export function town(plan: TownPlan): Town<Corner> {
  const {
    name,
    tiles = 'town',
    style,
    seed,
    open,
    street = 'road',
    wards: plans,
    centre,
    avenue = {},
    sky,
    air,
  } = plan;
  const land = new Land(tiles);
  townWalls(land, name, open);
  land
    .way(street, 2, [AVENUE, open.includes('north') ? 0 : 7], [AVENUE, open.includes('south') ? 39 : 32])
    .way(street, 2, [open.includes('west') ? 0 : 4, STREET], [open.includes('east') ? 49 : 46, STREET]);
  const wards = Object.fromEntries(
    (Object.keys(CORNERS) as Corner[]).map((corner, index) => {
      const [left, top] = CORNERS[corner];
      const ward = new Ward(land, style, left, top, index % 2 === 1, index < 2, seed * 10 + index);
      plans[corner](ward);
      return [corner, ward];
    }),
  ) as Record<Corner, Ward>;
  // The courier's goods lie behind him.
  land.pave('plaza', [22, 18, 6, 6]).put('crates', 22, 18);
  centre(land);
  for (const y of [7, 13, 27, 31]) land.put(style.lamp, 23, y).put(style.lamp, 26, y);
  for (const foot of ARCHES) if (avenue.over) land.put(avenue.over, 23, foot);
  const { beside = [] } = avenue;
  BESIDE.forEach((foot, place) => {
    for (const x of [23, 26])
      if (beside.length && land.isFree(x, foot)) land.put(beside[place % beside.length]!, x, foot);
  });
  if (sky) land.lit(sky);
  if (air) land.carries(air);
  const { trees } = style;
  const shade = trees.find((tree) => things[tree].columns > 1) ?? trees[0]!;
  land.line(
    shade,
    ...SHADE.north.map((x, place) => [x, STREET - 2 - BACK[place % BACK.length]!] as const),
    ...SHADE.south.map((x, place) => [x, STREET + 2 + BACK[place % BACK.length]!] as const),
  );
  outskirts(land, style, seed);
  return { land, open, wards, doors: doorsOf(land, Object.values(wards)), posts: POSTS };
}

/** Somebody is always cooking there. */
function doorsOf(land: Land, wards: readonly Ward[]): readonly Door[] {
  const doors = wards.flatMap((ward) => ward.doors);
  for (const { at } of doors) land.alive(lively('$smoke', [at[0] + 1, at[1] - 2], { priorityType: 2, faces: 8 }));
  return doors;
}

/** Woods around the walls, and what grows between the houses. */
function outskirts(land: Land, { trees, flowers }: TownStyle, seed: number): void {
  land
    .thicket(trees, [0, 0, 50, 2], 0.7, seed)
    .thicket(trees, [0, 37, 50, 3], 0.5, seed)
    .thicket(trees, [0, 2, 2, 36], 0.5, seed)
    .thicket(trees, [48, 2, 2, 36], 0.5, seed)
    .grow([...trees, 'bush', 'bushRound', 'rock'], [4, 6, 43, 28], 0.14, seed)
    .grow(flowers, [3, 5, 44, 29], 0.2, seed + 3);
}

interface OwnPlan<Name extends string> {
  style: TownStyle;
  seed: number;
  open: readonly Side[];
  /** Each with its upper left corner; some lie the other way round. */
  wards: Readonly<Record<Name, readonly [plan: WardPlan, left: number, top: number, mirrored?: boolean]>>;
  posts: Partial<Posts>;
}

/** Peoples a city whose walls, waters and ways follow a plan of their own. */
export function quarters<Name extends string>(land: Land, plan: OwnPlan<Name>): Town<Name> {
  const { style, seed, open, wards: plans, posts } = plan;
  const wards = Object.fromEntries(
    (Object.keys(plans) as Name[]).map((name, index) => {
      const [lay, left, top, mirrored = false] = plans[name];
      const isNorthern = top === CORNERS.northWest[1];
      const ward = new Ward(land, style, left, top, mirrored, isNorthern, seed * 10 + index);
      lay(ward);
      return [name, ward];
    }),
  ) as Record<Name, Ward>;
  outskirts(land, style, seed);
  return { land, open, wards, doors: doorsOf(land, Object.values(wards)), posts: { ...POSTS, ...posts } };
}
