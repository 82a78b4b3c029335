/** Tables of the two magic weapons: energy, breakthroughs, effects. */
import { GameDataManager } from '../../../state/GameDataManager';
import { TableReader } from '../../../state/readers/TableReader';
import type { GrailBreakRow, GrailCostRow, GrailEffectRow, GrailPointRow, SpecialEffectRow } from '../../../state/rows';

type Id = number | string;

abstract class GrailTable<Row extends { id: number }> extends TableReader<Row> {
  getAllCfg(): Row[] {
    return this.all();
  }
  getItemCfgById(id: Id): Row | undefined {
    return this.find('id', id);
  }
}

/** Names of effects. */
export class GraileffectCfg extends GrailTable<GrailEffectRow> {
  constructor() {
    super(() => GameDataManager.$graileffect);
  }
}

/** Energy for each level of a weapon. */
export class GrailcostCfg extends GrailTable<GrailCostRow> {
  constructor() {
    super(() => GameDataManager.$grailcost);
  }
  /** Cost of the level after this one; undefined at the highest. */
  getNextItemCfgByLevel(level: number): GrailCostRow | undefined {
    return this.find('level', level + 1);
  }
}

export class GrailbreakthroughcostCfg extends GrailTable<GrailBreakRow> {
  constructor() {
    super(() => GameDataManager.$grailbreakthroughcost);
  }
  getItemCfgByLevel(level: number): GrailBreakRow | undefined {
    return this.find('level', level);
  }
}

/** Items that give energy. */
export class GrailpointCfg extends GrailTable<GrailPointRow> {
  constructor() {
    super(() => GameDataManager.$grailpoint);
  }
  getItemCfgByGrailType(type: Id): GrailPointRow | undefined {
    return this.find('grailtype', type);
  }
}

export class SpecialEffectEffect extends TableReader<SpecialEffectRow> {
  constructor() {
    super(() => GameDataManager.$dataSpecialEffect);
  }
  getAllCfg(): SpecialEffectRow[] {
    return this.all();
  }
  getItemCfgById(id: Id): SpecialEffectRow | undefined {
    return this.find('seid', id);
  }
}
