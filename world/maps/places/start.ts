/** Where every journey begins for a moment: it fetches the player's record and sends him where he was, or to 涿县. */
import { fadeTypes } from '../../../src/state/ids';
import { placeIds } from '../../tables/places';
import {
  equals,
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
import { inTactics, onlyInWars } from '../events/modes';
import { scene } from '../events/moments';
import { bringsNews } from '../events/news';
import { switches } from '../events/variables';
import { carriesFirewood } from '../events/warsStory';
import { Land } from '../land/Land';
import type { MapPlan } from '../MapPlan';

/** The game's own variables for where the player was when he left. */
const KEPT = { map: 18, x: 19, y: 20 };

const TOWN = goesTo(placeIds.zhuoxian, [27, 11], 8);
/**
 * Clouds hide this place, and open on the one to which it leads. It is dark, which keeps them closed; a fade would only
 * make the player wait.
 */
const turnsDark = script('ObjectManager.$gameScreen.startFadeOut(1)');
const turnsLight = script('ObjectManager.$gameScreen.startFadeIn(1)');

/** Nobody can leave this place by himself: whoever has been kept in it is sent to the town. */
const comesBack = when(
  equals(KEPT.map, placeIds.start),
  [TOWN],
  [goesToKept(KEPT.map, KEPT.x, KEPT.y, fadeTypes.none)],
);

/** Whose last page was lost in the middle of a war goes on from there. */
const takesUpWar = script('Command.takeUpWar()');

const goesOn = story(turnsLight, bringsNews, turnOn(switches.sentOn), takesUpWar);

/** What begins a story has a page of its own: a page fetches all its pictures, and whoever returns needs none of them. */
const newcomer = (when: When, beginning: Story) =>
  page({
    when: { ...afterSwitch(switches.isNew), ...when },
    starts: 'auto',
    does: story(
      takesUpWar,
      beginning,
      begins(),
      TOWN,
      turnOff(switches.isNew),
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
          turnsDark,
          word('updatePlayerInfo'),
          // Those who lie in wait fight in lines, which the tactics mode has no use for.
          when(inTactics, [safeRoads, turnOn(switches.wars)]),
          when(equals(KEPT.map, 0), [turnOn(switches.isNew)], story(goesOnWithOldStory, comesBack, goesOn)),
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
      page({ when: afterSwitch(switches.sentOn) }),
    ),
    // He speaks while the player still waits here.
    guest(hero('曹操'), [3, 11]),
  ],
};
