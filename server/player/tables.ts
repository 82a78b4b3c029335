/** Short ways to read the tables of a realm. */
import { number } from '../../src/engine/expr/index';
import type { Realm } from '../Realm';

/** Computes a formula. `names` are the values that its text uses. */
export const formula = (realm: Realm, id: number, names: Record<string, unknown> = {}): number =>
  number(realm.tables.$gongshi[id]?.gongshi, names);

/** A value of the configuration, 0 when it is missing. */
export const configValue = (realm: Realm, key: string): number =>
  number(realm.tables.$gameConfig.find((row) => row?.key === key)?.value ?? 0);

/** Looks up a name from a request. Names that every object has, such as "constructor", find nothing. */
export const entryNamed = <Entry>(entries: Readonly<Record<string, Entry>>, name: string): Entry | undefined =>
  Object.hasOwn(entries, name) ? entries[name] : undefined;

/** Weapons and armour are in two tables, so the number of a row is not enough. */
export type GearKind = 'weapon' | 'armor';

export const gearRow = (realm: Realm, kind: GearKind, id: number) =>
  (kind === 'weapon' ? realm.tables.$dataWeapons : realm.tables.$dataArmors)[id] ?? null;
