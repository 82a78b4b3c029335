/** Lets the story decide which buttons of the main menu a player has, and keeps the guided steps that he has taken. */

import { removeItem } from '../../../engine/host/storage';
import { letGoAfterPage } from '../../../map/holdEvent';
import { services } from '../../../services';
import { DataController } from '../../../state/DataController';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { staticsPerLogin, valuesPerLogin } from '../../../state/login';
import type { FormationRecord } from '../../../state/rows';
import { variableIds } from '../../../state/variableIds';
import { GameSwitch } from './GameSwitch';

/** Configuration key that turns the guided steps off. */
const NO_GUIDE = 'shifouguanbiyindaogongneng';

const variable = (id: number) => GameDataManager.gameVariables.value(id);
const setVariable = (id: number, value: unknown) => DataController.setVariablesValue(id, value);

const { menuLocks } = variableIds;
/** Opens or locks a button. */
const setLock = (id: number) => (flag: unknown) => setVariable(id, !flag);
const isOpen = (id: number) => () => !variable(id);

/** Steps that the player has taken on guided screens. */
const steps = valuesPerLogin(() => ({
  isActivityGuide: false,
  isDailyActivityGuide: false,
  isSignActivityGuide: false,
  isActivityReady: false,
  isEquipLevelUpFinish: false,
  isBianDuiGuide: false,
  isShengjieFinish: false,
}));
type Step = keyof typeof steps;

const setStep = (step: Step) => (flag: unknown) => {
  steps[step] = !!flag;
};
const isStepDone = (step: Step) => () => !Functions.getConfigValue(NO_GUIDE) && steps[step];

/** The shop behind the exchange button. */
interface ExchangeShop {
  shopId: number;
  shopLevel: number;
  labelIndex: number;
}

type StateChange = Parameters<typeof DataController.manZuRuQinStateChange>;
type AttributeChange = Parameters<typeof DataController.ManZuRuQinAttrChange>;

export class PlotGuide {
  static isPlotGuideUI = false;
  static exchangeShopData: ExchangeShop | null = null;
  /** The player's own line-up, while the team of an invasion has its place. */
  private static lineUpBefore: FormationRecord | null = null;

  // ---------------------------------------------------------------- buttons of the main menu

  static setQiTianLeVisible(flag: unknown): void {
    setLock(menuLocks.sevenDays)(flag);
    if (flag) services.MainMenuController.getInstance().setQiTianLeState();
  }
  static getQiTianLeVisible = isOpen(menuLocks.sevenDays);
  static setMissionVisible = setLock(menuLocks.missions);
  static getMissionVisible = isOpen(menuLocks.missions);
  static setAchieveVisible = setLock(menuLocks.rankings);
  static getAchieveVisible = isOpen(menuLocks.rankings);
  static setAutoVisible = setLock(menuLocks.automatic);
  static getAutoVisible = isOpen(menuLocks.automatic);
  static setFormationVisible = setLock(menuLocks.formation);
  static getFormationVisible = isOpen(menuLocks.formation);
  static setActivityVisible = setLock(menuLocks.activities);
  static getActivityVisible = isOpen(menuLocks.activities);
  static setEquipVisible = setLock(menuLocks.gear);
  static getEquipVisible = isOpen(menuLocks.gear);
  static setHeroVisible = setLock(menuLocks.heroes);
  static getHeroVisible = isOpen(menuLocks.heroes);
  static setTopGoldVisible = setLock(menuLocks.ingots);
  static getTopGoldVisible = isOpen(menuLocks.ingots);
  static setZhuangYuanVisible = setLock(menuLocks.manor);
  static getZhuangYuanVisible = isOpen(menuLocks.manor);
  static setQingLongVisible = setLock(menuLocks.qinglong);
  static getQingLongVisible = isOpen(menuLocks.qinglong);
  static setPengLaiVisible = setLock(menuLocks.penglai);
  static getPengLaiVisible = isOpen(menuLocks.penglai);
  static setLeiTaiVisible = setLock(menuLocks.arena);
  static getLeiTaiVisible = isOpen(menuLocks.arena);
  static setFastGoVisible = setLock(menuLocks.fastTravel);
  static getFastGoVisible = isOpen(menuLocks.fastTravel);
  static setZhenNianTaVisible = setLock(menuLocks.tower);
  static getZhenNianTaVisible = isOpen(menuLocks.tower);
  static setXingXiaVisible = setLock(menuLocks.errands);
  static getXingXiaVisible = isOpen(menuLocks.errands);
  static setTeHuiLiBaoVisible = setLock(menuLocks.packs);
  static getTeHuiLiBao = isOpen(menuLocks.packs);
  static setGuanZhiVisible = setLock(menuLocks.posts);
  static getGuanzhiVisible = isOpen(menuLocks.posts);

