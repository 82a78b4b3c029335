import { expect, it } from 'vitest';
import { tablesOf } from '../index';
import { rowsOf } from '../tables/build';
import { errands } from './stories/errands';

it.each(['map', 'tactics'] as const)('whatever a rise or a courier takes can be had somewhere (%s)', (mode) => {
  const tables = tablesOf(mode);
  const { $dataItems, $dataClasses, $exchange, $guanzhiwen, $guanzhiwu, $qianghua, $qualityUp } = tables;
  const asked = [
    ...rowsOf($dataClasses).flatMap(({ advance }) => advance),
    ...rowsOf($exchange).flatMap(({ price }) => price),
    ...[$guanzhiwen, $guanzhiwu, $qianghua, tables.$zhuangYuanLevelUpControl].flatMap((table) =>
      rowsOf<{ items: readonly { id: number }[] }>(table).flatMap(({ items }) => items),
    ),
    ...rowsOf($qualityUp).flatMap(({ items }) => (items ?? []).map(({ id = 0 }) => ({ id }))),
    ...errands.wishes.map(({ item }) => ({ id: item })),
  ].filter((cost) => !('type' in cost) || cost.type === 'item');
  const missing = [...new Set(asked.map(({ id }) => $dataItems[id]!))].filter(({ source }) => !source);
  expect(missing.map(({ name }) => name)).toEqual([]);
});
