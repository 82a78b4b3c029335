/** Raises a hero's grade when he has eaten enough fruit. From the last grade it leads on to a better quality. */
import { MessageConst } from '../../../../app/bus/MessageConst';
import { MessageHelper } from '../../../../app/bus/MessageHelper';
import { ViewConst } from '../../../../app/bus/ViewConst';
import { toast } from '../../../../app/popups/toast';
import { ViewController } from '../../../../app/screens/ViewController';
import { playChoice } from '../../../../app/sound/playChoice';
import { fillList } from '../../../../engine/index';
import { setMoney } from '../../../../net/bookPurse';
import type { GradeLine } from '../../../../party/heroes/HeroGrades';
import { services } from '../../../../services';
import { Functions } from '../../../../state/Functions';
import { formulaIds } from '../../../../state/formulaIds';
import { GameDataManager } from '../../../../state/GameDataManager';
import { LEADER } from '../../../../state/ids';
import { perLogin } from '../../../../state/login';
import { ObjectManager } from '../../../../state/ObjectManager';
import { ConfirmPanel } from '../../../../things/ConfirmPanel';
import { HeroRedPoint } from '../../HeroRedPoint';
import type { UI_Hero_infoUI } from '../../page/UI_Hero_infoUI';
import type { Risen } from '../../rise/RisePanel';
import type { Hero } from '../../roster/HeroMainData';
import { type GainCell, type GainLine, gainOf } from '../GainCell';
import { gradeLabel, medal } from '../medal';
import { keepShares, ownsToken, takeTotals } from '../totals';
import { GradePanel } from './GradePanel';

/** Highest quality from which a hero can break through to the next one. */
const BEST_TO_RISE = 4;
const YUANBAO = 0;
const text = (index: number, usual: string) => Functions.getMultilingualString(40, index, usual);

const canBreakThrough = (hero: Hero) =>
  hero.getQuality() <= BEST_TO_RISE && !hero.getNextPinjie() && hero._actorId !== LEADER;

export class HeroInfoUpGrade {
  private readonly panel = new GradePanel();
  private readonly confirm = new ConfirmPanel();

  constructor(
    private readonly _controller: HeroInfoUpGradeController,
    private readonly _parent: UI_Hero_infoUI,
  ) {
    this.panel.Button_reset.onClick(this, this.showResetTips);
    this.panel.Button_promote.onClick(null, () => _controller.clickUpGrade());
  }

  destroy(): void {
    this.panel.destroy();
    this.confirm.destroy();
  }

  displayUpGrade(hero: Hero): void {
    const panel = this.panel;
    const next = hero.getNextPinjie();
    const lines = hero.getAttrArray();
    const written = (growth: number, bonus: number) =>
      `+${growth.toFixed(2)}${bonus ? `  (+${bonus.toFixed(2)})` : ''}`;
    this._parent.open(panel);
    panel.Text_level_shengJie.text = hero.getPinjie() ?? '';
    panel.showNext(next, Functions.getLargeImage(hero._actorId, 'soul'));
    panel.gain.text = gainOf(lines.map(([, now, then]) => [now, then]));
    const hasBonus = lines.some(([, , , bonus]) => bonus);
    panel.lines.visible = hasBonus;
    panel.List_property.visible = !hasBonus;
    const show = (cell: GainCell | GainLine, [label, now, then, bonus]: GradeLine) =>
      cell.show(label, written(now, bonus), !now || then ? written(then, bonus) : '');
    if (hasBonus) fillList(panel.lines, lines, show);
    else fillList(panel.List_property, lines, show);
    panel.Text_price.text = String(this._controller.resetPrice());
    const [eaten, needed] = [hero.getEatFruitCount(), hero.getNeedFruitCount()];
    panel.ProgressBar_fruit.value = needed ? eaten / needed : 1;
    panel.Text_num.text = `${eaten}/${needed}`;
    if (!Functions.isRPG()) panel.Text_describe.text = '*武将最高升阶到9阶，每升一阶将会改变基础成长值';
    panel.Button_promote.label = canBreakThrough(hero) ? '提升品质' : '升阶';
  }

  private showResetTips(): void {
    playChoice();
    const words = (index: number, usual: string) => Functions.getMultilingualString(81, index, usual);
    const byToken = ownsToken(formulaIds.gradeResetToken);
    const price = byToken ? 1 : this._controller.resetPrice();
    const currency = byToken ? words(2, '升阶重置令') : words(3, '元宝');
    this.confirm.ask(words(1, '是否花费') + price + currency + words(4, '重置阶数'), () =>
      this._controller.clickReset(price, byToken ? 1 : 0),
    );
  }
  closeResetTips(): void {
    this.confirm.dismiss();
  }
}

export class HeroInfoUpGradeController {
  static readonly getInstance = perLogin(() => new HeroInfoUpGradeController());
  private _parent!: UI_Hero_infoUI;
  private _actorData!: Hero;
  private _heroInfoUpGrade: HeroInfoUpGrade | null = null;
  private _isTouchUpGradeTouch = false;
  private _isResetTouch = false;

