/** Fills a list of the drill anew. It stays the same object: a screen that holds it sees what the next reply brings. */
export function refill<Row, Kept>(
  list: Kept[],
  rows: readonly Row[] | null | undefined,
  make: (row: Row) => Kept,
): void {
  if (rows) list.splice(0, list.length, ...rows.map(make));
}

/** Copies changes into the records with the same id. A record that isn't in the list is not added. */
export function merge<Kept extends object>(
  list: readonly Kept[],
  changes: Partial<Kept> | readonly Partial<Kept>[] | null | undefined,
  id: keyof Kept,
): void {
  for (const change of changes ? ([changes].flat() as Partial<Kept>[]) : []) {
    for (const record of list) if (record[id] == change[id]) Object.assign(record, change);
  }
}
