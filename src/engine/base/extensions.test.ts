import { expect, it } from 'vitest';
import './extensions';
import { setRandom } from './random';

it('limits numbers and adds leading zeros', () => {
  expect((-1).mod(5)).toBe(4);
  expect((7.5).mod(5)).toBe(2.5);
  expect((-0.5).mod(10)).toBe(9.5);
  expect([(7).padZero(3), (1234).padZero(3), '-7'.padZero(3)]).toEqual(['007', '1234', '0-7']);
  expect([(300).clamp(0, 255), (-5).clamp(0, 255)]).toEqual([255, 0]);
});

it('replaces placeholders only once', () => {
  expect('%2 and %1, 100%'.format('a', 'b')).toBe('b and a, 100%');
  expect('%1'.format('%2', 'x')).toBe('%2');
  expect('%1%3'.format(0)).toBe('0%3');
});

it('compares lists by their elements, and adds nothing that loops would find', () => {
  expect([1, [2, 3]].equals([1, [2, 3]])).toBe(true);
  for (const other of [[1, '2'], [1], undefined]) expect([1, 2].equals(other)).toBe(false);
  expect([Number.NaN].equals([Number.NaN])).toBe(false);
  const keys = [];
  for (const key in ['a']) keys.push(key);
  expect(keys).toEqual(['0']);
});

it('returns random whole numbers below the maximum, from the source of the rules', () => {
  setRandom(() => 0.999);
  expect([Math.randomInt(6), Math.randomInt(0)]).toEqual([5, 0]);
  setRandom();
});
