/** Opens the stall that was loaded last, and buys from it. */
import { toast } from '../../../app/popups/toast';
import { showScreen } from '../../../app/screens/openScreens';
import { trackCoins } from '../../../net/analytics/trackCoins';
import { setMoney } from '../../../net/bookPurse';
import { receiveGoods } from '../../../net/consignments';
import type { StallOffer } from '../../../net/routes/trade';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import { takeShards } from '../purchases';
import { UserTradeShopLayer } from './UserTradeShopLayer';

const REASON = '玩家寄售';

export class UserTradeShopLayerController {
  static readonly getInstance = perLogin(() => new UserTradeShopLayerController());
  private layer: UserTradeShopLayer | null = null;

  /** Does nothing, since there is nothing to prepare. The map calls it first. */
  init(): void {}
  showTradeShopLayer(_mapID: number, _eventID: number, offers: StallOffer[]): void {
    const close = () => this.removeTradeShopLayer();
    this.layer ??= showScreen(new UserTradeShopLayer(close, (offer) => void this.buyItem(offer)), close);
    this.layer.setData(offers);
  }
  removeTradeShopLayer(): void {
    this.layer?.destroy();
    this.layer = null;
  }

  async buyItem(offer: StallOffer): Promise<void> {
    const { mapID, eventID, type, uid, orderID } = offer;
    const reply = await services.HttpManager.goodsTrade(mapID, eventID, type, uid, orderID);
    if (reply.state !== 0) return toast(reply.data);
    const { yuanbao, price, houseItem, composeActors, reduceSoulItems, ...goods } = reply.data;
    const player = GameDataManager.$playerInfo;
    setMoney({ yuanbao });
    trackCoins('元宝', yuanbao + price, yuanbao, REASON);
    toast(Functions.getMultilingualString(52, 1, '交易成功'));
    receiveGoods({ ...goods, ...(houseItem && { house: houseItem }) });
    if (goods.type === 'gold') trackCoins('铜币', player.gold - goods.count, player.gold, REASON);
    ObjectManager.$gameActors.joinActors(composeActors ?? []);
    for (const { actorID } of composeActors ?? []) {
      const party = ObjectManager.$gameParty;
      party.addActor(actorID);
      const hero = party.getActorById(actorID);
      if (hero) services.GetHeroController.getInstance().getHero(hero);
    }
    if (composeActors) takeShards(reduceSoulItems);
    services.MenuTopController.getInstance().refreshUserInfo();
    this.layer?.closeTipsView();
    this.layer?.removeItem(offer);
    this.layer?.refreshReources();
  }
}

declare module '../../../services' {
  interface Services {
    UserTradeShopLayerController: typeof UserTradeShopLayerController;
  }
}
services.UserTradeShopLayerController = UserTradeShopLayerController;
