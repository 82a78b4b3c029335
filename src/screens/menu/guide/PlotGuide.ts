/** Lets the story decide which buttons of the main menu a player has, and keeps the guided steps that he has taken. */

import { removeItem } from '../../../engine/host/storage';
import { letGoAfterPage } from '../../../map/holdEvent';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { staticsPerLogin, valuesPerLogin } from '../../../state/login';
import type { FormationRecord } from '../../../state/rows';
import { variableIds } from '../../../state/variableIds';
import { GameSwitch } from './GameSwitch';

/** Configuration key that turns the guided steps off. */
const NO_GUIDE = 'shifouguanbiyindaogongneng';

const variable = (id: number) => GameDataManager.getGameVariables().value(id);
const setVariable = (id: number, value: unknown) => services.DataController.setVariablesValue(id, value);

/** Opens or locks a button. Its variable is true while it is locked, so that a new player has every button. */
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

type StateChange = Parameters<typeof services.DataController.manZuRuQinStateChange>;
type AttributeChange = Parameters<typeof services.DataController.ManZuRuQinAttrChange>;

export class PlotGuide {
  static isPlotGuideUI = false;
  static exchangeShopData: ExchangeShop | null = null;
  /** The player's own line-up, while the team of an invasion has its place. */
  private static lineUpBefore: FormationRecord | null = null;

  // ---------------------------------------------------------------- buttons of the main menu

  static setQiTianLeVisible(flag: unknown): void {
    setLock(530)(flag);
    if (flag) services.MainMenuController.getInstance().setQiTianLeState();
  }
  static getQiTianLeVisible = isOpen(530);
  static setMissionVisible = setLock(531);
  static getMissionVisible = isOpen(531);
  static setAchieveVisible = setLock(532);
  static getAchieveVisible = isOpen(532);
  static setAutoVisible = setLock(533);
  static getAutoVisible = isOpen(533);
  static setFormationVisible = setLock(534);
  static getFormationVisible = isOpen(534);
  static setActivityVisible = setLock(535);
  static getActivityVisible = isOpen(535);
  static setEquipVisible = setLock(536);
  static getEquipVisible = isOpen(536);
  static setHeroVisible = setLock(537);
  static getHeroVisible = isOpen(537);
  static setTopGoldVisible = setLock(538);
  static getTopGoldVisible = isOpen(538);
  static setZhuangYuanVisible = setLock(544);
  static getZhuangYuanVisible = isOpen(544);
  static setQingLongVisible = setLock(545);
  static getQingLongVisible = isOpen(545);
  static setPengLaiVisible = setLock(546);
  static getPengLaiVisible = isOpen(546);
  static setLeiTaiVisible = setLock(547);
  static getLeiTaiVisible = isOpen(547);
  static setFastGoVisible = setLock(548);
  static getFastGoVisible = isOpen(548);
  static setZhenNianTaVisible = setLock(549);
  static getZhenNianTaVisible = isOpen(549);
  static setXingXiaVisible = setLock(550);
  static getXingXiaVisible = isOpen(550);
  static setTeHuiLiBaoVisible = setLock(557);
  static getTeHuiLiBao = isOpen(557);
  static setGuanZhiVisible = setLock(2001);
  static getGuanzhiVisible = isOpen(2001);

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
    services.DataController.setManZuRuQinValue(flag);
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
    if (change[0] === GameDataManager.isManZuRuQin) services.DataController.manZuRuQinStateChange(...change);
  }
  static ManZuRuQinAttrChange(...change: AttributeChange): void {
    if (change[0] === GameDataManager.isManZuRuQin) services.DataController.ManZuRuQinAttrChange(...change);
  }
  static getFormationNumber(flag: string): number | undefined {
    return flag === GameDataManager.isManZuRuQin ? services.DataController.getFormationNumber() : undefined;
  }
}

staticsPerLogin(PlotGuide);

declare module '../../../services' {
  interface Services {
    PlotGuide: typeof PlotGuide;
  }
}
services.PlotGuide = PlotGuide;
