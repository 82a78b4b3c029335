/** Fruit for one attribute of a hero: the player picks a kind and a number, and sees the gain beforehand. */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { loadItem } from '../../../app/resources/addresses';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { StringUtil } from '../../../app/util/StringUtil';
import { clamp } from '../../../engine/base/num';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import type { FruitAttribute } from '../../../state/rows';
import type { Hero } from '../roster/HeroMainData';
import { isShown, roomFor } from './fruitRoom';
import { HERO_VIEWS, type HeroUseFruitUI } from './heroview';
import { countOf, type Fruit, itemRow, SeniorfruitCfg } from './readers';
import { takeFruit, withFruit } from './takeFruit';

const ROUTE = 'game/actoruseitem';
const NONE_OWNED = '行囊里没有，庄园能种';
const text = (key: string, ...values: unknown[]) => LanguageManager.getlocal(`HeroUseFruitView${key}`, values);
/** A value with two decimals at most, and without final zeros. */
const valueText = (value: number) => String(Math.floor(value * 100 + 0.5) / 100);

interface Stock extends Fruit {
  owned: number;
}

export class HeroUseFruitView extends BaseView<{ actorData: Hero; type: FruitAttribute }> {
  private popup!: HeroUseFruitUI;
  private fruits: readonly Stock[] = [];
  private chosen: Stock | null = null;
  private count = 0;
  private most = 0;

  override getResourceList(): string[] {
    return [...super.getResourceList(), HERO_VIEWS];
  }

  override initView(): void {
    const { actorData, type } = this.viewData;
    MessageHelper.on(ROUTE, this, this.actoruseitemHandler);
    const row = SeniorfruitCfg.getInstance().getItemCfgByType(type);
    this.fruits = (row?.fruit.effect ?? []).map((fruit) => ({ ...fruit, owned: countOf(fruit.id) }));
    this.chosen = null;
    this.count = this.most = 0;
    const popup = this.showInMiddle(this.createComponent<HeroUseFruitUI>(HERO_VIEWS, 'HeroUseFruitView'));
    this.popup = popup;
    popup.heading.text = text('Title');
    popup.shows(actorData);
    popup.useActorName.text = text('UseActorName', actorData.name);
    popup.fruitLimit.text = text('FruitLimit', 0, 0);
    this.explain(this.fruits.some(({ owned }) => owned > 0) ? '点一下果子，再选数量' : NONE_OWNED);
    this.showGain(0, 0, '');
    popup.list.renderHandler = (cell, index) => {
      const { id, owned } = this.fruits[index]!;
      const item = itemRow(id);
      cell.item.show(item?.quality ?? 0, loadItem(String(item?.imageid ?? '')), String(owned));
      cell.item.alpha = !this.chosen || this.chosen.id === id ? 1 : 0.55;
    };
    popup.list.clickHandler = (index) => this.onItemClick(index);
    popup.list.array = this.fruits;
    for (const event of ['input', 'focus', 'blur']) popup.input.on(event, this, this.inputChange);
    const steps = [
      [popup.minBtn, -100],
      [popup.reduce10Btn, -10],
      [popup.reduceBtn, -1],
      [popup.addBtn, 1],
      [popup.add10Btn, 10],
      [popup.maxBtn, 100],
    ] as const;
    for (const [button, step] of steps) button.onClick(this, this.onAddNumBtnClick, step);
    popup.confirmBtn.title = LanguageManager.getlocal('common_confirmBtn');
    popup.cancelBtn.title = LanguageManager.getlocal('common_cancelBtn');
    popup.confirmBtn.onClick(this, this.onConfirmBtnClick);
    for (const button of [popup.closeBtn, popup.cancelBtn]) button.onClick(this, this.leave);
  }

  override dispose(): void {
    MessageHelper.off(ROUTE, this, this.actoruseitemHandler);
    super.dispose();
  }

  // ---------------------------------------------------------------- choosing

  private onItemClick(index: number): void {
    const fruit = this.fruits[index]!;
    const { used, cap } = roomFor(this.viewData.actorData, fruit, this.fruits);
    this.chosen = fruit;
    this.most = Math.min(cap - used, fruit.owned);
    this.popup.fruitLimit.text = text('FruitLimit', used, cap);
    this.explain(fruit.owned <= 0 ? NONE_OWNED : this.most <= 0 ? '已服至上限' : '');
    this.popup.input.text = '0';
    this.popup.list.refresh();
    this.inputChange();
  }

  /** Says what to do first, or why the hero can take none; "" hides the line. */
  private explain(reason: string): void {
    this.popup.reason.text = reason;
    this.popup.reason.visible = reason !== '';
  }

  private inputChange(): void {
    if (!this.chosen || this.most <= 0) {
      this.count = 0;
      this.popup.input.text = '0';
      if (!this.chosen) toast(text('Tips3'));
      this.showGain(0, 0, '');
      return;
    }
    this.count = Math.min(Number(StringUtil.stringForamtByNumber(this.popup.input.text)), this.most);
    this.popup.input.text = String(this.count);
    this.updateAttribute(this.chosen);
  }

  private onAddNumBtnClick(step: number): void {
    const change = Math.abs(step) === 100 ? Math.sign(step) * this.most : step;
    this.popup.input.text = String(clamp(this.count + change, 0, Math.max(this.most, 0)));
    this.inputChange();
  }

  private updateAttribute(fruit: Fruit): void {
    const { actorData: hero, type } = this.viewData;
    const raisesShown = isShown(fruit);
    const before = raisesShown ? hero[type] : hero[`${type}Base`];
    const after = raisesShown ? withFruit(hero, type, this.count) : before + this.count * fruit.value;
    const name = LanguageManager.getlocal(`common-Actor-Attribute-${raisesShown ? 'Show-' : ''}${type}`);
    this.showGain(after - before, after, name);
  }
  private showGain(gain: number, result: number, name: string): void {
    this.popup.attributeAdd.text = text('AttributeAdd', valueText(gain), name);
    this.popup.attributeChange.text = text('AttributeChange', valueText(result), name);
  }

  // ---------------------------------------------------------------- eating

  private onConfirmBtnClick(): void {
    if (this.count <= 0 || !this.chosen) return toast(text('Tips1'));
    if (this.isAsking) return;
    this.isAsking = true;
    const { _actorId: actorID } = this.viewData.actorData;
    services.HttpManager.requst(ROUTE, { actorID, itemID: this.chosen.id, count: this.count });
  }

  private actoruseitemHandler(reply: ReplyOf<typeof ROUTE>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    takeFruit(this.viewData.actorData, GameDataManager.getItemData(this.chosen!.id), reply.data);
    this.closeView();
  }
}

declare module '../../../services' {
  interface Views {
    HeroUseFruitView: HeroUseFruitView;
  }
}
registerView(ViewConst.Popup.HEROUSEFRUITVIEW, HeroUseFruitView);
