/** The goods for which yuanbao can be exchanged. */

type Words = readonly [index: number, usual: string];

interface Good {
  /** Name of the good for the server. */
  type: 'gold' | 'food';
  /** Item that stands for the good. */
  item: number;
  icon: string;
  /** Picture of the scales. */
  scales: string;
  name: Words;
  description: Words;
  success: Words;
  /** Name and reason for the statistics. */
  itemName: string;
  reason: string;
}

export type Kind = 1 | 2;

export const GOODS: Readonly<Record<Kind, Good>> = {
  1: {
    type: 'gold',
    item: 97,
    icon: 'icon_coin',
    scales: 'image/menu/coins.jpg',
    name: [1, '兑换铜钱'],
    description: [2, '用元宝换取大量铜钱'],
    success: [1, '兑换铜钱成功！'],
    itemName: '金币',
    reason: '兑换铜币',
  },
  2: {
    type: 'food',
    item: 109,
    icon: 'icon_forage',
    scales: 'image/menu/food.jpg',
    name: [3, '兑换粮草'],
    description: [4, '用元宝换取大量粮草'],
    success: [2, '兑换粮草成功！'],
    itemName: '粮草',
    reason: '兑换粮草',
  },
};
