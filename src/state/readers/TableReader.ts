/**
 * Typed access to one data table for the newer screens. All of them share one copy of each row, and a copy follows its
 * table: when another one lies in the slot, after a log-in, it is made again.
 */
import type { Table } from '../rows';

type Id = number | string;

export abstract class TableReader<Row extends object> {
  private copied: Table<Row> | null = null;
  private rows: Row[] = [];

  constructor(protected readonly slot: () => Table<Row>) {}

  static getInstance<Reader>(this: (new () => Reader) & { instance?: Reader }): Reader {
    this.instance ??= new this();
    return this.instance;
  }

  protected all(): Row[] {
    const table = this.slot();
    if (table !== this.copied) {
      this.copied = table;
      this.rows = (table ?? []).flatMap((row) => (row ? [{ ...row }] : []));
    }
    return this.rows;
  }

  /** The first row whose member has the value; numbers and their texts are the same. */
  protected find(member: keyof Row, value: Id): Row | undefined {
    return this.all().find((row) => row[member] == value);
  }
}
