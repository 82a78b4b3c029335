/**
 * When stories are saved. The map saves by itself only when the player comes to it; here each change that lasts asks for a
 * save as soon as its story has been told, so that no story can forget it.
 */
import type { Command } from '../../../src/state/rows';
import { placeIds } from '../../tables/places';
import { finished, holds, type Story, story, turnOff, turnOn, when, word } from './commands';
import { passingSwitchIds, passingVariableIds, switches } from './variables';

/** Self switch of those who have lost a fight and come back after a quarter of a minute. */
export const RESTS = 'D';

/** By the command that sets something: whether it is worth a save. */
const LASTS = new Map<number, (what: unknown) => boolean>([
  [121, (id) => !passingSwitchIds.has(id as number)],
  [122, (id) => !passingVariableIds.has(id as number)],
  [123, (letter) => letter !== RESTS],
]);
const lasts = (step?: Command) => !!step && !!LASTS.get(step.code)?.(step.parameters[0]);

/** The whole list of an event. Of several changes in a row, the last one asks for the save. */
export const eventList = (steps: Story): Command[] =>
  finished(
    steps.flatMap((step, index) =>
      lasts(step) && !lasts(steps[index + 1]) ? [step, { ...turnOn(switches.changed), indent: step.indent }] : step,
    ),
  );

/** A save may ask for the next one. Whoever comes with it has to be back in his place first, or he would be kept on the way. */
const isBack = `$gameMap.mapId() !== ${placeIds.start}`;

const saves = story(turnOff(switches.stepEnded), turnOff(switches.changed), word('uploadGameData'));

/**
 * A step of a mission is saved as soon as the server has answered. The scroll with the reward may still be open then, and
 * whoever leaves over it comes back after his step, not before it.
 */
export const savesAfterAnswer: Story = when(holds(`${isBack} && !$gameMap._isMapTaskExecute`), saves);

/** Everything else is saved when nobody speaks any more. */
export const savesWhenTold: Story = when(holds(`${isBack} && !$gameMap.isEventRunning()`), saves);
