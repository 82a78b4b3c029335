/** Sorts lists by one numeric key after another. */

/** Groups entries by key, in ascending order of the keys. Entries of a group keep their order. */
export function groupsBy<T>(list: readonly T[], key: (entry: T) => number): T[][] {
  const groups = new Map<number, T[]>();
  for (const entry of list) {
    const value = Number(key(entry)) || 0;
    groups.set(value, [...(groups.get(value) ?? []), entry]);
  }
  return [...groups.entries()].sort(([a], [b]) => a - b).map(([, group]) => group);
}
