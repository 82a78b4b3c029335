import { expect, it } from 'vitest';
import { tablesOf } from '../../index';
import { chineseNumber, rowsOf } from '../build';

it('tells players of wars only of values that their heroes have', () => {
  const { $dataActors, $dataItems, $dataSkills, $dataSpecialEffect, $dataWeapons, $dataArmors } = tablesOf('tactics');
  const named = new Set(rowsOf($dataActors).flatMap(({ seid }) => seid.split('&')));
  const texts = [
    ...rowsOf([...$dataItems, ...$dataSkills, ...$dataWeapons, ...$dataArmors]).map((row) => row.description),
    // Bonds belong to fights in formation, so no hero has them here.
    ...rowsOf($dataSpecialEffect).flatMap(({ seid, Info, fetterType }) =>
      fetterType && !named.has(String(seid)) ? [] : [Info],
    ),
  ];
  expect(texts.filter((text) => /物攻|物防|法攻|法防|速度|全军/.test(text))).toEqual([]);
});

it('names the values of heroes on gear and magic weapons as on their page', () => {
  const { $fixeffect, $randomeffect, $grail, $graileffect } = tablesOf('tactics');
  expect(JSON.stringify([$fixeffect, $randomeffect, $grail, $graileffect])).not.toMatch(/物攻|物防|法攻|速度|幸运/);
});

it('raises what talents promise on the page of heroes, from which wars take it', () => {
  const RATE = 21;
  const values = ['生命', '', '攻击', '防御', '精神', '', '爆发', '士气'];
  const { $dataActors, $dataSpecialEffect } = tablesOf('tactics');
  // The page doesn't count talents that heroes learn with a grade.
  const learnt = rowsOf($dataActors).flatMap(({ seid_learn }) => seid_learn.split(/[&|]/));
  const misfits = rowsOf($dataSpecialEffect).filter(({ seid, Info, traits }) => {
    const words = traits.map(
      ({ code, dataId, value }) =>
        code === RATE && `${values[dataId]}提高百分之${chineseNumber(Math.round(Number(value) * 100))}。`,
    );
    const raises = /^(生命|攻击|防御|精神|爆发|士气)提高百分之/.test(Info);
    return raises && (!words.includes(Info) || learnt.includes(String(seid)));
  });
  expect(misfits).toEqual([]);
});
