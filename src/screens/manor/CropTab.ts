/** The tab for the crop of a field: the player plants it, sends heroes who tend it, and brings in the harvest. */
import { TipsLayer } from '../../app/popups/TipsLayer';
import { toast } from '../../app/popups/toast';
import { fillList } from '../../engine/index';
import { timer } from '../../engine/time/frames';
import { SECOND } from '../../engine/time/units';
import { holdForPage } from '../../map/holdEvent';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { ItemRow } from '../../state/rows';
import { clockText } from '../farms/clockText';
import { tenths } from '../farms/farmTexts';
import type { FarmRecord } from '../farms/Game_Farms';
import { sendGarrison } from '../farms/garrison';
import { askForMoreTime, buyMoreTime, takesMoreTime } from '../farms/moreTime';
import { FIELD_TEXTS, fieldText } from './fieldTexts';
import type { ManorFormationLayer } from './ManorFormationLayer';
import { getCurFarmTreeByJson } from './manorTables';
import { reportSpending } from './spending';

const TICK = 200;

export const CropTab = {
  TouchTreeButton(): void {
    if (!this.spot) return toast(fieldText(26, '先开垦再种植哦!'));
    this.showTab(true);
    this.updateTreeShow();
  },

  updateTreeShow(): void {
    const { panel, spot, farm } = this;
    if (!spot) return;
    const tree = getCurFarmTreeByJson(spot.type, spot.treeLevel);
    if (tree) this.farmTreeName = tree.name;
    panel.Text_Tree_1.visible = panel.Button_addexp.visible = panel.Text_tips_4.visible = false;
    panel.crop.visible = !!tree;
    panel.Text_name_tree.text = tree?.name ?? '';
    panel.image_fieldBG1.show(tree?.itemIcon, tree?.quality);
    fillList(panel.List_hero_zhuangyuan, farm?.actorsIds ?? [], (cell, id) => cell.showOwn(id));
    panel.isTended = !!farm;
    panel.isPlanted = !!spot.type;
    panel.Button_plant_remove.visible = !farm;
    panel.Button_plant_remove.label = spot.type ? fieldText(20, '移除') : fieldText(21, '种植');
    panel.Button_plant_remove.onClick(this, spot.type ? this.TouchRemoveTree : this.TouchPlantCallBack);
    panel.Button_get_1.visible = !!farm || !!spot.type;
    panel.Button_get_1.disabled = false;
    panel.Button_get_1.label = farm ? fieldText(18, '收取') : fieldText(19, '驻守');
    panel.Button_get_1.onClick(this, farm ? this.forceGainFood : this.TouchGarrisonButton);
    if (farm) this.showWork(farm);
  },

  /** Shows the time that the heroes still need. It appears together with the yield, which the server is asked for. */
  showWork(farm: FarmRecord): void {
    const { panel } = this;
    this.extendTimes = farm.addFarmTimeCount ?? 0;
    panel.Button_addtime_1.disabled = farm.addFarmTimeCount === undefined || !takesMoreTime(this.extendTimes);
    this.tick();
    timer.loop(TICK, this, this.tick);
    this.showYield();
  },

  showYield(): void {
    const { panel, myMapID, myEventID } = this;
    services.HttpManager.farmlandyield(myMapID, myEventID, (reply) => {
      if (reply.state !== 0 || this.myMapID !== myMapID || this.myEventID !== myEventID || !this.farm) return;
      panel.Text_tips_4.text = fieldText(17, '预计产出:') + tenths(reply.data[0]?.farmlandYieldValue ?? 0);
      panel.Text_tips_4.visible = true;
    });
  },

  /** Shows the time that is left. The screen closes once the crop has been harvested. */
  tick(): void {
    const { farm } = this;
    if (farm) this.displayTime(Math.floor(farm.currentRemainTime! / SECOND));
    else this.hideScreen();
  },
  displayTime(seconds: number): void {
    this.panel.Text_time_zhuangyuan.text = clockText(seconds);
  },

  // -------------------------------------------------------------- crops

  TouchPlantCallBack(): void {
    if (!ObjectManager.$gameParty.saplingItems().length) return toast(fieldText(28, '无可种植物品'));
    services.EquipMenuController.getInstance().showZhuanYuanItems((item) => void this.plant(item));
  },
  async plant({ id }: ItemRow): Promise<void> {
    const book = reportSpending('种树');
    const reply = await services.HttpManager.manorPlant(this.myMapID, this.myEventID, id);
    if (reply.state !== 0) return toast(reply.data);
    const { farmlandData, itemData } = reply.data;
    book(reply.data);
    if (farmlandData) GameDataManager.$gameFarms.upDateManor(farmlandData);
    const used = itemData?.[0];
    if (used) ObjectManager.$gameParty.gainUserItem(GameDataManager.$dataItems[used.itemID], -1);
    this.updateTreeShow();
    services.EquipMenuController.getInstance().closeMenuLayer();
  },

  TouchRemoveTree(): void {
    TipsLayer.getInstance().showConfirmDialog(
      fieldText(29, '是否移除当前作物？'),
      () => void this.removeTreeCallBack(),
    );
  },
  async removeTreeCallBack(): Promise<void> {
    const reply = await services.HttpManager.destorytrees(this.myMapID, this.myEventID);
    if (reply.state !== 0) return toast(reply.data);
    const { farmlandData, itemData = [] } = reply.data;
    if (farmlandData) GameDataManager.$gameFarms.upDateManor(farmlandData);
    for (const { itemID } of itemData) {
      const item = GameDataManager.$dataItems[itemID];
      ObjectManager.$gameParty.gainUserItem(item, 1);
      toast(`${fieldText(30, '获得')}${item?.name ?? ''}*1`);
    }
    this.updateTreeShow();
  },

  // -------------------------------------------------------------- heroes

  /** Lets the player choose who tends the field. The map's event waits meanwhile. */
  TouchGarrisonButton(): void {
    const send = (formation: number[][], type: number) => void this.TouchGarrisonCall(formation, type);
    services.FormationController.getInstance().showTempFormation(this.spot?.type ?? 0, send, false);
    holdForPage();
  },
  async TouchGarrisonCall(formation: number[][], formationType: number): Promise<void> {
    const garrison = await sendGarrison(this.myMapID, this.myEventID, formation, formationType);
    if (!garrison) return;
    services.TADataManager.trackDeal('field_plant', {
      farmName: this.myMapID,
      plantName: this.farmTreeName,
      heroList: garrison.actorsid,
    });
    this.updateTreeShow();
  },

  extendTime(): void {
    askForMoreTime([FIELD_TEXTS, 25, 22, 23, 24], this.extendTimes, () => this.addfarmtime());
  },
  addfarmtime(): void {
    buyMoreTime(this.myMapID, this.myEventID, () => {
      this.extendTimes += 1;
      this.panel.Button_addtime_1.disabled = !takesMoreTime(this.extendTimes);
      this.showYield();
    });
  },

  /** Brings in the harvest, after which the screen closes. */
  forceGainFood(): Promise<boolean> {
    return GameDataManager.$gameFarms.forceGainFood(this.farm);
  },
} satisfies ThisType<ManorFormationLayer>;
