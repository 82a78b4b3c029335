/** The five mines of 蓬莱, which players take from each other. */
import { mapIds } from '../../../../src/state/ids';
import type { ThingName } from '../../../art/places/tiles/things';
import { FIRST_PUBLIC_MINE } from '../../../offers/lands/farms';
import { placeIds, places } from '../../../tables/places';
import { script } from '../../events/commands';
import { folk, person, soldier, ways } from '../../events/events';
import { marauder, roaming } from '../../events/fights';
import { publicMine } from '../../events/holdings';
import { onArrival } from '../../events/services';
import { skies } from '../../land/daylight';
import type { Area, Land, Spot } from '../../land/Land';
import { room, threshold } from '../../land/rooms';
import type { MapPlan } from '../../MapPlan';

/** Where one stands behind the way in. */
export const mineEntrance: Spot = [11, 14];

interface Mine {
  map: number;
  /** What its ore shines with. */
  glow: string;
  miner: string;
  /** Where the ore lies, in the order of `SIZES`. */
  deposits: readonly Spot[];
  guards: readonly [Spot, Spot];
  digs(land: Land): void;
  /** What lies about. */
  litter: readonly ThingName[];
  /** Further lights: lava, water, an opening in the rock. */
  shines?: readonly (readonly [x: number, y: number, reach: number])[];
}

/** Four deposits of each mine are small, and one is enormous. */
const SIZES = [0, 0, 0, 0, 1, 1, 2, 3];

/** Rock that nobody has dug away. */
const rock = (land: Land, ...areas: readonly Area[]) => {
  for (const area of areas) land.wall('caveTop', 'caveWall', area, 1);
};

/** One element after another, as the kinds of mines are numbered. */
const elements: readonly Mine[] = [
  {
    // Galleries side by side, as straight as if somebody had counted the steps.
    map: mapIds.goldMine,
    glow: '#ffd060',
    miner: '满洞金光。看久了，看什么都像钱。\n……你别动，你头上有钱。',
    deposits: [
      [2, 13],
      [19, 13],
      [2, 8],
      [19, 8],
      [6, 5],
      [15, 5],
      [6, 13],
      [10, 5],
    ],
    guards: [
      [5, 10],
      [16, 10],
    ],
    digs(land) {
      land.way('wasteland', 2, [11, 15], [11, 6]).way('wasteland', 1, [2, 10], [19, 10]);
      rock(land, [4, 6, 5, 3], [13, 6, 5, 3], [14, 11, 3, 2]);
      for (const [x, foot] of [
        [4, 4],
        [15, 4],
        [10, 4],
      ] as const)
        land.patch('sand', [x + 1, foot], 2.6, 1.4);
      land.put('cart', 8, 12).put('chest', 13, 9).put('crates', 17, 13).put('crates', 3, 6).put('barrel', 18, 6);
    },
    litter: ['crates', 'barrel', 'sacks'],
  },
  {
    // The mountain has an opening, and below it a tree has been growing for as long as there have been immortals.
    map: mapIds.woodMine,
    glow: '#7fe08a',
    miner: '石壁上长着新芽。敲一敲，是木头的声音。\n再敲一敲，它说轻点。',
    deposits: [
      [3, 12],
      [18, 12],
      [2, 7],
      [19, 7],
      [6, 4],
      [15, 4],
      [6, 13],
      [11, 4],
    ],
    guards: [
      [5, 9],
      [16, 9],
    ],
    digs(land) {
      land
        .way('wasteland', 2, [11, 15], [11, 12])
        .patch('meadow', [10, 8], 5.6, 3.4)
        .put('peachOld', 9, 9)
        .put('petals', 8, 10)
        .put('petals', 12, 9)
        .put('petals', 10, 11)
        .put('stoneTable', 13, 10)
        .put('log', 6, 7);
      rock(land, [1, 9, 2, 2], [19, 9, 2, 2], [1, 14, 4, 1], [17, 14, 4, 1]);
    },
    litter: ['stump', 'mushrooms', 'bush', 'bambooShoots'],
    shines: [
      [10.5, 6.4, 5],
      [10.5, 9, 4],
    ],
  },
  {
    // A lake without a sound, and on its island what everybody has come for.
    map: mapIds.waterMine,
    glow: '#6fc8ff',
    miner: '滴答，滴答。每一滴，都落在前一滴的回声里。',
    deposits: [
      [2, 13],
      [19, 13],
      [2, 4],
      [19, 4],
      [7, 4],
      [14, 4],
      [6, 13],
      [10, 7],
    ],
    guards: [
      [5, 12],
      [16, 12],
    ],
    digs(land) {
      land
        .patch('pond', [10, 8], 8, 4)
        .fill(null, [1, 12, 20, 1])
        .patch(null, [10, 7], 3.2, 1.7)
        .put('plankBridgeWide', 10, 11)
        .put('boat', 4, 9)
        .put('lotus', 15, 7)
        .put('lilyPads', 14, 9)
        .put('lotus', 5, 7)
        .put('stoneLantern', 12, 7)
        .keepFree([1, 5, 20, 8]);
    },
    litter: ['reeds', 'jar', 'rockFlat'],
    shines: [
      [5, 8, 3.4],
      [16, 8, 3.4],
    ],
  },
  {
    // A river of fire, and two bridges that are never the same planks for long.
    map: mapIds.fireMine,
    glow: '#ff7a3a',
    miner: '热浪扑面。挂在壁上的馒头，已经烤好了。来一个？',
    deposits: [
      [2, 13],
      [19, 13],
      [2, 4],
      [19, 4],
      [6, 4],
      [14, 4],
      [7, 13],
      [10, 4],
    ],
    guards: [
      [6, 6],
      [14, 7],
    ],
    digs(land) {
      land
        .fill('lava', [1, 7, 9, 3])
        .fill('lava', [8, 8, 13, 3])
        .put('plankBridgeWide', 5, 9)
        .put('plankBridgeWide', 14, 10)
        .way('wasteland', 2, [11, 15], [11, 12])
        .way('wasteland', 1, [6, 10], [6, 12], [14, 12], [14, 11])
        .put('cauldron', 16, 13)
        .put('smithy', 16, 7);
    },
    litter: ['campfire', 'rock', 'rockFlat'],
    shines: [
      [3, 8.5, 4],
      [8.5, 8.5, 4],
      [12, 9.5, 4],
      [18, 9.5, 4],
    ],
  },
  {
    // Earth of five colours, laid out as on the emperor's altar: black is north, red is south, and yellow in the middle.
    map: mapIds.earthMine,
    glow: '#e0a060',
    miner: '土是五色的。踩上去暖暖的，像踩在牛背上。',
    deposits: [
      [2, 13],
      [19, 13],
      [2, 4],
      [19, 4],
      [4, 9],
      [17, 9],
      [7, 13],
      [10, 8],
    ],
    guards: [
      [7, 9],
      [14, 9],
    ],
    digs(land) {
      land
        .fill('ash', [7, 3, 8, 3])
        .fill('gravel', [2, 6, 5, 5])
        .fill('sand', [8, 6, 6, 5])
        .fill('meadow', [15, 6, 5, 5])
        .fill('dirt', [7, 11, 8, 3])
        .way('wasteland', 2, [11, 15], [11, 14])
        .put('tripod', 8, 7)
        .put('tripod', 12, 7)
        .put('stoneLantern', 8, 10)
        .put('stoneLantern', 13, 10);
    },
    litter: ['sacks', 'rock', 'stump'],
  },
];

