import { expect, it } from 'vitest';
import { JsonEx, publishClass } from './JsonEx';

class Game_Flags {
  data = [true];
  count() {
    return this.data.length;
  }
}
class Unknown {
  x = 1;
}
publishClass(Game_Flags);

it('copies objects with their classes and with shared and circular references', () => {
  const row = Object.freeze({ id: 1 });
  const list = [row];
  const original: Record<string, unknown> = {
    a: row,
    list,
    again: list,
    flags: new Game_Flags(),
    other: new Unknown(),
  };
  original['self'] = original;
  const copy = JsonEx.makeDeepCopy(original) as typeof original & { flags: Game_Flags; list: object[] };
  expect(copy.list[0]).toBe(copy['a']);
  expect(copy['a']).not.toBe(row);
  expect(copy['again']).toBe(copy.list);
  expect(copy['self']).toBe(copy);
  expect(copy.flags.count()).toBe(1);
  expect(copy['other']).toEqual({ x: 1 });
  expect(Object.keys(copy)).toEqual(Object.keys(original));
  expect(Object.keys(original)).not.toContain('@c');
});

it('reads stored texts with and without metadata', () => {
  const stored = '{"@":"Game_Flags","@c":7,"data":{"@c":8,"@a":[1,{"@r":7}]}}';
  const flags = JsonEx.parse<Game_Flags & { data: unknown[] }>(stored);
  expect(flags).toBeInstanceOf(Game_Flags);
  expect(flags.data[1]).toBe(flags);
  expect(Object.keys(flags)).toEqual(['data']);
  expect(JsonEx.parse('{"a":[1,null,{"b":"@"}]}')).toEqual({ a: [1, null, { b: '@' }] });
  expect(() => JsonEx.parse('{')).toThrow(SyntaxError);
});

it('rejects objects that are nested too deeply', () => {
  let nested: unknown = 1;
  for (let depth = 0; depth < 102; depth++) nested = [nested];
  expect(() => JsonEx.stringify(nested)).toThrow('Object too deep');
});
