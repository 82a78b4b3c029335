/** Base of the rankings, in which nothing is claimed: the rewards come by themselves when the activity is over. */
import { services } from '../../../../services';
import type { UI_Task_Sign_ActivityUI } from '../../window/UI_Task_Sign_ActivityUI';
import { PageController } from '../PageController';
import type { KindCode } from './kinds';
import { RankingLayer } from './RankingLayer';

export abstract class RankingController extends PageController {
  protected readonly _rankingLayer: RankingLayer;

  constructor(parent: UI_Task_Sign_ActivityUI, title: string, activityID: number, type: string, _type: KindCode) {
    super(parent, title, activityID, type);
    this._rankingLayer = new RankingLayer(parent, type, _type);
  }

  protected report(type: string): void {
    services.TADataManager.trackDeal('rank_browse', { type });
  }
}
