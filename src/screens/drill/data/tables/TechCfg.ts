/** The five trees of technologies: archers, infantry, cavalry, siege engines and the interior. */
import { ItemsCfg } from '../../../../app/readers/ItemsCfg';
import { GameDataManager } from '../../../../state/GameDataManager';
import type { ItemRow, Table, TechRow } from '../../../../state/rows';
import { DrillTable } from './DrillTable';

export interface TechCost {
  itemCfg: ItemRow;
  count: number;
}

type AheadKey = keyof NonNullable<TechRow['ahead']>;

export abstract class TechCfg extends DrillTable<TechRow> {
  constructor(
    slot: () => Table<TechRow>,
    private readonly aheadKey: AheadKey,
  ) {
    super(slot);
  }

  /** Technologies that must be known before this one. */
  getAheadItemCfgById(id: number | string): TechRow[] {
    const ahead = this.getItemCfgById(id)?.ahead?.[this.aheadKey] ?? [];
    return ahead.flatMap((id) => this.getItemCfgById(id) ?? []);
  }

  /** Base costs of a technology. `getTechItemCost` works out those of a level. */
  getCostItemCfgById(id: number | string): TechCost[] {
    return (this.getItemCfgById(id)?.cost ?? []).flatMap((cost) => {
      const itemCfg = ItemsCfg.getInstance().getItemById(cost.id);
      return itemCfg ? [{ itemCfg, count: cost.count }] : [];
    });
  }
}

export class Tech01archerCfg extends TechCfg {
  constructor() {
    super(() => GameDataManager.$tech01archer, 'techarcherid');
  }
  getTech01archerCfg(): TechRow[] {
    return this.all();
  }
}

export class Tech02infantryCfg extends TechCfg {
  constructor() {
    super(() => GameDataManager.$tech02infantry, 'techinfantryid');
  }
}

export class Tech03cavalryCfg extends TechCfg {
  constructor() {
    super(() => GameDataManager.$tech03cavalry, 'techcavalryid');
  }
}

export class Tech04apparatusCfg extends TechCfg {
  constructor() {
    super(() => GameDataManager.$tech04apparatus, 'techapparatusid');
  }
}

export class Tech05interiorCfg extends TechCfg {
  constructor() {
    super(() => GameDataManager.$tech05interior, 'techinteriorid');
  }
}

const TREES = [Tech01archerCfg, Tech02infantryCfg, Tech03cavalryCfg, Tech04apparatusCfg, Tech05interiorCfg];

/** The reader of a tree from 1 to 5. */
export const techTree = (techType: number | string): TechCfg | undefined => TREES[Number(techType) - 1]?.getInstance();
