import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { sourceHash } from './sources';

const FILES = {
  'index.ts': `import type { Shape } from './types';\nimport {\n  draw,\n} from './draw';\nexport * from './more';\nconst late = () => import('./late');`,
  'types.ts': 'export interface Shape {}',
  'draw.ts': `import data from './data.json';\nexport const draw = () => data;`,
  'data.json': '{}',
  'more.ts': 'export const more = 1;',
  'late.ts': 'export const late = 1;',
  'other.ts': 'export const other = 1;',
};

function hashWith(changed?: string, change = (text: string) => `${text} `): string {
  const folder = mkdtempSync(join(tmpdir(), 'sources-'));
  for (const [name, text] of Object.entries(FILES)) {
    writeFileSync(join(folder, name), name === changed ? change(text) : text);
  }
  const hash = sourceHash(join(folder, 'index.ts'));
  rmSync(folder, { recursive: true });
  return hash;
}

it('a change counts when the module runs the changed file, however it imports it', () => {
  const before = hashWith();
  const counting = Object.keys(FILES).filter((name) => hashWith(name) !== before);
  expect(counting).toEqual(['index.ts', 'draw.ts', 'data.json', 'more.ts', 'late.ts']);
  const explained = hashWith('draw.ts', (text) => `/**\n * Draws.\n */\n// By hand.\n${text}`);
  expect(explained).toBe(before);
});
