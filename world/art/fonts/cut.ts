/**
 * Cuts a face down to some characters, in a form that browsers read whatever the file's ending says. There is a smaller one,
 * but to pack it takes twenty times as long.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';

const require = createRequire(import.meta.url);

/** The face of all running text. */
export const TEXT_FACE = '@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-500-normal.woff2';

export const cut = (face: string, text: string): Promise<Uint8Array> =>
  subsetFont(readFileSync(require.resolve(face)), text, { targetFormat: 'woff' });
