/** The items. */
import { GameDataManager } from '../../state/GameDataManager';
import { TableReader } from '../../state/readers/TableReader';
import type { ItemRow } from '../../state/rows';

export class ItemsCfg extends TableReader<ItemRow> {
  constructor() {
    super(() => GameDataManager.$dataItems);
  }

  getItemsCfg(): ItemRow[] {
    return this.all().map((row) => ({ ...row }));
  }

  getItemById(id: number | string): ItemRow | undefined {
    const row = this.find('id', id);
    return row && { ...row };
  }
}
