/** The kinds of soldiers: four arms in four ranks. */
import { GameDataManager } from '../../../../state/GameDataManager';
import { TableReader } from '../../../../state/readers/TableReader';
import type { SoldierRow } from '../../../../state/rows';

export type SoliderItemCfg = SoldierRow;

/** Number of arms that a short text names. */
const NAMED = 2;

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

  /** Names of the arms in a text like "1&2&3": the first two, and dots for the others. */
  getSoliderClassTypeNameByStringId(typeIds: string): string {
    const arms = this.getSoliderClassCfgByStringId(typeIds);
    return armNames(arms.slice(0, NAMED)) + (arms.length > NAMED ? '...' : '');
  }
}

export const armNames = (arms: readonly SoliderItemCfg[]): string =>
  arms.map(({ typeIdname }) => `${typeIdname} `).join('');
