/** The holiday stall, where the player exchanges things for other things. */
import { services } from '../../../../services';
import { ObjectManager } from '../../../../state/ObjectManager';
import { PageController } from '../PageController';
import { addUsualPage } from '../pageTable';
import { HolidayExchangeLayer, type OfferRow, stateOf } from './HolidayExchangeLayer';

export class HolidayExchangeController extends PageController {
  private readonly layer = new HolidayExchangeLayer(this._parent, this._activityType, (row, index) =>
    this.receiveRewards(this._activityID, row, index),
  );

  override show(): void {
    this.useUpDot();
    this.load(
      () => services.HttpManager.getHolidayExchangeData(this._activityID),
      ({ data, des, timeString }) =>
        this.layer.setActivityData(
          data.map((offer) => ({ ...offer, state: stateOf(offer) })),
          des,
          timeString,
        ),
    );
  }

  private receiveRewards(activityID: number, { data }: OfferRow, index: number): void {
    this.claim(
      () => services.HttpManager.exchangHolidayExchangeReward(activityID, data.id),
      (reply) => {
        this.layer.setActivityDataState(index);
        ObjectManager.$gameMap.finishTask(reply, `兑换活动奖励${activityID}`);
      },
    );
  }
}

addUsualPage('holidayExchange', HolidayExchangeController);
