/** A walled city from four quarters around the crossing of its two main streets. */
import type { GatedTown, ThingName } from '../../art/places/tiles/things';
import { type TerrainName, type TilesetName, things } from '../../art/places/tiles/tileCatalogue';
import type { Side } from '../../tables/places';
import { lively } from '../events/scenery';
import type { Air, Sky } from './daylight';
import { Land } from './Land';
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

export interface Town {
  land: Land;
  open: readonly Side[];
  wards: Readonly<Record<Corner, Ward>>;
  doors: readonly Door[];
}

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
const SHADE = { north: [5, 9, 13, 17, 30, 34, 38, 42], south: [7, 11, 15, 19, 28, 32, 36, 40, 44] };

export function town(plan: TownPlan): Town {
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
  const { trees, flowers } = style;
  const shade = trees.find((tree) => things[tree].columns > 1) ?? trees[0]!;
  land
    .line(
      shade,
      ...SHADE.north.map((x) => [x, STREET - 2] as const),
      ...SHADE.south.map((x) => [x, STREET + 2] as const),
    )
    .thicket(trees, [0, 0, 50, 2], 0.7, seed)
    .thicket(trees, [0, 37, 50, 3], 0.5, seed)
    .thicket(trees, [0, 2, 2, 36], 0.5, seed)
    .thicket(trees, [48, 2, 2, 36], 0.5, seed)
    .grow([...trees, 'bush', 'bushRound', 'rock'], [4, 6, 43, 28], 0.14, seed)
    .grow(flowers, [3, 5, 44, 29], 0.2, seed + 3);
  const doors = Object.values(wards).flatMap((ward) => ward.doors);
  // Somebody is always cooking there.
  for (const { at } of doors) land.alive(lively('$smoke', [at[0] + 1, at[1] - 2], { priorityType: 2, faces: 8 }));
  return { land, open, wards, doors };
}
