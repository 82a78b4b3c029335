/**
 * Side stories: wishes of people along the way. Each one has a
 * variable of its own, which is 0 until the player accepts.
 */
import { MissionKind } from '../../../src/state/missionCodes';
import { missions } from '../../offers/stories/missions';
import { type Condition, equals, holds, kept, type Story, set, story, when, word } from './commands';
import { fromValue } from './events';
import { countsAt, endsAt, stepName, stepsOf, writesStep } from './missionSteps';
import { variables } from './variables';

export const bookIsFull = holds('Command.getBranchInfo().length >= Command._maxBranchCount');

export function sideStory(name: string) {
  const mission = missions.find(({ type, data }) => type === MissionKind.BRANCH && data.name === name)?.data.missionid;
  if (!mission) throw new Error(`There is no side story named ${name}`);
  // The variable is 1 at the first step, so index 0 holds that step, too.
  const steps = stepsOf(MissionKind.BRANCH).filter((step) => step.mission === mission);
  const stepByState = [steps[0]!, ...steps];
  const state = variables.sideStories + mission;
  const stepAt = (step: number) => stepByState[step]!;
  return {
    /**
     * Takes the errand on, for which the player is thanked. While the mission book is full, it only says so: the player
     * can take the errand on later.
     */
    accepts: (thanks: Story = []): Story =>
      story(when(bookIsFull, [], [set(state, 1)]), writesStep(steps[0]!), when(equals(state, 1), thanks)),
    during: (step: number) => ({ ...fromValue(state, step), step: stepName(MissionKind.BRANCH, mission, step) }),
    since: (step: number) => fromValue(state, step + 1),
    isAt: (step: number) => equals(state, step),
    ends: (step: number): Story => endsAt(stepByState, step, state),
    counts: (step: number, ending: Story = [], amount = 1): Story =>
      countsAt(stepByState, step, story(ending, endsAt(stepByState, step, state)), amount),
    /** Whether the player carries as many of the item as the step still needs. */
    hasRest: (step: number, item: number): Condition =>
      holds(`${kept(stepAt(step).counter)} + $gameParty.GetItemNumberById(${item}) >= ${stepAt(step).needed}`),
    /**
     * Takes just as many as the step still needs, and ends the step.
     * `exchange` is the number of the exchange that takes one.
     */
    takesRest(step: number, exchange: number): Story {
      const { counter, needed } = stepAt(step);
      const exchanges = Array.from({ length: needed }, (_, has) =>
        when(equals(counter, has), [word(`exchangeitem [{"id":${exchange},"count":${needed - has}}]`)]),
      );
      return story(endsAt(stepByState, step, state), ...exchanges, set(counter, needed));
    },
  };
}
