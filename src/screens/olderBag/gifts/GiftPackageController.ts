/** Opens gifts that give one thing of the player's choice. */
import { toast } from '../../../app/popups/toast';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { showScreen } from '../../../app/screens/openScreens';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { perLogin } from '../../../state/login';
import { ObjectManager } from '../../../state/ObjectManager';
import type { ItemRow } from '../../../state/rows';
import { type Content, contentsOf } from '../../../things/contentsOf';
import { openDetails } from '../../../things/openDetails';
import { fillThings } from '../../../things/ThingCell';
import { EatFruitController } from '../count/EatFruitController';
import { type ChoiceCell, UI_GiftPackageUI } from './UI_GiftPackageUI';

const ALL = 1;

interface Gift {
  itemData: ItemRow;
  count: number;
}

const text = (index: number, usual: string) => Functions.getMultilingualString(76, index, usual);

const wayOf = (gifttype: number, first: number) =>
  gifttype === ALL ? text(first, '可获取以下全部奖励') : text(first + 1, '可获取以下一个奖励');

class GiftPackageLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_GiftPackageUI());
  private rewards: readonly Content[] = [];
  private chosen: Content | null = null;

  constructor(
    private readonly received: (item: ItemRow, count: number, giftId: number) => void,
    close: () => void,
  ) {
    super();
    const { Button_close, Panel_see, List_hero } = this.ui;
    Button_close.onClick(null, close);
    Panel_see.Button_closeSee.onClick(null, () => {
      Panel_see.visible = false;
    });
    List_hero.renderHandler = (cell, index) => this.draw(cell, this.rewards[index]!);
  }

  setInterfaceData({ itemData, count }: Gift): void {
    const { ui } = this;
    this.rewards = contentsOf(itemData.id);
    this.chosen = null;
    ui.gift.show({ itemID: itemData.id, type: 'item' });
    ui.Text_giftName.text = itemData.name;
    ui.Text_number.text = text(1, '已拥有：') + count;
    ui.Text_changeWay.text = wayOf(itemData.gifttype, 2);
    ui.List_hero.array = this.rewards;
    ui.Button_get.onClick(null, () => this.useItem({ itemData, count }));
  }

  private draw(cell: ChoiceCell, reward: Content): void {
    cell.reward.show(reward);
    cell.reward.onClick(null, () => this.explain(reward));
    cell.CheckBox_this.selected = reward === this.chosen;
    cell.CheckBox_this.onClick(null, () => {
      this.chosen = reward;
      this.ui.List_hero.refresh();
    });
  }

  /** Describes a reward. If it is a gift itself, the player sees what it holds. */
  private explain(reward: Content): void {
    const gifttype = reward.type === 'item' ? (GameDataManager.getItemData(reward.itemID)?.gifttype ?? 0) : 0;
    if (!gifttype) return openDetails(reward);
    const { Panel_see } = this.ui;
    Panel_see.Text_giftName_1.text = reward.name;
    Panel_see.Text_changeWay_1.text = wayOf(gifttype, 5);
    fillThings(Panel_see.List_hero_1, contentsOf(reward.itemID));
    Panel_see.visible = true;
  }

  private useItem({ itemData, count }: Gift): void {
    const { chosen } = this;
    if (!chosen) return;
    if (!ObjectManager.$gameParty.numItems(itemData)) return toast(text(4, '道具不足'));
    EatFruitController.getInstance().useSome(itemData, count, (opened) =>
      this.received(itemData, opened, chosen.giftId),
    );
  }
}

export class GiftPackageController {
  static readonly getInstance = perLogin(() => new GiftPackageController());
  private layer: GiftPackageLayer | null = null;
  private isAsking = false;

  show(): void {
    const close = () => this.closeLayer();
    this.layer ??= showScreen(
      new GiftPackageLayer((item, count, giftId) => this.receiveRewards(item, count, giftId), close),
      close,
    );
  }
  setItemData(gift: Gift): void {
    this.layer?.setInterfaceData(gift);
  }
  closeLayer(): void {
    this.layer?.destroy();
    this.layer = null;
  }

  private receiveRewards(item: ItemRow, count: number, giftId: number): void {
    if (this.isAsking) return;
    this.isAsking = true;
    services.HttpManager.exchangeGiftpackage(item.id, count, giftId, (reply) => {
      this.isAsking = false;
      if (reply.state !== 0) return toast(reply.data);
      ObjectManager.$gameMap.finishTask(reply, `兑换道具礼包itemID_${item.id}`);
      ObjectManager.$gameParty.loseUserItem(item, count);
      EatFruitController.getInstance().removeUseWithCount();
      this.closeLayer();
      services.PlayerItemController.getInstance().refreshList();
    });
  }
}
