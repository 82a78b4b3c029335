/**
 * Typed access to a data table for the newer screens, which share one copy of each row. The copy is renewed when the
 * table was replaced, as after a log-in.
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

  /** Converts a table row to what the reader returns: a copy, or an object with methods. */
  protected read(row: Source): Row {
    return { ...row } as Row;
  }

  /** All rows. The list is filled again if a screen has emptied it. */
  protected all(): Row[] {
    if (this.slot() !== this.copied || !this.rows.length) this.initCfg();
    return this.rows;
  }

  /** The first row with this value. Numbers and their texts are equal. */
  protected find(member: keyof Row, value: Id): Row | undefined {
    return this.all().find((row) => row[member] == value);
  }
}
