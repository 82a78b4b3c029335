/** Shows what the ranks of the arena earn on each day of the week. */
import { toast } from '../../../app/popups/toast';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { showScreen } from '../../../app/screens/openScreens';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { perLogin } from '../../../state/login';
import type { RewardTier } from '../../../state/rows';
import { fillThings } from '../../../things/ThingCell';
import { tierOf } from './tiers';
import { UI_PvpRewardsUI } from './UI_PvpRewardsUI';

export class pvpRewardsLayer extends BaseLayer {
  private readonly _pvpRewardLayer = this.addChild(new UI_PvpRewardsUI());
  private _pvpRewardData: readonly RewardTier[] = [];
  /** Rank of the player; null without a place in the arena. */
  private rank: number | null = null;

  constructor(private readonly closeCB: () => void) {
    super();
    const ui = this._pvpRewardLayer;
    ui.Button_close_1.onClick(null, closeCB);
    ui.days.forEach((day, index) => {
      day.onClick(this, this.setRewardUI, index + 1);
    });
  }

  displayPvpReward(): void {
    services.HttpManager.getpvprewardsdata((reply) => {
      if (reply.state !== 0) {
        toast(reply.data);
        return;
      }
      const { rewards, dayIndex, playerData } = reply.data;
      this._pvpRewardData = rewards.filter(Boolean);
      this.rank = playerData?.rankNum ?? null;
      showScreen(this, this.closeCB);
      this.setRewardUI(dayIndex);
      const { Text_none, Text_myRanking_1, List_item_mine } = this._pvpRewardLayer;
      Text_none.visible = !playerData;
      Text_myRanking_1.visible = List_item_mine.visible = !!playerData;
      if (playerData) this.setMyRank(playerData, dayIndex);
    });
  }

  private tiersOf(day: number): RewardTier[] {
    return this._pvpRewardData.filter((tier) => tier.day === day);
  }

  setRewardUI(index: number): void {
    this.setButtonHighLight(index);
    const tiers = this.tiersOf(index);
    const ownTier = this.rank === null ? null : tierOf(tiers, this.rank);
    const { List_award } = this._pvpRewardLayer;
    List_award.renderHandler = (cell, index) => {
      cell.show(tiers[index]!, tiers[index] === ownTier);
    };
    List_award.array = tiers;
  }

  setButtonHighLight(index: number): void {
    this._pvpRewardLayer.days.forEach((day, dayIndex) => {
      day.selected = dayIndex + 1 === index;
    });
  }

  setMyRank({ rankNum }: { rankNum: number }, index: number): void {
    const { Text_myRanking_1, List_item_mine } = this._pvpRewardLayer;
    Text_myRanking_1.text = Functions.getMultilingualString(95, 1, '我的排名:') + rankNum;
    fillThings(List_item_mine, Functions.getRewardItems(tierOf(this.tiersOf(index), rankNum)));
  }
}

export class PvpController {
  static readonly getInstance = perLogin(() => new PvpController());
  private readonly _pvpRewardsLayer = new pvpRewardsLayer(() => this.remove());

  displayPvpReward(): void {
    this._pvpRewardsLayer.displayPvpReward();
  }
  remove(): void {
    this._pvpRewardsLayer.removeSelf();
  }
}

declare module '../../../services' {
  interface Services {
    PvpController: typeof PvpController;
  }
}
services.PvpController = PvpController;
