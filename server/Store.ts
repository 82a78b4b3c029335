/**
 * All that the server keeps: named values in one SQLite file. Whoever asks for a value gets a plain object and changes
 * it freely; what a piece of work has changed is written when it succeeds and forgotten when it fails. Changes of many
 * requests reach the disk together, and nobody is answered before theirs are there.
 */
import { mkdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import Database from 'better-sqlite3';

interface Entry {
  key: string;
  /** As it was last kept; null for a value that is new. */
  text: string | null;
  value?: object;
}

interface Waiting {
  written: Promise<void>;
  done: () => void;
  failed: (reason: unknown) => void;
}

/** No value has this text. */
const NOT_WRITTEN = '';

/** Values that stay at hand; the longest unused ones are read from the disk again when somebody asks. */
const MOST_AT_HAND = 5000;
/** Characters of their texts: a few hundred players with the largest saves would fill the memory otherwise. */
const MOST_TEXT = 100_000_000;

/** What is wrong with the folder, by the code of the failure. */
const TROUBLES: Readonly<Record<string, string>> = {
  EACCES: 'this user may not write there',
  EPERM: 'this user may not write there',
  EROFS: 'the disk is read-only',
  ENOENT: "the folder can't be made there",
  ENOTDIR: 'a file stands in its place',
  EEXIST: 'a file stands in its place',
  ENOSPC: 'the disk is full',
  SQLITE_FULL: 'the disk is full',
  SQLITE_BUSY: 'another running game keeps its players there',
  SQLITE_READONLY: 'its files are read-only',
  SQLITE_CANTOPEN: "game.sqlite can't be opened",
  SQLITE_NOTADB: 'game.sqlite is damaged',
  SQLITE_CORRUPT: 'game.sqlite is damaged',
  EMPTIED: 'game.sqlite has lost all that it held; put a copy back, or take it away to begin anew',
};

function explain(folder: string, error: unknown): Error {
  const { code = '', message } = error as { code?: string; message: string };
  const trouble = TROUBLES[code] ?? TROUBLES[code.split('_').slice(0, 2).join('_')] ?? message;
  return new Error(`The players can't be kept in ${folder}: ${trouble}. Mend that, or set DATA to another folder.`);
}

export class Store {
  private readonly file: Database.Database;
  private readonly entries = new Map<string, Entry>();
  private textAtHand = 0;
  /** What the running piece of work has asked for, with the text that it has now, and what it wants done afterwards. */
  private touched: Map<Entry, string> | null = null;
  private wishes: (() => void)[] = [];
  /** Texts that are not on the disk yet; null takes a value away. */
  private readonly unwritten = new Map<string, string | null>();
  private afterwards: (() => void)[] = [];
  private waiting: Waiting | null = null;
  private readonly select: Database.Statement;
  private readonly writeAll: () => void;

  constructor(private readonly folder: string) {
    try {
      mkdirSync(folder, { recursive: true, mode: 0o700 });
      const path = join(folder, 'game.sqlite');
      // An empty file passes for a new one, and the players would be gone without a word.
      if (statSync(path, { throwIfNoEntry: false })?.size === 0) throw { code: 'EMPTIED' };
      this.file = new Database(path, { timeout: 1000 });
    } catch (error) {
      throw explain(folder, error);
    }
    try {
      this.file.pragma('locking_mode = EXCLUSIVE');
      this.file.pragma('journal_mode = WAL');
      this.file.pragma('synchronous = FULL');
      this.file.exec('CREATE TABLE IF NOT EXISTS kept (key TEXT PRIMARY KEY, text TEXT NOT NULL) WITHOUT ROWID');
      // Better found now than by the player whose record it is.
      if (this.file.pragma('quick_check(1)', { simple: true }) !== 'ok') throw { code: 'SQLITE_CORRUPT' };
    } catch (error) {
      this.file.close();
      throw explain(folder, error);
    }
    this.select = this.file.prepare('SELECT text FROM kept WHERE key = ?');
    const put = this.file.prepare('INSERT OR REPLACE INTO kept VALUES (?, ?)');
    const take = this.file.prepare('DELETE FROM kept WHERE key = ?');
    this.writeAll = this.file.transaction(() => {
      for (const [key, text] of this.unwritten) text === null ? take.run(key) : put.run(key, text);
    });
  }

  get isOpen(): boolean {
    return this.file.open;
  }

  /** The value under a name, or a fresh one. Only for use inside `attempt`, each of which lets `check` see it first. */
  value<T extends object>(key: string, fresh: () => T, check?: (value: T) => void): T {
    if (!this.touched) throw new Error(`"${key}" was asked for outside of a piece of work`);
    const entry = this.entry(key);
    entry.value ??= entry.text === null ? fresh() : JSON.parse(entry.text);
    if (check && !this.touched.has(entry)) check(entry.value as T);
    this.touched.set(entry, NOT_WRITTEN);
    return entry.value as T;
  }

  has(key: string): boolean {
    const entry = this.entries.get(key);
    return entry ? entry.text !== null || entry.value !== undefined : this.textOf(key) !== null;
  }

  /** Takes values away for good. */
  remove(keys: readonly string[]): void {
    for (const key of keys) {
      this.forget(key);
      this.unwritten.set(key, null);
    }
    if (keys.length) this.schedule();
  }

  /**
   * Runs a piece of work. When it throws, every value is again what it was before. `onChange` runs at the end of work
   * that has changed something, and may change more: what it has asked for itself.
   */
  attempt<T>(work: () => T, onChange?: (result: T) => void): T {
    if (this.touched) return work();
    const touched = new Map<Entry, string>();
    const writeDown = () => {
      for (const [entry, text] of touched) if (text === NOT_WRITTEN) touched.set(entry, JSON.stringify(entry.value));
    };
    this.touched = touched;
    this.wishes = [];
    try {
      const result = work();
      writeDown();
      if (onChange && [...touched].some(([{ text }, now]) => text !== now)) {
        onChange(result);
        writeDown();
      }
      for (const [entry, text] of touched) this.change(entry, text);
      this.afterwards.push(...this.wishes);
      if (this.wishes.length) this.schedule();
      return result;
    } catch (error) {
      for (const entry of touched.keys()) entry.value = undefined;
      throw error;
    } finally {
      this.touched = null;
      this.release();
    }
  }

  /** What the running piece of work wants done when its changes are safe. */
  afterwardsDo(wish: () => void): void {
    this.wishes.push(wish);
  }

  /** Settles when all that has changed so far is on the disk. */
  async written(): Promise<void> {
    await this.waiting?.written;
  }

  close(): void {
    this.write();
    this.file.close();
  }

  /** The entries stand in the order in which they were last used. */
  private entry(key: string): Entry {
    const entry = this.entries.get(key) ?? { key, text: this.textOf(key) };
    this.forget(key);
    this.entries.set(key, entry);
    this.textAtHand += entry.text?.length ?? 0;
    return entry;
  }

  private forget(key: string): void {
    this.textAtHand -= this.entries.get(key)?.text?.length ?? 0;
    this.entries.delete(key);
  }

  private textOf(key: string): string | null {
    const waiting = this.unwritten.get(key);
    if (waiting !== undefined) return waiting;
    return (this.select.get(key) as { text: string } | undefined)?.text ?? null;
  }

  private release(): void {
    for (const key of this.entries.keys()) {
      if (this.entries.size <= MOST_AT_HAND && this.textAtHand <= MOST_TEXT) return;
      this.forget(key);
    }
  }

  private change(entry: Entry, text: string): void {
    if (entry.text === text) return;
    if (this.entries.get(entry.key) === entry) this.textAtHand += text.length - (entry.text?.length ?? 0);
    entry.text = text;
    this.unwritten.set(entry.key, text);
    this.schedule();
  }

  /** Everything that arrives until the program has a moment goes to the disk in one go. */
  private schedule(): void {
    if (this.waiting) return;
    let done = () => {};
    let failed: (reason: unknown) => void = () => {};
    const written = new Promise<void>((resolve, reject) => {
      done = resolve;
      failed = reject;
    });
    written.catch(() => {});
    this.waiting = { written, done, failed };
    setImmediate(() => this.write());
  }

  private write(): void {
    const { waiting, afterwards } = this;
    if (!waiting) return;
    this.waiting = null;
    this.afterwards = [];
    try {
      this.writeAll();
    } catch (error) {
      // The disk holds the last state that anybody was told: begin again from there.
      console.error(explain(this.folder, error).message);
      this.entries.clear();
      this.textAtHand = 0;
      this.unwritten.clear();
      waiting.failed(error);
      return;
    }
    this.unwritten.clear();
    waiting.done();
    for (const wish of afterwards) wish();
  }
}
