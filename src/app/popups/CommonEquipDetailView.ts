/** One weapon or armour, as the table has it or as the player owns it: values, effects and who may wear it. */
import { definePackage } from '../../engine/component/packages';
import {
  button,
  Component,
  caption,
  closeButton,
  column,
  frame,
  Image,
  label,
  list,
  note,
  rich,
  row,
  title,
} from '../../engine/index';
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
import { ItemIcon } from './layouts/shared';

const PACKAGE = 'view/commonview/commonequipdetailview/commonequipdetailview';
const text = (key: string, ...values: unknown[]) => LanguageManager.getlocal(`CommonEquipDetailView${key}`, values);

/** The two values that are shown, each with its arrow. */
class AttributeRow extends Component {
  readonly words = note();
  readonly value = label({ color: 'jade' });
  readonly up = new Image('res/UI/loadimg/common/uparrows.png');

  constructor(place: number) {
    super({ width: 260, height: 40 });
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

class EffectCell extends Component {
  readonly words = rich('', { size: 26, width: 680 });

  constructor() {
    super({ width: 700, height: 48 });
    this.words.name = 'title';
    this.compose(this.words.at({ left: 0, centerY: 0 }));
  }
}

class CommonEquipDetailUI extends Component {
  readonly closeBtn = closeButton();
  readonly item = new ItemIcon();
  readonly level = label({ size: 24, color: 'paper', outline: 3 });
  readonly heading = title({ size: 44, color: 'ink' });
  readonly attributes = [new AttributeRow(1), new AttributeRow(2)] as const;
  readonly quality = note();
  readonly haveNum = caption();
  readonly equipType = caption();
  readonly explainBtn = button('说明', { width: 132, height: 60 });
  readonly characteristic = label({ color: 'seal' });
  readonly list = list(EffectCell, { rows: 5, width: 710, height: 250, gap: 4 });
  readonly job = label({ color: 'seal' });
  readonly jobBtn = note('', { width: 600 });

  constructor() {
    super({ width: 820, height: 800 });
    this.heading.name = 'name';
    this.item.addChild(this.level.at({ right: 10, top: 8 }));
    const words = column(
      { align: 'start', gap: 6, width: 400 },
      row(this.heading, this.equipType),
      row({ gap: 30 }, this.quality, this.haveNum),
      row({ gap: 0 }, ...this.attributes),
    );
    this.compose(
      frame(
        '装备详情',
        { width: 820, height: 800, gap: 14 },
        row({ gap: 24, width: 700 }, this.item, words, this.explainBtn),
        row({ width: 700 }, this.characteristic),
        this.list,
        row({ width: 700, gap: 24 }, this.job, this.jobBtn),
        this.closeBtn,
      ),
    );
  }
}

definePackage('commonequipdetailview', { CommonEquipDetailView: CommonEquipDetailUI });

interface Parameters {
  id: number;
  type: string;
  selfId?: string | number;
}

type OwnedEquip = EquipRow & { lv: number; itemtype: string };

export class CommonEquipDetailView extends BaseView<Parameters> {
  equipData: EquipRow | undefined;
  haveEquipData: OwnedEquip | null = null;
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
    popup.item.show(equip.quality, loadItem(equip.imageid));
    popup.level.text = owned && owned.lv > 1 ? `+${owned.lv}` : '';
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
    popup.characteristic.text = text('Characteristic');
    popup.explainBtn.onClick(this, () => {
      ViewController.getInstance().openView(ViewConst.Popup.COMMONINFOVIEW, { itemId: id, itemType: type });
    });
    popup.list.renderHandler = (cell, index) => {
      cell.title = this.traits[index]!;
    };
    popup.list.array = this.traits;
    popup.job.text = text('Job');
    const classes = ClassesCfg.getInstance();
    const names = owned
      ? classes.getUseEquipClassesNames(owned)
      : classes.getClassData(type, weapon ? equip.wtypeId : equip.atypeId);
    popup.jobBtn.text = names.join('  ');
  }

  override dispose(): void {
    this.haveEquipData = null;
    this.traits = [];
    super.dispose();
  }
}

registerView(ViewConst.Popup.COMMONEQUIPDETAILVIEW, CommonEquipDetailView);