function mine({ map, glow, miner, deposits, guards, digs, litter, shines = [] }: Mine, element: number): MapPlan {
  const land = room('cave', null, 22, 16);
  digs(land);
  for (const [x, foot] of deposits) land.keepFree([x - 1, foot - 1, 3, 3]);
  land.keepFree([5, 12, 12, 3]);
  land
    .put('lanternPost', 9, 14)
    .put('lanternPost', 12, 14)
    .thicket(litter, [1, 3, 20, 12], 0.16, map)
    .grow(['boulder', 'rockFlat', 'rock'], [1, 3, 20, 12], 0.2, map + 1);
  const shine = { tone: glow, flat: 0.9 };
  land.lit(
    skies.cave,
    ...deposits.map(([x, foot], index) => ({
      ...shine,
      x: x + 0.3,
      y: foot + 0.4,
      reach: 2.4 + SIZES[index]! * 0.7,
    })),
    ...shines.map(([x, y, reach]) => ({ ...shine, x, y, reach })),
    // Daylight falls in at the way out.
    { x: 11, y: 14, reach: 4, tone: '#ffb562', power: 0.7 },
  );
  const place = places.find(({ id }) => id === map)!;
  const guard = soldier('守矿力士');
  return {
    name: place.name,
    land,
    music: 'tense',
    battlefield: element === 3 ? 'Lava1' : 'Mine',
    encounters: roaming(map),
    events: [
      ...deposits.map((at, index) => {
        const kind = FIRST_PUBLIC_MINE + SIZES[index]! * elements.length + element;
        return { ...publicMine(at, kind), id: index + 1 };
      }),
      ...ways(threshold(land), placeIds.penglai, [11, 12], 2),
      onArrival(script('$gameMap.getAllEventName()')),
      person(folk('farmhand', '矿工'), [8, 14], { faces: 6 }, miner),
      marauder(guard, guards[0], map, { cry: '此矿有主！……主人是谁？我去问问，你先别走！' }),
      marauder(guard, guards[1], map, { cry: '吾守此洞三千年！……三千零一年？' }),
    ],
  };
}

export const mines = elements.map((plan, index) => [plan.map, mine(plan, index)] as const);
