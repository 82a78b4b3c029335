/**
 * Cuts a font down to some characters. The format can be read by every browser, whatever the file's ending says. A
 * newer one makes smaller files, but takes twenty times as long.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';

const require = createRequire(import.meta.url);

/** Font of all running text. */
export const TEXT_FACE = '@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-500-normal.woff2';

export const cut = (face: string, text: string): Promise<Uint8Array> =>
  subsetFont(readFileSync(require.resolve(face)), text, { targetFormat: 'woff' });
