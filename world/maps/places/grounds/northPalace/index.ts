/** 北宫: the emperors' palace, in the great fire and after it. */
import { placeIds } from '../../../../tables/places';
import { bossClerk, worldBoss } from '../../../events/bosses';
import { says, tells } from '../../../events/commands';
import { appears, event, folk, gone, hero, thing, ways } from '../../../events/events';
import type { Spot } from '../../../land/Land';
import { threshold } from '../../../land/rooms';
import { entrances } from '../../../land/sides';
import type { MapPlan } from '../../../MapPlan';
import { land } from './ground';
import { fireIsOut, happenings } from './story';

const harpist = folk('musician', '拾琴人');

/** The player's place after coming in. */
export const palaceEntrance: Spot = [12, 15];

export const northPalace: MapPlan = {
  name: '北宫',
  land,
  music: 'sorrow',
  battlefield: 'Palace',
  events: [
    ...ways(threshold(land), placeIds.luoyang, entrances.north.at, entrances.north.faces),
    ...worldBoss(
      placeIds.northPalace,
      hero('董卓'),
      [12, 6],
      '这宫是我烧的。火灭了，我却走不出去。\n……来了多少人？都上来，让老夫暖和暖和！',
      fireIsOut,
    ),
    bossClerk(folk('official', '录功吏'), [7, 14], '烧剩的竹简，正好记功。\n战魂一倒，来我这儿领封赏。', fireIsOut),
    event(
      harpist.name,
      [20, 13],
      gone(),
      appears(
        harpist,
        { faces: 4 },
        says(harpist, '这截梁木烧焦了一头，敲一敲，声音极好。\n我做成了琴。他听见琴声，会停一停。'),
        fireIsOut,
      ),
    ),
    ...[12, 13].map((x) => thing([x, 4], tells('御座是烫的。谁坐谁知道。'))),
    ...happenings,
  ],
};
