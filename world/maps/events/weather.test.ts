import { expect, it } from 'vitest';
import { Code } from '../../../src/state/commandCodes';
import type { EventCommand } from '../../../src/state/rows';
import { maps } from '../index';

const skyAfter = (steps: readonly EventCommand[]) =>
  steps.findLast(({ code }) => code === Code.WEATHER)?.parameters[0] ?? 'none';

/** Weather follows the player to other maps, and a fight that the server refuses ends the story. */
it('the sky is clear when a story ends or comes to a fight', () => {
  const pages = [...maps.values()].flatMap(({ displayName, events }) =>
    events.flatMap((event) => event?.pages.map(({ list }) => ({ name: `${displayName} ${event.name}`, list })) ?? []),
  );
  const leaveWeather = pages.filter(({ list }) =>
    list.some(
      ({ code }, index) =>
        (code === Code.FIGHT || index === list.length - 1) && skyAfter(list.slice(0, index)) !== 'none',
    ),
  );
  expect(leaveWeather.map(({ name }) => name)).toEqual([]);
});
