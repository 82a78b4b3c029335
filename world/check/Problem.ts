/** A mistake in the world's data, by the table, row and field where it stands. */
export interface Problem {
  table: string;
  /** Place in the table; nothing when the table as a whole is meant. */
  row?: number;
  field?: string;
  text: string;
}

export const tell = ({ table, row, field, text }: Problem): string =>
  [table, row !== undefined && `row ${row}`, field].filter(Boolean).join(', ').concat(': ', text);
