/** 北宫旧址: what the great fire has left of the emperors' palace, and the one who lit it. */
import { placeIds } from '../../../tables/places';
import { bossClerk, worldBoss } from '../../events/bosses';
import { tells } from '../../events/commands';
import { folk, hero, person, thing, ways } from '../../events/events';
import type { Spot } from '../../land/Land';
import { room, threshold } from '../../land/rooms';
import { entrances } from '../../land/sides';
import type { MapPlan } from '../../MapPlan';

const land = room('hall', null, 26, 18);

/** Where one stands after coming in. */
export const palaceEntrance: Spot = [12, 15];

// The roof has gone, and with it a piece of each wall. What fell down lies where it fell.
land
  .breach([3, 0, 4, 3])
  .breach([19, 0, 4, 3])
  .breach([0, 9, 1, 3])
  .breach([25, 7, 1, 3])
  .fill('ash', [3, 0, 4, 4])
  .fill('ash', [19, 0, 4, 4])
  .fill('ash', [0, 9, 3, 3])
  .fill('ash', [23, 7, 3, 3])
  .patch('ash', [4, 5], 3.4, 2.4)
  .patch('ash', [21, 5], 3.4, 3)
  .patch('ash', [4, 11], 4, 2.4)
  .patch('ash', [20, 13], 4.4, 2)
  .put('boulder', 3, 2)
  .put('boulder', 5, 2)
  .put('boulder', 19, 2)
  .put('boulder', 21, 2)
  .put('bareTree', 2, 6)
  .put('bareTree', 22, 6)
  .put('bareTree', 3, 12)
  .put('bareTree', 21, 14)
  .put('log', 5, 10)
  .put('log', 18, 12)
  .put('stump', 19, 5)
  .put('stump', 6, 6);
for (const row of [0, 1, 2]) land.put('rock', 0, 9 + row).put('rock', 25, 7 + row);

// The way to the throne.
land
  .fill('carpet', [12, 4, 2, 4])
  .fill('carpet', [12, 10, 2, 3])
  .put('throne', 12, 4)
  .put('brazier', 10, 5)
  .put('brazier', 15, 5)
  .put('pillar', 8, 7)
  .put('pillar', 17, 7)
  .put('pillar', 8, 12)
  // Of the guards only their armour is left.
  .put('armourStand', 10, 9)
  .put('armourStand', 15, 9)
  .put('armourStand', 10, 12)
  .put('armourStand', 15, 12)
  .put('stoneLionLeft', 10, 15)
  .put('stoneLion', 15, 15)
  .put('desk', 6, 13)
  .grow(['flowersRed', 'fallenLeaves'], [1, 3, 24, 13], 0.12);

export const northPalace: MapPlan = {
  name: '北宫旧址',
  land,
  music: 'sorrow',
  battlefield: 'Wasteland',
  events: [
    ...ways(threshold(land), placeIds.luoyang, entrances.north.at, entrances.north.faces),
    ...worldBoss(
      placeIds.northPalace,
      hero('董卓'),
      [12, 6],
      '这宫是我烧的。火灭了，我却走不出去。\n……来了多少人？都上来，让老夫暖和暖和！',
    ),
    bossClerk(folk('official', '录功吏'), [7, 14], '烧剩的竹简，正好记功。\n战魂一倒，来我这儿领封赏。'),
    person(
      folk('musician', '拾琴人'),
      [17, 13],
      { faces: 4 },
      '这截梁木烧焦了一头，敲一敲，声音极好。\n我做成了琴。他听见琴声，会停一停。',
    ),
    ...[12, 13].map((x) => thing([x, 4], tells('火灭了不知多少年，御座还是烫的。'))),
  ],
};
