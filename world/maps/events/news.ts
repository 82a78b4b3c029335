/**
 * Opens the features of the game one by one, as the story goes on. When a step ends, it turns on a
 * switch, and the map that the player is on tells him what is new. The server says how many features he
 * gets today. About the next one he hears only a rumour, and the maps ask for it again from time to time.
 */
import { MissionKind } from '../../../src/state/missionCodes';
import { missions } from '../../offers/stories/missions';
import {
  endNumberOf,
  type Feature,
  features,
  type Opening,
  type TownScreen,
  townScreens,
} from '../../offers/stories/openings';
import { mainSteps } from '../../offers/stories/tasks';
import { type AdviceTitle, adviceNumber } from '../../tables/advice';
import { chineseNumber } from '../../tables/build';
import type { Spot } from '../land/Land';
import {
  atLeast,
  type Condition,
  calls,
  equals,
  holds,
  isOn,
  kept,
  mission,
  remember,
  remembers,
  type Story,
  script,
  set,
  story,
  tells,
  turnOff,
  turnOn,
  when,
  word,
} from './commands';
import { asksServer, awaitsDay, isAllowed } from './days';
import {
  actor,
  afterSwitch,
  appears,
  type EventPlan,
  type Manner,
  type Person,
  page,
  remembered,
  unnamed,
} from './events';
import { PROGRESS, stepName } from './missionSteps';
import { IN_TACTICS } from './modes';
import { switches, variables } from './variables';

export const NEWS = switches.news;
export const switchOf = (screen: TownScreen) => switches.townScreens + townScreens.indexOf(screen);

/** Game variables with the numbers of two features: the one to open next, and the one of the latest rumour. */
const { nextNews: NEXT, rumour: RUMOUR } = variables;

const ON_MAPS = `!${IN_TACTICS}`;

/** Features whose operation has another name than `get…Visible`. */
const ASKED_AS: Readonly<Record<string, string>> = { GuanZhi: 'getGuanzhiVisible', TeHuiLiBao: 'getTeHuiLiBao' };
const isLocked = (guide: string) => `!PlotGuide.${ASKED_AS[guide] ?? `get${guide}Visible`}()`;

export const unlocks = (guides: readonly string[] = [], open = true) =>
  guides.length ? script(...guides.map((guide) => `PlotGuide.set${guide}Visible(${open})`)) : [];

/** Hides features that a new player does not have yet. */
export const locks = (openings: readonly Opening[]) =>
  unlocks(
    openings.flatMap(({ guides = [] }) => guides),
    false,
  );

/** Puts a piece of advice behind the button 锦囊, in place of the last one. */
export const advises = (title: AdviceTitle): Story => script(`PlotGuide.setTipsButtonVisible(${adviceNumber(title)})`);

/** Opens a feature and shows its button, which flies to its place in the menu. */
export const showsButton = ({ button, guides }: Opening): Story =>
  story(unlocks(guides), button ? script(`MainMenuController.getInstance().ButtonStart('${button}')`) : []);

const isDue = ({ after }: Feature): Condition => atLeast(PROGRESS, mainSteps.indexOf(`main${after}`) + 1);

/** Whether the player lacks this feature and can have it in his kind of realm. */
function isMissing({ guides = [], screen, onMapsOnly }: Feature): Condition {
  if (screen) return isOn(switchOf(screen), false);
  const locked = guides.map(isLocked).join(' || ');
  return holds(onMapsOnly ? `${ON_MAPS} && (${locked})` : locked);
}

/** Opens a feature. One that is over for this player opens without a word, so that the next one can follow. */
const opens = ({ id, screen, reason, reasonInWars = reason, errand, advice, days, ...opening }: Feature): Story => {
  const writes = mission(2, id, 1);
  const begins = story(
    when(holds(ON_MAPS), tells(...reason), tells(...reasonInWars)),
    screen ? turnOn(switchOf(screen)) : [],
    errand.onMapsOnly ? when(holds(ON_MAPS), writes) : writes,
    advice ? advises(advice) : [],
    showsButton(opening),
  );
  return days ? when(isAllowed(endNumberOf(id)), unlocks(opening.guides), begins) : begins;
};
const asksForEnd: Story = story(
  ...features.flatMap(({ id, days }) => (days ? [when(equals(NEXT, id), asksServer(endNumberOf(id)))] : [])),
);

const next = kept(NEXT);
const forNext = (does: (feature: Feature) => Story): Story =>
  story(...features.map((feature) => when(equals(NEXT, feature.id), does(feature))));

/**
 * Numbers of the common events below. The first one looks through
 * the table from its end, so the first missing feature wins.
 */
const FINDS = 5;
const OPENS = 6;
const HINTS = 7;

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

/** Makes the map look for new features at the next moment. */
export const bringsNews = turnOn(NEWS);

/**
 * The event that tells the player what is new. Every map has it, and it begins again until nothing is left. Only
 * commands on the map can wait for the server, so the long texts stand in the common events.
 */
export const news: EventPlan = unnamed(
  [0, 0],
  page({ when: afterSwitch(switches.newsTomorrow), starts: 'beside', does: awaitsDay(next, [bringsNews]) }),
  page({
    when: afterSwitch(NEWS),
    starts: 'auto',
    does: story(
      calls(FINDS),
      when(
        equals(NEXT, 0),
        [turnOff(NEWS), turnOff(switches.newsTomorrow)],
        story(
          asksServer(next),
          when(
            isAllowed(next),
            // The server has counted this feature for today, so the player's record is saved at once.
            story(asksForEnd, calls(OPENS), word('uploadGameData')),
            [calls(HINTS), turnOn(switches.newsTomorrow), turnOff(NEWS)],
          ),
        ),
      ),
    ),
  }),
);

/**
 * Name of the errand's first step that leads to the person who opens this screen, or to the place behind this button.
 */
export const firstErrandAt = (what: TownScreen | Opening['button']): string =>
  stepName(MissionKind.BRANCH, features.find(({ screen, button }) => what === (screen ?? button))!.id, 1);

/** The chapter of the main story that comes before this screen, in the words that people use for it. */
export function chapterBefore(screen: TownScreen): string {
  const { after } = features.find((feature) => feature.screen === screen)!;
  const chapter = missions.findIndex(({ data }) => after.startsWith(`${data.missionid}-`));
  return `第${chineseNumber(chapter + 1)}章“${missions[chapter]!.data.name}”`;
}

/**
 * Opens a screen of the towns, and remembers on the person who shows it that the player has seen it. A player who comes
 * too early is told `notYet` instead.
 */
export const opensInTown = (screen: TownScreen, notYet: Story): Story =>
  when(
    isOn(switchOf(screen)),
    story(when(remembers('A'), [], [remember('A')]), script(`gameManager.${screen}()`)),
    notYet,
  );

/** A person to whom the first errand for a screen leads, until the player has seen the screen. */
export const showsFirst = (screen: TownScreen, who: Person, at: Spot, manner: Manner, does: Story): EventPlan =>
  actor(who, at, { ...manner, awaits: firstErrandAt(screen) }, does, appears(who, manner, does, remembered()));
