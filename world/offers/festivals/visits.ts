/** Rewards for playing: for days with a log-in, for deeds, and for the time since the player first came. */
import type { RewardObject } from '../../../src/state/rows';
import { chineseNumber, goods } from '../../tables/build';
import { itemIds } from '../../tables/items/ids';
import type { DailyDeed } from '../days';

const { bronzeOrder, silverOrder, strengthenStone, expFruit, gradeScroll, fruitBox, fertiliser } = itemIds;
const { firecrackers, lotusLantern, mooncake, meritScroll, recastToken, sweepOrder, wheelTicket } = itemIds;

interface VisitReward extends RewardObject {
  id: number;
  name: string;
  note: string;
  number: number;
}

/** The seven days of the old week, each named after a light in the sky. */
const lights: readonly (readonly [name: string, reward: RewardObject])[] = [
  ['日曜', { addyuanbao: 30, items: goods([mooncake, 2]) }],
  ['月曜', { items: goods([mooncake, 3], [expFruit, 5]) }],
  ['火曜', { items: goods([firecrackers, 4], [strengthenStone, 15]) }],
  ['水曜', { addFood: 5000, items: goods([lotusLantern, 4]) }],
  ['木曜', { items: goods([fruitBox, 1], [mooncake, 2]) }],
  ['金曜', { addGold: 20_000, items: goods([firecrackers, 4]) }],
  ['土曜', { addyuanbao: 100, items: goods([lotusLantern, 4], [wheelTicket, 1]) }],
];

export const sevenLights: readonly VisitReward[] = lights.map(([name, reward], index) => ({
  id: index + 1,
  name,
  note: `活动期间登录满${chineseNumber(index + 1)}日`,
  number: index + 1,
  ...reward,
}));

const feats: readonly (readonly [deed: DailyDeed, name: string, note: string, count: number, reward: RewardObject])[] =
  [
    ['battle', '沙场点兵', '取得胜利', 20, { addGold: 5000, items: goods([expFruit, 5]) }],
    ['boss', '擒贼擒王', '挑战城池守将', 3, { addGold: 5000, items: goods([meritScroll, 3]) }],
    ['arena', '以武会友', '在演武场挑战', 5, { items: goods([meritScroll, 5], [firecrackers, 2]) }],
    ['strengthen', '千锤百炼', '强化装备', 10, { items: goods([strengthenStone, 20]) }],
    ['train', '闻鸡起舞', '派武将修炼', 3, { items: goods([expFruit, 5], [lotusLantern, 2]) }],
    ['harvest', '五谷丰登', '在田里或庄园收获', 3, { addFood: 5000, items: goods([fertiliser, 3]) }],
    ['errand', '侠骨柔肠', '完成跑腿或行侠', 5, { items: goods([sweepOrder, 5], [mooncake, 2]) }],
  ];

/** Rewards for deeds while the activity runs. Each deed is counted separately. */
export const livelyFeats: readonly (VisitReward & { deed: DailyDeed })[] = feats.map(
  ([deed, name, note, number, reward], index) => ({ id: index + 1, deed, name, note, number, ...reward }),
);

const years: readonly (readonly [days: number, name: string, reward: RewardObject])[] = [
  [3, '一见如故', { addGold: 5000, items: goods([expFruit, 3]) }],
  [7, '把酒言欢', { addFood: 5000, items: goods([bronzeOrder, 10]) }],
  [15, '同袍之谊', { addyuanbao: 30, items: goods([strengthenStone, 20]) }],
  [30, '患难与共', { addyuanbao: 50, items: goods([silverOrder, 3], [recastToken, 2]) }],
  [60, '肝胆相照', { addyuanbao: 80, items: goods([silverOrder, 5], [fruitBox, 1]) }],
  [90, '生死之交', { addyuanbao: 120, items: goods([gradeScroll, 3], [fruitBox, 2]) }],
];

/** Rewards by number of days since the player first came. */
export const oldFriends: readonly VisitReward[] = years.map(([number, name, reward], index) => ({
  id: index + 1,
  name,
  note: `初入乱世已满${chineseNumber(number)}日`,
  number,
  ...reward,
}));
