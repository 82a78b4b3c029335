/**
 * The first seven days of a player: tasks for each day, a pack at half its price, and two heroes for players who come
 * back. The menu's sign looks for the first rows of the second and of the seventh day, so all days have the same number
 * of rows.
 */
import type { OpeningRow } from '../../../src/net/routes/activities';
import { HALF_PRICE } from '../../../src/state/rewardStates';
import type { RewardObject } from '../../../src/state/rows';
import { chineseNumber, goods } from '../../tables/build';
import { gearIdByName } from '../../tables/equipment/gear';
import { actors } from '../../tables/heroes/actors';
import { heroId } from '../../tables/heroes/roster';
import { itemIds } from '../../tables/items/ids';
import type { DailyDeed } from '../days';

const { bronzeOrder, silverOrder, goldOrder, strengthenStone, expFruit, gradeScroll, fruitBox } = itemIds;
const { dragonCoin, fertiliser, meritScroll, recastToken, sweepOrder } = itemIds;

/** Goals of a row: deeds since the player came, days with a log-in, or the level of the leader. */
export type OpeningGoal = Exclude<DailyDeed, 'login'> | 'recharge' | 'day' | 'level';

export type OpeningDayRow = OpeningRow['reward'] & { goal?: OpeningGoal };

/** Types of rows, as the client knows them. */
export const TASK = 1;
export const PAID_TASK = 2;

const ENTRIES = ['每日福利', '征战四方', '强兵砺甲', '半价礼包'];

const named: Readonly<Record<OpeningGoal, readonly [name: string, note: (count: number) => string]>> = {
  day: ['登录有礼', (count) => `七天乐第${chineseNumber(count)}日登录`],
  recharge: ['添置军资', (count) => `七日内累计充值${count}元`],
  level: ['日有所进', (count) => `明月升至${count}级`],
  battle: ['征战四方', (count) => `在战斗中取胜${count}次`],
  boss: ['擒贼擒王', (count) => `挑战城池守将${count}次`],
  arena: ['军阵演武', (count) => `在演武场挑战${count}次`],
  sweep: ['遣将代征', (count) => `在镇念塔扫荡${count}次`],
  strengthen: ['百炼成钢', (count) => `强化装备${count}次`],
  fruit: ['益气养元', (count) => `服用果子${count}枚`],
  shop: ['互通有无', (count) => `在商铺购买${count}次`],
  harvest: ['春种秋收', (count) => `在田里或庄园收获${count}次`],
  train: ['勤学苦练', (count) => `派武将修炼${count}次`],
  errand: ['奔走乡里', (count) => `完成跑腿或行侠${count}次`],
  spend: ['千金一掷', (count) => `花费${count}元宝`],
};

type Task = readonly [goal: OpeningGoal, count: number, reward: RewardObject];
type Shown = OpeningRow['reward']['recommend'][number];

interface Day {
  /** Thing that the page shows for the day. */
  shown: Shown;
  /** Tasks by entry of the menu: always three, four and three. */
  tasks: readonly [readonly Task[], readonly Task[], readonly Task[]];
  pack: { price: number; coins: number; reward: RewardObject };
}

const weapon = (name: string): Shown => ({ id: gearIdByName(name), type: 'weapon' });
const mount = (name: string): Shown => ({ id: gearIdByName(name), type: 'armor' });
const hero = (name: string): Shown => ({ id: heroId(name), type: 'soul' });

/** Enough shards for a whole hero. */
const wholeHero = (name: string): RewardObject => ({ souls: goods([heroId(name), actors[heroId(name)]!.piece]) });

