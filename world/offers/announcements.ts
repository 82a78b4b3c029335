/** The announcements that players read before they come in. */
import type { GameMode } from './realms';

export interface Announcement {
  title: string;
  content: string;
}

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

export const announcements: Readonly<Record<GameMode, Announcement[]>> = {
  map: [
    {
      title: 'Lumerak，今日启程',
      content: '各位少侠：\n\n桃花已开，榜文已张。自今日起，诸位可于涿县起兵，结豪杰，安百姓，共赴这一场乱世。',
    },
    {
      title: '初到涿县',
      content: '不知往哪里走，就翻开任务册，它总记得下一步。\n\n城里的人大多有话要说，走近了点一点便是。',
    },
    ...forAll,
  ],
  tactics: [
    {
      title: '今夜，乌巢',
      content:
        '各位将军：\n\n建安五年，冬夜。进了门先别出声，柴在门边，一人一捆。\n\n怎么走、怎么打，到了那边，有人教。',
    },
    {
      title: '仗怎么打',
      content:
        '点自己人，蓝格可走，红格可打。\n\n急了点「自动」，将士们自己会打。\n\n全军败退、主将倒下、回合用完，都算输。哪一条作数，点「军情」就知道。输了不要紧，养好伤再来。',
    },
    ...forAll,
  ],
};
