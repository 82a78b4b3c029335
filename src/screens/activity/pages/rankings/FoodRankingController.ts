/** Ranking of the players who have spent the most provisions. */
import { services } from '../../../../services';
import { addPage } from '../pageTable';
import { RankingController } from './RankingController';

export class FoodRankingController extends RankingController {
  override show(): void {
    this.seeDot();
    this.load(
      () => services.HttpManager.getLiangcaoConsumeRankData(this._activityID),
      ({ data }) => this._rankingLayer.setActivityData(data),
    );
    this.report('粮草消耗排行榜');
  }
}

addPage(
  'consumeFoodRank',
  (panel, title, { activityID, type }) => new FoodRankingController(panel, title, activityID, type, 'liangcao'),
);
