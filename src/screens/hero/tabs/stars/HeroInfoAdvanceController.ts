/** Raises a hero's stars, changes his class, or resets him to the first one. */
import { toast } from '../../../../app/popups/toast';
import { playChoice } from '../../../../app/sound/playChoice';
import { number } from '../../../../engine/expr';
import { title } from '../../../../engine/index';
import { trackCoins } from '../../../../net/analytics/trackCoins';
import { setMoney } from '../../../../net/bookPurse';
import type { TypedCount } from '../../../../net/routes/records';
import type { AdvanceCost, GrowthLine } from '../../../../party/heroes/HeroClasses';
import { services } from '../../../../services';
import { Functions } from '../../../../state/Functions';
import { formulaIds } from '../../../../state/formulaIds';
import { GameDataManager } from '../../../../state/GameDataManager';
import { perLogin } from '../../../../state/login';
import { ObjectManager } from '../../../../state/ObjectManager';
import type { ClassRow } from '../../../../state/rows';
import { HeroRedPoint } from '../../HeroRedPoint';
import type { UI_Hero_infoUI } from '../../page/UI_Hero_infoUI';
import type { Risen } from '../../rise/RisePanel';
import type { Hero } from '../../roster/HeroMainData';
import { SkillInfoController, type SkillShown } from '../../skills/SkillInfoController';
import { keepShares, takeTotals } from '../totals';
import { classTitle, HeroInfoAdvance } from './HeroInfoAdvance';

/** Payment type for yuanbao. The other one is a token. */
const YUANBAO = 0;
const text = (index: number, usual: string) => Functions.getMultilingualString(38, index, usual);
const isShort = ({ count, hasCount }: AdvanceCost) => hasCount !== undefined && hasCount < count;

export interface ActorAdvanceData {
  _currClass: ClassRow;
  _nextClasses: ClassRow[];
  _attrGrowthArray: GrowthLine[][];
  _skillOldArray: SkillShown[];
  _skillNewArray: SkillShown[][];
  _soulConsume: AdvanceCost[];
  _otherConsume: AdvanceCost[];
  _consume: AdvanceCost[];
  _resetCost: number;
}

export class HeroInfoAdvanceController {
  static readonly getInstance = perLogin(() => new HeroInfoAdvanceController());
  private _parent!: UI_Hero_infoUI;
  private _actorData!: Hero;
  private _HeroInfoAdvance: HeroInfoAdvance | null = null;
  private _actorAdvanceData!: ActorAdvanceData;
  private _isTouchUpAdvance = false;

  init(parent: UI_Hero_infoUI, actorData: Hero): void {
    this._parent = parent;
    this._actorData = actorData;
  }
  showAdvance(): void {
    playChoice();
    this._HeroInfoAdvance ??= new HeroInfoAdvance(this, this._parent, this._actorData);
    this._actorAdvanceData = this.getAdvanceData(this._actorData);
    this._HeroInfoAdvance.displayHeroAdvance(this._actorAdvanceData);
  }
  remove(): void {
    this._HeroInfoAdvance?.destroy();
    this._HeroInfoAdvance = null;
  }

  getAdvanceData(hero: Hero): ActorAdvanceData {
    const now = hero.getCurrentClass();
    const next = hero.getNextClass();
    const isMapMode = Functions.isRPG();
    const souls = hero.getSoulConsume(now.id);
    const others = hero.getOtherConsume(now.id);
    return {
      _currClass: now,
      _nextClasses: next,
      _attrGrowthArray: hero.getGrowthArray(now, next),
      _skillOldArray: isMapMode ? hero.getSkillData(now.id) : hero.getSeidData(now.id),
      _skillNewArray: isMapMode ? hero.getSkillDataArray(next) : hero.getSeidDataArray(next),
      _soulConsume: souls,
      _otherConsume: others,
      _consume: [...souls, ...others],
      _resetCost: this.getResetCost(),
    };
  }
  getResetCost(): number {
    return number(Functions.getFormula(formulaIds.classResetPrice), { resetTimes: this._actorData.getResetTimes() });
  }
  getActorData(): Hero {
    return this._actorData;
  }
  seeSkillDetail(skill: SkillShown, classId: number): void {
    SkillInfoController.showSkillInfo(skill, classId, this._actorData);
  }

  /** Refreshes everything that shows the hero. */
  private showChange(hero: Hero, risen?: Risen): void {
    const page = services.HeroInfoController.getInstance();
    const next = () => {
      if (this._HeroInfoAdvance && this._parent.Button_advance.selected) this.showAdvance();
    };
    HeroRedPoint.getInstance().compareAll();
    services.HeroMainController.getInstance().refreshList();
    page.refreshBasePanel(hero);
    hero.refreshEscrowSkillId();
    this._actorData = hero;
    page.rise(risen, next);
  }

