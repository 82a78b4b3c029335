/** Reader for the bonuses of suits, which are sets of equipment. */
import { GameDataManager } from '../GameDataManager';
import type { SuitRow } from '../rows';
import { TableReader } from './TableReader';

export type SuiteffectItemCfg = SuitRow;

export class SuiteffectCfg extends TableReader<SuiteffectItemCfg> {
  constructor() {
    super(() => GameDataManager.$suiteffect);
  }

  getSuitEffectCfg(): SuiteffectItemCfg[] {
    return this.all();
  }

  /** Rows of a suit, which can be several. */
  getSuitEffectCfgForId(seid: number | string): SuiteffectItemCfg[] {
    return this.all().filter((row) => row.seid == seid);
  }
}
