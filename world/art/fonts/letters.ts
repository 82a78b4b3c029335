/** Collects the characters that the game needs: those of its own texts, and those that players are likely to type. */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const ROOT = fileURLToPath(new URL('../../../', import.meta.url));
const LATIN = String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i));
const MARKS = '“”‘’…—·×÷±→←↑↓●○◆★☆￥～％＋－／：；，。、？！（）【】《》「」『』〈〉　０１２３４５６７８９';

/** Matches files whose texts are never shown: tests, and the list of forbidden words. */
const UNSEEN = /\.test\.ts$|[\\/]shield\.ts$/;

const sources = (folder: string): string[] =>
  readdirSync(join(ROOT, folder), { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && entry.name.endsWith('.ts'))
    .map((entry) => join(entry.parentPath, entry.name))
    .filter((file) => !UNSEEN.test(file))
    .map((file) => readFileSync(file, 'utf8'));

const beyondLatin = (texts: readonly string[]) => texts.join('').match(/[\u2e80-\uffef]/g) ?? [];
const together = (...lists: Iterable<string>[]) => [...new Set(lists.flatMap((list) => [...list]))].sort().join('');

let read: { texts: string; names: string } | null = null;

/** Characters of all texts, and of names and titles. Names are short texts without a comma. */
export function letters() {
  if (!read) {
    const all = [...sources('src'), ...sources('world'), ...sources('server')];
    const names = all.flatMap((text) => text.match(/(['"`])[^'"`\\\n，。！？；]{1,10}\1/g) ?? []);
    read = {
      texts: together(LATIN, MARKS, beyondLatin(all)),
      names: together(LATIN, MARKS, beyondLatin(names)),
    };
  }
  return read;
}

export const latin = LATIN;

/** The 3,755 most common simplified characters: the first level of the national character set. */
export function commonCharacters(): string {
  const codes: number[] = [];
  for (let row = 0xb0; row <= 0xd7; row++) for (let cell = 0xa1; cell <= 0xfe; cell++) codes.push(row, cell);
  return new TextDecoder('gbk').decode(Uint8Array.from(codes)).replace(/[^\u4e00-\u9fff]/g, '');
}
