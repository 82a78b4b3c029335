import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { Store } from './Store';

it.each([
  ['many', { values: 2, characters: 1e9 }],
  ['large', { values: 1e9, characters: 250 }],
])('keeps only the last values in memory when they are too %s, and loses none', (_, atHand) => {
  const folder = mkdtempSync(join(tmpdir(), 'store-'));
  const store = new Store(folder, atHand);
  const read = (key: string) => store.transaction(() => store.value(key, () => ({ key, save: 'x'.repeat(80) })));
  const [first, second, third] = ['first', 'second', 'third'].map(read);
  expect(read('third')).toBe(third);
  expect(read('second')).toBe(second);
  expect(read('first')).not.toBe(first);
  expect(read('first')).toEqual(first);
  store.close();
  rmSync(folder, { recursive: true });
});
