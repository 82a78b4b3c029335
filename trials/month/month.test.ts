import { expect, it } from 'vitest';
import { broken } from './limits';
import { playMonth } from './playMonth';
import { visitors } from './visitors';

it('stays sound and balanced while three people share a realm over the end of a week', async () => {
  const players = await playMonth(visitors.slice(0, 3), 9);
  expect(broken(players)).toEqual([]);
  expect(players.every(({ earned }) => earned['drill'] || earned['arena'])).toBe(true);
});
