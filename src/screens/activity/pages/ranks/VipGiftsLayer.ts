/** Draws the player's VIP level, and one level at a time below it. */
import { Common, HIGHEST_VIP } from '../../../../app/util/Common';
import { theme } from '../../../../engine/index';
import type { ReplyOf } from '../../../../net/routes';
import { Functions } from '../../../../state/Functions';
import { GameDataManager } from '../../../../state/GameDataManager';
import { itemIds } from '../../../../state/ids';
import { PackState } from '../../../../state/rewardStates';
import { fillThings } from '../../../../things/ThingCell';
import { FADED } from '../../../../things/withPrice';
import type { UI_Task_Sign_ActivityUI } from '../../window/UI_Task_Sign_ActivityUI';
import { PageLayer } from '../PageLayer';
import { activity_banner_vipUI } from './activity_banner_vipUI';
import { activity_cell_vipUI } from './activity_cell_vipUI';

type Page = Extract<ReplyOf<'activity/getviprewardsdata'>, { state: 0 }>['data'];
type Rank = Page['vipRewardsData'][number];
export type RankPack = Rank['vipRewards'];

/** Value of a pack, shown as its old price: ten thirds of what it costs. */
const worthOf = (price: number) => Math.ceil((price * 10) / 3);

const text = (index: number, usual: string) => Functions.getMultilingualString(30, index, usual);

const NAMES =
  '布衣 公士 上造 簪袅 不更 大夫 官大夫 公大夫 公乘 五大夫 左庶长 右庶长 左更 中更 右更 少上造 大上造 车庶长 大庶长 关内侯 列侯'.split(
    ' ',
  );
const nameOf = (level: number) => (NAMES[level] ? text(level + 1, NAMES[level]) : `VIP${level}`);

export class VipGiftsLayer extends PageLayer {
  private ranks: readonly Rank[] = [];
  private index = 0;
  private _detailView: activity_cell_vipUI | null = null;

  constructor(
    node: UI_Task_Sign_ActivityUI,
    activityType: string,
    private readonly buy: (pack: RankPack, index: number) => void,
    private readonly clickPurchase: () => void,
  ) {
    super(node, activityType);
  }

  setActivityData({ vipRewardsData }: Page): void {
    this.ranks = vipRewardsData;
    this.initBanner();
    this.initListView();
    const ownIndex = this.ranks.findIndex(
      ({ vipRewards }) => vipRewards.viplevel === GameDataManager.$playerInfo.vip_lv,
    );
    this.index = Math.max(ownIndex, 0);
    this.updateDetailView(this.index);
  }

  private initBanner(): void {
    const { vip_lv, vip_EXP } = GameDataManager.$playerInfo;
    const goal = Common.getNextVipValue(vip_lv === HIGHEST_VIP ? vip_lv - 1 : vip_lv);
    const ui = this.showBanner(new activity_banner_vipUI());
    ui.image_lv.skin = Common.getVipImage(vip_lv);
    const lacking = goal - vip_EXP;
    ui.Text_tips.text = lacking > 0 ? text(22, '再充值 ') + lacking + text(23, ' 经验可升级') : '已满级';
    ui.Text_exp.text = `${Math.floor(vip_EXP)}/${goal}`;
    ui.Progress_recharge.value = vip_EXP / goal;
    ui.Button_evolve.onClick(this, this.clickPurchase);
  }

  private initListView(): void {
    const ui = this.showView(new activity_cell_vipUI());
    this._detailView = ui;
    ui.List_privilege.renderHandler = ({ Text_privilege }, index) => {
      const line = this.ranks[this.index]?.vipDes[index];
      Text_privilege.text = line ? `${line.title} ${line.message}` : '';
    };
    ui.Button_left.onClick(this, this.clickArrow, -1);
    ui.Button_right.onClick(this, this.clickArrow, 1);
    ui.Button_buy.onClick(this, this.clickBuy);
  }

  private updateDetailView(index: number): void {
    const { _detailView: ui } = this;
    const rank = this.ranks[index];
    if (!ui || ui.destroyed) return;
    ui.image_left.visible = ui.image_right.visible = !!rank;
    if (!rank) return;
    const { vipRewards: pack, vipDes, isBuy } = rank;
    const name = nameOf(pack.viplevel);
    ui.badge.skin = Common.getVipImage(pack.viplevel);
    ui.noble.skin = `image/activities/ranks/noble${pack.viplevel}.png`;
    ui.Text_left_title.text = name + text(24, '特权');
    ui.Text_right_title.text = name + text(25, '尊享礼包');
    ui.List_privilege.array = vipDes;
    ui.List_privilege.scrollBar = 0;
    fillThings(ui.List_award_1, Functions.getRewardItems(pack));
    const price = { itemID: itemIds.yuanbao, type: 'item' };
    ui.Text_price_1_1.show({ ...price, count: worthOf(pack.yuanbao) });
    ui.Text_price_1_1.Text_price.color = theme.color.inkSoft;
    ui.Text_price_2_1.show({ ...price, count: pack.yuanbao });
    ui.Button_buy.disabled = isBuy !== PackState.FOR_SALE;
    ui.Text_price_2.alpha = ui.Button_buy.disabled ? FADED : 1;
    ui.Text_buy.text = isBuy === PackState.BOUGHT ? text(26, '已 购') : text(27, '购 买');
  }

  private clickArrow(step: number): void {
    const { length } = this.ranks;
    if (!length) return;
    this.index = (this.index + step + length) % length;
    this.updateDetailView(this.index);
  }

  private clickBuy(): void {
    const rank = this.ranks[this.index];
    if (rank) this.buy(rank.vipRewards, this.index);
  }

  /** Marks the pack of a level as bought. The player may look at another level by now. */
  setActivityDataState(index: number): void {
    const rank = this.ranks[index];
    if (!rank) return;
    rank.isBuy = PackState.BOUGHT;
    this.updateDetailView(this.index);
  }
}
