/** Price of signing up for the ladder. */
import { GameDataManager } from '../../../../state/GameDataManager';
import type { LadderCostRow } from '../../../../state/rows';
import { type CustomRewardItem, customRewards } from '../../../../things/customRewards';
import { openRecord } from '../openRecord';
import { DrillTable } from './DrillTable';

export class MatchcostItemCfg extends openRecord<LadderCostRow>() {
  getRewards(): CustomRewardItem[] {
    const { yuanbaocost: yuanbao, goldcost: gold, foodcost: food, itemscost: items } = this;
    return customRewards({ yuanbao, gold, food, items });
  }
}

export class MatchcostCfg extends DrillTable<LadderCostRow, MatchcostItemCfg> {
  constructor() {
    super(() => GameDataManager.$matchcost);
  }

  protected override read(row: LadderCostRow): MatchcostItemCfg {
    return new MatchcostItemCfg(row);
  }
}
