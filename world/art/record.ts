/**
 * Keeps which state of the code each file in `generated/` was made from. Several programs may paint at the same time, and
 * what is done stays done when one of them is stopped.
 */
import { mkdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import Database from 'better-sqlite3';

export const GENERATED = fileURLToPath(new URL('../../generated/', import.meta.url));

/** Whoever reads the file meanwhile gets all of the old one. */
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
    // Should the power fail, some pictures are painted again: waiting for the disk 5,000 times costs more.
    this.database.pragma('journal_mode = WAL');
    this.database.pragma('synchronous = OFF');
    this.database.exec(`
      create table if not exists made (address text primary key, state text not null) without rowid;
      create table if not exists notes (name text primary key, text text not null) without rowid;
    `);
  }

  /** The state from which each file was made. */
  states(): Map<string, string> {
    const rows = this.database.prepare<[], [string, string]>('select address, state from made').raw().all();
    return new Map(rows);
  }

  stateOf(address: string): string | undefined {
    return this.database.prepare<[string], string>('select state from made where address = ?').pluck().get(address);
  }

  /** What a file was made from, when that is known later than the file is there. */
  setState(address: string, state: string): void {
    this.database.prepare('insert or replace into made values (?, ?)').run(address, state);
  }

  /** Puts a finished file in its place. Nobody ever reads half of it, nor finds another state noted than the file's. */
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

  /** Something else that is worth remembering, as a text. */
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
