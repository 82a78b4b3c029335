/** Ranking of the players who have spent the most yuanbao. */
import { playChoice } from '../../../../app/sound/playChoice';
import { services } from '../../../../services';
import { addPage } from '../pageTable';
import { RankingController } from './RankingController';

export class YuanbaoRankingController extends RankingController {
  override show(): void {
    this.seeDot();
    playChoice();
    this.load(
      () => services.HttpManager.getConsumeRankData(this._activityID),
      ({ data }) => this._rankingLayer.setActivityData(data),
    );
    this.report('元宝消耗排行榜');
  }
}

addPage(
  'xiaoHaoRanking',
  (panel, title, { activityID, type }) => new YuanbaoRankingController(panel, title, activityID, type, 'yuanbao'),
);
