/** The two ways to begin a batch of flags, and the question that names their price. */
import { ItemsCfg } from '../../../app/readers/ItemsCfg';
import { loadItem } from '../../../app/resources/addresses';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { StringUtil } from '../../../app/util/StringUtil';
import { GameDataManager } from '../../../state/GameDataManager';
import { itemIds } from '../../../state/ids';
import type { FlagStartRow } from '../../../state/rows';
import { DrillTable } from '../data/tables/DrillTable';

const text = (key: string, ...values: unknown[]) => LanguageManager.getlocal(`ManoeuvreFlagMakeView${key}`, values);

function piece(itemid: number, count: number): string {
  const item = ItemsCfg.getInstance().getItemById(itemid);
  const amount = StringUtil.getNumberFourByWan(count);
  return `${text('MakeFlagItemCost', item?.name ?? '', amount, item ? loadItem(item.imageid) : '')},`;
}

export class FlagbeginCfg extends DrillTable<FlagStartRow> {
  constructor() {
    super(() => GameDataManager.$flagbegin);
  }

  getItemCostDataByType(type: FlagStartRow['id']): string {
    const row = this.getItemCfgById(type);
    if (!row) return '';
    const money = type === 1 ? piece(itemIds.coins, row.coincost) : piece(itemIds.yuanbao, row.goldingotcost);
    const goods = row.itemcost.map(({ itemid, costnumber }) => piece(itemid, costnumber));
    const grade = text(`Quality-${row.Initialquality}`);
    return text('MakeFlagCost', row.name, money + goods.join(''), grade, row.Initialflagnumber);
  }
}
