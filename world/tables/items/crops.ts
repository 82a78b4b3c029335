/** Crops of the manor, their seedlings, and tools. */
import type { Quality } from '../../../src/state/rows';
import { itemIds } from './ids';
import { numberedFrom, type Thing } from './Thing';

/** Nine crops, each with the number of its kind of tree. Each has four sizes, which become the levels of the tree. */
export const crops = [
  ['稻谷', 1],
  ['经验树', 3],
  ['武力树', 4],
  ['耐力树', 5],
  ['智力树', 6],
  ['灵力树', 7],
  ['敏捷树', 8],
  ['幸运树', 9],
  ['河蚌', 15],
] as const;
const CROP_SIZES = ['幼苗', '良苗', '珍苗', '灵苗'];

/** Kind and level of the tree that grows from a seedling. */
export function cropOf(itemId: number): { treetype: number; level: number } | undefined {
  const place = itemId - itemIds.firstSeedling;
  const crop = crops[Math.floor(place / CROP_SIZES.length)];
  return place >= 0 && crop ? { treetype: crop[1], level: (place % CROP_SIZES.length) + 1 } : undefined;
}

const seedlings = crops.flatMap(([crop], kind) =>
  CROP_SIZES.map(
    (size, level): Thing => ({
      id: itemIds.firstSeedling + kind * CROP_SIZES.length + level,
      name: `${crop}${size}`,
      text: `种于庄园田中，可收获${crop === '稻谷' ? '粮草' : crop === '河蚌' ? '珍珠' : crop.replace('树', '果')}。`,
      icon: 'seedling',
      quality: (level + 1) as Quality,
      price: 80 * 3 ** level,
      type: 5,
    }),
  ),
);

const manorGoods = numberedFrom(
  217,
  [
    ['水车', '引水灌溉，省力省时。'],
    ['耕牛', '一犁春雨，万顷良田。'],
    ['蜂箱', '花开时节，满园嗡嗡。'],
    ['石磨', '磨麦成粉，终日不歇。'],
  ],
  { icon: 'manor', quality: 3, price: 400 },
);

export const manorThings: readonly Thing[] = [...seedlings, ...manorGoods];
