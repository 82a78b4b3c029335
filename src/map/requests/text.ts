/** Texts of the requests: those of the world's table, or the usual ones. */
import { Functions } from '../../state/Functions';

export const text = (index: number, usual: string): string => Functions.getMultilingualString(111, index, usual);
