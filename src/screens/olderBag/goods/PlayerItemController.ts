/**
 * The tab with all items, of which gifts can be opened. Other features have an item picked here: to sell or plant it,
 * to hand it back, or to give it to a hero.
 */
import { toast } from '../../../app/popups/toast';
import { playChoice } from '../../../app/sound/playChoice';
import { ITEM_TYPES } from '../../../app/util/UtilsFunction';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { LEADER } from '../../../state/ids';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import type { ItemRow } from '../../../state/rows';
import type { Thing } from '../../../things/thing';
import { EatFruitController } from '../count/EatFruitController';
import { GiftPackageController } from '../gifts/GiftPackageController';
import type { UI_EquipUI } from '../layout/UI_EquipUI';
import { GoodsTab, type Told } from './GoodsTab';

const NO_GIFT = 0;
const ONE_BY_CHOICE = 2;
const BY_THE_HUNDRED = 3;

interface ItemEntry {
  itemData: ItemRow;
  count: number;
}
type Picked = (item: ItemRow) => void;

const text = (index: number, usual: string) => Functions.getMultilingualString(90, index, usual);

class PlayerItemLayer extends GoodsTab<ItemEntry> {
  /** True while another feature waits for an item, which the button then picks. */
  private isPicker = false;

  protected override thingOf({ itemData, count }: ItemEntry): Thing {
    return { itemID: itemData.id, type: 'item', count };
  }
  protected override tell({ itemData }: ItemEntry): Told {
    const { name, description, itypeId } = itemData;
    const field = GameDataManager.$zhuangYuanTree.find((crop) => crop && name.startsWith(crop.name))?.itemIcon;
    return {
      name,
      caption: text(8, '属性'),
      value: text(itypeId, ITEM_TYPES[itypeId - 1] ?? ''),
      about: description,
      field,
    };
  }
  protected override offer(entry: ItemEntry | undefined): void {
    this.panel.details.Buttton_info_2.visible = false;
    this.panel.details.Button_UseItem.visible = !!entry && (this.isPicker || !!entry.itemData.use);
  }

  setAction(label: string | null, act: (entry: ItemEntry) => void): void {
    const { Button_UseItem } = this.panel.details;
    this.isPicker = label !== null;
    Button_UseItem.label = label ?? '使 用';
    Button_UseItem.onClick(null, () => {
      playChoice();
      if (this.selected) act(this.selected);
    });
    this.offer(this.selected);
  }
}

export class PlayerItemController {
  static readonly getInstance = perLogin(() => new PlayerItemController());
  private parent: UI_EquipUI | null = null;
  private layer: PlayerItemLayer | null = null;
  private isAsking = false;

  init(parent: UI_EquipUI): void {
    this.parent = parent;
  }
  showPlayerItemLayer(): void {
    this.show(ObjectManager.$gameParty.items());
    this.layer?.setAction(null, (entry) => this.use(entry));
  }
  showZhuanYuanItemLayer(): void {
    this.show(ObjectManager.$gameParty.saplingItems());
  }
  showTreasureItemLayer(): void {
    this.show(ObjectManager.$gameParty.treasureItems());
  }
  private show(items: readonly ItemRow[]): void {
    if (!this.parent) return;
    this.layer ??= new PlayerItemLayer(this.parent);
    this.layer.setEntries(items.map((itemData) => ({ itemData, count: ObjectManager.$gameParty.numItems(itemData) })));
  }
  hidePlayerItemLayer(): void {
    this.layer?.hide();
    this.layer = null;
  }
  removePlayerItemLayer(): void {
    this.hidePlayerItemLayer();
    this.parent = null;
  }
  /** Called after some of the items have been used up. */
  refreshList(): void {
    if (this.layer) this.show(ObjectManager.$gameParty.items());
  }

  // -------------------------------------------------------------- picking one item

  showTradeItemButton(callback: Picked): void {
    this.pick(text(9, '寄售'), callback);
  }
  showFenJieButton(callback: Picked): void {
    this.pick(text(10, '回收'), callback);
  }
  showZhongzhiButton(callback: Picked): void {
    this.pick(text(11, '种植'), callback);
  }
  private pick(label: string, callback: Picked): void {
    this.layer?.setAction(label, ({ itemData }) => callback(itemData));
  }

  // -------------------------------------------------------------- gifts

  private use({ itemData, count }: ItemEntry): void {
    const { gifttype } = itemData;
    if (gifttype === NO_GIFT) return;
    if (gifttype === ONE_BY_CHOICE) {
      GiftPackageController.getInstance().show();
      GiftPackageController.getInstance().setItemData({ itemData, count });
      return;
    }
    const most = gifttype === BY_THE_HUNDRED ? Math.min(count, 100) : count;
    EatFruitController.getInstance().useSome(itemData, most, (chosen) => this.open(itemData, chosen));
  }
  private open(item: ItemRow, count: number): void {
    this.once((done) =>
      services.HttpManager.exchangeGiftpackage(item.id, count, null, (reply) => {
        done();
        if (reply.state !== 0) return toast(reply.data);
        ObjectManager.$gameMap.finishTask(reply, `兑换道具礼包itemID_${item.id}`);
        ObjectManager.$gameParty.loseUserItem(item, count);
        EatFruitController.getInstance().removeUseWithCount();
        this.refreshList();
      }),
    );
  }

  // -------------------------------------------------------------- gifts to heroes

  showUseTreasureButton(heroId: number): void {
    this.layer?.setAction(text(12, '赠送'), ({ itemData, count }) =>
      EatFruitController.getInstance().useSome(itemData, count, (chosen) => this.give(heroId, itemData, chosen)),
    );
  }
  /** Gives items to a hero. `heroId` is a row among the enemies that names the hero, or else the hero's own id. */
  private give(heroId: number, item: ItemRow, count: number): void {
    const { layer } = this;
    this.once((done) =>
      services.HttpManager.consumeItem(item.id, count, heroId, (reply) => {
        done();
        if (reply.state !== 0) return toast(Functions.getMultilingualString(48, 4, '使用道具失败'));
        const actorId = GameDataManager.$dataEnemies[heroId]?.actorid ?? heroId;
        const liking = count * item.likingUp;
        const name = GameDataManager.getActorsData(actorId)?.name ?? '';
        toast(name + Functions.getMultilingualString(48, 3, '好感度+') + liking);
        GameDataManager.$gameDicMilk.addMilk(actorId, LEADER, liking);
        ObjectManager.$gameParty.loseUserItem(item, count);
        // The player may have opened the bag for another hero before a late reply.
        if (layer !== this.layer) return;
        EatFruitController.getInstance().removeUseWithCount();
        services.EquipMenuController.getInstance().closeMenuLayer();
      }),
    );
  }

  /** Sends a request, unless the last one is still unanswered. So a second tap does nothing. */
  private once(ask: (done: () => void) => void): void {
    if (this.isAsking) return;
    this.isAsking = true;
    ask(() => {
      this.isAsking = false;
    });
  }
}

declare module '../../../services' {
  interface Services {
    PlayerItemController: typeof PlayerItemController;
  }
}
services.PlayerItemController = PlayerItemController;
