/**
 * Remembers from which state of the code each file in `generated/` was made. Several programs may paint at the same
 * time, and finished files count even if a program is stopped.
 */
import { mkdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import Database from 'better-sqlite3';

export const GENERATED = fileURLToPath(new URL('../../generated/', import.meta.url));

/** Replaces a file at once. A program that reads it at that moment gets either the old or the new one, never a part. */
export function replaceFile(file: string, bytes: Uint8Array): void {
  const finished = `${file}.${process.pid}.new`;
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(finished, bytes);
  renameSync(finished, file);
}

export class MadeRecord {
  private readonly database: Database.Database;

  constructor(private readonly folder = GENERATED) {
    mkdirSync(folder, { recursive: true });
    this.database = new Database(join(folder, '.made.sqlite'));
    // Nothing waits for the disk here: that would take long for 5,000 files. After a power cut, some are painted again.
    this.database.pragma('journal_mode = WAL');
    this.database.pragma('synchronous = OFF');
    this.database.exec(`
      create table if not exists made (address text primary key, state text not null) without rowid;
      create table if not exists notes (name text primary key, text text not null) without rowid;
    `);
  }

  /** State behind each file, by address. */
  states(): Map<string, string> {
    const rows = this.database.prepare<[], [string, string]>('select address, state from made').raw().all();
    return new Map(rows);
  }

  stateOf(address: string): string | undefined {
    return this.database.prepare<[string], string>('select state from made where address = ?').pluck().get(address);
  }

  /** Notes the state of a file that exists already. */
  setState(address: string, state: string): void {
    this.database.prepare('insert or replace into made values (?, ?)').run(address, state);
  }

  /** Puts a finished file into its place, and notes its state in the same step. */
  keep(address: string, state: string, finished: string): void {
    const target = join(this.folder, address);
    mkdirSync(dirname(target), { recursive: true });
    this.together(() => {
      this.setState(address, state);
      renameSync(finished, target);
    });
  }

  write(address: string, bytes: Uint8Array, state: string): void {
    this.together(() => {
      this.setState(address, state);
      replaceFile(join(this.folder, address), bytes);
    });
  }

  remove(address: string): void {
    this.together(() => {
      this.database.prepare('delete from made where address = ?').run(address);
      rmSync(join(this.folder, address), { force: true });
    });
  }

  /** Reads a text that was kept under a name. */
  note(name: string): string | undefined {
    return this.database.prepare<[string], string>('select text from notes where name = ?').pluck().get(name);
  }

  setNote(name: string, text: string): void {
    this.database.prepare('insert or replace into notes values (?, ?)').run(name, text);
  }

  close(): void {
    this.database.close();
  }

  private together(work: () => void): void {
    this.database.transaction(work).immediate();
  }
}
