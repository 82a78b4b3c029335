/** Writes the small files that the client reads first: texts, forbidden words, versions, and lists of the atlases. */
import { createHash } from 'node:crypto';
import { closeSync, existsSync, openSync, readFileSync, readSync } from 'node:fs';
import { join } from 'node:path';
import type { AtlasFile } from '../../src/engine/loader/atlas';
import { HEAD, scaleIn } from '../../src/engine/loader/files';
import { bannedWords, language } from '../index';
import { fighterFiles, scriptFiles } from '../scripts/index';
import { battlefieldTerrain, fieldNames } from './places/battlefields/plans';
import { replaceFile } from './record';

/** Beginning of the address of all pictures in an atlas. */
const prefixOf = (atlas: string) => `${atlas.replace(/^res\/atlas\//, '').replace(/\.atlas$/, '')}/`;

/**
 * Files that every visit needs: fonts, the start screen, tiles and people of the maps. Browsers keep them like the
 * atlases. To ask for each whether it has changed would take a phone seconds at each start, and again at each log-in.
 */
const EACH_VISIT =
  /^(font\/.*\.ttf|theme\/|spine\/[^/]+\.|image\/NewUI_StartLayer\.|GameResource\/img\/(characters|system|tilesets)\/)/i;

/** Reads from a PNG file the width and height at which the picture is shown. */
function sizeIn(path: string): [width: number, height: number] {
  const head = Buffer.alloc(HEAD);
  const file = openSync(path, 'r');
  readSync(file, head);
  closeSync(file);
  return [head.readUInt32BE(16) / scaleIn(head), head.readUInt32BE(20) / scaleIn(head)];
}

/** Writes all files and returns their addresses. Unfinished pictures get no version, so that no browser keeps them. */
export function writeStartFiles(
  folder: string,
  addresses: readonly string[],
  isFinished = (address: string) => existsSync(join(folder, address)),
): string[] {
  const written: string[] = [];
  const writeBytes = (address: string, bytes: Uint8Array) => {
    written.push(address);
    const file = join(folder, address);
    if (existsSync(file) && readFileSync(file).equals(bytes)) return;
    replaceFile(file, bytes);
  };
  const write = (address: string, content: unknown) => writeBytes(address, Buffer.from(JSON.stringify(content)));
  const atlases = addresses.filter((address) => address.startsWith('res/atlas/') && address.endsWith('.atlas'));
  const info = atlases.filter(isFinished).map((address) => {
    const { frames } = JSON.parse(readFileSync(join(folder, address), 'utf8')) as AtlasFile;
    return [address, { prefix: prefixOf(address), frames: Object.keys(frames) }] as const;
  });
  write('fileconfig.json', Object.fromEntries(info));
  const pictures = addresses.filter((address) => /^image\/.*\.png$/.test(address) && isFinished(address));
  write('sizes.json', Object.fromEntries(pictures.map((address) => [address, sizeIn(join(folder, address))])));
  write('res/language/cn.json', language);
  write('res/shield/shield_cn.json', bannedWords);
  // The tactics mode doesn't start without these two files. Their settings are not needed.
  write('GameResource/function.txt', {});
  write('GameResource/win32.txt', {});
  for (const index of fieldNames.keys())
    write(`GameResource/terrainJson/terrainMap_${index + 1}.json`, battlefieldTerrain(index + 1));
  for (const [address, script] of scriptFiles()) writeBytes(`GameResource/${address}`, script);
  for (const [address, fighters] of fighterFiles()) write(`GameResource/${address}`, fighters);

  // A new version gets a new address, so that browsers load it instead of the old one.
  const packed = [...atlases, ...atlases.map((atlas) => atlas.replace('.atlas', '.png'))];
  const kept = [...packed, ...addresses.filter((address) => EACH_VISIT.test(address))].filter(isFinished);
  const versions = [...kept, 'res/language/cn.json'].map((address) => {
    const hash = createHash('sha1')
      .update(readFileSync(join(folder, address)))
      .digest('hex');
    return [address, `${address}?v=${hash.slice(0, 8)}`] as const;
  });
  write('version.json', Object.fromEntries(versions));
  return written;
}
