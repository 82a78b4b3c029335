/** Ranking of the players who have recharged the most. */
import { services } from '../../../../services';
import { addPage } from '../pageTable';
import { RankingController } from './RankingController';

export class ChargeRankingController extends RankingController {
  override show(): void {
    this.load(
      () => services.HttpManager.getRechargeRankData(this._activityID),
      ({ data }) => this._rankingLayer.setActivityData(data),
    );
    this.report('充值金额排行榜');
  }
}

addPage(
  'payRMBRank',
  (panel, title, { activityID, type }) => new ChargeRankingController(panel, title, activityID, type, 'chongzhi'),
);
