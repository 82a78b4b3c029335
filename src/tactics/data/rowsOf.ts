/** The rows of a table without its empty places. A table that was never loaded has none. */
export const rowsOf = <Row>(table: readonly (Row | null)[] | null): Row[] =>
  (table ?? []).filter((row): row is Row => !!row);
