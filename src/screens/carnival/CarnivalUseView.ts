/** Asks how many tickets the player gives to a reward. */
import { MessageHelper } from '../../app/bus/MessageHelper';
import { NetMessageConst } from '../../app/bus/NetMessageConst';
import { ViewConst } from '../../app/bus/ViewConst';
import { toast } from '../../app/popups/toast';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { LanguageManager } from '../../app/util/LanguageManager';
import type { ReplyOf } from '../../net/routes';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { asThing } from '../../things/customRewards';
import { CarnivalDataManage } from './CarnivalDataManage';
import { CARNIVAL_PACKAGE } from './CarnivalUI';
import type { CarnivalUseUI } from './popups';

const VOTE = NetMessageConst.MESSAGE_ACTIVITY_VOTECARNIVAL;

export class CarnivalUseView extends BaseView<{ groupIndex: number; groupID: number }> {
  private ui!: CarnivalUseUI;

  override getResourceList(): string[] {
    return [...super.getResourceList(), CARNIVAL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<CarnivalUseUI>(CARNIVAL_PACKAGE, 'CarnivalUseView'));
    this.ui = ui;
    MessageHelper.on(VOTE, this, this.onVote);
    const ballot = CarnivalDataManage.getInstance().getJoinItem();
    const text = (key: string, value: unknown) => LanguageManager.getlocal(`CarnivalUseView${key}`, [value]);
    if (ballot) ui.item.show(asThing(ballot));
    ui.itemName.text = text('ItemName', ballot?.name ?? '');
    ui.itemCount.text = text('ItemCount', ballot?.count ?? 0);
    const source = ballot && !ballot.count ? GameDataManager.getItemData(ballot.id)?.source : '';
    ui.source.text = source ? `可得自${source}` : '';
    ui.source.visible = !!source;
    ui.count.most = ballot?.count ?? 0;
    ui.confirmBtn.label = LanguageManager.getlocal('common_confirmBtn');
    ui.closeBtn.onClick(this, this.leave);
    ui.confirmBtn.onClick(this, this.vote);
  }

  override dispose(): void {
    MessageHelper.off(VOTE, this, this.onVote);
    super.dispose();
  }

  private vote(): void {
    const voteNum = this.ui.count.value;
    if (!voteNum || this.isAsking) return;
    this.isAsking = true;
    services.HttpManager.requst(VOTE, { ...this.viewData, voteNum });
  }

  private onVote(reply: ReplyOf<typeof VOTE>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    this.closeView();
  }
}

declare module '../../services' {
  interface Views {
    CarnivalUseView: CarnivalUseView;
  }
}
registerView(ViewConst.Popup.CARNIVALUSEVIEW, CarnivalUseView);
