import { beforeEach, expect, it } from 'vitest';
import { newGame } from '../../party/testing';
import { GameDataManager } from '../../state/GameDataManager';
import type { EffectRow, EquipStats } from '../../state/rows';
import { EquipKit } from './EquipKit';

const FIXED = 500;

beforeEach(() => newGame());

const effect = (effectType: unknown, weishu: number, traits: object[], Info = '') => {
  const row = { seid: FIXED, sename: '名', Info, effectType, weishu, traits } as EffectRow;
  GameDataManager.$dataFixEffectMap.set(FIXED, row);
};
const owned = (value: number) =>
  EquipKit.getDesData({ seid: '', fixEffect: [{ seid: FIXED, traits: [{ value }] }], randomEffects: [] } as never);

it.each([
  [1, 0, 0.85, '15%'],
  [2, 1, -0.1, '10.0%'],
  [2, 0, 0.125, '13%'],
  [3, 0, -4, '-4'],
  [0, 0, 7, ''],
])('writes a value of kind %i with %i decimals: %f is "%s"', (kind, places, value, text) => {
  effect(kind, places, []);
  expect(owned(value)).toEqual([`【名】${text}`]);
});

it('writes ranges of what is not owned yet, and a line for every effect that chance will bring', () => {
  const row = { seid: '0&&', fixeffect: [FIXED], randomeffect: [1], randomEffectCount: 2 } as unknown as EquipStats;
  effect(1, 0, [{ valuemin: 0.9, valuemax: 0.8 }], '甲\n乙');
  expect(EquipKit.getDesData(row)).toEqual(['【名】甲', '乙10%~20%', '随机特性一\n', '随机特性二\n']);
  effect(3, 0, [{ valuemin: 5, valuemax: 5 }]);
  expect(EquipKit.getDesData(row)[0]).toBe('【名】5');
});
