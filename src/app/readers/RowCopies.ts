/** Reader that gives copies of a table's rows, which the caller may change. */
import { TableReader } from '../../state/readers/TableReader';

export abstract class RowCopies<Row extends { id: number }> extends TableReader<Row> {
  protected copies(): Row[] {
    return (this.slot() ?? []).flatMap((row) => (row ? [{ ...row }] : []));
  }

  /** `id` can be a number or its text. */
  protected copyOf(id: number | string): Row | undefined {
    const row = (this.slot() ?? []).find((found) => found && String(found.id) === String(id));
    return row ? { ...row } : undefined;
  }
}