/** The seven days. Tasks of the first two need nothing that the story opens later. */
const days: readonly Day[] = [
  {
    shown: weapon('月华剑'),
    tasks: [
      [
        ['day', 1, { addyuanbao: 50, items: goods([expFruit, 5]) }],
        ['level', 5, { addGold: 5000, items: goods([strengthenStone, 10]) }],
        ['recharge', 6, { addyuanbao: 60, items: goods([bronzeOrder, 10]) }],
      ],
      [
        ['battle', 3, { addGold: 3000, items: goods([expFruit, 3]) }],
        ['battle', 8, { addGold: 5000, items: goods([bronzeOrder, 5]) }],
        ['shop', 1, { addFood: 2000 }],
        ['errand', 1, { addFood: 2000, items: goods([sweepOrder, 3]) }],
      ],
      [
        ['strengthen', 2, { items: goods([strengthenStone, 10]) }],
        ['fruit', 1, { items: goods([expFruit, 3]) }],
        ['strengthen', 5, { addGold: 3000 }],
      ],
    ],
    pack: { price: 180, coins: 3, reward: { weapons: goods([gearIdByName('月华剑'), 1]), addGold: 10_000 } },
  },
  {
    shown: hero('赵云'),
    tasks: [
      [
        ['day', 2, wholeHero('赵云')],
        ['level', 10, { addGold: 8000, items: goods([expFruit, 5]) }],
        ['recharge', 12, { addyuanbao: 60, items: goods([meritScroll, 3]) }],
      ],
      [
        ['battle', 20, { addGold: 6000, items: goods([expFruit, 5]) }],
        ['boss', 1, { addGold: 5000, items: goods([meritScroll, 2]) }],
        ['battle', 12, { items: goods([meritScroll, 3]) }],
        ['errand', 4, { addFood: 3000, items: goods([sweepOrder, 5]) }],
      ],
      [
        ['strengthen', 8, { items: goods([strengthenStone, 15]) }],
        ['harvest', 1, { addFood: 3000, items: goods([fertiliser, 2]) }],
        ['fruit', 5, { items: goods([expFruit, 5]) }],
      ],
    ],
    pack: {
      price: 280,
      coins: 5,
      reward: { items: goods([silverOrder, 10], [expFruit, 20], [strengthenStone, 30]) },
    },
  },
  {
    shown: weapon('鹤羽扇'),
    tasks: [
      [
        ['day', 3, { addyuanbao: 60, items: goods([bronzeOrder, 10]) }],
        ['level', 15, { addGold: 10_000, items: goods([strengthenStone, 20]) }],
        ['recharge', 30, { addyuanbao: 100, items: goods([silverOrder, 3]) }],
      ],
      [
        ['battle', 35, { addGold: 8000, items: goods([expFruit, 5]) }],
        ['boss', 3, { addGold: 8000, items: goods([meritScroll, 3]) }],
        ['arena', 5, { items: goods([meritScroll, 4]) }],
        ['errand', 7, { addGold: 5000, items: goods([sweepOrder, 5]) }],
      ],
      [
        ['strengthen', 15, { items: goods([strengthenStone, 20]) }],
        ['shop', 5, { addFood: 4000 }],
        ['spend', 200, { items: goods([recastToken, 2]) }],
      ],
    ],
    pack: {
      price: 380,
      coins: 8,
      reward: { weapons: goods([gearIdByName('鹤羽扇'), 1]), items: goods([meritScroll, 5]) },
    },
  },
  {
    shown: weapon('落日神弓'),
    tasks: [
      [
        ['day', 4, { addyuanbao: 60, items: goods([fruitBox, 1]) }],
        ['level', 20, { addGold: 12_000, items: goods([expFruit, 10]) }],
        ['recharge', 50, { addyuanbao: 120, items: goods([silverOrder, 5]) }],
      ],
      [
        ['battle', 50, { addGold: 10_000, items: goods([expFruit, 8]) }],
        ['boss', 5, { addGold: 8000, items: goods([meritScroll, 4]) }],
        ['arena', 8, { items: goods([meritScroll, 5]) }],
        ['errand', 10, { addFood: 5000, items: goods([sweepOrder, 5]) }],
      ],
      [
        ['strengthen', 25, { items: goods([strengthenStone, 25]) }],
        ['harvest', 4, { addFood: 5000, items: goods([fertiliser, 3]) }],
        ['train', 2, { items: goods([expFruit, 8]) }],
      ],
    ],
    pack: {
      price: 480,
      coins: 10,
      reward: { weapons: goods([gearIdByName('落日神弓'), 1]), items: goods([strengthenStone, 30]) },
    },
  },
  {
    shown: weapon('龙胆亮银枪'),
    tasks: [
      [
        ['day', 5, { addyuanbao: 80, items: goods([silverOrder, 2]) }],
        ['level', 25, { addGold: 15_000, items: goods([strengthenStone, 25]) }],
        ['recharge', 98, { addyuanbao: 200, items: goods([goldOrder, 1]) }],
      ],
      [
        ['battle', 70, { addGold: 12_000, items: goods([expFruit, 10]) }],
        ['boss', 8, { addGold: 10_000, items: goods([meritScroll, 5]) }],
        ['arena', 12, { items: goods([meritScroll, 6]) }],
        ['errand', 15, { addGold: 8000, items: goods([sweepOrder, 10]) }],
      ],
      [
        ['strengthen', 40, { items: goods([strengthenStone, 30]) }],
        ['fruit', 10, { items: goods([fruitBox, 1]) }],
        ['spend', 500, { items: goods([recastToken, 3]) }],
      ],
    ],
    pack: {
      price: 580,
      coins: 12,
      reward: { weapons: goods([gearIdByName('龙胆亮银枪'), 1]), items: goods([gradeScroll, 3], [fruitBox, 1]) },
    },
  },
  {
    shown: mount('赤兔'),
    tasks: [
      [
        ['day', 6, { addyuanbao: 80, items: goods([gradeScroll, 1]) }],
        ['level', 30, { addGold: 18_000, items: goods([expFruit, 12]) }],
        ['recharge', 198, { addyuanbao: 300, items: goods([goldOrder, 2]) }],
      ],
      [
        ['battle', 90, { addGold: 15_000, items: goods([expFruit, 12]) }],
        ['boss', 12, { addGold: 12_000, items: goods([meritScroll, 6]) }],
        ['arena', 16, { items: goods([silverOrder, 3]) }],
        ['errand', 20, { addFood: 8000, items: goods([sweepOrder, 10]) }],
      ],
      [
        ['strengthen', 60, { items: goods([strengthenStone, 40]) }],
        ['harvest', 10, { addFood: 8000, items: goods([fertiliser, 5]) }],
        ['train', 4, { items: goods([expFruit, 12]) }],
      ],
    ],
    pack: { price: 680, coins: 15, reward: { armors: goods([gearIdByName('赤兔'), 1]), items: goods([goldOrder, 2]) } },
  },
  {
    shown: hero('吕布'),
    tasks: [
      [
        ['day', 7, wholeHero('吕布')],
        ['level', 35, { addGold: 20_000, items: goods([gradeScroll, 2]) }],
        ['recharge', 328, { addyuanbao: 500, items: goods([goldOrder, 3]) }],
      ],
      [
        ['battle', 120, { addGold: 20_000, items: goods([expFruit, 15]) }],
        ['boss', 16, { addGold: 15_000, items: goods([silverOrder, 3]) }],
        ['arena', 20, { items: goods([silverOrder, 5]) }],
        ['sweep', 10, { addGold: 15_000, items: goods([sweepOrder, 20]) }],
      ],
      [
        ['strengthen', 80, { items: goods([strengthenStone, 50]) }],
        ['shop', 20, { addFood: 10_000 }],
        ['spend', 1000, { items: goods([recastToken, 5], [fruitBox, 1]) }],
      ],
    ],
    pack: { price: 980, coins: 20, reward: { items: goods([goldOrder, 5], [gradeScroll, 5], [fruitBox, 3]) } },
  },
];

export const openingDays: readonly OpeningDayRow[] = days
  .flatMap(({ shown, tasks, pack }, day): Omit<OpeningDayRow, 'id'>[] => {
    const common = (index: number) => ({ day, index, indexname: ENTRIES[index]!, recommend: [shown] });
    return [
      ...tasks.flatMap((entry, index) =>
        entry.map(([goal, number, reward]) => {
          const [name, note] = named[goal];
          const type = goal === 'recharge' ? PAID_TASK : TASK;
          return { ...common(index), type, goal, name, note: note(number), number, ...reward };
        }),
      ),
      {
        ...common(tasks.length),
        type: HALF_PRICE,
        name: '半价礼包',
        note: '仅限购买一次',
        number: pack.price,
        number2: pack.coins,
        number2item: dragonCoin,
        ...pack.reward,
      },
    ];
  })
  .map((row, index) => ({ ...row, id: index + 1 }));
