/** Draws a ranking with the player's own place in it, and what every place earns. */
import { playChoice } from '../../../../app/sound/playChoice';
import { Common } from '../../../../app/util/Common';
import type { ReplyOf } from '../../../../net/routes';
import { services } from '../../../../services';
import type { RewardObject } from '../../../../state/rows';
import { fillRewards } from '../../layouts/RewardRow';
import type { UI_Task_Sign_ActivityUI } from '../../window/UI_Task_Sign_ActivityUI';
import { PageLayer } from '../PageLayer';
import type { AwardRow } from './AwardRow';
import { activity_cell_rankingUI } from './activity_cell_rankingUI';
import { type KindCode, kinds, rankingText } from './kinds';
import type { RankRow } from './RankRow';

type Page = Extract<ReplyOf<'activity/getrankconsumefoodactivity'>, { state: 0 }>['data'];

/** Rewards of a range of ranks. */
interface Award {
  range: Page['rewardsData'][number];
  extra: RewardObject;
}

const HIDDEN = '****';

export class RankingLayer extends PageLayer {
  private page: Page | null = null;
  private _bannerView: activity_cell_rankingUI | null = null;

  constructor(
    node: UI_Task_Sign_ActivityUI,
    activityType: string,
    private readonly kind: KindCode,
  ) {
    super(node, activityType);
  }

  setActivityData(page: Page): void {
    this.page = {
      ...page,
      rewardsData: page.rewardsData.filter(Boolean),
      extraRewardsData: page.extraRewardsData.filter(Boolean),
    };
    const view = this.showView(new activity_cell_rankingUI(this._activityType), 'page');
    this._bannerView = view;
    view.Text_tips_consumeRanking_1.text = rankingText(...kinds[this.kind].banner);
    view.Text_tips_01.text = page.des;
    view.Text_time_consumeRanking_1.text =
      rankingText(7, '活动时间:') + Common.getActivityTimeStr(page.beginTime, page.endTime);
    view.Text_time_consumeRanking_2.visible = view.Button_consumeRanking_get.visible = false;
    view.List_consumeRanking.renderHandler = (row, index) => this.renderRanking(row, index);
    view.Button_ranking.onClick(this, this.seeRank);
    view.Button_award.onClick(this, this.seeRewards);
    this.seeRank();
  }

  /** Shows one of the two views and marks its button. */
  private turnTo(isRanking: boolean): void {
    const view = this._bannerView!;
    playChoice();
    view.Button_ranking.selected = view.Panel_consumeRanking_1.visible = isRanking;
    view.Button_award.selected = view.Panel_consumeRanking_award.visible = !isRanking;
  }

  // ---------------------------------------------------------------- the players

  private seeRank(): void {
    const { _bannerView: view, page } = this;
    if (!view || !page) return;
    this.turnTo(true);
    const column = rankingText(...kinds[this.kind].column);
    view.Text_RankTotal.text = column;
    page.rankData.sort((a, b) => b.total - a.total);
    view.List_consumeRanking.array = page.rankData;
    this.setMyRank(view, page);
    services.TADataManager.trackDeal('rank_browse', { type: `${column}排行榜` });
  }

  private setMyRank(view: activity_cell_rankingUI, { mineData, rewardsData }: Page): void {
    const { num, rankNum } = mineData;
    view.ownRank.visible = num !== 0;
    view.Text_myRanking.text = rankingText(11, '我的排名:') + rankNum;
    const earned = rewardsData.find(({ scope: [from, to] }) => from <= rankNum && rankNum <= to);
    fillRewards(view.List_award_consumeRanking, earned ?? {}, { onlyShards: true });
  }

  private renderRanking(row: RankRow, index: number): void {
    const { rankData, mineData } = this.page!;
    const { nickname, total } = rankData[index]!;
    const rank = index + 1;
    row.Text_myRanking_1.text = String(rank);
    row.Text_myRanking_name.text = nickname;
    row.Text_myRanking_consume.text = this.isTotalShown(rank) ? String(total) : HIDDEN;
    row.isMine = mineData.num !== 0 && rank === mineData.rankNum;
  }

  /**
   * Tells whether a place shows its sum. Most rankings show only the sums of the player and his neighbours. A player
   * who is not in the list sees the sum of its last place, which he has to beat.
   */
  private isTotalShown(rank: number): boolean {
    const { rankData, mineData } = this.page!;
    const isRanked = mineData.num !== 0;
    const isNear = isRanked && Math.abs(rank - mineData.rankNum) <= 1;
    const isBelow = !isRanked || mineData.rankNum >= rankData.length;
    return kinds[this.kind].isOpen || isNear || (rank === rankData.length && isBelow);
  }

  // ---------------------------------------------------------------- the rewards

  private seeRewards(): void {
    const { _bannerView: view, page } = this;
    if (!view || !page) return;
    this.turnTo(false);
    const awards = page.rewardsData
      .flatMap((range) => page.extraRewardsData.filter(({ id }) => id === range.id).map((extra) => ({ range, extra })))
      .sort((a, b) => a.range.id - b.range.id);
    view.List_consumeRanking_award.renderHandler = (row, index) => this.renderRewardList(row, awards[index]);
    view.List_consumeRanking_award.array = awards;
  }

  private renderRewardList(row: AwardRow, award?: Award): void {
    if (!award) return;
    const { range, extra } = award;
    const [from, to] = range.scope;
    row.Text_ranking_award.text =
      from === to
        ? rankingText(12, '第') + from + rankingText(13, '名')
        : `${rankingText(14, '第')}${from}-${to}${rankingText(15, '名')}`;
    fillRewards(row.List_award_consumeRanking_1, range, { onlyShards: true });
    fillRewards(row.List_award_consumeRanking_2, extra, { onlyShards: true });
  }
}
