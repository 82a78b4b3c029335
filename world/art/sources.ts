/** Tells which source files a module stands on, so that only what depends on a change is made again. */
import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** Types leave nothing behind in what runs, so a change of them changes no picture. */
const IMPORT = /^(?:import|export)\b(?!\s+type\b)[^'";]*['"](\.[^'"]+)['"]|\bimport\(\s*['"](\.[^'"]+)['"]/gm;
/** Comments on lines of their own change no picture either. */
const COMMENT = /^[ \t]*(?:\/\/.*|\/\*(?:(?!\*\/)[\s\S])*\*\/[ \t]*)\n/gm;
const ENDINGS = ['', '.ts', '.json', '/index.ts'];

const hashes = new Map<string, string>();

function fileOf(from: string, name: string): string | undefined {
  return ENDINGS.map((ending) => join(dirname(from), name) + ending).find(
    (file) => existsSync(file) && !file.endsWith('/') && /\.\w+$/.test(file),
  );
}

function collect(file: string, found: Map<string, string>): void {
  if (found.has(file)) return;
  const text = readFileSync(file, 'utf8').replace(COMMENT, '');
  found.set(file, text);
  for (const [, fixed, late] of text.matchAll(IMPORT)) {
    const imported = fileOf(file, (fixed ?? late)!);
    if (imported) collect(imported, found);
  }
}

/** One text for the state of a module and everything that it imports from the project. */
export function sourceHash(module: string): string {
  let hash = hashes.get(module);
  if (!hash) {
    const found = new Map<string, string>();
    collect(module, found);
    const sum = createHash('sha1');
    for (const file of [...found.keys()].sort()) sum.update(found.get(file)!);
    hash = sum.digest('hex').slice(0, 16);
    hashes.set(module, hash);
  }
  return hash;
}
