/** Makes the files that the build hands over, one after the other. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { makeAsset } from './makeAsset';

export interface Job {
  address: string;
  file: string;
}

export interface Made {
  address: string;
  size: number;
  error?: string;
}

process.on('message', async ({ address, file }: Job) => {
  const made: Made = { address, size: 0 };
  try {
    const bytes = await makeAsset(address);
    if (!bytes) throw new Error('nothing makes it');
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, bytes);
    made.size = bytes.length;
  } catch (error) {
    made.error = error instanceof Error ? (error.stack ?? error.message) : String(error);
  }
  process.send!(made);
});
