/** One game server in the client's list: a world with tables and players of its own. */
import type { Pushes } from '../src/net/routes/index';
import type { Tables } from '../world/index';
import { tablesOf } from '../world/index';
import type { GameMode, RealmPlan } from '../world/offers/realms';
import type { Store } from './Store';

/** Sends an event to one player, or to everybody in the realm when no player is named. */
export type Tell = <Event extends keyof Pushes>(
  realm: Realm,
  event: Event,
  payload: Pushes[Event],
  uid?: number,
) => void;

export class Realm {
  readonly id: number;
  readonly name: string;
  readonly mode: GameMode;
  readonly tables: Tables;

  constructor(
    readonly plan: RealmPlan,
    readonly store: Store,
    private readonly tell: Tell,
  ) {
    this.id = plan.id;
    this.name = plan.name;
    this.mode = plan.mode;
    this.tables = tablesOf(plan.mode);
  }

  /** Sends an event over the socket, after the changes of the present request have been saved. */
  push<Event extends keyof Pushes>(event: Event, payload: Pushes[Event], uid?: number): void {
    this.store.afterCommit(() => this.tell(this, event, payload, uid));
  }
}

export interface Player {
  readonly uid: number;
  readonly realm: Realm;
}

/**
 * Keeps something for each player, under a name of its own:
 *
 *     const bag = perPlayer('bag', () => ({ items: {} }));
 *     bag(player).items[1] = 5;
 *
 * `check` sees the value before each use. A feature that keeps the start of something passes `correctFutureStart`, so
 * that nothing seems to begin in the future when the clock has been put back (`clock.ts`):
 *
 *     const field = perPlayer('field', () => ({ since: timeNow() }), correctFutureStart);
 */
export function perPlayer<T extends object>(
  name: string,
  fresh: (player: Player) => T,
  check?: (value: T) => void,
): (player: Player) => T {
  claim(`player/${name}`);
  return (player) => player.realm.store.value(`player/${player.uid}/${name}`, () => fresh(player), check);
}

/** Keeps something that all players of a realm share. */
export function perRealm<T extends object>(
  name: string,
  fresh: (realm: Realm) => T,
  check?: (value: T) => void,
): (realm: Realm) => T {
  claim(`realm/${name}`);
  return (realm) => realm.store.value(`realm/${realm.id}/${name}`, () => fresh(realm), check);
}

const claimed = new Set<string>();

/** Two features with the same name would overwrite each other's data. */
function claim(name: string): void {
  if (claimed.has(name)) throw new Error(`Two features keep something under the name ${name}`);
  claimed.add(name);
}
