/** The five mines of 蓬莱, which players take from each other. */
import { mapIds } from '../../../../src/state/ids';
import type { ThingName } from '../../../art/places/tiles/things';
import type { TerrainName } from '../../../art/places/tiles/tileCatalogue';
import { FIRST_PUBLIC_MINE } from '../../../offers/lands/farms';
import { placeIds, places } from '../../../tables/places';
import { script } from '../../events/commands';
import { folk, person, soldier, ways } from '../../events/events';
import { marauder, roaming } from '../../events/fights';
import { publicMine } from '../../events/holdings';
import { onArrival } from '../../events/services';
import { skies } from '../../land/daylight';
import type { Spot } from '../../land/Land';
import { room, threshold } from '../../land/rooms';
import type { MapPlan } from '../../MapPlan';

/** Where one stands behind the way in. */
export const mineEntrance: Spot = [13, 18];

interface Mine {
  map: number;
  /** What lies around the ore. */
  pool: TerrainName;
  things: readonly ThingName[];
  /** What its ore shines with. */
  glow: string;
  miner: string;
}

/** One element after another, as the kinds of mines are numbered. */
const elements: readonly Mine[] = [
  {
    map: mapIds.goldMine,
    pool: 'sand',
    things: ['crates', 'rock', 'barrel'],
    glow: '#ffd060',
    miner: '满洞金光。看久了，看什么都像钱。\n……你别动，你头上有钱。',
  },
  {
    map: mapIds.woodMine,
    pool: 'meadow',
    things: ['stump', 'mushrooms', 'bush'],
    glow: '#7fe08a',
    miner: '石壁上长着新芽。敲一敲，是木头的声音。\n再敲一敲，它说轻点。',
  },
  {
    map: mapIds.waterMine,
    pool: 'pond',
    things: ['reeds', 'jar', 'rockFlat'],
    glow: '#6fc8ff',
    miner: '滴答，滴答。每一滴，都落在前一滴的回声里。',
  },
  {
    map: mapIds.fireMine,
    pool: 'lava',
    things: ['campfire', 'rock', 'rockFlat'],
    glow: '#ff7a3a',
    miner: '热浪扑面。挂在壁上的馒头，已经烤好了。来一个？',
  },
  {
    map: mapIds.earthMine,
    pool: 'dirt',
    things: ['sacks', 'rock', 'stump'],
    glow: '#e0a060',
    miner: '土是五色的。踩上去暖暖的，像踩在牛背上。',
  },
];

/** Water or fire in the ground. */
const POOLS = [
  [7, 14],
  [17, 13],
  [3, 5],
  [20, 5],
] as const;

/** Where the ore lies, and how much of it: four mines are of medium size, one is enormous. */
const deposits: readonly (readonly [x: number, foot: number, size: number])[] = [
  [4, 16, 0],
  [20, 16, 0],
  [3, 11, 0],
  [21, 11, 0],
  [7, 8, 1],
  [17, 8, 1],
  [9, 13, 2],
  [12, 5, 3],
];

function mine({ map, pool, things, glow, miner }: Mine, element: number): MapPlan {
  const land = room('cave', null, 26, 20);
  land
    .way('wasteland', 2, [13, 19], [13, 7])
    .way('wasteland', 1, [5, 17], [21, 17])
    .way('wasteland', 1, [4, 12], [22, 12]);
  const pools = pool === 'lava' || pool === 'pond' ? POOLS : [];
  for (const [x, y] of pools) land.fill(pool, [x, y, 3, 2]);
  if (!pools.length) for (const [x, foot] of deposits) land.patch(pool, [x + 0.5, foot - 0.5], 2.4, 1.6);
  land
    .put('cart', 10, 17)
    .put('cart', 15, 10)
    .put('ropeCoil', 15, 17)
    .thicket(things, [1, 3, 24, 16], 0.08, map)
    .grow(['rockFlat', 'rock'], [1, 3, 24, 16], 0.08, map + 1);
  const shine = { tone: glow, flat: 0.9 };
  land.lit(
    skies.cave,
    ...deposits.map(([x, foot, size]) => ({ ...shine, x: x + 0.3, y: foot + 0.4, reach: 2.4 + size * 0.7 })),
    ...pools.map(([x, y]) => ({ ...shine, x: x + 1.5, y: y + 1, reach: 3.4 })),
    // Daylight falls in at the way out.
    { x: 13, y: 18, reach: 4, tone: '#ffb562', power: 0.7 },
  );
  const place = places.find(({ id }) => id === map)!;
  const guard = soldier('守矿力士');
  return {
    name: place.name,
    land,
    music: 'tense',
    battlefield: element === 3 ? 'Lava1' : 'DirtField',
    encounters: roaming(map),
    events: [
      ...deposits.map(([x, foot, size], index) => {
        const kind = FIRST_PUBLIC_MINE + size * elements.length + element;
        return { ...publicMine([x, foot], kind), id: index + 1 };
      }),
      ...ways(threshold(land), placeIds.penglai, [11, 12], 2),
      onArrival(script('$gameMap.getAllEventName()')),
      person(folk('farmhand', '矿工'), [11, 15], { faces: 6 }, miner),
      marauder(guard, [6, 12], map, { cry: '此矿有主！……主人是谁？我去问问，你先别走！' }),
      marauder(guard, [18, 12], map, { cry: '吾守此洞三千年！……三千零一年？' }),
    ],
  };
}

export const mines = elements.map((plan, index) => [plan.map, mine(plan, index)] as const);
