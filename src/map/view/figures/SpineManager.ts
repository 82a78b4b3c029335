/** Finds the skeleton that replaces a sheet of pictures. */
import { services } from '../../../services';
import { GameDataManager } from '../../../state/GameDataManager';
import type { SpineRow } from '../../../state/rows';

let readFrom: unknown = null;
let folders = new Map<string, string>();

export const SpineManager = {
  getSpineName(battlerName: string): string | undefined {
    const table = GameDataManager.$gameSpine as readonly (SpineRow | null)[] | null;
    if (table !== readFrom) {
      readFrom = table;
      folders = new Map((table ?? []).flatMap((row) => (row ? [[row.battlerName, row.spineName]] : [])));
    }
    return folders.get(battlerName);
  },
};

declare module '../../../services' {
  interface Services {
    SpineManager: typeof SpineManager;
  }
}
services.SpineManager = SpineManager;
