/** The five mines of 蓬莱, which players take from each other. */
import { mapIds } from '../../../../src/state/ids';
import { type AirName, skies } from '../../../art/places/daylight';
import type { ThingName } from '../../../art/places/tiles/things';
import { FIRST_PUBLIC_MINE } from '../../../offers/lands/farms';
import { placeIds, places } from '../../../tables/places';
import { script } from '../../events/commands';
import { folk, person, soldier, ways } from '../../events/events';
import { marauder, roaming } from '../../events/fights';
import { publicMine } from '../../events/holdings';
import { onArrival } from '../../events/services';
import type { Land, Spot } from '../../land/Land';
import { room, threshold } from '../../land/rooms';
import type { MapPlan } from '../../MapPlan';

/** The player's place after coming in. */
export const mineEntrance: Spot = [11, 14];

interface Mine {
  map: number;
  /** The player's place on the island after leaving: beside the child who guards the mine. */
  outside: Spot;
  /** Colour of the ore's light. */
  glow: string;
  miner: string;
  /** Places of the ore, in the order of `SIZES`. */
  deposits: readonly Spot[];
  guards: readonly [Spot, Spot];
  digs(land: Land): void;
  /** Things that are scattered over the ground. */
  litter: readonly ThingName[];
  /** Further lights, such as lava, water, or an opening in the rock. */
  shines?: readonly (readonly [x: number, y: number, reach: number])[];
  air?: AirName;
}

/** Size of each deposit, from small (0) to enormous (3). */
const SIZES = [0, 0, 0, 0, 1, 1, 2, 3];

