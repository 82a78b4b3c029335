/** Makes pictures and sounds that nobody has listed, in a process of its own, so that the game goes on meanwhile. */
import { type ChildProcess, fork } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Job, Made } from '../world/art/worker';

const SCRIPT = fileURLToPath(new URL('../world/art/worker.ts', import.meta.url));

export class Painter {
  private folder = '';
  private worker: ChildProcess | null = null;
  /** What has been asked for, with the file that comes of it; null for what nobody can make. */
  private readonly asked = new Map<string, Promise<string | null>>();
  private readonly waiting = new Map<string, (file: string | null) => void>();

  make(address: string): Promise<string | null> {
    const made =
      this.asked.get(address) ??
      new Promise<string | null>((done) => {
        this.waiting.set(address, done);
        this.start().send({ address, file: this.fileOf(address) } satisfies Job);
      });
    this.asked.set(address, made);
    return made;
  }

  close(): void {
    this.worker?.kill();
    if (this.folder) rmSync(this.folder, { recursive: true, force: true });
  }

  private fileOf = (address: string) => join(this.folder, address);

  private start(): ChildProcess {
    if (this.worker) return this.worker;
    this.folder ||= mkdtempSync(join(tmpdir(), 'pictures-'));
    const worker = fork(SCRIPT, { execArgv: ['--import', 'tsx'] });
    worker.on('message', ({ address, error }: Made) => this.finish(address, error ? null : this.fileOf(address)));
    // One that has just died tells of it twice: what was on its way is settled when it is gone.
    worker.on('error', (error) => console.error('The painter:', error.message));
    worker.on('exit', () => {
      this.worker = null;
      // What was on its way is tried again when somebody asks the next time.
      for (const address of [...this.waiting.keys()]) {
        this.asked.delete(address);
        this.finish(address, null);
      }
    });
    this.worker = worker;
    return worker;
  }

  private finish(address: string, file: string | null): void {
    this.waiting.get(address)?.(file);
    this.waiting.delete(address);
  }
}
