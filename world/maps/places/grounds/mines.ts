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
export const mineEntrance: Spot = [11, 14];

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
  [1, 3],
  [18, 3],
  [4, 10],
] as const;

/** Where the ore lies, and how much of it: four mines are of medium size, one is enormous. */
const deposits: readonly (readonly [x: number, foot: number, size: number])[] = [
  [2, 13, 0],
  [18, 13, 0],
  [2, 8, 0],
  [18, 8, 0],
  [6, 5, 1],
  [15, 5, 1],
  [7, 13, 2],
  [10, 5, 3],
];

/** Rock that nobody has dug away, between one gallery and the next. */
const PILLARS = [
  [4, 7, 5, 2],
  [13, 7, 4, 2],
  [14, 10, 3, 2],
] as const;

function mine({ map, pool, things, glow, miner }: Mine, element: number): MapPlan {
  const land = room('cave', null, 22, 16);
  land
    .way('wasteland', 2, [11, 15], [11, 6])
    .way('wasteland', 1, [3, 14], [19, 14])
    .way('wasteland', 1, [2, 9], [19, 9]);
  for (const pillar of PILLARS) land.pave('caveWall', pillar);
  const pools = pool === 'lava' || pool === 'pond' ? POOLS : [];
  for (const [x, y] of pools) land.fill(pool, [x, y, 3, 2]);
  if (!pools.length) for (const [x, foot] of deposits) land.patch(pool, [x + 0.5, foot - 0.5], 2.4, 1.6);
  land
    .put('lanternPost', 9, 8)
    .put('lanternPost', 12, 8)
    .put('lanternPost', 9, 12)
    .put('lanternPost', 12, 13)
    .put('cart', 13, 13)
    .put('crates', 8, 10)
    .put('boulder', 4, 6)
    .put('boulder', 12, 5)
    .put('barrel', 17, 10)
    .put('sacks', 17, 11)
    .put('ropeCoil', 16, 13)
    .thicket(things, [1, 3, 20, 12], 0.16, map)
    .grow(['boulder', 'rockFlat', 'rock'], [1, 3, 20, 12], 0.2, map + 1);
  const shine = { tone: glow, flat: 0.9 };
  land.lit(
    skies.cave,
    ...deposits.map(([x, foot, size]) => ({ ...shine, x: x + 0.3, y: foot + 0.4, reach: 2.4 + size * 0.7 })),
    ...pools.map(([x, y]) => ({ ...shine, x: x + 1.5, y: y + 1, reach: 3.4 })),
    // Daylight falls in at the way out.
    { x: 11, y: 14, reach: 4, tone: '#ffb562', power: 0.7 },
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
      person(folk('farmhand', '矿工'), [9, 14], { faces: 6 }, miner),
      marauder(guard, [5, 9], map, { cry: '此矿有主！……主人是谁？我去问问，你先别走！' }),
      marauder(guard, [16, 9], map, { cry: '吾守此洞三千年！……三千零一年？' }),
    ],
  };
}

export const mines = elements.map((plan, index) => [plan.map, mine(plan, index)] as const);
