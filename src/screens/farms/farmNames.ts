/** Names of the kinds of holdings. Each screen keeps them in a group of texts of its own, in the same order. */
import { Functions } from '../../state/Functions';
import { MINE_CART } from '../../state/farmTypes';
import { GameDataManager } from '../../state/GameDataManager';
import { mapIds } from '../../state/ids';
import type { FarmRecord } from './Game_Farms';

const SMALL: Readonly<Record<number, string>> = {
  1: '农田',
  3: '经验果树',
  4: '武力果树',
  5: '耐力果树',
  6: '智力果树',
  7: '灵力果树',
  8: '敏捷果树',
  9: '幸运果树',
  10: '金矿',
  11: '木矿',
  12: '水矿',
  13: '火矿',
  14: '土矿',
  15: '河蚌',
};
const FIRST_PUBLIC = 100;
const LAST_PUBLIC = 119;
const SIZES = ['中型', '大型', '巨型', '超级'];
const MINES = ['金矿', '木矿', '水矿', '火矿', '土矿'];

/** Index of a kind's name among the texts. Kind 2 has no name there, so the index of later kinds is lower by one. */
const textOf = (kind: number) => (kind > 2 ? kind - 1 : kind);

/** Name of a field, tree, clam or mine that one player holds alone; empty for other kinds. */
export const smallFarmName = (group: number, kind: number): string =>
  SMALL[kind] ? Functions.getMultilingualString(group, textOf(kind), SMALL[kind]) : '';

export function farmName(group: number, kind: number): string {
  if (kind === MINE_CART) return Functions.getMultilingualString(group, 35, '采矿');
  if (kind < FIRST_PUBLIC || kind > LAST_PUBLIC) return smallFarmName(group, kind);
  const index = kind - FIRST_PUBLIC;
  const usual = SIZES[Math.floor(index / MINES.length)]! + MINES[index % MINES.length]!;
  return Functions.getMultilingualString(group, kind - 85, usual);
}

const HARVEST = 69;
const MANOR = { map: mapIds.manor, text: 15, name: '庄园' };
const PLACES: Readonly<Record<number, readonly [text: number, name: string]>> = {
  [mapIds.goldMine]: [16, '蓬莱金矿'],
  [mapIds.woodMine]: [17, '蓬莱木矿'],
  [mapIds.waterMine]: [18, '蓬莱水矿'],
  [mapIds.fireMine]: [19, '蓬莱火矿'],
  [mapIds.earthMine]: [20, '蓬莱土矿'],
  [mapIds.mineMountain]: [21, '矿山采矿'],
};

/** Name of a holding, with the place where it lies. */
export function holdingName({ mapId, type }: Pick<FarmRecord, 'mapId' | 'type'>): string {
  const kind = smallFarmName(HARVEST, type);
  const words = (index: number, usual: string) => Functions.getMultilingualString(HARVEST, index, usual);
  const placeName = PLACES[mapId];
  if (placeName) return words(...placeName);
  if (mapId === MANOR.map) return words(MANOR.text, MANOR.name) + kind;
  const city = GameDataManager.$dataCities.find((row) => row?.id === mapId);
  return city ? city.mapname + kind : '';
}

/** Icon of a holding's wide picture. Public mines share the pictures of the small ones. */
export const landIcon = (kind: number): string =>
  `land_${kind >= FIRST_PUBLIC && kind <= LAST_PUBLIC ? 10 + ((kind - FIRST_PUBLIC) % MINES.length) : kind}`;

/** Quality of the frame around the picture. The larger a public mine is, the rarer it looks. */
export function landQuality(kind: number): number {
  if (kind >= FIRST_PUBLIC && kind <= LAST_PUBLIC) return 2 + Math.floor((kind - FIRST_PUBLIC) / MINES.length);
  return kind === 1 ? 1 : 3;
}
