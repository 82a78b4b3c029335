/** Lists the planted fields with the line-ups stored for them; or asks how many seedlings are given back. */
import { toast } from '../../app/popups/toast';
import { BaseLayer } from '../../app/screens/BaseLayer';
import { showScreen } from '../../app/screens/openScreens';
import type { ManorSpot } from '../../net/routes/farms';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { seedlingValue } from '../../state/sharedRules';
import type { PlantingRow } from '../farms/layouts/PlantingPanel';
import { UI_FastPlantUI } from '../farms/layouts/UI_FastPlantUI';
import { fieldLevel, getCurFarmTreeByJson } from './manorTables';

/** A planted field, with its number in the table of fields. */
export type PlantedField = ManorSpot & { id: number };

const words = (index: number, usual: string) => Functions.getMultilingualString(71, index, usual);

export class FastPlantLayer extends BaseLayer {
  private readonly _fastPlantLayer = this.addChild(new UI_FastPlantUI());
  private _farms: PlantedField[] = [];
  /** Heroes in the stored line-ups of all fields. */
  private _curFormationActors: number[] = [];
  private _itemId = 0;
  /** Number of these seedlings that the player had when the panel opened. */
  private _num = 0;

  constructor(
    private readonly _closeCallBack: () => void,
    okCallBack: () => void = () => {},
    private readonly _setFormation: (mapID: number, eventID: number, type: number, index: number) => void = () => {},
  ) {
    super();
    const { Panel_ZhuangYuan_Field: fields, Panel_recycle: recycling } = this._fastPlantLayer;
    fields.Button_get_1.onClick(null, okCallBack);
    fields.Button_close1.onClick(null, _closeCallBack);
    fields.List_Plant.renderHandler = (row, index) => this.renderField(row, index);
    recycling.Button_close.onClick(null, _closeCallBack);
    recycling.Button_get.onClick(this, this.recycle);
    recycling.Button_max.onClick(this, () => {
      recycling.TextInput_number.text = String(this._num);
    });
    showScreen(this, _closeCallBack);
  }

  // -------------------------------------------------------------- line-ups

  setData(farms: PlantedField[]): void {
    this._farms = farms;
    this.draw();
  }
  refreshFormation(data: PlantedField, index: number): void {
    this._farms[index] = data;
    this.draw();
  }
  private draw(): void {
    this.resetFormationActors();
    this._fastPlantLayer.Panel_ZhuangYuan_Field.show(this._farms);
  }

  private renderField(row: PlantingRow, index: number): void {
    const farm = this._farms[index]!;
    const { mapID, eventID, type, treeLevel, saveFormationType = 0 } = farm;
    const tree = getCurFarmTreeByJson(type, treeLevel);
    const formation = GameDataManager.$gameFormations[saveFormationType]?.formationName;
    row.showLand(tree?.itemIcon, fieldLevel(farm.level)?.quality);
    row.Text_fielldinfo.text = `${words(16, '农田')}${farm.id}：${tree?.name ?? ''}`;
    row.Text_currentzhen.text = formation ? words(15, '当前阵型: ') + formation : '';
    row.isGuarded = !!GameDataManager.$gameFarms.getFarmById(mapID, eventID);
    row.Button_Save.onClick(null, () => this._setFormation(mapID, eventID, type, index));
    row.showGuards(this.getSelectFormation(index));
  }

  getSelectFormation(index: number): number[] {
    const farm = this._farms[index];
    return this.getFormationActors(farm?.saveActorFormation, farm?.saveFormationType);
  }
  getFormationActors(formation?: number[][], formationType?: number): number[] {
    return formation && formationType ? formation.flat().filter(Boolean) : [];
  }
  resetFormationActors(): void {
    this._curFormationActors = [...new Set(this._farms.flatMap((_, index) => this.getSelectFormation(index)))];
  }
  /** Heroes in the stored line-ups of all fields. With `withOutCur`, those of the field at `index` are left out. */
  getAllFormationActors(index = -1, withOutCur = false): number[] {
    const excluded = withOutCur ? this.getSelectFormation(index) : [];
    return this._curFormationActors.filter((id) => !excluded.includes(id));
  }

  // -------------------------------------------------------------- seedlings

  Youmiao(type: string, itemID: number): void {
    const item = GameDataManager.$dataItems[itemID];
    if (type !== 'item' || !item) return;
    this._itemId = itemID;
    this._num = ObjectManager.$gameParty.numItems(item);
    const panel = this._fastPlantLayer.Panel_recycle;
    this._fastPlantLayer.showOnly(panel);
    panel.image_item_bg.show({ itemID, type });
    panel.Text_itemname.text = item.name;
    panel.Text_plantowned.text = words(18, '当前拥有数量：') + this._num;
    panel.value.text = `每株可换铜钱：${seedlingValue(item.price)}`;
    panel.TextInput_number.text = '1';
  }

  private recycle(): void {
    const [id, count] = [this._itemId, Number(this._fastPlantLayer.Panel_recycle.TextInput_number.text)];
    if (!Number.isInteger(count) || count < 1) return toast('请输入回收数量');
    if (count > this._num) return toast(words(17, '输入的数量不能超过当前拥有数量'));
    services.HttpManager.revoveryoumiao(id, count, (reply) => {
      if (reply.state !== 0) return toast(reply.data);
      ObjectManager.$gameParty.loseUserItem(GameDataManager.$dataItems[id], count);
      ObjectManager.$gameMap.finishTask(reply, '幼苗回收');
      services.EquipMenuController.getInstance().closeMenuLayer();
      this._closeCallBack();
    });
  }
}

declare module '../../services' {
  interface Services {
    FastPlantLayer: typeof FastPlantLayer;
  }
}
services.FastPlantLayer = FastPlantLayer;
