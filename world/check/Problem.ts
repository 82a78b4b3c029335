/** A mistake in the world's data, with the table, row and field in which it is. */
export interface Problem {
  table: string;
  /** Index of the row. A mistake of the whole table has none. */
  row?: number;
  field?: string;
  text: string;
}

export const tell = ({ table, row, field, text }: Problem): string =>
  [table, row !== undefined && `row ${row}`, field].filter(Boolean).join(', ').concat(': ', text);
