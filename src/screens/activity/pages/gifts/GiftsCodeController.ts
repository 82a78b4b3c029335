/** Gift codes: the player enters one and gets its gift. */
import { services } from '../../../../services';
import { ObjectManager } from '../../../../state/ObjectManager';
import { PageController } from '../PageController';
import { addPage } from '../pageTable';
import { GiftsCodeLayer } from './GiftsCodeLayer';

export class GiftsCodeController extends PageController {
  private readonly layer = new GiftsCodeLayer(this._parent, this._activityType, (code) => this.giftsCode(code));

  override show(): void {
    this.layer.setActivityData();
  }

  private giftsCode(code: string): void {
    this.claim(
      () => services.HttpManager.duihuangiftcode(code),
      (reply) => {
        ObjectManager.$gameMap.finishTask(reply, '兑换码兑换');
        this.layer.setActivityDataState('');
      },
    );
  }
}

addPage('giftCode', (panel, title, { type }) => new GiftsCodeController(panel, title, undefined, type));
