/**
 * Runs the processes that make pictures and sounds. A crew keeps the code with which it began, even if files change.
 */
import { type ChildProcess, fork } from 'node:child_process';
import { existsSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { constants, setPriority } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { Plugin } from 'vite';
import { type BundledCode, bundle, isUnchanged } from './bundle';
import { familyFolders } from './recipes';
import { GENERATED, replaceFile } from './record';
import type { Answer, Order } from './worker';

/**
 * Number of processes that only make files which somebody waits for, and the time that an idle one of them stays, in
 * milliseconds.
 */
const AT_SERVICE = 4;
const STAY = 20_000;

/** File that keeps the bundled recipes for the next start. */
const KEPT = join(GENERATED, '.recipes.json');

interface Kept extends BundledCode {
  start: string;
}

/** Puts all recipes into one file, which a process reads at once. */
async function bundleRecipes(): Promise<BundledCode> {
  const START = 'painting';
  const families = familyFolders();
  const begin = [
    `import { work } from ${JSON.stringify(fileURLToPath(new URL('./worker.ts', import.meta.url)))};`,
    ...families.map(({ module }, index) => `import { recipes as recipes${index} } from ${JSON.stringify(module)};`),
    `work([${families.map((family, index) => `{ ...${JSON.stringify(family)}, recipes: recipes${index} }`)}]);`,
  ].join('\n');
  const kept = existsSync(KEPT) ? (JSON.parse(readFileSync(KEPT, 'utf8')) as Kept) : null;
  if (kept?.start === begin && isUnchanged(kept)) return kept;
  const start: Plugin = {
    name: 'all-recipes',
    resolveId: (id) => (id === START ? id : null),
    load: (id) => (id === START ? begin : null),
    // In the bundle, `import.meta.url` must still name each module's own file.
    transform: (text, id) => text.replaceAll('import.meta.url', JSON.stringify(pathToFileURL(id).href)),
  };
  const bundled = await bundle(START, {}, start);
  replaceFile(KEPT, Buffer.from(JSON.stringify({ start: begin, ...bundled })));
  return bundled;
}

const FOLDER = '.painting-';

const isRunning = (id: number) => {
  try {
    return process.kill(id, 0);
  } catch {
    return false;
  }
};

/** Creates a folder for the code and for unfinished files. Folders of programs that were killed are deleted here. */
function newFolder(): string {
  mkdirSync(GENERATED, { recursive: true });
  for (const name of readdirSync(GENERATED)) {
    if (name.startsWith(FOLDER) && !isRunning(Number.parseInt(name.slice(FOLDER.length), 10)))
      rmSync(join(GENERATED, name), { recursive: true, force: true });
  }
  return mkdtempSync(join(GENERATED, `${FOLDER}${process.pid}-`));
}

class Worker {
  private readonly process: ChildProcess;
  private answered: (answer: Answer | null) => void = () => {};
  isGone = false;

  constructor(script: string, isUrgent: boolean) {
    // Drawing leaves many short-lived objects. More memory for them saves time.
    this.process = fork(script, { execArgv: ['--max-semi-space-size=32'] });
    if (!isUrgent) setPriority(this.process.pid!, constants.priority.PRIORITY_BELOW_NORMAL);
    const leave = () => {
      this.isGone = true;
      this.answered(null);
    };
    this.process.on('message', (answer: Answer) => this.answered(answer));
    this.process.on('exit', leave);
    this.process.on('error', leave);
  }

  /** Settles with null when the process dies while it works. */
  carriesOut(order: Order): Promise<Answer | null> {
    return new Promise((answered) => {
      this.answered = answered;
      if (this.isGone) answered(null);
      else this.process.send(order);
    });
  }

  end(): void {
    this.process.kill();
    this.answered(null);
  }
}

export interface Job {
  order: Order;
  /** Called with the answer, or with null when no process can do the job. */
  finish(answer: Answer | null): void;
}

export class Crew {
  private readonly folder = newFolder();
  private readonly script = this.writeScript();
  /** Files of the project that the recipes were bundled from. */
  private sources: BundledCode['files'] = {};
  private readonly workers = new Set<Worker>();
  private readonly queue: Job[] = [];
  private atService = 0;
  /** Processes without work. Each takes its next job through such a function. */
  private readonly idle: ((job: Job) => void)[] = [];
  private files = 0;
  private hasWorked = false;
  private isClosed = false;

  /** Path for a file that is being written. */
  newFile = () => join(this.folder, String(++this.files));

  /** True when the code has changed since this crew began. */
  get isOutdated(): boolean {
    return this.isClosed || !isUnchanged({ files: this.sources });
  }

  /** Takes a job that is done before all others. */
  ask(job: Job): void {
    const take = this.idle.pop();
    if (this.isClosed) job.finish(null);
    else if (take) take(job);
    else {
      this.queue.push(job);
      if (this.atService < AT_SERVICE) void this.serve();
    }
  }

  /** Does all jobs with additional processes. With `isUrgent`, these also take the jobs that somebody waits for. */
  async workOff(jobs: Iterator<Job, undefined>, helpers: number, isUrgent: boolean): Promise<void> {
    const help = () => this.employ(isUrgent, () => (isUrgent && this.queue.shift()) || jobs.next().value);
    await Promise.all(Array.from({ length: helpers }, help));
  }

  close(): void {
    this.isClosed = true;
    for (const worker of this.workers) worker.end();
    for (const { finish } of this.queue.splice(0)) finish(null);
    rmSync(this.folder, { recursive: true, force: true });
  }

  private async writeScript(): Promise<string> {
    const file = join(this.folder, 'worker.mjs');
    try {
      const { code, files } = await bundleRecipes();
      this.sources = files;
      if (!this.isClosed) writeFileSync(file, code);
    } catch (error) {
      console.error(`No picture can be made: ${(error as Error).message}`);
      this.close();
    }
    return file;
  }

  private async serve(): Promise<void> {
    this.atService += 1;
    await this.employ(true, () => this.queue.shift() ?? this.nextJob());
    this.atService -= 1;
  }

  /** Waits for the next job; gives up after a while. */
  private nextJob(): Promise<Job | undefined> {
    return new Promise((found) => {
      const take = (job?: Job) => {
        clearTimeout(patience);
        found(job);
      };
      const leave = () => {
        this.idle.splice(this.idle.indexOf(take), 1);
        take();
      };
      const patience = setTimeout(leave, STAY).unref();
      this.idle.push(take);
    });
  }

  /** Does job after job until there is none. A process that dies is replaced. */
  private async employ(isUrgent: boolean, next: () => Job | undefined | Promise<Job | undefined>): Promise<void> {
    const script = await this.script;
    let worker: Worker | undefined;
    const nextOne = async () => (this.isClosed ? undefined : next());
    for (let job = await nextOne(); job; job = await nextOne()) {
      if (this.isClosed) return job.finish(null);
      if (!worker || worker.isGone) worker = new Worker(script, isUrgent);
      this.workers.add(worker);
      const answer = await worker.carriesOut(job.order);
      if (answer) this.hasWorked = true;
      // If the very first process dies at once, all others would, too.
      else if (!this.hasWorked) this.close();
      job.finish(answer);
      if (worker.isGone) this.workers.delete(worker);
    }
    if (worker) this.workers.delete(worker);
    worker?.end();
  }
}
