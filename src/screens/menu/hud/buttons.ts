/** Decides which buttons of the menu the player has on this map, and where they stand. */
import type { DisplayNode } from '../../../engine/display/DisplayNode';
import { services } from '../../../services';
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { mapIds } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import { GameSwitch } from '../guide/GameSwitch';
import { PlotGuide } from '../guide/PlotGuide';
import { picture, SIGN_STEP, scaledLength, type UI_Shy_MainUI, UPPER_TOP } from './UI_Shy_MainUI';

export type ControlName = keyof UI_Shy_MainUI;
export const control = (menu: UI_Shy_MainUI, name: ControlName) => menu[name] as DisplayNode;

const mapId = () => ObjectManager.$gameMap.mapId();
const comingMap = () => ObjectManager.$gamePlayer.newMapId() || mapId();

/** Buttons that show exactly while the story has opened them. The others have rules of their own. */
const UNLOCKED: Readonly<Partial<Record<ControlName, () => boolean>>> = {
  Button_Mission: () => PlotGuide.getMissionVisible(),
  Button_soldier: () => PlotGuide.getFormationVisible(),
  Button_equipment: () => PlotGuide.getEquipVisible(),
  Button_hero: () => PlotGuide.getHeroVisible(),
  Button_FastGo: () => PlotGuide.getFastGoVisible(),
  Button_ZhuangYuan: () => PlotGuide.getZhuangYuanVisible(),
  Button_XingXia: () => PlotGuide.getXingXiaVisible(),
  Button_zhengLianTa: () => PlotGuide.getZhenNianTaVisible(),
  Button_LeiTai: () => PlotGuide.getLeiTaiVisible(),
  Button_QingLong: () => PlotGuide.getQingLongVisible(),
  Button_PengLai: () => PlotGuide.getPengLaiVisible(),
  Button_ExchageShop: () => GameSwitch.getInstance().checkExchangeShop(),
  Button_TeHuiLiBao: () => PlotGuide.getTeHuiLiBao() && !!Functions.getConfigValue('displayTeHuiLiBao'),
  Button_guanzhi: () => Functions.isRPG() && PlotGuide.getGuanzhiVisible(),
  Button_search: () => PlotGuide.getAchieveVisible() && comingMap() === mapIds.country,
  Button_set_0: () => PlotGuide.getAutoVisible() && mapId() !== mapIds.country && mapId() !== mapIds.undisturbed,
  Button_activity: () => PlotGuide.getActivityVisible() && mapId() !== mapIds.undisturbed,
  Button_Manoeuvre: () => !!services.WarlordDataManage?.getInstance().isShowView,
};

/**
 * Buttons of the far places, in the order of their panel: the manor, errands, the tower, the arena, Qinglong, Penglai.
 */
export const PLACE_BUTTONS = [
  'Button_ZhuangYuan',
  'Button_XingXia',
  'Button_zhengLianTa',
  'Button_LeiTai',
  'Button_QingLong',
  'Button_PengLai',
] as const;

/** Buttons at the left, from the lower corner up. */
const LEFT = ['Button_FastGo', 'Button_Manoeuvre', 'Button_Tips'] as const;
/** Buttons at the right, from the purse down. */
const RIGHT = ['Button_QiTianLe', 'Button_ExchageShop'] as const;
/**
 * Distances of the offers from the right edge: alone, beside the buttons of `RIGHT`, and beside the hero of the seven
 * days.
 */
const ALONE = 20;
const BESIDE = 150;
const BESIDE_HERO = 350;

export function arrangeButtons(menu: UI_Shy_MainUI): void {
  const standing = (names: readonly ControlName[]) =>
    names.map((name) => control(menu, name)).filter(({ visible }) => visible);
  standing(LEFT).forEach((button, index) => {
    button.bottom = index * scaledLength(SIGN_STEP);
  });
  standing(RIGHT).forEach((button, index) => {
    button.top = UPPER_TOP + index * scaledLength(SIGN_STEP);
  });
  menu.Button_QiTianLeHero.top = UPPER_TOP;
  const hasRight = RIGHT.some((name) => menu[name].visible);
  menu.Top_box.right = menu.Button_QiTianLeHero.visible
    ? scaledLength(BESIDE_HERO)
    : hasRight
      ? scaledLength(BESIDE)
      : ALONE;
}

export function chooseButtons(menu: UI_Shy_MainUI, isFirstPayOver: boolean): void {
  if (!PlotGuide.getQiTianLeVisible()) menu.Button_QiTianLe.visible = menu.Button_QiTianLeHero.visible = false;
  for (const [name, isOpen] of Object.entries(UNLOCKED)) control(menu, name as ControlName).visible = isOpen();
  // Maps without a search keep its place, so that the other signs don't move. In the tactics mode it would stay empty
  // for ever.
  const hasSearch = Functions.isRPG() && PlotGuide.getAutoVisible();
  menu.Box_search.visible = hasSearch || menu.Button_search.visible || menu.Button_set_0.visible;
  menu.Button_FirstPayRMB.visible = PlotGuide.getActivityVisible() && !isFirstPayOver && mapId() !== mapIds.undisturbed;
  menu.Button_Tips.visible = PlotGuide.getTipsButtonVisible();
  if (menu.Button_Tips.visible)
    menu.Button_Tips.skin = picture(GameDataManager.$anniu[PlotGuide.TipsButtonIdIndex()]!.img);
  arrangeButtons(menu);
}
