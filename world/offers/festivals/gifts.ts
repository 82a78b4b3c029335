/** Gift codes, and rewards for many turns of the wheels of fortune. */
import type { RewardObject } from '../../../src/state/rows';
import { goods } from '../../tables/build';
import { heroId } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';

const { bronzeOrder, silverOrder, goldOrder, strengthenStone, expFruit, gradeScroll, recastToken } = itemIds;
const { dragonCoin, fruitBox, wheelTicket } = itemIds;

/** Codes in capital letters. Each player can use each of them once. */
export const giftCodes: Readonly<Record<string, { name: string; reward: RewardObject }>> = {
  /** The announcements tell this code. */
  LUMERAK: { name: '启程贺礼', reward: { addyuanbao: 100, addGold: 10_000, items: goods([expFruit, 5]) } },
  /** A clerk in 涿县 tells that the code is the number of the year. */
  184: { name: '义军行装', reward: { addFood: 5000, items: goods([bronzeOrder, 10], [strengthenStone, 20]) } },
  /** A fisher at 赤壁 has found this code on a broken halberd. */
  208: { name: '赤壁遗珍', reward: { addyuanbao: 50, souls: goods([heroId('小乔'), 5]), items: goods([fruitBox, 1]) } },
};

const turns: readonly (readonly [level: number, turns: number, reward: RewardObject])[] = [
  [1, 1, { addGold: 5000, items: goods([expFruit, 3]) }],
  [1, 5, { items: goods([strengthenStone, 20], [bronzeOrder, 5]) }],
  [1, 10, { items: goods([wheelTicket, 1], [silverOrder, 2]) }],
  [2, 20, { addGold: 30_000, items: goods([recastToken, 3]) }],
  [2, 30, { items: goods([wheelTicket, 2], [fruitBox, 1]) }],
  [2, 40, { addyuanbao: 100, items: goods([silverOrder, 5]) }],
  [3, 60, { items: goods([gradeScroll, 3], [dragonCoin, 5]) }],
  [3, 80, { items: goods([wheelTicket, 5], [goldOrder, 3]) }],
  [3, 100, { addyuanbao: 300, souls: goods([heroId('赵云'), 10]), items: goods([fruitBox, 3]) }],
];

/** Rewards by number of turns. The next level opens when all rewards of a level have been claimed. */
export const wheelTurns: readonly (RewardObject & { id: number; level: number; name: string; number: number })[] =
  turns.map(([level, number, reward], index) => ({
    id: index + 1,
    level,
    name: '累计转动转盘',
    number,
    ...reward,
  }));
