import { expect, it } from 'vitest';
import { LEADER } from '../../../src/state/ids';
import { offers } from '../../../world/index';
import { Ledger } from '../goods/Ledger';
import { loosePlayer } from '../testing';
import { leaderLevel } from './heroes';

it('the story brings the leader to the same level in each kind of realm', () => {
  const [onMaps, inTactics] = (['map', 'tactics'] as const).map((mode) => {
    const player = loosePlayer(mode);
    return offers.mainSteps.map((step) => {
      new Ledger(player).give({ exp: offers.tasks[step]!.reward.exp ?? [] });
      return leaderLevel(player);
    });
  });
  expect(inTactics).toEqual(onMaps);
  // What a war teaches is counted in the realm's own measure.
  const player = loosePlayer('tactics');
  expect(new Ledger(player).learn(LEADER, 100)).toBe(100);
  expect(leaderLevel(player)).toBe(2);
});