  /** Sets the advice behind the tips button; 0 for none. */
  static setTipsButtonVisible(id: number): void {
    setVariable(variableIds.tips, id);
  }
  static TipsButtonIdIndex(): number {
    const id = variable(variableIds.tips);
    return GameDataManager.$anniu.findIndex((row) => row?.id === id);
  }
  static getTipsButtonVisible(): boolean {
    return !!variable(variableIds.tips) && PlotGuide.TipsButtonIdIndex() !== -1;
  }

  // ---------------------------------------------------------------- guided steps

  static setIsActivityGuide = setStep('isActivityGuide');
  static getIsActivityGuide = isStepDone('isActivityGuide');
  static setIsActivityReady = setStep('isActivityReady');
  static getIsActivityReady = isStepDone('isActivityReady');
  static setIsDailyActivityGuide = setStep('isDailyActivityGuide');
  static getIsDailyActivityGuide = isStepDone('isDailyActivityGuide');
  static setIsSignActivityGuide = setStep('isSignActivityGuide');
  static getIsSignActivityGuide = isStepDone('isSignActivityGuide');
  static setIsEquipLevelUpFinish = setStep('isEquipLevelUpFinish');
  static getIsEquipLevelUpFinish = isStepDone('isEquipLevelUpFinish');
  static setIsBianDuiGuide = setStep('isBianDuiGuide');
  static getIsBianDuiGuide = isStepDone('isBianDuiGuide');
  static setIsShengjieFinish = setStep('isShengjieFinish');
  static getIsShengjieFinish = isStepDone('isShengjieFinish');

  static setPlotUI(flag: unknown): void {
    PlotGuide.isPlotGuideUI = !!flag;
  }
  static isPlotGuide(): boolean {
    return PlotGuide.isPlotGuideUI;
  }
  /** Called when a guided screen has closed. The story that waited for it goes on. */
  static dealCloseUI(): void {
    if (!PlotGuide.isPlotGuideUI) return;
    PlotGuide.isPlotGuideUI = false;
    letGoAfterPage();
  }

  // ---------------------------------------------------------------- switches

  static setExchangeShopVisible(visible: unknown, shopId = 0, shopLevel = -1, labelIndex = 0): void {
    PlotGuide.exchangeShopData = visible ? { shopId, shopLevel, labelIndex } : null;
    GameSwitch.getInstance().switchObj.exchangeShop = visible;
  }
  static setMainHideSwitch(visible: unknown): void {
    if (!visible) removeItem('main_show_state');
    GameSwitch.getInstance().switchObj.mainHide = visible;
    services.MainMenuController.getInstance().setHideMainPanel();
  }
  static setOpenManoeuvreFightSwitch(isOpen: unknown): void {
    GameSwitch.getInstance().switchObj.openManoeuvreFight = isOpen;
  }

  // ---------------------------------------------------------------- invasion and divine beasts

  /** Begins or ends an invasion. Its team takes the place of the player's line-up, which he gets back at the end. */
  static setIsManZuRuQin(flag: string): void {
    if (flag === GameDataManager.isManZuRuQin) return;
    if (!GameDataManager.isManZuRuQin)
      PlotGuide.lineUpBefore = structuredClone(services.FormationsData.getCurrentFormation());
    GameDataManager.isManZuRuQin = flag;
    DataController.setManZuRuQinValue(flag);
    if (flag || !PlotGuide.lineUpBefore) return;
    const { formation, formationType, formationID, formationName } = PlotGuide.lineUpBefore;
    PlotGuide.lineUpBefore = null;
    const formations = services.FormationController.getInstance();
    void formations.formationLayerCallBack(formation, formationType, formationID, formationName);
  }
  static setIsShenShou(flag: unknown, rounds: number): void {
    GameDataManager.rounds = rounds;
    GameDataManager.isShenShou = !!flag;
  }
  /** Passes a change on if it is for the present invasion, which its first value names. */
  static ManZuRuQinStateChange(...change: StateChange): void {
    if (change[0] === GameDataManager.isManZuRuQin) DataController.manZuRuQinStateChange(...change);
  }
  static ManZuRuQinAttrChange(...change: AttributeChange): void {
    if (change[0] === GameDataManager.isManZuRuQin) DataController.ManZuRuQinAttrChange(...change);
  }
  static getFormationNumber(flag: string): number | undefined {
    return flag === GameDataManager.isManZuRuQin ? DataController.getFormationNumber() : undefined;
  }
}

staticsPerLogin(PlotGuide);

declare module '../../../services' {
  interface Services {
    PlotGuide: typeof PlotGuide;
  }
}
services.PlotGuide = PlotGuide;
