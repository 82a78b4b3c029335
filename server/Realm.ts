/** One game server of the list: a world of its own, with its tables, its players and what they share. */

import type { Pushes } from '../src/net/routes/index';
import type { Tables } from '../world/index';
import { tablesOf } from '../world/index';
import type { GameMode, RealmPlan } from '../world/offers/realms';
import type { Store } from './Store';

/** Tells a player what happens; without a player all of the realm hear it. */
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

  /** Sends an event over the socket once the changes of the running request are safe. */
  push<Event extends keyof Pushes>(event: Event, payload: Pushes[Event], uid?: number): void {
    this.store.afterwardsDo(() => this.tell(this, event, payload, uid));
  }
}

export interface Player {
  readonly uid: number;
  readonly realm: Realm;
}

/**
 * Something that every player has, under a name of its own:
 *
 *     const bag = owned('bag', () => ({ items: {} }));
 *     bag(player).items[1] = 5;
 *
 * Where times are kept, `check` puts those right that lie ahead since somebody has put the clock back (`clock.ts`):
 *
 *     const field = owned('field', () => ({ since: timeNow() }), putRight);
 */
export function owned<T extends object>(
  name: string,
  fresh: (player: Player) => T,
  check?: (value: T) => void,
): (player: Player) => T {
  claim(`player/${name}`);
  return (player) => player.realm.store.value(`player/${player.uid}/${name}`, () => fresh(player), check);
}

/** The same for what all players of a realm share. */
export function shared<T extends object>(
  name: string,
  fresh: (realm: Realm) => T,
  check?: (value: T) => void,
): (realm: Realm) => T {
  claim(`realm/${name}`);
  return (realm) => realm.store.value(`realm/${realm.id}/${name}`, () => fresh(realm), check);
}

const claimed = new Set<string>();

/** Two features under one name would write over each other's goods. */
function claim(name: string): void {
  if (claimed.has(name)) throw new Error(`Two features keep something under the name ${name}`);
  claimed.add(name);
}
