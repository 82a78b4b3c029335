import { beforeEach, describe, expect, it } from 'vitest';
import { GameDataManager } from '../GameDataManager';
import { ObjectManager } from '../ObjectManager';

const fill = (slots: Record<string, unknown>) => Object.assign(GameDataManager, slots);

describe('look-ups of the store', () => {
  const item = { id: 7, name: '金创药' };

  beforeEach(() => {
    fill({ $dataItems: [null, { id: 3 }, item], $dataWeapons: null, $dataCities: null });
  });

  it('find rows by numbers and texts, and nothing in an empty table', () => {
    expect(GameDataManager.getDataItems('7')).toBe(item);
    expect(GameDataManager.getItemData(7)).toBe(item);
    expect(GameDataManager.getDataItems(1)).toBeUndefined();
    expect(GameDataManager.getDataWeapons(7)).toBeUndefined();
  });

  it('recognise the type of a row, but not of its copy', () => {
    expect(GameDataManager.itemClass(item)).toBe('item');
    expect(GameDataManager.itemClass({ ...item })).toBe('null');
    expect(GameDataManager.isWeapon(item)).toBe(false);
  });

  it('use the last row of a map for its level', () => {
    expect(GameDataManager.mapLevel(5)).toBe(1);
    fill({ $dataCities: [null, { id: 5, level: 9 }, { id: 5, level: 0 }] });
    expect(GameDataManager.mapLevel('5')).toBe(0);
  });

  it('return the traits of the bonus items that the party owns', () => {
    const [first, second] = [{ code: 21 }, { code: 22 }];
    ObjectManager.$gameParty = { JCTraitsItems: () => ({ 12: {} }) } as never;
    GameDataManager.setJCTrait([first] as never);
    GameDataManager.setJCTrait([]);
    fill({ $jiacheng: [null, { key: 'other' }] });
    GameDataManager.setJCData();
    expect(GameDataManager.getJCData()).toEqual([first]);

    fill({ $jiacheng: [null, { key: 'attrItem', itemList: [11, 12], itemRate: [[first], [second]] }] });
    GameDataManager.setJCData();
    expect(GameDataManager.getJCData()).toEqual([second]);
  });
});