  /** The hero's gain by his next star or class, as the success panel shows it. */
  private gainOf(hero: Hero, before: ClassRow, next: ClassRow, words: string): Risen {
    const values = hero.getGrowthValue(before, next);
    return {
      words,
      from: title(classTitle(before), { size: 48, color: 'inkSoft' }),
      to: title(classTitle(next), { size: 76, color: 'seal' }),
      values: values.map(([name, was, is]) => [name, was, is ?? was]),
      star: true,
    };
  }

  // ---------------------------------------------------------------- the next star

  levelUp(nextClasses: readonly ClassRow[]): void {
    const hero = this._actorData;
    const next = nextClasses[0];
    if (!next) return toast('没有职业可以升');
    if (hero._level < next.levellLimit) return toast(text(1, '武将等级不够无法升星'));
    if (this._actorAdvanceData._consume.some(isShort)) return toast(text(2, '材料不足无法升级'));
    if (this._isTouchUpAdvance) return;
    this._isTouchUpAdvance = true;
    // The page may show another hero when the reply comes.
    const advance = this._actorAdvanceData;
    services.HttpManager.actorStarUp(hero._actorId, (reply) => {
      this._isTouchUpAdvance = false;
      if (reply.state !== 0) return toast(reply.data);
      services.TADataManager.star_up_deal(hero, advance);
      HeroRedPoint.getInstance().setActorAdvanceOperate(hero);
      services.BattleManager.sortOutSoulItems();
      const risen = this.gainOf(hero, advance._currClass, next, text(3, '升职成功'));
      takeClass(hero, next, reply.data.playerItems);
      this.showChange(hero, risen);
      const { _actorId: roleID, _name: roleName } = hero;
      services.TADataManager.trackDeal('hero_star_up', { roleID, roleName, roleLevel: next.classlevel });
    });
  }

  // ---------------------------------------------------------------- another class

  clickTransfer(next: ClassRow): void {
    const hero = this._actorData;
    const { _currClass, _soulConsume, _otherConsume } = this._actorAdvanceData;
    if (hero._level < next.levellLimit) return toast(text(9, '武将等级不够无法转职'));
    if (_soulConsume.some(isShort)) return toast(text(10, '将魂不够无法转职'));
    if (_otherConsume.some(isShort)) return toast(text(11, '道具不足无法转职'));
    services.HttpManager.actorchangeclass(hero._actorId, next.id, (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      HeroRedPoint.getInstance().setActorAdvanceOperate(hero);
      const risen = this.gainOf(hero, _currClass, next, '转职成功');
      takeClass(hero, next, reply.data.playerItems);
      this.showChange(hero, risen);
    });
  }

  // ---------------------------------------------------------------- reset

  resetClass(price: number, payType: number): void {
    const hero = this._actorData;
    const player = GameDataManager.$playerInfo;
    const currency = payType === YUANBAO ? text(5, '元宝') : text(4, '职业重置令');
    if (!hero.canResetClass(hero._classId)) return toast(text(6, '一阶一星职业不能重置'));
    if (payType === YUANBAO && player.yuanbao < price) return toast(currency + text(7, '不足哦'));
    services.HttpManager.resetactorclass(hero._actorId, (reply) => {
      this._HeroInfoAdvance?.closeResetTips();
      if (reply.state !== 0) return toast(reply.data);
      const { yuanbao, actorData, playerItems } = reply.data;
      HeroRedPoint.getInstance().setActorAdvanceOperate(hero);
      if (payType === YUANBAO) trackCoins('元宝', yuanbao + price, yuanbao, '重置职业');
      toast(text(8, '重置成功'));
      takeTotals(playerItems);
      ObjectManager.$gameActors.refreshActors([actorData]);
      setMoney({ yuanbao });
      this.showChange(ObjectManager.$gameActors.actor(hero._actorId));
    });
  }
}

/**
 * Gives the hero his new class with its skills and looks. The totals are booked after that, since they refresh the red
 * dots.
 */
function takeClass(hero: Hero, { id }: ClassRow, paid: readonly TypedCount[]): void {
  keepShares(() => {
    hero.changeClass(id, true);
    hero.initSkills();
  });
  ObjectManager.$gameActors.mirrorActor(hero._actorId);
  takeTotals(paid);
  ObjectManager.$gameParty.setBattlerNameWithActorid(hero._actorId, id);
}

declare module '../../../../services' {
  interface Services {
    HeroInfoAdvanceController: typeof HeroInfoAdvanceController;
  }
}
services.HeroInfoAdvanceController = HeroInfoAdvanceController;
