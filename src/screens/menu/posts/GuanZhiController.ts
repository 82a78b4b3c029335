/** Opens the posts, and asks the server to raise the player into the next one. */
import { toast } from '../../../app/popups/toast';
import { showScreen } from '../../../app/screens/openScreens';
import { trackCoins } from '../../../net/analytics/trackCoins';
import { setMoney } from '../../../net/bookPurse';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import { GuanZhiLayer, MILITARY, type PostLine, takePost } from './GuanZhiLayer';

export class GuanZhiController {
  static readonly getInstance = perLogin(() => new GuanZhiController());
  private _guanzhiLayer: GuanZhiLayer | null = null;

  showLayer(): void {
    this._guanzhiLayer ??= showScreen(new GuanZhiLayer(this), () => this.closeGuanzhi());
    this._guanzhiLayer.showGuanzhiLayer(MILITARY);
  }

  closeGuanzhi(): void {
    this._guanzhiLayer?.destroy();
    this._guanzhiLayer = null;
  }

  LevelUp(id: number, type: PostLine): void {
    const player = GameDataManager.$playerInfo;
    // The totals are read before the request, since the new ones are booked before the callback runs.
    const before = { gold: player.gold, food: player.food };
    services.HttpManager.offcialPostLevelUp(type, id, (reply) => {
      if (reply.state !== 0) {
        toast(reply.data);
        return;
      }
      const { gold = player.gold, food = player.food, items } = reply.data;
      // The player may have closed the page before a late reply.
      if (this._guanzhiLayer) this._guanzhiLayer.setGuanzhiId(id + 1, type);
      else takePost(id + 1, type);
      trackCoins('铜币', before.gold, gold, '官职升级');
      trackCoins('粮草', before.food, food, '官职升级');
      setMoney({ gold, food });
      for (const { itemID, count } of items) ObjectManager.$gameParty.resetOneItem(itemID, count);
    });
  }
}

declare module '../../../services' {
  interface Services {
    GuanZhiController: typeof GuanZhiController;
  }
}
services.GuanZhiController = GuanZhiController;
