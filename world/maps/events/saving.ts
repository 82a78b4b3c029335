/**
 * Decides when stories are saved. The game itself only saves when the player arrives on a map. So each change that
 * lasts asks for a save here, which follows as soon as the story has been told. No story has to think of it.
 */
import type { EventCommand } from '../../../src/state/rows';
import { placeIds } from '../../tables/places';
import { finished, holds, isOn, type Story, story, turnOff, turnOn, when, word } from './commands';
import { passingSwitchIds, passingVariableIds, switches } from './variables';

/** Self switch of an enemy who stays away after a fight and comes back after a quarter of a minute. */
export const RESTS = 'D';

/** Whether a change is worth a save, by the command that makes it. */
const LASTS = new Map<number, (what: unknown) => boolean>([
  [121, (id) => !passingSwitchIds.has(id as number)],
  [122, (id) => !passingVariableIds.has(id as number)],
  [123, (letter) => letter !== RESTS],
]);
const lasts = (step?: EventCommand) => !!step && !!LASTS.get(step.code)?.(step.parameters[0]);

/**
 * The whole list of an event, with a request for a save after
 * each change that lasts. Changes in a row share one request.
 */
export const eventList = (steps: Story): EventCommand[] =>
  finished(
    steps.flatMap((step, index) =>
      lasts(step) && !lasts(steps[index + 1]) ? [step, { ...turnOn(switches.changed), indent: step.indent }] : step,
    ),
  );

/**
 * Whether the player has left the entry map. A save can hold the request for the next one, which then comes right after
 * the log-in. On the entry map it would store that map as the place where the player was.
 */
const isBack = `$gameMap.mapId() !== ${placeIds.start}`;

const saves = story(turnOff(switches.stepEnded), turnOff(switches.changed), word('uploadGameData'));

/**
 * Saves a step of a mission as soon as the server has answered, even while the scroll with the reward is open. A player
 * who closes the game at that moment comes back after the step, not before it.
 */
export const savesAfterAnswer: Story = when(holds(`${isBack} && !$gameMap._isMapTaskExecute`), saves);

/**
 * Saves all other changes when no story is being told. `savesAfterAnswer` runs
 * earlier in the same moment, and may have saved them already.
 */
export const savesWhenTold: Story = when(
  isOn(switches.changed),
  when(holds(`${isBack} && !$gameMap.isEventRunning()`), saves),
);
