/** A type of goods: a weapon, coat, accessory or consumable. */
import type { EquipRow, ItemRow } from '../../state/rows';
import { SRPGApp } from '../SRPGApp';
import { readList } from './lists';

const CONSUMED = 999;
/** Names of the lists of effects, by grade, starting at 1. */
const BY_GRADE = ['seid', 'mid_seid', 'super_seid', 'super1_seid', 'super2_seid'] as const;

export type GoodsRow = ItemRow | EquipRow;

export class GoodAttr {
  static readonly GOOD_TYPE_WEAPON = 0x01;
  static readonly GOOD_TYPE_COAT = 0x02;
  static readonly GOOD_TYPE_ASSIST = 0x04;
  static readonly GOOD_TYPE_ALL = 0x07;
  static readonly GOOD_TYPE_CONSUME = 0x10;

  /** Slots whose level an effect can raise. */
  static readonly SEID_WEAPON = 1;
  static readonly SEID_COAT = 2;
  static readonly SEID_WEAPON_ADN_COAT = 3;

  /** Id of the row, plus ten thousand times the number of its table. */
  good_id = 0;
  itemtype = 0;
  image_id: number | string = 0;
  /** Index of the item type. 999 stands for consumables. */
  itid = -1;
  /** The use of the goods, as in `GoodUse`. */
  ueid = -1;
  m_iGoodType = 0;
  is_consume = 0;
  power = 0;
  special_power = 0;
  hp = 0;
  mp = 0;
  ints = 0;
  def = 0;
  burst = 0;
  fortune = 0;
  price = 0;
  /** Power added by each level above the first. */
  upgrade_value = 0;
  /** The skill that the goods teach or that consumes them. Numbers start at 1. */
  skill_id = 0;
  /** Effects by grade. */
  seid: number[] = [];
  seid_num = 0;
  mid_seid: number[] = [];
  mid_seid_num = 0;
  super_seid: number[] = [];
  super_seid_num = 0;
  super1_seid: number[] = [];
  super1_seid_num = 0;
  super2_seid: number[] = [];
  super2_seid_num = 0;
  /** Index of the area in which the goods can be thrown at enemies. */
  up_ex = 0;
  up_level = 0;
  up_level2: number[] = [];
  up_level2_num = 0;
  /** Minimum level of units of the computer that carry these goods. */
  fitlv = 100;
  good_name = '';
  good_info = '';

  /** Converts one of the party's items for use in battle. */
  static ConvertMapGoodsDataToZQObject(row: ItemRow): GoodAttr {
    const good = new GoodAttr();
    good.take(row);
    good.good_id = row.id;
    good.power = row.power;
    return good;
  }

  /** Copies the values that the rows of all goods have. */
  take(row: GoodsRow): void {
    for (const name of BY_GRADE) {
      this[name] = readList(row[name]);
      this[`${name}_num`] = this[name].length;
    }
    this.up_level2 = readList(row.up_2level);
    this.up_level2_num = this.up_level2.length;
    this.image_id = row.imageid;
    this.itid = row.itid;
    this.upgrade_value = row.up_val || 0;
    this.up_level = row.up_level || 0;
    this.price = row.price || 0;
    this.good_name = row.name;
    this.good_info = row.info ?? '';
    if (!('ueid' in row)) return;
    this.ueid = row.ueid;
    this.special_power = row.special_power || 0;
    this.skill_id = row.skill_id || 0;
    this.up_ex = row.up_ex || 0;
  }

  InitGoodsType(): void {
    const { itemType, itemType_num } = SRPGApp.trData;
    this.is_consume = this.itid === CONSUMED ? 1 : 0;
    if (this.is_consume) this.m_iGoodType = GoodAttr.GOOD_TYPE_CONSUME;
    else if (this.itid >= 0 && this.itid < itemType_num) {
      const slots: Record<number, number> = { 1: GoodAttr.GOOD_TYPE_WEAPON, 2: GoodAttr.GOOD_TYPE_COAT };
      this.m_iGoodType = slots[itemType[this.itid]!.itpos] ?? GoodAttr.GOOD_TYPE_ASSIST;
    }
  }

  /** Grade of the goods from 1 to 5, which depends on their level. Grades 4 and 5 require effects for these grades. */
  GetGoodsGrade(level: number): number {
    const [first = 0, second, third, fourth] = this.up_level2;
    const step = this.up_level;
    const steps = first ? [first, second, third, fourth] : step ? [step, step * 2, step * 3, step * 4] : [];
    const isBetween = (index: number) =>
      level > steps[index]! && !(level > (steps[index + 1] ?? Number.POSITIVE_INFINITY));
    let grade = isBetween(0) ? 2 : 1;
    if (level > steps[1]!) grade = 3;
    if (steps[3] === undefined) return grade;
    if (isBetween(2) && this.super1_seid.length) grade = 4;
    if (level > steps[3] && this.super2_seid.length) grade = 5;
    return grade;
  }
  effectsOf(grade: number): readonly number[] {
    const name = BY_GRADE[grade - 1];
    return name ? this[name] : [];
  }

  isGeneral(): boolean {
    return this.seid[0] !== undefined && this.seid[0] < 1;
  }
  isSpecial(): boolean {
    return !this.isGeneral();
  }
  isAssist(): boolean {
    return this.m_iGoodType === GoodAttr.GOOD_TYPE_ASSIST;
  }
  isEquip(): boolean {
    return this.m_iGoodType === GoodAttr.GOOD_TYPE_WEAPON || this.m_iGoodType === GoodAttr.GOOD_TYPE_COAT;
  }
}