  init(parent: UI_Hero_infoUI, actorData: Hero): void {
    this._parent = parent;
    this._actorData = actorData;
    MessageHelper.on(MessageConst.MASSAGE_ACTOR_UPGRADE_QUALITY_END, this, this.afterActorUpgradeQualityHandler);
  }
  showUpGrade(): void {
    playChoice();
    this._heroInfoUpGrade ??= new HeroInfoUpGrade(this, this._parent);
    this._heroInfoUpGrade.displayUpGrade(this._actorData);
  }
  afterActorUpgradeQualityHandler(): void {
    if (this._parent.Button_shengjie.selected) this.showUpGrade();
  }
  remove(): void {
    if (!this._heroInfoUpGrade) return;
    MessageHelper.offAllCaller(this);
    this._heroInfoUpGrade.destroy();
    this._heroInfoUpGrade = null;
  }
  resetPrice(): number {
    return Number.parseInt(String(Functions.getFormula(formulaIds.gradeResetPrice, '100')), 10);
  }

  private showChange(hero: Hero, risen?: Risen): void {
    const page = services.HeroInfoController.getInstance();
    const next = () => {
      if (this._heroInfoUpGrade && this._parent.Button_shengjie.selected) this.showUpGrade();
    };
    services.HeroMainController.getInstance().refreshList();
    page.refreshBasePanel(hero);
    page.rise(risen, next);
    const dots = HeroRedPoint.getInstance();
    dots.setActorShengJieOperate(hero);
    dots.resetActorRedPoint(hero._actorId, () => {
      services.HeroInfoController.getInstance().refreshButtonRedPoint();
      services.MainMenuController.getInstance().showHeroRedPoint();
    });
  }

  // ---------------------------------------------------------------- the next grade

  clickUpGrade(): void {
    playChoice();
    const hero = this._actorData;
    if (canBreakThrough(hero)) {
      ViewController.getInstance().openView(ViewConst.Popup.UPGRADEQUALITYVIEW, { actorData: hero });
      return;
    }
    if (!hero.getNextPinjie()) return toast(text(1, '已是最大阶'));
    if (hero.getNeedFruitCount() > hero.getEatFruitCount()) return toast(text(2, '果子数量不够升阶'));
    if (this._isTouchUpGradeTouch) return;
    this._isTouchUpGradeTouch = true;
    services.HttpManager.actorgradeup(hero._actorId, (reply) => {
      this._isTouchUpGradeTouch = false;
      if (reply.state !== 0) return toast(reply.data);
      const grade = hero.getGradeLV() + 1;
      const { _actorId: actorID, _name: actorName } = hero;
      services.TADataManager.trackDeal('hero_grade_up', { actorID, actorName, actorLV: grade, reason: '武将升阶' });
      const [before, lines] = [hero.getPinjie() ?? '', hero.getAttrArray()];
      keepShares(() => hero.setGradeLv(grade));
      ObjectManager.$gameActors.mirrorActor(actorID);
      this.showChange(hero, {
        words: text(3, '升阶成功'),
        from: medal(gradeLabel(before)),
        to: medal(gradeLabel(hero.getPinjie() ?? '', 'seal'), true),
        values: hero.getAttrArray().map(([name, now], index) => [name, lines[index]![1], now]),
      });
    });
  }

  // ---------------------------------------------------------------- reset

  clickReset(price: number, payType: number): void {
    playChoice();
    const hero = this._actorData;
    const player = GameDataManager.$playerInfo;
    const currency = payType === YUANBAO ? text(5, '元宝') : text(4, '升阶重置令');
    if (hero.getGradeLV() < 1) return toast(text(6, '零阶不可重置'));
    if (this._isResetTouch) return;
    if (payType === YUANBAO && player.yuanbao < price) return toast(currency + text(7, '不足哦'));
    this._isResetTouch = true;
    services.HttpManager.resetactorgrade(hero._actorId, (reply) => {
      this._isResetTouch = false;
      this._heroInfoUpGrade?.closeResetTips();
      if (reply.state !== 0) return toast(reply.data);
      const { actor, addItems, playerItems, yuanbao } = reply.data;
      const party = ObjectManager.$gameParty;
      toast(text(10, '重置成功'));
      hero.plusAttribute = actor.plusAttribute;
      hero.setLevel(actor.lv);
      hero.resetEXP(actor.exp);
      hero.initSkills();
      ObjectManager.$gameActors.setActorQuality(hero._actorId, actor.qualityLV, actor.gradeLV);
      for (const { itemID, count } of addItems) party.gainUserItem(GameDataManager.$dataItems[itemID], count);
      takeTotals(playerItems);
      hero.gainHp(hero.mhp);
      hero.gainMp(hero.mmp);
      ObjectManager.$gameActors.mirrorActor(hero._actorId);
      setMoney({ yuanbao });
      this.showChange(hero);
    });
  }
}

declare module '../../../../services' {
  interface Services {
    HeroInfoUpGradeController: typeof HeroInfoUpGradeController;
  }
}
services.HeroInfoUpGradeController = HeroInfoUpGradeController;
