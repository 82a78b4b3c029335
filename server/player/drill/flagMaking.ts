/** The workshop in which a batch of flags is made over and over until the player is content. */
import type { FlagMaking } from '../../../src/net/routes/drill';
import { owned, type Player } from '../../Realm';

const idle = (): FlagMaking => ({
  flagMakeTimes: 0,
  flagItem: [],
  flagLevel: 1,
  flagAllPer: [0, 0, 0, 0, 0, 0],
  flagNewPer: 0,
  flagBreakPer: 0,
  flagItemNeed: 0,
  flagItemNumNew: [],
});

const kept = owned('flagMaking', () => ({ batch: idle() }));

export const batchOf = (player: Player): FlagMaking => kept(player).batch;

export const endBatch = (player: Player): void => {
  kept(player).batch = idle();
};
