/** The announcements that players read before they come in. */
export const announcements = [
  {
    title: 'Lumerak，今日启程',
    content: '各位少侠：\n\n桃花已开，榜文已张。自今日起，诸位可于涿县起兵，结豪杰，安百姓，共赴这一场乱世。',
  },
  {
    title: '初到涿县',
    content: '不知往哪里走，就翻开任务册，它总记得下一步。\n\n城里的人大多有话要说，走近了点一点便是。',
  },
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
