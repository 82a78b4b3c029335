/** Makes a player without a server, for tests of single rules. */
import { tablesOf } from '../../world/index';
import type { GameMode } from '../../world/offers/realms';
import type { Player } from '../Realm';

export function loosePlayer(mode: GameMode): Player {
  const kept = new Map<string, object>();
  const store = {
    value(key: string, fresh: () => object, check?: (value: object) => void): object {
      if (!kept.has(key)) kept.set(key, fresh());
      check?.(kept.get(key)!);
      return kept.get(key)!;
    },
    isOpen: true,
    transaction: (work: () => unknown) => work(),
    afterCommit: (callback: () => void) => callback(),
  };
  return { uid: 1, realm: { id: 1, mode, store, tables: tablesOf(mode), push: () => {} } } as unknown as Player;
}
