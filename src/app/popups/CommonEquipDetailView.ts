/** One weapon or armour, as the table has it or as the player owns it: values, effects and who may wear it. */
import { definePackage } from '../../engine/component/packages';
import { Component, closeButton, column, frame, label, note, row, smallButton, title } from '../../engine/index';
import type { EquipsItemData } from '../../screens/bag/queries/types';
import { service } from '../../services';
import { ClassesCfg } from '../../state/readers/ClassesCfg';
import type { EquipRow } from '../../state/rows';
import { ViewConst } from '../bus/ViewConst';
import { ArmorsCfg, WeaponsCfg } from '../readers/EquipCfg';
import { loadItem } from '../resources/addresses';
import { BaseView } from '../screens/BaseView';
import { registerView } from '../screens/RegClassController';
import { ViewController } from '../screens/ViewController';
import { LanguageManager } from '../util/LanguageManager';
import { UtilsFunction } from '../util/UtilsFunction';
import { ARROW, AttributePair } from './layouts/AttributePair';
import { besidePicture, DETAILS, ItemIcon, Section } from './layouts/shared';

const PACKAGE = 'view/commonview/commonequipdetailview/commonequipdetailview';
const text = (key: string, ...values: unknown[]) => LanguageManager.getlocal(`CommonEquipDetailView${key}`, values);

class CommonEquipDetailUI extends Component {
  readonly closeBtn = closeButton();
  readonly item = new ItemIcon();
  readonly heading = title();
  readonly attributes = new AttributePair();
  readonly quality = label();
  readonly haveNum = note();
  readonly equipType = label();
  readonly explainBtn = smallButton('说明');
  readonly traits = new Section('characteristic', 'list');
  readonly jobs = new Section('job', 'jobBtn');

  constructor() {
    super({ width: 840, height: 560 });
    this.heading.name = 'name';
    const texts = [
      row({ gap: 24 }, this.equipType, this.quality, this.haveNum),
      this.attributes,
      this.traits,
      this.jobs,
    ];
    const picture = column({ gap: 18 }, this.item, this.explainBtn);
    this.compose(frame(this.heading, DETAILS, besidePicture(picture, ...texts), this.closeBtn));
  }
}

definePackage('commonequipdetailview', { CommonEquipDetailView: CommonEquipDetailUI }, [ARROW]);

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
    const bag = service('BagDataManage')?.getInstance();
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
    popup.item.show(equip.quality, loadItem(equip.imageid), owned && owned.lv > 1 ? `+${owned.lv}` : '');
    popup.heading.text = equip.name;
    popup.attributes.show(owned ?? equip);
    popup.quality.text = bag?.getBasiclevelAndQualityCfg(equip.basiclevel, equip.quality) ?? '';
    popup.haveNum.text = text('HaveNum', bag?.getEquipNumberById(id, equip.etypeId) ?? 0);
    popup.equipType.text = UtilsFunction.getEquipType({ ...equip, itemtype: type });
    popup.traits.write(text('Characteristic'), this.traits.join('<br>'));
    popup.explainBtn.onClick(this, () => {
      ViewController.getInstance().openView(ViewConst.Popup.COMMONINFOVIEW, { itemId: id, itemType: type });
    });
    const classes = ClassesCfg.getInstance();
    const names = owned
      ? classes.getUseEquipClassesNames(owned)
      : classes.getClassData(type, weapon ? equip.wtypeId : equip.atypeId);
    popup.jobs.write(text('Job'), names.join('  '));
  }

  override dispose(): void {
    this.haveEquipData = null;
    this.traits = [];
    super.dispose();
  }
}

registerView(ViewConst.Popup.COMMONEQUIPDETAILVIEW, CommonEquipDetailView);
