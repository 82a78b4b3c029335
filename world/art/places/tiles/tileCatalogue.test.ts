import { expect, test } from 'vitest';
import { type ThingTiles, thingTiles, tileFlags, tilesets } from './tileCatalogue';

/** Tells whether people can step onto a pile of tiles. The uppermost tile that doesn't hang above them decides. */
function passes(flags: readonly number[], pile: readonly number[], direction = 1): boolean {
  const decides = pile.find((id) => !(flags[id]! & 0x10));
  return decides !== undefined && !(flags[decides]! & direction);
}

test('no two things of a set share a tile', () => {
  for (const { sheets } of Object.values(tilesets)) {
    const tiles = Object.values<ThingTiles>(thingTiles)
      .filter(({ sheet }) => sheets.includes(sheet))
      .flatMap(({ body, front }) => [...body, ...front].flat())
      .flatMap((tile) => (tile ? [tile.id] : []));
    expect(new Set(tiles).size).toBe(tiles.length);
    expect(Math.min(...tiles)).toBeGreaterThan(0);
    expect(Math.max(...tiles)).toBeLessThan(1024);
  }
});

test('one walks under roofs and over bridges, not through walls and water', () => {
  const flags = tileFlags('town');
  const [grass, water, nothing] = [1536, 2048, 0];
  const tile = (name: keyof typeof thingTiles, row: number) => thingTiles[name].body[row]![1]!.id;
  expect(passes(flags, [nothing, nothing, nothing, grass])).toBe(true);
  expect(passes(flags, [nothing, nothing, water, grass])).toBe(false);
  expect(passes(flags, [nothing, tile('stoneBridge', 1), water, grass])).toBe(true);
  expect(passes(flags, [thingTiles.stoneBridge.front[1]![1]!.id, tile('stoneBridge', 1), water, grass])).toBe(true);
  expect(passes(flags, [nothing, tile('tavern', 0), nothing, grass])).toBe(true);
  expect(passes(flags, [nothing, tile('tavern', 2), nothing, grass])).toBe(false);
});
