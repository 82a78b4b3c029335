/** What the kinds of holdings are called. Each screen keeps the names in a group of texts of its own, in the same order. */
import { Functions } from '../../state/Functions';
import { MINE_CART } from './carts/mineCarts';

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
const [FIRST_PUBLIC, LAST_PUBLIC] = [100, 119];
const SIZES = ['中型', '大型', '巨型', '超级'];
const MINES = ['金矿', '木矿', '水矿', '火矿', '土矿'];

/** Kind 2 has no name, so the texts of those after it stand one place earlier. */
const textOf = (kind: number) => (kind > 2 ? kind - 1 : kind);

/** A field, a tree, a clam or a mine that the player alone holds; any other kind has no name here. */
export const smallFarmName = (group: number, kind: number): string =>
  SMALL[kind] ? Functions.getMultilingualString(group, textOf(kind), SMALL[kind]) : '';

export function farmName(group: number, kind: number): string {
  if (kind === MINE_CART) return Functions.getMultilingualString(group, 35, '采矿');
  if (kind < FIRST_PUBLIC || kind > LAST_PUBLIC) return smallFarmName(group, kind);
  const place = kind - FIRST_PUBLIC;
  const usual = SIZES[Math.floor(place / MINES.length)]! + MINES[place % MINES.length]!;
  return Functions.getMultilingualString(group, kind - 85, usual);
}

/** The icon of its wide picture. Public mines dig for the same five elements as small ones. */
export const landIcon = (kind: number): string =>
  `land_${kind >= FIRST_PUBLIC && kind <= LAST_PUBLIC ? 10 + ((kind - FIRST_PUBLIC) % MINES.length) : kind}`;

/** Of the frame around it: the larger a public mine, the rarer. */
export function landQuality(kind: number): number {
  if (kind >= FIRST_PUBLIC && kind <= LAST_PUBLIC) return 2 + Math.floor((kind - FIRST_PUBLIC) / MINES.length);
  return kind === 1 ? 1 : 3;
}
