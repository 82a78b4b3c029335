/** The main story as the maps tell it: each step belongs to people somewhere. */
import { nights } from '../../offers/stories/missions';
import { features, type Opening, tools } from '../../offers/stories/openings';
import {
  type Condition,
  equals,
  holds,
  kept,
  type Story,
  script,
  set,
  setToWins,
  story,
  turnOff,
  turnOn,
  when,
} from './commands';
import { afterSwitch, type EventPlan, from, hidden, page } from './events';
import { countsAt, endsAt, PROGRESS, shows, stepName, stepsOf } from './missionSteps';
import { IN_TACTICS, inTactics } from './modes';
import { bringsNews, locks, shows as showsButton, unlocks } from './news';
import { switches, variables } from './variables';

const steps = stepsOf(1);

function indexOf(chapter: number, step: number): number {
  const index = steps.findIndex(({ mission, id }) => mission === chapter && id === step);
  if (index < 0) throw new Error(`The main story has no step ${chapter}-${step}`);
  return index;
}

/** The page of somebody whom this step leads to. */
export const during = (chapter: number, step: number) => ({
  ...from(PROGRESS, indexOf(chapter, step)),
  step: stepName(1, chapter, step),
});
/** The page that follows it. */
export const since = (chapter: number, step: number) => from(PROGRESS, indexOf(chapter, step) + 1);

/** Whether the story stands right there. */
export const isAt = (chapter: number, step: number): Condition => equals(PROGRESS, indexOf(chapter, step));

/** How far a step that counts has come. */
export const hasCounted = (chapter: number, step: number, count: number): Condition =>
  equals(steps[indexOf(chapter, step)]!.counter, count);

/** Advice for what comes next, by the step that ends: how to line up, equip, recruit, and what a manor is good for. */
const TIPS: Readonly<Record<string, number>> = { '1-2': 2, '1-4': 3, '3-2': 5, '3-3': 4 };
const FIRST_TIP = 1;
const advises = (tip: number) => script(`PlotGuide.setTipsButtonVisible(${tip})`);

/** Points at a button of the menu until the player presses it, or at one of the page that he has opened. */
export const pointsAt = (button: string, isOnPage = false): Story =>
  script(`maskLayer.showMaskLayer('${isOnPage ? '' : 'MainMenuLayer'}', '${button}')`);

/** Game variable: 1 for those whose story has had the years between 张角 and 新野 from its beginning. */
const EDITION = variables.edition;

/** Writes the first step into the player's book, and leaves him with that book alone. */
export const begins = (): Story =>
  story(set(EDITION, 1), locks([...tools, ...features]), shows(steps[0]!), advises(FIRST_TIP));

/** The steps as they followed each other before those years and the nights were told. */
const LAST_OLD_CHAPTER = 6;
const oldSteps = steps
  .filter(
    ({ mission, id }) =>
      mission <= LAST_OLD_CHAPTER && !nights.some((night) => night.chapter === mission && night.step === id),
  )
  .toSorted((a, b) => a.mission - b.mission);

/** Whoever has kept an older story goes on at the step where he was; the last ones first, so that none is moved twice. */
export const goesOnWithOldStory: Story = when(
  equals(EDITION, 0),
  story(
    set(EDITION, 1),
    when(equals(PROGRESS, oldSteps.length), [set(PROGRESS, steps.length)]),
    ...oldSteps
      .map((step, old) => [old, steps.indexOf(step)] as const)
      .filter(([old, now]) => old !== now)
      .toReversed()
      .map(([old, now]) => when(equals(PROGRESS, old), [set(PROGRESS, now)])),
  ),
);

/** Battles won before the step at hand, or counted for it already. */
const WINS_BEFORE = variables.winsBefore;
const comparesWins = (sign: '<' | '>') => `GameDataManager.getGameSystem().winCount() ${sign} ${kept(WINS_BEFORE)}`;
const WON_AGAIN = comparesWins('>');
/** The game counts from nought after every log-in. */
const COUNTS_ANEW = comparesWins('<');

/** In the tactics mode one great battle decides the step. */
const WON_SMALL_ONE = `${WON_AGAIN} && !${IN_TACTICS}`;

/** Whoever leads the step has said what it is about. */
export const tellsOfStep = turnOn(switches.stepTold);
/** The page of somebody who comes only after those words: the way would lead to the nearest one of his kind first. */
export const onceTold = (chapter: number, step: number) => ({
  ...during(chapter, step),
  ...afterSwitch(switches.stepTold),
});

/**
 * Every battle that is won on this map counts, whoever began it; where a war decides the step, only that one. Small fights
 * are told in the tactics mode, and there one of them is enough.
 * Its page stays when the step is over: with the page the last words of the story would go, and what the step opens.
 */
export const countsWins = (chapter: number, step: number, ending: Story, isWar = false): EventPlan =>
  hidden(
    [0, 0],
    page({
      starts: 'beside',
      when: during(chapter, step),
      does: when(
        isAt(chapter, step),
        story(
          when(holds(COUNTS_ANEW), story(setToWins(WINS_BEFORE))),
          when(
            holds(isWar ? WON_SMALL_ONE : WON_AGAIN),
            story(
              setToWins(WINS_BEFORE),
              when(
                inTactics,
                countsFor(chapter, step, ending, steps[indexOf(chapter, step)]!.needed),
                countsFor(chapter, step, ending),
              ),
            ),
          ),
        ),
      ),
    }),
  );

/** Pays for the step and leads on to the next one. */
export function endsStep(chapter: number, step: number): Story {
  const name = `${chapter}-${step}`;
  const tip = TIPS[name];
  const isThen = ({ after }: Opening) => after === name;
  const given = tools.filter(isThen);
  const opens = story(
    tip ? advises(tip) : [],
    ...given.map(({ guides }) => unlocks(guides)),
    features.some(isThen) ? bringsNews : [],
  );
  return story(
    setToWins(WINS_BEFORE),
    turnOff(switches.stepTold),
    endsAt(steps, indexOf(chapter, step), PROGRESS, opens),
    ...given.map((tool) => (tool.isForLines ? when(inTactics, [], showsButton(tool)) : showsButton(tool))),
  );
}

/** Counts one or more; the last one ends the step after `ending`. */
export const countsFor = (chapter: number, step: number, ending: Story = [], amount = 1): Story =>
  countsAt(steps, indexOf(chapter, step), story(ending, endsStep(chapter, step)), amount);
