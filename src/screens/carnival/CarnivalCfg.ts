/** The steps of the carnival with their rewards: the player's own, and the three on which the realm votes. */
import { GameDataManager } from '../../state/GameDataManager';
import { TableReader } from '../../state/readers/TableReader';
import type { Bundle, CarnivalRow } from '../../state/rows';
import { type CustomRewardItem, customRewards } from '../../things/customRewards';

const KINDS = ['weapon', 'armor', 'soul', 'item', 'yuanbao', 'food', 'gold'];

export interface RewardChoice {
  group: number;
  rewards: CustomRewardItem[];
}

export class CarnivalItemCfg implements CarnivalRow {
  declare id: number;
  declare pgrade: number;
  declare sgrade: number;
  declare preward: Bundle;
  declare sreward: CarnivalRow['sreward'];
  customPRewards: CustomRewardItem[] = [];
  customSRewards: RewardChoice[] = [];

  constructor(row: CarnivalRow) {
    Object.assign(this, row);
  }

  getPRewards(): CustomRewardItem[] {
    if (!this.customPRewards.length) this.customPRewards = this.getRewards(this.preward);
    return this.customPRewards;
  }
  getSRewards(): RewardChoice[] {
    if (!this.customSRewards.length)
      this.customSRewards = this.sreward.map((choice) => ({ group: choice.group, rewards: this.getRewards(choice) }));
    return this.customSRewards;
  }
  /** Rewards of a step, in the order of the carnival: equipment first, money last. */
  getRewards(bundle: Bundle): CustomRewardItem[] {
    return customRewards(bundle).sort((one, other) => KINDS.indexOf(one.type) - KINDS.indexOf(other.type));
  }
}

export class CarnivalCfg extends TableReader<CarnivalRow, CarnivalItemCfg> {
  constructor() {
    super(() => GameDataManager.$carnival);
  }
  protected override read(row: CarnivalRow): CarnivalItemCfg {
    return new CarnivalItemCfg(row);
  }
  getAllCfg(): CarnivalItemCfg[] {
    return this.all();
  }
  getItemCfgById(id: number | string): CarnivalItemCfg | undefined {
    return this.find('id', id);
  }
}
