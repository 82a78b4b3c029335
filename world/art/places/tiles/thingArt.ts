/**
 * Drawings of all things in the catalogue, within the tiles that they take: 96 pixels a tile, 0, 0 at the upper left.
 */

import { IRON, mineCart, ORES, rails, railsDown, turntable } from '../../holdings/mines';
import { chanceAt } from '../paint/chance';
import {
  bank,
  brick,
  cinnabar,
  gold,
  goldLight,
  grassDark,
  jade,
  lacquer,
  lacquerLight,
  mist,
  mix,
  night,
  orange,
  paper,
  seal,
  slate,
  straw,
  violet,
} from '../paint/colors';
import { signboard } from '../paint/letters';
import { type Pen, placed } from '../paint/paths';
import { footShadow } from '../paint/things';
import { TILE } from '../terrain/grain';
import { flower } from '../terrain/grounds';
import { bambooShoots, bambooStand } from '../things/bamboo';
import * as camp from '../things/camp';
import * as crossings from '../things/crossings';
import * as emblems from '../things/emblems';
import * as farm from '../things/farm';
import { petals, wayGate } from '../things/fieldThings';
import * as fleet from '../things/fleet';
import * as homely from '../things/homely';
import { drawHouse, type House, inTown, type TownLook } from '../things/house';
import * as landings from '../things/landings';
import * as landmarks from '../things/landmarks';
import * as market from '../things/market';
import * as plants from '../things/plants';
import * as rooms from '../things/rooms';
import * as siege from '../things/siege';
import * as stonework from '../things/stonework';
import * as trees from '../things/trees';
import * as turbans from '../things/turbans';
import { cityGate, waterGate } from '../things/walls';
import * as yard from '../things/yard';
import { earthHeaps, earthSeam, mineRocks, outcrop, seam } from './rocks';
import { forGates, forOres, type ThingName } from './things';
import { BANK } from './wallArt';

/** Draws a thing. Houses take on the colours of their town, if it has any. */
export type ThingArt = (pen: Pen, town?: TownLook) => void;

const build = (pen: Pen, x: number, ground: number, width: number, house: House, town?: TownLook) =>
  drawHouse(pen, x, ground, width, town ? inTown(house, town) : house);

/** Height of rails within their tile, when they run from left to right. */
const RAILS = 76;

/** Distance from the foot of a thing to the lower edge of its tiles. */
const FOOT = 14;

/** Bamboo that is slender enough for its leaves to end within a single tile. */
const narrowBamboo =
  (canes: number, seed: number): ThingArt =>
  (pen) =>
    placed(pen, TILE / 2, 2 * TILE - FOOT, 0.6, () => bambooStand(pen, 0, 0, 56, 268, canes, seed, 0));

/** A house in the middle of its tiles, its step on the lower edge. */
const house =
  (columns: number, rows: number, width: number, look: House): ThingArt =>
  (pen, town) =>
    build(pen, (columns * TILE - width) / 2 - 4, rows * TILE - 16, width, look, town);

/** A thing that stands in the middle of its tiles. It is drawn with the middle of its foot at x, y. */
const onTile =
  (draw: (pen: Pen, x: number, y: number) => void, columns = 1, rows = 1): ThingArt =>
  (pen) =>
    draw(pen, (columns * TILE) / 2, rows * TILE - FOOT);

/** A thing that would reach beyond its tiles in its usual size. */
const smaller = (size: number, draw: (pen: Pen, x: number, y: number) => void, columns = 1, rows = 1): ThingArt =>
  onTile((pen, x, y) => placed(pen, x, y, size, () => draw(pen, 0, 0)), columns, rows);

const flag =
  (side: camp.Camp, name = camp.HOUSES[side]): ThingArt =>
  (pen) =>
    camp.standard(pen, 20, 180, side, 0.9, 1, name);

