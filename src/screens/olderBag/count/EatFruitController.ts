/** Uses several of an item at once: fruit for a hero, or an item for which another feature asks how many. */
import { toast } from '../../../app/popups/toast';
import { showScreen } from '../../../app/screens/openScreens';
import { playChoice, playClose } from '../../../app/sound/playChoice';
import type { Game_Actor } from '../../../party/heroes/Game_Actor';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import type { ItemRow } from '../../../state/rows';
import { takeFruit } from '../../hero/growth/takeFruit';
import { EatFruitLayer } from './EatFruitLayer';
import { fruitLimit, isFull, type Limit } from './fruitLimit';

const text = (index: number, usual: string) => Functions.getMultilingualString(35, index, usual);

export class EatFruitController {
  static readonly getInstance = perLogin(() => new EatFruitController());
  private layer: EatFruitLayer | null = null;
  private limit: Limit = { most: 0, refusal: '' };
  private confirmed: (count: number) => void = () => {};
  private isAsking = false;

  // -------------------------------------------------------------- fruit for a hero

  eatFruit(itemID: number, hero: Game_Actor): void {
    const item = GameDataManager.getItemData(itemID);
    playChoice();
    if (!item) return;
    if (!ObjectManager.$gameParty.GetItemNumberById(itemID)) {
      return toast(text(1, '没有') + item.name + text(2, '可以使用'));
    }
    this.showUseWithCount(item);
    this.limit = fruitLimit(hero, itemID);
    this.setEatCallBack((count) => this.actorUseItem(hero, item, count));
  }
  private actorUseItem(hero: Game_Actor, item: ItemRow, count: number): void {
    if (this.isAsking) return;
    this.isAsking = true;
    services.HttpManager.actorUseItem(item.id, hero._actorId, count, (reply) => {
      this.isAsking = false;
      this.removeUseWithCount();
      if (reply.state === 0) takeFruit(hero, item, reply.data);
      else toast(reply.data);
    });
  }

  // -------------------------------------------------------------- any item

  /**
   * Asks how many of an item to use. This combines the next three operations. The caller closes the dialog when its
   * request has succeeded.
   */
  useSome(item: ItemRow, most: number, confirmed: (count: number) => void): void {
    this.showUseWithCount(item);
    this.setEatCallBack(confirmed);
    this.setCanUseMaxCount(most);
  }
  showUseWithCount(item: ItemRow): void {
    const close = () => this.removeUseWithCount();
    this.layer ??= showScreen(new EatFruitLayer(close), close);
    this.limit = { most: Number.POSITIVE_INFINITY, refusal: isFull() };
    this.layer.show(item);
  }
  setEatCallBack(confirmed: (count: number) => void): void {
    this.confirmed = confirmed;
    this.layer?.ask(this.limit, confirmed);
  }
  setCanUseMaxCount(most: number): void {
    this.limit = { most, refusal: isFull() };
    this.layer?.ask(this.limit, this.confirmed);
  }
  removeUseWithCount(): void {
    if (!this.layer) return;
    playClose();
    this.layer.destroy();
    this.layer = null;
  }
}

declare module '../../../services' {
  interface Services {
    EatFruitController: typeof EatFruitController;
  }
}
services.EatFruitController = EatFruitController;
