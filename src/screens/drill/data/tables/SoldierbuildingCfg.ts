/** The buildings of the camp. */
import { GameDataManager } from '../../../../state/GameDataManager';
import { TableReader } from '../../../../state/readers/TableReader';
import type { CampRow } from '../../../../state/rows';

export type SoldierbuildingItemCfg = CampRow;

const INTRODUCTION = 'jianzhumiaoshu';

export class SoldierbuildingCfg extends TableReader<SoldierbuildingItemCfg> {
  constructor() {
    super(() => GameDataManager.$soldierbuilding);
  }

  getSoldierbuildingCfg(): SoldierbuildingItemCfg[] {
    return this.all();
  }
  getSoldierbuildingCfgById(id: number | string): SoldierbuildingItemCfg | undefined {
    return this.find('id', id);
  }
  getSoldierBuildingInfoCfg(): string | number | undefined {
    return GameDataManager.$gameConfig?.find((row) => row?.key === INTRODUCTION)?.value;
  }
}
