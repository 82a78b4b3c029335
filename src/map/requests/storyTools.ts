/** Small helpers that the requests of the map share. */
import type { SweepCounts } from '../../net/routes/rivals';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { variableIds } from '../../state/variableIds';

export const variable = (id: number): number => GameDataManager.getGameVariables().value(id);
export const setVariable = (id: number, value: unknown): void => services.DataController.setVariablesValue(id, value);

/** Tells the stories how many wars were fought today, and how many may be. */
export function setWarCounts({ totalCntMax, totalCnt, gkCntMax, gkCnt }: SweepCounts): void {
  setVariable(variableIds.mostWars, totalCntMax);
  setVariable(variableIds.warsFought, totalCnt);
  setVariable(variableIds.mostWarsHere, gkCntMax);
  setVariable(variableIds.warsFoughtHere, gkCnt);
}

/** Compares two ids. Some come as numbers, others as texts of the same numbers. */
export const same = (a: unknown, b: unknown): boolean => String(a) === String(b);
