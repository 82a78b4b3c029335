/**
 * The steps of the main story, as the maps use them: conditions of
 * pages, and commands that count towards a step or end it.
 */
import { MissionKind } from '../../../src/state/missionCodes';
import { nights } from '../../offers/stories/missions';
import { features, type Opening, tools } from '../../offers/stories/openings';
import type { AdviceTitle } from '../../tables/advice';
import {
  add,
  atLeast,
  type Condition,
  equals,
  holds,
  kept,
  pause,
  type Story,
  script,
  set,
  setToWins,
  story,
  turnOff,
  turnOn,
  vanishes,
  when,
} from './commands';
import { afterSwitch, type EventPlan, fromValue, page, unnamed } from './events';
import { countsAt, endsAt, PROGRESS, stepName, stepsOf, writesStep } from './missionSteps';
import { IN_TACTICS, inTactics } from './modes';
import { advises, bringsNews, locks, showsButton, unlocks } from './news';
import { switches, variables } from './variables';

const steps = stepsOf(MissionKind.MAIN);

function indexOf(chapter: number, step: number): number {
  const index = steps.findIndex(({ mission, id }) => mission === chapter && id === step);
  if (index < 0) throw new Error(`The main story has no step ${chapter}-${step}`);
  return index;
}

/** Condition of a page for this step. It holds from the step on, and the step leads to its event. */
export const during = (chapter: number, step: number) => ({
  ...fromValue(PROGRESS, indexOf(chapter, step)),
  step: stepName(MissionKind.MAIN, chapter, step),
});
/** Condition of a page for the time after this step. */
export const since = (chapter: number, step: number) => fromValue(PROGRESS, indexOf(chapter, step) + 1);

/** Whether the story is at this very step. */
export const isAtStep = (chapter: number, step: number): Condition => equals(PROGRESS, indexOf(chapter, step));

/** Whether this step is over. */
export const isPast = (chapter: number, step: number): Condition => atLeast(PROGRESS, indexOf(chapter, step) + 1);

const nightSteps = nights.map(({ chapter, step }) => indexOf(chapter, step));
/** Whether the story rests until the player's next day. */
export const isNight: Condition = holds(`[${nightSteps}].includes(${kept(PROGRESS)})`);

/** Whether a step that counts something has come to this number. */
export const hasCounted = (chapter: number, step: number, count: number): Condition =>
  equals(steps[indexOf(chapter, step)]!.counter, count);

/**
 * Advice that comes when a step ends, about what the next ones ask for. Two pieces come again before later fights, and
 * some features bring their own.
 */
const ADVICE: Readonly<Record<string, AdviceTitle>> = {
  '1-2': '排兵布阵',
  '1-3': '整备军械',
  '1-4': '寻路而行',
  '2-1': '服果进益',
  '2-4': '招贤纳士',
  '7-3': '夜不虚度',
  '7-4': '客栈领赏',
  '8-2': '服果进益',
  '9-1': '守土归队',
  '3-5': '守土归队',
  '4-4': '服果进益',
};

/** Points at a button until the player presses it: one of the main menu, or one of the page that is open. */
export const pointsAt = (button: string, isOnPage = false): Story =>
  script(`maskLayer.showMaskLayer('${isOnPage ? '' : 'MainMenuLayer'}', '${button}')`);

/** Game variable: 1 if the player's story has had the chapters between 张角 and 新野 from its beginning. */
const EDITION = variables.edition;

/** Writes the first step into the player's book, and hides all features that open later. */
export const begins = (): Story =>
  story(set(EDITION, 1), locks([...tools, ...features]), writesStep(steps[0]!), advises('与人交谈'));

/** The steps in their order before those chapters and the nights between the days were added. */
const LAST_OLD_CHAPTER = 6;
const oldSteps = steps
  .filter(
    ({ mission, id }) =>
      mission <= LAST_OLD_CHAPTER && !nights.some((night) => night.chapter === mission && night.step === id),
  )
  .toSorted((a, b) => a.mission - b.mission);

/**
 * Moves a player with an older story to the new number of his
 * step. Later steps come first, so that none is moved twice.
 */
export const goesOnWithOldStory: Story = when(
  equals(EDITION, 0),
  story(
    set(EDITION, 1),
    when(equals(PROGRESS, oldSteps.length), [set(PROGRESS, steps.length)]),
    ...oldSteps
      .map((step, oldIndex) => [oldIndex, steps.indexOf(step)] as const)
      .filter(([old, now]) => old !== now)
      .toReversed()
      .map(([old, now]) => when(equals(PROGRESS, old), [set(PROGRESS, now)])),
  ),
);

/** Game variable with the number of victories that no longer count: from before this step, or counted already. */
const WINS_BEFORE = variables.winsBefore;
/** Whether a battle was won that counts. On realms of wars, a war decides the step. */
const WON_AGAIN = `!${IN_TACTICS} && GameDataManager.getGameSystem().winCount() > ${kept(WINS_BEFORE)}`;

/** Notes that the player has been told what the step at hand is about. */
export const tellsOfStep = turnOn(switches.stepTold);
/**
 * Condition of a page for the time after those words. If its people were there earlier, the mission book would lead to
 * them, and not to the person who tells about the step.
 */
export const onceTold = (chapter: number, step: number) => ({
  ...during(chapter, step),
  ...afterSwitch(switches.stepTold),
});

/** Told right after a victory, keeps it from counting towards a step. */
export const countsForNoStep = setToWins(WINS_BEFORE);

/** Belongs to every map with `countsWins`: what the player has won elsewhere doesn't count there. */
export const forgetsWins: EventPlan = unnamed([0, 0], page({ starts: 'beside', does: [countsForNoStep, vanishes] }));

/**
 * Counts every battle that is won on this map, whichever event began it, except those that tell `countsForNoStep`. The
 * page stays when the step is over. Otherwise the last words of the story would be cut off.
 */
export const countsWins = (chapter: number, step: number, ending: Story): EventPlan =>
  unnamed(
    [0, 0],
    page({
      starts: 'beside',
      when: during(chapter, step),
      does: story(
        // When the player has just come, `forgetsWins` goes first.
        pause(1),
        when(
          isAtStep(chapter, step),
          when(holds(WON_AGAIN), story(add(WINS_BEFORE), countsFor(chapter, step, ending))),
        ),
      ),
    }),
  );

/** The game makes only the main story wait for a reward. A page that runs beside the game has to do so by itself. */
const WAITS_FOR_REWARD = script("this.setWaitMode('executeTask')");

/** Ends a step: pays for it, opens what comes with it, and leads on to the next one. */
export function endsStep(chapter: number, step: number): Story {
  const name = `${chapter}-${step}`;
  const advice = ADVICE[name];
  const isThen = ({ after }: Opening) => after === name;
  const newTools = tools.filter(isThen);
  const opens = story(
    advice ? advises(advice) : [],
    ...newTools.map(({ guides }) => unlocks(guides)),
    features.some(isThen) ? bringsNews : [],
  );
  return story(
    setToWins(WINS_BEFORE),
    turnOff(switches.stepTold),
    endsAt(steps, indexOf(chapter, step), PROGRESS, opens),
    newTools.length ? WAITS_FOR_REWARD : [],
    ...newTools.map((tool) => (tool.isForLines ? when(inTactics, [], showsButton(tool)) : showsButton(tool))),
  );
}

/** Counts one or more towards a step. The last one tells `ending` and ends the step. */
export const countsFor = (chapter: number, step: number, ending: Story = [], amount = 1): Story =>
  countsAt(steps, indexOf(chapter, step), story(ending, endsStep(chapter, step)), amount);
