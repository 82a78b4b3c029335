/**
 * Works out the state of the code behind a module's pictures. Only code that really runs counts: a new price that no
 * picture shows doesn't put any of them out of date.
 */
import { createHash } from 'node:crypto';
import type { Plugin } from 'vite';
import { type BundledCode, bundle, stampOf } from './bundle';
import type { MadeRecord } from './record';

interface Known extends Pick<BundledCode, 'files'> {
  state: string;
}

export const fingerprint = (text: string): string => createHash('sha1').update(text).digest('hex').slice(0, 16);

/**
 * Makes the bundler drop unused values of a module, too, although they are computed when it is loaded. The changed code
 * is only compared and never runs.
 */
const loneValues: Plugin = {
  name: 'lone-values',
  enforce: 'post',
  transform(code) {
    const edits = this.parse(code).body.flatMap((statement) => {
      const declared = statement.type === 'ExportNamedDeclaration' ? statement.declaration : statement;
      if (declared?.type !== 'VariableDeclaration') return [];
      return declared.declarations.flatMap(({ init }) => (init ? [init] : []));
    });
    let rest = code;
    for (const { start, end } of edits.reverse())
      rest = `${rest.slice(0, start)}/*#__PURE__*/(() => (${rest.slice(start, end)}))()${rest.slice(end)}`;
    return rest;
  },
};

/** Bundles a module for its state. Comments, spaces and names of files don't count. */
async function look(module: string): Promise<Known> {
  const { code, files } = await bundle(
    module,
    {
      treeshake: { moduleSideEffects: false, propertyReadSideEffects: false },
      output: { minify: { compress: true, mangle: false, codegen: { removeWhitespace: true } } },
    },
    loneValues,
  );
  return { state: fingerprint(code), files };
}

/** State of each module. A module whose files have not changed is not bundled again. */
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
