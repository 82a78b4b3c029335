/** Tables about the maps: ways between them, places that the menu leads to, bosses, and who gives out errands. */
import { mapIds } from '../../src/state/ids';
import type { BossControlRow, HideEventRow, MapLinkRow, SpineRow, Table, TeleportRow } from '../../src/state/rows';
import { troopId } from './battle/troops';
import { numbered, table } from './build';
import { countryGate, gates, neighbours, placeIds, places } from './places';

type Tile = readonly [x: number, y: number];

/** The way from one map to another begins on this tile of the first one. */
const link = (from: number, to: number, [x0, y0]: Tile): MapLinkRow => ({
  key: `${from}_${to}`,
  value: { x0, y0 },
});

/** Rooms behind the doors of towns. All towns share the rooms of the first town. */
const rooms: readonly (readonly [town: number, door: Tile, room: number, wayOut: Tile])[] = [
  [placeIds.zhuoxian, [20, 12], placeIds.tavern, [9, 11]],
  [placeIds.zhuoxian, [20, 31], placeIds.inn, [9, 11]],
  [placeIds.luoyang, gates.north, placeIds.northPalace, [12, 17]],
];

/** Ways out of places that the menu leads to, and out of the maps behind them. */
const exits: readonly (readonly [from: number, to: number, wayOut: Tile])[] = [
  [mapIds.manor, mapIds.country, [18, 26]],
  [mapIds.mineMountain, mapIds.manor, [0, 9]],
  [mapIds.quietRoom, mapIds.manor, [9, 11]],
  [mapIds.houses, mapIds.manor, [29, 10]],
  [mapIds.tower, mapIds.country, [10, 27]],
  [placeIds.errands, mapIds.country, [16, 22]],
  [placeIds.arena, mapIds.country, [15, 21]],
  [placeIds.qinglong, mapIds.country, [16, 22]],
  [placeIds.penglai, mapIds.country, [10, 13]],
  [mapIds.goldMine, placeIds.penglai, [10, 15]],
  [mapIds.woodMine, placeIds.penglai, [10, 15]],
  [mapIds.waterMine, placeIds.penglai, [10, 15]],
  [mapIds.fireMine, placeIds.penglai, [10, 15]],
  [mapIds.earthMine, placeIds.penglai, [10, 15]],
];

export const mapLinks: Table<MapLinkRow> = table([
  ...exits.map(([from, to, wayOut]) => link(from, to, wayOut)),
  ...rooms.flatMap(([town, door, room, wayOut]) => [link(town, room, door), link(room, town, wayOut)]),
  ...neighbours.flatMap(([from, exit, to, back]) => [link(from, to, gates[exit]), link(to, from, gates[back])]),
  ...places.flatMap(({ id, spot }) =>
    spot ? [link(mapIds.country, id, spot), link(id, mapIds.country, gates[countryGate(id)])] : [],
  ),
]);

/** Places to which the menu takes the player at once: manor, errands, tower, arena, 青龙潭, 蓬莱. */
const jumps = [
  [mapIds.manor, 18, 11],
  [placeIds.errands, 16, 19],
  [mapIds.tower, 10, 25],
  [placeIds.arena, 15, 16],
  [placeIds.qinglong, 15, 19],
  [placeIds.penglai, 10, 12],
] as const;
export const teleports: Table<TeleportRow> = table(jumps.map(([mapId, x, y]) => ({ mapId, x, y, d: 8, fadetype: 0 })));

/** First of the game variables that are 1 while a boss lives. */
const FIRST_BOSS_VARIABLE = 1901;
export const bosses: Table<BossControlRow> = numbered(
  (
    [
      [placeIds.qinglong, placeIds.guangzong],
      [placeIds.hulaoPass, placeIds.hulaoPass],
      [placeIds.northPalace, placeIds.changan],
    ] as const
  ).map(([mapId, home], index) => ({
    mapId,
    troopId: troopId(home, 'guard'),
    controlVarible: FIRST_BOSS_VARIABLE + index,
  })),
);

export const hiddenEvents: Table<HideEventRow> = table([]);

/** Empty, because no figure on the maps has a skeleton: all are drawn from sheets. */
export const skeletons: Table<SpineRow> = table([]);

/** People who give out errands, and what they say. */
export const errandGivers = numbered([
  { name: '驿丞', mapId: placeIds.errands, text: '驿路迢迢，可否劳驾送一封信？' },
  { name: '货郎', mapId: placeIds.errands, text: '货担在半路翻了，帮我寻些回来吧。' },
  { name: '老妇', mapId: placeIds.errands, text: '小儿进山未归，求将军搭救！' },
]);
