/** The three rewards of one step, with the tickets that each has so far. */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import { ViewConst } from '../../app/bus/ViewConst';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { ViewController } from '../../app/screens/ViewController';
import { LanguageManager } from '../../app/util/LanguageManager';
import type { ReplyOf } from '../../net/routes';
import { asThing } from '../../things/customRewards';
import { fillThings } from '../../things/ThingCell';
import type { RewardChoice } from './CarnivalCfg';
import { CarnivalDataManage } from './CarnivalDataManage';
import { CARNIVAL_PACKAGE } from './CarnivalUI';
import type { CarnivalRewardUI } from './popups';

const VOTE = NetMessageConst.MESSAGE_ACTIVITY_VOTECARNIVAL;

export class CarnivalRewardView extends BaseView<{ srewards: readonly RewardChoice[]; positionId: number }> {
  private ui!: CarnivalRewardUI;

  override getResourceList(): string[] {
    return [...super.getResourceList(), CARNIVAL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<CarnivalRewardUI>(CARNIVAL_PACKAGE, 'CarnivalRewardView'));
    this.ui = ui;
    MessageHelper.on(VOTE, this, this.onVote);
    ui.closeBtn.onClick(this, this.closeView);
    const { srewards, positionId } = this.viewData;
    ui.choices.forEach((card, choice) => {
      const rewards = srewards[choice]?.rewards ?? [];
      card.list.repeatX = Math.max(1, rewards.length);
      fillThings(card.list, rewards.map(asThing));
      card.carnivalTitle.text = LanguageManager.getlocal('CarnivalRewardViewTitle');
      card.joinBtn.onClick(this, () =>
        ViewController.getInstance().openView(ViewConst.Popup.CARNIVALUSEVIEW, {
          groupIndex: positionId,
          groupID: choice,
        }),
      );
    });
    this.showTickets();
  }

  override dispose(): void {
    MessageHelper.off(VOTE, this, this.onVote);
    super.dispose();
  }

  private showTickets(): void {
    const votes = CarnivalDataManage.getInstance().getVoteListByPositionId(this.viewData.positionId);
    this.ui.choices.forEach((card, choice) => {
      card.carnivalCount.text = String(votes[choice]?.ticketNum ?? 0);
    });
  }

  private onVote({ state }: ReplyOf<typeof VOTE>): void {
    if (state === 0) this.showTickets();
  }
}

declare module '../../services' {
  interface Views {
    CarnivalRewardView: CarnivalRewardView;
  }
}
registerView(ViewConst.Popup.CARNIVALREWARDVIEW, CarnivalRewardView);
