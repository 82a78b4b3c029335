/**
 * Has pictures, sounds and fonts made into `generated/`: what somebody asks for at once, and all others in the background
 * when it is told to. What is finished stays for the next time.
 */
import { copyFileSync, existsSync } from 'node:fs';
import { join } from 'node:path';
import { Crew, type Job } from './Crew';
import type { Plan } from './plan';
import { GENERATED, MadeRecord } from './record';

/** The first thing that a page reads: a good moment to look whether the code has changed. */
const FIRST = 'version.json';

/** Names beyond the plan that are painted in one run: anybody may ask for ever new ones, and what is painted stays. */
const MOST_UNPLANNED = 30;

export interface Background {
  /** How many processes it may take besides those that make what is asked for. */
  helpers: number;
  /** Of equal rank with everything else that runs on the machine. */
  isUrgent?: boolean;
  /** Only these, when not everything is wanted. */
  isWanted?(address: string): boolean;
  tell?(done: number, all: number): void;
}

export class Painter {
  private crew: Crew | null = null;
  private opened: MadeRecord | null = null;
  private readonly underWay = new Map<string, Promise<boolean>>();
  /** What went wrong, by address. */
  readonly failures = new Map<string, string>();

  private background: Background | null = null;
  /** Settles when it is known what is out of date. */
  private planned: Promise<unknown> = Promise.resolve();
  private readonly states = new Map<string, string>();
  private unplanned = 0;
  private readonly outdated = new Set<string>();
  /** What the present crew has made, which is never out of date. */
  private readonly made = new Set<string>();

  private get record(): MadeRecord {
    this.opened ??= new MadeRecord();
    return this.opened;
  }

  /** Where it lies, as soon as it is there; null for what nobody can make. */
  async fileOf(address: string): Promise<string | null> {
    if (address === FIRST && this.background && this.crew?.isOutdated) void this.paintAll(this.background);
    const file = join(GENERATED, address);
    if (existsSync(file)) {
      await this.planned;
      if (!this.outdated.has(address)) return file;
    }
    // What lies in no folder tells what there is, and comes with the plan.
    if (address.includes('/') && this.mayMake(address) && (await this.make(address))) return file;
    await this.planned;
    return existsSync(file) ? file : null;
  }

  private mayMake(address: string): boolean {
    if (!this.states.size || this.states.has(address)) return true;
    this.unplanned += 1;
    return this.unplanned <= MOST_UNPLANNED;
  }

  private async make(address: string): Promise<boolean> {
    this.crew ??= new Crew();
    const { crew } = this;
    if (!this.underWay.has(address)) crew.ask(this.jobFor(address, crew));
    if (await this.underWay.get(address)) return true;
    // The code has changed meanwhile: others make it now.
    return crew !== this.crew && this.make(address);
  }

  /** Makes all that is missing or out of date. From then on nothing out of date is handed out, even after a change. */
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
    // All atlases are there now: from the next visit on, browsers may keep them.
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
        if (answer?.plan && crew === this.crew) this.follow(answer.plan);
        planned(answer?.plan ?? null);
      };
      crew.ask({ order: 'plan', finish });
    });
  }

  private follow({ states, outdated }: Plan): void {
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
      // Another program may have made it meanwhile.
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
        // Anybody may ask for what does not exist, under ever new names.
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

  /** `twin` is another file with the same bytes. */
  private async keep(address: string, file: string, twin?: string): Promise<boolean> {
    if (twin && !(await this.make(twin))) return false;
    if (twin) copyFileSync(join(GENERATED, twin), file);
    this.record.keep(address, this.states.get(address) ?? '', file);
    this.made.add(address);
    this.outdated.delete(address);
    return true;
  }
}
