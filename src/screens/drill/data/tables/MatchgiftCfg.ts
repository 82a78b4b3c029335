/** Rewards of the ladder by rank: those of the season and those of each day. */
import { GameDataManager } from '../../../../state/GameDataManager';
import type { LadderGiftRow } from '../../../../state/rows';
import { type CustomRewardItem, customRewards } from '../../../../things/customRewards';
import { openRecord } from '../openRecord';
import { DrillTable } from './DrillTable';

export class MatchgiftItemCfg extends openRecord<LadderGiftRow>() {
  customRewards: CustomRewardItem[] = [];

  getRankRange(): string {
    return this.range.join('-');
  }
  getRewards(): CustomRewardItem[] {
    if (!this.customRewards.length) this.customRewards = customRewards(this);
    return this.customRewards;
  }
}

export interface CustomMatchRankReward {
  mathid: number;
  reward: CustomRewardItem[];
}

export class MatchgiftCfg extends DrillTable<LadderGiftRow, MatchgiftItemCfg> {
  constructor() {
    super(() => GameDataManager.$matchgift);
  }

  protected override read(row: LadderGiftRow): MatchgiftItemCfg {
    return new MatchgiftItemCfg(row);
  }

  /** Rewards of a kind: 1 for the season, 2 for the day. */
  getAllCfgByType(type: number | string): MatchgiftItemCfg[] {
    return this.all().filter(({ gifttype }) => gifttype == type);
  }
  getRankReward(bands: readonly MatchgiftItemCfg[]): CustomMatchRankReward[] {
    return bands.map((band) => ({ mathid: band.id, reward: band.getRewards() }));
  }
}
