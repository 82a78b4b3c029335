/** One weapon or armour, as the table has it or as the player owns it: values, effects and who may wear it. */
import { ViewConst } from '../../app/bus/ViewConst';
import { AttributePair, UP_ARROW } from '../../app/popups/layouts/AttributePair';
import { ArmorsCfg, WeaponsCfg } from '../../app/readers/EquipCfg';
import { BaseView } from '../../app/screens/BaseView';
import { registerView } from '../../app/screens/RegClassController';
import { ViewController } from '../../app/screens/ViewController';
import { LanguageManager } from '../../app/util/LanguageManager';
import { UtilsFunction } from '../../app/util/UtilsFunction';
import { definePackage } from '../../engine/component/packages';
import { area, button, Component, closeButton, ground, row } from '../../engine/index';
import { services } from '../../services';
import { ClassesCfg } from '../../state/readers/ClassesCfg';
import type { EquipRow } from '../../state/rows';
import { wearerLines } from '../../things/wearerLines';
import type { EquipsItemData } from '../bag/queries/types';
import { Passage } from './Passage';
import { ThingStage } from './ThingStage';
import { thingSheet } from './thingSheet';

const PACKAGE = 'view/commonview/commonequipdetailview/commonequipdetailview';
const text = (key: string, ...values: unknown[]) => LanguageManager.getlocal(`CommonEquipDetailView${key}`, values);

class CommonEquipDetailUI extends Component {
  readonly closeBtn = closeButton();
  readonly item = new ThingStage();
  readonly attributes = new AttributePair().scale(1.25);
  readonly explainBtn = button('说明', { width: 130, height: 84 });
  readonly traits = new Passage('characteristic', 'list');
  readonly jobs = new Passage('job', 'jobBtn', 130);

  constructor() {
    super({ width: 848, height: 900 });
    const { Text_name, Text_type, Text_canSell, Text_haveNumber, borereffect } = this.item;
    Text_name.name = 'name';
    Text_type.name = 'equipType';
    Text_canSell.name = 'quality';
    Text_haveNumber.name = 'haveNum';
    const values = area({ width: 618, height: 84 }, ground('row'), this.attributes.at({ left: 24, centerY: 0 }));
    const texts = [row({ gap: 12 }, values, this.explainBtn), this.traits, this.jobs];
    this.compose(borereffect.at({ centerX: 0, centerY: -200 }), thingSheet(this.item, texts, [this.closeBtn]));
  }
}

definePackage('commonequipdetailview', { CommonEquipDetailView: CommonEquipDetailUI }, [UP_ARROW]);

interface Parameters {
  id: number;
  type: string;
  selfId?: string | number;
}

export class CommonEquipDetailView extends BaseView<Parameters> {
  equipData: EquipRow | undefined;
  haveEquipData: EquipsItemData | null = null;
  traits: string[] = [];

  override getResourceList(): string[] {
    return [...super.getResourceList(), PACKAGE];
  }

  override initView(): void {
    const { id, type, selfId } = this.viewData;
    const bag = services.BagDataManage?.getInstance();
    const weapon = type === 'weapon';
    this.equipData = weapon
      ? WeaponsCfg.getInstance().getWeaponsItemCfgById(id)
      : ArmorsCfg.getInstance().getArmorsItemCfgById(id);
    this.traits = weapon
      ? WeaponsCfg.getInstance().getWeaponTraitsById(id)
      : ArmorsCfg.getInstance().getArmorsTraitsById(id);
    this.haveEquipData = (selfId && bag?.getEquipDataBySelfId(selfId)) || null;
    const owned = this.haveEquipData;
    if (owned) this.traits = bag.getEquipEffectByEquipData(owned);

    const popup = this.showInMiddle(this.createComponent<CommonEquipDetailUI>(PACKAGE, 'CommonEquipDetailView'));
    popup.closeBtn.onClick(this, this.closeView);
    const equip = this.equipData;
    if (!equip) return;
    const kind = weapon ? 'weapon' : 'armor';
    popup.item.show({ itemID: id, type: kind }, equip.quality, equip.name, owned && owned.lv > 1 ? `+${owned.lv}` : '');
    popup.attributes.show(owned ?? equip);
    popup.item.Text_canSell.text = bag?.getBasiclevelAndQualityCfg(equip.basiclevel, equip.quality) ?? '';
    popup.item.Text_haveNumber.text = text('HaveNum', bag?.getEquipNumberById(id, equip.etypeId) ?? 0);
    popup.item.Text_type.text = UtilsFunction.getEquipType({ ...equip, itemtype: type });
    popup.traits.write(text('Characteristic'), this.traits.join('<br>') || '无', true);
    popup.explainBtn.onClick(this, () => {
      ViewController.getInstance().openView(ViewConst.Popup.COMMONINFOVIEW, { itemId: id, itemType: type });
    });
    const classes = ClassesCfg.getInstance();
    const names = owned
      ? classes.getUseEquipClassesNames(owned)
      : classes.getClassData(type, weapon ? equip.wtypeId : equip.atypeId);
    popup.jobs.write(text('Job'), wearerLines(names));
  }

  override dispose(): void {
    this.haveEquipData = null;
    this.traits = [];
    super.dispose();
  }
}

declare module '../../services' {
  interface Views {
    CommonEquipDetailView: CommonEquipDetailView;
  }
}
registerView(ViewConst.Popup.COMMONEQUIPDETAILVIEW, CommonEquipDetailView);
