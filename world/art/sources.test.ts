import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { MadeRecord } from './record';
import { statesOf } from './sources';

const FILES: Readonly<Record<string, string>> = {
  'index.ts': `import type { Shape } from './types';\nimport { draw } from './draw';\nexport const late = () => import('./late');\nexport const picture = draw(1);`,
  'types.ts': 'export interface Shape {}',
  'draw.ts': `import data from './data.json';\nimport { price, size } from './rules';\nexport const draw = (x: number) => [x, data.a, size];\nexport const pay = () => price;`,
  'data.json': '{ "a": 1 }',
  'rules.ts':
    'export const price = 5;\nexport const size = 7;\nexport const prices = [1, 2].map((part) => part * price);',
  'late.ts': 'export const late = 1;',
};

let folder = '';
let record: MadeRecord;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'sources-'));
  record = new MadeRecord(join(folder, 'generated'));
  for (const [name, text] of Object.entries(FILES)) writeFileSync(join(folder, name), text);
});
afterEach(() => {
  record.close();
  rmSync(folder, { recursive: true });
});

/** Changes one file, works out the state, and takes the change back. */
async function stateWith(name: string, from = '', to = ''): Promise<string> {
  const file = join(folder, name);
  const before = readFileSync(file, 'utf8');
  expect(before).toContain(from);
  writeFileSync(file, before.replace(from, to));
  const module = join(folder, 'index.ts');
  const state = (await statesOf([module], record)).get(module)!;
  writeFileSync(file, before);
  return state;
}

it('what a picture runs puts it out of date, and nothing else does', async () => {
  const now = await stateWith('index.ts');
  const same = [
    await stateWith('rules.ts', 'price = 5', 'price = 50'),
    await stateWith('rules.ts', '[1, 2]', '[1, 3]'),
    await stateWith('rules.ts', '', 'export const another = 1;\n'),
    await stateWith('types.ts', '{}', '{ x: number }'),
    await stateWith('draw.ts', '', '/** Draws. */\n// By hand.\n'),
  ];
  expect(new Set([now, ...same]).size).toBe(1);
  const others = [
    await stateWith('rules.ts', 'size = 7', 'size = 70'),
    await stateWith('data.json', '1', '20'),
    await stateWith('draw.ts', '[x,', '[x, x,'),
    await stateWith('late.ts', '= 1', '= 10'),
  ];
  expect(new Set([now, ...others]).size).toBe(5);
});
