import { describe, expect, it, vi } from 'vitest';
import { setRandom } from '../../engine/base/random';
import { CMath } from './CMath';
import { Common } from './Common';
import { DateUtil } from './DateUtil';
import { LanguageManager } from './LanguageManager';
import { StringUtil } from './StringUtil';

type Cases = readonly (readonly [input: number | string, text: string])[];

/** All texts for numbers, exactly as players read them. */
const TABLES: Readonly<Record<string, readonly [write: (input: never) => string, cases: Cases]>> = {
  'short numbers': [
    Common.getNumberFourByWan,
    [
      [999.4, '999'],
      [999.5, '1000'],
      [1005, '1K'],
      [1050, '1.05K'],
      [1099, '1.09K'],
      [10020, '10K'],
      [12345, '12.3K'],
      [999999, '999K'],
      [2000000, '2M'],
      [12345678, '12.3M'],
      [1000000000, '1000M'],
      [-2000, '-2000'],
      ['1500', '1.5K'],
    ],
  ],
  'Chinese numerals': [
    (value) => CMath.getInstance().toChinesNum(value),
    [
      [0, ''],
      [12.9, '一十二'],
      [105, '一百零五'],
      [110, '一百一十'],
      [1001, '一千零一'],
      [1010, '一千零一十'],
      [10005, '一万零五'],
      [12345, '一万二千三百四十五'],
      [100001, '一十万零一'],
      ['99999999', '九千九百九十九万九千九百九十九'],
    ],
  ],
  'count-downs': [
    DateUtil.getFormatBySecond,
    [
      [3725, '01:02:05'],
      [360000, '100:00:00'],
      [-5, '00:00:00'],
    ],
  ],
  'rates of production': [
    DateUtil.getFormatBySecond2,
    [
      [3600, '/小时'],
      [5400, '/2小时'],
      [1799, '/30分钟'],
      [1800, '/小时'],
      [0, '/0分钟'],
    ],
  ],
  'days or hours': [
    DateUtil.getFormatBySecond4,
    [
      [90000, '1天'],
      [86399, '24'],
      [3601, '2'],
      [0, '00'],
    ],
  ],
  percentages: [
    StringUtil.formatNumberToPercent,
    [
      [0.05, '5%'],
      [-0.05, '-5%'],
      [1.5, '150%'],
      [0.123456789, '12.3457%'],
      [0, '0%'],
    ],
  ],
};

describe.each(Object.entries(TABLES))('%s', (_, [write, cases]) => {
  it.each(cases)('%s is %s', (input, text) => {
    expect(write(input as never)).toBe(text);
  });
});

it('fills the placeholders of a text, and shows the key of a missing text', () => {
  LanguageManager.setData({ left: '剩余:{1}/{2}，{1}', empty: '' });
  expect(LanguageManager.getlocal('left', [5])).toBe('剩余:5/{2}，5');
  expect(LanguageManager.getlocal('left', ['{1}', 2])).toBe('剩余:{1}/2，{1}');
  for (const key of ['empty', 'none']) expect(LanguageManager.getlocal(key)).toBe(`缺少字符串:${key}`);
});

it('returns the experience of every VIP level', () => {
  const values = [-1, 0, 1, 15, 16, 19, 20, 30].map(Common.getVipValue);
  expect(values).toEqual([1, 2, 4, 65536, 48888, 155555, 255555, 255555]);
});

it('sorts rewards: those that can be claimed first, claimed ones last', () => {
  const states = [2, 0, 1, 0].map((state, id) => ({ state, data: { id } }));
  const order = (compare: (a: (typeof states)[0], b: (typeof states)[0]) => number) =>
    [...states].sort(compare).map(({ data }) => data.id);
  expect(order(Common.compareState())).toEqual([2, 1, 3, 0]);
  expect(order(Common.compareStateExchangeActivity())).toEqual([1, 3, 2, 0]);
});

it('returns random numbers between two limits, both included', () => {
  const draw = (chance: number) => {
    setRandom(() => chance);
    return CMath.getInstance().getRandomNum(-50, 100);
  };
  expect([0, 0.5, 0.999].map(draw)).toEqual([-50, 25, 100]);
  setRandom();
});

it('changes lists in place', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const math = CMath.getInstance();
  const after = (list: unknown[], change: (list: never[]) => unknown) => [change(list as never[]), list];
  expect(after([1, 1, 2, 2, 3], (list) => math.removeDuplicates(list))).toEqual([3, [1, 2, 3]]);
  expect(after([1, 2, 3, 4, 5], (list) => math.rotate(list, 7))[1]).toEqual([4, 5, 1, 2, 3]);
  expect(after([0, 1, 0, 2], (list) => math.moveZeroes(list))[1]).toEqual([1, 2, 0, 0]);
  expect(
    after(
      [
        [1, 2],
        [3, 4],
      ],
      (list) => math.rotateMaps(list),
    )[1],
  ).toEqual([
    [3, 1],
    [4, 2],
  ]);
  expect(math.intersect([1, 2, 2, 3], [2, 2, 4])).toEqual([2, 2]);
});
