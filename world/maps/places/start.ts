/** Where every journey begins for a moment: it fetches the player's record and sends him where he was, or to 涿县. */
import { placeIds } from '../../tables/places';
import {
  equals,
  fadeIn,
  fadeOut,
  goesTo,
  goesToKept,
  safeRoads,
  script,
  story,
  turnOn,
  when,
  word,
} from '../events/commands';
import { afterSwitch, guest, hero, hidden, page } from '../events/events';
import { begins, goesOnWithOldStory } from '../events/mainStory';
import { inTactics, WARS } from '../events/modes';
import { scene } from '../events/moments';
import { bringsNews } from '../events/news';
import { carriesFirewood } from '../events/warsStory';
import { Land } from '../land/Land';
import type { MapPlan } from '../MapPlan';

/** Tells that the player has been sent on. */
const SENT_ON = 1;
const KEPT = { map: 18, x: 19, y: 20 };

const TOWN = goesTo(placeIds.zhuoxian, [27, 11], 8);
/** Nobody can leave this place by himself: whoever has been kept in it is sent to the town. */
const comesBack = when(equals(KEPT.map, placeIds.start), [TOWN], [goesToKept(KEPT.map, KEPT.x, KEPT.y)]);

/** Whose last page was lost in the middle of a war goes on from there. */
const takesUpWar = script('Command.takeUpWar()');

const comesToTown = story(
  takesUpWar,
  when(
    inTactics,
    carriesFirewood,
    scene('scarves', '中平元年，天下大旱。\n黄巾百万，一时俱起。', '你负剑下山，行至幽州涿县。\n城门之下，人声鼎沸……'),
  ),
  begins(),
  TOWN,
  // Whoever leaves right after the beginning comes back to the town.
  word('uploadGameData'),
);

export const start: MapPlan = {
  name: '',
  land: new Land('rooms', 20, 12).wall('roomTop', 'roomWall', [0, 0, 20, 11], 0),
  events: [
    hidden(
      [1, 1],
      page({
        starts: 'auto',
        does: story(
          fadeOut,
          word('updatePlayerInfo'),
          // Those who lie in wait fight in lines, which the tactics mode has no use for.
          when(inTactics, [safeRoads, turnOn(WARS)]),
          when(equals(KEPT.map, 0), comesToTown, story(goesOnWithOldStory, comesBack)),
          fadeIn,
          bringsNews,
          turnOn(SENT_ON),
          takesUpWar,
        ),
      }),
      page({ when: afterSwitch(SENT_ON) }),
    ),
    // He speaks while the player still waits here.
    guest(hero('曹操'), [3, 11]),
  ],
};
