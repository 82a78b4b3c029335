import { expect, test } from 'vitest';
import { spotOf } from '../../../maps/events/passages';
import { placeIds } from '../../../tables/places';
import { type CityName, COLUMNS, cities, isWalkable, isWet, ROWS } from './plan';

test('one can walk from every city of the country to every other', () => {
  const start = cities.luoyang;
  const reached = new Set([`${start.x},${start.y}`]);
  for (const place of reached) {
    const [x, y] = place.split(',').map(Number) as [number, number];
    for (const [dx, dy] of [
      [1, 0],
      [-1, 0],
      [0, 1],
      [0, -1],
    ] as const) {
      const [column, row] = [x + dx, y + dy];
      const inside = column >= 0 && row >= 0 && column < COLUMNS && row < ROWS;
      if (inside && isWalkable(column, row)) reached.add(`${column},${row}`);
    }
  }
  const lost = Object.entries(cities).filter(([, { x, y }]) => !reached.has(`${x},${y}`));
  expect(lost.map(([name]) => name)).toEqual([]);
  expect(reached.size).toBeLessThan(COLUMNS * ROWS * 0.9);
});

test('whoever leaves a city stands on dry land, also where a road crosses the water', () => {
  const wet = (Object.keys(cities) as CityName[]).filter((name) => {
    const [x, y] = spotOf(placeIds[name])!;
    return isWet([x + 0.5, y + 0.9], 0.1);
  });
  expect(wet).toEqual([]);
});
