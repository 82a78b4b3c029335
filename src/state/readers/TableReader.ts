/**
 * Typed access to one data table for the newer screens. All of them share one copy of each row, and a copy follows its
 * table: when another one lies in the slot, after a log-in, it is made again.
 */
import type { Table } from '../rows';

type Id = number | string;

export abstract class TableReader<Source extends object, Row extends Source = Source> {
  private copied: Table<Source> | null = null;
  private rows: Row[] = [];

  constructor(protected readonly slot: () => Table<Source>) {}

  static getInstance<Reader>(this: (new () => Reader) & { instance?: Reader }): Reader {
    this.instance ??= new this();
    return this.instance;
  }

  initCfg(): void {
    this.copied = this.slot();
    this.rows = (this.copied ?? []).flatMap((row) => (row ? [this.read(row)] : []));
  }

  /** Makes what the reader hands out for a row: a copy, or an object of a class with operations. */
  protected read(row: Source): Row {
    return { ...row } as Row;
  }

  /** All rows, in the reader's own list: screens may have emptied it. */
  protected all(): Row[] {
    if (this.slot() !== this.copied || !this.rows.length) this.initCfg();
    return this.rows;
  }

  /** The first row whose member has the value; numbers and their texts are the same. */
  protected find(member: keyof Row, value: Id): Row | undefined {
    return this.all().find((row) => row[member] == value);
  }
}
