/** Texts of the map's requests: from the world's table or, if it has none, the default. */
import { Functions } from '../../state/Functions';

export const mapText = (index: number, defaultText: string): string =>
  Functions.getMultilingualString(111, index, defaultText);
