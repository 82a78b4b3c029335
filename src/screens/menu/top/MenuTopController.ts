/** Owns the bar of currencies, and updates all that shows the player's belongings. */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { NetMessageConst } from '../../../app/bus/NetMessageConst';
import { getItem } from '../../../engine/host/storage';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import { MenuTop } from './MenuTop';

const NAME_AND_HEAD = 2;

export class MenuTopController {
  static readonly getInstance = perLogin(() => new MenuTopController());
  private _menuTopLayer: MenuTop | null = null;

  /** Returns the bar. A new one is made out of view. */
  returnLayer(): MenuTop {
    this._menuTopLayer ??= new MenuTop(this);
    return this._menuTopLayer;
  }

  showMenuTop(): void {
    const bar = this.returnLayer();
    if ((getItem('main_show_state') || 'show') === 'show') {
      bar.setYuanbaoVisible(true);
      bar.setCoinVisible(true);
      bar.setForageVisible(true);
    }
    this.setTopNumber();
  }

  hideMenuTop(): void {
    this._menuTopLayer?.setYuanbaoVisible(false);
    this._menuTopLayer?.setCoinVisible(false);
    this._menuTopLayer?.setForageVisible(false);
  }

  /**
   * Updates all that shows the player's belongings. Call it after each change of them. It also tells the pages that
   * show his money.
   */
  refreshUserInfo(): void {
    if (!GameDataManager.$playerInfo) return;
    const badge = services.PlayerInfoController.getInstance();
    badge.updateUserIconOrName(NAME_AND_HEAD);
    if (this._menuTopLayer) this.setTopNumber();
    badge.updateVipShow();
    badge.updateAllCeShow();
    MessageHelper.event(NetMessageConst.NETMESSAGEEVENT);
  }

  setTopNumber(): void {
    const player = GameDataManager.$playerInfo;
    if (!player) return;
    const bar = this.returnLayer();
    bar.setGoldNumber(String(player.gold || 0));
    bar.setFoodNumber(String(player.food || 0));
    bar.setYuanbaoNumber(String(player.yuanbao || 0));
  }

  showExchangeLayer(type: 1 | 2): void {
    services.ExchangeController.getInstance().showExchangeLayer(type);
  }
}

declare module '../../../services' {
  interface Services {
    MenuTopController: typeof MenuTopController;
  }
}
services.MenuTopController = MenuTopController;
