/**
 * The entry map. Every visit begins here for a moment: it fetches the
 * player's record and sends him to the place where he was, or to 涿县.
 */
import { Code } from '../../../src/state/commandCodes';
import { fadeTypes } from '../../../src/state/ids';
import { variableIds } from '../../../src/state/variableIds';
import { placeIds } from '../../tables/places';
import {
  command,
  equals,
  goesTo,
  goesToKept,
  holds,
  loadsTiles,
  type Story,
  safeRoads,
  script,
  story,
  sunRises,
  turnOff,
  turnOn,
  when,
  word,
} from '../events/commands';
import { afterSwitch, guest, hero, page, unnamed, type When } from '../events/events';
import { begins, goesOnWithOldStory } from '../events/mainStory';
import { inTactics, onlyInWars } from '../events/modes';
import { loadsMoment, scene } from '../events/moments';
import { bringsNews } from '../events/news';
import { switches } from '../events/variables';
import { carriesFirewood } from '../events/warsStory';
import { Land } from '../land/Land';
import type { MapPlan } from '../MapPlan';

/** Blackens the land. The pictures over it stay bright, and on a slow machine they come a moment after the light. */
const hidesLand = command(Code.TINT, [-255, -255, -255, 0], 0, false);

const TOWN = goesTo(placeIds.zhuoxian, [27, 11], 8);
/**
 * Darkens the screen within one step. That keeps the clouds closed, which cover this map until the next one is there.
 * Nobody would see a longer fade, but everybody would wait for it.
 */
const turnsDark = script('ObjectManager.$gameScreen.startFadeOut(1)');
const turnsLight = script('ObjectManager.$gameScreen.startFadeIn(1)');

/** Sends the player to his last place. If that is this map, he goes to the town, since there is no way out of here. */
const comesBack = when(
  equals(variableIds.lastMap, placeIds.start),
  [TOWN],
  [goesToKept(variableIds.lastMap, variableIds.lastX, variableIds.lastY, fadeTypes.none)],
);

/** Goes on with a war that a closed page has broken off, or with the story after it when the war was decided. */
const takesUpWar = script('Command.takeUpWar()');

const goesOn = story(turnsLight, bringsNews, turnOn(switches.sentOn), takesUpWar);

/** Whether nobody has signed in on this browser before. */
const isNew = holds('GameDataManager.$isNewPlayer');

/**
 * The page for new players, one for each beginning of the story. It is a page of its own because
 * the game fetches all pictures of a page, and players who return need none of these.
 */
const newcomer = (when: When, beginning: Story) =>
  page({
    when: { ...afterSwitch(switches.isNew), ...when },
    starts: 'auto',
    does: story(
      loadsTiles('town'),
      // The beginning can hold a war. Whoever has decided it and then closed the page goes on after it, and not here.
      takesUpWar,
      beginning,
      begins(),
      TOWN,
      turnOff(switches.isNew),
      // Saves the player's place, so that he comes back to the town even if he leaves right now.
      word('uploadGameData'),
      goesOn,
    ),
  });

export const start: MapPlan = {
  name: '',
  land: new Land('unseen', 20, 12),
  events: [
    unnamed(
      [1, 1],
      page({
        starts: 'auto',
        does: story(
          turnsDark,
          // A new player sees the prologue first. Most places have most of the town's tiles.
          when(isNew, when(inTactics, loadsMoment('firewood'), loadsMoment('scarves')), loadsTiles('town')),
          word('updatePlayerInfo'),
          // Chance fights are formation battles, which the tactics mode doesn't have.
          when(inTactics, [safeRoads, turnOn(switches.wars)]),
          when(equals(variableIds.lastMap, 0), [turnOn(switches.isNew)], story(goesOnWithOldStory, comesBack, goesOn)),
        ),
      }),
      newcomer(
        {},
        story(
          hidesLand,
          scene(
            'scarves',
            '中平元年，天下大旱。\n黄巾百万，一时俱起。',
            '师父唤你明月。你负剑下山，行至涿县。\n城门之下，人声鼎沸……',
          ),
          sunRises,
        ),
      ),
      newcomer(onlyInWars, carriesFirewood),
      page({ when: afterSwitch(switches.sentOn) }),
    ),
    // 曹操 speaks in the tactics mode while the player is still on this map.
    guest(hero('曹操'), [3, 11]),
  ],
};
