/**
 * Tests that a module imports only from its own layer and from those below. It reaches higher layers through
 * `services`.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { expect, it } from 'vitest';

/** Layers from the lowest to the highest. Types may be imported from anywhere. */
const LAYERS = [
  'engine',
  'plans',
  'state',
  'app',
  'net',
  'party',
  'things',
  'login',
  'map',
  'tactics',
  'battle',
  'screens',
];
/**
 * Folders that the server and the sample world may import from. They use rules, routes and sizes of the client, but not
 * its screens.
 */
const SHARED = new Set(['engine', 'plans', 'state', 'net', 'services']);
/** Files that run battles by the client's own rules. */
const PLAYS_FIGHTS = /^world\/(check|scripts)\//;

const root = fileURLToPath(new URL('../', import.meta.url));
const VALUES = /^(?:import|export) (?!type\b)[^;]*?from '(\.[^']+)'|^import '(\.[^']+)'/gm;

function* importsIn(folder: string): Generator<readonly [file: string, layer: string]> {
  for (const name of readdirSync(join(root, folder), { recursive: true, encoding: 'utf8' })) {
    if (!name.endsWith('.ts') || /\.test\.ts$|testing\.ts$/.test(name)) continue;
    const file = join(folder, name);
    for (const [, from, bare] of readFileSync(join(root, file), 'utf8').matchAll(VALUES)) {
      const [top, layer] = relative(root, join(root, dirname(file), from ?? bare!)).split('/');
      if (top === 'src') yield [file, layer!];
    }
  }
}

it('no layer of the client imports from one above', () => {
  const upwards = LAYERS.flatMap((layer, height) =>
    [...importsIn(join('src', layer))].filter(([, imported]) => LAYERS.indexOf(imported) > height),
  );
  expect(upwards, 'what lies above is called through services').toEqual([]);
});

it('server and sample world import only what is shared', () => {
  const imports = ['server', 'world'].flatMap((folder) => [...importsIn(folder)]);
  expect(imports.filter(([file, layer]) => !SHARED.has(layer) && !PLAYS_FIGHTS.test(file))).toEqual([]);
});
