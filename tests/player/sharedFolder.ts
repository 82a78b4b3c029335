/** Makes a folder for one run of the journeys. Each file runs in a process of its own, and here they share results. */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { TestProject } from 'vitest/node';

declare module 'vitest' {
  interface ProvidedContext {
    sharedFolder: string;
  }
}

export default function ({ provide }: TestProject): () => void {
  const folder = mkdtempSync(join(tmpdir(), 'journeys-'));
  provide('sharedFolder', folder);
  return () => rmSync(folder, { recursive: true });
}
