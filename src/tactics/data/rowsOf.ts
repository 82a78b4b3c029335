/** Returns the rows of a table without empty entries. A table that has not been loaded has no rows. */
export const rowsOf = <Row>(table: readonly (Row | null)[] | null): Row[] =>
  (table ?? []).filter((row): row is Row => !!row);
