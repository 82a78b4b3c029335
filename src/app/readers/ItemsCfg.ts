/** Reader for the table of items. */
import { GameDataManager } from '../../state/GameDataManager';
import type { ItemRow } from '../../state/rows';
import { RowCopies } from './RowCopies';

export class ItemsCfg extends RowCopies<ItemRow> {
  constructor() {
    super(() => GameDataManager.$dataItems);
  }

  getItemsCfg(): ItemRow[] {
    return this.copies();
  }

  getItemById(id: number | string): ItemRow | undefined {
    return this.copyOf(id);
  }
}
