/** The kinds of soldiers: four arms in four ranks. */
import { GameDataManager } from '../../../../state/GameDataManager';
import { TableReader } from '../../../../state/readers/TableReader';
import type { SoldierRow } from '../../../../state/rows';

export type SoliderItemCfg = SoldierRow;

export class SoliderCfg extends TableReader<SoliderItemCfg> {
  constructor() {
    super(() => GameDataManager.$solider);
  }

  getSoliderCfg(): SoliderItemCfg[] {
    return this.all();
  }
  getSoldierCfgById(id: number | string): SoliderItemCfg | undefined {
    return this.find('id', id);
  }

  /** Kinds of soldiers of an arm, the best first. */
  getSoliderCfgByTypeId(typeId: number | string): SoliderItemCfg[] {
    return this.all()
      .filter((row) => row.typeId == typeId)
      .sort((a, b) => b.quality - a.quality || b.id - a.id);
  }

  /** The best kind of each arm in a text like "1&2". */
  getSoliderClassCfgByStringId(typeIds: string): SoliderItemCfg[] {
    return typeIds.split('&').flatMap((typeId) => this.getSoliderCfgByTypeId(typeId)[0] ?? []);
  }

  getSoliderClassTypeNameByStringId(typeIds: string): string {
    const arms = this.getSoliderClassCfgByStringId(typeIds);
    const all = new Set(this.all().map(({ typeId }) => typeId)).size;
    return all > 1 && arms.length === all ? '不限兵种' : armNames(arms);
  }
}

export const armNames = (arms: readonly SoliderItemCfg[]): string =>
  arms.map(({ typeIdname }) => `${typeIdname} `).join('');
