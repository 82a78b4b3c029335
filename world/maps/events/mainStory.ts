/** The main story as the maps tell it: each step belongs to people somewhere. */
import { type Condition, equals, type Story, script, story } from './commands';
import { from } from './events';
import { countsAt, endsAt, shows, stepsOf } from './missionSteps';

/** How many steps of the main story are done; shops open some of their goods by it, too. */
export const PROGRESS = 1969;

const steps = stepsOf(1);

function indexOf(chapter: number, step: number): number {
  const index = steps.findIndex(({ mission, id }) => mission === chapter && id === step);
  if (index < 0) throw new Error(`The main story has no step ${chapter}-${step}`);
  return index;
}

/** The page of somebody whom this step leads to. */
export const during = (chapter: number, step: number) => from(PROGRESS, indexOf(chapter, step));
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

/** Writes the first step into the player's book. */
export const begins = (): Story => story(shows(steps[0]!), advises(FIRST_TIP));

/** Pays for the step and leads on to the next one. */
export function endsStep(chapter: number, step: number): Story {
  const tip = TIPS[`${chapter}-${step}`];
  return story(endsAt(steps, indexOf(chapter, step), PROGRESS), tip ? advises(tip) : []);
}

/** Counts one or more; the last one ends the step after `ending`. */
export const countsFor = (chapter: number, step: number, ending: Story = [], amount = 1): Story =>
  countsAt(steps, indexOf(chapter, step), PROGRESS, ending, amount);
