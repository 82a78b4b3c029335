/** Small helpers for writing tables: rows with or without ids, rows in a series, lists of goods. */
import type { IdCount, Table } from '../../src/state/rows';

export { rowsOf } from '../../src/state/rowsOf';

/** Makes a table of rows. Place 0 stays empty. */
export function table<Row>(rows: readonly Row[]): Table<Row> {
  return [null, ...rows] as Table<Row>;
}

/** Makes a table whose rows get the ids 1, 2, 3 ... */
export function numbered<Row extends object>(rows: readonly Row[]): Table<Row & { id: number }> {
  return table(rows.map((row, index) => ({ id: index + 1, ...row })));
}

/** Returns a copy of a table with every row changed. */
export const each = <Row>(table: Table<Row>, change: (row: Row) => Row): Table<Row> =>
  table.map((row) => row && change(row)) as Table<Row>;

/** Makes a table in which each row stands at the place of its id. `gap` makes rows for ids that are missing. */
export function placedById<Row extends { id: number; name?: string }>(
  rows: readonly Row[],
  gap: (id: number) => Row,
): Table<Row> {
  const byId = new Map(rows.map((row) => [row.id, row]));
  const lost = rows.find((row) => byId.get(row.id) !== row);
  const last = Math.max(...byId.keys());
  if (lost)
    throw new Error(`${lost.name} and ${byId.get(lost.id)?.name} both have the number ${lost.id}; ${last + 1} is free`);
  return table(series(last, (id) => byId.get(id) ?? gap(id)));
}

/** Calls `make` with the numbers from 1 to `count`. */
export function series<Made>(count: number, make: (number: number) => Made): Made[] {
  return Array.from({ length: count }, (_, index) => make(index + 1));
}

/** Makes a list of goods from pairs of id and count: `goods([97, 500], [109, 200])`. */
export const goods = (...pairs: readonly (readonly [id: number, count: number])[]): IdCount[] =>
  pairs.map(([id, count]) => ({ id, count }));

/** Makes the same list in the form that the tables of the drill have. */
export const itemCounts = (...pairs: readonly (readonly [id: number, count: number])[]) => ({
  itemid: pairs.map(([id]) => id),
  count: pairs.map(([, count]) => count),
});

const DIGITS = '零一二三四五六七八九';

/** Writes a number from 0 to 99 in Chinese: 12 is "十二". */
export function chineseNumber(value: number): string {
  const [tens, ones] = [Math.floor(value / 10), value % 10];
  if (!tens) return DIGITS[ones]!;
  return `${tens > 1 ? DIGITS[tens] : ''}十${ones ? DIGITS[ones] : ''}`;
}

/** Rounds a price or an amount to one that people remember: two digits, then zeros. */
export function rounded(value: number): number {
  const unit = 10 ** Math.max(0, Math.floor(Math.log10(Math.max(value, 1))) - 1);
  return Math.round(value / unit) * unit;
}
