/** The screen of the posts: one line at a time, civil or military. */
import { toast } from '../../../app/popups/toast';
import { loadItem } from '../../../app/resources/addresses';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { colorOf } from '../../../engine/index';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { PostRow } from '../../../state/rows';
import type { ThingCell } from '../../../things/ThingCell';
import type { GuanZhiController } from './GuanZhiController';
import { type Cost, costsOf, increases, isCoins, isFood } from './increases';
import { UI_Guanzhi1UI } from './UI_Guanzhi1UI';

export const CIVIL = 1;
export const MILITARY = 2;
export type PostLine = typeof CIVIL | typeof MILITARY;

const text = (index: number, usual: string) => Functions.getMultilingualString(113, index, usual);
const tableOf = (line: PostLine) => (line === MILITARY ? GameDataManager.$guanzhiwu : GameDataManager.$guanzhiwen);

/** Raises the player into a post. His heroes become stronger by it. */
export function takePost(id: number, line: PostLine): void {
  if (line === MILITARY) GameDataManager.$playerInfo.militaryPostId = id;
  else GameDataManager.$playerInfo.civilianPostId = id;
  services.PlayerInfoController.getInstance().setRefreshCe();
}

/** Amount that the player has of what a post costs. */
function ownedAmount({ id }: Cost): number {
  if (isCoins(id)) return GameDataManager.$playerInfo.gold;
  if (isFood(id)) return GameDataManager.$playerInfo.food;
  return ObjectManager.$gameParty.numItemsUseType(id, 'item') ?? 0;
}

/** Shows a cost, in red when the player has too little. */
function showCost(cell: ThingCell, cost: Cost): void {
  cell.show({ itemID: cost.id, type: cost.type, count: cost.count });
  cell.count.color = colorOf(ownedAmount(cost) < cost.count ? 'sealLight' : 'paper');
}

export class GuanZhiLayer extends BaseLayer {
  private readonly _guanzhiNode = this.addChild(new UI_Guanzhi1UI());
  private _currentPostType: PostLine = MILITARY;
  private _consumeItems: Cost[] = [];

  constructor(private readonly _controller: GuanZhiController) {
    super();
    const ui = this._guanzhiNode;
    ui.image_detail.visible = ui.Panel_AccepSell.visible = false;
    ui.Button_Wu.onClick(this, this.showGuanzhiLayer, MILITARY);
    ui.Button_Wen.onClick(this, this.showGuanzhiLayer, CIVIL);
    ui.Buttton_info.onClick(this, this.showGuanezhiList);
    ui.Button_close_1.onClick(this, this.closeGuanzhiList);
    ui.Button_confirm.onClick(this, this.showConfigLayer);
    ui.Button_notSell.onClick(this, this.closeConfigLayer);
    ui.Button_Sell.onClick(this, () => this.levelUp(this._consumeItems, this.postOf(this._currentPostType)));
    ui.Button_close.onClick(this, this.closeGuanzhi);
    for (const costs of [ui.List_award, ui.List_price])
      costs.renderHandler = (cell, index) => {
        const cost = this._consumeItems[index];
        if (cost) showCost(cell, cost);
      };
    for (const list of [ui.List_present, ui.List_present1, ui.List_next])
      list.renderHandler = (cell, index) => {
        cell.show(String(list.array[index]));
      };
  }

  private postOf(line: PostLine): number {
    return line === MILITARY ? GameDataManager.$playerInfo.militaryPostId : GameDataManager.$playerInfo.civilianPostId;
  }

  /** Shows one line of posts. An open question about the other line is closed. */
  showGuanzhiLayer(type: PostLine): void {
    this.closeConfigLayer();
    this._guanzhiNode.Button_Wu.selected = type === MILITARY;
    this._guanzhiNode.Button_Wen.selected = type === CIVIL;
    this.showLeftInfo();
    this.showRightGuanzhi(type);
  }

  showLeftInfo(): void {
    const { Text_wen_1, Text_wu_1, List_present, image_novices } = this._guanzhiNode;
    const civil = tableOf(CIVIL)[this.postOf(CIVIL)];
    const military = tableOf(MILITARY)[this.postOf(MILITARY)];
    Text_wen_1.text = civil?.name ?? '';
    Text_wu_1.text = military?.name ?? '';
    List_present.array = increases(civil, military);
    image_novices.visible = !List_present.array.length;
  }

  showRightGuanzhi(type: PostLine): void {
    this._currentPostType = type;
    const ui = this._guanzhiNode;
    const post = this.postOf(type);
    const current = tableOf(type)[post];
    const next = tableOf(type)[post + 1];
    ui.Text_current.text = current?.name ?? '';
    ui.List_present1.array = increases(current);
    ui.Text_next.text = next?.name ?? '';
    ui.List_next.array = increases(next);
    this._consumeItems = next ? this.getLevelUpConsume(next) : [];
    ui.List_award.array = ui.List_price.array = this._consumeItems;
    ui.climber.skin = `image/menu/${type === MILITARY ? 'general' : 'official'}.png`;
    ui.image_currentSeal.show(current?.image ?? '', ui.List_present1.array.length);
    // At the end of the line there is nothing to add, so the last seal stands alone.
    ui.image_seal.show((next ?? current)?.image ?? '', ui.List_next.array.length);
    ui.Text_top.visible = !next;
    ui.List_next.visible = !!next;
    ui.image_arrow.visible = ui.Button_confirm.visible = ui.Panel_price.visible = !!next;
  }

  setGuanzhiId(id: number, type: PostLine): void {
    takePost(id, type);
    this.showGuanzhiLayer(type);
    this._guanzhiNode.celebrate();
  }

  // ---------------------------------------------------------------- promotion

  getLevelUpConsume(post: PostRow): Cost[] {
    return costsOf(post);
  }

  levelUp(costs: readonly Cost[], id: number): void {
    if (costs.some((cost) => ownedAmount(cost) < cost.count)) toast(text(2, '道具不足'));
    else this._controller.LevelUp(id, this._currentPostType);
  }

  showConfigLayer(): void {
    this._guanzhiNode.Panel_AccepSell.visible = true;
  }
  closeConfigLayer(): void {
    this._guanzhiNode.Panel_AccepSell.visible = false;
  }

  // ---------------------------------------------------------------- the list of all posts

  showGuanezhiList(): void {
    const { image_detail, Text_title, List_detail } = this._guanzhiNode;
    const type = this._currentPostType;
    const posts = tableOf(type)
      .filter((post): post is PostRow => !!post)
      .reverse();
    image_detail.visible = true;
    Text_title.text = type === MILITARY ? text(12, '武官') : text(11, '文官');
    List_detail.renderHandler = (cell, index) => {
      const { id, name, image } = posts[index]!;
      cell.show(index + 1, name, loadItem(image), id === this.postOf(type));
    };
    List_detail.array = posts;
  }
  closeGuanzhiList(): void {
    this._guanzhiNode.image_detail.visible = false;
  }

  closeGuanzhi(): void {
    this._controller.closeGuanzhi();
  }
}
