/** Sorts the files in the order in which a new player meets them. */
import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { tablesOf } from '../index';
import { maps } from '../maps/index';
import { placeIds } from '../tables/places';
import { loadedAtStart } from './atStart';

/** Most files that may share a name. Names with more files, like numbers, don't tell which one is meant. */
const MOST_NAMESAKES = 4;

/** Matches everything in a text that may be the name of a file. */
const NAME = /[^"'`\\\s,(){}[\]:]+/g;

/**
 * Files that every player loads on the way into the game. No text holds their whole names, because code builds them.
 */
const ON_THE_WAY = /^(image\/welcome|GlobalRes\/res)\//;

const nameOf = (address: string) => address.slice(address.lastIndexOf('/') + 1).replace(/\.\w+$/, '');

const SOURCES = fileURLToPath(new URL('../../src/', import.meta.url));
const codeOf = (folder: string): string =>
  readdirSync(`${SOURCES}${folder}`, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .map((file) => readFileSync(`${SOURCES}${folder}/${file}`, 'utf8'))
    .join('\n');

/** Texts that name files, in the order of play: the log-in, the prologue, the first town, the maps, the wars. */
function* texts(): Generator<string> {
  yield codeOf('login');
  const { $dataTilesets } = tablesOf('map');
  for (const id of [placeIds.start, placeIds.zhuoxian]) {
    const map = maps.get(id)!;
    yield JSON.stringify([map, $dataTilesets[map.tilesetId]]);
  }
  yield codeOf('app');
  yield codeOf('map');
  yield codeOf('tactics');
}

export function inOrderOfPlay(addresses: readonly string[]): string[] {
  const byName = new Map<string, string[]>();
  for (const address of addresses) {
    const name = nameOf(address);
    byName.set(name, [...(byName.get(name) ?? []), address]);
  }
  const ordered = new Set([
    ...addresses.filter(loadedAtStart),
    ...addresses.filter((address) => ON_THE_WAY.test(address)),
  ]);
  for (const text of texts()) {
    for (const [name] of text.matchAll(NAME)) {
      const found = byName.get(nameOf(name)) ?? [];
      if (found.length <= MOST_NAMESAKES) for (const address of found) ordered.add(address);
    }
  }
  return [...ordered.values(), ...addresses.filter((address) => !ordered.has(address))];
}
