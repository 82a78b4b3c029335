import { expect, it } from 'vitest';
import { tablesOf } from '../../index';
import { rowsOf } from '../build';

it('tells players of wars only of values that their heroes have', () => {
  const { $dataItems, $dataSkills, $dataSpecialEffect, $dataWeapons, $dataArmors } = tablesOf('tactics');
  const texts = [
    ...rowsOf([...$dataItems, ...$dataSkills, ...$dataWeapons, ...$dataArmors]).map((row) => row.description),
    // Bonds belong to fights in formation.
    ...rowsOf($dataSpecialEffect).flatMap(({ Info, fetterType }) => (fetterType ? [] : [Info])),
  ];
  expect(texts.filter((text) => /物攻|物防|法攻|法防|速度|全军/.test(text))).toEqual([]);
});
