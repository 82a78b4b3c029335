/** A list of things; a tap on one tells more of it. */
import type { List } from '../../engine/widgets/List';
import { service } from '../../services';
import type { RewardEntry } from '../../state/rows';
import type { RewardCell } from './RewardCell';

export function showRewards(list: List<RewardCell>, items: readonly RewardEntry[]): void {
  list.renderHandler = (cell, index) => cell.show(items[index]!);
  list.selectHandler = (index) => {
    const { itemID, type } = items[index]!;
    list.clearSelection();
    service('EquipItemLayer')?.getInstance().setItem(itemID, type);
  };
  list.array = items;
}