const wooden = { post: mix(lacquerLight, gold, 0.12), door: mix(lacquerLight, gold, 0.12) };
const thatch = { straw: true, color: straw, rise: 84 };
const brown = { color: mix(slate, lacquerLight, 0.22) };

const houses = {
  tavern: house(4, 3, 252, { bays: 'wdo', sign: '酒肆', seed: 2, lanterns: true }),
  pharmacy: house(4, 3, 236, { bays: 'pdw', sign: '药铺', seed: 5, roof: brown }),
  smithy: house(4, 3, 252, { bays: 'odw', sign: '铁铺', seed: 3, lit: true, ...wooden, roof: brown }),
  granary: house(4, 3, 252, { bays: 'pdp', sign: '粮行', seed: 6, roof: { color: mix(slate, gold, 0.16) } }),
  clothShop: house(4, 3, 244, { bays: 'odw', sign: '布庄', seed: 7, lanterns: true }),
  teahouse: house(4, 3, 252, {
    bays: 'odo',
    sign: '茶馆',
    seed: 8,
    post: mix(jade, lacquer, 0.4),
    roof: { color: mix(slate, jade, 0.2) },
  }),
  inn(pen: Pen, town?: TownLook) {
    build(pen, 98, 250, 270, { bays: 'wwwww', height: 74, seed: 4, lit: true, roof: { rise: 78, overhang: 26 } }, town);
    build(
      pen,
      72,
      368,
      322,
      {
        bays: 'wwdww',
        height: 92,
        sign: '客栈',
        lanterns: true,
        seed: 9,
        roof: { rise: 32, inset: 20, overhang: 24 },
      },
      town,
    );
  },
  barracks: house(5, 3, 352, { bays: 'wpdpw', sign: '兵营', seed: 12, roof: brown }),
  academy: house(5, 3, 352, { bays: 'wwdww', sign: '书院', seed: 13, post: mix(jade, lacquer, 0.5) }),
  residence: house(5, 3, 352, { bays: 'pwdwp', sign: '宅', seed: 14, lanterns: true }),
  townhouse: house(4, 3, 268, { bays: 'wdpw', seed: 26, lit: true }),
  manorHall(pen: Pen, town?: TownLook) {
    build(
      pen,
      96,
      356,
      376,
      {
        bays: 'wwdww',
        height: 122,
        sign: '庄园',
        seed: 18,
        lit: true,
        lanterns: true,
        roof: { rise: 104, overhang: 46, lift: 20, ball: true },
      },
      town,
    );
  },
  courtHall(pen: Pen, town?: TownLook) {
    build(
      pen,
      96,
      356,
      376,
      {
        bays: 'wwdww',
        height: 122,
        sign: '府衙',
        seed: 15,
        lit: true,
        lanterns: true,
        roof: { rise: 104, overhang: 46, lift: 20, ball: true, color: mix(slate, jade, 0.14) },
      },
      town,
    );
  },
  shrine: house(4, 3, 236, {
    bays: 'wdw',
    sign: '祠堂',
    seed: 16,
    lit: true,
    roof: { ball: true, lift: 18, color: mix(slate, jade, 0.3) },
  }),
  stable: house(4, 3, 252, { bays: 'aaa', seed: 17, ...wooden, wall: mix(lacquerLight, paper, 0.4), roof: thatch }),
  farmhouse: house(3, 3, 190, { bays: 'wd', seed: 4, lit: true, ...wooden, roof: thatch }),
  cottage: house(3, 3, 186, { bays: 'dw', seed: 21, lit: true, ...wooden, roof: brown }),
  hut: house(3, 3, 168, {
    bays: 'pd',
    seed: 22,
    height: 92,
    ...wooden,
    wall: mix(bank, paper, 0.35),
    roof: thatch,
  }),
  burntHouse: onTile(siege.burntHouse, 3, 3),
  drumTower: onTile(
    (pen, x, y) =>
      emblems.crossingTower(pen, x, y + FOOT, {
        name: '鼓楼',
        stone: mix(brick, paper, 0.2),
        roof: mix(violet, slate, 0.4),
        post: seal,
        holds: 'drum',
      }),
    4,
    4,
  ),
} satisfies Partial<Record<ThingName, ThingArt>>;

