/** Reader for the flags of legions. */
import { GameDataManager } from '../GameDataManager';
import type { FlagRow } from '../rows';
import { TableReader } from './TableReader';

export type FlagItemCfg = FlagRow;

export class FlagCfg extends TableReader<FlagItemCfg> {
  constructor() {
    super(() => GameDataManager.$flag);
  }

  getAllCfg(): FlagItemCfg[] {
    return this.all();
  }

  getItemCfgById(id: number | string): FlagItemCfg | undefined {
    return this.find('id', id);
  }
}
