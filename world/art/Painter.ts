/**
 * Paints pictures and makes sounds and fonts, all into `generated/`. Files that somebody asks for come first, and the
 * others follow in the background. Finished files are kept for the next start.
 */
import { copyFileSync, existsSync } from 'node:fs';
import { join } from 'node:path';
import { Crew, type Job } from './Crew';
import type { Plan } from './plan';
import { GENERATED, MadeRecord } from './record';

/** The client loads this file first, so this is the moment to check whether the code has changed. */
const FIRST = 'version.json';

/**
 * Files outside the plan that may be painted. Otherwise a stranger could fill the disk by asking for more and more
 * names.
 */
const MOST_UNPLANNED = 30;

export interface Background {
  /** Number of processes for the work in the background. Files that somebody asks for have their own. */
  helpers: number;
  /** True to run with normal priority, not below other programs. */
  isUrgent?: boolean;
  /** Chooses the files to make. Without it, all are made. */
  isWanted?(address: string): boolean;
  tell?(done: number, all: number): void;
}

export class Painter {
  private crew: Crew | null = null;
  private opened: MadeRecord | null = null;
  private readonly underWay = new Map<string, Promise<boolean>>();
  /** Errors by address. */
  readonly failures = new Map<string, string>();

  private background: Background | null = null;
  /** Settles when it is known which files are out of date. */
  private planned: Promise<unknown> = Promise.resolve();
  private readonly states = new Map<string, string>();
  private readonly unplanned = new Set<string>();
  private readonly outdated = new Set<string>();
  /** Files that the present crew has made. They can't be out of date. */
  private readonly made = new Set<string>();

  private get record(): MadeRecord {
    this.opened ??= new MadeRecord();
    return this.opened;
  }

  /** Settles with the path of a file when it is finished, or with null when it can't be made. */
  async fileOf(address: string): Promise<string | null> {
    if (address === FIRST && this.background && this.crew?.isOutdated) void this.paintAll(this.background);
    const file = join(GENERATED, address);
    if (existsSync(file)) {
      await this.planned;
      if (!this.outdated.has(address)) return file;
    }
    // Files without a folder are lists of all others. They are written together with the plan.
    if (address.includes('/') && this.mayMake(address) && (await this.make(address))) return file;
    await this.planned;
    return existsSync(file) ? file : null;
  }

  /** There is no limit before the plan is made, since the start screen must not wait for it. */
  private mayMake(address: string): boolean {
    if (!this.states.size || this.states.has(address)) return true;
    if (this.unplanned.size < MOST_UNPLANNED) this.unplanned.add(address);
    return this.unplanned.has(address);
  }

  private async make(address: string): Promise<boolean> {
    this.crew ??= new Crew();
    const { crew } = this;
    if (!this.underWay.has(address)) crew.ask(this.jobFor(address, crew));
    if (await this.underWay.get(address)) return true;
    // The code has changed meanwhile, and a new crew has begun.
    return crew !== this.crew && this.make(address);
  }

  /** Makes all files that are missing or out of date. From now on, `fileOf` also renews files that are out of date. */
  async paintAll(background: Background): Promise<Plan | null> {
    this.background = background;
    this.crew?.close();
    const crew = new Crew();
    this.crew = crew;
    this.made.clear();
    const planning = this.makePlan(crew);
    this.planned = planning;
    const plan = await planning;
    if (!plan || crew !== this.crew) return null;
    if (crew.isOutdated) return this.paintAll(background);
    const { helpers, isUrgent = false, isWanted = () => true } = background;
    const wanted = [...this.outdated].filter(isWanted);
    if (!wanted.length) return plan;
    await crew.workOff(this.jobsFor(wanted, crew), Math.min(helpers, wanted.length), isUrgent);
    await Promise.all(this.underWay.values());
    // Everything is finished. The new lists allow browsers to keep what each visit needs.
    if (crew === this.crew) await this.makePlan(crew);
    return plan;
  }

  close(): void {
    this.crew?.close();
    this.opened?.close();
  }

  private makePlan(crew: Crew): Promise<Plan | null> {
    return new Promise((planned) => {
      const finish: Job['finish'] = (answer) => {
        if (answer?.error) console.error(answer.error);
        // A plan for newer code would take what this crew has made for up to date.
        if (answer?.plan && crew === this.crew && !crew.isOutdated) this.follow(answer.plan);
        planned(answer?.plan ?? null);
      };
      crew.ask({ order: 'plan', finish });
    });
  }

  private follow({ states, outdated }: Plan): void {
    // Making a plan deletes all files outside it, so there is room for new ones.
    this.unplanned.clear();
    this.states.clear();
    for (const [address, state] of states) this.states.set(address, state);
    this.outdated.clear();
    for (const address of outdated) if (!this.made.has(address)) this.outdated.add(address);
    for (const address of this.made) this.record.setState(address, this.states.get(address) ?? '');
  }

  private *jobsFor(addresses: readonly string[], crew: Crew): Generator<Job, undefined> {
    let done = 0;
    for (const address of addresses) {
      this.background?.tell?.(done++, addresses.length);
      // Another program may have made the file meanwhile.
      const isThere = existsSync(join(GENERATED, address));
      if (isThere && this.record.stateOf(address) === this.states.get(address)) this.outdated.delete(address);
      if (this.outdated.has(address) && !this.underWay.has(address)) yield this.jobFor(address, crew);
    }
    this.background?.tell?.(done, addresses.length);
  }

  private jobFor(address: string, crew: Crew): Job {
    const file = crew.newFile();
    let settle: (isMade: boolean) => void;
    this.underWay.set(address, new Promise((settled) => (settle = settled)));
    const finish: Job['finish'] = async (answer) => {
      const fail = (error: string) => {
        // Only names in the plan are remembered. Other names could fill the memory.
        if (this.states.has(address)) this.failures.set(address, error);
        return false;
      };
      const keep = () => this.keep(address, file, answer?.sameAs).catch((error: Error) => fail(error.message));
      const isMade = !!answer && (answer.error ? fail(answer.error) : await keep());
      this.underWay.delete(address);
      settle(isMade);
    };
    return { order: { address, file }, finish };
  }

  /** Puts a finished file into its place. `twin` is another file with the same content, which is copied. */
  private async keep(address: string, file: string, twin?: string): Promise<boolean> {
    if (twin && !(await this.make(twin))) return false;
    if (twin) copyFileSync(join(GENERATED, twin), file);
    this.record.keep(address, this.states.get(address) ?? '', file);
    this.made.add(address);
    this.outdated.delete(address);
    return true;
  }
}
