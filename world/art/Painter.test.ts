import { existsSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it, vi } from 'vitest';
import type { Job } from './Crew';
import { Painter } from './Painter';
import { MadeRecord } from './record';

const folder = vi.hoisted(() => ({ name: '' }));
const code = vi.hoisted(() => ({ version: 1, changesMeanwhile: false }));
folder.name = mkdtempSync(join(tmpdir(), 'generated-'));

vi.mock('./record', async (original) => {
  const { MadeRecord, ...others } = await original<typeof import('./record')>();
  class Record extends MadeRecord {
    constructor() {
      super(folder.name);
    }
  }
  return {
    ...others,
    MadeRecord: Record,
    get GENERATED() {
      return folder.name;
    },
  };
});

/**
 * A crew whose plan has one picture. It makes every file that it is asked for, except monsters. The code can change
 * while it works.
 */
vi.mock('./Crew', () => ({
  Crew: class {
    private files = 0;
    private readonly version = code.version;
    get isOutdated(): boolean {
      return this.version !== code.version;
    }
    newFile = () => join(folder.name, `${++this.files}.new`);
    ask({ order, finish }: Job): void {
      const planned = 'image/planned.png';
      const outdated = code.version > 1 ? [planned] : [];
      if (order === 'plan')
        return finish({ plan: { states: [[planned, `code ${code.version}`]], outdated, withoutRecipe: [] } });
      if (order.address.includes('monster')) return finish({ error: 'nothing makes it' });
      writeFileSync(order.file, order.address);
      finish({});
    }
    async workOff(jobs: Iterable<Job>): Promise<void> {
      for (const job of jobs) this.ask(job);
      if (code.changesMeanwhile) code.version += 1;
    }
    close(): void {}
  },
}));

const painter = new Painter();
afterAll(() => {
  painter.close();
  rmSync(folder.name, { recursive: true });
});

it('paints what is planned, and only some of the names that strangers make up', async () => {
  await painter.paintAll({ helpers: 1 });
  const asked = await Promise.all(
    Array.from({ length: 500 }, (_, index) =>
      painter.fileOf(`image/${index % 2 ? 'monster' : 'stranger'}${index}.png`),
    ),
  );
  const painted = asked.filter((file) => file !== null);
  expect(painted.length).toBeGreaterThan(0);
  expect(painted.length).toBeLessThan(50);
  expect(readdirSync(join(folder.name, 'image')).length).toBe(painted.length);
  expect(painter.failures.size).toBe(0);
  expect(existsSync((await painter.fileOf('image/planned.png'))!)).toBe(true);
});

it('knows pictures as old when the code has changed while they were painted', async () => {
  Object.assign(code, { version: 2, changesMeanwhile: true });
  await painter.paintAll({ helpers: 1 });
  expect(new MadeRecord().stateOf('image/planned.png')).toBe('code 2');
});
