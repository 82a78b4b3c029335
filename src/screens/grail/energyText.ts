/** What the next level of a weapon costs, and whether there is enough for it. */
import { StringUtil } from '../../app/util/StringUtil';
import type { GrailItemData } from './data/GrailDataManage';
import { GrailcostCfg } from './data/grailTables';

/** Nothing at the highest level. */
export const costOfNext = ({ allLevel }: GrailItemData): number | undefined =>
  GrailcostCfg.getInstance().getNextItemCfgByLevel(allLevel)?.levelupcost;

export function energyText(grail: GrailItemData): string {
  const cost = costOfNext(grail);
  const held = StringUtil.getNumberFourByWan(grail.powerNumNow);
  if (cost === undefined) return held;
  const color = grail.powerNumNow >= cost ? '#1D882F' : '#991312';
  return `<font color='${color}'>${held}</font>/${StringUtil.getNumberFourByWan(cost)}`;
}
