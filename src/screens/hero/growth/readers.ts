/** Tables of fruit and of better qualities. */
import { ItemsCfg } from '../../../app/readers/ItemsCfg';
import { GameDataManager } from '../../../state/GameDataManager';
import { itemIds } from '../../../state/ids';
import { ObjectManager } from '../../../state/ObjectManager';
import { TableReader } from '../../../state/readers/TableReader';
import type { PinjieRow, QualityControlRow, SeniorFruitRow } from '../../../state/rows';
import type { Need } from '../../../things/NeedCell';
import { ownedOf } from '../../../things/thing';

export class PinjieCfg extends TableReader<PinjieRow> {
  constructor() {
    super(() => GameDataManager.$pinjie);
  }
  /** The quality's grade with the most fruit. That much fruit is the price of the next quality. */
  getItemCfgByQuality(quality: number): PinjieRow | undefined {
    const grades = this.all().filter((row) => row.quality === quality);
    const most = Math.max(...grades.map(({ fruit }) => fruit));
    return grades.find(({ fruit }) => fruit === most);
  }
}

export class QualitycontrolCfg extends TableReader<QualityControlRow> {
  constructor() {
    super(() => GameDataManager.$qualitycontrol);
  }
  getItemCfgById(id: number): QualityControlRow | undefined {
    return this.find('id', id);
  }
}

const price = (id: number, need: number): Need => ({ id, need, have: ownedOf({ itemID: id, type: 'item' }) });

/** Price of a better quality: yuanbao first, then coins and things from the bag. */
export const pricesOf = ({ itcost }: QualityControlRow): Need[] => [
  ...(itcost.yuanbao ? [price(itemIds.yuanbao, itcost.yuanbao)] : []),
  ...(itcost.item ?? []).map(({ id, count }) => price(id, count)),
];

export class SeniorfruitCfg extends TableReader<SeniorFruitRow> {
  constructor() {
    super(() => GameDataManager.$seniorfruit);
  }
  getItemCfgByType(type: string): SeniorFruitRow | undefined {
    return this.find('type', type);
  }
}

export type Fruit = SeniorFruitRow['fruit']['effect'][number];
export const itemRow = (id: number) => ItemsCfg.getInstance().getItemById(id);
export const countOf = (id: number) => ObjectManager.$gameParty.GetItemNumberById(id);
