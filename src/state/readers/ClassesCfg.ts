/** The heroes' classes, and which of them may use a piece of equipment. */
import { GameDataManager } from '../GameDataManager';
import type { ClassRow } from '../rows';
import { TableReader } from './TableReader';

export type ClassesItemCfg = ClassRow;

/** Traits that allow a type of weapon, a type of armour. */
const ALLOWS: Readonly<Record<string, number>> = { weapon: 51, armor: 52 };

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

  /** Names the first stars whose heroes may wear the type, once for each of their traits that allows it. */
  getClassData(itemType: string, itemTypeID?: number): string[] {
    return this.all()
      .filter(({ classlevel, classShowOnEquip }) => classlevel === 1 && classShowOnEquip === 1)
      .flatMap(({ name, traits }) =>
        traits.filter(({ code, dataId }) => code === ALLOWS[itemType] && dataId === itemTypeID).map(() => name),
      );
  }
}
