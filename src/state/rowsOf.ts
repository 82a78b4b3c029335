/** Returns the rows of a table without its gaps. A table that has not been loaded has no rows. */
export const rowsOf = <Row>(table: readonly (Row | null | undefined)[] | null): Row[] =>
  (table ?? []).filter((row): row is Row => row != null);