const bridge = { x: 5, y: 84, width: 278, depth: 84 };

/** Whatever is built and is no house: gates, towers, bridges, camps, rails. */
const works = {
  pagoda: onTile(landmarks.pagoda, 3, 5),
  pavilion: onTile(landmarks.pavilion, 3, 3),
  cityGate: (pen: Pen) => cityGate(pen, 2 * TILE, 4 * TILE, '', 168),
  waterGate: (pen: Pen) => waterGate(pen, 1.5 * TILE, 2 * TILE - 6),
  arrowTower: onTile(camp.arrowTower, 2, 4),
  watchTower: onTile(camp.watchTower, 2, 3),
  campGate: onTile(camp.campGate, 4, 3),
  stoneBridge: (pen: Pen) => crossings.stoneBridge(pen, bridge),
  plankBridge: (pen: Pen) => crossings.plankBridge(pen, 0, 40, 192, 118, true),
  plankBridgeDown: (pen: Pen) => crossings.plankBridge(pen, 14, 26, 68, 240, false),
  memorialArch: (pen: Pen) => placed(pen, 2 * TILE, 3 * TILE - 10, 0.88, () => landmarks.memorialArch(pen, 0, 0)),
  steps: (pen: Pen) => crossings.steps(pen, 4, 4, 184, 88),
  // It fills its tiles, so that several make one pier.
  pier: (pen: Pen) => crossings.pier(pen, 1, 0, 2 * TILE - 2, 2 * TILE - 1),
  commandTent: onTile(camp.commandTent, 3, 3),
  tentWei: onTile((pen, x, y) => camp.tent(pen, x, y, '魏', 1.24), 2, 2),
  tentShu: onTile((pen, x, y) => camp.tent(pen, x, y, '蜀', 1.24), 2, 2),
  tentWu: onTile((pen, x, y) => camp.tent(pen, x, y, '吴', 1.24), 2, 2),
  tentQun: onTile((pen, x, y) => camp.tent(pen, x, y, '群', 1.24), 2, 2),
  flagWei: flag('魏'),
  flagShu: flag('蜀'),
  flagWu: flag('吴'),
  flagQun: flag('群', '令'),
  palisade: (pen: Pen) => camp.palisade(pen, 0, 90, TILE, 1),
  palisadeEnd: (pen: Pen) => camp.palisade(pen, 6, 90, TILE - 12, 2),
  stakes: onTile(camp.stakes),
  catapult: onTile(camp.catapult, 2, 2),
  weaponRack: onTile(camp.weaponRack, 2, 2),
  warDrum: onTile(camp.warDrum, 1, 2),
  stoneLion: onTile((pen, x, y) => landmarks.stoneLion(pen, x, y, 1), 1, 2),
  stoneLionLeft: onTile((pen, x, y) => landmarks.stoneLion(pen, x, y, -1), 1, 2),
  rails: (pen: Pen) => rails(pen, 0, RAILS, TILE),
  railsDown: (pen: Pen) => railsDown(pen, TILE / 2, 0, TILE),
  turntable(pen: Pen) {
    railsDown(pen, TILE / 2, 0, TILE);
    turntable(pen, TILE / 2, RAILS);
  },
  oreCart: (pen: Pen) => mineCart(pen, TILE / 2, RAILS, IRON, 5),
  spray: (pen: Pen) => crossings.spray(pen, TILE, 136),
  brink: (pen: Pen) => crossings.brink(pen, BANK, 2 * TILE - BANK),
  brinkWide: (pen: Pen) => crossings.brink(pen, BANK, 4 * TILE - BANK),
  cairn: onTile(stonework.cairn, 1, 2),
  clothWei: (pen: Pen) => camp.wallCloth(pen, TILE / 2, 0, '魏'),
  clothShu: (pen: Pen) => camp.wallCloth(pen, TILE / 2, 0, '蜀'),
  clothWu: (pen: Pen) => camp.wallCloth(pen, TILE / 2, 0, '吴'),
  clothQun: (pen: Pen) => camp.wallCloth(pen, TILE / 2, 0, '群'),
  burntColumns(pen: Pen) {
    siege.burntPillar(pen, 46, 2 * TILE - 26);
    placed(pen, 142, 2 * TILE - FOOT, 0.8, () => siege.burntPillar(pen, 0, 0));
  },
  mineMouth: (pen: Pen) => landmarks.mineMouth(pen, 1.5 * TILE, 2 * TILE),
  caveMouth: (pen: Pen) => landmarks.caveMouth(pen, TILE, 1.6 * TILE),
  plankBridgeWide: (pen: Pen) => crossings.plankBridge(pen, 14, 26, 164, 240, false),
  wayGate: (pen: Pen) => wayGate(pen, 2 * TILE, 3 * TILE - 12),
  grandTent: onTile(turbans.grandTent, 5, 4),
  tentTurban: onTile((pen, x, y) => camp.tent(pen, x, y, '群', 1.24, turbans.turbanYellow), 2, 2),
  flagTurban: (pen: Pen) => camp.standard(pen, 20, 180, '群', 0.9, 1, '黄', turbans.turbanYellow, lacquer),
  streamerLeft: onTile((pen, x, y) => turbans.streamer(pen, x, y, '黄天当立'), 1, 4),
  streamerRight: onTile((pen, x, y) => turbans.streamer(pen, x, y, '苍天已死'), 1, 4),
  fireBasket: onTile(turbans.fireBasket, 1, 2),
  homeGate: (pen: Pen) => wayGate(pen, 2 * TILE, 3 * TILE - 12, '新野'),
  longBridge: (pen: Pen) => landings.longBridge(pen, 3 * TILE, 5 * TILE),
  whiteTower: onTile(
    (pen, x, y) =>
      emblems.crossingTower(pen, x, y + FOOT, {
        name: '白门楼',
        stone: mix(paper, mist, 0.5),
        roof: mix(slate, night, 0.4),
        post: mix(night, slate, 0.4),
        holds: 'bell',
      }),
    4,
    4,
  ),
  palaceTower: onTile(emblems.palaceTower, 2, 4),
  dewStatue: onTile(emblems.dewStatue, 2, 4),
  siegeLadder: onTile(siege.siegeLadder, 1, 3),
} satisfies Partial<Record<ThingName, ThingArt>>;

