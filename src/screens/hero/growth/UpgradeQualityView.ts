/**
 * Lets a hero of the last grade break through to the next quality, for things and a part of the fruit
 * that he has eaten.
 */
import { MessageConst } from '../../../app/bus/MessageConst';
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { ViewConst } from '../../../app/bus/ViewConst';
import { toast } from '../../../app/popups/toast';
import { loadItem } from '../../../app/resources/addresses';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { ViewController } from '../../../app/screens/ViewController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { loader } from '../../../engine/loader/loader';
import type { ReplyOf } from '../../../net/routes';
import { services } from '../../../services';
import { ObjectManager } from '../../../state/ObjectManager';
import type { HeroRecord } from '../../../state/rows';
import type { Need } from '../../../things/NeedCell';
import { setOwned } from '../../../things/thing';
import type { Hero } from '../roster/HeroMainData';
import { qualityMedal } from '../tabs/grades/HeroInfoShengpinController';
import { HERO_VIEWS, type UpgradeQualityUI } from './heroview';
import { countOf, itemRow, PinjieCfg, pricesOf, QualitycontrolCfg } from './readers';

const ROUTE = 'game/actorQualityUpNew';
const COLORS = ['', '#178907', '#0c819e', '#9f2bc5', '#d45e10', '#fddd5f', '#c6372c'];
const text = (key: string, ...values: unknown[]) => LanguageManager.getlocal(`UpgradeQualityView${key}`, values);

export class UpgradeQualityView extends BaseView<{ actorData: Hero }> {
  private prices: readonly Need[] = [];

  override getResourceList(): string[] {
    return [...super.getResourceList(), HERO_VIEWS];
  }

  override initView(): void {
    const { actorData: hero } = this.viewData;
    const quality = hero.getQuality();
    const control = QualitycontrolCfg.getInstance().getItemCfgById(quality);
    const eaten = PinjieCfg.getInstance().getItemCfgByQuality(quality);
    if (!control || !eaten) throw new Error(`There is no way up from quality ${quality}`);
    MessageHelper.on(ROUTE, this, this.actorQualityUpNewHandler);
    this.prices = pricesOf(control);
    const popup = this.showInMiddle(this.createComponent<UpgradeQualityUI>(HERO_VIEWS, 'UpgradeQualityView'));
    popup.heading.text = text('Title');
    popup.confirmBtn.title = LanguageManager.getlocal('common_confirmBtn');
    popup.cancelBtn.title = LanguageManager.getlocal('common_cancelBtn');
    popup.confirmBtn.onClick(this, this.onConfirmBtnClick);
    for (const button of [popup.closeBtn, popup.cancelBtn]) button.onClick(this, this.leave);

    popup.scene.show(hero);
    const { reitemid, rate, efficiency } = control.reitem;
    const boxes = Math.floor(((hero.getEatFruitCount() - eaten.fruit) / rate) * efficiency);
    const picture = loadItem(String(itemRow(reitemid)?.imageid ?? ''));
    const { _now, _next } = { _now: hero.getQualityColor(), _next: hero.getNextQualityColor() };
    const words = [hero.getPinjie(), _now, _next, eaten.fruit, picture, Math.max(boxes, 0)];
    const description = text('UpgreadDesc', ...words, COLORS[quality], COLORS[quality + 1]);
    loader.load([picture], () => {
      if (!popup.destroyed) popup.upgreadDesc.text = description;
    });

    popup.list.renderHandler = (cell, index) => cell.show(this.prices[index]!, 'UpgradeQualityView');
    popup.list.array = this.prices;
  }

  override dispose(): void {
    MessageHelper.off(ROUTE, this, this.actorQualityUpNewHandler);
    super.dispose();
  }

  private onConfirmBtnClick(): void {
    if (this.prices.some(({ need, have }) => have < need)) return toast(text('Tips'));
    if (this.isAsking) return;
    this.isAsking = true;
    services.HttpManager.requst(ROUTE, { actorID: this.viewData.actorData._actorId });
  }

  private actorQualityUpNewHandler(reply: ReplyOf<typeof ROUTE>): void {
    this.isAsking = false;
    if (reply.state !== 0) return toast(reply.data);
    const { actor, changeItems = [], addItems = [] } = reply.data;
    const party = ObjectManager.$gameParty;
    const { actorData: hero } = this.viewData;
    const [from, before] = [qualityMedal(hero), hero.getAttrArray()];
    const tellTab = () => MessageHelper.event(MessageConst.MASSAGE_ACTOR_UPGRADE_QUALITY_END);
    if (actor) {
      this.updateActorData(actor);
      tellTab();
    }
    for (const { itemID, count } of changeItems) setOwned(itemID, count);
    for (const { itemID, count } of addItems) party.resetOneItem(itemID, countOf(itemID) + count);
    services.MenuTopController.getInstance().refreshUserInfo();
    this.closeView();
    // The hero begins again at the lowest grade. His gain is the bonus for the fruit that the breakthrough took.
    const values = hero.getAttrArray().map(([name, , , now], index) => [name, before[index]![3], now] as const);
    const risen = { words: '升品成功', from, to: qualityMedal(hero, true), values };
    services.HeroInfoController.getInstance().rise(risen, () => {
      tellTab();
      const gained = addItems.map(({ itemID, count }) => ({ itemID, count, type: 'item' as const }));
      if (gained.length) ViewController.getInstance().openView(ViewConst.Tips.RECEIVEREWARDVIEW, { data: gained });
    });
  }

  private updateActorData(record: HeroRecord): void {
    ObjectManager.$gameActors.refreshActors([record]);
    services.HeroMainController.getInstance().refreshList();
    services.HeroInfoController.getInstance().refreshBasePanel(this.viewData.actorData);
  }
}

declare module '../../../services' {
  interface Views {
    UpgradeQualityView: UpgradeQualityView;
  }
}
registerView(ViewConst.Popup.UPGRADEQUALITYVIEW, UpgradeQualityView);
