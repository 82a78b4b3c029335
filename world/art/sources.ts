/**
 * Tells from which state of the code a module's pictures are made. What counts is the code that runs, as the bundler
 * leaves it after dropping the rest: a price that no picture shows makes none out of date.
 */
import { createHash } from 'node:crypto';
import { type Bundle, bundle, stampOf } from './bundle';
import type { MadeRecord } from './record';

interface Known extends Pick<Bundle, 'files'> {
  state: string;
}

/** Comments, spaces and the names of the files are no part of it. */
async function look(module: string): Promise<Known> {
  const { code, files } = await bundle(module, {
    treeshake: { moduleSideEffects: false },
    output: { minify: { compress: true, mangle: false, codegen: { removeWhitespace: true } } },
  });
  return { state: createHash('sha1').update(code).digest('hex').slice(0, 16), files };
}

/** The state of each module. Those whose files are as they were the last time aren't looked into again. */
export async function statesOf(modules: Iterable<string>, record: MadeRecord): Promise<Map<string, string>> {
  const before = JSON.parse(record.note('sources') ?? '{}') as Record<string, Known>;
  const stamps = new Map<string, string>();
  const isAsBefore = ([file, stamp]: [string, string]) => {
    if (!stamps.has(file)) stamps.set(file, stampOf(file));
    return stamps.get(file) === stamp;
  };
  const known = await Promise.all(
    [...new Set(modules)].map(async (module) => {
      const last = before[module];
      const holds = last && Object.entries(last.files).every(isAsBefore);
      return [module, holds ? last : await look(module)] as const;
    }),
  );
  record.setNote('sources', JSON.stringify(Object.fromEntries(known)));
  return new Map(known.map(([module, { state }]) => [module, state]));
}
