/** Where every journey begins for a moment: it fetches the player's record and sends him where he was, or to 涿县. */
import { placeIds } from '../../tables/places';
import {
  equals,
  fadeIn,
  fadeOut,
  goesTo,
  goesToKept,
  type Story,
  safeRoads,
  script,
  story,
  turnOff,
  turnOn,
  when,
  word,
} from '../events/commands';
import { afterSwitch, guest, hero, hidden, page, type When } from '../events/events';
import { begins, goesOnWithOldStory } from '../events/mainStory';
import { inTactics, onlyInWars, WARS } from '../events/modes';
import { scene } from '../events/moments';
import { bringsNews } from '../events/news';
import { carriesFirewood } from '../events/warsStory';
import { Land } from '../land/Land';
import type { MapPlan } from '../MapPlan';

/** Game switches: the player has been sent on, or hears first how it all began. */
const [SENT_ON, IS_NEW] = [1, 2];
const KEPT = { map: 18, x: 19, y: 20 };

const TOWN = goesTo(placeIds.zhuoxian, [27, 11], 8);
/** Nobody can leave this place by himself: whoever has been kept in it is sent to the town. */
const comesBack = when(equals(KEPT.map, placeIds.start), [TOWN], [goesToKept(KEPT.map, KEPT.x, KEPT.y)]);

/** Whose last page was lost in the middle of a war goes on from there. */
const takesUpWar = script('Command.takeUpWar()');

const goesOn = story(fadeIn, bringsNews, turnOn(SENT_ON), takesUpWar);

/** What begins a story has a page of its own: a page fetches all its pictures, and whoever returns needs none of them. */
const newcomer = (when: When, beginning: Story) =>
  page({
    when: { ...afterSwitch(IS_NEW), ...when },
    starts: 'auto',
    does: story(
      takesUpWar,
      beginning,
      begins(),
      TOWN,
      turnOff(IS_NEW),
      // Whoever leaves right after the beginning comes back to the town.
      word('uploadGameData'),
      goesOn,
    ),
  });

export const start: MapPlan = {
  name: '',
  // Nobody sees it: it has the pictures of the town, where he will need them.
  land: new Land('town', 20, 12),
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
          when(equals(KEPT.map, 0), [turnOn(IS_NEW)], story(goesOnWithOldStory, comesBack, goesOn)),
        ),
      }),
      newcomer(
        {},
        scene(
          'scarves',
          '中平元年，天下大旱。\n黄巾百万，一时俱起。',
          '你负剑下山，行至幽州涿县。\n城门之下，人声鼎沸……',
        ),
      ),
      newcomer(onlyInWars, carriesFirewood),
      page({ when: afterSwitch(SENT_ON) }),
    ),
    // He speaks while the player still waits here.
    guest(hero('曹操'), [3, 11]),
  ],
};
