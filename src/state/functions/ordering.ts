/** Orders lists by one whole-number key after the other: groups in rising order, equal entries as they came. */

/** The groups of a list by key, in rising order of the keys; each keeps the order of its entries. */
export function groupsBy<T>(list: readonly T[], key: (entry: T) => number): T[][] {
  const groups = new Map<number, T[]>();
  for (const entry of list) {
    const value = Number(key(entry)) || 0;
    groups.set(value, [...(groups.get(value) ?? []), entry]);
  }
  return [...groups.entries()].sort(([a], [b]) => a - b).map(([, group]) => group);
}
