/** Base of the readers for most tables of the drill: all rows, and one row by its id. */
import { services } from '../../../../services';
import { GameDataManager } from '../../../../state/GameDataManager';
import { TableReader } from '../../../../state/readers/TableReader';
import type { FlagEffectRow, QuickenRow, SoldierSkillRow } from '../../../../state/rows';

export abstract class DrillTable<Source extends { id: number }, Row extends Source = Source> extends TableReader<
  Source,
  Row
> {
  getAllCfg(): Row[] {
    return this.all();
  }
  getItemCfgById(id: number | string): Row | undefined {
    return this.find('id', id);
  }
}

export class FlageffectCfg extends DrillTable<FlagEffectRow> {
  constructor() {
    super(() => GameDataManager.$flageffect);
  }
}

/** Items that speed up research (row 1), training (2) and healing (3). */
export class TechquickenCfg extends DrillTable<QuickenRow> {
  constructor() {
    super(() => GameDataManager.$techquicken);
  }
}

export class SoldierSkillCfg extends DrillTable<SoldierSkillRow> {
  constructor() {
    super(() => GameDataManager.$soldierskill);
  }
}

declare module '../../../../services' {
  interface Services {
    FlageffectCfg: typeof FlageffectCfg;
  }
}
services.FlageffectCfg = FlageffectCfg;
