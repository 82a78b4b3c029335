/** A data table whose rows are handed out as they stand, each time as copies that the caller may change. */
import { TableReader } from '../../state/readers/TableReader';

export abstract class RowCopies<Row extends { id: number }> extends TableReader<Row> {
  protected copies(): Row[] {
    return (this.slot() ?? []).flatMap((row) => (row ? [{ ...row }] : []));
  }

  /** A number and its text name the same row. */
  protected copyOf(id: number | string): Row | undefined {
    const row = (this.slot() ?? []).find((found) => found && String(found.id) === String(id));
    return row ? { ...row } : undefined;
  }
}
