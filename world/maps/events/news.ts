/**
 * How the features of the story come to a player. A step that ends turns on a switch, by which every map tells him what is
 * new. The server says how much of it he gets today; of the next one he hears a rumour, and each map asks for it again.
 */

import { missions } from '../../offers/stories/missions';
import { type Feature, features, type Opening, type TownScreen, townScreens } from '../../offers/stories/openings';
import { mainSteps } from '../../offers/stories/tasks';
import { chineseNumber } from '../../tables/build';
import {
  atLeast,
  type Condition,
  calls,
  equals,
  holds,
  isOn,
  kept,
  mission,
  type Story,
  script,
  set,
  story,
  tells,
  turnOff,
  turnOn,
  vanishes,
  when,
  word,
} from './commands';
import { afterSwitch, type EventPlan, hidden, page } from './events';
import { PROGRESS, stepName } from './missionSteps';
import { IN_TACTICS } from './modes';
import { switches, variables } from './variables';

export const NEWS = switches.news;
export const switchOf = (screen: TownScreen) => switches.townScreens + townScreens.indexOf(screen);

/** Game variables with the numbers of features: the one at hand, and the one of which there was a rumour last. */
const { nextNews: NEXT, rumour: RUMOUR } = variables;

const ON_MAPS = `!${IN_TACTICS}`;

/** Two of them are asked for by other names. */
const ASKED_AS: Readonly<Record<string, string>> = { GuanZhi: 'getGuanzhiVisible', TeHuiLiBao: 'getTeHuiLiBao' };
const isLocked = (guide: string) => `!PlotGuide.${ASKED_AS[guide] ?? `get${guide}Visible`}()`;

export const unlocks = (guides: readonly string[] = [], open = true) =>
  guides.length ? script(...guides.map((guide) => `PlotGuide.set${guide}Visible(${open})`)) : [];

/** Takes away what a new player does not have yet. */
export const locks = (openings: readonly Opening[]) =>
  unlocks(
    openings.flatMap(({ guides = [] }) => guides),
    false,
  );

/** The new button appears before everything else and flies to its place. */
export const shows = ({ button, guides }: Opening): Story =>
  story(unlocks(guides), button ? script(`MainMenuController.getInstance().ButtonStart('${button}')`) : []);

const isDue = ({ after }: Feature): Condition => atLeast(PROGRESS, mainSteps.indexOf(`main${after}`) + 1);

/** Whether the player has not got it yet, and can. */
function isMissing({ guides = [], screen, onMapsOnly }: Feature): Condition {
  if (screen) return isOn(switchOf(screen), false);
  const locked = guides.map(isLocked).join(' || ');
  return holds(onMapsOnly ? `${ON_MAPS} && (${locked})` : locked);
}

const opens = ({ id, screen, reason, errand, ...opening }: Feature): Story => {
  const writes = mission(2, id, 1);
  return story(
    tells(...reason),
    screen ? turnOn(switchOf(screen)) : [],
    errand.onMapsOnly ? when(holds(ON_MAPS), writes) : writes,
    shows(opening),
  );
};

const next = kept(NEXT);
const forNext = (does: (feature: Feature) => Story): Story =>
  story(...features.map((feature) => when(equals(NEXT, feature.id), does(feature))));

/** Common events, from their first number on. The last feature that is due and missing is the first one of the table. */
const [FINDS, OPENS, HINTS] = [5, 6, 7];
export const newsEvents: readonly { name: string; does: Story }[] = [
  {
    name: '有何新事',
    does: story(
      set(NEXT, 0),
      ...features
        .toReversed()
        .map((feature) => when(isDue(feature), when(isMissing(feature), [set(NEXT, feature.id)]))),
    ),
  },
  { name: '新事登门', does: forNext(opens) },
  {
    name: '明日分晓',
    does: forNext(({ id, rumour }) => when(equals(RUMOUR, id), [], story(set(RUMOUR, id), tells(rumour)))),
  },
];

/** Lets the player hear at the next moment what is new for him. */
export const bringsNews = turnOn(NEWS);

/**
 * Belongs to every map, and begins anew until nothing is left. Only the list of a map waits for the server: what is long
 * and the same everywhere stands in the common events.
 */
export const news: EventPlan = hidden(
  [0, 0],
  page({
    when: afterSwitch(NEWS),
    starts: 'auto',
    does: story(
      calls(FINDS),
      when(
        equals(NEXT, 0),
        [turnOff(NEWS)],
        story(
          script(`Command.getResetState(${next})`),
          when(
            holds(`Command.getCanResetState(${next})`),
            // The server has counted it for today, so the player's own record must know it, too.
            [calls(OPENS), word('uploadGameData')],
            [calls(HINTS), vanishes],
          ),
        ),
      ),
    ),
  }),
);

/** The first errand that leads to whoever opens this screen, or to where this button takes one. */
export const firstErrandAt = (what: TownScreen | Opening['button']): string =>
  stepName(2, features.find(({ screen, button }) => what === (screen ?? button))!.id, 1);

/** The chapter of the main story that has to be told first, as people speak of it. */
export function chapterBefore(screen: TownScreen): string {
  const { after } = features.find((feature) => feature.screen === screen)!;
  const chapter = missions.findIndex(({ data }) => after.startsWith(`${data.missionid}-`));
  return `第${chineseNumber(chapter + 1)}章“${missions[chapter]!.data.name}”`;
}

/** A screen of the towns; who asks for it too early hears why it has to wait. */
export const opensInTown = (screen: TownScreen, notYet: Story): Story =>
  when(isOn(switchOf(screen)), script(`gameManager.${screen}()`), notYet);
