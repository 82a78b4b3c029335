/** Puts a module and everything that it imports from the project into one text. */
import { statSync } from 'node:fs';
import type { Plugin, Rolldown } from 'vite';

export interface BundledCode {
  code: string;
  /** Files of the project in the bundle, each with its stamp from before it was read. */
  files: Record<string, string>;
}

/** Time and size of a file, as a text that changes with the file; empty when there is no file. */
export function stampOf(file: string): string {
  const found = statSync(file, { throwIfNoEntry: false });
  return found ? `${found.mtimeMs} ${found.size}` : '';
}

export const isUnchanged = ({ files }: Pick<BundledCode, 'files'>): boolean =>
  Object.entries(files).every(([file, stamp]) => stampOf(file) === stamp);

export async function bundle(
  input: string,
  options: Rolldown.RolldownOptions,
  ...plugins: Plugin[]
): Promise<BundledCode> {
  const { build } = await import('vite');
  const files: Record<string, string> = {};
  const notesFiles: Plugin = {
    name: 'notes-files',
    // The stamp is taken before the file is read. So a change in between is noticed later.
    load: {
      order: 'pre',
      handler(id) {
        const stamp = stampOf(id);
        if (stamp) files[id] = stamp;
      },
    },
  };
  const bundled = await build({
    configFile: false,
    logLevel: 'silent',
    plugins: [notesFiles, ...plugins],
    build: {
      ssr: true,
      write: false,
      target: 'esnext',
      rolldownOptions: { ...options, input, output: { codeSplitting: false, ...options.output } },
    },
  });
  const { output } = bundled as Rolldown.RolldownOutput;
  return { code: output.map((part) => (part.type === 'chunk' ? part.code : '')).join('\n'), files };
}
