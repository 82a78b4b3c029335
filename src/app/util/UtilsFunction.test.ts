import { expect, it } from 'vitest';
import { root } from '../../engine/display/stage';
import { pointer } from '../../engine/input/pointer';
import { Text } from '../../engine/text/Text';
import { GameDataManager } from '../../state/GameDataManager';
import { UtilsFunction } from './UtilsFunction';

it('sorts equipment by slot, then the best first, and keeps pieces with missing values', () => {
  const piece = (name: string, equipData: object) => ({ name, equipData });
  const pieces = [
    piece('A', { etypeId: 1, star: 2, id: 10, lv: 5 }),
    piece('B', { etypeId: 1, star: 3, id: 4, lv: 1 }),
    piece('C', { etypeId: 0, star: 1, id: 7, lv: 1 }),
    piece('D', { etypeId: 1, star: 2, id: 10, lv: 5 }),
    piece('E', { etypeId: '1', star: '10', id: 1 }),
    piece('F', {}),
  ];
  const names = UtilsFunction.sortByEtype(pieces).map((entry) => (entry as (typeof pieces)[0]).name);
  expect(names.join('')).toBe('CFEBDA');
});

it('finds pictures, names and types by the type of an entry', () => {
  const row = { id: 1, name: '甲', imageid: 'a_1' };
  Object.assign(GameDataManager, {
    $dataWeapons: [null, row],
    $dataItems: [null, { ...row, name: '粮草' }],
    $dataActors: [null, { id: 1, name: '刘备', faceName: 'liubei' }],
    $dataSystem: { weaponTypes: ['', '剑'], armorTypes: [] },
  });
  expect(UtilsFunction.getItemImage(1, 'weapons')).toBe(UtilsFunction.getItemImage(1, 'weapon'));
  expect(UtilsFunction.getItemImage(1, 'soul')).toContain('img/faces/liubei.png');
  expect([UtilsFunction.getItemImage(1, 'gold'), UtilsFunction.getItemInfo(1, 'gold').name]).toEqual(['', '粮草']);
  expect(UtilsFunction.getItemInfo(9, 'armor')).toEqual({ name: '', imageName: '' });
  const type = (entry: object) => UtilsFunction.getEquipType(entry);
  expect([type({ itemtype: 'weapon', wtypeId: 1 }), type({ itemtype: 'weapon', wtypeId: 0 })]).toEqual(['(剑)', '']);
  expect(type({ itemtype: 'item', itypeId: 2 })).toBe('(重要物品)');
});

it('scrolls a long text until the pointer is released anywhere', () => {
  const text = root.addChild(new Text({ text: '行\n'.repeat(20), fontSize: 20, overflow: 'scroll' }));
  text.setSize(200, 100).on('mousedown', UtilsFunction, UtilsFunction.startScrollText, text);
  pointer.down(50, 80);
  pointer.move(50, 50);
  expect(text.scrollY).toBe(30);
  pointer.move(50, 300);
  expect(text.scrollY).toBe(0);
  pointer.up(900, 300);
  pointer.move(50, 10);
  expect(text.scrollY).toBe(0);
  text.destroy();
});
