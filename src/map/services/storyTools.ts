/** Small helpers that the services of the map share. */
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';

export const variable = (id: number): number => GameDataManager.getGameVariables().value(id);
export const setVariable = (id: number, value: unknown): void => services.DataController.setVariablesValue(id, value);

/** Compares two ids. Some come as numbers, others as texts of the same numbers. */
export const same = (a: unknown, b: unknown): boolean => String(a) === String(b);
