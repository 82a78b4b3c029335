/** Daily tasks, their boxes, and the rewards for signing in. */
import type { DailyBox, DailyTask, RewardObject, SignInReward } from '../../src/state/rows';
import { goods } from '../tables/build';
import { heroId } from '../tables/heroes/roster';
import { itemIds, offeredIds } from '../tables/items/ids';

/** Deeds that the server counts for daily tasks. */
export type DailyDeed =
  | 'login'
  | 'battle'
  | 'boss'
  | 'arena'
  | 'sweep'
  | 'strengthen'
  | 'fruit'
  | 'shop'
  | 'harvest'
  | 'train'
  | 'errand'
  | 'spend';

const { bronzeOrder, expFruit, fertiliser, meritScroll, strengthenStone, sweepOrder } = itemIds;

const deeds: readonly (readonly [
  deed: DailyDeed,
  name: string,
  note: string,
  number: number,
  points: number,
  reward: RewardObject,
])[] = [
  ['login', '晨起点卯', '今日登入军营', 1, 5, { addGold: 1000, addFood: 500 }],
  ['battle', '征战四方', '取得十场胜利', 10, 15, { addGold: 2000, addFood: 1000, items: goods([expFruit, 1]) }],
  ['boss', '讨伐首领', '挑战一次城池守将', 1, 10, { addGold: 2000, items: goods([expFruit, 2]) }],
  ['arena', '演武切磋', '在演武场挑战三次', 3, 15, { addGold: 3000, items: goods([meritScroll, 2]) }],
  ['sweep', '遣将代征', '在镇念塔扫荡五次', 5, 10, { addGold: 1000, items: goods([strengthenStone, 5]) }],
  [
    'strengthen',
    '百炼成钢',
    '在「武将」里强化装备',
    5,
    10,
    { items: goods([strengthenStone, 5], [itemIds.stone, 20]) },
  ],
  ['fruit', '一日一果', '在「武将」里服用果子', 1, 5, { addGold: 1000, items: goods([expFruit, 1]) }],
  ['shop', '互通有无', '在商铺购买两次', 2, 5, { addFood: 1000 }],
  [
    'harvest',
    '春种秋收',
    '在田里或庄园收获一次',
    1,
    10,
    { addFood: 1000, items: goods([fertiliser, 2], [itemIds.wood, 25]) },
  ],
  ['train', '勤学苦练', '派武将到庄园静室修炼', 1, 5, { items: goods([expFruit, 1]) }],
  ['errand', '奔走乡里', '完成五次跑腿或行侠', 5, 10, { addFood: 1000, items: goods([sweepOrder, 3]) }],
  ['spend', '千金一掷', '花费五十元宝', 50, 10, { addGold: 3000, items: goods([itemIds.silverOrder, 1]) }],
];

export const dailyTasks: readonly (DailyTask & { deed: DailyDeed; points: number })[] = deeds.map(
  ([deed, name, note, number, points, reward], index) => ({
    id: index + 1,
    deed,
    name,
    note,
    number,
    points,
    reward: `活跃 +${points}`,
    ...reward,
  }),
);

const chests = [
  offeredIds.bronzeChest,
  offeredIds.bronzeChest,
  offeredIds.silverChest,
  offeredIds.silverChest,
  offeredIds.goldChest,
];
const ALL_POINTS = 100;
/** Shards of the leader in each box. After the end of the story, only these boxes give them. */
const LEADER_SHARDS = [0, 2, 0, 3, 0];
/** Realms of wars have no daily tasks and no boxes. There, signing in gives as many shards. */
export const shardsForSigning = LEADER_SHARDS.reduce((sum, count) => sum + count);

export const dailyBoxes: readonly DailyBox[] = [20, 40, 60, 80, 100].map((activeValue, index) => ({
  id: index + 1,
  activeValue,
  addyuanbao: (index + 1) * 5,
  ...(LEADER_SHARDS[index] && { souls: goods([heroId('明月'), LEADER_SHARDS[index]]) }),
  items: goods(
    [chests[index]!, 1],
    [strengthenStone, (index + 1) * 3],
    // The last box brings a ticket for the wheel of fortune.
    ...(activeValue === ALL_POINTS ? [[itemIds.wheelTicket, 1] as const] : []),
  ),
}));

const some = (item: number, count: number): RewardObject => ({ items: goods([item, count]) });

/** Rewards of the longest month, by day. Each week ends with a large one. */
const month: readonly RewardObject[] = [
  { addGold: 3000 },
  { addFood: 2000 },
  some(expFruit, 3),
  { addGold: 5000 },
  some(strengthenStone, 10),
  some(bronzeOrder, 5),
  some(offeredIds.heroBox, 4),

  { addFood: 3000 },
  some(sweepOrder, 5),
  some(meritScroll, 2),
  { addGold: 8000 },
  some(expFruit, 5),
  some(fertiliser, 3),
  { addyuanbao: 50 },

  { addFood: 4000 },
  some(strengthenStone, 15),
  some(bronzeOrder, 10),
  { addGold: 10_000 },
  some(itemIds.recastToken, 1),
  some(sweepOrder, 10),
  some(offeredIds.heroBox, 4),

  { addFood: 5000 },
  some(expFruit, 8),
  some(itemIds.silverOrder, 2),
  { addGold: 15_000 },
  some(meritScroll, 5),
  some(itemIds.dragonCoin, 1),
  { souls: goods([heroId('赵云'), 10]) },

  some(strengthenStone, 30),
  some(itemIds.silverOrder, 3),
  { addyuanbao: 100 },
];

/** Rewards by day. `vip` is the VIP level that doubles the reward at the end of each week; 0 on other days. */
export const signInRewards: readonly SignInReward[] = month.map((given, index) => ({
  vip: (index + 1) % 7 ? 0 : (index + 1) / 7,
  ...given,
}));

/** Price in yuanbao to sign in for a missed day, if the player has no token for it. */
export const makeUpPrice = 30;
