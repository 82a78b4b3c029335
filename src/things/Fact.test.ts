import { expect, it } from 'vitest';
import { partedFact } from './Fact';

it.each([
  ['剩余时间:00:00:58', '剩余时间', '00:00:58'],
  ['当前品质：<font color="#e2b73d">金色</font>', '当前品质', '金色'],
  ["当前需要消耗材料<font color='#a9322a'>1152</font>个", '当前需要消耗材料', '1152个'],
  ["训练花费:<img src='men.png' width='45' height='45'/>2", '训练花费', "<img src='men.png' width='45' height='45'/>2"],
  ['3阶', '', '3阶'],
  ['无消耗', '', '无消耗'],
])('parts %s', (text, words, told) => {
  expect(partedFact(text)).toEqual([words, told]);
});