const mines = {
  ...forOres('Rocks', (ore, index) => (pen: Pen) => outcrop(pen, 3, 3, mineRocks[ore], index + 1)),
  ...forOres('Stones', (ore, index) => (pen: Pen) => outcrop(pen, 2, 2, mineRocks[ore], index + 4)),
  ...forOres('Seam', (ore, index) => (pen: Pen) => seam(pen, mineRocks[ore], index + 1)),
  earthSeam: (pen: Pen) => earthSeam(pen, 5),
  timbers: (pen: Pen) => landmarks.timbers(pen, 1.5 * TILE, 3 * TILE - FOOT),
  goldCrystals(pen: Pen) {
    footShadow(pen, TILE / 2, 78, 30);
    mineRocks.gold.ore(pen, TILE / 2, 80, 2.9, 1);
  },
  goldCart: (pen: Pen) => mineCart(pen, TILE / 2, RAILS, ORES[0]!, 5),
  earthHeaps: (pen: Pen) => earthHeaps(pen, TILE, 82),
} satisfies Partial<Record<ThingName, ThingArt>>;

/** Draws a plant or a rock. Each seed gives it another shape. */
type Plant = (pen: Pen, x: number, y: number, size: number, seed: number) => void;
const plant = (draw: Plant, columns: number, rows: number, size: number, seed: number, right = 0) =>
  onTile((pen, x, y) => draw(pen, x + right, y, size, seed), columns, rows);
