/** Cloth and character of each flag that a legion can carry. */
import { flags } from '../../tables/features/drill/flags';
import type { PaintName } from '../emblems/paints';

/** Colours of the flags, in the order of their table. The last three are the colours of the camps. */
const CLOTHS: readonly PaintName[] = ['wood', 'jade', 'night', 'orange', 'purple', 'gold', 'red', 'blue', 'leaf'];

/** Characters of the flags of the three realms. Other flags show the first character of their name. */
const HOUSES: Readonly<Record<string, string>> = { 蜀汉大旗: '汉', 曹魏大旗: '魏', 东吴大旗: '吴' };

interface FlagCloth {
  cloth: PaintName;
  sign: string;
}

/** Flags by the name of their picture. */
export const flagCloths: ReadonlyMap<string, FlagCloth> = new Map(
  Object.values(flags)
    .filter((row) => row !== null)
    .map(({ imageid, name }, index) => [
      String(imageid),
      { cloth: CLOTHS[index % CLOTHS.length]!, sign: HOUSES[name] ?? name[0]! },
    ]),
);
