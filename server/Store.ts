/**
 * Keeps all data of the server as named values in one SQLite file. A value is a plain object that the caller may
 * change. When a transaction succeeds, its changes are saved; when it fails, they are undone. Changes of many requests
 * are written together, and no request is answered before its own are on the disk.
 */
import { mkdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import Database from 'better-sqlite3';

interface Entry {
  key: string;
  /** JSON as it was last saved; null for a new value. */
  text: string | null;
  value?: object;
}

interface Waiting {
  written: Promise<void>;
  done: () => void;
  failed: (reason: unknown) => void;
}

/** Marks a changed value whose text has not been made yet. A real text is never empty. */
const NOT_WRITTEN = '';

/** Limits of what stays in memory: values, and characters of their texts. Other values are read from the disk again. */
const AT_HAND = { values: 5000, characters: 100_000_000 };

/** What the codes of errors mean, in words for whoever runs the server. */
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
  SQLITE_IOERR_LOCK: 'this user may not write game.sqlite, or its disk knows no locks',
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
  /** Values used by the running transaction, with their new texts. */
  private touched: Map<Entry, string> | null = null;
  /** Callbacks of the running transaction. They are dropped when it fails. */
  private callbacks: (() => void)[] = [];
  /** Texts that are not on the disk yet; null means that the value is to be deleted. */
  private readonly unwritten = new Map<string, string | null>();
  /** Callbacks of earlier transactions, whose changes are not on the disk yet. */
  private waitingCallbacks: (() => void)[] = [];
  private waiting: Waiting | null = null;
  private readonly select: Database.Statement;
  private readonly writeAll: () => void;

  constructor(
    private readonly folder: string,
    private readonly atHand = AT_HAND,
  ) {
    try {
      mkdirSync(folder, { recursive: true, mode: 0o700 });
      const path = join(folder, 'game.sqlite');
      // SQLite takes an empty file for a new database. All players would be gone, and nobody would be told.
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
      // A damaged file is reported at the start, not to the player whose data is lost.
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

  /** Gets a value by its name, or a fresh one. Works only inside a transaction; `check` runs once in each. */
  value<T extends object>(key: string, fresh: () => T, check?: (value: T) => void): T {
    if (!this.touched) throw new Error(`"${key}" was asked for outside of a transaction`);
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

  remove(keys: readonly string[]): void {
    for (const key of keys) {
      this.entries.delete(key);
      this.unwritten.set(key, null);
    }
    if (keys.length) this.schedule();
  }

  /**
   * Runs `work` as one transaction: when it throws, all values are as before. When it has changed something, `onChange`
   * runs at its end. That may change more, but has to ask for each value again. Inside another transaction, `work` is a
   * part of that one.
   */
  transaction<T>(work: () => T, onChange?: (result: T) => void): T {
    if (this.touched) return work();
    const touched = new Map<Entry, string>();
    const writeDown = () => {
      for (const [entry, text] of touched) if (text === NOT_WRITTEN) touched.set(entry, JSON.stringify(entry.value));
    };
    this.touched = touched;
    this.callbacks = [];
    try {
      const result = work();
      writeDown();
      if (onChange && [...touched].some(([{ text }, now]) => text !== now)) {
        onChange(result);
        writeDown();
      }
      for (const [entry, text] of touched) this.change(entry, text);
      this.waitingCallbacks.push(...this.callbacks);
      if (this.callbacks.length) this.schedule();
      return result;
    } catch (error) {
      for (const entry of touched.keys()) entry.value = undefined;
      throw error;
    } finally {
      this.touched = null;
      this.release();
    }
  }

  /** Calls `callback` after the changes of the running transaction have been saved. */
  afterCommit(callback: () => void): void {
    this.callbacks.push(callback);
  }

  /** Settles when all changes so far are on the disk. */
  async written(): Promise<void> {
    await this.waiting?.written;
  }

  close(): void {
    this.write();
    this.file.close();
  }

  /** Moves the entry to the end, so that the longest unused ones stand first. */
  private entry(key: string): Entry {
    const entry = this.entries.get(key) ?? { key, text: this.textOf(key) };
    this.entries.delete(key);
    this.entries.set(key, entry);
    return entry;
  }

  private textOf(key: string): string | null {
    const waiting = this.unwritten.get(key);
    if (waiting !== undefined) return waiting;
    return (this.select.get(key) as { text: string } | undefined)?.text ?? null;
  }

  /** Drops the longest unused values from memory until the rest keeps to the limits. */
  private release(): void {
    let characters = 0;
    for (const { text } of this.entries.values()) characters += text?.length ?? 0;
    for (const [key, { text }] of this.entries) {
      if (this.entries.size <= this.atHand.values && characters <= this.atHand.characters) return;
      characters -= text?.length ?? 0;
      this.entries.delete(key);
    }
  }

  private change(entry: Entry, text: string): void {
    if (entry.text === text) return;
    entry.text = text;
    this.unwritten.set(entry.key, text);
    this.schedule();
  }

  /** Writes soon, so that the changes of all requests that have arrived meanwhile are written together. */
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
    const { waiting, waitingCallbacks } = this;
    if (!waiting) return;
    this.waiting = null;
    this.waitingCallbacks = [];
    try {
      this.writeAll();
    } catch (error) {
      // Nobody has been told of these changes. Go on from what is on the disk.
      console.error(explain(this.folder, error).message);
      this.entries.clear();
      this.unwritten.clear();
      waiting.failed(error);
      return;
    }
    this.unwritten.clear();
    waiting.done();
    for (const callback of waitingCallbacks) callback();
  }
}
