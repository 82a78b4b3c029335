/** Opens the recharge shop: the plus beside the premium currency, offers and activities lead here. */
import { showScreen } from '../../../app/screens/openScreens';
import { playChoice } from '../../../app/sound/playChoice';
import type { RechargeGoods } from '../../../net/routes/players';
import { services } from '../../../services';
import { staticsPerLogin } from '../../../state/login';
import { type FoodTicket, type MonthCards, RechargeLayer } from './RechargeLayer';
import { VIPDesLayer } from './VIPDesLayer';

/** Month cards by the numbers with which scripts of the maps ask for them. */
const KINDS: Readonly<Record<number, string>> = { 1: 'yueka1', 2: 'yueka2' };

export class RechargeController {
  private static _shopListData: RechargeGoods[] = [];
  private static _monthCardDataTime: FoodTicket | null = null;
  private static _yueKaData: MonthCards | null = null;
  private static _rechageLayer: RechargeLayer | null = null;

  static async show(): Promise<void> {
    const controller = RechargeController;
    if (!controller._rechageLayer) {
      playChoice();
      // The player has been told already why there are no packs.
      const packs = await services.HttpManager.getShopList().catch(() => null);
      if (!packs) return;
      controller._shopListData = packs;
      controller._monthCardDataTime = await services.HttpManager.getmonthcarddetai();
      await controller.getYueKaData();
    }
    controller._rechageLayer ??= controller.build();
    showScreen(controller._rechageLayer, controller.remove).visible = true;
  }

  private static build(): RechargeLayer {
    const controller = RechargeController;
    const layer = new RechargeLayer(controller._shopListData, controller._monthCardDataTime, controller._yueKaData);
    layer.on('close', null, controller.remove);
    layer.on('vipContent', null, controller.onVIPClick);
    return layer;
  }

  /** After a pack was chosen, the shop is only taken off the stage: a running purchase ends on the same screen. */
  static remove(): void {
    const layer = RechargeController._rechageLayer;
    RechargeController._rechageLayer = null;
    if (layer?.hasChosen) layer.removeSelf();
    else layer?.destroy();
  }

  static isVisible(): boolean {
    return !!RechargeController._rechageLayer?.visible;
  }

  static async getYueKaData(): Promise<void> {
    RechargeController._yueKaData = await services.HttpManager.getplayeryuekadetail();
  }

  static getYueKaIsInExpiration(type: number): boolean {
    const kind = KINDS[type];
    const cards = RechargeController._yueKaData;
    if (!kind || cards?.state !== 0) return false;
    return !!cards.data.playerData?.some((card) => card?.productID.includes(kind));
  }

  static async onVIPClick(level: number): Promise<void> {
    playChoice();
    const reply = await services.HttpManager.getvipdes(level);
    new VIPDesLayer(level, (reply.state === 0 && reply.data.des) || []).show();
  }
}

declare module '../../../services' {
  interface Services {
    RechargeController: typeof RechargeController;
  }
}
services.RechargeController = RechargeController;

staticsPerLogin(RechargeController);
