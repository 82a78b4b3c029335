/** What the parts of the farm screen share: its texts, and amounts as it writes them. */
import { Functions } from '../../state/Functions';

export const TEXTS = 70;
export const words = (index: number, usual: string): string => Functions.getMultilingualString(TEXTS, index, usual);

/** An amount so far, down to a tenth. */
export const tenths = (amount: number): string => String(Math.floor((Number(amount) || 0) * 10 + 1e-6) / 10);
