/** Lists of the drill stay the same objects: a screen that holds one sees what the next reply brings. */
export function refill<Row, Kept>(
  list: Kept[],
  rows: readonly Row[] | null | undefined,
  make: (row: Row) => Kept,
): void {
  if (rows) list.splice(0, list.length, ...rows.map(make));
}

/** Brings changed records into those with the same id; records that are not there are not added. */
export function merge<Kept extends object>(
  list: readonly Kept[],
  changes: Partial<Kept> | readonly Partial<Kept>[] | null | undefined,
  id: keyof Kept,
): void {
  for (const change of changes ? ([changes].flat() as Partial<Kept>[]) : []) {
    for (const kept of list) if (kept[id] == change[id]) Object.assign(kept, change);
  }
}
