import { describe, expect, it } from 'vitest';
import { keepers } from '../../shops/keepers';
import { puppets } from './index';

describe.each(Object.entries({ ...puppets, ...keepers }))('the figure %s', (_, { pictures, parts, animations }) => {
  const names = new Set(parts.map(({ name }) => name));

  it('hangs together', () => {
    const known = (part: (typeof parts)[number]) =>
      (part.parent === undefined || names.has(part.parent)) && (!part.picture || part.picture in pictures);
    expect(parts.filter((part) => !known(part))).toEqual([]);
  });

  it.each(Object.entries(animations))('%s moves parts that it has and ends as it began', (_, { ms, tracks }) => {
    expect(Object.keys(tracks).filter((name) => !names.has(name))).toEqual([]);
    for (const { picture = [], ...moves } of Object.values(tracks)) {
      expect(picture.filter(([, name]) => !(name in pictures))).toEqual([]);
      for (const [move, keys] of Object.entries(moves)) {
        const [first, last] = [keys[0]!, keys.at(-1)!];
        expect(last[0]).toBeLessThanOrEqual(ms);
        const whole = move === 'rotation' ? 360 : Number.POSITIVE_INFINITY;
        if (last[0] === ms) expect(Math.abs(last[1] - first[1]) % whole).toBeCloseTo(0, 3);
      }
    }
  });
});
