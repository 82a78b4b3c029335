/** Lets stories wait for the player's next day. */
import { STEPS_PER_SECOND } from '../../../src/engine/time/units';
import { holds, pause, type Story, script, story, when } from './commands';

/** Whether the server's last answer allowed this thing to begin today. */
export const isAllowed = (id: number | string) => holds(`Command.getCanResetState(${id})`);
export const asksServer = (id: number | string): Story => script(`Command.getResetState(${id})`);

/**
 * Asks the server whether something may begin today: on arrival, and every ten minutes for a player who stays where he
 * is. This runs beside the game, so nobody has to stand still meanwhile. The answer may take some seconds.
 */
export function awaitsDay(id: number | string, begins: Story): Story {
  const comes = when(isAllowed(id), begins);
  const waits = (seconds: number) => pause(seconds * STEPS_PER_SECOND);
  return story(asksServer(id), waits(0.5), comes, waits(10), comes, waits(600));
}