/** Mines of the five elements, in the order in which `farmPlans` numbers them. */
const elements: readonly Mine[] = [
  {
    // Metal: a rich gallery with a track for carts.
    map: mapIds.goldMine,
    outside: [6, 7],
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
      land
        .patch('sand', [11, 5], 3.6, 2)
        .put('goldRocks', 4, 8)
        .put('goldStones', 7, 8)
        .put('ironRocks', 13, 8)
        .put('goldCrystals', 16, 8)
        .put('goldCrystals', 17, 7)
        .put('goldRocks', 14, 14)
        .put('ironStones', 17, 14)
        .put('goldStones', 3, 5)
        // Fallen rock lies along the foot of the wall.
        .put('ironRocks', 4, 3)
        .put('rockFlat', 7, 3)
        .put('ironStones', 14, 3)
        .put('goldStones', 16, 3)
        .put('rock', 19, 3)
        .row('rails', 2, 10, 18)
        .put('turntable', 11, 10);
      for (const y of [6, 7, 8, 9, 11, 12, 13, 14]) land.put('railsDown', 11, y);
      for (const x of [1, 8, 11, 18]) land.put('goldSeam', x, 2);
      for (const foot of [8, 13]) land.put('timbers', 10, foot);
      land
        .put('goldCart', 8, 10)
        .put('goldCart', 14, 10)
        .put('goldCrystals', 9, 7)
        .put('goldCrystals', 13, 12)
        .put('crates', 13, 5)
        .put('crates', 8, 12)
        .put('sacks', 3, 12);
    },
    litter: ['crates', 'barrel', 'sacks', 'rock', 'rockFlat'],
    shines: [
      [2.5, 2, 2.6],
      [11, 2, 4],
      [19.5, 2, 2.6],
      [6, 7.6, 3],
      [16, 7.6, 3],
      [16, 13.4, 3],
    ],
  },
  {
    // Wood: a cave with an opening above, and an ancient tree in its light.
    map: mapIds.woodMine,
    outside: [8, 11],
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
        .put('log', 6, 7)
        .put('log', 14, 6)
        .put('woodSeam', 5, 2)
        .put('woodSeam', 14, 2)
        .put('woodRocks', 1, 4)
        .put('woodRocks', 18, 4)
        .put('woodStones', 1, 10)
        .put('woodStones', 19, 10)
        .put('woodStones', 1, 14)
        .put('woodStones', 19, 14)
        .put('leafTree', 4, 4)
        .put('leafTreeTall', 17, 4)
        .put('leafTree', 3, 10)
        .put('leafTreeTall', 18, 10)
        .put('leafTreeTall', 3, 14)
        .put('leafTree', 18, 14);
    },
    litter: ['stump', 'mushrooms', 'bush', 'bambooShoots'],
    air: 'petals',
    shines: [
      [10.5, 6.4, 5],
      [10.5, 9, 4],
    ],
  },
  {
    // Water: a silent lake, with the richest ore on its island.
    map: mapIds.waterMine,
    outside: [14, 12],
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
        .breach([10, 1, 2, 2])
        .fill('waterfall', [10, 1, 2, 2])
        .fill('pond', [9, 3, 4, 2])
        .put('spray', 10, 3)
        .put('waterSeam', 2, 2)
        .put('waterSeam', 6, 2)
        .put('waterSeam', 13, 2)
        .put('waterSeam', 17, 2)
        .put('waterRocks', 14, 11)
        .put('waterStones', 6, 11)
        .put('waterStones', 4, 4)
        .put('waterStones', 16, 4)
        .put('plankBridgeWide', 10, 11)
        .put('boat', 4, 9)
        .put('lotus', 15, 7)
        .put('lilyPads', 16, 8)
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
    // Fire: a river of lava with two wooden bridges.
    map: mapIds.fireMine,
    outside: [17, 7],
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
        .fill('lava', [0, 7, 9, 3])
        .fill('lava', [9, 7, 3, 4])
        .fill('lava', [12, 8, 10, 3])
        .put('plankBridgeWide', 5, 9)
        .put('plankBridgeWide', 14, 10)
        .put('fireSeam', 3, 2)
        .put('fireSeam', 8, 2)
        .put('fireSeam', 15, 2)
        .put('fireRocks', 9, 7)
        .put('fireRocks', 17, 7)
        .put('fireStones', 2, 7)
        .put('fireStones', 4, 12)
        .put('fireRocks', 15, 14);
    },
    litter: ['rock', 'rockFlat'],
    air: 'embers',
    shines: [
      [4.5, 2, 2.4],
      [9.5, 2, 2.4],
      [16.5, 2, 2.4],
      [3, 8.5, 4.6],
      [8.5, 8.5, 5],
      [12, 9.5, 5],
      [18, 9.5, 4.6],
    ],
  },
  {
    // Earth: ground in the five colours of the emperor's altar, in layers. The yellow one lies deepest.
    map: mapIds.earthMine,
    outside: [17, 11],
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
        .patch('pit', [10.5, 8], 8.4, 4)
        .pave('pit', [8, 6, 6, 4])
        .pave('pit', [7, 7, 8, 2])
        .put('earthSeam', 4, 2)
        .put('earthSeam', 10, 2)
        .put('earthSeam', 15, 2)
        .put('earthStones', 4, 14)
        .put('earthRocks', 14, 14)
        .put('earthStones', 17, 14)
        .put('earthStones', 1, 7)
        .put('earthStones', 19, 7)
        .put('earthHeaps', 5, 7)
        .put('earthHeaps', 15, 6)
        .put('earthHeaps', 12, 11)
        .put('earthHeaps', 10, 3)
        .put('stoneLantern', 8, 9)
        .put('stoneLantern', 13, 9)
        .put('oreCart', 7, 11);
    },
    shines: [
      [6, 8.6, 3.8],
      [15, 8.6, 3.8],
    ],
    litter: ['sacks', 'rock', 'stump'],
  },
];

function mine(
  { map, outside, glow, miner, deposits, guards, digs, litter, shines = [], air }: Mine,
  element: number,
): MapPlan {
  const land = room('cave', null, 22, 16);
  if (air) land.carries(air);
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
    // Daylight from the way out.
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
      ...ways(threshold(land), placeIds.penglai, outside, 2),
      onArrival(script('$gameMap.getAllEventName()')),
      person(folk('farmhand', '矿工'), [8, 14], { faces: 6 }, miner),
      marauder(guard, guards[0], map, { cry: '此矿有主！……主人是谁？我去问问，你先别走！' }),
      marauder(guard, guards[1], map, { cry: '吾守此洞三千年！……三千零一年？' }),
    ],
  };
}

export const mines = elements.map((plan, index) => [plan.map, mine(plan, index)] as const);
