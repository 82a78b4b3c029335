/** Lists every page that a player can open on the map, together with the data that it needs. */
import type { CustomLegionSoliderData } from '../screens/drill/data/legions/CustomLegionSoliderData';
import type { LegionItemData } from '../screens/drill/data/legions/LegionItemData';
import type { SoliderTraningItemData } from '../screens/drill/data/SoliderTraningItemData';
import type { Mission03SoldierItemCfg } from '../screens/drill/data/tables/Mission03SoldierCfg';
import type { Views } from '../services';

export interface Page {
  open(): void;
  close(): void;
  /** True if the page is open. Only newer pages have this function. */
  isOpen?(): boolean;
}

/**
 * All pages by their ids, or by names that are defined here. `bench` sends this function to the browser as text, so it
 * must not use anything from outside.
 */
export function listPages(): Record<string, Page> {
  const { services } = window;
  const views = services.ViewController.getInstance();
  const { ObjectManager } = services;
  const bag = services.BagDataManage.getInstance();
  const hero = ObjectManager.$gameParty.allMembers()[1]!;
  const piece = bag.getNotUseEquipData()[0]!;
  const nothing = () => {};
  const question = { tips: '?', callback: nothing };
  const reward = { itemID: 71, count: 1, type: 'item' } as const;

  const { $solider, $mission03Soldier } = window.GameDataManager;
  const [soldier, task] = [$solider[1]!, $mission03Soldier[1]!];
  const soldiers = { soliderID: 1, soliderNum: 5, soliderInHurt: 5 } as SoliderTraningItemData;
  const legion = { actorID: 2, soliderID: [1], soliderNumber: [5] } as LegionItemData;
  const enemy = { userIcon: '', nickname: '', rankNum: 1, strengthAll: 1, defenseLegion: [] };

  /** Newer pages, with their data. `WarlordTipsView` is opened in another way, so it is in the list of older pages. */
  const byId: {
    readonly [Id in Exclude<keyof Views, keyof typeof requestedPages | 'WarlordTipsView'>]: Views[Id]['viewData'];
  } = {
    BagNewView: undefined,
    BagPopupView: { typeId: 0, data: piece },
    BagDecomposePopupView: { data: [], equipList: [piece], showType: 0, isBatch: false },
    BagItemExchangeView: { itemId: 144 },
    BagCommonTipsView: { ...question, showtxt: '?' },
    RestoreTipsView: { data: [], equipList: [piece], showType: 1, isBatch: false },
    BagRefinePopupView: { data: piece },
    BagChangeAttributePopupView: { data: piece, effectData: window.GameDataManager.$randomeffect[1]! },
    UpEquipTipsView: { data: piece, upCount: 1 },
    UseItemView: { itemId: 41, itemCount: 1 },
    SelectRewardView: { itemId: 48, itemCount: 1 },
    CommonEquipDetailView: { id: 1, type: 'weapon' },
    CommonInfoView: { itemId: 71, itemType: 'item' },
    SmeltView: undefined,
    SmeltChangeEquipView: { equipList: [], currentTypeId: 1 },
    SmeltTipsView: { ...question, equipList: [piece], currentSmelt: '', currentRed: '' },
    UpgradeQualityView: { actorData: hero },
    HeroUseFruitView: { actorData: hero, type: 'atk' },
    ReceiveRewardView: { data: [reward] },
    ExplainView: { title: '?', explain: '?' },
    CommonConfirmTipsView: question,
    WarlordBuyView: undefined,
    WarlordBuyLevelView: undefined,
    WarlordTaskView: undefined,
    MagicWeaponInfoView: { skillId: 1 },
    MagicWeaponUseItemView: { grailType: 1 },
    MagicWeaponUpgradeSkillView: { grailId: 1, callback: nothing },
    CarnivalRewardView: { srewards: [], positionId: 0 },
    CarnivalUseView: { groupIndex: 0, groupID: 0 },
    BarracksView: undefined,
    ManoeuvreSoldierView: undefined,
    ManoeuvreSoldierInfoView: { id: 1 },
    ManoeuvreFlagView: undefined,
    ManoeuvreCreateLegionView: {},
    ManoeuvreLegionChangeView: { type: 'actor', selectLeginData: [], legionData: null },
    ManoeuvreAcceptTaskView: { taskId: 1 },
    ManoeuvreTechQuickenView: undefined,
    ManoeuvreBattleLogView: undefined,
    ManoeuvreDBRankView: undefined,
    ManoeuvreBattleRankRewardView: { rewardType: 1 },
    ManoeuvreBattleLineupView: { isAttack: false },
    ManoeuvreSoldierBuildingChangeActorView: { campID: 1 },
    ManoeuvreTaskInfoView: {
      taskID: 1,
      taskIndex: 1,
      soliderID: [1],
      soliderNumber: [5],
      remindtime: 60,
      isOver: false,
    },
    ManoeuvreChangeSoldierView: {
      data: {
        soldierTrainItemData: soldiers,
        soldierCfg: soldier,
        taskCfg: task as Mission03SoldierItemCfg,
        count: 5,
        isAdd: true,
      },
    },
    ManoeuvreQuickenView: {
      quickenCfgId: 1,
      quickenType: 'Train',
      quickenName: '',
      currentTime: 60,
      callback: nothing,
      handler: null,
    },
    ManoeuvreChangeMedicalSoldierView: { soldierData: soldiers, soldierCfg: soldier },
    ManoeuvreLegionChangeSoldierView: {
      legionSolider: { id: 1, count: 5 } as CustomLegionSoliderData,
      isSelect: false,
    },
    ManoeuvreFlagInfoView: { flagSelfId: 0, isSelect: false, callback: nothing },
    ManoeuvreBattleEndLineupView: { isAttack: true, legionData: [null] },
    ManoeuvreBattleView: { enemyRankData: enemy, blueTeamData: [legion], myRankNum: 2 },
    ManoeuvreBattleEndView: { oldRank: 2 },
    MergeServerView: { userList: [], callback: nothing, handle: null },
  };
  const manager = services.GameManagerController.getInstance();
  /** Newer pages that request their data from the server before they open. */
  const requestedPages = {
    ManoeuvreView: () => manager.showManoeuvre(),
    WarlordView: () => manager.showWarlordView(),
    CarnivalView: () => manager.showCarnivalView(),
    MagicWeaponView: () => manager.showMagicWeaponView(),
    ManoeuvreFlagMakeView: () => manager.showManoeuvreFlag(),
    ManoeuvreSoldierBuildingView: () => manager.showCamp(),
  };

  const menu = services.MainMenuController.getInstance();
  const heroes = services.HeroInfoController.getInstance();
  /** Older pages, with the functions that open and close them. */
  const olderPages: Readonly<Record<string, readonly [open: () => void, close: () => void]>> = {
    missions: [() => menu.showMissionLayer(), () => services.MissionController.getInstance().removeMissionLayer()],
    heroes: [() => menu.showHeroMainLayer(), () => services.HeroMainController.getInstance().remove()],
    hero: [
      () => {
        heroes.showActorInfo(hero, false, false, false);
        heroes.showSkill();
        heroes.showAdvance();
        heroes.showUpGrade();
        heroes.showShengPin();
        heroes.showConnect();
      },
      () => heroes.remove(),
    ],
    player: [
      () => services.PlayerInfoController.getInstance().TouchUesrIcon(),
      () => services.PlayerInfoController.getInstance().PopClose(),
    ],
    formation: [
      () => menu.showFormationLayer(),
      () => services.FormationController.getInstance().removeFormationLayer(),
    ],
    equipment: [() => menu.showEquipLayer(), () => services.EquipMenuController.getInstance().closeMenuLayer()],
    firstPay: [() => menu.showNewFirstPayLayer(), () => services.NewFirstPayController.getInstance().close()],
    sevenDays: [() => menu.showQiTianLe(), () => services.QiTianLeActivityController.getInstance().close()],
    activities: [() => menu.showActivity(), () => services.ActivityController.getInstance().remove()],
    packs: [() => menu.showLiBaoActivity(), () => services.ActivityController.getInstance().remove()],
    posts: [() => menu.showGuanZhi(), () => services.GuanZhiController.getInstance().closeGuanzhi()],
    saves: [() => menu.displayCunDang(), () => services.CunDangController.getInstance().remove()],
    rankings: [
      () => services.AchievementLayer.getInstance().displayScreen(),
      () => services.AchievementLayer.getInstance().closeScreen(),
    ],
    exchange: [
      () => services.ExchangeController.getInstance().showExchangeLayer(1),
      () => services.ExchangeController.getInstance().removeExchangeLayer(),
    ],
    recharge: [() => void services.RechargeController.show(), () => services.RechargeController.remove()],
    shop: [
      () => services.ShopController.getInstance().displayShop(1),
      () => services.ShopController.getInstance().closeShop(),
    ],
    manor: [
      () => services.ManorController.getInstance().showManorUI(),
      () => services.ManorController.getInstance().closeLayer(),
    ],
    carts: [
      () => services.MineController.getInstance().showMineDetail(),
      () => services.MineController.getInstance().closeMineLayer(),
    ],
    passPoints: [() => services.WarlordTipsView.showTips(1), () => services.WarlordTipsView.forget()],
    settings: [
      () => services.UI_SettingLayer.getInstance().open(),
      () => services.UI_SettingLayer.getInstance().closeScreen(),
    ],
  };
  const newerPage = (id: string, open: () => void): Page => ({
    open,
    close: () => views.closeView(id),
    isOpen: () => !!views.viewList.get(id)?.isShow(),
  });
  const rows = [
    ...Object.entries(requestedPages).map(([id, open]) => [id, newerPage(id, open)] as const),
    ...Object.entries(byId).map(
      ([id, parameters]) =>
        [id, newerPage(id, () => views.openView(id as 'ExplainView', parameters as never))] as const,
    ),
    ...Object.entries(olderPages).map(([name, [open, close]]) => [name, { open, close }] as const),
  ];
  return Object.fromEntries(rows);
}
