import { beforeEach, expect, it, vi } from 'vitest';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { stage } from '../../engine/display/stage';
import type { Text } from '../../engine/text/Text';
import { newGame } from '../../party/testing';
import { GameDataManager } from '../../state/GameDataManager';
import type { EquipStats } from '../../state/rows';
import { describe } from './describe';
import { EquipItemLayer } from './EquipItemLayer';

beforeEach(() => {
  newGame();
  stage.destroyChildren();
  EquipItemLayer.getInstance.forget();
});

const popup = () => EquipItemLayer.getInstance();
const part = (name: string) => popup().getChildByName<Text>(name)!;
const isSeen = (name: string) => {
  for (let node: DisplayNode | null = part(name); node; node = node.parent) if (!node.visible) return false;
  return true;
};

it('counts the values of an owned piece by its rules and level', () => {
  const row = GameDataManager.$dataWeapons[5]!;
  const baseAttribute = [0, 0, 12, 0, 0, 0, 0, 0];
  const atLevel5 = (newequip: 0 | 1): EquipStats =>
    ({ ...row, hp: 0, mp: 0, atk: 1, atkup: 3, burst: 0, fortune: 0, lv: 5, newequip, baseAttribute }) as EquipStats;
  popup().setItem(5, 'weapon', false, atLevel5(0));
  expect(part('Text_attr_number').text).toBe('+60');
  popup().setItem(5, 'weapon', false, atLevel5(1));
  expect(part('Text_attr_number').text).toBe('+24');
  expect(isSeen('Text_attr_1')).toBe(false);
});

it('keeps nothing of what it has shown before', () => {
  popup().setItem(3, 'soul');
  expect(['Text_character_2', 'image_debri'].map(isSeen)).toEqual([true, true]);
  popup().setItem(5, 'weapon');
  popup().setbuy(0, 'gold', false);
  expect(['Button_Buy', 'Buttton_info', 'Text_attr'].map(isSeen)).toEqual([true, true, true]);
  popup().setItem(1, 'item');
  for (const name of ['Text_character_2', 'image_debri', 'Button_Buy', 'Buttton_info', 'Text_attr'])
    expect([name, isSeen(name)]).toEqual([name, false]);
});

it("doesn't take a medicine's strength for a gain in attack", () => {
  expect(describe(1, 'item', false)!.sections[0]).toEqual({ heading: '属性', text: '无' });
});

it('shows nothing for what no table knows', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const opened = popup();
  opened.setItem(99_999, 'item');
  expect(opened.destroyed).toBe(true);
});
