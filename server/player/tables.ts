/** What the rules read from the tables of a realm. */
import { number } from '../../src/engine/expr/index';
import type { Realm } from '../Realm';

/** A formula of the world, worked out for the names that its text uses. */
export const formula = (realm: Realm, id: number, names: Record<string, unknown> = {}): number =>
  number(realm.tables.$gongshi[id]?.gongshi, names);

/** A configuration value; 0 for one that nobody has set. */
export const config = (realm: Realm, key: string): number =>
  number(realm.tables.$gameConfig.find((row) => row?.key === key)?.value ?? 0);

/** The entry under a name that a request brought: never something that every object has. */
export const named = <Entry>(entries: Readonly<Record<string, Entry>>, name: string): Entry | undefined =>
  Object.hasOwn(entries, name) ? entries[name] : undefined;

/** Weapons and armour lie in two tables. */
export type GearKind = 'weapon' | 'armor';

export const gearRow = (realm: Realm, kind: GearKind, id: number) =>
  (kind === 'weapon' ? realm.tables.$dataWeapons : realm.tables.$dataArmors)[id] ?? null;
