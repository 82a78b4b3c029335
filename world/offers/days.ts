/** What each day brings: tasks and their boxes, and the rewards for signing in. */
import type { DailyBox, DailyTask, RewardObject, SignInReward } from '../../src/state/rows';
import { goods, series } from '../tables/build';
import { itemIds } from '../tables/items/ids';

/** What the server counts for a daily task. */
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

const deeds: readonly (readonly [
  deed: DailyDeed,
  name: string,
  note: string,
  number: number,
  points: number,
  reward: RewardObject,
])[] = [
  ['login', '点卯', '登录游戏', 1, 5, { addGold: 500 }],
  ['battle', '征战四方', '取得十场胜利', 10, 15, { addGold: 2000, addFood: 1000 }],
  ['boss', '讨伐首领', '挑战一次城池守将', 1, 10, { items: goods([itemIds.expFruit, 2]) }],
  ['arena', '演武切磋', '在演武场挑战三次', 3, 15, { items: goods([itemIds.meritScroll, 2]) }],
  ['sweep', '遣将代征', '扫荡五次', 5, 10, { items: goods([itemIds.strengthenStone, 5]) }],
  ['strengthen', '百炼成钢', '强化装备五次', 5, 10, { items: goods([itemIds.strengthenStone, 5]) }],
  ['fruit', '一日一果', '服用一枚果子', 1, 5, { addGold: 1000 }],
  ['shop', '互通有无', '在商铺购买两次', 2, 5, { addFood: 1000 }],
  ['harvest', '春种秋收', '收获一次庄园作物', 1, 10, { items: goods([itemIds.fertiliser, 2]) }],
  ['train', '勤学苦练', '派武将修炼一次', 1, 5, { items: goods([itemIds.expFruit, 1]) }],
  ['errand', '行侠仗义', '完成五次跑腿', 5, 10, { items: goods([itemIds.sweepOrder, 3]) }],
  ['spend', '千金一掷', '花费五十元宝', 50, 10, { items: goods([itemIds.bronzeOrder, 5]) }],
];

export const dailyTasks: readonly (DailyTask & { deed: DailyDeed })[] = deeds.map(
  ([deed, name, note, number, points, reward], index) => ({
    id: index + 1,
    deed,
    name,
    note,
    number,
    reward: `活跃 +${points}`,
    ...reward,
  }),
);

export const dailyBoxes: readonly DailyBox[] = [20, 40, 60, 80, 100].map((activeValue, index) => ({
  id: index + 1,
  activeValue,
  addyuanbao: (index + 1) * 5,
  items: goods([45 + Math.floor(index / 2), 1], [itemIds.strengthenStone, (index + 1) * 3]),
}));

const WEEK: readonly RewardObject[] = [
  { addGold: 3000 },
  { items: goods([itemIds.expFruit, 3]) },
  { items: goods([itemIds.strengthenStone, 10]) },
  { addFood: 3000 },
  { items: goods([itemIds.bronzeOrder, 10]) },
  { items: goods([itemIds.sweepOrder, 10]) },
  { addyuanbao: 50 },
];
const LONGEST_MONTH = 31;

/** VIP players get twice as much every seventh day. */
export const signInRewards: readonly SignInReward[] = series(LONGEST_MONTH, (day) => ({
  vip: day % 7 ? 0 : Math.ceil(day / 7),
  ...WEEK[(day - 1) % WEEK.length]!,
}));
