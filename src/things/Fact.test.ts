import { expect, it } from 'vitest';
import { partedFact } from './Fact';

it.each([
  ['剩余时间:00:00:58', '剩余时间:', '00:00:58'],
  ['当前品质：<font color="#e2b73d">金色</font>', '当前品质：', '<font color="#e2b73d">金色</font>'],
  ["消耗材料<font color='#a9322a'>12</font>个", '消耗材料', "<font color='#a9322a'>12</font>个"],
  [
    "训练花费:<img src='men.png' width='45' height='45'/>2",
    '训练花费:',
    "<img src='men.png' width='45' height='45'/>2",
  ],
  ['3阶', '', '3阶'],
  ['无消耗', '', '无消耗'],
])('splits %s', (text, words, value) => {
  expect(partedFact(text)).toEqual([words, value]);
});
