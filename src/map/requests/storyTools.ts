/** Helpers shared by the requests of the map. */
import type { SweepCounts } from '../../net/routes/rivals';
import { DataController } from '../../state/DataController';
import { variableIds } from '../../state/variableIds';

export const setVariable = (id: number, value: unknown): void => DataController.setVariablesValue(id, value);

/** Stores for the stories how many wars the player has fought today, and how many are allowed. */
export function setWarCounts({ totalCntMax, totalCnt, gkCntMax, gkCnt }: SweepCounts): void {
  setVariable(variableIds.mostWars, totalCntMax);
  setVariable(variableIds.warsFought, totalCnt);
  setVariable(variableIds.mostWarsHere, gkCntMax);
  setVariable(variableIds.warsFoughtHere, gkCnt);
}

/** Compares two ids, which may be numbers or the same numbers as text. */
export const isSameId = (a: unknown, b: unknown): boolean => String(a) === String(b);
