/** Opens the exchange of yuanbao for copper coins or food, and books what it brings. */
import { toast } from '../../../app/popups/toast';
import { showScreen } from '../../../app/screens/openScreens';
import { playChoice, playClose } from '../../../app/sound/playChoice';
import { trackCoins } from '../../../net/analytics/trackCoins';
import { setMoney } from '../../../net/bookPurse';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import { ExchangeLayer } from './ExchangeLayer';
import { GOODS, type Kind } from './goods';

type Quoted = (rate: number, price: number) => void;

export class ExchangeController {
  static readonly getInstance = perLogin(() => new ExchangeController());
  private _exchangeLayer: ExchangeLayer | null = null;

  showExchangeLayer(type: Kind): void {
    playChoice();
    this._exchangeLayer ??= showScreen(new ExchangeLayer(this, type), () => this.removeExchangeLayer());
  }

  removeExchangeLayer(): void {
    if (!this._exchangeLayer) return;
    playClose();
    this._exchangeLayer.destroy();
    this._exchangeLayer = null;
  }

  isVisible(): boolean {
    return this._exchangeLayer?.isVisible() ?? false;
  }

  exchangeGoldRate(callback: Quoted): void {
    this.ask(1, callback);
  }
  exchangeFoodRate(callback: Quoted): void {
    this.ask(2, callback);
  }

  /** Asks for the price. If the server refuses, the last price stays on the screen. */
  private ask(kind: Kind, callback: Quoted): void {
    void services.HttpManager.convertRate(GOODS[kind].type, (reply) => {
      if (reply.state === 0) callback(reply.data.convertrate, reply.data.yuanbao_c);
      else toast(reply.data);
    });
  }

  buyGold(count: number, callback: (yuanbao: number) => void, times = 1): void {
    this.buy(1, count, callback, times);
  }
  buyFood(count: number, callback: (yuanbao: number) => void, times = 1): void {
    this.buy(2, count, callback, times);
  }

  private buy(kind: Kind, count: number, callback: (yuanbao: number) => void, times: number): void {
    const { type, itemName, reason, success } = GOODS[kind];
    const player = GameDataManager.$playerInfo;
    // The totals are read before the request, since the new ones are booked before the callback runs.
    const before = { yuanbao: player.yuanbao, total: player[type] };
    services.HttpManager.yuanbaoBuyGoods(type, count, times, (reply) => {
      if (reply.state !== 0) {
        toast(reply.data);
        return;
      }
      const yuanbao = reply.data.yuanbao ?? before.yuanbao;
      const total = reply.data[type] ?? before.total;
      callback(yuanbao);
      trackCoins('元宝', before.yuanbao, yuanbao, reason);
      trackCoins(itemName, before.total, total, reason);
      setMoney({ yuanbao, [type]: total });
      toast(Functions.getMultilingualString(36, ...success));
    });
  }
}

declare module '../../../services' {
  interface Services {
    ExchangeController: typeof ExchangeController;
  }
}
services.ExchangeController = ExchangeController;
