/** Reader for the classes of heroes, and for the classes that can use a piece of equipment. */
import { ALLOWS } from '../battlerCodes';
import { GameDataManager } from '../GameDataManager';
import type { ClassRow } from '../rows';
import { TableReader } from './TableReader';

export type ClassesItemCfg = ClassRow;

export class ClassesCfg extends TableReader<ClassesItemCfg> {
  constructor() {
    super(() => GameDataManager.$dataClasses);
  }

  getClassesCfg(): ClassesItemCfg[] {
    return this.all();
  }

  getClassesCfgForId(classesId: number | string): ClassesItemCfg | undefined {
    return this.find('id', classesId);
  }

  getUseEquipClassesNames(equip: { itemtype?: string; wtypeId?: number; atypeId?: number }): string[] {
    return this.getClassData(equip.itemtype ?? '', equip.itemtype === 'weapon' ? equip.wtypeId : equip.atypeId);
  }

  /** Names of the one-star classes that can use this type of equipment, once for each trait that allows it. */
  getClassData(itemType: string, itemTypeID?: number): string[] {
    return this.all()
      .filter(({ classlevel, classShowOnEquip }) => classlevel === 1 && classShowOnEquip === 1)
      .flatMap(({ name, traits }) =>
        traits.filter(({ code, dataId }) => code === ALLOWS[itemType] && dataId === itemTypeID).map(() => name),
      );
  }
}
