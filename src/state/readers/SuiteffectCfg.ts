/** Bonuses of suits: pieces that are worn together. */
import { GameDataManager } from '../GameDataManager';
import type { SuitRow } from '../rows';
import { TableReader } from './TableReader';

export type SuiteffectItemCfg = SuitRow;

export class SuiteffectCfg extends TableReader<SuiteffectItemCfg> {
  constructor() {
    super(() => GameDataManager.getSuiteffectData());
  }

  getSuitEffectCfg(): SuiteffectItemCfg[] {
    return this.all();
  }

  /** A suit may have several rows. */
  getSuitEffectCfgForId(seid: number | string): SuiteffectItemCfg[] {
    return this.all().filter((row) => row.seid == seid);
  }
}
