import { expect, it } from 'vitest';
import { tablesOf } from '../index';
import { rowsOf } from '../tables/build';

it('whatever a rise of heroes, posts or gear takes can be had somewhere', () => {
  const { $dataItems, $dataClasses, $exchange, $guanzhiwen, $guanzhiwu, $qianghua, $qualityUp } = tablesOf('map');
  const asked = [
    ...rowsOf($dataClasses).flatMap(({ advance }) => advance),
    ...rowsOf($exchange).flatMap(({ price }) => price),
    ...[$guanzhiwen, $guanzhiwu, $qianghua].flatMap((table) =>
      rowsOf<{ items: readonly { id: number }[] }>(table).flatMap(({ items }) => items),
    ),
    ...rowsOf($qualityUp).flatMap(({ items }) => (items ?? []).map(({ id = 0 }) => ({ id }))),
  ].filter((cost) => !('type' in cost) || cost.type === 'item');
  const missing = [...new Set(asked.map(({ id }) => $dataItems[id]!))].filter(({ source }) => !source);
  expect(missing.map(({ name }) => name)).toEqual([]);
});
