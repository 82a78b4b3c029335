/** Announcements before the game. New players read them once, others each time that they come back. */
import type { GameMode } from './realms';

export interface Announcement {
  title: string;
  content: string;
}

/** Advice of the old calendar for each day of the week, from Sunday on. It always names something to do in the game. */
const almanac = [
  '今日宜下田：睡前派人守着，醒来便有收成。\n忌空着手出门。',
  '今日宜磨刀：旧兵刃多敲几锤，比换新的省钱。\n忌与张屠户赌酒。',
  '今日宜行侠：榜文一张接一张，越往后赏得越厚。\n忌问路不道谢。',
  '今日宜访将：各城守将都在等人切磋，输了权当认路。\n忌小瞧守门的。',
  '今日宜寻树：野外的果树，谁先占下归谁。\n忌在树下午睡。',
  '今日宜吃果：一日一枚，日子久了，力气自己会来。\n忌连核吞。',
  '今日宜串门：各地百姓都有话说，有的还有事相托。\n忌踩人家的菜地。',
];

/** The calendar for realms of wars. There are no fights for fields and trees there. */
const almanacOfWars = almanac
  .with(0, '今日宜巡营：野地里的散兵，赶走一拨，便熟一分。\n忌一个人追出三里。')
  .with(4, '今日宜喂马：马吃饱了，人才跑得快。\n忌与马抢豆子。');

const forAll: readonly Announcement[] = [
  {
    title: '启程贺礼',
    content: '一份薄礼，送与初来的各位少侠。\n\n桃园结义之后，「活动」便会打开：在「兑换码」里填入 LUMERAK 即可领取。',
  },
  {
    title: '健康游戏',
    content:
      '抵制不良游戏，拒绝盗版游戏。\n注意自我保护，谨防受骗上当。\n适度游戏益脑，沉迷游戏伤身。\n合理安排时间，享受健康生活。',
  },
];

/** Announcements by the kind of realm, for a day of the week from 0 (Sunday) on. */
export const announcements: Readonly<Record<GameMode, (weekday: number) => Announcement[]>> = {
  map: (weekday) => [
    {
      title: 'Lumerak，桃花正开',
      content: `各位少侠：\n\n桃花已开，榜文已张。涿县城下，正等着会使剑的人。\n\n${almanac[weekday]}`,
    },
    {
      title: '初到涿县',
      content: '不知往哪里走，就翻开任务册，它总记得下一步。\n\n城里的人大多有话要说，走近了点一点便是。',
    },
    ...forAll,
  ],
  tactics: (weekday) => [
    {
      title: '今夜，乌巢',
      content: `建安五年，冬夜。进了门先别出声，\n柴在门边，一人一捆。\n来过的不用再背：上回走到哪儿，接着走。\n\n${almanacOfWars[weekday]}`,
    },
    {
      title: '仗怎么打',
      content:
        '点自己人，蓝格可走，红格可打。\n\n急了点「自动」，将士们自己会打。\n\n全军败退、主将倒下、回合用完，都算输。哪一条作数，点「军情」就知道。输了不要紧，养好伤再来。',
    },
    ...forAll,
  ],
};
