import { expect, it } from 'vitest';
import { tablesOf } from '../index';
import { maps } from '../maps/index';
import { rowsOf } from '../tables/build';
import { errands } from './stories/errands';
import { steles } from './stories/steles';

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

it('every spirit whose shards a hero’s page promises at a place can be called there', () => {
  const silent = Object.entries(steles).filter(([task, { map }]) => !JSON.stringify(maps.get(map)).includes(task));
  expect(silent.map(([, { name }]) => name)).toEqual([]);
});
