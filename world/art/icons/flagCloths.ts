/** The cloth of each flag that a legion can carry, and the character on it. */
import { flags } from '../../tables/features/drill/flags';
import type { Paint } from '../emblems/paints';

/** In the order of the table; the last three have the colours of their camps. */
const CLOTHS: readonly Paint[] = ['wood', 'jade', 'night', 'orange', 'purple', 'gold', 'red', 'blue', 'leaf'];

/** Those of the realms bear the name of a house or a dynasty, the others begin with what they are for. */
const HOUSES: Readonly<Record<string, string>> = { 蜀汉大旗: '汉', 曹魏大旗: '魏', 东吴大旗: '吴' };

interface FlagCloth {
  cloth: Paint;
  sign: string;
}

/** By the name of the flag's picture. */
export const flagCloths: ReadonlyMap<string, FlagCloth> = new Map(
  Object.values(flags)
    .filter((row) => row !== null)
    .map(({ imageid, name }, index) => [
      String(imageid),
      { cloth: CLOTHS[index % CLOTHS.length]!, sign: HOUSES[name] ?? name[0]! },
    ]),
);
