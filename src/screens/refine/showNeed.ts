/** What work on a piece takes: below its picture what is needed and what the player has of it, red while that is too little. */
import { StringUtil } from '../../app/util/StringUtil';
import { colorOf } from '../../engine/index';
import type { ThingCell } from '../things/ThingCell';
import { ownedOf, type Thing } from '../things/thing';

export function showNeed(cell: ThingCell, cost: Thing & { count: number }): void {
  const owned = ownedOf(cost);
  cell.show({ ...cost, name: `${cost.count}/${StringUtil.getNumberFourByWan(owned)}` }, { count: '' });
  cell.words.color = colorOf(owned < cost.count ? 'seal' : 'ink');
}
