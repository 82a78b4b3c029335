/** Puts the files in the order in which a new player comes upon them. */
import { readdirSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { tablesOf } from '../index';
import { maps } from '../maps/index';
import { placeIds } from '../tables/places';
import { loadedAtStart } from './atStart';

/** Names that more files have than this, like numbers, tell nothing. */
const MOST_NAMESAKES = 4;

/** What may stand in a name. */
const NAME = /[^"'`\\\s,(){}[\]:]+/g;

/** What is met on the way into the game, by names that are put together there. */
const ON_THE_WAY = /^(image\/welcome|GlobalRes\/res)\//;

const nameOf = (address: string) => address.slice(address.lastIndexOf('/') + 1).replace(/\.\w+$/, '');

const SOURCES = fileURLToPath(new URL('../../src/', import.meta.url));
const codeOf = (folder: string): string =>
  readdirSync(`${SOURCES}${folder}`, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .map((file) => readFileSync(`${SOURCES}${folder}/${file}`, 'utf8'))
    .join('\n');

/** What names the files that a new player sees: he signs in, hears the prologue, stands in the first town or in a war. */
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
