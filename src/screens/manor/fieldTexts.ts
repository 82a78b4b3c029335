/** The texts of the field screen. */
import { Functions } from '../../state/Functions';

export const FIELD_TEXTS = 85;
export const fieldText = (index: number, usual: string): string =>
  Functions.getMultilingualString(FIELD_TEXTS, index, usual);
