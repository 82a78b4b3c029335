/** One weapon or armour, as the table has it or as the player owns it: values, effects and who may wear it. */
import { definePackage } from '../../engine/component/packages';
import { Component, closeButton, column, frame, Image, label, note, row, smallButton, title } from '../../engine/index';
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
import { Common } from '../util/Common';
import { LanguageManager } from '../util/LanguageManager';
import { UtilsFunction } from '../util/UtilsFunction';
import { besidePicture, DETAILS, ItemIcon, Section } from './layouts/shared';

const PACKAGE = 'view/commonview/commonequipdetailview/commonequipdetailview';
/** Values stand beside it, so its width must be known. */
const ARROW = 'res/UI/loadimg/common/uparrows.png';
const text = (key: string, ...values: unknown[]) => LanguageManager.getlocal(`CommonEquipDetailView${key}`, values);

/** The two values that are shown, each with its arrow. */
class AttributeRow extends Component {
  readonly words = note();
  readonly value = label({ color: 'jade' });
  readonly up = new Image(ARROW);

  constructor(place: number) {
    super({ width: 240, height: 40 });
    this.words.name = `attributeName${place}`;
    this.value.name = `attributeAdd${place}`;
    this.up.name = `attributeUp${place}`;
    this.compose(this.words.at({ left: 0, centerY: 0 }), this.up.at({ centerY: 0 }), this.value.at({ centerY: 0 }));
  }

  show(name: string, value: number): void {
    this.words.text = name;
    this.value.text = String(value);
    this.up.x = this.words.x + this.words.width + 15;
    this.value.x = this.up.x + this.up.width + 5;
  }
}

class CommonEquipDetailUI extends Component {
  readonly closeBtn = closeButton();
  readonly item = new ItemIcon();
  readonly heading = title();
  readonly attributes = [new AttributeRow(1), new AttributeRow(2)] as const;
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
      row({ gap: 0 }, ...this.attributes),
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
    const values = Common.getAttributeData(owned ?? equip);
    popup.attributes.forEach((line, index) => {
      const value = values[index];
      line.visible = !!value;
      if (value) line.show(value.name, value.value);
    });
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
