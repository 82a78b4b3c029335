/** Text with a weapon's energy and the cost of its next level, green when there is enough. */
import { StringUtil } from '../../app/util/StringUtil';
import type { GrailItemData } from './data/GrailDataManage';
import { GrailcostCfg } from './data/grailTables';

/** Energy for the next level; undefined at the highest. */
export const costOfNext = ({ allLevel }: GrailItemData): number | undefined =>
  GrailcostCfg.getInstance().getNextItemCfgByLevel(allLevel)?.levelupcost;

export function energyText(grail: GrailItemData): string {
  const cost = costOfNext(grail);
  const energy = StringUtil.getNumberFourByWan(grail.powerNumNow);
  if (cost === undefined) return energy;
  const color = grail.powerNumNow >= cost ? '#1D882F' : '#991312';
  return `<font color='${color}'>${energy}</font>/${StringUtil.getNumberFourByWan(cost)}`;
}