const tree = (draw: Plant, size: number, seed: number, right = 0) => plant(draw, 2, 2, size, seed, right);
const slim = (draw: Plant, size: number, seed: number) => plant(draw, 1, 2, size, seed);
/** An old tree with a young one in front of it. Between single trees, they keep a wood from standing in rows. */
const withSapling =
  (draw: Plant, size: number, seed: number, side: 1 | -1): ThingArt =>
  (pen) => {
    draw(pen, TILE / 2 - side * 8, 2 * TILE - 44, size * 0.86, seed);
    draw(pen, TILE / 2 + side * 17, 2 * TILE - 12, size * 0.6, seed + 3);
  };
const crop =
  (name: farm.Crop): ThingArt =>
  (pen) =>
    farm.field(pen, 3, 8, TILE - 6, TILE - 12, name, 3);

/** Flowers strewn over a tile. */
const blooms =
  (count: number, ...tones: readonly string[]): ThingArt =>
  (pen) => {
    for (let bloom = 0; bloom < count; bloom++) {
      const [x, y] = [
        12 + 72 * chanceAt(bloom, tones.length, count),
        16 + 64 * chanceAt(bloom, tones.length, count + 1),
      ];
      flower(pen, x, y, 1.2 + 0.4 * chanceAt(bloom, 5, 3), tones[bloom % tones.length]!);
    }
  };

/** Several trees, tall and small, at uneven places, so that many woods side by side don't look like a grid. */
const wood =
  (draw: Plant, size: number): ThingArt =>
  (pen) => {
    for (const [index, [x, y, grown]] of (
      [
        [66, 96, 0.8],
        [141, 124, 1.08],
        [88, 150, 0.94],
        [50, 206, 1.16],
        [146, 196, 0.78],
        [112, 270, 1.1],
      ] as const
    ).entries())
      draw(pen, x, y, size * grown, index + 3);
  };

const pink = mix(cinnabar, paper, 0.45);

