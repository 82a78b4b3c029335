import { beforeEach, describe, expect, it } from 'vitest';
import { GameDataManager } from '../GameDataManager';
import { noneYet } from '../store/GameData';
import { ClassesCfg } from './ClassesCfg';
import { FlagCfg } from './FlagCfg';
import { SuiteffectCfg } from './SuiteffectCfg';

const fill = (slot: '$dataClasses' | '$suiteffect' | '$flag', ...rows: object[]) => {
  GameDataManager[slot] = [null, ...rows] as never;
};

describe('table readers', () => {
  beforeEach(() => {
    fill('$flag', { id: 7, name: '中军旗' });
  });

  it('use the new table after a log-in', () => {
    const reader = FlagCfg.getInstance();
    const first = reader.getItemCfgById('7')!;
    first.quality = 4;
    expect(reader.getItemCfgById(7)!.quality).toBe(4);
    expect(GameDataManager.$flag[1]!.quality).toBeUndefined();

    fill('$flag', { id: 7, name: '先锋旗' });
    expect(reader.getItemCfgById(7)).toEqual({ id: 7, name: '先锋旗' });
    GameDataManager.$flag = noneYet();
    expect(reader.getAllCfg()).toEqual([]);
  });

  it('list the classes that can use a piece of equipment', () => {
    const allows = (code: number, dataId: number) => ({ code, dataId, value: 1 });
    const shown = { classlevel: 1, classShowOnEquip: 1 };
    fill(
      '$dataClasses',
      { id: 1, name: '枪兵', ...shown, traits: [allows(51, 3), allows(52, 1)] },
      { id: 2, name: '长枪兵', ...shown, classlevel: 2, traits: [allows(51, 3)] },
      { id: 3, name: '骑兵', ...shown, traits: [allows(51, 3), allows(51, 2)] },
      { id: 4, name: '百姓', ...shown, classShowOnEquip: 0, traits: [allows(51, 3)] },
    );
    const reader = ClassesCfg.getInstance();
    expect(reader.getUseEquipClassesNames({ itemtype: 'weapon', wtypeId: 3 })).toEqual(['枪兵', '骑兵']);
    expect(reader.getUseEquipClassesNames({ itemtype: 'armor', atypeId: 3 })).toEqual([]);
    expect(reader.getClassesCfgForId('3')?.name).toBe('骑兵');
  });

  it('return all rows of a suit', () => {
    fill('$suiteffect', { seid: 12, seid_name: 'a' }, { seid: 3, seid_name: 'b' }, { seid: 12, seid_name: 'c' });
    const names = SuiteffectCfg.getInstance()
      .getSuitEffectCfgForId('12')
      .map(({ seid_name }) => seid_name);
    expect(names).toEqual(['a', 'c']);
  });
});
