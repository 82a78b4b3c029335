/** Texts of the farm screen, and amounts as its parts write them. */
import { Functions } from '../../state/Functions';

export const FARM_TEXTS = 70;
export const farmText = (index: number, usual: string): string =>
  Functions.getMultilingualString(FARM_TEXTS, index, usual);

/** Writes an amount, rounded down to a tenth. */
export const tenths = (amount: number): string => String(Math.floor((Number(amount) || 0) * 10 + 1e-6) / 10);