/** Plants, fields, rocks and water. */
const landscape = {
  willow: tree(trees.willow, 1.06, 1),
  willowOld: tree(trees.willow, 1.04, 3, -4),
  pine: tree(trees.pine, 1, 1, -2),
  pineOld: tree(trees.pine, 1.08, 2),
  blossom: tree(trees.blossomTree, 1.14, 1),
  blossomWhite: tree(
    (pen, x, y, size, seed) => trees.blossomTree(pen, x, y, size, seed, mix(gold, paper, 0.55)),
    1.14,
    2,
  ),
  leafTree: slim(trees.leafTree, 1.16, 4),
  leafTreeTall: withSapling(trees.leafTree, 1.2, 8, 1),
  autumnTree: slim((pen, x, y, size, seed) => trees.leafTree(pen, x, y, size, seed, mix(gold, orange, 0.4)), 1.16, 6),
  fir: slim(trees.fir, 1.34, 2),
  firDark: withSapling(trees.fir, 1.44, 5, -1),
  mulberry: tree((pen, x, y, size, seed) => trees.leafTree(pen, x, y, size, seed, mix(jade, grassDark, 0.5)), 2.1, 12),
  grove: wood(trees.leafTree, 1.04),
  firGrove: wood(trees.fir, 1.06),
  bamboo: narrowBamboo(3, 2),
  bambooThick: narrowBamboo(5, 7),
  bareTree: tree(trees.bareTree, 1.1, 1),
  stump: onTile(farm.stump),
  log: onTile(farm.log, 2, 1),
  bush: plant(plants.bush, 1, 1, 1.3, 3),
  bushRound: plant(plants.bush, 1, 1, 1.45, 6),
  berryBush(pen: Pen) {
    plants.bush(pen, 48, 82, 1.36, 5, mix(jade, night, 0.2));
    for (let berry = 0; berry < 9; berry++)
      flower(pen, 22 + 52 * chanceAt(berry, 1, 2), 46 + 26 * chanceAt(berry, 2, 2), 0.7, cinnabar);
  },
  rock: plant(plants.rock, 1, 1, 1.5, 3),
  rockFlat(pen: Pen) {
    plants.rock(pen, 38, 78, 1.2, 2);
    plants.rock(pen, 68, 84, 0.8, 6);
  },
  boulder: (pen: Pen) => plants.rock(pen, 90, 166, 3.6, 4),
  peak: (pen: Pen) => landmarks.mountains(pen, { x: 145, y: 276, width: 136, height: 146, seed: 4, color: grassDark }),
  reeds: plant(plants.reeds, 1, 1, 1.5, 2),
  reedsThin: plant(plants.reeds, 1, 1, 1.2, 8),
  lotus: (pen: Pen) => plants.lotus(pen, 48, 54, 0.92, 2),
  lilyPads: (pen: Pen) => plants.lotus(pen, 96, 52, 1.5, 5, 8),
  flowersRed: blooms(9, pink, cinnabar),
  flowersWhite: blooms(9, paper, mix(paper, gold, 0.3), paper),
  flowersGold: blooms(9, gold, mix(gold, paper, 0.5), gold, gold),
  flowersMixed: blooms(9, paper, pink, gold, mix(violet, paper, 0.45), pink),
  flowersRedFew: blooms(4, pink, cinnabar),
  flowersWhiteFew: blooms(5, paper, mix(paper, gold, 0.3), paper),
  flowersMixedFew: blooms(4, pink, paper, gold, mix(violet, paper, 0.45)),
  tallGrassFew: (pen: Pen) => placed(pen, 30, 34, 0.62, () => farm.tallGrass(pen, 0, 0, TILE, TILE)),
  tallGrass: (pen: Pen) => farm.tallGrass(pen, 0, 0, TILE, TILE),
  mushrooms: (pen: Pen) => farm.mushrooms(pen, 44, 54),
  fallenLeaves: (pen: Pen) => plants.fallenLeaves(pen, 48, 48, 3),
  vegetables: (pen: Pen) => farm.field(pen, 4, 8, 3 * TILE - 8, 80, 'cabbages', 2),
  cabbages: crop('cabbages'),
  radishes: crop('radishes'),
  wheat: crop('wheat'),
  riceYoung: crop('riceYoung'),
  riceRipe: crop('riceRipe'),
  beans: crop('beans'),
  haystack: onTile(farm.haystack),
  scarecrow: onTile(farm.scarecrow, 1, 2),
  fenceLeft: (pen: Pen) => farm.fence(pen, 12, TILE + 12, 62, 1),
  fence: (pen: Pen) => farm.fence(pen, -12, TILE + 12, 62, 2),
  fenceRight: (pen: Pen) => farm.fence(pen, -12, TILE - 12, 62, 3),
  fenceDown: (pen: Pen) => farm.fenceDown(pen, 48, 0, TILE, 2),
  bambooGrove: (pen: Pen) => bambooStand(pen, 144, 3 * TILE - FOOT, 190, 214, 13, 3, 56),
  bambooEdge: (pen: Pen) => bambooStand(pen, 96, 2 * TILE - 12, 104, 146, 7, 5, 26),
  peachOld: plant(trees.blossomTree, 3, 3, 1.86, 4),
  peachOldWhite: plant(
    (pen, x, y, size, seed) => trees.blossomTree(pen, x, y, size, seed, mix(gold, paper, 0.55)),
    3,
    3,
    1.8,
    7,
  ),
  bambooShoots: (pen: Pen) => bambooShoots(pen, 46, 78),
  petals: (pen: Pen) => petals(pen),
  redCliff: (pen: Pen) => landings.redCliff(pen, 5 * TILE, 6 * TILE),
  namedStone: onTile((pen, x, y) => landings.namedStone(pen, x, y, '长坂坡'), 2, 3),
  ford: (pen: Pen) => landings.ford(pen, 2 * TILE, 3 * TILE),
  orangeTree: onTile((pen, x, y) => emblems.orangeTree(pen, x, y, 2), 2, 2),
  wishTree: onTile((pen, x, y) => emblems.orangeTree(pen, x, y, 3.4, 9), 3, 3),
  flood: (pen: Pen) => landings.flood(pen, TILE),
} satisfies Partial<Record<ThingName, ThingArt>>;

