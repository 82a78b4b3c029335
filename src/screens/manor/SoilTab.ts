/**
 * The tab for the soil of a field: the condition that opens it, how rich the soil is, and the fertiliser that makes it
 * richer.
 */
import { toast } from '../../app/popups/toast';
import { loadSystem } from '../../app/resources/addresses';
import { colorOf } from '../../engine/index';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { itemIds } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { FieldRow, ItemRow } from '../../state/rows';
import type { ManorSpotRecord } from '../farms/Game_Farms';
import { fieldText } from './fieldTexts';
import { ManorController } from './ManorController';
import type { ManorFormationLayer } from './ManorFormationLayer';
import { fieldLevelAt, getCurFarmInfoByJson, getFarmIndexByLevel } from './manorTables';
import { reportSpending } from './spending';

const EXPERIENCE_OF_ONE = 10;
const FULL = 100;

const manorLevel = () => ManorController.getInstance().getManorLevel();
const percent = (share = 0) => `${(share * 100).toFixed(2)}%`;
const neededFor = (index: number) => fieldLevelAt(index)?.needexp ?? 0;

interface Condition {
  needed: number;
  owned: number;
  text: string;
  icon?: string;
}

/** Condition that opens a field: the first one that its row sets. */
function conditionOf(row: FieldRow): Condition | undefined {
  const { costgold, costyuanbao, needzhuangyuanlevel, needroduvedlvl } = row;
  const { gold, yuanbao } = GameDataManager.$playerInfo;
  const conditions: Condition[] = [
    { needed: costgold, owned: gold, text: String(costgold), icon: 'icon_coin' },
    { needed: costyuanbao, owned: yuanbao, text: String(costyuanbao), icon: 'icon_gold' },
    {
      needed: needzhuangyuanlevel,
      owned: manorLevel(),
      text: fieldText(10, '庄园') + needzhuangyuanlevel + fieldText(11, '级'),
    },
    {
      needed: needroduvedlvl,
      owned: ObjectManager.$gameActors.getLeaderLevel(),
      text: fieldText(12, '明月') + needroduvedlvl + fieldText(13, '级'),
    },
  ];
  return conditions.find(({ needed }) => needed);
}

export const SoilTab = {
  TouchFieldButton(): void {
    this.showTab(false);
    this.updateFieldShow();
  },

  updateFieldShow(): void {
    const { panel, spot } = this;
    this.showTab(false);
    panel.Button_plant_remove.visible = false;
    const row = getCurFarmInfoByJson(this.myMapID, this.myEventID);
    if (!row) return;
    panel.Text_Tree_1.visible = !!spot;
    panel.Text_1.text = fieldText(7, '土地状态：') + this.fieldStatus(row);
    this.showSoil(row, spot);
    panel.condition.visible = panel.Button_get_1.visible = !spot;
    panel.Button_addexp.visible = !!spot && spot.level < row.levellimited;
    if (spot) return;
    this.showCondition(row);
    panel.Button_get_1.label = fieldText(16, '开 垦');
    panel.Button_get_1.onClick(this, this.TouchReceiveButton);
  },

  fieldStatus({ needzhuangyuanlevel }: FieldRow): string {
    const { spot, farm } = this;
    if (!spot) {
      const isLocked = manorLevel() < needzhuangyuanlevel;
      return isLocked ? fieldText(5, '庄园') + needzhuangyuanlevel + fieldText(6, '级开放') : fieldText(1, '可开垦');
    }
    if (farm) return fieldText(2, '驻守中');
    return spot.type ? fieldText(3, '可驻守') : fieldText(4, '可种植');
  },

  showSoil({ levellimited }: FieldRow, spot: ManorSpotRecord | undefined): void {
    const { panel } = this;
    const { level, exp } = spot ?? { level: 1, exp: 0 };
    const index = getFarmIndexByLevel(level);
    const soil = fieldLevelAt(index);
    const [base, next] = [neededFor(index), neededFor(index + 1)];
    const isGrowing = level < levellimited;
    const lastIndex = getFarmIndexByLevel(levellimited);
    this.canUserFertilizerNum =
      isGrowing && lastIndex > 0 ? Math.max(0, Math.ceil((neededFor(lastIndex) - exp) / EXPERIENCE_OF_ONE)) : 0;
    panel.Text_leval.text = `LV${level}`;
    panel.Text_number.text = isGrowing ? `${exp}/${next}` : 'MAX';
    panel.ProgressBar.value = isGrowing ? Math.min(FULL, Math.floor(((exp - base) * FULL) / (next - base)) || 0) : FULL;
    panel.Text_3.text = fieldText(8, '种植加成：+') + percent(soil?.outputincreased);
    panel.Text_4.text = fieldText(9, '珍宝加成：+') + percent(soil?.itemdroprateincreased);
    panel.Text_5.text = fieldText(15, '拥有肥料:') + ObjectManager.$gameParty.GetItemNumberById(itemIds.fertiliser);
    panel.image_fieldBG.show(spot && soil?.itemIcon, spot && soil?.quality);
  },

  showCondition(row: FieldRow): void {
    const { panel } = this;
    const condition = conditionOf(row);
    const isMet = !condition || condition.needed <= condition.owned;
    panel.Text_condition_1.text = condition?.text ?? fieldText(14, '庄园1级');
    panel.Text_condition_1.color = colorOf(isMet ? 'jade' : 'seal');
    panel.image_yuanbao_1.visible = !!condition?.icon;
    if (condition?.icon) panel.image_yuanbao_1.skin = loadSystem(condition.icon);
    panel.Button_get_1.disabled = !isMet || manorLevel() < row.needzhuangyuanlevel;
  },

  async TouchReceiveButton(): Promise<void> {
    const { costgold: gold = 0, costyuanbao: yuanbao = 0 } = getCurFarmInfoByJson(this.myMapID, this.myEventID) ?? {};
    const book = reportSpending('开垦庄园', { gold, yuanbao });
    const reply = await services.HttpManager.reclaimManor(this.myMapID, this.myEventID);
    if (reply.state !== 0) return toast(reply.data);
    book(reply.data);
    GameDataManager.$gameFarms.addManor([reply.data.farmlandData]);
    this.updateFieldShow();
  },

  // -------------------------------------------------------------- fertiliser

  TouchFertilizerButton(): void {
    const item = ObjectManager.$gameParty.items().find(({ id }) => id === itemIds.fertiliser);
    if (!item) return toast(fieldText(27, '肥料不足'));
    services.EatFruitController.getInstance().useSome(
      item,
      this.canUserFertilizerNum,
      (count) => void this.TouchDoSell(item, count),
    );
  },
  async TouchDoSell(item: ItemRow, count: number): Promise<void> {
    const { myMapID, myEventID, spot, farm } = this;
    const before = spot?.level ?? 0;
    const reply = await services.HttpManager.farmFertilizer(myMapID, myEventID, count);
    if (reply.state !== 0) return toast(reply.data);
    const { farmlandData } = reply.data;
    if (farmlandData) GameDataManager.$gameFarms.upDateManor(farmlandData);
    if (farmlandData?.level > before) {
      services.TADataManager.trackDeal('field_level_up', {
        farmName: myMapID,
        plantName: this.farmTreeName,
        heroList: farm?.actorsIds ?? [],
        FertilizerNum: count,
        farmLevelNew: farmlandData.level,
      });
    }
    ObjectManager.$gameParty.loseUserItem(item, count);
    this.updateFieldShow();
    services.EatFruitController.getInstance().removeUseWithCount();
  },
} satisfies ThisType<ManorFormationLayer>;
