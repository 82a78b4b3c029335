/** The rows of a table without its holes; a table that never came has none. */
export const rowsOf = <Row>(table: readonly (Row | null)[] | null): Row[] =>
  (table ?? []).filter((row): row is Row => !!row);