const stall =
  (look: market.Stall): ThingArt =>
  (pen) =>
    market.stall(pen, 34, 2 * TILE - FOOT, 164, look);
const blue = mix(night, mist, 0.3);

/** What people use in the open: stalls, goods, carts, ships. */
const outdoors = {
  ...forGates(
    (town): ThingArt =>
      (pen) =>
        signboard(pen, town, TILE, 30, 36),
  ),
  fruitStall: stall({ goods: ['fruit', 'greens', 'peaches'], flag: '市' }),
  clothStall: stall({ goods: ['cloth', 'cloth'], stripes: [blue, paper], flag: '布' }),
  jarStall: stall({ goods: ['jars', 'eggs', 'jars'], stripes: [gold, seal], flag: '酒' }),
  grainStall: stall({ goods: ['grain', 'greens', 'grain'], stripes: [jade, paper], flag: '米' }),
  well: (pen: Pen) => stonework.well(pen, 48, 2 * TILE - 22),
  plazaRing: (pen: Pen) => stonework.plazaRing(pen, 1.5 * TILE, TILE, 112),
  jars(pen: Pen) {
    yard.jar(pen, 30, 66, 1.15);
    yard.jar(pen, 64, 70, 1.3, mix(lacquerLight, gold, 0.2));
    yard.jar(pen, 44, 84, 1.1, blue);
  },
  jar: onTile((pen, x, y) => yard.jar(pen, x, y, 1.6)),
  crates: onTile(yard.crates),
  barrel: onTile(yard.barrel),
  sacks(pen: Pen) {
    yard.sack(pen, 30, 66, 1.2);
    yard.sack(pen, 66, 70, 1.2);
    yard.sack(pen, 48, 84, 1.3, goldLight);
  },
  baskets(pen: Pen) {
    yard.basket(pen, 30, 64, orange);
    yard.basket(pen, 64, 82, mix(jade, paper, 0.2));
  },
  cart: onTile(yard.cart, 2, 2),
  noticeBoard: onTile(yard.noticeBoard, 2, 2),
  signpost: onTile(yard.signpost, 1, 2),
  lanternPost: onTile(yard.lanternPost, 1, 2),
  stoneLantern: onTile(stonework.stoneLantern, 1, 2),
  censer: onTile(stonework.censer),
  stoneTable: onTile(stonework.stoneTable, 2, 1),
  bench: onTile(yard.bench),
  trough: onTile(stonework.trough, 2, 1),
  boat: (pen: Pen) => crossings.boat(pen, 94, 58, 1.08),
  raft: (pen: Pen) => crossings.raft(pen, 96, 62),
  flowerTub: onTile(yard.flowerTub),
  bannerPost: (pen: Pen) => market.banner(pen, 26, 2 * TILE - FOOT, '酒', cinnabar, paper),
  chest: onTile((pen, x, y) => yard.chest(pen, x, y, false)),
  chestOpen: onTile((pen, x, y) => yard.chest(pen, x, y, true)),
  campfire: onTile(yard.campfire),
  grave: onTile(stonework.grave),
  stele: onTile(stonework.stele, 1, 2),
  millstone: onTile(stonework.millstone),
  fishRack: onTile(yard.fishRack, 2, 1),
  ropeCoil: (pen: Pen) => yard.ropeCoil(pen, 48, 54),
  mat: (pen: Pen) => yard.mat(pen, 48, 50),
  windAltar: onTile(turbans.windAltar, 2, 2),
  tripod: onTile(emblems.tripod, 2, 2),
  fallenBanner: onTile(siege.fallenBanner, 2, 1),
  cauldron: onTile(siege.cauldron, 2, 2),
  refugeeCart: onTile(siege.refugeeCart, 2, 2),
  charms: onTile(siege.charms, 2, 2),
  rubble: onTile(siege.rubble, 2, 1),
  arrows: siege.arrows,
  supper: onTile((pen, x, y) => placed(pen, x, y + 6, 0.84, () => homely.supper(pen, 0, 0)), 3, 1),
  washing: onTile(homely.washing, 2, 2),
  lanternString: (pen: Pen) => homely.lanternString(pen, 4 * TILE, 2 * TILE - FOOT),
  dryingMat: (pen: Pen) => homely.dryingMat(pen),
  fishNet: (pen: Pen) => homely.fishNet(pen),
  shipBow: (pen: Pen) => fleet.shipEnd(pen, true),
  shipStern: (pen: Pen) => fleet.shipEnd(pen, false),
  shipMiddle: (pen: Pen) => fleet.shipMiddle(pen, false),
  shipLantern: (pen: Pen) => fleet.shipMiddle(pen, true),
  shipMast: onTile(fleet.shipMast, 3, 4),
  shipMastWu: onTile((pen, x, y) => fleet.shipMast(pen, x, y, '吴'), 3, 4),
  shipTower: smaller(0.88, fleet.shipTower, 3, 3),
  chains: fleet.chains,
  gangway: fleet.gangway,
} satisfies Partial<Record<ThingName, ThingArt>>;

const indoors = {
  counter: onTile(rooms.counter, 2, 1),
  table: onTile(rooms.teaTable, 2, 1),
  desk: onTile(rooms.desk, 2, 1),
  mapTable: onTile(rooms.mapTable, 2, 2),
  stool: onTile(rooms.stool),
  bed: onTile(rooms.bed, 2, 2),
  screen: onTile(rooms.screen, 2, 2),
  bookshelf: onTile(rooms.bookshelf, 2, 2),
  medicineShelf: onTile(rooms.medicineShelf, 2, 2),
  wineShelf: onTile(rooms.wineShelf, 2, 2),
  throne: onTile(rooms.throne, 2, 2),
  stove: onTile(rooms.stove, 2, 2),
  brazier: smaller(0.9, rooms.brazier),
  standingLamp: onTile(rooms.standingLamp, 1, 2),
  vase: smaller(0.84, rooms.vase),
  pillar: onTile(rooms.pillar, 1, 3),
  statue: onTile(rooms.statue, 2, 2),
  armourStand: onTile(rooms.armourStand, 1, 2),
  hangingScroll: (pen: Pen) => rooms.hangingScroll(pen, 48, 94),
  lattice: (pen: Pen) => rooms.windowFrame(pen, 48, 96),
  doorway: (pen: Pen) => rooms.doorway(pen, 48, 2 * TILE),
  zither: onTile(rooms.zither, 2, 1),
  goBoard: onTile(rooms.goBoard),
  altar: onTile(rooms.altar, 2, 2),
  treasureChest: onTile((pen, x, y) => yard.chest(pen, x, y, false)),
  pottedPine: smaller(0.92, rooms.pottedPine),
  soot: (pen: Pen) => siege.soot(pen, 1.5 * TILE, TILE),
  fallenBeam: onTile(siege.fallenBeam, 3, 1),
  burntPillar: onTile(siege.burntPillar, 1, 2),
} satisfies Partial<Record<ThingName, ThingArt>>;

export const thingArt: Readonly<Record<ThingName, ThingArt>> = {
  ...houses,
  ...works,
  ...landscape,
  ...mines,
  ...outdoors,
  ...indoors,
};

/** Parts of things that are drawn over the people who stand on them. */
export const frontArt: Partial<Record<ThingName, ThingArt>> = {
  stoneBridge: (pen) => crossings.nearRail(pen, bridge),
};
